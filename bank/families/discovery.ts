import { Raw, type Router } from "../http";

/** The file by which the app finds its bank: this very server. */
export function discovery(router: Router) {
  router.on("GET", "/discovery", ({ origin }) => {
    const file = { api: { primary: origin }, iat: Math.floor(Date.now() / 1000) };
    return new Raw(Buffer.from(JSON.stringify(file)).toString("base64"));
  });
}
