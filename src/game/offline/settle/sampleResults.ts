/** Made-up results, for a developer who wants to see the screen without playing a match. */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { CampIndex, RobotType } from '../../rules/LudoDefine';
import type { Standing } from './LofSettleView.layout';

const { Red, Green, Yellow, Blue } = CampIndex;

const player = (camp: CampIndex): Standing => ({ nickName: `Player${camp + 1}`, camp, robotType: RobotType.Player });

export function testSettleNormal(): void {
  veltro.gui.open(UIID.LofSettle, [Yellow, Red, Blue, Green].map(player));
}

export function testSettleCompound(): void {
  const rank = [12_000, 6000, -8000, -10_000].map((compoundQuantity, camp) => ({ ...player(camp), compoundQuantity }));
  veltro.gui.open(UIID.LofSettle, { rank, compoundSharedRate: '64' });
}
