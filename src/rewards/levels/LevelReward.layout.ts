/*
 * Lays out the pop-up for a new level: a shade, a tap area that fills the screen, and a panel with
 * the old and the new level above two wells of rewards. Each well has a plain row and a scrolling
 * strip for the same rewards, and the class that fills them passes on both. The node names become
 * the fields of that class, so a rename here must be followed there.
 */
import type { LevelUpgradeNotifyResp } from '@/model/wire/ludo';
import { COLORS, fullScreen, group, label, picture, plate, row, scrollArea, tapArea, use, Veil, well } from '@/ui/kit';
import { sparkles } from '@/ui/rewards/RewardPopUp.layout';
import { bindingOf } from '@/ui/view/bindingOf';
import { prizePanel } from '../shared/prizePanel.layout';

const ART = 'ui/gui/levelReward';

/**
 * Centred at -24 and 132 high, the strip ends at 42, which keeps it clear of the title at 74.
 */
const STRIP = { y: -24, w: 570, h: 132, horizontal: true, turns: 'children' } as const;

/** Both holders of an area's rewards, of which one shows. */
const holders = <Area extends 1 | 2>(area: Area) =>
  [
    row(`contentSingle${area}`, { y: -24, gap: 20, turns: 'self' }),
    scrollArea(`scroller${area}`, { ...STRIP, content: `content${area}` }),
  ] as const;

/**
 * The wells stand at 6 and -226, so with a height of 212 a gap of 20 stays between them.
 */
const AREA = { w: 600, h: 212, alpha: 0.4 };
const AREA_TITLE = { y: 74, w: 560, size: 30 };

const layout = fullScreen(
  'LevelReward',
  // There from the start, since the pop-up beneath, whose shade it takes over, goes out of sight.
  plate('blackBg', { pin: 'glass', radius: 0, color: COLORS.shade, opacity: 128, with: [use(Veil)] }),
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  prizePanel(
    { h: 800, y: -90, tone: 'violet', heading: ['red', 'words_level_up'], crest: `${ART}/winged` },
    group('Sparkles', { y: 520, w: 160, h: 60, with: [sparkles] }),
    label('Caption', { y: 296, w: 500, text: 'translate_95', color: COLORS.mist }),
    row(
      'levels',
      { y: 200, gap: 20, turns: 'self' },
      picture('Old', { src: `${ART}/badge`, size: 112 }, label('oldLevelTxt', { w: 70, size: 42, outline: 'blue' })),
      picture('arrow', { src: `${ART}/arrow`, turns: 'flip' }),
      picture(
        'New',
        { src: `${ART}/badge`, motion: 'pulse' },
        label('newLevelTxt', { w: 92, size: 60, color: COLORS.gold, outline: 'blue' }),
      ),
    ),
    well(
      'granted',
      { ...AREA, y: 6 },
      label('Title', { ...AREA_TITLE, text: 'translate_96', color: COLORS.gold }),
      ...holders(1),
    ),
    well('nextUnlock', { ...AREA, y: -226 }, label('unlockTxt', AREA_TITLE), ...holders(2)),
  ),
);

/**
 * The params are the server's notice as it came, and its fields may be missing.
 */
export class RelatedLevelReward extends bindingOf(layout)<LevelUpgradeNotifyResp> {}
