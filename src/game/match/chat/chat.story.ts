/*
 * Sets up chat scenes for the gallery. Each story opens a scripted match first, then writes any
 * model state it needs, and only then taps or delivers messages, because the opened views read
 * that state.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { director } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import { ScriptedMatch } from '../testing/ScriptedMatch';
import { said } from './chat.fixture';
import { ChatKind } from './messages';
import { PlayerChatReflex } from './PlayerChatReflex';

const [FOUR_PLAYERS, WITH_A_HOST] = [11006, 20003];

const sitAt = (stage: Stage, entranceId: number) =>
  new ScriptedMatch({ entranceId }, (seconds) => stage.wait(seconds)).open();

export default {
  async bubbles(stage) {
    const match = await sitAt(stage, FOUR_PLAYERS);
    // Their timers stand still.
    for (const bubble of director.scene.getComponentsInChildren(PlayerChatReflex)) bubble.enabled = false;
    await match.say(MsgId.GameRoomChatNotify, said(1, 'emj-cry', ChatKind.Emoji));
    // The markup in this text must appear as typed, since the bubble escapes it.
    await match.say(MsgId.GameRoomChatNotify, said(2, 'Three sixes in a row? <b>Really</b> not my day'));
    await match.say(MsgId.GameRoomChatNotify, said(0, 'emoji_words_26', ChatKind.Phrase));
    await match.say(MsgId.GameRoomChatNotify, said(3, 'Hi'));
  },
  async history(stage) {
    const match = await sitAt(stage, WITH_A_HOST);
    ModelLocator.chatHistory = [
      said(2, 'Good luck!'),
      said(0, 'You too. I have not had a six all evening, so go easy on me'),
    ];
    await stage.tap('chatBtn');
    await stage.tap('spreadBtn');
    // A right-to-left text with an emoji arrives while the history is already spread out.
    await match.say(MsgId.GameRoomChatNotify, said(2, 'لا أعدك بشيء 😄'));
  },
  async paidMessage(stage) {
    await sitAt(stage, WITH_A_HOST);
    // With five uses on the count the free messages are spent, so the button names a price.
    Object.assign(ModelLocator, { chatHistory: [said(2, 'Good luck!')], chatTrialUse: 5 });
    await stage.tap('chatBtn');
  },
  async phrasesOfAHost(stage) {
    await sitAt(stage, WITH_A_HOST);
    // Must precede the tap: the pop-up asks `isHost` once, as it opens.
    ModelLocator.user.isCrush = 1;
    await stage.tap('chatEmojiBtn');
  },
} satisfies Stories;
