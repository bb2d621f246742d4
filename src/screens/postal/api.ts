import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asString, listOf, recordOf } from "@/core/format/records";

const provinces = listOf(recordOf({ provinceCode: asString, provinceName: asString }, "provinceCode"));
const cities = listOf(recordOf({ cityCode: asString, cityName: asString }, "cityCode"));

const PROVINCES = "/gw/v1/banking/postal/provinces";

export const getProvinces = () => apiClient.get(PROVINCES, { read: provinces });
export const getCities = ({ provinceCode }: { provinceCode: string }) =>
  apiClient.get(`${PROVINCES}/${pathSegment(provinceCode)}/cities`, { read: cities });
