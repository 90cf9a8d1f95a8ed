/*
 * Scenes for the gallery, built on two paths: one searches for a room, the other opens a room's
 * detail directly. The confirmation and sharing scenes replay one of these and then tap once more.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { roomInfo } from '../tournament.fixture';

async function find(stage: Stage): Promise<void> {
  await stage.signIn();
  stage.reply('/tournament/search', { tournamentRoomList: [roomInfo()] });
  await stage.open(UIID.RaceRoomSearch);
  await stage.tap('searchBtn');
  await stage.find('JoinBtn');
}

async function detail(stage: Stage): Promise<void> {
  await stage.signIn();
  // Set before opening, because the screen takes its room when it is constructed.
  Apps.raceRoomListProxy.CurRoomDataDetaile = roomInfo();
  await stage.open(UIID.RaceRoomDetaile);
}

export default {
  found: find,
  async confirmation(stage) {
    await find(stage);
    await stage.tap('JoinBtn');
    await stage.find('RaceJoinTip');
  },
  detail,
  async sharing(stage) {
    await detail(stage);
    await stage.tap('shareBtn');
  },
} satisfies Stories;
