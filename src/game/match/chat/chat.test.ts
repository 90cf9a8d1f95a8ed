/*
 * Tests chat from both ends: what a seat's bubble shows for an incoming message, and what the
 * dialog and the emoji pop-up send, charge and report. Most cases open a scripted table, deliver
 * records through `hear` or tap through the real screens, and then compare visible texts, sent
 * messages and model state. `run` moves time forward, so the bubble's 3 s can be checked on both
 * sides of the limit. The last group shows its views without a match.
 */
import { describe, expect, it, vi } from 'vitest';
import { clock, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { General } from '@/platform/bridge/General';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  paramsOf,
  pressBack,
  run,
  showView,
  startUi,
  tapOn,
  textOf,
  textsOf,
  typeInto,
} from '@/ui/testing/startUi';
import { type ScriptedMatch, userAt } from '../testing/ScriptedMatch';
import { hearSounds, scriptedTable } from '../testing/scriptedTable';
import { said } from './chat.fixture';
import { EmojiChatTipsReflex } from './EmojiChatTipsReflex';
import { ChatKind, contentOf } from './messages';

const [FOUR_PLAYERS, RANKED, WITH_A_HOST] = [11006, 50001, 20003];

/**
 * Takes the same arguments as `said`, so the kind is plain text unless a test names another.
 */
const hear = (match: ScriptedMatch, ...message: Parameters<typeof said>) =>
  match.say(MsgId.GameRoomChatNotify, said(...message));
/**
 * Reads what went out to the server, decoded, in contrast to what the screen shows.
 */
const sentBy = (match: ScriptedMatch) => match.net.socket.sent(MsgId.GameRoomChat).map(contentOf);
/**
 * Bubbles that are put away drop out of this list, so an empty one means that no seat is speaking.
 */
const bubbles = () => findNodes('PlayerChat/Anchor').map(textOf);

async function send(text: string): Promise<void> {
  typeInto('chatIpt', text);
  await tapOn('sendBtn');
}

describe("a seat's bubble", () => {
  it("shows a phrase in the reader's language, and any other words as they were sent", async () => {
    const match = await scriptedTable({ entranceId: FOUR_PLAYERS }, undefined, 'es');
    await hear(match, 1, 'emoji_words_26', ChatKind.Phrase);
    await hear(match, 2, '<size=200>Boo</size> &lt;');
    // A phrase key without a translation comes back as the key itself, and its markup is escaped
    // like that of typed text.
    await hear(match, 3, '<b>no such key</b>', ChatKind.Phrase);
    expect(bubbles()).toEqual(['Bien jugado', '<size=200>Boo</size> &lt;', '<b>no such key</b>']);
  });

  it('cuts a flood of lines short', async () => {
    const match = await scriptedTable({ entranceId: FOUR_PLAYERS });
    // Forty lines go in, but the bubble allows four, which keeps its height bounded.
    await hear(match, 1, 'x\n'.repeat(40));
    expect(findNode('PlayerChat/Anchor/Bubble').h).toBeLessThan(220);
  });

  it('shows and loads nothing for a made-up emoji, an empty text, an unknown kind or a stranger', async () => {
    const match = await scriptedTable({ entranceId: RANKED });
    // The loader is watched as well as the screen: a made-up id must be refused before it becomes
    // part of an asset's address.
    const [load, sounds] = [vi.spyOn(ResCtrl.Ins, 'getAssetsEmojiSpinAsync'), hearSounds()];
    await hear(match, 2, '../../../common/spine/flame/flame', ChatKind.Emoji);
    await hear(match, 2, '');
    await match.say(MsgId.GameRoomChatNotify, { ...said(2, 'Hello'), messageType: 4 });
    // The stranger of the title: this one comes from seat 1, while the three before it come from
    // seat 2.
    await hear(match, 1, 'Hello');
    expect([bubbles(), load.mock.calls, sounds()]).toEqual([[], [], []]);
    load.mockRestore();
  });

  it('fits its words, stays on the screen at every seat, and lasts 3 s from the latest message', async () => {
    const match = await scriptedTable({ entranceId: FOUR_PLAYERS });
    for (const sitNo of match.seats) await hear(match, sitNo, 'W'.repeat(40));
    await run(2);
    for (const bubble of findNodes('Anchor/Bubble')) {
      const [outer, inner] = [bubble.worldBounds, findNode('Words', bubble.parent ?? bubble).worldBounds];
      // The long word is held to the greatest width of 250, and the padding of 20 on both sides
      // makes 290. The words begin 20 in from the bubble's edge.
      expect([outer.width, inner.x - outer.x, inner.y - outer.y].map(Math.round)).toEqual([290, 20, 20]);
      expect(outer.x > 0 && outer.x + outer.width < 720).toBe(true);
    }
    // A second message 2 s after the first must start the 3 s again for this seat.
    await hear(match, 1, 'Hi');
    await run(2.8);
    // The other seats have passed their 3 s by now, at 4.8 s. "Hi" is raised to the least width of
    // 70, and 70 + 2 × 20 = 110.
    expect([bubbles(), findNode('Anchor/Bubble').w]).toEqual([['Hi'], 110]);
    // 2.8 + 0.3 = 3.1 s since the latest message, just past the limit.
    await run(0.3);
    expect(bubbles()).toEqual([]);
  });

  it('keeps a slow emoji from covering the words that came after it', async () => {
    const match = await scriptedTable({ entranceId: RANKED });
    // The load ends after the second message has come, when the emoji's ticket is no longer the
    // latest. `playEmoji` then returns false, so neither the picture nor its sound may follow.
    vi.spyOn(ResCtrl.Ins, 'getAssetsEmojiSpinAsync').mockReturnValueOnce(clock.wait(500).then(() => null));
    const sounds = hearSounds();
    await hear(match, 2, 'emj-cry', ChatKind.Emoji);
    await hear(match, 2, 'Never mind');
    // Long enough for the late load to end, short enough for the words to be still on show.
    await run(1);
    expect([bubbles(), sounds()]).toEqual([['Never mind'], []]);
  });
});

