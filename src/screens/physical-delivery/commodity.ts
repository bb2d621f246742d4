export type PhysicalDeliveryCommodityEnum = "GOLD" | "SILVER";

/** The metal that a screen is about: gold, unless its address says silver. */
export const commodityOf = (param: string | undefined): PhysicalDeliveryCommodityEnum =>
  param === "SILVER" ? "SILVER" : "GOLD";

export const getCommodityTitle = (commodity: string | undefined) =>
  commodityOf(commodity) === "SILVER" ? "نقره" : "طلا";

export const getPhysicalDeliveryIntroKey = (commodity: string | undefined) =>
  commodityOf(commodity) === "SILVER" ? "physical_delivery_silver" : "physical_delivery_gold";
