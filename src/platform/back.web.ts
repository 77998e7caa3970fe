/**
 * The browser's back button plays the phone's: what lies over the scenes is asked first, then the scenes, then the router.
 * Among equals the newest comes first.
 */
const handlers = { over: [] as (() => boolean)[], scenes: [] as (() => boolean)[] };
let leaving = false;

export function onHardwareBack(handler: () => boolean, over = false) {
  const place = handlers[over ? 'over' : 'scenes'];
  place.push(handler);
  return () => void place.splice(place.indexOf(handler), 1);
}

const stay = () => window.history.pushState(null, '');

export function leaveApp() {
  leaving = true;
  window.history.back();
}

/** A tab that began with the client has no page before it. Whoever goes on there has the button again. */
function goOn() {
  if (!leaving) return;
  leaving = false;
  stay();
}

/** Keeps one entry of the page's history ahead, so that a press of the button reaches the client and not the page before. */
export function startBackButton(goBack: () => boolean) {
  stay();
  // Swipes belong to the screens, as on a phone; some browsers would take one for their back button.
  document.documentElement.style.overscrollBehaviorX = 'none';
  window.addEventListener('pointerdown', goOn, true);
  window.addEventListener('keydown', goOn, true);
  window.addEventListener('popstate', () => {
    if (leaving) return;
    const handled = [...handlers.scenes, ...handlers.over].reverse().some((handler) => handler()) || goBack();
    if (!handled) leaveApp();
    else if (!leaving) stay();
  });
}
