/*
 * Plays the scripted tutorial on a started client, from the first question to the finish pop-up
 * and on to the hall. The first group wins the match with either nest piece and then leaves it in
 * other ways, checking each time that the lent ids are gone. The second group tries the pop-up's
 * ways in, with and without the agreement and after a refusal.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import { describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { drawnBoard } from '@/game/match/testing/matchScreen';
import { hearSounds } from '@/game/match/testing/scriptedTable';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { type SignInOptions, startSignedIn } from '@/startup/testing/launchClient';
import { GuideController } from '@/ui/guides/GuideController';
import { findNode, isVisible, openScreen, openScreens, run, runUntil, tap, tapOn, textOf } from '@/ui/testing/startUi';
import { GuideTutorial } from './GuideTutorial';

/**
 * The user id is held in two places and the tutorial replaces both, so both are checked.
 */
const ids = () => [ModelLocator.userId, ModelLocator.user.userId, ModelLocator.roomId, ModelLocator.battleId];
/**
 * Compares the names joined by commas, so the order of the screens counts too.
 */
const screensBecome = (...names: string[]) => runUntil(() => `${openScreens()}` === `${names}`);

async function start(options?: SignInOptions) {
  const session = await startSignedIn(options);
  GuideTutorial.Ins.initTutorialDataNewAccount();
  await runUntil(() => isVisible('newPlayerBtn'));
  await run();
  return session;
}

/** Waits for the step that says this, thinks a while, and taps in a hole. */
async function follow(words: string, { hole = 1, thinking = 0.4 } = {}): Promise<void> {
  // The words matter as well as the visibility, since the guide's label is reused from step to
  // step.
  await runUntil(() => isVisible('guiderHL') && textOf('guiderHLTxt').includes(words), 5);
  await run(thinking);
  await tapOn(`simulation${hole}Btn`, 0.1);
}

describe('the scripted tutorial', () => {
  // The two rows cover both nest pieces. Choosing 103 leaves 104 in its nest at cell 16, and
  // choosing 104 leaves 103 at 15.
  it.each([
    { hole: 1, hunter: 103, idler: 104, nest: '0_16', thinking: 0.4 },
    { hole: 2, hunter: 104, idler: 103, nest: '0_15', thinking: 12 },
  ])(
    'is won with piece $hunter by a player who thinks for $thinking s',
    async ({ hole, hunter, idler, nest, thinking }) => {
      const { userId, controls } = await start();
      const sounds = hearSounds();
      expect(isVisible('gift-btn')).toBe(false);
      await tapOn('newPlayerBtn');
      for (const words of ['your camp', 'In Blitz', 'your turn', 'roll again', 'you have rolled'])
        await follow(words, { thinking });
      // The one step with two holes to choose from: the hole decides which nest piece becomes the
      // hunter.
      await follow('You have a 6', { hole, thinking });
      await follow('make a move', { thinking });
      for (const words of ['You killed', 'to the end wins', 'dice again', 'One more time', 'to win'])
        await follow(words, { thinking });
      // Two steps in a row say this, so it is followed once in the loop and once more here.
      await follow('to win', { thinking });

      await screensBecome('Ludo', 'GuideTutorialFinishPopUp');
      await run(0.3);
      // Written as area and cell: the winner is on the finish, the hunter where it made its
      // capture, and the victim back in the yellow nest.
      expect(drawnBoard()).toMatchObject({ 102: '0_-6', [hunter]: '0_3', [idler]: nest, 301: '2_13' });
      expect([ids(), isVisible('GuideViewBlock')]).toEqual([[userId, userId, '', ''], false]);
      expect(controls.requests('/index/finishGuideReport')).toHaveLength(1);
      // The second row thinks for 12 s, beyond the 10 that `gameConf` gives for a throw or a
      // choice, and still must hear no countdown.
      expect(sounds()).not.toContain('audios/game/game_count_down');
    },
  );

  // One answer skips to the finish pop-up over the match, the other leaves the match for the
  // login. Both must end the tutorial.
  it.each([
    ['oldPlayerBtn', ['Ludo', 'GuideTutorialFinishPopUp']],
    ['haveAccountBtn', ['Login']],
  ])('gives the player their own id back after %s', async (answer, screens) => {
    const { userId } = await start();
    await tapOn(answer);
    expect([openScreens(), GuideController.Ins.isGuideTutorial]).toEqual([screens, false]);
    expect([ids(), isVisible('GuideView')]).toEqual([[userId, userId, '', ''], false]);
  });

  it('ends with its match screen, whatever closes that', async () => {
    const { userId } = await start();
    // Stands for every exit that does not pass through the guide; the tutorial listens for the
    // match screen being destroyed.
    veltro.gui.remove(UIID.Ludo);
    await run(0.1);
    expect([ids(), isVisible('GuideView')]).toEqual([[userId, userId, '', ''], false]);
  });
});

describe("the tutorial's finish pop-up", () => {
  const WAYS = ['playBtn', 'facebookBtn', 'appleBtn'];

  it('lets nobody in without the agreement', async () => {
    await startSignedIn({ phone: testPhone({ os: 'ios' }) });
    await openScreen(UIID.GuideTutorialFinishPopUp);
    // The box starts checked, so a single tap withdraws the agreement.
    await tapOn('agreeTog');
    for (const way of WAYS) tap(findNode(way));
    // Leaves time for a sign-in that should not have begun to show itself by a change of screen.
    await run(3);
    expect([openScreens(), isVisible('closeBtn')]).toEqual([['GuideTutorialFinishPopUp'], false]);
  });

  it.each(WAYS)('leads to the hall by %s', async (way) => {
    // The Apple button is active only on iOS, so all three ways are tried on such a phone.
    await start({ phone: testPhone({ os: 'ios' }) });
    await tapOn('oldPlayerBtn');
    await tapOn(way);
    await runUntil(() => openScreens().includes('Hall'));
    // Neither the match nor the pop-up may stay open under the hall.
    expect(openScreens().filter((name) => /Ludo|Tutorial/.test(name))).toEqual([]);
  });

  it('stays for another try when the sign-in is refused', async () => {
    const { controls } = await start();
    await tapOn('oldPlayerBtn');
    // Refuses the next request, whatever its path, and only that one, so the second tap can
    // succeed.
    controls.failPath('*', { code: 500, message: 'Busy', times: 1 });
    await tapOn('playBtn', 1);
    expect(openScreens()).toContain('GuideTutorialFinishPopUp');
    await tapOn('playBtn');
    await runUntil(() => openScreens().includes('Hall'));
  });
});
