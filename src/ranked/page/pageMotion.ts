/** What moves on the ranked page. */
import { OPAQUE, setSubject, stopTweens, tween } from '@/engine';
import type { RelatedRankMatchPage } from './RankMatchPage.layout';

/**
 * Added to the angle in each round, so a turn ends where it began and the next goes on without a
 * jump.
 */
const FULL_TURN = -360;

export function breathe({ rmBg }: RelatedRankMatchPage): void {
  const slowly = { easing: 'sineInOut' } as const;
  const forEver = tween(rmBg).to(3, { scale: 0.98 }, slowly).to(3, { scale: 1.02 }, slowly).repeatForever();
  // The first stretch ends at 1.02, where each round of the loop ends too, so the loop takes over
  // without a jump.
  tween(rmBg).to(1.5, { scale: 1.02 }, { easing: 'sineIn' }).sequence(forEver).start();
}

/** The match button's two looks. */
export function showSearching(page: RelatedRankMatchPage, searching: boolean): void {
  const { matchBtn, startTxt, match, matching, wait, light } = page;
  setSubject(matchBtn.node, searching || startTxt.string);
  match.active = !searching;
  matching.active = searching;
  for (const node of [wait, light]) {
    // The repeating tweens below would otherwise run on after the search, and pile up when this is
    // called twice.
    stopTweens(node);
    node.opacity = 0;
  }
  if (!searching) return;
  tween(wait).to(0.5, { opacity: OPAQUE }).start();
  tween(wait).by(1, { angle: FULL_TURN }).repeatForever().start();
  tween(light).to(1, { opacity: OPAQUE }).to(1, { opacity: 0 }).repeatForever().start();
}

/** Pops the bubble of the streak bonus in and nudges it, towards `side` first. It takes no tap meanwhile. */
export function popStreakBubble(page: RelatedRankMatchPage, side: 1 | -1): void {
  const { extraWinStreak: bubble, extraWinStreakBtn } = page;
  // An earlier chain would otherwise go on, and end by enabling the button in the middle of this
  // one.
  stopTweens(bubble);
  extraWinStreakBtn.interactable = false;
  Object.assign(bubble, { opacity: 0, scale: 0.8, active: true });
  // Lasts 2.63 seconds, as the parallel pair takes its longer 0.6. With `side` 1 the bubble goes
  // to 40, back to -8 and -10, then home to 0.
  tween(bubble)
    .delay(0.3)
    .set({ x: 0 })
    .parallel(tween(bubble).to(0.2, { opacity: OPAQUE }), tween(bubble).to(0.6, { scale: 1 }, { easing: 'elasticOut' }))
    .delay(0.2)
    .to(0.08, { x: 40 * side })
    .to(0.35, { x: -8 * side }, { easing: 'quintOut' })
    .to(0.5, { x: -10 * side })
    .to(0.6, { x: 0 })
    .call(() => {
      extraWinStreakBtn.interactable = true;
    })
    .start();
}
