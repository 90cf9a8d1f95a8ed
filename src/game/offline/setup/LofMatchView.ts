/*
 * Offers the setup screen for people sharing one phone, on top of what SetupView does. It adds the
 * boards that the macros switch on, reports the opening and each start, and keeps a daily count of
 * starts in storage. That count decides whether an advertisement is requested before the shared
 * start code enters the room.
 */
import { clock } from '@/engine';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { NativeUtils } from '@/platform/NativeUtils';
import { GameMode, RobotMode } from '../../rules/LudoDefine';
import { macro } from '../macro';
import { variationOf } from '../variations';
import { SetupView } from './SetupView';
import { setupLayout } from './SetupView.layout';

const DATE_KEY = 'OfflinePlayDate';
const COUNT_KEY = 'OfflinePlayCount';

/** Counts one more start, and gives the number of starts today. */
function countStart(): number {
  const today = clock.date().toLocaleDateString();
  // With 3 stored for today this gives 4. A stored date that differs from today's gives 1,
  // whatever the old count was.
  const count = veltro.storage.get(DATE_KEY, '2024/1/1') === today ? veltro.storage.getNumber(COUNT_KEY) + 1 : 1;
  veltro.storage.set(DATE_KEY, today);
  veltro.storage.set(COUNT_KEY, count);
  return count;
}

/** Sets up a match between people who pass one phone round. */
export class LofMatchView extends SetupView {
  static override readonly layout = setupLayout('LofMatchView', 'translate_73');

  protected readonly screenId = UIID.LofMatch;
  protected readonly robotMode = RobotMode.Player;

  override initUI(): void {
    FirebaseAnalysis.analytics('ludo_offline_match');
    super.initUI();
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_PASS_N_PLAYER);
  }

  /**
   * The length of this list also sets the width of the cards, which share one row.
   */
  protected offeredModes(): GameMode[] {
    const modes = [GameMode.Blitz, GameMode.Classic];
    if (macro.OFFLINE_COMPOUND) modes.push(GameMode.GoldRush);
    if (macro.OFFLINE_ARROW) modes.push(GameMode.Arrow);
    return modes;
  }

  /** The first match of a day is free of advertisements. */
  protected override onStart(): void {
    // The count comes first in the condition so that starts are counted on every system. With the
    // operands swapped, only Android would count.
    if (countStart() > 1 && OS.os.android) {
      NativeUtils.General.showGoogleInterstitialAdById(Exceptionals.AD_ID_OFFLINE);
      FirebaseAnalysis.analytics('ludo_offline_ad');
    }
    super.onStart();
    NativeUtils.General.analytics({}, variationOf(this.gameMode)?.analytics);
  }
}
