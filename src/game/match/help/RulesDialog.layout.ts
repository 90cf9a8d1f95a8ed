/*
 * Lays out the rules dialog: two tabs and two scrolling lists of pictured rules, each with its own
 * scroll bar. The lines come from the scene arrays, whose order also numbers the texts. The
 * binding at the end only gives the nodes their types and adds no behaviour.
 */
import { type Blueprint, ScrollView } from '@/engine';
import {
  type Built,
  COLORS,
  column,
  dialogPanel,
  fullScreen,
  group,
  link,
  paragraph,
  picture,
  plate,
  scrollArea,
  TONES,
  tab,
  tabBar,
  tabCaption,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { RULE_SCENE, type RuleScene, rulePicture } from './rulesArt';
import { ScrollThumb } from './ScrollThumb';

const LIST = { w: 580, h: 828, y: -62, gap: 8 };
/**
 * Six lines and their gaps take 6 × 131 + 5 × 8 = 826, so the six classic rules just fit the
 * height of 828, while the longer quick list has to scroll.
 */
const LINE = { w: LIST.w, h: 131 };
const TAB_WIDTH = 281;

/** In the order of their texts' numbers. */
const CLASSIC: RuleScene[] = ['six', 'allHome', 'capture', 'safe', 'threeSixes', 'exact'];
/**
 * Position pairs a scene with its text: 'barrier' at index 2 goes with `rule_quick_rule3`.
 * Inserting a scene shifts the text of each one after it.
 */
const QUICK: RuleScene[] = ['headStart', 'oneHome', 'barrier', 'six', 'capture', 'safe', 'threeSixes', 'exact'];

const line = (name: string, scene: RuleScene, text: string, color: `#${string}` = COLORS.lilac) =>
  plate(
    name,
    { ...LINE, color, turns: 'children' },
    picture('Scene', { src: rulePicture(scene), x: -187, ...RULE_SCENE }),
    paragraph('Words', { text, x: 99, w: 354, h: 120, size: 24, align: 'left' }),
  );

/**
 * The type parameters keep the literal names, which the binding needs for its typed members.
 */
const rulesTab = <Name extends string, Caption extends string>(name: Name, caption: Caption, text: string) =>
  tab(name, { w: TAB_WIDTH }, tabCaption(caption, { text, w: TAB_WIDTH }));

/**
 * Adds the bar beside the scroller's own children, not among the lines, so it is not laid out as a
 * rule. Its centre at 299 lies 9 beyond the list's half width of 290.
 */
function list<Name extends string, Lines extends Blueprint[]>(name: Name, ...lines: Lines): Built<Name, Lines> {
  const scroller = scrollArea(name, LIST, ...lines);
  const thumb = use(ScrollThumb, { scrollView: link(name, ScrollView) });
  const bar = plate('bar', { w: 10, radius: 8, color: TONES.violet.light, with: [thumb] });
  return {
    ...scroller,
    children: [...scroller.children, group('ScrollBar', { x: 299, h: LIST.h, turns: 'self' }, bar)],
  };
}

const layout = fullScreen(
  'RulesDialog',
  dialogPanel(
    'hall-setting-bg',
    { h: 1030, title: 'title_rules', close: 'closeBtn' },
    tabBar(
      'ToggleContainer',
      { y: 404, turns: 'self' },
      rulesTab('classicTog', 'classicTxt', 'rule_tab_classic'),
      rulesTab('quickTog', 'quickTxt', 'rule_tab_quick'),
    ),
    list(
      'scrollClassic',
      ...CLASSIC.map((scene, index) => line(`rule_${index}`, scene, `rule_classic_rule${index + 1}`)),
    ),
    list(
      'scrollQuick',
      ...QUICK.map((scene, index) => line(`rule_${index}`, scene, `rule_quick_rule${index + 1}`)),
      column(
        'blitzMc',
        { w: LIST.w, gap: LIST.gap },
        line('rule_0_1', 'straightArrow', 'rule_blitz_talk1', COLORS.cream),
        line('rule_0_2', 'turnArrow', 'rule_blitz_talk2', COLORS.cream),
        line('rule_0_3', 'throwAgain', 'rule_blitz_rule1', COLORS.cream),
      ),
    ),
  ),
);

/**
 * The parameters as a whole may be left out, so a reader of `offline` must allow for undefined.
 */
export type RulesParams = { offline?: boolean | number } | undefined;

export class RelatedRulesDialog extends bindingOf(layout)<RulesParams> {}
