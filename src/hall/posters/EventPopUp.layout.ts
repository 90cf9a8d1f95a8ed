/*
 * Lays out the hub of recurring rewards: a sideways scrolling strip of four tall cards under a
 * crest and heading, with balances at the top and a close button below. One builder makes the
 * cards, so that they differ in name, text, tone and red dot alone. The view depends on the names
 * built here, both the container of each card and the frame around it.
 */
import type { VMPath } from '@/framework/vm/VM';
import { bindState } from '@/framework/vm/VMState';
import { hallPicture } from '@/ui/hall/hallArt';
import {
  backdrop,
  banner,
  COLORS,
  fullScreen,
  group,
  iconButton,
  label,
  picture,
  plate,
  rays,
  redDot,
  scrollArea,
  type Tone,
  tapArea,
} from '@/ui/kit';
import { litWindow } from '@/ui/posters/poster.layout';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';

const CARD = { w: 159, h: 460 };

interface Entry {
  text: string;
  tone: Tone;
  /** The count behind its red dot. */
  due?: VMPath;
}

/**
 * The kind names three things: Daily gives containerDaily, redPointDaily and the art event-daily.
 * The gold frame is 12 larger than the card, a rim of 6 on each side, and starts hidden. Without a
 * count to bind, the red dot has nothing here to switch it on.
 */
function entry<Button extends string, Kind extends string>(name: Button, kind: Kind, { text, tone, due }: Entry) {
  return tapArea(
    name,
    CARD,
    plate('Frame', { w: CARD.w + 12, h: CARD.h + 12, radius: 40, color: COLORS.gold, active: false }),
    litWindow(
      `container${kind}`,
      { ...CARD, tone },
      picture('Art', { src: hallPicture(`event-${kind.toLowerCase()}`), y: 64, w: 150, h: 250, motion: 'bob' }),
      label('Name', { text, y: -150, w: CARD.w - 20, h: 80, size: 28, outline: tone }),
      redDot(`redPoint${kind}`, {
        x: 62,
        y: CARD.h / 2 - 17,
        scale: 1.3,
        active: false,
        turns: 'self',
        with: due ? [bindState(due)] : [],
      }),
    ),
  );
}

/**
 * The closing area fills the screen and comes before the strip, so the cards lie above it and take
 * their own taps. Four cards of 159, three gaps of 12 and a padding of 24 at both ends make 720,
 * just the strip's width.
 */
const layout = fullScreen(
  'EventPopUp',
  backdrop(),
  rays('Rays', { y: 260, size: 1100, color: COLORS.mist, alpha: 0.3 }),
  tapArea('closeBgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  group('balances', { h: 62, pin: { top: 56 } }, ...balanceZones({ tapped: false })),
  picture('Crest', { src: hallPicture('poster-promoter'), y: 330, motion: 'bob' }),
  banner('Heading', { text: 'lobby_menu_events', y: 154 }),
  scrollArea(
    'entryScroll',
    {
      y: -170,
      w: 720,
      h: CARD.h + 40,
      horizontal: true,
      content: 'entries',
      turns: 'children',
      gap: 12,
      padding: 24,
    },
    entry('evtBtnDaily', 'Daily', { text: 'translate_572', tone: 'blue', due: 'RED.signRedPoint' }),
    entry('evtBtnTask', 'Task', {
      text: 'translate_573',
      tone: 'green',
      due: 'REDPOINT.dailyTaskRedPoint.remainTimes',
    }),
    entry('evtBtnLevelRewards', 'Level', { text: 'translate_574', tone: 'pink' }),
    entry('evtBtnChest', 'Chest', { text: 'translate_575', tone: 'yellow', due: 'REDPOINT.chestRedPoint.remainTimes' }),
  ),
  iconButton('closeBtn', 'close', { y: -490 }),
);

export class RelatedEventPopUp extends bindingOf(layout) {}
