/** Whatever happens in the world while a screen is open, it then shows what the same screen shows in a new launch. */
import { DAY, HOUR, MINUTE } from '@standins/server/core/time';
import { expect } from 'vitest';
import { Button, director, isOnScreen, Label, type Node, RichText, Sprite } from '@/engine';
import { device, run, runUntil, settle, testClock } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { followTaskLink, LINKED_SCREENS } from '@/rewards/tasks/taskLinks';
import { isShown, relaunch, type Session } from '@/startup/testing/launchClient';
import { type HallPage, PAGE_ADDRESSES } from '@/ui/hall/hallPages';
import { clearTheWay, turnHall } from '@/ui/hall/wayfinding';
import { bringNews, robotsOf } from './pastAndNews';
import { type Round, rounds } from './rounds';
import { launchVeteran } from './somePlayer';

/** What may differ, by the name of its node or its screen, and why. */
const EXCUSED: Record<string, string> = {
  HorseRaceLamp: 'passes by with the latest news',
  guideClick: 'shows the way to a player who has been idle',
  timeTxt: 'counts a turn down',
  sliderSpr: 'fills with the time online whenever that is read',
  rewardInfo: 'tells for a moment what a match can bring',
  DialogFriendMore: 'recommends players by chance',
  VIP: 'lists the rooms of others, who come and go',
  friendRedNor: 'goes out as the social page opens, whatever has lit it while that was open',
  friendsRed: 'the same mark, on the tab',
};

interface Visit {
  name: string;
  id: UIID;
  /** Also leads a player there who is there already. */
  enter(session: Session): unknown;
}

/**
 * The parameters are worked out at each entry and not when the list is built, as they can depend
 * on the session.
 */
const visit = (id: UIID, paramsFor: (session: Session) => unknown = () => undefined): Visit => ({
  name: UIID[id],
  id,
  enter: (session) => veltro.gui.request(id, paramsFor(session)),
});

const A_ROOM = '40004';
const A_TABLE = 10001;

const VISITS: Visit[] = [
  ...(Object.keys(PAGE_ADDRESSES) as HallPage[]).map((pageEnum) => ({
    name: `the hall's page ${pageEnum}`,
    id: UIID.Hall,
    enter: () => turnHall({ pageEnum }),
  })),
  ...LINKED_SCREENS.map((id) => ({ name: UIID[id], id, enter: () => followTaskLink(UIID[id]) })),
  ...[UIID.TaskView, UIID.Rank, UIID.SendGiftRecord, UIID.H5FriendInvite, UIID.CrushMessageList].map((id) => visit(id)),
  visit(UIID.PlayerInfoNew, (session) => ({ viewedUserId: Number(robotsOf(session)[0]?.userId) })),
  visit(UIID.SendGift, () => ({ propId: 107003, remainFragNum: 3 })),
  {
    ...visit(UIID.RoomView),
    // A player who is in a room already goes back to it, so that the second look can show the same
    // room as the first.
    enter({ controls, userId }: Session) {
      const roomId = controls.roomOf(userId)?.roomId ?? controls.openRoom(userId, A_ROOM);
      Apps.pageProxy.openRoom({ roomId, entranceId: A_ROOM });
    },
  },
  {
    ...visit(UIID.Ludo),
    // A match in progress is kept, so that both looks can see the same one. Entering then only
    // waits for its prompt.
    async enter({ controls, userId }: Session) {
      if (!controls.match(userId)) {
        // A search begins with these, also where nothing else is answered.
        for (const path of [Routing.apis.userEquip, Routing.apis.Matching]) controls.failPath(path, {});
        // Three hours are 10,800 seconds, so one turn outlasts even the hour away.
        controls.planMatch({ quiet: true, first: 0, turnSeconds: (3 * HOUR) / 1000 });
        Apps.loginProxy.reqNoNewerMatching(A_TABLE);
      }
      await runUntil(() => controls.match(userId)?.prompt);
    },
  },
].filter(({ name }) => !EXCUSED[name]);

const SECONDS = { toRest: 4, toReconnect: 12 };
const PIECES_OF_NEWS = 4;
/** Long, since most of the time nothing moves. */
const FRAME = 0.05;
/** From the launch to the server's midnight. */
const EVENING_MS = 45_000;

function bringMuchNews(round: Round, session: Session, isAnnounced = true): void {
  for (let news = 0; news < PIECES_OF_NEWS; news++) bringNews(round, session, isAnnounced);
}

