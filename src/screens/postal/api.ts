import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";

export interface PostalProvince {
  provinceCode: string;
  provinceName: string;
}

export interface PostalCity {
  cityCode: string;
  cityName: string;
}

const PROVINCES = "/gw/v1/banking/postal/provinces";

export const getProvinces = () => apiClient.get<PostalProvince[]>(PROVINCES);
export const getCities = ({ provinceCode }: { provinceCode: string }) =>
  apiClient.get<PostalCity[]>(`${PROVINCES}/${pathSegment(provinceCode)}/cities`);
