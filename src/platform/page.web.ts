/** What the space bar presses, besides buttons. */
const PRESSED = ['checkbox', 'combobox', 'menuitem', 'option', 'radio', 'tab'];
/** Among which things the arrow keys move, and what holds them together. */
const HOLDERS: Record<string, string> = { menuitem: 'menu', option: 'listbox', radio: 'radiogroup', tab: 'tablist' };
const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** The browser's own controls know these keys; what the client draws in their place learns them here. */
function pressKey(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  const role = target.role ?? '';
  const step = STEPS[event.key];
  if (event.key === ' ' && PRESSED.includes(role)) target.click();
  else if (event.key === 'ArrowDown' && role === 'combobox') target.click();
  else if (step && HOLDERS[role]) {
    const all = [...target.closest(`[role=${HOLDERS[role]}]`)!.querySelectorAll<HTMLElement>(`[role=${role}]`)];
    all.at((all.indexOf(target) + step) % all.length)?.focus();
  } else return;
  event.preventDefault();
}

export function startPage() {
  document.addEventListener('keydown', pressKey);
  // The dots at the end of a hint stand at its end in every script.
  const rules = document.createElement('style');
  rules.textContent = '::placeholder { unicode-bidi: plaintext }';
  document.head.append(rules);
}
