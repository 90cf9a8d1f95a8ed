/*
 * Sets up the gallery's chat scenes: rooms, conversation lists, the pop-up and the banner. Every
 * scene begins with `meet`, directly or through a helper, which signs the player in and stores
 * records of three partners. Where a scene has messages, they enter the store next, and only then
 * is the room, list or banner placed, so that it is built from a filled store. The helpers hold
 * the data that several scenes share.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { clock } from '@/engine';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { ChatType, MsgType } from '@/model/records/chatRecords';
import { PopupMode, PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { group } from '@/ui/kit';
import { ChatUtility } from './ChatUtility';
import {
  AMIRA,
  arrive,
  between,
  choose,
  know,
  line,
  MINUTE,
  OMAR,
  PRIYA,
  placeRoom,
  roomInvitation,
  tournamentInvitation,
} from './chat.fixture';
import { MessageListReflex } from './messages/MessageListReflex';

const { PrivateChat, CrushChat, official } = ChatType;
/**
 * This id is never given to `know`, so its line comes from a sender without a record.
 */
const STRANGER = 404;

/** Gives the player's id. */
async function meet(stage: Stage): Promise<number> {
  const me = Number(await stage.signIn({ nickname: 'Mira' }));
  know(AMIRA, 'Amira', { vipType: 1, rank: 5 });
  know(OMAR, 'عمر الخطيب', { rank: 0, onlineStatus: 2 });
  know(PRIYA, 'Priya Chandrasekharan', { isCrush: 1, vipType: 1 });
  return me;
}

/**
 * A fresh page for each call, pinned to all four sides with 24 units left free at the top.
 */
const page = (stage: Stage) => stage.show(group('Page', { pin: { top: 24, bottom: 0, left: 0, right: 0 } }));

async function hall(stage: Stage): Promise<void> {
  const me = await meet(stage);
  // The first line is 1500 minutes old, which is 25 hours, so it bears an earlier date than the
  // rest. The others cover right-to-left text, markup typed by a player, a large emoji and a
  // system line.
  arrive(
    line(AMIRA, `Hello everyone! ${emojiTag(14)}`, { Time: clock.now() - 1500 * MINUTE }),
    line(OMAR, 'من يريد جولة سريعة في وضع Blitz الليلة؟ أنا جاهز'),
    line(STRANGER, '<color=#f00>hi</color>'),
    line(me, emojiTag(6), { MsgType: MsgType.Emoji, FontSize: 50 }),
    line(0, 'Be kind to each other', { MsgType: MsgType.System }),
    line(me, 'Count me in! I only need one more win for the next rank'),
  );
  await placeRoom(page(stage));
}

/**
 * Only fills the store and sets the reply about the host; the caller chooses whether the
 * conversation appears in a room or in the pop-up.
 */
async function hostChat(stage: Stage): Promise<void> {
  const me = await meet(stage);
  const hers = between(PRIYA, CrushChat);
  arrive(
    line(PRIYA, `That was a close one! Shall we play again? ${emojiTag(4)}`, hers),
    line(me, '', { ...hers, ...roomInvitation('123456', '40003', me) }),
    line(me, 'Sure!', hers),
  );
  stage.reply('/crush/getCrushAnchor', { userId: String(PRIYA), nickname: 'Priya' });
}

async function conversations(stage: Stage): Promise<void> {
  await meet(stage);
  // The hundred equal lines give one conversation a three-digit unread count, and their emoji and
  // line break test the preview.
  arrive(
    line(-1, 'Welcome to the game! Meet other players in the public chat.', between(-1, official)),
    line(OMAR, '', { ...between(OMAR), ...roomInvitation('123456', '40003') }),
    line(PRIYA, 'Good game!', between(PRIYA, CrushChat)),
    ...Array.from({ length: 100 }, () => line(AMIRA, `Again? ${emojiTag(5)}\nPlease`, between(AMIRA))),
  );
  // Leaves Omar's conversation as read beside unread ones. The fallback is there for the type
  // alone: `between` returns a partial message, though it always sets the channel.
  ChatUtility.Instance.clearRedPrivate(between(OMAR).ChatChannelID ?? '');
}

export default {
  hall,
  async emoji(stage) {
    await hall(stage);
    await stage.tap('EmojBtn');
  },
  async cards(stage) {
    const me = await meet(stage);
    // The tournament card needs the id of a configured tournament, so the configuration is fetched
    // before the lines are made.
    const [kind] = await Apps.raceRoomListProxy.fetchTournamentConfig();
    arrive(
      line(AMIRA, '', roomInvitation('12345', '30012', AMIRA, OMAR)),
      line(me, '', { ...roomInvitation('123456', '40002', me), Param: { invalid: true } }),
      line(OMAR, '', tournamentInvitation('1234567', String(kind?.id))),
    );
    await placeRoom(page(stage));
  },
  async friend(stage) {
    const me = await meet(stage);
    const hers = between(AMIRA);
    arrive(
      line(AMIRA, '', { ...hers, MsgType: MsgType.Play }),
      line(AMIRA, 'Hi! Nice to meet you', hers),
      line(me, '', { ...hers, ...roomInvitation('123456', '40001', me) }),
    );
    await placeRoom(page(stage), PrivateChat, AMIRA);
  },
  // No line arrives here, so the room has nothing to list.
  async 'official, empty'(stage) {
    await meet(stage);
    await placeRoom(page(stage), official);
  },
  async host(stage) {
    await hostChat(stage);
    // This must follow `hostChat`, whose `meet` stores her with the default onlineStatus of 1;
    // here it becomes 3, under a shorter name.
    know(PRIYA, 'Priya', { isCrush: 1, onlineStatus: 3 });
    await placeRoom(page(stage), CrushChat, PRIYA);
  },
  async 'pop-up'(stage) {
    await hostChat(stage);
    // The pop-up is told only its source, so the store must already hold the conversation it is to
    // show.
    choose(CrushChat, PRIYA);
    await stage.open(UIID.ChatRoomPopUp, { source: 1 });
  },
  async messages(stage) {
    await conversations(stage);
    await page(stage).addReflex(MessageListReflex);
  },
  // Uses the same messages as the scene above; the list type alone makes the difference.
  async 'messages of hosts'(stage) {
    await conversations(stage);
    await page(stage).addReflex(MessageListReflex, { listType: VirtualViewListItemType.MessageCrushListItem });
  },
  async banner(stage) {
    await meet(stage);
    const content = line(AMIRA, `Up for a rematch? ${emojiTag(5)} I am waiting`, between(AMIRA));
    // The banner reads its unread count from the store, so the line has to be there before the
    // host opens.
    arrive(content);
    await stage.open(UIID.PopupMsgNotify, { popupMode: PopupMode.Chat, popupType: PopupType.Chat, content });
    // The panel takes half a second to fade in and would look faint any earlier.
    await stage.wait(0.5);
  },
} satisfies Stories;
