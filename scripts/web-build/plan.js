/**
 * How the web build is cut into files. Expo makes one for each page, and puts what any two share into another that all of
 * them wait for. Here a page waits for nothing that it doesn't need, whatever is added elsewhere: one file brings the
 * first page, one brings home, and every other page has its own with all that it needs beyond home. What several pages
 * need stands in the file of each; only what is heavy has a file to itself, for them to share.
 */

/** Characters of minified code. */
const HEAVY = 20_000;

const weigh = (modules) =>
  modules.flatMap(({ output }) => output).reduce((sum, { data }) => sum + (data.code?.length ?? 0), 0);

/** These modules and all that must be there before they run, except for what is known. */
function withNeeds(graph, starts, known = new Set()) {
  const found = new Set();
  const visit = (module) => {
    if (!module || found.has(module) || known.has(module)) return;
    found.add(module);
    for (const { absolutePath, data } of module.dependencies.values()) {
      if (!data.data.asyncType) visit(graph.dependencies.get(absolutePath));
    }
  };
  starts.forEach(visit);
  return found;
}

/** What is loaded on demand: the pages, and parts of them. Workers stand alone, as Expo cuts them. */
function findPages(graph) {
  const imports = [...graph.dependencies.values()].flatMap(({ dependencies }) => [...dependencies.values()]);
  const onDemand = imports.filter(({ data: { data } }) => data.asyncType && data.asyncType !== "worker");
  return new Set(onDemand.map(({ absolutePath }) => graph.dependencies.get(absolutePath)).filter(Boolean));
}

/** Takes out of these files what is heavy and needed by the same ones, and returns it as files of its own. */
function takeOutShared(files, pages) {
  const users = new Map();
  files.forEach(({ modules }, at) => {
    // A page can run as soon as its module is there, so that one never comes ahead of what it needs.
    for (const module of modules) if (!pages.has(module)) users.set(module, `${users.get(module) ?? ""} ${at}`);
  });
  const groups = new Map([...users.values()].map((key) => [key, []]));
  for (const [module, key] of users) groups.get(key).push(module);

  const shared = [];
  for (const modules of groups.values()) {
    const sharers = files.filter((file) => file.modules.has(modules[0]));
    if (sharers.length < 2 || weigh(modules) < HEAVY) continue;
    const [heaviest] = modules.toSorted((a, b) => weigh([b]) - weigh([a]));
    const file = { name: heaviest.path, pages: [], modules: new Set(modules), needs: [] };
    shared.push(file);
    for (const sharer of sharers) {
      sharer.needs.push(file);
      for (const module of modules) sharer.modules.delete(module);
    }
  }
  return shared;
}

/**
 * The files beside the entry file: the modules in each, the pages among them that it is loaded for, and the files that
 * must be there before it. The first is home's.
 */
exports.planFiles = (graph, entryModules, home) => {
  const pages = findPages(graph);
  const homePages = [...pages].filter(({ path }) => home.test(path));
  const homeModules = withNeeds(graph, homePages, entryModules);
  const homeFile = {
    name: "/home.js",
    pages: [...pages].filter((page) => homeModules.has(page)),
    modules: homeModules,
    needs: [],
  };
  const known = new Set([...entryModules, ...homeModules]);
  const files = [...pages]
    .filter((page) => !known.has(page))
    .map((page) => {
      const needsHome = [...withNeeds(graph, [page], entryModules)].some((module) => homeModules.has(module));
      const modules = withNeeds(graph, [page], known);
      return { name: page.path, pages: [page], modules, needs: needsHome ? [homeFile] : [] };
    });
  return [homeFile, ...takeOutShared(files, pages), ...files];
};
