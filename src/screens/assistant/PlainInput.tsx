/*
 * Gives a message field with a send button, working on the `message` value of the form that
 * surrounds it. It must stand inside a `FormProvider`.
 */
import { useFormContext } from "react-hook-form";
import { PrimaryButton } from "@/design/controls/Button";
import { InputController } from "@/design/controls/Input";

interface InputMessageProps {
  id?: string;
  isLoading?: boolean;
  onSubmit: (values: { message: string }) => Promise<unknown>;
}

export function InputMessage({ isLoading, onSubmit }: InputMessageProps) {
  const { getValues, setValue } = useFormContext<{ message: string }>();
  const send = async () => {
    const message = getValues("message").trim();
    // A text of spaces alone is neither sent nor cleared.
    if (!message) return;
    // Emptied before the answer comes, so the next message can be typed meanwhile.
    setValue("message", "");
    await onSubmit({ message }).catch(() => {
      // A failed text comes back only into a blank field; anything typed since then is kept.
      if (!getValues("message").trim()) setValue("message", message);
    });
  };
  return (
    <>
      <InputController name="message" aria-label="متن پیام" rows={1} disableHelperText disableClearable />
      <PrimaryButton aria-label="ارسال پیام" isLoading={isLoading} onPress={() => void send()}>
        ارسال
      </PrimaryButton>
    </>
  );
}
