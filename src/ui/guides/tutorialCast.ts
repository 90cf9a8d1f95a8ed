import { DEFAULT_PORTRAIT } from '@/model/tables/itemIds';

const chessboardEquip = 104003;

/** The made-up room and players of the scripted match. The long ids do not fit a number. */
export const TUTORIAL = {
  roomId: '1900000000000000001',
  battleId: '1900000000000000002',
  voiceChannel: '1900000000000000003',
  entranceId: '10001',
  userIdPlayer: '90000001',
  userIdGuider: '90000002',
  chessboardEquip,
  enemyAvatar: DEFAULT_PORTRAIT,
  chessboardCampNodeName: `board-${chessboardEquip}/camp-0/Area`,
} as const;
