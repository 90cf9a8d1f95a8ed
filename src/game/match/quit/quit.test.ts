/*
 * Checks both quit dialogs through the real screen machinery: each test opens a dialog by its id,
 * moves time on by hand and reads texts and open screens back. The UI is started anew before each
 * test, so no dialog or countdown is carried over.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { RewardType } from '@/ui/rewards/RewardType';
import { findNode, openScreen, openScreens, run, startUi, step, tap, tapOn, textOf } from '@/ui/testing/startUi';

beforeEach(() => startUi());

describe('the give-up dialog', () => {
  it('follows the loss frame by frame, and lets the player stay at once', async () => {
    const heard = hearNotices();
    const getGiveUpLostCoin = vi.fn(() => 300);
    await openScreen(UIID.LudoGiveupDialog, { lost: 300, game: { getGiveUpLostCoin } });
    // Changed after opening, so 1200 can appear only if the dialog asks the game again instead of
    // keeping the 300 it was given.
    getGiveUpLostCoin.mockReturnValue(1200);
    step();
    expect(textOf('contentRtx')).toMatch(
      /^If you quit the game now, you will lose\s+1200\s+Do you still want to give up\?$/,
    );
    await tapOn('confirmBtn');
    expect(openScreens()).toEqual([]);
    // Staying must not send the notice with which giving up leaves the room.
    expect(heard).not.toContainEqual([Notices.Ludo.APP_LUDO_QUIT_ROOM]);
  });

  it('has the way out on the right in Urdu', async () => {
    await startUi({ language: 'ur' });
    await openScreen(UIID.LudoGiveupDialog, { game: { getGiveUpLostCoin: () => 0 } });
    expect(findNode('cancelBtn').x).toBeGreaterThan(findNode('confirmBtn').x);
  });
});

describe("the newcomer's quit dialog", () => {
  async function open() {
    const params = {
      rewards: [{ rewardType: RewardType.Gold, reward: 500 }],
      continueFunc: vi.fn(),
      quitFunc: vi.fn(),
    };
    await openScreen(UIID.LudoQuitNewPlayer, params);
    return params;
  }

  it('shows the reward without its amount, and unlocks Quit after 10 s', async () => {
    const { quitFunc } = await open();
    // The second text is the reward cell's: it stays empty although the amount is 500. The space
    // in the caption is a no-break one.
    expect([textOf('quitBtn'), textOf('RewardPUItem')]).toEqual(['Quit\u00a0(10s)', '']);
    await run(9.4);
    // One second is left, so this tap must be swallowed: the count of `quitFunc` below stays at 0.
    tap(findNode('quitBtn'));
    expect([textOf('quitBtn'), quitFunc.mock.calls.length]).toEqual(['Quit\u00a0(1s)', 0]);
    await run(0.5);
    expect(textOf('quitBtn')).toBe('Quit');
    await tapOn('quitBtn');
    expect([quitFunc.mock.calls.length, openScreens()]).toEqual([1, []]);
  });

  // The number is how often `continueFunc` must have run: closing by the corner button does not
  // count as choosing to play on.
  it.each([
    ['continueBtn', 1],
    ['closeBtn', 0],
  ])('closes at once by %s', async (button, continued) => {
    const { continueFunc } = await open();
    await tapOn(button);
    expect([continueFunc.mock.calls.length, openScreens()]).toEqual([continued, []]);
  });
});
