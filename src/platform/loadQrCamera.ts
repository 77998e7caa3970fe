/** The camera that reads QR codes, for `lazy`: nobody fetches it who doesn't scan. */
export const loadQrCamera = () => import('./QrCamera');