/** What happens while a screen is open. */
const EVENTS: Record<string, (round: Round, session: Session) => unknown> = {
  /** A dropped line may be among it. */
  async news(round, session) {
    bringMuchNews(round, session);
    await run(SECONDS.toReconnect);
  },
  // The news comes while the client cannot hear it, so it may include what nobody is told, such as
  // the end of a week. The client has to catch up once the line is back.
  async 'a lost line'(round, session) {
    session.network.setReachable(false);
    await run(3);
    bringMuchNews(round, session, false);
    session.network.setReachable(true);
    await run(SECONDS.toReconnect);
  },
  midnight: () => run(EVENING_MS / 1000),
  // The hour passes in sixty steps of a minute, and what each step sets off is settled before the
  // next.
  async 'an hour away'() {
    director.emit('hide');
    for (let left = HOUR; left > 0; left -= MINUTE) {
      testClock.advance(MINUTE);
      await settle();
    }
    director.emit('show');
    await run(SECONDS.toReconnect);
  },
  /** Those to the screen, as it opened. */
  async 'failed answers'(_round, { controls }) {
    controls.restore();
    await run(SECONDS.toReconnect);
  },
};

/**
 * "2d 14:05" becomes "# #", while "10 diamonds" stays, because a unit must end at a word boundary.
 * Without this, the time that passes between the two looks would count as a difference.
 */
const withoutTimes = (text: string) => text.replace(/\d+(:\d+)+|\d+ ?(D|[dhms]|days?|hours?|min|sec)\b/g, '#');

function lookOf(node: Node): string {
  const { graphic, name } = node;
  const text = graphic instanceof Label ? graphic.string : graphic instanceof RichText ? graphic.plainText : '';
  // The region tells which picture a sprite shows, by its place in the texture. The node's own
  // position is not part of its look.
  const { x, y } = (graphic instanceof Sprite && graphic.spriteFrame?.region) || {};
  const isOff = graphic?.grey || node.getComponent(Button)?.interactable === false;
  return [name, withoutTimes(text), x, y, isOff && 'off'].filter(Boolean).join(' ');
}

/** All that can be seen in and below a node, in any order. */
function pictureOf(node: Node | null): string[] {
  // An inactive or excused node takes everything below it out of the picture. One that is merely
  // off the screen, or has no enabled graphic, loses only its own line, and its children are still
  // visited.
  if (!node?.active || EXCUSED[node.name]) return [];
  const own = node.graphic?.enabled && isOnScreen(node) ? [lookOf(node)] : [];
  return [...own, ...node.children.flatMap(pictureOf)].sort();
}

rounds({ full: 500, sample: 2 }, async (round) => {
  const { name, id, enter } = round.chance.pick(VISITS);
  const [event, happen] = round.chance.pick(Object.entries(EVENTS));
  // A clock at 10:00 is moved to 23:59:15 of the same day, so that the 45 seconds of `midnight`
  // carry the open screen into the next one.
  testClock.setDate(Math.ceil(testClock.now() / DAY) * DAY - EVENING_MS);
  device.frame = FRAME;
  const session = await launchVeteran(round, {
    prepare: ({ controls, userId }) => controls.setAccount(userId, { leftAlone: true }),
  });
  const look = async () => {
    clearTheWay(id);
    await enter(session);
    await run(SECONDS.toRest);
  };

  // Set after the launch, so that only what follows it fails, and before the first look, so that
  // the screen opens on failures. The event itself lifts them again.
  if (event === 'failed answers') session.controls.failPath('*');
  await look();
  round.note(`${event}, over ${name}`);
  await happen(round, session);
  await run(SECONDS.toRest);
  // One that could not be filled, or whose room is no more, may have closed.
  const kept = pictureOf(veltro.gui.get(id));
  round.count(kept.length > 0 ? event : 'screens closed');
  // A closed screen has an empty picture, which leaves nothing to compare.
  if (kept.length === 0) return;

  await relaunch();
  // The new launch may come up in the screen itself instead of the hall. Either will do, once the
  // server is connected.
  await runUntil(() => (isShown(UIID.Hall) || isShown(id)) && ModelLocator.isConnectedServer);
  await look();
  expect(kept, 'what the open screen shows, against a new one').toEqual(pictureOf(veltro.gui.get(id)));
});
