/* The banners of campaigns and the emblems of charities, drawn from a few parts so that they look like one hand's. */

const WIDTH = 361;
/**
 * The scenes below write many coordinates out for a 361 by 194 canvas, such as the food table `M0
 * 152h361v42`, whose 152 + 42 ends at 194. Changing this or `WIDTH` alone moves the hills' base,
 * the sky and the view box, but not those shapes.
 */
const HEIGHT = 194;

/**
 * Draws a band from edge to edge, its bottom on the canvas edge. The `q` curve rises to a crest in
 * the left half, and `t` mirrors its control point into a dip on the right; the steps 180 + 181
 * make up the width. With height 48 and shift 6 the outline starts at y 152, passes 148 in the
 * middle and ends at 140. Keep `shift` between -24 and 14: beyond that a minus sign meets a
 * negative number and the path data becomes invalid.
 */
const hill = (colour: string, height: number, shift = 0) =>
  `<path fill="${colour}" d="M0 ${HEIGHT}V${HEIGHT - height + shift}q90-${24 + shift} 180-4t181-${14 - shift}V${HEIGHT}z"/>`;
/**
 * The glow comes from stacking: the faint discs of radius 52 and 36 overlap, so the light grows
 * stronger towards the solid core of radius 21. `x` and `y` give the centre, not a corner.
 */
const sun = (x: number, y: number, colour: string) =>
  `<g fill="${colour}"><circle cx="${x}" cy="${y}" r="52" opacity=".18"/><circle cx="${x}" cy="${y}" r="36" opacity=".25"/><circle cx="${x}" cy="${y}" r="21"/></g>`;
/**
 * SVG applies the transform nearest the content first, so the shape is scaled around its own
 * origin and then moved. That keeps `x` and `y` in banner units whatever the scale: a tree at y
 * 164 with scale 1.1 still touches 164, while its top, 49 units up, lands near 110.
 */
const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;
/**
 * Unlike the trees and houses, a cloud hangs from its upper left: its flat underside lies 20 units
 * below the origin. At y 24 and scale 1.1 that underside is at 46.
 */
const cloud = (x: number, y: number, scale = 1) =>
  at(x, y, scale, `<path fill="#fff" opacity=".75" d="M8 20a9 9 0 0 1 2-18 14 14 0 0 1 26 3 8 8 0 0 1 2 15z"/>`);

// These stand on their foot, at (0, 0).
const tree = (x: number, y: number, scale: number, leaves: string) =>
  at(
    x,
    y,
    scale,
    `<path stroke="#7A5230" stroke-width="4" d="M0 0v-22"/><g fill="${leaves}"><circle cy="-34" r="15"/><circle cx="-10" cy="-26" r="10"/><circle cx="10" cy="-26" r="10"/></g><circle cx="5" cy="-39" r="5" fill="#fff" opacity=".18"/>`,
  );
/**
 * The trunk reaches 12 units up and the needles begin at 9, so the overlap leaves no gap between
 * them. The last path repeats the right half of the outline in faint white, which lights that side
 * for whatever colour `leaves` has.
 */
const pine = (x: number, y: number, scale: number, leaves: string) =>
  at(
    x,
    y,
    scale,
    `<path stroke="#6B4A2F" stroke-width="4" d="M0 0v-12"/><path fill="${leaves}" d="M-17-9h34L6-25h6L0-52-12-25h6z"/><path fill="#fff" opacity=".14" d="M0-52v43h17L6-25h6z"/>`,
  );
/**
 * The tuple is read by position: wall, roof, window panes. The door's colour is fixed. The roof
 * starts 2 units below the top of the wall and juts out 7 on either side, which hides the seam.
 * The faint black rectangle has to come last, since it shades the right half of the wall along
 * with the door and window on it.
 */
const house = (x: number, y: number, scale: number, [wall, roof, pane]: [string, string, string]) =>
  at(
    x,
    y,
    scale,
    `<path fill="${wall}" d="M-24-32h48V0h-48z"/><path fill="${roof}" d="M-31-30 0-56l31 26z"/><path fill="#8A5A3B" d="M-6-18H6V0H-6z"/><path fill="${pane}" d="M-19-23h9v10h-9zM10-23h9v10h-9z"/><path fill="#000" opacity=".06" d="M0-32h24V0H0z"/>`,
  );
