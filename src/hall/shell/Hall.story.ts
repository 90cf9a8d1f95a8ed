/*
 * Stages the hall for the gallery: a quiet one with an announcement, a crowded one, and the older
 * hall. Each story signs in before it shows anything, and the first two then wait for a node of
 * the hall before they push news or chat into it. What would move or vanish is stopped by hand, so
 * that the picture holds still.
 */
import type { Stories } from '@tools/gallery/story';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { ModuleManager } from '@/ui/ModuleManager';
import { HallView } from '../legacy/HallView';
import { ChatBubble } from './ChatBubble';

const ROBOT = '9000001';
/**
 * The escapes are Unicode's directional isolates. They keep the writing direction of the name from
 * disturbing the words around it.
 */
const NEWS =
  "<img src='trophy'/> <color=#FFE066>\u2068Omar\u2069</color> <img src='coin'/> <color=#FFE066>120,000</color>";

export default {
  async home(stage) {
    const userId = await stage.signIn({ nickname: 'Mira', coin: 48_200, diamond: 120, exp: 310, gender: 2 });
    await stage.open(UIID.Hall);
    // Waits until the hall is built, so that the announcement finds a strip to run in.
    await stage.find('onLineClock');
    await stage.server.push(userId, MsgId.MarqueeNotify, { content: NEWS, playbackSpeed: 1 });
    // Holds the announcement in the middle of the strip.
    const words = await stage.find('HorseRaceLamp/Words');
    ModuleManager.horseRaceLampMng.moveSpeed = 0;
    // Half the width to the left of the centre: words 400 wide are put at -200.
    words.x = -words.w / 2;
  },

  async busy(stage) {
    const account = { nickname: 'Maximiliana the Magnificent', coin: 2_345_000, level: 12, vipUntil: 9e12, gender: 1 };
    const userId = await stage.signIn(account);
    // The server is prepared before the hall opens, so that the hall finds all of this on its
    // first look.
    await stage.server.setPopUps(userId, [8]);
    await stage.server.setDailyMatches(userId, 3);
    await stage.server.addOnlineTime(userId, 300);
    await stage.server.setBankruptcyOffer(userId, Date.now());
    await Apps.httpProxy.activityQuery(true);
    veltro.storage.set('DailyGamePopUp', new Date().getDate());
    const hall = await stage.open(UIID.Hall);
    await stage.find('dailyMatch');
    veltro.message.dispatchEvent(GameEvent.CountryRe, 'IN');
    await stage.server.sayInHall(ROBOT, 'Anyone for a quick match?');
    // Holds the bubble, which would go after three seconds.
    const bubble = await stage.until(() => hall?.getComponentsInChildren(ChatBubble).find(({ chatData }) => chatData));
    // ChatBubble's update returns at once for a timer of 0, so this stops the countdown instead of
    // ending it. The node is then activated in case the bubble had already gone.
    bubble.chatHideTimer = 0;
    bubble.node.active = true;
  },

  async legacy(stage) {
    await stage.signIn();
    // The older hall sends odd user ids to the friends page first.
    ModelLocator.userId = '2';
    // Added straight to the stage's node, not opened by a UIID like the hall in the other stories.
    await stage.node.addReflex(HallView);
    await stage.find('quickBtn');
  },
} satisfies Stories;
