/*
 * Lays out the reconnection banner, the blinking notice of a silent match and the reconnect
 * dialog, and derives from each a base class for its screen. The names of the parts are the link
 * between the two: the screens reach bg and wiff as fields and wire the buttons by name, so a part
 * renamed here has to be renamed there.
 */
import {
  answerAt,
  button,
  COLORS,
  dialogPanel,
  fullScreen,
  group,
  label,
  notice,
  paragraph,
  picture,
  slab,
} from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';

const icon = (name: string) => `ui/gui/network/texture/${name}`;

/** Narrow enough to leave a screen's two corner buttons free: an offline match is played under it. */
const BANNER = { w: 504, h: 68 };

/**
 * The slab starts 200 above its place, more than the 77 that its height and top margin take up, so
 * it is out of sight until initUI slides it to 0.
 */
const banner = fullScreen(
  'NetInvalidTip',
  group(
    'Slot',
    { ...BANNER, pin: { top: 9 } },
    slab(
      'bg',
      { ...BANNER, tone: 'orange', y: 200 },
      picture('net_tips', { src: icon('signal'), size: 44, x: -212, y: 4, motion: 'pulse', turns: 'self' }),
      label('contentTxt', { text: 'translate_580', turns: 'self', x: 28, y: 4, w: 412, size: 26, outline: 'orange' }),
    ),
  ),
);

export class RelatedNetInvalidTip extends bindingOf(banner)<undefined> {}

const netOff = fullScreen(
  'NetOffDialog',
  notice('bg', { w: 260, h: 260 }, picture('wiff', { src: icon('lost'), size: 190 })),
);

export class RelatedNetOffDialog extends bindingOf(netOff)<undefined> {}

/**
 * The panel and both answer buttons take this same height, so they stay in agreement when it
 * changes.
 */
const HEIGHT = 580;

const reconnect = fullScreen(
  'ReconnectDialog',
  dialogPanel(
    'reconnectDialog',
    { h: HEIGHT, title: 'translate_250', caption: 'title', close: 'closeBtn', footer: true },
    picture('wiff', { src: icon('lost'), size: 190, y: 104, motion: 'pulse' }),
    paragraph('tip', { text: 'translate_251', y: -58, h: 100, size: 34, color: COLORS.ink }),
    button('exitBtn', { tone: 'red', text: 'translate_252', ...answerAt(-1, HEIGHT) }),
    button('retryBtn', { text: 'translate_253', ...answerAt(1, HEIGHT) }),
  ),
);

export class RelatedReconnectDialog extends popUpOf(reconnect, 'reconnectDialog')<undefined> {}
