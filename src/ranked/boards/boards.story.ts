/*
 * Sets the leaderboard screens up as named scenes for the gallery. Most scenes run through the
 * same chain: sign in with friends and scores, open the hub, tap a card, wait for the rows, then
 * make further taps. Others prepare a server reply or open a view directly with its parameters.
 * Whatever the server should know is set before the screen opens, because the screens ask for it
 * as they open.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { GuideGroupRank } from '@/ui/guides/featureGuides';
import { GuideController } from '@/ui/guides/GuideController';
import { rankOf } from '@/ui/ranks/ladder';
import { addView } from '@/ui/view/addView';
import { Rank } from './hub/Rank';
import { RankInfoViewReflex } from './info/RankInfoViewReflex';

const FRIENDS = ['9000001', '9000004', '9000008'];

/**
 * Scores are set for `rookie` and `rich` only. The `charm` board gets none, and the scene
 * `luxuryUnranked` rests on that.
 */
async function signIn(stage: Stage): Promise<void> {
  const userId = await stage.signIn({ level: 8, rank: rankOf(6, 1, 10) });
  await stage.server.makeFriends(userId, ...FRIENDS);
  await stage.server.setScore(userId, 'rookie', 120);
  await stage.server.setScore(userId, 'rich', 12_345);
}

async function openHub(stage: Stage): Promise<void> {
  await signIn(stage);
  await stage.open(UIID.Rank);
  // The luxury card stands last in the hub's column, and its avatar appears only once the answer
  // has come and the card is filled.
  await stage.find('RankCharm/AvatarView');
}

/**
 * `taps` are made in order after the first row is there, since they aim at nodes of the board and
 * not of the hub. The last wait lets the rows finish sliding in.
 */
async function openBoard(stage: Stage, card: string, ...taps: string[]): Promise<void> {
  await openHub(stage);
  await stage.tap(card);
  await stage.find('scrollViewT/RewardPUItem');
  for (const name of taps) await stage.tap(name);
  await stage.wait(0.6);
}

async function openLadder(stage: Stage): Promise<void> {
  await signIn(stage);
  await stage.open(UIID.RankMatchRank);
  await stage.find('RMRankItem');
}

export default {
  hub: openHub,
  // The overlay starts inactive and the hub itself only hides it, so the scene has to switch it
  // on.
  async lastWinner(stage) {
    await openHub(stage);
    const hub = (await stage.find('Rank')).getComponent(Rank);
    if (hub) hub.lastWinner.active = true;
  },
  risingStar: (stage) => openBoard(stage, 'rankRookieBtn'),
  ranking: (stage) => openBoard(stage, 'rankRankMatchBtn'),
  luxuryUnranked: (stage) => openBoard(stage, 'rankLuxuryBtn'),
  billionaireFriends: (stage) => openBoard(stage, 'rankBillionaireBtn', 'toggle1'),
  async emptySeatsAndLongNames(stage) {
    await stage.signIn();
    // Four times `<b>W</b>` makes a name of 32 characters that contains tags, which shows both how
    // long names fit and how markup in a name is drawn.
    const attr = { nickname: '<b>W</b>'.repeat(4), avatar: '', presetAvatar: 106003, frame: 102010 };
    // Place 1 is complete, while place 100 has neither score nor `attr`. Nobody holds places 2 and
    // 3, so their seats stay empty.
    const leaderboards = [
      { userId: 7, rank: 1, score: 2_000_000, attr },
      { userId: 8, rank: 100 },
    ];
    stage.reply('/leaderboard/globalRanks', { leaderboardId: 'rich', leaderboards });
    await stage.open(UIID.RankView, { leaderboardId: 'rich' });
    await stage.find('scrollViewT/RewardPUItem');
    await stage.wait(0.6);
  },
  // An empty list brings no rows, so this waits for `noScores`; waiting for a row as the other
  // scenes do would never end well.
  async nobodyYet(stage) {
    await stage.signIn();
    stage.reply('/leaderboard/globalRanks', { leaderboardId: 'rich', leaderboards: [] });
    await stage.open(UIID.RankView, { leaderboardId: 'rich' });
    await stage.find('noScores');
  },
  infoLuxury: (stage) => openBoard(stage, 'rankLuxuryBtn', 'infoBtn'),
  infoRisingStar: (stage) => openBoard(stage, 'rankRookieBtn', 'infoBtn'),
  // The ladder's info button has a name of its own, `info2Btn`, where the other boards use
  // `infoBtn`.
  infoRanking: (stage) => openBoard(stage, 'rankRankMatchBtn', 'info2Btn'),
  // Shows the info panel alone, without a board behind it, and switches on its fixed layout and
  // test button by hand.
  async infoFixedRows(stage) {
    await stage.signIn();
    const info = addView(stage.node, RankInfoViewReflex, { leaderboardId: 'rich' });
    for (const node of [info.panel.child('Layout'), info.testBtn.node]) if (node) node.active = true;
  },
  async guide(stage) {
    await openBoard(stage, 'rankBillionaireBtn');
    GuideController.Ins.checkGuideRank2(GuideGroupRank.RankGuide, true);
    await stage.find('guiderHLTxt');
  },
  async guideToBillionaire(stage) {
    await openHub(stage);
    GuideController.Ins.checkGuideRank2(GuideGroupRank.RankBillionaire, true);
    await stage.find('guiderHLTxt');
  },
  season: openLadder,
  async seasonFriendsForDevelopers(stage) {
    // The setting is written before the ladder opens, and the spread keeps the other settings as
    // they are.
    globalThis.ludoSettings = { ...globalThis.ludoSettings, DEVELOPER_CONTROLS: '1' };
    await openLadder(stage);
    await stage.tap('switchBtn');
    await stage.wait(0.5);
  },
  async placeNotice(stage) {
    // A climb from place 9 to place 5.
    await stage.open(UIID.RankUpdateNotify, { rankName: 'Rising Star', rankNo: 5, lastRankNo: 9 });
    await stage.wait(0.5);
  },
  result: (stage) => stage.open(UIID.RankResultNotify, { rank: 1, rewardProps: { 102010: 1 } }),
  resultWithoutReward: (stage) => stage.open(UIID.RankResultNotify, { rank: 7 }),
} satisfies Stories;
