/*
 * Checks that a picture which arrives late lands on a sprite only if the sprite has not been put
 * to another use meanwhile. Each case holds the picture back, recycles the sprite, then lets the
 * picture arrive.
 */
import { afterEach, expect, it } from 'vitest';
import { node, Sprite, SpriteFrame, Texture } from '@/engine';
import { clearScene, mount } from '@/engine/testing/stage';
import { showWhenLoaded } from './showProp';

const frame = () => new SpriteFrame(new Texture(4, 4));
const [late, fresh] = [frame(), frame()];

afterEach(clearScene);

it.each<[string, (sprite: Sprite) => unknown, SpriteFrame | null]>([
  ['was left alone', () => {}, late],
  ['has loaded another', (sprite) => showWhenLoaded(sprite, Promise.resolve(fresh)), fresh],
  ['waits for another', (sprite) => void showWhenLoaded(sprite, new Promise(() => {})), null],
  ['was given another', (sprite) => Object.assign(sprite, { spriteFrame: fresh }), fresh],
  ['was emptied', (sprite) => Object.assign(sprite, { picture: '' }), null],
])('a late picture comes to a row that %s', async (_, recycle, expected) => {
  const sprite = mount(node('Row')).addComponent(Sprite);
  let arrive = (_frame: SpriteFrame) => {};
  const showing = showWhenLoaded(
    sprite,
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  // The case that waits for another drops its promise with void, since awaiting one that never
  // settles would hang here.
  await recycle(sprite);
  arrive(late);
  await showing;
  expect(sprite.spriteFrame).toBe(expected);
});
