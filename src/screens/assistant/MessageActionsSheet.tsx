/*
 * Offers copying, sharing and, for an editable message, editing in a bottom sheet that its parent
 * opens through a ref. Copying and sharing act at the press, but the text to edit is kept in state
 * until the sheet reports that it has closed, and only then goes to the parent.
 */
import { type Ref, useImperativeHandle, useRef, useState } from "react";
import { copyToClipboard } from "@/core/service-actions";
import { shareText } from "@/core/share";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { Copy } from "@/icons/Copy";
import { Edit } from "@/icons/Edit";
import { Share } from "@/icons/Share";

interface MessageActionsSheetProps {
  ref?: Ref<Pick<CommonBottomSheetRef, "present" | "dismiss">>;
  message?: { text: string; editable: boolean };
  /** Runs once the sheet is closed. */
  onEdit: (text: string) => void;
}

/** What can be done with a message. */
export function MessageActionsSheet({ ref, message, onEdit }: MessageActionsSheetProps) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const dismiss = () => sheet.current?.dismiss();
  const [toEdit, setToEdit] = useState<string>();
  // The parent gets only these two calls, not the whole ref of the inner sheet.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present(), dismiss }));

  const actionsOf = ({ text, editable }: { text: string; editable: boolean }) => [
    {
      title: "کپی متن",
      icon: Copy,
      // The copying isn't awaited; the sheet closes at once.
      onPress: () => {
        void copyToClipboard(text);
        dismiss();
      },
    },
    {
      title: "اشتراک‌گذاری",
      icon: Share,
      onPress: () => {
        dismiss();
        // Whoever closes the system's sheet has shared nothing, and knows it.
        shareText({ title: "", text }).catch(() => {});
      },
    },
    ...(editable
      ? [
          {
            title: "ویرایش و ارسال دوباره",
            icon: Edit,
            // `onEdit` isn't called here, as the sheet is still open; `onDismiss` picks the text
            // up.
            onPress: () => {
              setToEdit(text);
              dismiss();
            },
          },
        ]
      : []),
  ];
  return (
    <CommonBottomSheet
      ref={sheet}
      title="گزینه‌های پیام"
      enableDynamicSizing
      px={0}
      onDismiss={() => {
        // Compared with `undefined`, so that even an empty text would count as chosen. The reset
        // below keeps a later closing without a choice from editing the old text again.
        if (toEdit !== undefined) onEdit(toEdit);
        setToEdit(undefined);
      }}
    >
      <BottomSheetMenu items={message ? actionsOf(message) : []} />
    </CommonBottomSheet>
  );
}
