import { buildWeb } from "../scripts/prepare.mjs";

/** Journeys run in the built site: without this they would test the app as it was before the last change. */
export default () => buildWeb();
