/*
 * Runs the screen of an offline match. It hands the seats to the board, loads the room's
 * background, and keeps a banner up for as long as the screen lives. Taps open or close the
 * fold-out menu, or run one of its actions and fold it. Quitting, whether confirmed in the menu or
 * announced through the mediator, ends in one request to the agent.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { tips } from '@/ui/dialogs/tips';
import { askToQuit } from '../../board/askToQuit';
import { nodeAt } from '../../board/nodeAt';
import { LofBoardViewReflex } from '../board/LofBoardViewReflex';
import { LudoAgent } from '../client/LudoAgent';
import { LofPlayerViewReflex } from '../seats/LofPlayerViewReflex';
import { variationOf } from '../variations';
import { RelatedLofRoomView } from './LofRoomView.layout';
import { LofRoomViewMediator } from './LofRoomViewMediator';

/** The host's code for where the banner goes. */
const BANNER_POSITION = '2';

/** The screen of a running offline match: board, seats and a fold-out menu. */
export class LofRoomView extends RelatedLofRoomView {
  get boardView(): LofBoardViewReflex {
    return this.boardNode.getOrAddComponent(LofBoardViewReflex);
  }

  get playerView(): LofPlayerViewReflex {
    return this.playersNode.getOrAddComponent(LofPlayerViewReflex);
  }

  override onLoad(): void {
    super.onLoad();
    // Board and seats sit under separate holders, so this reference is how the board gets hold of
    // the seats.
    this.boardView.playersView = this.playerView;
  }

  override initUI(): void {
    this.__fringe(this.fringe);
    LudoAgent.inst.skin.loadRoomBg(this.roomBgSpr);
    this.register(LofRoomViewMediator);
    NativeUtils.General.showGoogleBannerAdById(BANNER_POSITION, Exceptionals.AD_ID_OFFLINE_BANNER);
  }

  override initEvent(on: boolean): void {
    // Folds the menu right after the action has been started, without waiting for the opened
    // dialog or the answer to the quit question.
    const thenFold = (action: () => void) => () => {
      action();
      this.showMenu(false);
    };
    this.wireTaps(on, {
      foldBtn: this.handleBackEvent,
      rulesBtn: thenFold(() => veltro.gui.open(UIID.Rules, { offline: true }, tips.getPopCommonEffect())),
      settingBtn: thenFold(() => veltro.gui.open(UIID.Setting, true)),
      warnBtn: () => this.showMenu(false),
      quitBtn: thenFold(() => askToQuit('btn_quit', 'btn_cancel', () => this.reqeustToClose())),
    });
    this.wireTap(on, nodeAt(this.foldBackdrop, 'Dimmer'), () => this.showMenu(false));
    // A tournament's match may have begun while the line was down.
    this.wireEvents(on, { [GameEvent.LoginSuccessWs]: () => Apps.seatKeeper.resume(true, () => false) });
  }

  /**
   * Back and the fold button share this toggle, so going back opens or closes the menu and does
   * not leave the match.
   */
  override handleBackEvent(): void {
    this.showMenu(!this.foldMenu.active);
  }

  override destroying(): void {
    // The banner is the host's, not a node of this screen, so it has to be hidden explicitly.
    NativeUtils.General.hideGoogleBannerAd();
  }

  reqeustToClose(): void {
    LudoAgent.inst.requestQuitGame();
  }

  private showMenu(shown: boolean): void {
    // The caption is looked up at each toggle, so it follows the mode the agent has at that
    // moment.
    this.variationTxt.string = LanguageData.getLangByID(variationOf(LudoAgent.inst.gameMode)?.text ?? '');
    this.foldMenu.active = shown;
    this.foldBackdrop.active = shown;
  }
}
