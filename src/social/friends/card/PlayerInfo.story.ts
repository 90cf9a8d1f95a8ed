/*
 * Brings the player card into the states that the gallery shows: another player's card on its
 * three tabs or with the gift picker, the player's own card, and one still without data. The
 * stories of another player share openCard, which signs in, opens the card and waits for
 * addFriendBtn before it taps.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

const VIP_ROBOT = 9000002;

async function openCard(stage: Stage, ...taps: string[]): Promise<void> {
  await stage.signIn();
  await stage.open(UIID.PlayerInfoNew, { viewedUserId: VIP_ROBOT });
  await stage.find('addFriendBtn');
  for (const tap of taps) await stage.tap(tap);
  await stage.wait(0.3);
}

export default {
  rank: (stage) => openCard(stage),
  statistics: (stage) => openCard(stage, 'btnInfoStats', 'menuBtn', 'greateBtn'),
  gifts: (stage) => openCard(stage, 'btnInfoGift'),
  picker: (stage) => openCard(stage, 'giftBtn'),
  /** A host's own card, with every mark and the hint. */
  async own(stage) {
    // The wide letters show how the name label copes with a long name.
    const account = { nickname: 'WWWWWWWWWWWWWWWWWW', host: true, promoter: true, gender: 2, country: 'UK', exp: 900 };
    const card = await stage.open(UIID.PlayerInfoNew, { viewedUserId: Number(await stage.signIn(account)) });
    await stage.tap('btnInfoGift');
    await stage.find('giftRecordBtn');
    // Switches the hint on directly. If the card or the node is not found, the assignment lands on
    // a throwaway object and the story goes on without it.
    Object.assign(card?.search('guideQipao') ?? {}, { active: true });
  },
  async waiting(stage) {
    await stage.signIn();
    // Must be set before the card opens. The empty reply carries no block, so the card has nothing
    // to fill itself with.
    stage.reply('/user/profile/getUserInfoCard', {});
    await stage.open(UIID.PlayerInfoNew, { viewedUserId: VIP_ROBOT });
  },
} satisfies Stories;
