import type { GamePlayerResult, GameResultNotifyResp } from '@/net/proto/ludo';
import { column, dimmer, FULL_SCREEN, iconButton, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import {
  confetti,
  FOOTER,
  frame,
  frameHeight,
  HEAD,
  heading,
  loseCrest,
  paper,
  ROW,
  ROW_GAP,
  ribbon,
  ribbonText,
  timedButton,
  winCrest,
} from '../look/frame';
import { PlayerRow } from '../rows/PlayerRow';
import { nameLabel, plainRow } from '../rows/rowParts';

export interface RaceItemParams {
  data: GamePlayerResult;
  isSelfWin: boolean;
}

const item = prefab('SettlementRaceItem', ROW, ...plainRow(), nameLabel('nicknameTxt', 244));

const page = prefab(
  'SettlementRacePage',
  FULL_SCREEN,
  dimmer('Dimmer', 0.85),
  frame(
    'frame',
    frameHeight(2),
    winCrest('settleBgSuc'),
    loseCrest('settleBgFail'),
    paper(
      column('ranking', { w: ROW.w, gap: ROW_GAP, anchor_y: 1, pin: { top: HEAD } }),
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
  confetti('cheers', { active: false }),
  iconButton('closeBtn', 'close', { w: 72, h: 72, pin: { top: 120, right: 24 } }),
);

export abstract class RelatedSettlementRaceItem extends bindingOf(item, PlayerRow<RaceItemParams>) {}
export class RelatedSettlementRacePage extends bindingOf(page)<GameResultNotifyResp | undefined> {}
