/*
 * Answers the app's picture addresses, partly with SVG drawings made in code and partly with files
 * from disk. Drawings pass through one helper that sets the type, and whichever way a picture is
 * missing, the answer is the same 404.
 */
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { campaignBanner, charityEmblem } from "../campaign-pictures";
import { Raw, Refusal, type Router } from "../http";
import { cardFace, drawingOf, icon, illustration, nationalCardBack, skin } from "../pictures";
import { teamPicture } from "../team-pictures";

const pictureMissing = () => new Refusal("این تصویر پیدا نشد.", 404, "NOT_FOUND");

/**
 * Takes undefined so that the drawing functions can be passed straight in; no drawing or an empty
 * one ends in the 404.
 */
function svg(drawing: string | undefined) {
  if (!drawing) throw pictureMissing();
  return new Raw(drawing, "image/svg+xml");
}

/** What lies under the app's asset prefix. */
export function pictures(router: Router) {
  router.on("GET", "/icons/pages/[name]", ({ params: { name = "" } }) =>
    svg(name.endsWith("-layout.svg") ? skin(name) : illustration(drawingOf(name))),
  );
  router.on("GET", "/icons/services/[name]", ({ params }) => svg(icon(drawingOf(params.name ?? ""))));
  // Every bank gets the same icon, whatever the name.
  router.on("GET", "/icons/banks/[name]", () => svg(icon("loan")));
  router.on("GET", "/icons/cards/[name]", ({ params }) => svg(cardFace(params.name ?? "")));
  router.on("GET", "/icons/charities/[name]", ({ params }) => svg(charityEmblem(params.name ?? "")));
  router.on("GET", "/icons/campaigns/[name]", ({ params }) => svg(campaignBanner(params.name ?? "")));
  router.on("GET", "/icons/teams/[name]", ({ params }) => svg(teamPicture(params.name ?? "")));
  // The address ends in png, yet the answer is typed as SVG.
  router.on("GET", "/images/national-card-back-serial.png", () => svg(nationalCardBack()));
  // The logos are photos to the app, as those of a real bank often are: phones draw them in another way than drawings.
  const files = { banners: ["svg", "image/svg+xml"], logos: ["png", "image/png"] } as const;
  for (const [folder, [extension, type]] of Object.entries(files)) {
    router.on("GET", `/icons/${folder}/[name]`, async ({ params: { name = "" } }) => {
      // One dot and no slash are allowed, which keeps the path inside the folder: ../a.png fails,
      // and so does a.svg among the logos.
      const isFile = /^\w+\.\w+$/.test(name) && name.endsWith(`.${extension}`);
      // A file that cannot be read becomes undefined, so it meets the same 404 as a name that
      // fails the test.
      const picture = isFile && (await readFile(join(__dirname, "..", folder, name)).catch(() => undefined));
      if (!picture) throw pictureMissing();
      return new Raw(picture, type);
    });
  }
}
