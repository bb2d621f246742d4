import { AxiosError } from "axios";

/** Its message is what the customer is told. The client leaves that to the cache, which knows who waits for the answer. */
export class FailedRead extends AxiosError {}

/**
 * The bank has refused a read inside an answer with HTTP 2xx. The screen that waits for the answer says so, or a toast
 * where a press has asked.
 */
export class RefusedRead extends FailedRead {
  name = "RefusedRead";
}

/** A read that got no good answer. A toast says so once no further attempt follows. */
export class LostRead extends FailedRead {
  name = "LostRead";

  constructor(message: string, { code, config, request, response }: AxiosError) {
    super(message, code, config, request, response);
  }
}
