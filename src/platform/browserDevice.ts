/**
 * A browser has no messaging service, no store and no scripts over the air. What stands in for them can be worked from
 * the page's console, and by tests, through `device`: `device.message({ id: '1', body: 'Hello', data: {} })`.
 */
export const offerControls = (controls: object) => {
  const page = window as unknown as { device?: object };
  page.device = { ...page.device, ...controls };
};
