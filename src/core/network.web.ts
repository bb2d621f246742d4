/** The query cache listens to browsers by itself. */
export function followNetwork() {}