/**
 * Worked out once when the module loads, without chance, so the winter banner looks the same on
 * every request. Multiplying by 47 and wrapping at 96 scatters the heights: the first four flakes
 * sit at y 18, 65, 112 and 63, and none can fall below 113. The radius cycles through 1.5, 2.2 and
 * 2.9.
 */
const flakes = [22, 64, 97, 141, 178, 214, 262, 301, 338]
  .map((x, index) => `<circle cx="${x}" cy="${18 + ((index * 47) % 96)}" r="${1.5 + (index % 3) * 0.7}"/>`)
  .join("");
/**
 * The height comes before the width here. Books stand on y 150, where the table top of the "books"
 * scene begins, and grow upwards: `book(46, 84, 22, …)` spans y 66 to 150 and x 46 to 68, leaving
 * 2 units before the next one at 70. The pale bands stay 8 below the top and 12 above the foot,
 * whatever the height.
 */
const book = (x: number, height: number, width: number, colour: string) =>
  `<path fill="${colour}" d="M${x} ${150 - height}h${width}v${height}H${x}z"/><path fill="#fff" opacity=".55" d="M${x} ${158 - height}h${width}v4H${x}zM${x} 138h${width}v3H${x}z"/>`;

interface Scene {
  /**
   * The colour at the top of the gradient, then the one at the bottom.
   */
  sky: [string, string];
  /**
   * Raw SVG markup, put into the banner as it stands, without escaping. It must be well formed and
   * use banner coordinates; the sky is painted before it and needs no place here.
   */
  content: string;
}

/**
 * Later shapes cover earlier ones, so each scene is written from back to front. In the forest the
 * far pines come before the second hill and the near ones after it, which puts the hill between
 * the two rows. The strings are built while the module loads, so the helper constants they call
 * have to be defined above this map. The keys are what a campaign's `scene` refers to; renaming
 * one here leaves such a campaign without its banner.
 */
