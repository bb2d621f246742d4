import { useMutation } from "@tanstack/react-query";
import * as api from "./api";

// An answer belongs to the code that stands in the field: whoever lets that be edited resets the inquiry.
export const useInquireGiftCard = () => useMutation({ mutationFn: api.inquireGiftCard });
export const useInquireGiftCardCode = () => useMutation({ mutationFn: api.inquireGiftCardCode });
