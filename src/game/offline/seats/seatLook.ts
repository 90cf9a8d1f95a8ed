/** How a player is told from the others. */
import { ResCtrl } from '@/ui/res/ResCtrl';
import { BoardPicture } from '../../board/boardArt';
import { RobotType } from '../../rules/LudoDefine';
import { colorOfCamp } from '../../rules/LudoHelper';
import type { PlayerData } from '../channel/EventDefine';
import { offlinePicture } from '../offlineArt';

/**
 * Just the fields that decide the look, so a full PlayerData is not needed.
 */
export type SeatLook = Pick<PlayerData, 'camp' | 'robotType'>;

/**
 * Robots share one figure whatever their camp, so only the frame's colour tells two of them apart.
 */
export const figureOf = ({ camp, robotType }: SeatLook) =>
  robotType === RobotType.Robot ? offlinePicture('robot') : BoardPicture.pawn(camp);

export const frameOf = ({ camp }: SeatLook) => `${ResCtrl.Ins.resStart}/sp_avatar_${colorOfCamp(camp)}`;
