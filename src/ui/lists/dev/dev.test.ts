/*
 * Checks the developer's screens from outside, by tapping, typing and moving time on, and then
 * looks at the nodes that result. The chat tests cover the lending of bubbles and the scroll to
 * the newest row, the `ApiTest` cases which screen opens and when, and the last two the ownership
 * of textures and the life of the floating label.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  Button,
  Camera,
  clock,
  director,
  EFFECTS,
  input,
  link,
  Material,
  node,
  ScrollView,
  Sprite,
  use,
} from '@/engine';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { scriptedNet } from '@/net/testing/scriptedNet';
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
  // The field is still empty, so this tap must add no row. Otherwise there would be 21 below.
  await tapOn('sendBtn');
  for (let index = 0; index < 20; index++) {
    // The tag must come out as plain text, which shows that markup is escaped.
    typeInto('chatIpt', `<b>${sampleText(index)}`);
    await tapOn('sendBtn');
  }
  const rows = findNode('content3').children;
  const heights = rows.map(({ h }) => h);
  // Counts the children of the first and the last row: 1 with a bubble, 0 without.
  const holding = () => [rows[0], rows[19]].map((row) => row?.children.length);
  // More than two different heights prove that the rows fit their texts and do not all have the
  // minimum.
  expect([rows.length, holding(), new Set(heights).size > 2]).toEqual([20, [0, 1], true]);
  findNode('scrollView3').getComponent(ScrollView)?.scrollToTop();
  await run(0.1);
  // At the top the loans are reversed, yet no height has changed, because a row keeps its height
  // without its bubble. If it did not, the content would jump while scrolling.
  expect([holding(), rows.map(({ h }) => h)]).toEqual([[1, 0], heights]);
  expect(textOf(findNode('msgTxt', rows[0]))).toBe('<b>0. Good luck!');
  await tapOn('closeBtn');
  expect(openScreens()).toEqual([]);
});

it('ChatTest follows a text that a single slow frame separates from its scroll', async () => {
  await openScreen(UIID.ChatTest);
  typeInto('chatIpt', sampleText(2));
  // One typed text serves all ten clicks, and no frame runs between them.
  for (let sent = 0; sent < 10; sent++) findNode('sendBtn').getComponent(Button)?.click();
  // A single frame of 0.2 seconds passes both the 0.1 of the row and the 0.15 of the scroll, so
  // `follow` has to bring the layouts up to date itself.
  director.tick(0.2);
  const { offset, maxOffset } = findNode('scrollView3').getOrAddComponent(ScrollView);
  expect([maxOffset.y > 0, offset.y]).toEqual([true, expect.closeTo(maxOffset.y)]);
});

describe('ApiTest', () => {
  it.each([
    ['showCompoundSettle4', 'SettlementGoldRush', 'closeBtn'],
    ['showCompoundSettle1', 'SettlementGoldRush', 'spectateBtn'],
    ['showAlmsGoldRushPopup', 'AlmsGoldRushPopup', 'closeBtn'],
  ] as const)('%s opens %s', async (show, screen, control) => {
    scriptedNet().http.reply('/userCapital/goldRushAlmsRec');
    ApiTest[show]();
    await run(1.5);
    expect(openScreens()).toEqual([screen]);
    await tapOn(control, 0.5);
    expect(openScreens()).toEqual([]);
  });

  it.each(['showSettlementGeneral', 'showSettlementGoldRush'] as const)('%s waits for the skins', async (show) => {
    scriptedNet();
    // The reply takes 500 ms: after 0.4 seconds nothing may be open, and after 0.9 the dialog must
    // be.
    vi.spyOn(Apps.httpProxy, 'userEquip').mockImplementationOnce(() => clock.wait(500).then(() => undefined));
    void ApiTest[show]();
    await run(0.4);
    expect(openScreens()).toEqual([]);
    await run(0.5);
    expect(openScreens()).toEqual(['SettlementDialog']);
  });
});

it('BlurTest keeps only its latest capture, and gives a borrowed camera back', async () => {
  // One camera and one sprite play every part, so the nudges move the `blur` node itself.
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
  // The second press frees the first capture once, and two nudges of 30 make 60. The capital T
  // shows that case does not matter.
  expect([freed.mock.calls.length, blur.node.x]).toEqual([1, 60]);

  const own = blur.customCamera.targetTexture;
  // The capture waits for a scheduled callback, so time has to run alongside it. Awaited alone, it
  // would not finish.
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
  // Just past the one second that the label lives.
  await run(1.1);
  expect(view.isValid).toBe(false);
});
