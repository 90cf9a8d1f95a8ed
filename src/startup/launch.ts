/** The page's script. */
import { director, Graphic, type Node } from '@/engine';
import { startInBrowser } from '@/engine/browser/startInBrowser';
import { LanguageData } from '@/framework/language/LanguageData';
import { setting } from '@/framework/settings';
import { loadMainScene } from './launch/Main';

const splash = document.querySelector('#splash');

/** The page's own picture stays until the game has one to show. */
function liftSplashFrom(root: Node): void {
  const check = () => {
    if (!root.getComponentsInChildren(Graphic).some(({ node }) => node.activeInHierarchy)) return;
    director.off('after-update', check);
    splash?.addEventListener('transitionend', () => splash.remove());
    splash?.classList.add('gone');
  };
  director.on('after-update', check);
}

async function launch(): Promise<void> {
  await startInBrowser(document.querySelector('main') ?? document.body, {
    renderer: setting('RENDERER') === 'canvas' ? 'canvas' : 'webgl',
    endedMessage: () => LanguageData.getLangByID('game_closed'),
  });
  liftSplashFrom(loadMainScene());
}

launch().catch((error) => {
  console.error(error);
  splash?.append('The game could not start. Please reload the page.');
});
