import { useFocusQuery } from "@/core/focus-query";
import * as api from "./api";

const GET_PROVINCES = "GET_PROVINCES";

export const useGetProvinces = () => useFocusQuery({ queryKey: [GET_PROVINCES], queryFn: api.getProvinces });
export const useGetCities = ({ provinceCode }: { provinceCode: string }) =>
  useFocusQuery({
    queryKey: [GET_PROVINCES, provinceCode],
    queryFn: () => api.getCities({ provinceCode }),
    enabled: Boolean(provinceCode),
  });
