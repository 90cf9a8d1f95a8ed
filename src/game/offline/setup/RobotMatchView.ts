/*
 * Offers the setup screen for a match against the computer, on top of what SetupView does. Each
 * slot gets a button that flips its seat between person and robot, and the shared code then
 * renumbers the seats and decides whether the match can start.
 */
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { nodeAt } from '../../board/nodeAt';
import { CAMPS, CampIndex, GameMode, RobotMode, RobotType } from '../../rules/LudoDefine';
import { SetupView } from './SetupView';
import { setupLayout } from './SetupView.layout';

/** Sets up a match in which any seats but one may be the computer's. */
export class RobotMatchView extends SetupView {
  static override readonly layout = setupLayout('RobotMatchView', 'translate_420');

  protected readonly screenId = UIID.RobotMatch;
  protected readonly robotMode = RobotMode.Robot;
  /**
   * Indexed by camp value, so the order of CAMPS matters. The start is a person on Red and robots
   * on Green, Yellow and Blue.
   */
  protected override readonly kinds = CAMPS.map((camp) =>
    camp === CampIndex.Red ? RobotType.Player : RobotType.Robot,
  );

  override initUI(): void {
    super.initUI();
    for (const camp of CAMPS) nodeAt(this.slotOf(camp), 'changeBtn').active = true;
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_VS_COMPUTER);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    for (const camp of CAMPS) this.wireTap(on, nodeAt(this.slotOf(camp), 'changeBtn'), () => this.changeSeat(camp));
  }

  protected offeredModes(): GameMode[] {
    return [GameMode.Blitz, GameMode.Classic];
  }

  private changeSeat(camp: CampIndex): void {
    // Every seat may be flipped, Red too. With two seats at their defaults, turning Red into a
    // robot leaves no person, and showSeats then disables the start button.
    this.kinds[camp] = this.kinds[camp] === RobotType.Robot ? RobotType.Player : RobotType.Robot;
    this.showSeats();
  }
}
