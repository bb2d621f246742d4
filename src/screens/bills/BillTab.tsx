import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { PAGE_PX } from "@/design/scale";

export const ITabEnum = { PAY_DEBT: "PAY_DEBT", PAY_ID: "PAY_ID" } as const;
export type ITabEnum = keyof typeof ITabEnum;

interface BillTabProps {
  value: ITabEnum;
  onValueChange: (value: ITabEnum) => void;
}

export function BillTab(props: BillTabProps) {
  return (
    <ToggleGroup {...props} aria-label="روش پرداخت قبض" id="bill-tab" style={frame}>
      <ToggleGroupItem value={ITabEnum.PAY_ID} leftRadius style={half}>
        استعلام و پرداخت
      </ToggleGroupItem>
      <ToggleGroupItem value={ITabEnum.PAY_DEBT} rightRadius style={half}>
        پرداخت با شناسه
      </ToggleGroupItem>
    </ToggleGroup>
  );
}

const frame = { paddingHorizontal: PAGE_PX, paddingBottom: 0 };
const half = { width: "50%" } as const;
