import type { ReactNode } from "react";
import { Pressable, View } from "react-native";
import { IconButton } from "@/design/controls/Button";
import { ChipButton } from "@/design/frames/ChipButton";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body1 } from "@/design/text";
import { Check2 } from "@/icons/Check2";
import { DocumentPlaceholder } from "@/icons/DocumentPlaceholder";
import { Scanner } from "@/icons/Scanner";
import { SelectDocumentVideo } from "./SelectDocumentVideo";

/** What a field says about its preview. */
export interface PreviewLook {
  label?: string;
  defaultButtonTitle?: string;
  selectedButtonTitle?: string;
  defaultIcon?: ReactNode;
  /** The picture of the empty box. */
  placeholderIcon?: ReactNode;
  disabled?: boolean;
}

interface SelectDocumentProps extends PreviewLook {
  /** Address of the photo or the video. */
  value?: string;
  mode: "photo" | "video";
  /** Height of the picture over its width. */
  imageRatio?: number;
  /** "contain" shows the whole photo, on white paper. */
  contentFit?: "cover" | "contain";
  /** There is a value, and nothing is wrong with it. */
  isSuccessful?: boolean;
  isLoading?: boolean;
  onPress: () => void;
}

const hasVideoUrl = (text: string) => /^((file|content|https?):\/\/|blob:|data:)/i.test(text.trim());

/** Shows what a scanner field holds, and starts a capture. */
export function SelectDocument({
  value,
  mode,
  imageRatio = 1,
  contentFit = "cover",
  isSuccessful = false,
  isLoading = false,
  onPress,
  label,
  defaultButtonTitle = "اسکن کنید",
  selectedButtonTitle = "اسکن دوباره",
  defaultIcon = <Scanner />,
  placeholderIcon = <DocumentPlaceholder />,
  disabled = false,
}: SelectDocumentProps) {
  const styles = useStyles();
  const { success } = useTheme();
  const { width } = useScreenDimensions();
  const height = (width - 2 * PAGE_PX - 2 * vs(8) - 2) * imageRatio;
  const title = isSuccessful ? selectedButtonTitle : defaultButtonTitle;
  return (
    // The button inside does the same for the keyboard and for screen readers. Never `disabled`: that would count for
    // everything in it.
    <Pressable
      accessible={false}
      focusable={false}
      onPress={disabled || isLoading || value ? undefined : onPress}
      style={styles.card}
    >
      <View style={styles.box}>
        {value ? (
          <View style={[styles.picture, { height }]}>
            {mode === "photo" ? (
              <MemoizeImage
                source={{ uri: value }}
                alt={label}
                contentFit={contentFit}
                // A copy of an identity paper must not stay among the cached pictures.
                cachePolicy="none"
                style={[styles.photo, { height }]}
              />
            ) : hasVideoUrl(value) ? (
              <SelectDocumentVideo uri={value} height={height} />
            ) : null}
          </View>
        ) : (
          <View style={[styles.picture, styles.placeholder, { height }]}>{placeholderIcon}</View>
        )}
      </View>
      <View style={styles.row}>
        <View style={styles.label}>
          <IconButton>{value ? <Check2 color={success} /> : defaultIcon}</IconButton>
          <Body1 style={styles.labelText}>{label}</Body1>
        </View>
        {disabled ? null : (
          <ChipButton
            aria-label={[title, label].filter(Boolean).join(" ")}
            disabled={isLoading}
            isLoading={isLoading}
            onPress={onPress}
          >
            {title}
          </ChipButton>
        )}
      </View>
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  card: { borderWidth: 1, borderColor: theme.B800, borderRadius: vs(16) },
  box: { paddingTop: vs(8), paddingHorizontal: vs(8) },
  picture: { borderRadius: vs(16), overflow: "hidden" },
  photo: { backgroundColor: theme.white },
  placeholder: { padding: vs(32), alignItems: "center", justifyContent: "center", backgroundColor: theme.B900 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: vs(8),
    paddingLeft: vs(12),
  },
  label: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: vs(4) },
  labelText: { flexShrink: 1 },
}));
