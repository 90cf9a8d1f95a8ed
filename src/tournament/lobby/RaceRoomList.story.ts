/*
 * Shows the three list screens in the gallery, each in a state worth looking at: with rooms,
 * empty, or on another tab. Every story signs in first and scripts its replies before it opens the
 * screen, because the screen asks for its first page while it opens. The last wait is for a node
 * that belongs to the wanted state.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { partOf } from '@/ui/nodes/partOf';
import { roomInfo } from '../tournament.fixture';

export default {
  async lobby(stage) {
    await stage.signIn();
    await stage.open(UIID.RaceRoomList);
    await stage.find('GreenBtn');
  },
  async lobbyEmpty(stage) {
    await stage.signIn();
    stage.reply('/tournament/queryRoom', { tournamentRoomList: [] });
    await stage.open(UIID.RaceRoomList);
    await stage.find('noData');
  },
  async created(stage) {
    await stage.signIn();
    const tournamentRoomList = [
      roomInfo(),
      roomInfo({ tournamentRoomName: '<b>Friday Night Cup</b>', winRewardType: 2, winReward: 70 }),
    ];
    stage.reply('/tournament/queryCreated', { tournamentRoomList });
    await stage.open(UIID.RaceHostRoomList);
    // The layout builds the dot inactive, so the story has to light it by hand.
    partOf(await stage.find('completedBtn'), 'redPoint').active = true;
    await stage.find('GreenBtn');
  },
  async completed(stage) {
    await stage.signIn();
    stage.reply('/tournament/queryJoined', { tournamentRoomList: [roomInfo({ recruitEndTime: 0, playerNum: 8 })] });
    await stage.open(UIID.RaceJoinedRoomList);
    await stage.find('NameTxt');
    await stage.tap('completedBtn');
    await stage.find('GreenBtn');
  },
  async noneJoined(stage) {
    await stage.signIn();
    await stage.open(UIID.RaceJoinedRoomList);
    await stage.find('noData');
  },
} satisfies Stories;
