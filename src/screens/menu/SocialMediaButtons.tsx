import { View, type ViewProps } from "react-native";
import { openInOtherApp } from "@/core/links";
import { IconButton } from "@/design/controls/Button";
import { ConfigIcon, isIconUrl } from "@/icons/ConfigIcon";
import { useSocialMediaLinks } from "./social-media";

/** A centred line with a button for each social network. */
export function SocialMediaButtons({ style, ...props }: ViewProps) {
  const links = useSocialMediaLinks();
  return (
    <View {...props} style={[line, style]}>
      {links.map(({ icon, url }, at) => (
        <IconButton
          key={at}
          bordered
          aria-label={isIconUrl(icon) ? url : icon}
          onPress={() => void openInOtherApp(url)}
        >
          <ConfigIcon nameOrUrl={icon} />
        </IconButton>
      ))}
    </View>
  );
}

const line = { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" } as const;
