/*
 * Builds the home banner's carousel from the windows the server sends, with one page for tasks and
 * one for level packs. `initUI` adds the pages first and only then has the carousel count them and
 * turn to the first. The mediator reaches in through `taskPage` and `removeLevelPackPage` when
 * claims, sales or the language change.
 */
import { type HomeWindow, HomeWindowType } from '@/net/api/hall';
import { COLORS, group, kitPicture, pager, picture, prefab, row } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { Carousel } from '@/ui/view/PagedView';
import { TaskMiniPage3Reflex } from './linkPages';
import { PAGE } from './pages.layout';
import { TaskMiniPage1Reflex } from './TaskMiniPage1Reflex';
import { TaskMiniReflexMediator } from './TaskMiniReflexMediator';

const DOT = { src: kitPicture('disc'), size: 14 };

const layout = prefab(
  'TaskMini',
  PAGE,
  pager('pageView', { ...PAGE, content: 'content' }),
  row('pageLabel', { y: -PAGE.h / 2 - 16, gap: 8 }),
  group(
    'taskSwitch',
    { w: DOT.size, h: DOT.size, active: false },
    picture('taskSwitchOff', { ...DOT, alpha: 0.4 }),
    picture('taskSwitchOn', { ...DOT, color: COLORS.gold, active: false }),
  ),
);

export class RelatedTaskMini extends bindingOf(layout, Carousel<{ data: readonly HomeWindow[] }>) {}

/** A small carousel for the home page: the most urgent task, and the level packs. */
export class TaskMiniReflex extends RelatedTaskMini {
  /**
   * Measured in seconds against `switchTimer`.
   */
  override readonly switchDuration = 30;
  taskPage?: TaskMiniPage1Reflex;
  private levelPackPage?: TaskMiniPage3Reflex;

  override initUI(): void {
    this.register(TaskMiniReflexMediator);
    // Pages follow the order of the data, and a window of any other type gets no page.
    for (const data of this.params.data) {
      if (data.showType === HomeWindowType.Tasks)
        this.taskPage = addView(this.content, TaskMiniPage1Reflex, { data, ui: this });
      if (data.showType === HomeWindowType.LevelPacks) this.levelPackPage = addView(this.content, TaskMiniPage3Reflex);
    }
    this.updatePage();
    this.switchPage(0);
  }

  removeLevelPackPage(): void {
    // The page may never have been added, or may already be gone when a second notice arrives;
    // both cases do nothing.
    if (this.levelPackPage?.isValid) this.removePage(this.levelPackPage.node);
  }
}
