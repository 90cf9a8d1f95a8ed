/*
 * Builds one gallery story that puts the kit's widgets on a single stage and reports their events
 * in the readout at the top. The widget tree is assembled once at module level; the story shows
 * it, looks up the first label and the progress bar, and listens on each node for the four events
 * it reports.
 */
import type { Stories } from '@tools/gallery/story';
import { EditBox, Label, ProgressBar } from '@/engine';
import {
  button,
  COLORS,
  group,
  inputField,
  label,
  pager,
  plate,
  progressBar,
  row,
  scrollArea,
  slab,
  tab,
  tabBar,
  toggleSwitch,
  well,
} from '.';

const TONES = ['pink', 'violet', 'blue', 'yellow', 'green', 'orange'] as const;
const TAPS_TO_FILL = 10;

/**
 * Six cards of 200 need at least 1200 in a box of 672, so the strip has something to scroll
 * sideways.
 */
const cards = scrollArea(
  'Cards',
  { w: 672, h: 150, horizontal: true },
  ...TONES.map((tone, index) => button(`Card ${index}`, { tone, string: `Card ${index}`, w: 200, h: 150 })),
);
/**
 * With the strip of 150, six lines of 90 come to 690, more than the outer area's 500, so that one
 * scrolls too.
 */
const lines = TONES.map((_, index) =>
  plate(`Line ${index}`, { w: 672, h: 90 }, label('Name', { string: `Line ${index}`, color: COLORS.ink })),
);
const pages = TONES.slice(0, 3).map((tone, index) =>
  slab(`Page ${index}`, { tone, w: 672, h: 200 }, label('Name', { string: `Page ${index}`, size: 48, outline: tone })),
);

const widgets = group(
  'Widgets',
  {},
  well('Readout', { w: 672, h: 72, y: 570 }, label('Heard', { string: 'Touch anything', w: 640, color: COLORS.gold })),
  row(
    'Controls',
    { y: 460, gap: 32 },
    button('Tap', { string: 'Tap', w: 200 }),
    button('Locked', { string: 'Locked', w: 200, interactable: false, greyWhenDisabled: true }),
    toggleSwitch('Switch'),
  ),
  progressBar('Taps', { w: 672, y: 375, progress: 0.3 }),
  tabBar('Tabs', { y: 300 }, ...['One', 'Two', 'Three'].map((name) => tab(name, { string: name, w: 200 }))),
  inputField('Code', { w: 672, y: 200, maxLength: 12 }),
  pager('Pages', { w: 672, h: 200, y: 40, dotsY: -124 }, ...pages),
  scrollArea('Outer', { w: 672, h: 500, y: -366 }, cards, ...lines),
);

export default {
  /** Every widget of the engine; the line at the top tells what was heard last. */
  touchable(stage) {
    const root = stage.show(widgets);
    const [heard, bar] = [root.getComponentInChildren(Label), root.getComponentInChildren(ProgressBar)];
    // If no label was found, the words land on a throwaway object and nothing fails.
    const tell = (words: string) => Object.assign(heard ?? {}, { string: words });
    for (const node of root.walk()) {
      node.on('click', () => tell(`${node.name} clicked`));
      // The pager is left out because `page-turning` already reports it, and a later message would
      // overwrite that one.
      node.on('scroll-ended', () => node.name !== 'Pages' && tell(`${node.name} scrolled`));
      node.on('page-turning', ({ currentPage }) => tell(`Turned to ${currentPage}`));
      node.on('editing-ended', ({ string }) => tell(`Typed ${string}`));
    }
    // From 0.3, seven taps of a tenth bring the bar to about 1.
    root.search('Tap')?.on('click', () => {
      if (bar) bar.progress += 1 / TAPS_TO_FILL;
    });
    Object.assign(root.getComponentInChildren(EditBox) ?? {}, { placeholder: 'Type here' });
  },
} satisfies Stories;
