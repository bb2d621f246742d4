import { buildWeb, checkNode, installPackages } from "./prepare.mjs";

checkNode();
installPackages();
buildWeb();
console.log("The finished site is in dist/. Serve it with a fall-back to its index.html.");
