/*
 * Stages the host screens for the gallery: the grid, a host's page, the wait, the messages, the
 * poster and the wish plate. `meet`, `openGrid` and `wishAt` hold the shared steps. Sign-in and
 * scripted replies come before a screen is opened, so that they are in place when it asks for
 * data, and the waits at the end let it settle.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { veltro } from '@/framework/veltro';
import { ScriptedMatch, userAt } from '@/game/match/testing/ScriptedMatch';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import type { CrushAnchor } from '@/net/api/chat';
import { addView } from '@/ui/view/addView';
import { ChatUtility } from '../chat/ChatUtility';
import { COFFEE, FIONA, HOSTS, NOOR, VALERIA } from './hosts.fixture';
import { CrushPeoplePageReflex } from './people/CrushPeoplePageReflex';

/**
 * Gives the host's record that the page and the waiting screen take as their parameter. Callers
 * await it inside the arguments of `stage.open`, so sign-in and the discount are done before the
 * screen opens.
 */
async function meet(stage: Stage, hostId: string): Promise<CrushAnchor> {
  await stage.signIn();
  ModelLocator.defaultInitCfg.crushCfgInfo.inviteDiamondDiscount = '50';
  const host = await Apps.crushProxy.getSingleCrushAnchor(Number(hostId));
  return stage.until(() => host);
}

async function openGrid(stage: Stage): Promise<void> {
  await stage.open(UIID.CrushSpouseView);
  await stage.find('CrusherItem');
  await stage.wait(0.6);
}

async function wishAt(stage: Stage, entranceId: number, hostSeat: number): Promise<void> {
  const match = await new ScriptedMatch({ entranceId }, (seconds) => stage.wait(seconds)).open();
  // Scripted before the wish is pushed, so that the gift it names by id can be looked up as soon
  // as it arrives.
  match.net.http.reply('/gift/listGiftConfig', { giftConfigs: [COFFEE] });
  const wishlist = [{ giftId: COFFEE.id, giftNum: 4, targetGiftNum: 10 }];
  // The player at `hostSeat` is the one who wishes: that player's id goes out as `anchorId`, with
  // 4 of 10 coffees received.
  match.net.socket.push(MsgId.AnchorWishlistNotify, { anchorId: Number(userAt(hostSeat)), wishlist });
  await stage.find('HostTask/Plate');
}

export default {
  async grid(stage) {
    // `signIn` finishes before the host speaks, because its result is the recipient of the
    // message.
    await stage.server.sayAsHost(NOOR, await stage.signIn(), 'Hello!');
    await openGrid(stage);
  },

  async fewHosts(stage) {
    await stage.signIn();
    ModelLocator.defaultInitCfg.crushCfgInfo.voiceCoin = '0';
    stage.reply('/crush/queryAnchorList', { crushAnchorList: HOSTS });
    await openGrid(stage);
  },

  async page(stage) {
    await stage.open(UIID.CrushRoom, await meet(stage, VALERIA));
    await stage.tap('crushVoiceBtn');
    await stage.wait(2);
  },

  // Fiona is not in the hall, so `isOnline` is false for her and the page shows its play mask.
  pageOfABusyHost: async (stage) => stage.open(UIID.CrushRoom, await meet(stage, FIONA)),

  async waiting(stage) {
    await stage.open(UIID.CrushMatching, await meet(stage, NOOR));
    await stage.find('matchingCloseBtn');
  },

  async messages(stage) {
    const me = await stage.signIn();
    await stage.server.sayAsHost(VALERIA, me, 'Thanks for the game, that was fun! Shall we play another one tonight?');
    for (const line of ['Hello!', '<b>Well played</b>']) await stage.server.sayAsHost(NOOR, me, line);
    await stage.open(UIID.CrushMessageList);
    // The rows need the user info of both hosts, which arrives after the screen has opened.
    await stage.until(() => [VALERIA, NOOR].every((id) => ChatUtility.Instance.GetChatUserInfo(Number(id))));
    await stage.until(() => !veltro.gui.has(UIID.PopupMsgNotify));
  },

  async noMessages(stage) {
    await stage.signIn();
    await stage.open(UIID.CrushMessageList);
  },

  poster: (stage) => stage.open(UIID.PosterCrush),

  async peoplePage(stage) {
    const hosts = [await meet(stage, VALERIA), ...HOSTS.slice(0, 2)];
    // `as const` keeps `fake` a literal `false`, which tells a host's card from the filler added
    // below with `fake: true`.
    const data = hosts.map((crushAnchorListItem) => ({ fake: false, crushAnchorListItem }) as const);
    addView(stage.node, CrushPeoplePageReflex, { data: [...data, { fake: true }] });
    await stage.wait(0.5);
  },

  wish: (stage) => wishAt(stage, 20003, 2),
  ownWishAtAFullTable: (stage) => wishAt(stage, 11006, 0),
} satisfies Stories;