describe('the chat dialog', () => {
  it('counts down the free messages to a host, then charges, then sends the player to the shop', async () => {
    const match = await scriptedTable({ entranceId: WITH_A_HOST });
    // Four of the five free messages are used, so one is left.
    Object.assign(ModelLocator, { chatTrialUse: 4 });
    Monetary.Ins.coin = 70;
    await tapOn('chatBtn');
    expect(textOf('sendBtn')).toBe('SEND (1)');
    await send('free');
    expect([textOf('sendBtn'), Monetary.Ins.coin]).toEqual(['SEND 50', 70]);
    await send('paid');
    await send('too dear');
    // The second message costs 50 of the 70 coins and leaves 20. The third is too dear: it is
    // neither sent nor added to the history, and the shop opens instead.
    expect([sentBy(match), Monetary.Ins.coin, ModelLocator.chatHistory.length]).toEqual([['free', 'paid'], 20, 2]);
    expect(openScreens()).toContain('ShopQuick');
  });

  it('names the price as soon as the server has told it after a reconnection', async () => {
    const imData = { remainingChatNum: 5 };
    const match = await scriptedTable({ entranceId: WITH_A_HOST, room: { imData } });
    await tapOn('chatBtn');
    // The room was given this same object, so changing it in place alters what the next `enter`
    // tells the client while the dialog stays open.
    imData.remainingChatNum = 0;
    await match.enter();
    expect(textOf('sendBtn')).toBe('SEND 50');
  });

  it('gives each match its own free messages', async () => {
    // A count left at 9 must not carry over: the new match offers all five again.
    await scriptedTable({ entranceId: WITH_A_HOST }, () => Object.assign(ModelLocator, { chatTrialUse: 9 }));
    await tapOn('chatBtn');
    expect(textOf('sendBtn')).toBe('SEND (5)');
  });

  it('sends blanks but not nothing, reports both, and keeps an unsent text for the next opening', async () => {
    const match = await scriptedTable({ entranceId: RANKED });
    ModelLocator.user.frame = 102003;
    await tapOn('chatBtn');
    // Watched only from here, so that events from opening the table and the dialog are not
    // counted.
    const analytics = vi.spyOn(General, 'analytics');
    await send('');
    await send('  ');
    expect([sentBy(match), textOf('sendBtn'), textOf('spreadTxt')]).toEqual([['  '], 'SEND', 'Mira:  ']);
    expect(match.net.socket.sent(MsgId.GameRoomChat)).toMatchObject([
      { battleId: 'b1', fromUserId: userAt(0), fromFrameId: 102003, fromPresetAvatar: ModelLocator.user.locally },
    ]);
    // Two events for one sent message: the empty attempt is reported although nothing goes out.
    expect(analytics.mock.calls.map(([, event]) => event)).toEqual(['social_use_chat', 'social_use_chat']);
    typeInto('chatIpt', 'to be cont');
    await tapOn('xxBtn');
    expect(ModelLocator.chatOn).toBe(false);
    await tapOn('chatBtn');
    expect(textOf('chatIpt/Text')).toBe('to be cont');
  });

  it("lists the last 50 texts, and offers a report of the others' only", async () => {
    const match = await scriptedTable({ entranceId: RANKED });
    usePlainScreens(UIID.ReportDialog);
    ModelLocator.chatHistory = Array.from({ length: 60 }, (_, index) => said(0, `${index}`));
    await tapOn('chatBtn');
    await tapOn('spreadBtn');
    await hear(match, 2, 'emj-like', ChatKind.Emoji);
    await hear(match, 2, 'rude');
    await run(1.5);
    const listed = findNodes('chatTxt').map(textOf);
    // The 60 old texts and "rude" make 61, and the emoji is not listed. The last 50 are therefore
    // "11" to "59" and "rude", and only "rude" is by another player.
    expect([listed.length, listed[0], listed.at(-1), findNodes('warnBtn').length]).toEqual([50, '11', 'rude', 1]);
    await tapOn('warnBtn');
    expect(paramsOf(UIID.ReportDialog)).toEqual({ userId: userAt(2), nickname: 'Anika' });
    await pressBack();
    await tapOn('unfoldBtn');
    expect([isVisible('chatMc'), isVisible('spreadBtn')]).toEqual([false, true]);
  });
});

