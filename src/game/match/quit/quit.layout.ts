/*
 * Describes the two quit dialogs as data and derives from each a typed base class for the
 * behaviour to extend. The names given to parts and captions become fields there, such as
 * `cancelBtn` and `cancelTxt`, so renaming one here means renaming it in the subclass.
 */
import {
  answerAt,
  button,
  COLORS,
  dialog,
  group,
  kitPicture,
  paragraph,
  picture,
  plate,
  richText,
  skeleton,
} from '@/ui/kit';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { popUpOf } from '@/ui/view/bindingOf';
import { QuitArt } from './quitArt';

/**
 * Used for the frame and for both answer buttons, which must agree on the height.
 */
const GIVE_UP_HEIGHT = 690;
const QUIT_HEIGHT = 640;

export interface GiveUpParams {
  /** The gold that quitting costs at the moment. */
  lost?: number;
  /**
   * The dialog needs no more of the game than this one method, so a plain object will do in a
   * story or a test.
   */
  game: { getGiveUpLostCoin(): number };
}

const giveUp = dialog(
  'GiveUpDialog',
  { h: GIVE_UP_HEIGHT, title: 'translate_231', tone: 'red', footer: true },
  picture('Gold', { src: QuitArt.flyingGold, y: 160, motion: 'bob' }),
  plate(
    'Warning',
    { y: -66, w: 580, h: 210, color: COLORS.night },
    richText('contentRtx', { size: 30, align: 'center', maxWidth: 540, pictures: { coin: kitPicture('coin') } }),
  ),
  button('cancelBtn', { ...answerAt(-1, GIVE_UP_HEIGHT), tone: 'red', caption: 'cancelTxt', greyWhenDisabled: true }),
  button('confirmBtn', { ...answerAt(1, GIVE_UP_HEIGHT), text: 'translate_232', caption: 'confirmTxt' }),
);

export class RelatedGiveUpDialog extends popUpOf(giveUp)<GiveUpParams> {}

export interface QuitNewPlayerParams {
  /** What finishing the match earns; the first is shown. */
  rewards: readonly RewardRecord[];
  continueFunc: () => void;
  /**
   * Called before the dialog closes, and not before the countdown has unlocked the quit button.
   */
  quitFunc: () => void;
}

const quitNewPlayer = dialog(
  'LudoQuitNewPlayer',
  { h: QUIT_HEIGHT, title: 'translate_325', close: 'closeBtn', footer: true },
  skeleton('spine', { src: QuitArt.rewardLight, animation: 'default', y: 8 }),
  paragraph('Promise', { text: 'translate_324', y: 196, h: 80, size: 34 }),
  group('propMc', { y: 8, scale: 1.5, motion: 'bob' }),
  button('quitBtn', { ...answerAt(-1, QUIT_HEIGHT), tone: 'red', caption: 'quitBtnTxt' }),
  button('continueBtn', { ...answerAt(1, QUIT_HEIGHT), text: 'translate_327' }),
);

export class RelatedLudoQuitNewPlayer extends popUpOf(quitNewPlayer)<QuitNewPlayerParams> {}
