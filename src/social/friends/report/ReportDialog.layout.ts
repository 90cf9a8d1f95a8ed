/*
 * Describes the report dialog as data: the reported player's portrait and name above, a multiline
 * text box below, and a submit button in the footer. The names given to the pieces are the fields
 * through which the dialog's class reaches them, so renaming one here means renaming it there. The
 * class at the end binds this layout to the parameters that the dialog is opened with.
 */
import { EditBox, Label } from '@/engine';
import type { Id } from '@/net/api/common';
import { button, COLORS, dialog, footerY, group, kitPicture, label, link, picture, plate, use } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { infoPicture } from '../card/infoArt';

/**
 * Both may be absent: the dialog then shows an empty name and sends an empty respondent.
 */
export interface ReportParams {
  userId?: Id;
  nickname?: string;
}

const HEIGHT = 780;
const WIDTH = 568;
/**
 * In characters. The dialog reads it back from the edit box for its counter, so it is set here
 * alone.
 */
const LONGEST_REPORT = 120;

const heading = <Name extends string>(name: Name, text: string, y: number) =>
  label(name, { text, y, w: WIDTH - 8, size: 26, align: 'left', color: COLORS.softInk, turns: 'self' });

/**
 * Shared by the typed text and its placeholder, so that both start at the same spot. The area ends
 * at 14 - 216 / 2 = -94, just above the counter at -114.
 */
const LINES = { y: 14, w: WIDTH - 44, h: 216, size: 26, align: 'left', verticalAlign: 'top' } as const;

const description = plate(
  'msgIpt',
  {
    y: -76,
    w: WIDTH,
    h: 272,
    turns: 'children',
    with: [
      use(EditBox, {
        textLabel: link('msgTxt', Label),
        placeholderLabel: link('placeholderTxt', Label),
        maxLength: LONGEST_REPORT,
        multiline: true,
      }),
    ],
  },
  label('placeholderTxt', { ...LINES, text: 'report_please_enter', color: COLORS.softInk }),
  label('msgTxt', { ...LINES, color: COLORS.ink }),
  label('wordsTxt', { y: -114, w: WIDTH - 44, size: 22, align: 'right', color: COLORS.softInk }),
);

const layout = dialog(
  'ReportDialog',
  { veil: 'stacked', y: -20, h: HEIGHT, title: 'report', tone: 'red', close: 'rejectBtn', footer: true },
  picture('Glow', { src: kitPicture('halo'), y: 470, size: 260, color: '#FF7A72', motion: 'pulse' }),
  picture('Siren', { src: infoPicture('siren'), y: 468 }),
  heading('rptPlayerTxt', 'report_report_user', 292),
  plate(
    'Player',
    { y: 206, w: WIDTH, h: 124, color: '#FFE6E3', turns: 'children' },
    group('avaMc', { x: -218, scale: 0.9 }),
    label('nicknameTxt', { x: -150, anchor_x: 0, w: 410, size: 34, align: 'left', color: COLORS.ink }),
  ),
  heading('rptDesTxt', 'report_des_issue', 86),
  description,
  button('acceptBtn', { text: 'report_submit', caption: 'accpetTxt', y: footerY(HEIGHT), w: 300 }),
);

export class RelatedReportDialog extends popUpOf(layout)<ReportParams | undefined> {}
