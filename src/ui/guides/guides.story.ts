/*
 * Puts three moments of the tutorial on the gallery's stage: its start, its first taps and its
 * finishing pop-up. The first two share startTutorial, which signs in before it sets up the
 * tutorial's test data.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { GuideTutorial } from '@/hall/tutorial/GuideTutorial';
import { UIID } from '@/model/UIID';

async function startTutorial(stage: Stage): Promise<void> {
  await stage.signIn();
  GuideTutorial.Ins.initTutorialDataTest();
  await stage.find('newPlayerBtn');
}

export default {
  tutorial: startTutorial,
  async tutorialFirstThrow(stage) {
    await startTutorial(stage);
    for (const button of ['newPlayerBtn', 'continueHLBtn', 'continueHLBtn']) await stage.tap(button);
  },
  tutorialFinished: (stage) => stage.open(UIID.GuideTutorialFinishPopUp),
} satisfies Stories;
