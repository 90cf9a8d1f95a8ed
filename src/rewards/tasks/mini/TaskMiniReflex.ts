import { instantiate, type Node, PageView } from '@/engine';
import { type HomeWindow, HomeWindowType } from '@/net/api/hall';
import { COLORS, group, kitPicture, pager, picture, prefab, row } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { TaskMiniPage3Reflex } from './linkPages';
import { PAGE } from './pages.layout';
import { TaskMiniPage1Reflex } from './TaskMiniPage1Reflex';
import { TaskMiniReflexMediator } from './TaskMiniReflexMediator';

const DOT = { src: kitPicture('disc'), size: 14 };

const layout = prefab(
  'TaskMini',
  PAGE,
  pager('pages', { ...PAGE, content: 'content' }),
  row('pageLabel', { y: -PAGE.h / 2 - 16, gap: 8 }),
  group(
    'taskSwitch',
    { w: DOT.size, h: DOT.size, active: false },
    picture('taskSwitchOff', { ...DOT, alpha: 0.4 }),
    picture('taskSwitchOn', { ...DOT, color: COLORS.gold, active: false }),
  ),
);

export class RelatedTaskMini extends bindingOf(layout)<{ data: readonly HomeWindow[] }> {}

/** A small carousel for the home page: the most urgent task, and the level packs. */
export class TaskMiniReflex extends RelatedTaskMini {
  readonly switchDuration = 30;
  switchTimer = 0;
  pageLabels: Node[] = [];
  taskPage?: TaskMiniPage1Reflex;
  private levelPackPage?: TaskMiniPage3Reflex;

  override initUI(): void {
    this.register(TaskMiniReflexMediator);
    for (const data of this.params.data) {
      if (data.showType === HomeWindowType.Tasks)
        this.taskPage = addView(this.content, TaskMiniPage1Reflex, { data, ui: this });
      if (data.showType === HomeWindowType.LevelPacks) this.levelPackPage = addView(this.content, TaskMiniPage3Reflex);
    }
    this.rebuildDots();
    this.lightDot();
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.pages, 'scroll-ended', this.lightDot);
  }

  override update(dt: number): void {
    this.switchTimer += dt;
    if (this.switchTimer < this.switchDuration) return;
    this.switchTimer = 0;
    const { pageView } = this;
    if (pageView.pages.length > 1) pageView.scrollToPage((pageView.currentPage + 1) % pageView.pages.length);
  }

  removeLevelPackPage(): void {
    if (!this.levelPackPage) return;
    // A view that leaves its parent destroys itself.
    this.pageView.removePage(this.levelPackPage.node);
    this.levelPackPage = undefined;
    this.rebuildDots();
  }

  private get pageView(): PageView {
    return this.pages.getOrAddComponent(PageView);
  }

  private rebuildDots(): void {
    this.pageLabel.destroyAllChildren();
    this.pageLabels = this.pageView.pages.map(() =>
      Object.assign(instantiate(this.taskSwitch), { active: true, x: 0 }),
    );
    for (const dot of this.pageLabels) this.pageLabel.addChild(dot);
  }

  private lightDot(): void {
    for (const [page, dot] of this.pageLabels.entries()) {
      const lit = page === this.pageView.currentPage;
      for (const face of dot.children) face.active = (face.name === this.taskSwitchOn.name) === lit;
    }
  }
}
