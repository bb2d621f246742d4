// The same as `npm start` with hot reload: the bank beside Expo's development server.
import { spawn } from "node:child_process";
import { once } from "node:events";
import { createServer } from "node:net";
import { checkNode, installPackages, root, stop } from "./prepare.mjs";

checkNode();
installPackages();
const port = Number(process.env.PORT ?? 8040);
// Else the app would go on without its bank, whose watcher only waits for the next change.
for (const needed of [port, port + 1]) {
  const probe = createServer().listen(needed);
  await once(probe, "listening").catch(() =>
    stop(`Port ${needed} is taken; name another one, for example PORT=8050 npm run dev.`),
  );
  probe.close();
}
const env = { ...process.env, EXPO_NO_TELEMETRY: "1", EXPO_PUBLIC_API_HOST: `http://localhost:${port + 1}` };
// It starts anew whenever one of its answers has been changed, also by editors that put a new file in the old one's place.
const watch = "node_modules/tsx/dist/cli.mjs watch --clear-screen=false --include bank bank/main.ts";
const bank = spawn(process.execPath, watch.split(" "), {
  cwd: root,
  // What is typed is meant for the app's server.
  stdio: ["ignore", "inherit", "inherit"],
  env: { ...env, PORT: String(port + 1) },
});
const app = spawn(process.execPath, ["node_modules/expo/bin/cli", "start", "--web", "--port", String(port)], {
  cwd: root,
  stdio: "inherit",
  env,
});
console.log(`TiksaBank is at http://localhost:${port}`);
for (const child of [bank, app]) child.on("exit", (code) => process.exit(code ?? 0));
process.on("exit", () => [bank, app].forEach((child) => child.kill()));
for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, () => process.exit(0));
