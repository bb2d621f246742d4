import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";

interface ChargeTypeTabsProps {
  isWonderful: boolean;
  onChange: (isWonderful: boolean) => void;
}

/** The two kinds of airtime of operators that have both. */
export function ChargeTypeTabs({ isWonderful, onChange }: ChargeTypeTabsProps) {
  return (
    <ToggleGroup
      aria-label="نوع شارژ"
      id="sim-charge-type"
      value={isWonderful ? "wonderful" : "normal"}
      onValueChange={(type) => onChange(type === "wonderful")}
    >
      <ToggleGroupItem value="normal" leftRadius style={half}>
        شارژ عادی
      </ToggleGroupItem>
      <ToggleGroupItem value="wonderful" rightRadius style={half}>
        شارژ شگفت‌انگیز
      </ToggleGroupItem>
    </ToggleGroup>
  );
}

const half = { width: "50%" } as const;
