/*
 * Shows two accordions over the same sections, whose answers can grow while they are open. The
 * `isLong` state is shared, so a chip pressed in one section lengthens or shortens the answers in
 * both accordions.
 */
import { useState } from "react";
import { Accordion } from "@/design/frames/Accordion";
import { ChipButton } from "@/design/frames/ChipButton";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";

export default function AccordionGallery() {
  const [isLong, setIsLong] = useState(false);
  const answer = "پس از بررسی مدارک، تسهیلات ظرف سه روز کاری به حساب شما واریز می‌شود.";
  const sections = ["شرایط دریافت وام چیست؟", "بازپرداخت چگونه است؟"].map((title) => ({
    value: title,
    title,
    content: (
      <>
        <Body2 color="$textColorLight">{isLong ? `${answer} ${answer} ${answer}` : answer}</Body2>
        <ChipButton style={{ alignSelf: "flex-start", marginTop: vs(8) }} onPress={() => setIsLong(!isLong)}>
          {isLong ? "کوتاه‌تر" : "ادامه"}
        </ChipButton>
      </>
    ),
  }));
  // A section's title is also its value, so the first one is opened by passing its title. The list
  // is built from two titles, so the fallback isn't reached.
  return (
    <>
      <Accordion sections={sections} defaultValue={[sections[0]?.value ?? ""]} />
      <Accordion sections={sections} variant="outlined" />
    </>
  );
}
