/*
 * Puts the developer's screens and views into states worth looking at in the gallery. The chat
 * stories drive the real screen through its input field and button, the result story calls
 * `ApiTest`, and the blur story builds a small scene of its own, since `BlurTest` needs cameras
 * and sprites linked to it.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Button, Camera, EditBox, EFFECTS, input, Material, Sprite } from '@/engine';
import { UIID } from '@/model/UIID';
import { group, kitPicture, label, link, picture, plate, use } from '../../kit';
import { sampleText } from '../samples.fixture';
import { ApiTest } from './ApiTest';
import { BlurTest } from './BlurTest';
import { FriendTestTogReflex } from './FriendTestTogReflex';
import { RankTestItemReflex } from './RankTestItemReflex';

async function chat(stage: Stage, count: number): Promise<void> {
  await stage.open(UIID.ChatTest);
  await stage.wait(0.1);
  const [box, send] = await Promise.all([stage.find('chatIpt'), stage.find('sendBtn')]);
  // Each round replaces the text and clicks at once, with no wait between. With a count of 0 the
  // screen stays as it opened.
  for (let index = 0; index < count; index++) {
    box.getComponent(EditBox)?.type(sampleText(index));
    send.getComponent(Button)?.click();
  }
}

/**
 * The custom camera draws only `Subject`, so the capture does not contain the frame in which it is
 * shown. `Marker` starts hidden at x -300, and the first capture reveals it at -270.
 */
const blurScene = group(
  'Blur',
  {
    with: [
      use(BlurTest, {
        mainCamera: link('Main', Camera),
        customCamera: link('Custom', Camera),
        targetSprite: link('Capture', Sprite),
        targetSprite2: link('Marker', Sprite),
        materialTemplate: new Material(EFFECTS.gauss),
      }),
    ],
  },
  group('Main', { with: [use(Camera)] }),
  group('Custom', { with: [use(Camera, { subject: link('Subject') })] }),
  group(
    'Subject',
    {},
    label('Hint', { string: 'Press T to capture', size: 56, y: 520, outline: 'night' }),
    picture('Diamond', { src: kitPicture('diamond'), size: 220, y: 340, motion: 'bob' }),
  ),
  plate('Frame', { w: 420, h: 730, y: -200, alpha: 0.15 }, picture('Capture', { w: 396, h: 704 })),
  picture('Marker', { src: kitPicture('coin'), size: 48, x: -300, y: -600, active: false }),
);

export default {
  chatEmpty: (stage) => chat(stage, 0),
  chat: (stage) => chat(stage, 20),
  async chatOverlay(stage) {
    await chat(stage, 20);
    await stage.tap('openChatBtn');
  },
  async views(stage) {
    await stage.node.addReflex(FriendTestTogReflex);
    const greeting = await stage.node.addReflex(RankTestItemReflex, { words: 'Mira' });
    // Set after the view was added, and before its tween starts to move it at half a second.
    greeting?.node.setPosition(0, 300);
  },
  async goldRushResult(stage) {
    await stage.signIn();
    ApiTest.showCompoundSettle4();
    await stage.find('newOpponentBtn');
  },
  async blur(stage) {
    stage.show(blurScene);
    // The component must have started, to hear the key, and its camera must have drawn, or the
    // capture would be empty.
    await stage.wait(0.3);
    input.keyDown('t');
  },
} satisfies Stories;
