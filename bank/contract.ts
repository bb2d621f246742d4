/* The bank is typed by the app's own API functions, so that no field can drift between the two. */

type ApiFunction = (...args: never[]) => Promise<unknown>;

/** The body that an API function of the app sends. */
export type Sent<Call extends ApiFunction> = Parameters<Call>[0] extends { payload: infer Payload } ? Payload : never;

/** The payload that an API function of the app reads from the answer. */
export type Answered<Call extends ApiFunction> = Awaited<ReturnType<Call>> extends { data: { data: infer Data } } ? Data : never;