const scenes = new Map<string, Scene>([
  [
    "school",
    {
      sky: ["#8FD0F5", "#FFF0D9"],
      content: `${sun(292, 46, "#FFD56B")}${cloud(34, 24, 1.1)}${cloud(206, 20, 0.7)}${hill("#B7DDA0", 74)}${hill("#8CC67C", 48, 6)}
<path fill="#FFF8EC" d="M104 96h152v62H104z"/><path fill="#F3E3C8" d="M156 78h48v80h-48z"/><path fill="#D9534A" d="M98 96h58v-9H98zM204 96h58v-9h-58zM150 80l30-24 30 24z"/>
<path stroke="#7D7D7D" stroke-width="2" d="M180 58V34"/><path fill="#2FA36B" d="M181 35h22l-5 6 5 6h-22z"/>
<g fill="#7FBFE3"><path d="M114 106h14v16h-14zM134 106h14v16h-14zM212 106h14v16h-14zM232 106h14v16h-14z"/><circle cx="180" cy="94" r="8"/></g><path fill="#A9683F" d="M168 126h24v32h-24z"/><path fill="#F5E6C8" d="M168 158h24l26 36h-76z"/>
${tree(72, 164, 1.1, "#4E9E5B")}${tree(288, 166, 1.2, "#5BAF67")}${tree(320, 172, 0.8, "#4E9E5B")}`,
    },
  ],
  [
    "water",
    {
      sky: ["#BFE6FA", "#FFF3DC"],
      content: `${sun(64, 44, "#FFC95C")}${cloud(256, 26)}${hill("#EBC98F", 88)}${hill("#DDB173", 62, 5)}
<ellipse cx="180" cy="166" rx="128" ry="24" fill="#3E9BDC"/><ellipse cx="180" cy="163" rx="128" ry="22" fill="#63B8EE"/><g fill="none" stroke="#fff" stroke-width="2" opacity=".6"><ellipse cx="180" cy="163" rx="42" ry="7"/><ellipse cx="180" cy="163" rx="76" ry="13"/></g>
<path fill="#2B86CC" d="M180 34c17 27 33 45 33 66a33 33 0 0 1-66 0c0-21 16-39 33-66z"/><path fill="#5FB4EC" d="M180 34c17 27 33 45 33 66a33 33 0 0 1-33 33c14-9 20-22 20-40 0-19-9-38-20-59z"/><path fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8" d="M158 100a22 22 0 0 0 14 21"/>
${tree(46, 158, 0.9, "#6BAA5A")}${tree(322, 160, 1.05, "#5E9E50")}`,
    },
  ],
  [
    "food",
    {
      sky: ["#FFB56B", "#FFE3B8"],
      content: `<g fill="#fff" opacity=".2"><circle cx="180" cy="92" r="86"/><circle cx="180" cy="92" r="118"/></g><path fill="#B4693E" d="M0 152h361v42H0z"/><path fill="#C67D4E" d="M0 152h361v9H0z"/>
<g fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".75"><path d="M150 72q-9-11 0-21t0-21M180 68q-9-11 0-21t0-21M210 72q-9-11 0-21t0-21"/></g>
<path fill="#fff" d="M112 94h136c0 34-22 60-46 64h-44c-24-4-46-30-46-64z"/><path fill="#EADFD5" d="M248 94c0 34-22 60-46 64h-26c30-8 44-32 46-64z"/><ellipse cx="180" cy="94" rx="68" ry="13" fill="#E4572E"/><ellipse cx="180" cy="92" rx="60" ry="9" fill="#F58A4B"/><g fill="#5AA94F"><circle cx="160" cy="91" r="4"/><circle cx="196" cy="94" r="4"/><circle cx="180" cy="88" r="3"/></g>
<path fill="#D9534A" d="M180 140l-13-12a8 8 0 0 1 13-10 8 8 0 0 1 13 10z"/>
<path fill="#E8B066" d="M36 154q4-24 30-24t30 24z"/><path stroke="#C98B43" stroke-width="3" stroke-linecap="round" d="M56 136l4 12M68 134l3 13M80 137l3 11"/><circle cx="290" cy="140" r="15" fill="#D94A4A"/><circle cx="316" cy="142" r="13" fill="#7DB955"/><path stroke="#6B4A2F" stroke-width="2.5" stroke-linecap="round" d="M290 126q1-6 5-8M316 130q0-5 4-7"/>`,
    },
  ],
  [
    "forest",
    {
      sky: ["#A6E3D3", "#F4FBE4"],
      content: `${sun(180, 66, "#FFE08A")}${cloud(40, 30)}${cloud(276, 22, 0.9)}${hill("#9FD3A6", 96)}
${[20, 58, 96, 262, 300, 340].map((x, index) => pine(x, 132 + (index % 2) * 6, 0.9, "#5FAE82")).join("")}${hill("#6CBB79", 58, 4)}
${[6, 52, 312, 354].map((x, index) => pine(x, 172 + (index % 2) * 6, 1.35, "#2F8058")).join("")}
<ellipse cx="180" cy="172" rx="46" ry="11" fill="#8A5A3B"/><ellipse cx="180" cy="169" rx="38" ry="8" fill="#A36E4A"/><path fill="none" stroke="#3E8F4A" stroke-width="5" stroke-linecap="round" d="M180 168v-46"/><path fill="#58B564" d="M180 134c-4-20-22-28-42-26 2 20 20 32 42 26z"/><path fill="#7ACB7F" d="M180 126c2-20 18-32 40-32 0 22-16 36-40 32z"/>`,
    },
  ],
  [
    "winter",
    {
      sky: ["#16264F", "#5674B8"],
      content: `<path fill="#FFF3C4" d="M78 24a21 21 0 1 0 17 32 19 19 0 0 1-17-32z"/><g fill="#fff" opacity=".9">${flakes}</g>${hill("#93ABDD", 86)}${hill("#DCE7FA", 58, 4)}
${pine(60, 158, 1.1, "#2D5A6B")}${pine(96, 166, 0.8, "#37697A")}${pine(300, 160, 1.25, "#2D5A6B")}${pine(336, 168, 0.85, "#37697A")}
<ellipse cx="190" cy="166" rx="76" ry="9" fill="#fff" opacity=".7"/>${house(190, 164, 1.5, ["#B9734B", "#F7FAFF", "#FFD56B"])}<circle cx="190" cy="132" r="60" fill="#FFD56B" opacity=".1"/>`,
    },
  ],
  [
    "health",
    {
      sky: ["#F9B7C0", "#FFF1EE"],
      content: `<g fill="#fff" opacity=".3"><circle cx="180" cy="94" r="74"/><circle cx="180" cy="94" r="106"/></g>${cloud(30, 34)}${cloud(284, 40, 1.1)}${hill("#F6C7CC", 42)}
<path fill="#D62F47" d="M180 158l-58-55a33 33 0 0 1 58-39 33 33 0 0 1 58 39z"/><path fill="#EE6275" d="M180 64a33 33 0 0 0-58 39l9 9c-10-26 14-50 49-48z"/><path fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" d="M96 106h48l11-22 17 42 14-30 7 10h72"/>
<g fill="#fff"><path d="M60 118h10v10h10v10H70v10H60v-10H50v-10h10zM300 100h8v8h8v8h-8v8h-8v-8h-8v-8h8z"/></g>`,
    },
  ],
  [
    "books",
    {
      sky: ["#5B4A9E", "#A893DB"],
      content: `<circle cx="286" cy="86" r="76" fill="#FFE08A" opacity=".22"/><circle cx="286" cy="86" r="46" fill="#FFE08A" opacity=".3"/><path fill="#6E4630" d="M0 150h361v44H0z"/><path fill="#8A5A3B" d="M0 150h361v9H0z"/>
${book(46, 84, 22, "#F2695C")}${book(70, 98, 18, "#FFC95C")}${book(90, 76, 26, "#4FB6A5")}${book(118, 90, 20, "#F7F1E5")}<g transform="rotate(-12 160 150)">${book(146, 86, 20, "#6EA8F0")}</g>
<path fill="#fff" d="M188 138q20-10 36 0 16-10 36 0v12q-20-9-36 0-16-9-36 0z"/><path stroke="#C9BFDF" stroke-width="2" d="M224 138v12"/>
<path fill="none" stroke="#2E2555" stroke-width="5" stroke-linecap="round" d="M300 148v-40l-16-26"/><path fill="#2E2555" d="M282 150h36v-5h-36z"/><path fill="#F2695C" d="M262 88l26-22 16 20-30 14z"/><circle cx="270" cy="96" r="6" fill="#FFF3C4"/>
<path fill="#fff" opacity=".8" d="M40 30q1 6 7 7-6 1-7 7-1-6-7-7 6-1 7-7M172 22q1 5 6 6-5 1-6 6-1-5-6-6 5-1 6-6M120 40q1 4 4 4-3 1-4 5-1-4-5-5 4 0 5-4"/>`,
    },
  ],
  [
    "village",
    {
      sky: ["#F58F6C", "#FFE2B5"],
      content: `${sun(180, 82, "#FFF0B8")}${cloud(36, 30, 0.9)}${cloud(268, 24)}${hill("#D98E73", 100)}${hill("#9DB36B", 66, 5)}
${house(74, 150, 0.95, ["#FBE9D0", "#B9503E", "#7FBFE3"])}${house(150, 158, 1.15, ["#FFF8EC", "#D9774A", "#7FBFE3"])}${house(236, 156, 1.05, ["#F6DDBB", "#A94438", "#7FBFE3"])}${house(306, 150, 0.9, ["#FFF8EC", "#C9633F", "#7FBFE3"])}
${tree(112, 162, 0.75, "#5E9E50")}${tree(196, 168, 0.7, "#6BAA5A")}${tree(272, 164, 0.8, "#5E9E50")}${tree(26, 166, 1.1, "#4E8C45")}${tree(342, 168, 1.05, "#4E8C45")}`,
    },
  ],
]);

