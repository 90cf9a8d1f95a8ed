/*
 * Describes the newcomer's quit dialog as data and derives from it the typed base class that
 * `LudoQuitNewPlayer` extends. The part names are a contract: the subclass reaches `propMc`,
 * `quitBtn`, `quitBtnTxt` and the others as fields.
 */
import { answerAt, button, dialog, group, paragraph, skeleton } from '@/ui/kit';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { popUpOf } from '@/ui/view/bindingOf';
import { QuitArt } from './quitArt';

export interface QuitNewPlayerParams {
  /** What finishing the match earns; the first is shown. */
  rewards: readonly RewardRecord[];
  /**
   * Called for the continue button alone; the close button shuts the dialog without it.
   */
  continueFunc: () => void;
  quitFunc: () => void;
}

const HEIGHT = 640;

const layout = dialog(
  'LudoQuitNewPlayer',
  { h: HEIGHT, title: 'translate_325', close: 'closeBtn', footer: true },
  skeleton('spine', { src: QuitArt.rewardLight, animation: 'default', y: 8 }),
  paragraph('Promise', { text: 'translate_324', y: 196, h: 80, size: 34 }),
  group('propMc', { y: 8, scale: 1.5, motion: 'bob' }),
  button('quitBtn', { ...answerAt(-1, HEIGHT), tone: 'red', caption: 'quitBtnTxt' }),
  button('continueBtn', { ...answerAt(1, HEIGHT), text: 'translate_327' }),
);

export class RelatedLudoQuitNewPlayer extends popUpOf(layout)<QuitNewPlayerParams> {}
