// Only an iPhone keeps what a deleted app has stored.
export const forgetFormerInstallation = async () => {};
