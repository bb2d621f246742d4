import { usePayloadQuery } from "@/core/focus-query";
import * as api from "./api";

const GET_PROVINCES = "GET_PROVINCES";

export const useGetProvinces = () => usePayloadQuery({ queryKey: [GET_PROVINCES], queryFn: api.getProvinces });
export const useGetCities = ({ provinceCode }: { provinceCode: string }) =>
  usePayloadQuery({
    queryKey: [GET_PROVINCES, provinceCode],
    queryFn: () => api.getCities({ provinceCode }),
    enabled: Boolean(provinceCode),
  });
