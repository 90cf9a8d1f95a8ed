/** What the two pickers have in common. */
import { button, COLORS, footerY, glyph, group, label, plate, TONES } from '@/ui/kit';

export const ROW_WIDTH = 576;

/** The reminder of the 60 days, just above the footer. */
export const tip = <Name extends string>(name: Name, text: string, panelHeight: number) =>
  group(
    'tipPanel',
    { y: 204 - panelHeight / 2, turns: 'children' },
    plate('tip1Bg', { w: ROW_WIDTH, h: 68, radius: 16, color: COLORS.cream }),
    glyph('report', 'info', { x: -252, size: 38, color: TONES.orange.base }),
    label(name, { text, x: 24, w: 490, h: 62, size: 22, align: 'left', color: TONES.orange.lip }),
  );

export const confirmButton = (panelHeight: number) =>
  button('sureBtn', {
    text: 'translate_69',
    caption: 'sureLab',
    y: footerY(panelHeight),
    w: 300,
    greyWhenDisabled: true,
  });
