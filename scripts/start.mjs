// One command for a working app: installs, builds what changed, starts the stand-in bank, serves both.
import { spawn } from "node:child_process";
import { buildWeb, checkNode, installPackages, root } from "./prepare.mjs";

checkNode();
installPackages();
buildWeb();
const bank = spawn(process.execPath, ["--import", "tsx", "bank/main.ts", "--site"], { cwd: root, stdio: "inherit" });
bank.on("exit", (code) => process.exit(code ?? 0));
for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, () => bank.kill(signal));
