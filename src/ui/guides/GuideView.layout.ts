/*
 * Lays out the overlay on which guide steps are shown: a full-screen part with the welcome, an
 * empty part for steps that leave the screen alone, and a highlight part with the shade, four
 * proxies and the guide character. These parts start inactive, and the view switches on the one
 * that the current step needs. `bindingOf` makes the layout into the view's base class, so the
 * node names here are also the names that the view's code uses.
 */
import { Mask } from '@/engine';
import {
  button,
  COLORS,
  column,
  dimmer,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  paragraph,
  picture,
  plate,
  rays,
  skeleton,
  tapArea,
  use,
} from '../kit';
import { bindingOf } from '../view/bindingOf';
import type { GuideStep } from './GuideStep';
import { guidePicture, guideSpine } from './guideArt';

export interface GuideViewParams {
  guideSteps: readonly GuideStep[];
  /**
   * Without it a tap on the skip button does nothing.
   */
  skipCallback?: () => void;
  /** Runs when a step's target is not there, and the overlay gives up. */
  lostCallback?: () => void;
}

const SILENT = { zoomScale: 1, feedback: 'none' } as const;
/** The frames are drawn round the hole, not over it. */
const AROUND = { fit: 'stretch', pin: { top: -14, right: -14, bottom: -14, left: -14 } } as const;
const ANSWER = { w: 480, h: 96 };

/**
 * A tap area laid over one hole. It has no size of its own, because the view sets its place and
 * size at each cut. The two rectangular frames stretch with it, while the circle is sized
 * separately. The view finds frames by name, so these must match its table.
 */
const proxy = <Name extends string>(name: Name) =>
  tapArea(
    name,
    { ...SILENT, active: false },
    picture('Rect1', { src: guidePicture('frame-square'), ...AROUND }),
    picture('Rect2', { src: guidePicture('frame-round'), ...AROUND }),
    picture('Circle', { src: guidePicture('frame-circle') }),
  );

/**
 * The tail is a square turned by 45 degrees, centred 4 inside the paper's left edge: a width of
 * 440 puts the edge at -220 and the tail at -216. It comes before the paper, which covers its
 * inner half and leaves a point.
 */
const bubble = (w: number, h: number) =>
  [
    plate('Tail', { w: 44, h: 44, radius: 8, color: COLORS.paper, x: 4 - w / 2, y: 10, angle: 45 }),
    plate('Paper', { w, h, radius: 32, color: COLORS.paper }),
  ] as const;

const welcome = group(
  'welcome',
  { pin: 'fill' },
  dimmer('Dimmer', 0.8),
  rays('Light', { y: 200, size: 900, alpha: 0.35 }),
  group(
    'layoutContentWel',
    { x: 116, y: 200, turns: 'both' },
    ...bubble(440, 320),
    paragraph('Words', { text: 'guide_welcome', w: 392, h: 284, size: 32 }),
  ),
  skeleton('spineWelcome', {
    src: guideSpine('quilla'),
    animation: 'idle',
    x: -244,
    y: 170,
    scale: 1.25,
    turns: 'about',
  }),
  column(
    'Answers',
    { y: -190, gap: 22 },
    button('newPlayerBtn', { ...ANSWER, text: 'guide_welcome_please' }),
    button('oldPlayerBtn', { ...ANSWER, tone: 'blue', text: 'guide_welcome_skip' }),
    button('haveAccountBtn', { ...ANSWER, tone: 'violet', text: 'guide_welcome_have_account' }),
  ),
);

/**
 * The mask is inverted, so what is drawn into it becomes a hole; otherwise the shade would show
 * only inside the targets. The proxies follow the mask so that they lie above the shade.
 */
const layout = fullScreen(
  'GuideView',
  tapArea('fullScreen', { ...SILENT, pin: 'fill', active: false }, welcome),
  group('nonFullScreen', { active: false }),
  tapArea(
    'highlight',
    { ...SILENT, pin: 'fill', active: false },
    group(
      'mask',
      { pin: 'fill', with: [use(Mask, { shape: 'drawn', inverted: true })] },
      picture('bg', { src: kitPicture('plate-0'), fit: 'stretch', color: COLORS.shade, alpha: 0.74, pin: 'glass' }),
    ),
    proxy('simulation1Btn'),
    proxy('simulation2Btn'),
    proxy('simulation3Btn'),
    proxy('simulation4Btn'),
    group(
      'guiderHL',
      {},
      group(
        'layoutGuiderH',
        { x: 92, y: 14, turns: 'both' },
        ...bubble(488, 184),
        label('guiderHLTxt', { y: 6, w: 448, h: 148, color: COLORS.ink }),
      ),
      skeleton('spineH', { src: guideSpine('quilla'), animation: 'idle', x: -262, turns: 'about' }),
      button('continueHLBtn', { text: 'guide_game_continue', x: 214, y: -92, w: 216, h: 64, turns: 'self' }),
    ),
  ),
  skeleton('spineClick', { src: guideSpine('hand'), animation: 'tap', active: false }),
  button('skipBtn', {
    tone: 'violet',
    text: 'guide_skip',
    w: 160,
    h: 66,
    pin: { top: 96, right: MARGIN },
    turns: 'self',
    active: false,
  }),
  iconButton('closeBtn', 'close', { pin: { top: 96, left: MARGIN }, active: false }),
);

export class RelatedGuideView extends bindingOf(layout)<GuideViewParams> {}