/** The banner of a campaign, for names like "school.svg". */
export function campaignBanner(name: string): string | undefined {
  // Only one ending is removed, and a name without it works too: "school" and "school.svg" find
  // the same scene. The lookup is case-sensitive, and because it goes through a `Map`, a word such
  // as "toString" finds nothing.
  const scene = scenes.get(name.replace(/\.svg$/, ""));
  if (!scene) return undefined;
  const [top, bottom] = scene.sky;
  // The drawing keeps its 361 by 194 units but has a natural size of 1083 by 582. `x2="0" y2="1"`
  // turns the gradient from its default left-to-right direction to top-to-bottom, and the first
  // stop needs no offset because 0 is the default. The id `sky` is the same in each banner, so
  // every banner relies on being a document of its own: inlined side by side in one page, they
  // would share an id.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH * 3}" height="${HEIGHT * 3}">
<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs>
<path fill="url(#sky)" d="M0 0h${WIDTH}v${HEIGHT}H0z"/>${scene.content}</svg>`;
}

/** White lines on a 24 × 24 grid; from Tabler Icons, as in `pictures.ts`. */
const signs = new Map([
  ["book", "M3 19a9 9 0 0 1 9 0a9 9 0 0 1 9 0M3 6a9 9 0 0 1 9 0a9 9 0 0 1 9 0M3 6v13M12 6v13M21 6v13"],
  [
    "ribbon",
    "M7 21s9.286-9.841 9.286-13.841a3.864 3.864 0 0 0-1.182-3.008a4.13 4.13 0 0 0-3.104-1.144a4.13 4.13 0 0 0-3.104 1.143a3.864 3.864 0 0 0-1.182 3.01c0 4 9.286 13.84 9.286 13.84",
  ],
  [
    "soup",
    "M4 11h16a1 1 0 0 1 1 1v.5c0 1.5-2.517 5.573-4 6.5v1a1 1 0 0 1-1 1h-8a1 1 0 0 1-1-1v-1c-1.687-1.054-4-5-4-6.5v-.5a1 1 0 0 1 1-1M12 4a2.4 2.4 0 0 0-1 2a2.4 2.4 0 0 0 1 2M16 4a2.4 2.4 0 0 0-1 2a2.4 2.4 0 0 0 1 2M8 4a2.4 2.4 0 0 0-1 2a2.4 2.4 0 0 0 1 2",
  ],
  [
    "tree",
    "M12 13l-2-2M12 12l2-2M12 21v-13M9.824 16a3 3 0 0 1-2.743-3.69a3 3 0 0 1 .304-4.833a3 3 0 0 1 4.615-3.707a3 3 0 0 1 4.614 3.707a3 3 0 0 1 .305 4.833a3 3 0 0 1-2.919 3.695h-4",
  ],
  [
    "hearts",
    "M14.017 18l-2.017 2l-7.5-7.428a5 5 0 1 1 7.5-6.566a5 5 0 0 1 8.153 5.784M15.99 20l4.197-4.223a2.81 2.81 0 0 0 0-3.948a2.747 2.747 0 0 0-3.91-.007l-.28.282l-.279-.283a2.747 2.747 0 0 0-3.91-.007a2.81 2.81 0 0 0-.007 3.948z",
  ],
  [
    "doctor",
    "M6 4h-1a2 2 0 0 0-2 2v3.5a5.5 5.5 0 0 0 11 0v-3.5a2 2 0 0 0-2-2h-1M8 15a6 6 0 1 0 12 0v-3M18 10a2 2 0 1 0 4 0a2 2 0 1 0-4 0",
  ],
  ["house", "M5 12H3l9-9l9 9h-2M5 12v7a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2v-7M9 21v-6a2 2 0 0 1 2-2h2a2 2 0 0 1 2 2v6"],
  ["school", "M22 9l-10-4l-10 4l10 4l10-4v6M6 10.6v5.4a6 3 0 0 0 12 0v-5.4"],
  [
    "drop",
    "M7.502 19.423c2.602 2.105 6.395 2.105 8.996 0c2.602-2.105 3.262-5.708 1.566-8.546l-4.89-7.26c-.42-.625-1.287-.803-1.936-.397a1.376 1.376 0 0 0-.41 .397l-4.893 7.26c-1.695 2.838-1.035 6.441 1.567 8.546",
  ],
  [
    "wheelchair",
    "M3 16a5 5 0 1 0 10 0a5 5 0 1 0-10 0M17 19a2 2 0 1 0 4 0a2 2 0 1 0-4 0M19 17a3 3 0 0 0-3-3h-3.4M3 3h1a2 2 0 0 1 2 2v6M6 8h11M15 8v6",
  ],
  [
    "snow",
    "M10 4l2 1l2-1M12 2v6.5l3 1.72M17.928 6.268l.134 2.232l1.866 1.232M20.66 7l-5.629 3.25l.01 3.458M19.928 14.268l-1.866 1.232l-.134 2.232M20.66 17l-5.629-3.25l-2.99 1.738M14 20l-2-1l-2 1M12 22v-6.5l-3-1.72M6.072 17.732l-.134-2.232l-1.866-1.232M3.34 17l5.629-3.25l-.01-3.458M4.072 9.732l1.866-1.232l.134-2.232M3.34 7l5.629 3.25l2.99-1.738",
  ],
  [
    "paw",
    "M14.7 13.5c-1.1-2-1.441-2.5-2.7-2.5c-1.259 0-1.736 .755-2.836 2.747c-.942 1.703-2.846 1.845-3.321 3.291c-.097 .265-.145 .677-.143 .962c0 1.176 .787 2 1.8 2c1.259 0 3-1 4.5-1s3.241 1 4.5 1c1.013 0 1.8-.823 1.8-2c0-.285-.049-.697-.146-.962c-.475-1.451-2.512-1.835-3.454-3.538M20.188 8.082a1.039 1.039 0 0 0-.406-.082h-.015c-.735 .012-1.56 .75-1.993 1.866c-.519 1.335-.28 2.7 .538 3.052c.129 .055 .267 .082 .406 .082c.739 0 1.575-.742 2.011-1.866c.516-1.335 .273-2.7-.54-3.052l-.001 0M9.474 9c.055 0 .109 0 .163-.011c.944-.128 1.533-1.346 1.32-2.722c-.203-1.297-1.047-2.267-1.932-2.267c-.055 0-.109 0-.163 .011c-.944 .128-1.533 1.346-1.32 2.722c.204 1.293 1.048 2.267 1.933 2.267M16.456 6.733c.214-1.376-.375-2.594-1.32-2.722a1.164 1.164 0 0 0-.162-.011c-.885 0-1.728 .97-1.93 2.267c-.214 1.376 .375 2.594 1.32 2.722c.054 .007 .108 .011 .162 .011c.885 0 1.73-.974 1.93-2.267M5.69 12.918c.816-.352 1.054-1.719 .536-3.052c-.436-1.124-1.271-1.866-2.009-1.866c-.14 0-.277 .027-.407 .082c-.816 .352-1.054 1.719-.536 3.052c.436 1.124 1.271 1.866 2.009 1.866c.14 0 .277-.027 .407-.082",
  ],
]);
/**
 * Picked by position, so reordering the list, or changing its length, recolours emblems that
 * already exist.
 */
const colours = ["#D9534A", "#2B86CC", "#E08A2E", "#2F8058", "#8A5AB8", "#1F9AA0", "#C24B7A"];

/** The round emblem of a charity, for names like "soup-3.svg"; the number chooses the colour. */
export function charityEmblem(name: string): string | undefined {
  // "soup-3.svg" becomes the sign "soup" and the number "3". The hyphen is the separator, so a key
  // of `signs` can't contain one, and anything after a second hyphen is ignored.
  const [sign = "", number] = name.replace(/\.svg$/, "").split("-");
  const lines = signs.get(sign);
  // The remainder lets the numbers run past the end of the list: 3 gives the fourth colour, and 9
  // wraps to index 2, the third. `charities` appends each row's index to its sign, so charities
  // that share a sign can still differ in colour.
  const colour = colours[Number(number) % colours.length];
  // An unknown sign leaves `lines` undefined, and `&&` hands that on as the result. The 24-unit
  // grid scaled by .9 is 21.6 wide, and (40 - 21.6) / 2 = 9.2 centres it in the disc. Even the
  // corners of the grid, about 15.3 from the centre, stay within the thin ring at 17.5.
  return (
    lines &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40" width="120" height="120"><circle cx="20" cy="20" r="20" fill="${colour}"/><circle cx="20" cy="20" r="17.5" fill="none" stroke="#fff" opacity=".45"/>
<path transform="translate(9.2 9.2) scale(.9)" d="${lines}" fill="none" stroke="#fff" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/></svg>`
  );
}
