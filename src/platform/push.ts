/** Makes the messaging service forget this device's push token. */
export const deletePushToken = async () => {};
