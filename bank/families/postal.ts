/*
 * Lists provinces and their cities from a fixed table, using each one's place in its list as its
 * code.
 */
import type { getCities, getProvinces } from "@/screens/postal/api";
import type { Router } from "../http";

const POSTAL = "/gw/v1/banking/postal";

/**
 * The order is part of the data: a new province in the middle would shift the codes of those after
 * it.
 */
const provinces = new Map([
  ["تهران", ["تهران", "ری", "شمیرانات", "شهریار", "ورامین"]],
  ["اصفهان", ["اصفهان", "کاشان", "نجف‌آباد", "خمینی‌شهر"]],
  ["فارس", ["شیراز", "مرودشت", "جهرم", "فسا"]],
  ["خراسان رضوی", ["مشهد", "نیشابور", "سبزوار", "تربت حیدریه"]],
  ["آذربایجان شرقی", ["تبریز", "مراغه", "مرند"]],
  ["گیلان", ["رشت", "بندر انزلی", "لاهیجان"]],
  ["خوزستان", ["اهواز", "آبادان", "دزفول"]],
]);

/**
 * Codes count from 1 and are strings. City codes start again in each province, so they mean
 * something only together with the province.
 */
const coded = (names: Iterable<string>) => [...names].map((name, at) => ({ name, code: String(at + 1) }));

/** Where the post delivers to. */
export function postal(router: Router) {
  router.on<typeof getProvinces>("GET", `${POSTAL}/provinces`, () =>
    coded(provinces.keys()).map(({ code, name }) => ({ provinceCode: code, provinceName: name })),
  );
  router.on<typeof getCities>("GET", `${POSTAL}/provinces/[code]/cities`, ({ params }) => {
    // Undoes the counting from 1: code 3 reads index 2, the third province. A code out of range or
    // not a number gives an empty list, not an error.
    const cities = [...provinces.values()][Number(params.code) - 1] ?? [];
    return coded(cities).map(({ code, name }) => ({ cityCode: code, cityName: name }));
  });
}
