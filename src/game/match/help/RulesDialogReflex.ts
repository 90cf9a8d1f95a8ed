/*
 * Picks the tab that suits the current game when the dialog opens, then lets taps switch it.
 * Opening and tapping end in the same redraw, which reads the two toggles and derives from them
 * which rules show and how the captions are coloured. No other record of the chosen tab is kept.
 */
import { type Label, type Node, Toggle } from '@/engine';
import { GameMatchingMode } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { TAB_COLORS } from '@/ui/kit';
import { LudoAgent } from '../../offline/client/LudoAgent';
import { GameMode } from '../../rules/LudoDefine';
import { RelatedRulesDialog, type RulesParams } from './RulesDialog.layout';

/** Whether the game that is being played goes by the rules of Blitz. */
function isQuick(offline: boolean): boolean {
  if (offline) return LudoAgent.inst.gameMode === GameMode.Blitz;
  // With no entrance id there is no row to look up, and the dialog falls back to Classic.
  if (!ModelLocator.entranceId) return false;
  const { gameMode } = entranceOf(ModelLocator.entranceId);
  // Magic is won as Blitz is, by a single piece.
  return gameMode === GameMatchingMode.QUICK || gameMode === GameMatchingMode.MAGIC;
}

function showTab(tab: Node, caption: Label, rules: Node): void {
  rules.active = tab.getComponent(Toggle)?.isChecked ?? false;
  caption.color = rules.active ? TAB_COLORS.checked : TAB_COLORS.unchecked;
}

/** The rules of Classic and of Blitz, a tab each. */
export class RulesDialogReflex extends RelatedRulesDialog {
  override initUI(params: RulesParams): void {
    // Number makes 1 of both true and 1. Without params it gives NaN, so the dialog then goes by
    // the online entrance.
    if (isQuick(Number(params?.offline) === 1)) this.changeToQuick();
    else this.changeToClassic();
  }

  override initEvent(on: boolean): void {
    for (const tab of [this.classicTog, this.quickTog]) this.wire(on, tab, 'toggle', this.showTabs);
  }

  changeToClassic(): void {
    this.choose(this.classicTog);
  }

  changeToQuick(): void {
    this.choose(this.quickTog);
  }

  private choose(tab: Node): void {
    tab.getComponent(Toggle)?.setCheckedQuietly(true);
    this.showTabs();
  }

  private showTabs(): void {
    showTab(this.classicTog, this.classicTxt, this.scrollClassic);
    showTab(this.quickTog, this.quickTxt, this.scrollQuick);
  }
}
