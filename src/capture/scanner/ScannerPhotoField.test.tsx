import { act, fireEvent, screen } from "@testing-library/react-native";
import { Camera } from "expo-camera";
import { launchImageLibraryAsync } from "expo-image-picker";
import { wait } from "@/core/testing/wait";
import { renderInForm } from "@/design/controls/test-form";
import { ScannerPhotoField } from "./ScannerPhotoField";

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with "mock".
 */
const mockTakePicture = jest.fn();
const mockDelete = jest.fn();
/** What is done to the pictures, in order. */
const mockEdits: unknown[] = [];
/**
 * Read at the time of rendering, so a test can replace it before it takes a photo.
 */
let mockPicture = { width: 0, height: 0 };

jest.mock("expo-camera", () => {
  // Required in here because the factory can't use the file's imports.
  const { useImperativeHandle } = require("react");
  const { View } = require("react-native");
  return {
    Camera: { requestCameraPermissionsAsync: jest.fn() },
    CameraView: ({ ref, ...props }: { ref: React.Ref<unknown> }) => {
      useImperativeHandle(ref, () => ({ takePictureAsync: mockTakePicture }));
      // Passing the props on to a plain view lets the tests find the camera and call its
      // `onCameraReady` themselves.
      return <View testID="camera" {...props} />;
    },
  };
});
jest.mock("expo-image-picker", () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock("expo-video", () => ({}));
jest.mock("expo-image-manipulator", () => {
  // One object serves all pictures. `rotate` and `crop` are recorded but return a number, so calls
  // can't be chained onto them; `resize` goes unrecorded.
  const editing = {
    rotate: (degrees: number) => mockEdits.push(degrees),
    crop: (rectangle: object) => mockEdits.push(rectangle),
    resize: () => editing,
    release: () => {},
    renderAsync: async () => ({
      ...mockPicture,
      saveAsync: async () => ({ uri: "file:///photo.jpg" }),
      release: () => {},
    }),
  };
  return { SaveFormat: { JPEG: "jpeg" }, ImageManipulator: { manipulate: () => editing } };
});
jest.mock("expo-file-system", () => ({
  Paths: {},
  Directory: class {
    exists = false;
  },
  File: class {
    type = "image/jpeg";
    exists = true;
    delete: () => void;
    constructor(uri: string) {
      // Keeps the URI from the constructor, so that `mockDelete` shows which file was deleted.
      this.delete = () => mockDelete(uri);
    }
    /**
     * Eight base64 characters, two of them padding, make 8 / 4 * 3 - 2 = 4 bytes, which agrees
     * with the `fileSize` expected below.
     */
    base64 = async () => "QUJDRA==";
  },
}));

const askForCamera = jest.mocked(Camera.requestCameraPermissionsAsync);
const press = async (name: string | RegExp) => {
  await fireEvent.press(screen.getByRole("button", { name }));
  await wait();
};

/**
 * Crop and turn are both switched on, so one photo passes through each kind of edit. With the
 * permission granted, the scanner is open when this returns.
 */
async function openScanner() {
  const form = await renderInForm<{ card?: object }>(
    { card: undefined },
    <ScannerPhotoField name="card" label="کارت" ratio={0.5} cropEnabled rotateDegree={-90} />,
  );
  await press(/^اسکن/);
  return form;
}

/**
 * Both steps are needed before the shutter works: the layout gives the scanner its area, and the
 * callback makes the camera ready. The layout handler sits on the view around the camera.
 */
async function startCamera() {
  const camera = screen.getByTestId("camera");
  const area = camera.parent;
  if (area) await fireEvent(area, "layout", { nativeEvent: { layout: { width: 400, height: 800 } } });
  await act(async () => camera.props.onCameraReady());
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Emptied in place, because the mocked editor goes on writing to this same array.
  mockEdits.length = 0;
  askForCamera.mockResolvedValue({ granted: true } as never);
  mockTakePicture.mockResolvedValue({ uri: "file:///cache/Camera/1.jpg" });
});

