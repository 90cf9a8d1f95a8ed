/*
 * Three scenes for the gallery: the first day after four deeds on the stage's server, a screen
 * whose reply has no tasks, and the progress banner alone, at 2 of 5.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { TaskProgressNotifyReflex } from './TaskProgressNotifyReflex';

export default {
  async firstDay(stage) {
    const userId = await stage.signIn();
    for (const deed of ['match', 'win', 'capture'] as const) await stage.server.doDeed(userId, deed);
    await stage.server.doDeed(userId, 'ranked');
    await stage.open(UIID.TaskView);
    await stage.find('toCompleteBtn');
    await stage.wait(1);
  },
  async nothing(stage) {
    await stage.signIn();
    // Set before the screen opens, because that is when it reads its tasks.
    stage.reply('/task/queryRecord', {});
    await stage.open(UIID.TaskView);
  },
  async banner(stage) {
    const content = { taskName: 'Win matches', currentValue: 2, targetValue: 5 };
    await stage.node.addReflex(TaskProgressNotifyReflex, { content });
    await stage.wait(0.4);
  },
} satisfies Stories;
