/*
 * Takes one view through its whole life: it registers a button, an event, the keyboard and an
 * asset, uses them, and is then destroyed with the scene.
 */
import { expect, test, vi } from 'vitest';
import { AudioClip, Button, input, node, use } from '@/engine';
import { clearScene, mount, tap } from '@/engine/testing/stage';
import { freshServices } from '../testing/services';
import { veltro } from '../veltro';
import { GameComponent } from './GameComponent';

test('a view hears its button once a tap, and gives back its listeners and assets when it goes', async () => {
  const heard = vi.fn();
  class Panel extends GameComponent {
    /**
     * Has the same name as the button's node, which is how setButton finds it.
     */
    okBtn = () => heard('tap');
    override onGameHide = () => heard('hide');
    override onKeyDown = () => heard('key');
  }
  const happenings = () => {
    // This is the event that setGameHide listens for.
    veltro.message.dispatchEvent('GAME_EXIT');
    input.keyDown('a');
  };
  freshServices();
  const panel = mount(node('panel', {}, node('okBtn', { w: 100, h: 100, with: [use(Button)] }))).addComponent(Panel);
  panel.setButton();
  panel.setGameHide();
  panel.setKeyboard(true);
  expect(await panel.loadAsync('audios/hall/button', AudioClip)).not.toBeNull();

  tap(panel.node);
  happenings();
  clearScene();
  // Repeated after the view is gone; the expected list below has no second hide or key.
  happenings();
  expect(heard.mock.calls.flat()).toEqual(['tap', 'hide', 'key']);
  expect(veltro.res.get('audios/hall/button')).toBeNull();
});
