/*
 * Describes the node trees of the tournament result page and of its rows, and turns each into a
 * base class for the screen code. The names given to nodes, such as 'frame' or 'ranking', are the
 * fields the subclasses read, so a name must change in both places.
 */
import type { GamePlayerResult, GameResultNotifyResp } from '@/model/wire/ludo';
import { dimmer, Facing, fullScreen, prefab, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import {
  closeButton,
  confetti,
  FOOTER,
  frame,
  frameHeight,
  HEAD,
  heading,
  loseCrest,
  paper,
  ROW,
  ribbon,
  ribbonText,
  rowList,
  timedButton,
  winCrest,
} from '../look/frame';
import { PlayerRow } from '../rows/PlayerRow';
import { nameLabel, plainRow } from '../rows/rowParts';

/**
 * `isSelfWin` is the outcome of the player looking at the screen, while `data` may belong to
 * anyone in the match.
 */
export interface RaceItemParams {
  data: GamePlayerResult;
  isSelfWin: boolean;
}

const item = prefab(
  'SettlementRaceItem',
  { ...ROW, with: [use(Facing, { turns: 'children' })] },
  ...plainRow(),
  nameLabel('nicknameTxt', 244),
);

/**
 * The losing ribbon and text start hidden until the outcome is known. The height for two rows and
 * the "(10s)" are likewise starting values that the page overwrites.
 */
const page = fullScreen(
  'SettlementRacePage',
  dimmer('Dimmer', 0.85),
  confetti('cheers', { active: false }),
  frame(
    'frame',
    frameHeight(2),
    winCrest('settleBgSuc'),
    loseCrest('settleBgFail'),
    paper(
      rowList('ranking', HEAD),
      timedButton('okBtn', {
        text: 'common_prompt_ok',
        word: 'okTxt',
        count: 'countdownTxt',
        string: '(10s)',
        w: 320,
        pin: FOOTER.pin,
      }),
    ),
    heading(
      'Heading',
      ribbon('titleWin', 'win'),
      ribbon('titleLose', 'lose', { active: false }),
      ribbonText('winTxt', 'win', 'translate_398'),
      ribbonText('loseTxt', 'lose', 'words_you_lose', { active: false }),
    ),
  ),
  closeButton(),
);

/**
 * Takes `PlayerRow` as its base, which gives the rows behaviour beyond the bare node fields.
 */
export abstract class RelatedSettlementRaceItem extends bindingOf(item, PlayerRow<RaceItemParams>) {}
export class RelatedSettlementRacePage extends bindingOf(page)<GameResultNotifyResp | undefined> {}
