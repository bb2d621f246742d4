/** The bank's answer to a call that went well, with as much of its payload as a test needs. */
export const answerOf = (data: unknown) => ({ status: 200, data: { status: 200, success: true, data } }) as never;
