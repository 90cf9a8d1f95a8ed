/** The two results that fit on one screen. */
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { button, type Children, COLORS, dimmer, fullScreen, group, iconButton, label } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { paidButton, price } from '@/ui/widgets/price';
import {
  FOOTER,
  frame,
  frameHeight,
  HEAD,
  heading,
  loseCrest,
  paper,
  RATE_HEIGHT,
  rateStrip,
  rowList,
  title,
  winCrest,
} from '../look/frame';
import { GIVE_UP_ROWS, GOLD_RUSH_ROWS, ORDINARY_ROWS, ROOM_ROWS, type RowNames } from './rowNames';
import { standingRow } from './standingRow';

/** On the corner of the button that presses itself. */
const SECONDS = { size: 30, color: COLORS.gold, outline: 'night', y: 54, w: 80 } as const;
const GREYING = { greyWhenDisabled: true };
/**
 * The buttons of `newPanel` share one line. If x is the middle of a button, they reach from -306
 * to -214, from -202 to 10 and from 22 to 306, with gaps of 12, so widening one means moving its
 * neighbours.
 */
const REMATCH = { ...GREYING, tone: 'orange', x: -96, w: 212 } as const;
const OPPONENT = { ...GREYING, caption: 'opponentTxt', x: 164, w: 284 } as const;

/**
 * `map` also passes the row's index, which `standingRow` turns into its colour and first medal;
 * the order of the names is therefore the order of the places.
 */
const plate = <Name extends string>(name: Name, top: number, rows: RowNames[]) =>
  rowList(name, top, ...rows.map(standingRow));

const titles = [title('winRes', 'win', 'label_winner'), title('wellRes', 'lose', 'label_well_played')] as const;

/**
 * Both crests are built in, and the view shows the one that suits the outcome. The height for four
 * rows is a starting value that the view may replace.
 */
const oneScreen = <Inner extends Children>(name: string, ...children: Inner) =>
  fullScreen(
    name,
    dimmer('gray', 0.85),
    frame('nodeBody', frameHeight(4), winCrest('crest'), loseCrest('cloud'), ...children),
  );

/**
 * Several parts here are alternatives laid on the same spot: `faceplate` and `compoundGiveupPlate`
 * share a top, and `homeBtn` and `roomBtn` share position and width, so showing both of a pair
 * would overlap them. `compoundPlate` starts lower by the height of the rate strip above it. Of
 * the two button groups, `newPanel` begins hidden.
 */
const panel = oneScreen(
  'PanelSettlementDialog',
  paper(
    plate('faceplate', HEAD, ORDINARY_ROWS),
    rateStrip('rate', 'compoundRateResTxt'),
    plate('compoundPlate', HEAD + RATE_HEIGHT, GOLD_RUSH_ROWS),
    plate('compoundGiveupPlate', HEAD, GIVE_UP_ROWS),
    group(
      'tailMc',
      FOOTER,
      group(
        'oldPanel',
        { turns: 'children' },
        paidButton(
          'againBtn',
          { ...GREYING, text: 'btn_again', caption: 'againTxt', amount: 'againPriceTxt', x: -156, w: 292 },
          price('Diamonds', 'againDiamondsTxt', { currency: 'diamond', active: false }),
        ),
        label('againTipsTxt', { size: 24, color: COLORS.cream, x: -156, y: -106, w: 300 }),
        button('homeBtn', { tone: 'blue', glyph: 'home', x: 156, w: 292 }),
        button('roomBtn', { tone: 'blue', text: 'translate_578', x: 156, w: 292 }),
        label('homeTxt', { ...SECONDS, x: 266 }),
      ),
      group(
        'newPanel',
        { active: false, turns: 'children' },
        iconButton('home2Btn', 'home', { tone: 'blue', x: -260, w: 92, h: FOOTER.h }),
        paidButton('rematchBtn', { ...REMATCH, text: 'translate_100', amount: 'rematchPriceTxt' }),
        paidButton('opponentBtn', { ...OPPONENT, text: 'translate_178', amount: 'opponentPriceTxt' }),
        label('home2Txt', { ...SECONDS, x: 270 }),
      ),
    ),
  ),
  heading('TitleMc', ...titles, title('compoundGiveup', 'lose', 'translate_231', 'compoundGiveupTxt')),
);

/**
 * The seconds stand by `roomBtn` rather than `okBtn`, in keeping with the time-out, which returns
 * to the room as that button does.
 */
const room = oneScreen(
  'SettlementVIP2Privacy',
  paper(
    plate('faceplate', HEAD, ROOM_ROWS),
    group(
      'btns',
      { ...FOOTER, turns: 'children' },
      button('roomBtn', { tone: 'blue', text: 'translate_578', x: -156, w: 292 }),
      group(
        'okNode',
        { x: 156 },
        paidButton('okBtn', { text: 'btn_again', caption: 'againTxt', amount: 'priceTxt', w: 292 }),
      ),
      label('timerOppTxt', { ...SECONDS, x: -46 }),
    ),
  ),
  heading('TitleMc', ...titles),
);

export class RelatedPanelSettlementDialog extends bindingOf(panel)<GameResultNotifyResp> {}
/**
 * Whoever opens this screen must wrap the result in `data`, whereas the panel above takes the bare
 * result as its parameters.
 */
export class RelatedSettlementVIP2Privacy extends bindingOf(room)<{ data: GameResultNotifyResp }> {}
