const { createHash } = require("node:crypto");

const hashOf = (code) => `'sha256-${createHash("sha256").update(code).digest("base64")}'`;

/**
 * Writes into the page which scripts may run, so that it holds on every web server: the site's own files, and what stands in
 * the page now. The journeys fail when the app does something that this forbids.
 */
exports.withScriptPolicy = (page) => {
  const inline = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, code]) => hashOf(code));
  const policy = [
    ["script-src 'self'", ...inline].join(" "),
    "worker-src 'self' blob:",
    "object-src 'none'",
    "base-uri 'none'",
  ].join("; ");
  return page.replace("<head>", `<head>\n    <meta http-equiv="Content-Security-Policy" content="${policy}" />`);
};
