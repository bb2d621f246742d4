import { Directory, File, Paths } from "expo-file-system";
import { reportException } from "@/core/crash-reports";
import { SHARED_PICTURES } from "@/core/image-file";

/*
 * Photos of identity papers and videos of a face must not stay on the phone once they are sent or dropped. The camera,
 * the gallery and the picture editor write them into folders of their own in the app's cache, and delete nothing.
 */

const CAMERA = ["Camera"];
/** Cutting a picture leaves copies here of which the app learns no address. */
const PICTURES = ["ImagePicker", "ImageManipulator"];

function deleteFolders(names: string[]) {
  for (const name of names) deleteQuietly(() => new Directory(Paths.cache, name));
}

/** The customer can do nothing about a file that can't be deleted. */
function deleteQuietly(find: () => File | Directory) {
  try {
    const found = find();
    if (found.exists) found.delete();
  } catch (error) {
    reportException(error);
  }
}

/** For a file of the camera's that nobody needs any more; what is kept as data has none. */
export function deleteCapture(uri: string) {
  if (uri.startsWith("file:")) deleteQuietly(() => new File(uri));
}

let picturesInWork = 0;

/** Runs work that turns a picture into data, and deletes the files that it leaves. */
export async function leavingNoPicture<Result>(work: () => Promise<Result>): Promise<Result> {
  picturesInWork++;
  try {
    return await work();
  } finally {
    picturesInWork--;
    if (picturesInWork === 0) deleteFolders(PICTURES);
  }
}

/**
 * For the start of the app, which may have been closed in the middle of a capture, and for a customer who leaves. Receipts
 * that were shared stay until then, as nobody tells when the other app has read them.
 */
export const deleteForgottenCaptures = () => deleteFolders([...CAMERA, ...PICTURES, SHARED_PICTURES]);
