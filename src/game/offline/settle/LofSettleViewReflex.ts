/*
 * Shows who came where in an offline match and leads out of it. Opening fills the rows, fits the
 * body to their number, plays the sound of victory or defeat and starts a countdown, while the
 * opening animation unlocks the exits. The buttons, the back action and the end of the countdown
 * all go through one close method, which acts once, shrinks the body and then hands over to the
 * function that takes the room down and may ask for a rematch.
 */
import { Label, type Node, Sprite, Widget } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { DEFAULT_PORTRAIT } from '@/model/tables/itemIds';
import { UIID } from '@/model/UIID';
import { NO_FRAME } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { Countdown } from '@/ui/view/Countdown';
import { BoardPicture } from '../../board/boardArt';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { RobotType } from '../../rules/LudoDefine';
import { either, growIn, shrinkOut } from '../../settlement/look/effects';
import { frameHeight, HEAD, RATE_HEIGHT } from '../../settlement/look/frame';
import { TAKINGS } from '../../settlement/rows/rowParts';
import { LudoAgent } from '../client/LudoAgent';
import { frameOf } from '../seats/seatLook';
import { type LofSettleParams, RelatedLofSettleView, type Standing } from './LofSettleView.layout';

enum CloseMode {
  Leave,
  Again,
}

const SECONDS_TO_LEAVE = 100;
const SECONDS_TO_REMATCH = 0.2;

/** People share one portrait, so the seat's frame and piece say who is who. */
function fillPlace(place: Node, index: number, standing: Standing): void {
  const { nickName, compoundQuantity } = standing;
  componentAt(place, 'Name', Label).string = nickName;
  const isRobot = standing.robotType === RobotType.Robot;
  either(isRobot, [nodeAt(place, 'Robot')], [nodeAt(place, 'Avatar'), nodeAt(place, 'Token')]);
  showAvatar(nodeAt(place, 'Avatar'), { locally: DEFAULT_PORTRAIT, frame: NO_FRAME });
  componentAt(place, 'Frame', Sprite).picture = frameOf(standing);
  componentAt(place, 'Token/Figure', Sprite).picture = BoardPicture.pawn(standing.camp);
  // A plain list of standings carries no amounts, so the Win group stays hidden, as the layout
  // built it.
  if (compoundQuantity === undefined) return;
  nodeAt(place, 'Win').active = true;
  // Zero counts as a loss here: 6000 takes the look of a gain, while 0 and -8000 take that of a
  // loss.
  const look = compoundQuantity > 0 ? TAKINGS.gain : TAKINGS.loss;
  Object.assign(componentAt(place, 'Win/Amount', Label), look, { string: `${compoundQuantity}` });
  // The first row has no Bankruptcy node, so it must be skipped. In the other rows an amount of 0
  // or less shows the mark.
  if (index > 0) nodeAt(place, 'Bankruptcy').active = compoundQuantity <= 0;
}

/** The end of an offline match: who came where, and whether to play again. */
export class LofSettleViewReflex extends RelatedLofSettleView {
  private isCanClose = false;

  override initUI(params: LofSettleParams): void {
    // An array has no property called rank, so this test tells the two shapes of the parameter
    // apart.
    const compoundMode = 'rank' in params;
    ModelLocator.chatTrialUse = 0;
    // This must be settled before showPlaces runs, which reads it to leave room for the strip.
    this.rate.active = compoundMode;
    if (compoundMode) this.rateTxt.string = `x${params.compoundSharedRate}`;
    this.showPlaces(compoundMode ? params.rank : params);

    const tick = (left: number) => {
      this.countdownTxt.string = `${left}s`;
    };
    new Countdown(this, { tick, end: () => this.close(CloseMode.Leave), runs: 'seen' }).start(SECONDS_TO_LEAVE);
  }

  override initEvent(on: boolean): void {
    const leave = () => this.close(CloseMode.Leave);
    this.wireTaps(on, { againBtn: () => this.close(CloseMode.Again), leaveBtn: leave, roomBtn: leave });
  }

  override normalDo(): void {
    this.close(CloseMode.Leave);
  }

  /**
   * Closing stays locked until growIn calls back, so a tap during the opening does nothing.
   */
  override uiAniOpen(): void {
    const allowClosing = () => {
      this.isCanClose = true;
    };
    growIn(this.body, allowClosing, 'backOut');
  }

  private showPlaces(standings: readonly Standing[]): void {
    // The loop runs over the rows, not the standings, so that rows without a standing are switched
    // off.
    for (const [index, place] of this.places.children.entries()) {
      const standing = standings[index];
      place.active = standing !== undefined;
      if (standing) fillPlace(place, index, standing);
    }
    // The strip pushes the list down, and the body grows by the same amount.
    const above = this.rate.active ? RATE_HEIGHT : 0;
    this.places.getOrAddComponent(Widget).top = HEAD + above;
    this.body.h = frameHeight(standings.length, above);
    // Several people may share the phone: whoever of them wins, it is a victory.
    const personWon = standings[0]?.robotType !== RobotType.Robot;
    veltro.audio.playEffect(personWon ? 'audios/success' : 'audios/fail');
    either(personWon, [this.crest, this.bright, this.cheers], [this.cloud, this.dull]);
  }

  /**
   * The flag is cleared before anything else, so a second tap, or a countdown that ends during the
   * shrinking, cannot leave the room twice.
   */
  private close(mode: CloseMode): void {
    if (!this.isCanClose) return;
    this.isCanClose = false;
    this.unscheduleAllCallbacks();
    shrinkOut(this.body, () => leaveRoom(mode));
  }
}

function leaveRoom(mode: CloseMode): void {
  const agent = LudoAgent.inst;
  veltro.gui.remove(UIID.LofRoom, true);
  if (mode === CloseMode.Again) {
    // The delay runs on the shared timer because this screen is removed just below. The agent's
    // modes and robot types are read when the delay is over, so they must outlive returnToSetup.
    veltro.timer.scheduleOnce(
      () => agent.requestEnterRoom(agent.gameMode, agent.playMode, agent.robotTypes),
      SECONDS_TO_REMATCH,
    );
  }
  veltro.gui.remove(UIID.LofSettle);
  agent.returnToSetup();
}
