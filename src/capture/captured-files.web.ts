/** A browser keeps a video until its address is given back, and writes no files. */
export function deleteCapture(uri: string) {
  if (uri.startsWith("blob:")) URL.revokeObjectURL(uri);
}

export const leavingNoPicture = <Result>(work: () => Promise<Result>): Promise<Result> => work();
export const deleteForgottenCaptures = () => {};
