/** Screen readers tell what changes in a place that they know already. */
const place = document.createElement("div");
place.style.cssText = "position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)";
document.body.append(place);

export function announce(text: string, urgency = "polite") {
  place.ariaLive = urgency;
  place.textContent = text;
}