test.each([
  ["upright", { width: 1000, height: 2000 }, []],
  ["lying on its side", { width: 2000, height: 1000 }, [90]],
])("a picture %s is cut to the frame and turned", async (_case, picture, firstEdits) => {
  mockPicture = picture;
  const form = await openScanner();
  await startCamera();
  await press("گرفتن عکس");

  // The picture on its side is first set upright by 90, then both are cut, and the field's own
  // turn of -90 comes last. Cutting after that turn would put the frame's place on the wrong axes.
  expect(mockEdits).toEqual([...firstEdits, expect.objectContaining({ originX: expect.any(Number) }), -90]);
  // The last edit but one, whether or not a first turn came before it.
  const crop = mockEdits.at(-2) as Record<"originX" | "originY" | "width" | "height", number>;
  // The frame stands in the middle of the upright picture.
  expect(Math.abs(2 * crop.originX + crop.width - 1000)).toBeLessThan(3);
  // A centred crop leaves equal margins: with originY 100 and height 1800, 2 * 100 + 1800 is 2000.
  // The tolerance leaves room for rounding to whole pixels.
  expect(Math.abs(2 * crop.originY + crop.height - 2000)).toBeLessThan(3);
  expect(form.getValues().card).toMatchObject({
    uri: "data:image/jpeg;base64,QUJDRA==",
    fileSize: 4,
    fileName: "photo.jpg",
    mimeType: "image/jpeg",
  });
  // The camera's own file goes once the photo exists as a data URI, and nothing else is deleted.
  expect(mockDelete.mock.calls).toEqual([["file:///cache/Camera/1.jpg"]]);
  expect(screen.queryByTestId("camera")).toBeNull();
});

test("a failed photo leaves the camera open for another try, a closed camera the old photo", async () => {
  jest.spyOn(console, "warn").mockReturnValue();
  const form = await openScanner();
  // Pressed before the layout and the ready signal, so no picture may be taken.
  await press("گرفتن عکس");
  expect(mockTakePicture).not.toHaveBeenCalled();

  await startCamera();
  // Fails once only; the next press gets the picture set in `beforeEach`.
  mockTakePicture.mockRejectedValueOnce(new Error("no memory"));
  await press("گرفتن عکس");
  expect(screen.getByText("خطایی رخ داده است")).toBeOnTheScreen();
  expect(form.getValues().card).toBeUndefined();
  await press("گرفتن عکس");
  const photo = form.getValues().card;
  expect(photo).toBeDefined();

  await press(/^اسکن/);
  await press("بستن");
  expect(screen.queryByTestId("camera")).toBeNull();
  // The very same object, so closing the camera has written nothing to the form.
  expect(form.getValues().card).toBe(photo);
});

test("a camera that is not granted stays closed", async () => {
  askForCamera.mockResolvedValue({ granted: false, canAskAgain: true } as never);
  await openScanner();
  expect(screen.queryByTestId("camera")).toBeNull();
});

test("the gallery gives a picture, or says above the camera that it can't", async () => {
  jest.spyOn(console, "warn").mockReturnValue();
  const pick = jest.mocked(launchImageLibraryAsync);
  const form = await openScanner();
  // Each answer serves one press: cancelled, failed, then picked. The camera has to outlast the
  // first two and close after the third.
  pick.mockResolvedValueOnce({ canceled: true, assets: null });
  await press("گالری");
  pick.mockRejectedValueOnce(new Error("unreadable"));
  await press("گالری");
  expect(form.getValues().card).toBeUndefined();
  expect(screen.getByText("خطایی رخ داده است")).toBeOnTheScreen();
  expect(screen.getByTestId("camera")).toBeOnTheScreen();

  pick.mockResolvedValueOnce({ canceled: false, assets: [{ uri: "file:///picked.png", fileName: "a.png" }] } as never);
  await press("گالری");
  expect(form.getValues().card).toMatchObject({ fileName: "a.png", fileSize: 4 });
  expect(screen.queryByTestId("camera")).toBeNull();
});