describe('the phrases and emoji', () => {
  it('are free where typing is not, and a host has three more', async () => {
    const match = await scriptedTable({ entranceId: WITH_A_HOST });
    Object.assign(ModelLocator, { chatTrialUse: 5 });
    await tapOn('chatEmojiBtn');
    expect(isVisible('emoji_words_28')).toBe(false);
    await tapOn('emj-fist');
    // Set between two openings: the first tap on an emoji closed the pop-up, and the next opening
    // reads the new value.
    ModelLocator.user.isCrush = 1;
    await tapOn('chatEmojiBtn');
    await tapOn('emoji_words_28');
    expect(sentBy(match)).toEqual(['emj-fist', 'emoji_words_28']);
    // Neither the coins nor the count of free messages has moved, although typing would have cost
    // coins by now.
    expect([Monetary.Ins.coin, ModelLocator.chatTrialUse, ModelLocator.chatEmojiOn]).toEqual([48_200, 5, false]);
  });

  it('go with a match that ends beneath them', async () => {
    await scriptedTable({ entranceId: RANKED });
    await tapOn('chatEmojiBtn');
    // Removing the match's screen must take the pop-up with it, leaving nothing open.
    veltro.gui.remove(UIID.Ludo);
    expect(openScreens()).toEqual([]);
  });

  it('count as closed after the back key, so that AUTO keeps its button', async () => {
    await scriptedTable({ entranceId: RANKED });
    await tapOn('chatEmojiBtn');
    await pressBack();
    // The back key does not go through the close button, so the flag has to be cleared on this
    // path too.
    expect([openScreens(), ModelLocator.chatEmojiOn]).toEqual([['Ludo'], false]);
  });
});

describe('a bubble by seat number', () => {
  it('shows words or an emoji at its seat alone, and removes itself after 3 s', async () => {
    await startUi();
    const words = await showView(EmojiChatTipsReflex, { seatIndex: 1, isEmoji: false, chatContent: 'Hello' });
    const emoji = await showView(EmojiChatTipsReflex, { seatIndex: 3, isEmoji: true, emojiName: 'emj-like' });
    await run(2.8);
    // The seat's index is part of the skeleton's name: seat 3 gives `emoji3Ske`. Only the first
    // view has words.
    expect([textsOf(), findNode('emoji3Ske').getComponent(Skeleton)?.playing]).toEqual([['Hello'], true]);
    await run(0.3);
    // The views must be destroyed, not merely hidden, since nothing else removes them.
    expect([words.isValid, emoji.isValid]).toEqual([false, false]);
  });
});
