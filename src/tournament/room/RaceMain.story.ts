/*
 * Puts the tournament room on the gallery's stage in its various states. Each story signs in,
 * sends fixture data by notification and waits for the screen; some go on to start the countdown
 * or tap a button.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import { roomData } from '../tournament.fixture';

async function enter(stage: Stage, status: number, progress?: Parameters<typeof roomData>[2]): Promise<void> {
  Apps.facade.sendNotification(Notices.Race.APP_RACE_RESP_ENTER_ROOM, roomData(await stage.signIn(), status, progress));
  await stage.find('RaceMain');
  await stage.wait(0.3);
}

/**
 * Room data alone starts no countdown. The notice with the same status does, because its command
 * stamps the time from which the room counts.
 */
async function countDown(stage: Stage, status: number, progress?: Parameters<typeof roomData>[2]): Promise<void> {
  await enter(stage, status, progress);
  Apps.facade.sendNotification(Notices.Race.APP_RACE_ROOM_UPDATE_STATUS, { status });
  await stage.find('countdown');
}

export default {
  recruiting: (stage) => enter(stage, Status.RECRUITING, { players: 5 }),
  drawn: (stage) => countDown(stage, Status.READY_TO_START),
  waiting: (stage) => enter(stage, Status.RUNNING_GROUP, { winners: [0, 1] }),
  beforeTheFinal: (stage) => countDown(stage, Status.READY_FINAL, { winners: [0, 1, 0, 0] }),
  // A winner is given by place within the pair. The signed-in player sits first in the first
  // group, so the leading 1 puts that player out.
  eliminated: (stage) => enter(stage, Status.RUNNING_FINAL, { winners: [1, 1, 0, 1] }),
  champion: (stage) => enter(stage, Status.COMPLETED, { winners: [0, 1, 0, 0], finalRanks: [1, 3, 2, 4] }),
  disbanded: (stage) => enter(stage, Status.DISMISSED, { players: 2 }),
  async players(stage) {
    await enter(stage, Status.RECRUITING);
    await stage.tap('playerBtn');
    await stage.find('RacePlayerItem');
  },
  async share(stage) {
    await enter(stage, Status.RECRUITING, { players: 3 });
    await stage.tap('shareBtn');
    await stage.find('publicBtn');
  },
} satisfies Stories;
