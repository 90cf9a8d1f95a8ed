/*
 * Tests the small banner against a signed-in session: claiming and paging with the session's own
 * tasks, notices from elsewhere with a served answer, and the target of each link page. Each test
 * starts from a new session, so a deed or claim in one does not reach the next.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { type Session, startSignedIn } from '@/startup/testing/launchClient';
import { ONE_OF_EACH } from '@/ui/rewards/rewards.fixture';
import { findNode, findNodes, isVisible, openScreens, run, showView, tap, tapOn, textOf } from '@/ui/testing/startUi';
import { serve } from '../../shared/serving.fixture';
import { task } from '../tasks.fixture';
import { TaskMiniPage0Reflex, TaskMiniPage2Reflex, TaskMiniPage3Reflex, TaskMiniPage4Reflex } from './linkPages';
import { TaskMiniReflex } from './TaskMiniReflex';

const { Home } = Notices;
/**
 * One entry per page, true for the page now shown.
 */
const dots = () => findNodes('pageLabel/taskSwitch').map((dot) => isVisible('taskSwitchOn', dot));
const showBanner = async () => {
  // The request is started first and awaited only after 0.2 seconds have been run, which gives the
  // answer time to come.
  const asked = Apps.httpProxy.showHomeWindow();
  await run(0.2);
  return showView(TaskMiniReflex, { data: (await asked) ?? [] });
};

let session: Session;
beforeEach(async () => {
  session = await startSignedIn();
});

it("claims the server's most urgent task, turns its pages, and drops the packs when they are sold out", async () => {
  // The win makes a task claimable, so the banner opens with its claim button.
  session.controls.doDeed(session.userId, 'win');
  const banner = await showBanner();
  expect([textOf('descTxt'), dots()]).toEqual(['Come first at any table', [true, false]]);
  await tapOn('receiveBtn');
  expect([openScreens().includes('RewardPopUp'), isVisible('receiveBtn'), textOf('progressTxt')]).toEqual([
    true,
    false,
    '0 / 1',
  ]);
  for (const lit of [
    [false, true],
    [true, false],
  ]) {
    // Just short of the 30 seconds between pages, so the next 1.5 seconds bring one turn. The
    // second round shows that the last page leads back to the first.
    banner.switchTimer = 29.9;
    await run(1.5);
    expect(dots()).toEqual(lit);
  }
  // A notice that still carries products keeps the pack page; only the undefined one below removes
  // it.
  Apps.facade.sendNotification(Home.APP_HOME_SHOPGIFTGRADEBUYSUC, { specProducts: [] });
  expect(dots()).toHaveLength(2);
  Apps.facade.sendNotification(Home.APP_HOME_SHOPGIFTGRADEBUYSUC, undefined);
  expect([dots().length, isVisible('TaskMiniPage3')]).toEqual([1, false]);
});

it('takes tasks as a record, puts a locked one first, and follows claims made elsewhere', async () => {
  // Window type 1 has no page here, hence the single dot expected below.
  serve('/index/showHomeWindow', [{ showType: 1 }, { showType: 2, taskRecords: { a: task(1, 2), b: task(2, -1) } }]);
  const banner = await showBanner();
  const sent = vi.spyOn(Apps.facade, 'sendNotification');
  expect([banner.taskPage?.curTask?.taskId, dots()]).toEqual([2, [true]]);
  // One id is a number and the other a string, since both forms must find their task.
  for (const taskId of [2, '1']) Apps.facade.sendNotification(Home.APP_HOME_ONREVEIVETASKREWARD, { taskId });
  expect(textOf('allClear')).toBe('All Done');
  // Just one, because after the first notice task 1 is still unclaimed.
  expect(sent.mock.calls.filter(([notice]) => notice === Home.APP_HOME_REFRESHTASKMINI)).toHaveLength(1);
});

it('leads from each of the other pages to its screen', async () => {
  const open = vi.spyOn(veltro.gui, 'open').mockReturnValue();
  for (const page of [TaskMiniPage0Reflex, TaskMiniPage3Reflex, TaskMiniPage4Reflex]) {
    await showView<InstanceType<typeof page>>(page);
    await tapOn('detailBtn');
  }
  await showView(TaskMiniPage2Reflex, { rewards: ONE_OF_EACH.slice(0, 4) });
  // Taps the label, not the button, to check that words lying over the page do not block it.
  tap(findNode('Title'));
  expect(findNode('contentMost').children).toHaveLength(4);
  expect(open.mock.calls.flat()).toEqual([
    UIID.TaskView,
    UIID.ShopGiftGrade,
    UIID.ShopGiftDan,
    UIID.ShopFirstBuyGiftPopUp,
  ]);
});
