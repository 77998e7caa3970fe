import type { Page } from '@playwright/test';

/** Stands in for the browser's print dialog, which no test can see: says under which name it got which page. */
export const watchPrinter = (page: Page) =>
  page.evaluate(() => {
    const frames = HTMLIFrameElement.prototype;
    const { get } = Object.getOwnPropertyDescriptor(frames, 'contentWindow')!;
    Object.defineProperty(frames, 'contentWindow', {
      get() {
        const own = get!.call(this);
        if (this.contentDocument) {
          own.print = () => {
            document.body.dataset.printed = `${document.title}: ${this.contentDocument.querySelector('h1').textContent}`;
            own.dispatchEvent(new Event('afterprint'));
          };
        }
        return own;
      },
    });
  });
