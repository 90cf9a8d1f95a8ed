import type { ChooseChessReq } from '@/model/wire/ludo';

/** What the match asks of the scripted tutorial, which plays the server's part. */
export interface TutorialScript {
  ExecuteTutorial(): unknown;
  sendThrowDiceReq(): unknown;
  sendChooseChessReq(request: ChooseChessReq): unknown;
  showChooseChess(): unknown;
}

/** The guide engine says here which script, if any, is running. */
export const tutorialSlot: { running?: () => TutorialScript | undefined } = {};

export const runningTutorial = (): TutorialScript | undefined => tutorialSlot.running?.();
