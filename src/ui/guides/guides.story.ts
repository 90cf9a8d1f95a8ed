import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { GuideTutorial } from '@/hall/tutorial/GuideTutorial';
import { UIID } from '@/model/UIID';
import { goOnWithChestGuide, openSampleChest, startChestGuide } from './guides.fixture';

async function startTutorial(stage: Stage): Promise<void> {
  await stage.signIn();
  GuideTutorial.Ins.initTutorialDataTest();
  await stage.find('newPlayerBtn');
}

export default {
  async chest(stage) {
    await openSampleChest();
    (await stage.find('unlockBtn')).once('click', goOnWithChestGuide);
    startChestGuide();
    await stage.find('simulation1Btn');
  },
  tutorial: startTutorial,
  async tutorialFirstThrow(stage) {
    await startTutorial(stage);
    for (const button of ['newPlayerBtn', 'continueHLBtn', 'continueHLBtn']) await stage.tap(button);
  },
  tutorialFinished: (stage) => stage.open(UIID.GuideTutorialFinishPopUp),
} satisfies Stories;
