/*
 * Lays a dark full-screen plate under a scrolling label and two corner buttons. LogDisplay finds
 * the buttons by their node names, so a name changed here must change there too.
 */
import { BlockInput, use } from '@/engine';
import { COLORS, fullScreen, iconButton, MARGIN, plate, richText, scrollArea } from '@/ui/kit';

/**
 * Kept free above the text for the buttons, which leaves 1280 - 114 = 1166 for scrolling.
 */
const TOOLBAR = 114;

export const layout = fullScreen(
  'LogDisplay',
  plate('Shade', { radius: 0, color: COLORS.well, alpha: 0.94, pin: 'glass', with: [use(BlockInput)] }),
  scrollArea(
    'LogScroll',
    { w: 720, h: 1280 - TOOLBAR, pin: { top: TOOLBAR, right: 0, bottom: 0, left: 0 } },
    richText('LogLabel', { size: 21, weight: 'regular', align: 'left', color: COLORS.mist }),
  ),
  iconButton('ClearButton', 'trash', { tone: 'blue', pin: { top: MARGIN, left: MARGIN } }),
  iconButton('CloseButton', 'close', { tone: 'red', pin: { top: MARGIN, right: MARGIN } }),
);
