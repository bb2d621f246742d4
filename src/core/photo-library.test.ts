/*
 * Runs downloadOnNative from the permission request to the toast, with the gallery and the cache
 * folder kept in memory. The drawing is written into mockFiles, and a created asset takes its
 * file's content as its id, so the id shows what has reached the gallery. Before each test the
 * permission is granted and no album exists; after it the temporary file must be gone.
 */
import { Album, Asset, requestPermissionsAsync } from "expo-media-library";
import { Alert, type View } from "react-native";
import { downloadOnNative } from "./photo-library";
import { toastService } from "./toast";

/**
 * Jest lifts the mocks above the imports and lets their factories use this map because its name
 * begins with "mock".
 */
const mockFiles = new Map<string, string>();

jest.mock("expo-media-library", () => ({
  requestPermissionsAsync: jest.fn(),
  Asset: { create: jest.fn() },
  Album: { get: jest.fn(), create: jest.fn() },
}));
// The line breaks must be gone when the file is written: the first test expects "iVBORw0K" as the
// id.
jest.mock("react-native-view-shot", () => ({ captureRef: async () => "iVBO\nRw0K\n" }));
jest.mock("expo-file-system", () => ({
  Paths: { cache: "cache" },
  File: class {
    uri: string;
    constructor(folder: string, name: string) {
      this.uri = `${folder}/${name}`;
    }
    get exists() {
      return mockFiles.has(this.uri);
    }
    write(content: string) {
      mockFiles.set(this.uri, content);
    }
    delete() {
      mockFiles.delete(this.uri);
    }
  },
}));

const permission = (granted: boolean, canAskAgain = true) =>
  jest.mocked(requestPermissionsAsync).mockResolvedValue({ granted, canAskAgain } as never);
const createAsset = jest.mocked(Asset.create);
const success = jest.spyOn(toastService, "success").mockReturnValue();
const error = jest.spyOn(toastService, "error").mockReturnValue();
const alert = jest.spyOn(Alert, "alert").mockReturnValue();
jest.spyOn(console, "error").mockReturnValue();
const save = () => downloadOnNative({ current: {} as View });

beforeEach(() => {
  // This forgets the calls but keeps the implementations, so the spies stay silent, and what a
  // test has changed is set anew below.
  jest.clearAllMocks();
  permission(true);
  createAsset.mockImplementation(async (uri) => ({ id: mockFiles.get(uri) }) as never);
  jest.mocked(Album.get).mockResolvedValue(null);
  jest.mocked(Album.create).mockResolvedValue({} as never);
});
afterEach(() => expect(mockFiles.size).toBe(0));

test("the picture joins the app's album, which the first one makes", async () => {
  const add = jest.fn();
  await save();
  jest.mocked(Album.get).mockResolvedValue({ add } as never);
  await save();
  const picture = { id: "iVBORw0K" };
  expect(jest.mocked(Album.create).mock.calls).toEqual([["Tiksabank", [picture]]]);
  expect(add.mock.calls).toEqual([[picture]]);
  expect(success).toHaveBeenCalledTimes(2);
  // Nobody else's pictures are asked for.
  expect(requestPermissionsAsync).toHaveBeenCalledWith(true);
});

test("without the album the picture is saved all the same", async () => {
  jest.mocked(Album.create).mockRejectedValue(new Error("no album"));
  await save();
  expect(success).toHaveBeenCalledWith("رسید در گالری ذخیره شد");
});

test("a gallery that takes no picture is a failure", async () => {
  // Asset.create runs before the inner try that forgives a failing album, so its error reaches the
  // outer catch.
  createAsset.mockRejectedValue(new Error("full"));
  await save();
  expect(success).not.toHaveBeenCalled();
  expect(error).toHaveBeenCalledWith("خطایی رخ داده است");
});

test.each([
  ["may be asked again", true, error],
  ["has to be given in the settings", false, alert],
])("a missing permission that %s is told", async (_case, canAskAgain, told) => {
  permission(false, canAskAgain);
  await save();
  expect(createAsset).not.toHaveBeenCalled();
  expect(told).toHaveBeenCalledTimes(1);
  // Counting both spies together proves that the other one stayed silent.
  expect([...error.mock.calls, ...alert.mock.calls]).toHaveLength(1);
});
