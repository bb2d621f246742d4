import { File, Paths } from "expo-file-system";
import { Album, Asset, requestPermissionsAsync } from "expo-media-library";
import type { RefObject } from "react";
import type { View } from "react-native";
import { captureRef } from "react-native-view-shot";
import { offerAppSettings } from "./app-settings";
import { reportException } from "./crash-reports";
import { getFileName } from "./image-file";
import { IS_ANDROID } from "./platform";
import { toastService } from "./toast";

const ALBUM = "Tiksabank";

/** Puts a picture into the phone's gallery; without the album it is kept all the same. */
export async function saveAssetToTiksabankAlbum(uri: string): Promise<"album" | "library"> {
  const asset = await Asset.create(uri);
  try {
    const album = await Album.get(ALBUM);
    if (album) await album.add(asset);
    else await Album.create(ALBUM, [asset]);
    return "album";
  } catch (error) {
    reportException(error);
    return "library";
  }
}

/** For the phone only: saves the view as a picture in the gallery and tells the outcome by a toast. */
export async function downloadOnNative(ref: RefObject<View | null>): Promise<void> {
  try {
    // Android takes a picture in without being asked for the others; on an iPhone the album needs to be found.
    const permission = await requestPermissionsAsync(IS_ANDROID);
    if (!permission.granted) {
      if (permission.canAskAgain) toastService.error("دسترسی به گالری مجاز نیست");
      else offerAppSettings("گالری");
      return;
    }
    const drawing = await captureRef(ref, { format: "png", quality: 1, result: "base64" });
    const picture = new File(Paths.cache, getFileName());
    try {
      picture.write(drawing.replace(/\s/g, ""), { encoding: "base64" });
      await saveAssetToTiksabankAlbum(picture.uri);
    } finally {
      if (picture.exists) picture.delete();
    }
    toastService.success("رسید در گالری ذخیره شد");
  } catch (error) {
    console.error(error);
    reportException(error);
    toastService.error("خطایی رخ داده است");
  }
}
