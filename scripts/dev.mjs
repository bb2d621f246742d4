// The same as `npm start` with hot reload: the bank beside Expo's development server.
import { spawn } from "node:child_process";
import { checkNode, installPackages, root } from "./prepare.mjs";

checkNode();
installPackages();
const port = Number(process.env.PORT ?? 8040);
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
