/*
 * The even-odd rule turns the five outer panels into holes, leaving the centre, seams and rim
 * filled. Each panel's m counts from the previous panel's start, so moving one shifts those after
 * it.
 */
import { Path } from "react-native-svg";
import { plainIcon } from "./icon";

export const Ball = plainIcon(
  (color) => (
    <Path
      fill={color}
      fillRule="evenodd"
      d="M8 0a8 8 0 1 1 0 16A8 8 0 0 1 8 0Zm.45 5.43V3.3l1.8-1.82a7 7 0 0 1 3.26 2.37l-1.18 2.27-2.02.66Zm2.14 2.2 2.02-.65 2.29 1.14a7 7 0 0 1-1.25 3.84l-2.52-.42-1.25-1.72Zm-1.44 2.72 1.25 1.72-.38 2.53a7 7 0 0 1-4.04 0l-.38-2.53 1.25-1.72Zm-3.03-.53-1.25 1.72-2.52.42A7 7 0 0 1 1.1 8.12l2.29-1.14 2.02.65Zm-.43-3.04-2.02-.66-1.18-2.27a7 7 0 0 1 3.26-2.37l1.8 1.82v2.13Z"
    />
  ),
  { size: 16, viewBox: "0 0 16 16" },
);
