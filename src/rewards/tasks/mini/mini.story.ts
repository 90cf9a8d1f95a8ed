/*
 * Shows the banner's pages in the gallery, in two stories. The first has the whole carousel with a
 * task and a pack page, followed by the task page alone in two more statuses; the second has the
 * pages that only lead elsewhere. Each page is awaited before the next, which keeps their order in
 * the column.
 */
import type { Stories } from '@tools/gallery/story';
import { column } from '@/ui/kit';
import { ONE_OF_EACH } from '@/ui/rewards/rewards.fixture';
import { task } from '../tasks.fixture';
import { TaskMiniPage0Reflex, TaskMiniPage2Reflex, TaskMiniPage3Reflex, TaskMiniPage4Reflex } from './linkPages';
import { TaskMiniPage1Reflex } from './TaskMiniPage1Reflex';
import { TaskMiniReflex } from './TaskMiniReflex';

const tasksOf = (status: number) => ({ showType: 2, taskRecords: [task(1, status)] });

export default {
  async banner(stage) {
    const list = stage.show(column('Pages', { gap: 48 }));
    await list.addReflex(TaskMiniReflex, { data: [tasksOf(2), { showType: 4 }] });
    for (const status of [1, 3]) await list.addReflex(TaskMiniPage1Reflex, { data: tasksOf(status) });
  },
  async linkPages(stage) {
    const list = stage.show(column('Pages', { gap: 24 }));
    await list.addReflex(TaskMiniPage0Reflex);
    await list.addReflex(TaskMiniPage2Reflex, { rewards: ONE_OF_EACH.slice(0, 3) });
    await list.addReflex(TaskMiniPage3Reflex);
    await list.addReflex(TaskMiniPage4Reflex);
  },
} satisfies Stories;
