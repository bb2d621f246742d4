/*
 * Two outlines join into one path, as each opens with an absolute M.
 */
import { lineIcon } from "./icon";
import { pinField, cog } from "./parts";

export const PasswordSetting = lineIcon(`${pinField}${cog}`);
