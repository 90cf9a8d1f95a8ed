import { beforeEach, expect, it, vi } from 'vitest';
import { Camera, clock, EFFECTS, input, link, Material, node, ScrollView, Sprite, use } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { HttpProxy } from '@/net/proxies/HttpProxy';
import {
  findNode,
  openScreen,
  openScreens,
  run,
  showView,
  startUi,
  tapOn,
  textOf,
  typeInto,
} from '../../testing/startUi';
import { sampleText } from '../samples.fixture';
import { mountList } from '../watching.fixture';
import { ApiTest } from './ApiTest';
import { BlurTest } from './BlurTest';
import { RankTestItemReflex } from './RankTestItemReflex';

beforeEach(() => startUi());

it('ChatTest follows the last of 20 texts, and lends bubbles only to the rows in view', async () => {
  await openScreen(UIID.ChatTest);
  await tapOn('sendBtn');
  for (let index = 0; index < 20; index++) {
    typeInto('chatIpt', `<b>${sampleText(index)}`);
    await tapOn('sendBtn');
  }
  const rows = findNode('content3').children;
  const heights = rows.map(({ h }) => h);
  const holding = () => [rows[0], rows[19]].map((row) => row?.children.length);
  expect([rows.length, holding(), new Set(heights).size > 2]).toEqual([20, [0, 1], true]);
  findNode('scrollView3').getComponent(ScrollView)?.scrollToTop();
  await run(0.1);
  expect([holding(), rows.map(({ h }) => h)]).toEqual([[1, 0], heights]);
  expect(textOf(findNode('msgTxt', rows[0]))).toBe('<b>0. Good luck!');
  await tapOn('closeBtn');
  expect(openScreens()).toEqual([]);
});

it('ApiTest opens a settlement only once the equipped skins are there', async () => {
  const skins = clock.wait(500);
  vi.spyOn(Apps, 'httpProxy', 'get').mockReturnValue({ userEquip: () => skins } as unknown as HttpProxy);
  const request = vi.spyOn(veltro.gui, 'request').mockImplementation(() => {});
  const shown = ApiTest.showSettlementGoldRush();
  await run();
  expect(request).not.toHaveBeenCalled();
  await run(0.5);
  await shown;
  expect([request.mock.lastCall?.[0], ModelLocator.gameType]).toEqual([
    UIID.SettlementDialog,
    GameMatchingType.GoldRush,
  ]);
  vi.restoreAllMocks();
});

it('BlurTest keeps only its latest capture, and gives a borrowed camera back', async () => {
  const [camera, sprite] = [link('blur', Camera), link('blur', Sprite)];
  const settings = { mainCamera: camera, customCamera: camera, targetSprite: sprite, targetSprite2: sprite };
  const fittings = [
    use(Camera),
    use(Sprite),
    use(BlurTest, { ...settings, materialTemplate: new Material(EFFECTS.blur) }),
  ];
  const blur = mountList(BlurTest, node('blur', { with: fittings }));
  await run();
  const freed = vi.fn();
  input.keyDown('t');
  blur.targetSprite.spriteFrame?.texture.on('freed', freed);
  input.keyDown('T');
  expect([freed.mock.calls.length, blur.node.x]).toEqual([1, 60]);

  const own = blur.customCamera.targetTexture;
  const [texture] = await Promise.all([blur.captureFullScreen(blur.customCamera), run(0.1)]);
  expect([blur.targetSprite.spriteFrame?.texture === texture, blur.customCamera.targetTexture === own]).toEqual([
    true,
    true,
  ]);
  await expect(blur.captureFullScreen(null)).rejects.toThrow();
});

it('the floating label greets and goes', async () => {
  const view = await showView(RankTestItemReflex, { words: 'Mira' });
  expect(textOf(view)).toBe('hello Mira');
  await run(1.1);
  expect(view.isValid).toBe(false);
});
