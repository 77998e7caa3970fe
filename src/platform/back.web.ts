/** The browser's back button plays the phone's: the newest handler is asked first, then the router. */
const handlers: (() => boolean)[] = [];
let leaving = false;

export function onHardwareBack(handler: () => boolean) {
  handlers.push(handler);
  return () => void handlers.splice(handlers.indexOf(handler), 1);
}

export function leaveApp() {
  leaving = true;
  window.history.back();
}

/** Keeps one entry of the page's history ahead, so that a press of the button reaches the client and not the page before. */
export function startBackButton(goBack: () => boolean) {
  const stay = () => window.history.pushState(null, '');
  stay();
  // Swipes belong to the screens, as on a phone; some browsers would take one for their back button.
  document.documentElement.style.overscrollBehaviorX = 'none';
  window.addEventListener('popstate', () => {
    if (leaving) return;
    const handled = [...handlers].reverse().some((handler) => handler()) || goBack();
    if (!handled) leaveApp();
    else if (!leaving) stay();
  });
}
