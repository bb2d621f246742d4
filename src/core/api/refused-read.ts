import { AxiosError } from "axios";

/**
 * The bank has refused a read inside an answer with HTTP 2xx. Its message is what the customer is told: by the screen
 * that waits for the answer, or by a toast where a press has asked.
 */
export class RefusedRead extends AxiosError {
  name = "RefusedRead";
}
