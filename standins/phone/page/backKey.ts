const GUARD = 'back-key';

/** A browser passes over an entry that was made before the page was touched, so this waits for a touch. */
function guardHistory(): void {
  if (history.state !== GUARD) history.pushState(GUARD, '');
}

function pressBack(): void {
  const sheet = document.querySelector('dialog');
  if (sheet) sheet.close();
  else for (const type of ['keydown', 'keyup']) window.dispatchEvent(new KeyboardEvent(type, { key: 'GoBack' }));
}

/** Makes the browser's Back the phone's back key: it uses up a spare entry of the history, which is then put back. */
export function installBackKey(): void {
  window.addEventListener('pointerup', guardHistory, { capture: true });
  window.addEventListener('popstate', ({ state }) => {
    if (state === GUARD) return;
    guardHistory();
    pressBack();
  });
}
