import { clamp, instantiate, Label, Layout, type Node, ScrollView, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { partOf } from '@/ui/nodes/partOf';
import { BRONZE, LEGEND, SUB_RANKS } from '@/ui/ranks/ladder';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { ResManager } from '@/ui/res/ResManager';
import { danName, danOf, NEVER_PLAYED, showChest, showEmblem } from '../look/emblem';
import { showOwnAvatar } from '../look/shared';
import { RelatedRankMatchStage, type StageParams } from './RankMatchStage.layout';
import { RewardDrawer } from './RewardDrawer';
import { RMStageRewardItemReflex } from './RMStageRewardItemReflex';

const SCROLL_DELAY_SECONDS = 0.15;
const SCROLL_SECONDS = 0.25;

async function readPlace(): Promise<StageParams | undefined> {
  const rank = await Apps.rankMatchProxy.rankUserRank(true).catch(() => undefined);
  return rank && { curLevelMax: rank.rankCode, curLevelMin: rank.subRank };
}

/** The whole ladder, from Bronze at its foot to Legend at its top, with the player's place on it. */
export class RankMatchStage extends RelatedRankMatchStage {
  override comesFilled = true;
  readonly drawer = new RewardDrawer(this);
  curLevelMax = NEVER_PLAYED;
  curLevelMin = SUB_RANKS;

  get cfg(): StageParams {
    return this.params;
  }

  private get scrollV(): ScrollView {
    return this.scrollView.getOrAddComponent(ScrollView);
  }

  override async initUI(): Promise<void> {
    this.drawer.showCaption();
    // A task's link does not tell the player's place.
    const asking = this.cfg.curLevelMax === undefined ? readPlace() : undefined;
    const loaded = await Promise.all([
      ResCtrl.Ins.loadDir('ui/gui/rankMatch'),
      ResManager.Ins.loadReflex(RMStageRewardItemReflex),
    ]);
    this.params = (await asking) ?? this.params;
    if (!this.isValid) return;
    if (!loaded.every(Boolean)) {
      veltro.gui.tellOpenFailure();
      return this.closeScreen();
    }
    this.drawLadder();
    this.scheduleOnce(this.scrollToMarker, SCROLL_DELAY_SECONDS);
  }

  /** The rewards come after the ladder, and stay. The player's place changes as a season ends, or could not be read yet. */
  override async reload(isFirst = false): Promise<void> {
    if (this.content.children.length === 0) return;
    const { rankMatchProxy } = Apps;
    const isDrawn = this.drawer.itemList.length > 0;
    const rewards = isDrawn
      ? rankMatchProxy.seasonRewardConfig
      : await rankMatchProxy.reqSeasonRewardConfig().catch(() => undefined);
    const { curLevelMax, curLevelMin } = this.cfg;
    const place = isFirst ? this.cfg : ((await readPlace()) ?? this.cfg);
    if (!this.isValid) return;
    const hasMoved = place.curLevelMax !== curLevelMax || place.curLevelMin !== curLevelMin;
    this.params = place;
    if (hasMoved) this.drawLadder();
    if (hasMoved && curLevelMax === undefined) this.scrollToMarker();
    if (rewards && (hasMoved || !isDrawn)) this.drawer.fill(rewards, this.curLevelMax);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { btnAllReward: () => this.drawer.toggle() });
  }

  private drawLadder(): void {
    const { curLevelMax, curLevelMin } = this.cfg;
    this.curLevelMax = danOf(curLevelMax);
    this.curLevelMin = clamp(Math.trunc(curLevelMin) || SUB_RANKS, 1, SUB_RANKS);
    this.node.addChild(Object.assign(this.cur, { active: false }));
    this.content.destroyAllChildren();
    for (let dan = BRONZE; dan <= LEGEND; dan++) this.addDan(dan);
  }

  private addDan(dan: number): void {
    const header = this.addRow(this.itemDan);
    void showEmblem(partOf(header, 'Sprite').getOrAddComponent(Sprite), dan);
    void showChest(partOf(header, 'Chest').getOrAddComponent(Sprite), dan);
    partOf(header, 'Name').getOrAddComponent(Label).string = danName(dan);
    partOf(header, 'Climbed').active = dan <= this.curLevelMax;
    if (dan === LEGEND) this.crown(header);
    else for (let subRank = SUB_RANKS; subRank >= 1; subRank--) this.addStep(dan, subRank);
  }

  private addStep(dan: number, subRank: number): void {
    const isOwnDan = dan === this.curLevelMax;
    const isReached = isOwnDan ? subRank >= this.curLevelMin : dan < this.curLevelMax;
    const row = this.addRow(isReached ? this.itemReached : this.itemNotReached);
    if (!isReached) partOf(row, 'Txt').getOrAddComponent(Label).string = String(subRank);
    if (isOwnDan && subRank === this.curLevelMin) this.mark(row);
  }

  /** The rope ends at Legend, which has no steps, but a word on its chests. */
  private crown(header: Node): void {
    const [tip, bubble] = [partOf(header, 'TipBtn'), partOf(header, 'Qipao')];
    tip.active = true;
    Object.assign(partOf(header, 'Ropes'), { scale_y: 0.5, y: -header.h / 4 });
    this.wireTap(true, tip, () => Object.assign(bubble, { active: true }));
    this.wireTap(true, bubble, () => Object.assign(bubble, { active: false }));
    if (this.curLevelMax === LEGEND) this.mark(header);
  }

  private addRow(template: Node): Node {
    const row = Object.assign(instantiate(template), { active: true });
    this.content.addChild(row);
    return row;
  }

  private mark(row: Node): void {
    partOf(row, 'CurNode').addChild(this.cur);
    this.cur.active = true;
    showOwnAvatar(this.avatarNode);
  }

  /** A player who has no place yet is shown the foot of the ladder. */
  private scrollToMarker(): void {
    // On a slow phone the delay is over within the frame that has added the rows.
    this.stageContainer.getComponent(Layout)?.updateLayout();
    const height = this.stageContainer.h;
    const fromTop = this.cur.active ? -this.stageContainer.toLocal(this.cur.worldPosition).y : height;
    // Less the marker's own height, so that it is whole also at the very edge.
    const reach = this.scrollView.h - this.cur.h;
    const fraction = fromTop < reach ? 1 : height - fromTop < reach ? 0 : 1 - fromTop / height;
    this.scrollV.scrollToPercentVertical(fraction, SCROLL_SECONDS);
  }
}
