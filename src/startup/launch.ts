/** The page's script. */
import { startInBrowser } from '@/engine/browser/startInBrowser';
import { rendererKindOf } from '@/engine/render/Renderer';
import { LanguageData } from '@/framework/language/LanguageData';
import { setting } from '@/framework/settings';
import { loadMainScene } from './launch/Main';
import { liftSplashWhenDue } from './splash';

/**
 * Null if the page has no splash; both uses allow for that.
 */
const splash = document.querySelector('#splash');

async function launch(): Promise<void> {
  const host = await startInBrowser(document.querySelector('main') ?? document.body, {
    renderer: rendererKindOf(setting('RENDERER')),
    endedMessage: () => LanguageData.getLangByID('game_closed'),
  });
  // Built only once the browser host has started.
  const root = loadMainScene();
  if (splash) liftSplashWhenDue(splash, host, root);
}

// A failure of the host or of the scene's building ends here: it is logged, and the splash shows
// its hidden paragraph.
launch().catch((error) => {
  console.error(error);
  splash?.querySelector('p')?.removeAttribute('hidden');
});
