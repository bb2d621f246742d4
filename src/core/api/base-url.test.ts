import axios from "axios";

/** A discovery file: when it arrives, its issue number, its address. */
type File = [delay: number, iat: unknown, primary: string];

const encode = (value: unknown) => `${btoa(JSON.stringify(value))}\n`;

const settings = { DEFAULT_API_HOST: "https://default.test", IS_PRODUCTION: true };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Files = (File | "missing" | "silent")[];

/** Starts the app with these files; what it gives asks for the address, and tells the time that it took. */
function start(files: Files, sources = files.map((_, at) => `https://files.test/${at}`).join()) {
  jest.spyOn(axios, "get").mockImplementation(async (url) => {
    const file = files[Number(url.split("/").pop())];
    if (file === "silent") return new Promise((_, reject) => setTimeout(reject, 3_000));
    if (!file || file === "missing") throw new Error("404");
    const [delay, iat, primary] = file;
    await new Promise((resolve) => setTimeout(resolve, delay));
    return { data: encode({ api: { primary }, iat }) };
  });
  jest.resetModules();
  jest.doMock("@/core/settings", () => ({ ...settings, DISCOVERY_SOURCES: sources }));
  jest.doMock("axios", () => axios);
  const { getApiBaseUrl, resolveApiBaseUrl } = jest.requireActual<typeof import("./base-url")>("./base-url");

  return async () => {
    const begin = Date.now();
    let answer: [url: string, took: number] | undefined;
    void resolveApiBaseUrl().then((url) => {
      expect(getApiBaseUrl()).toBe(url);
      answer = [url, Date.now() - begin];
    });
    await jest.advanceTimersByTimeAsync(4_000);
    return answer;
  };
}

const discover = (...app: Parameters<typeof start>) => start(...app)();

const a = (delay: number, iat: number): File => [delay, iat, "https://a.test"];
const b = (delay: number, iat: number): File => [delay, iat, "https://b.test"];

test.each<[string, Files, string, number]>([
  ["the newest within the window", [a(100, 5), b(200, 7)], "https://b.test", 300],
  ["no latecomer", [a(100, 7), b(400, 9)], "https://a.test", 300],
  ["the earlier of two equals", [a(200, 7), b(100, 7)], "https://b.test", 300],
  ["the first after an empty window", [a(1_000, 1), b(1_100, 9)], "https://a.test", 1_000],
  ["the default when every file is missing", ["missing", "missing"], "https://default.test", 300],
  ["the default when none ever answers", ["silent"], "https://default.test", 3_000],
  ["one trailing slash less", [[0, 1, "https://a.test//"]], "https://a.test/", 300],
  ["no address without encryption", [[0, 1, "http://a.test"]], "https://default.test", 300],
  ["no issue number that is a text", [[0, "9", "https://a.test"]], "https://default.test", 300],
])("takes %s", async (_, files, url, took) => {
  expect(await discover(files)).toEqual([url, took]);
});

test("skips bad entries of the list of sources", async () => {
  expect(await discover([a(0, 1)], "nonsense, http://files.test/0")).toEqual(["https://default.test", 0]);
  expect(await discover([a(0, 1)], "nonsense , https://files.test/0 ,")).toEqual(["https://a.test", 300]);
});

test("whoever starts without a network has the address by the next calls, and waits for none that never comes", async () => {
  const files: Files = ["missing"];
  const ask = start(files);
  expect(await ask()).toEqual(["https://default.test", 300]);
  files[0] = "silent";
  expect(await ask()).toEqual(["https://default.test", 300]);
  files[0] = a(500, 1);
  expect(await ask()).toEqual(["https://default.test", 300]);
  expect(await ask()).toEqual(["https://a.test", 0]);
});
