/*
 * Puts the creation form on show for the gallery in three states, each reached by tapping through
 * the real screen after signing in.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';

/**
 * The kinds arrive after the screen has opened. A tap before `CurConfig` is set would find no kind
 * to step from and empty lists.
 */
async function form(stage: Stage, ...taps: string[]): Promise<void> {
  await stage.signIn({ props: { 101004: 2 } });
  await stage.open(UIID.RaceRoomCreate);
  await stage.until(() => Apps.raceRoomCreateProxy.CurConfig);
  for (const path of taps) await stage.tap(path);
}

export default {
  untouched: (stage) => form(stage),
  // Ends with both lists open, the time list after a choice was made in it.
  choosing: (stage) => form(stage, 'addBtn', 'rectTimeBtn', 'dropDownTime/Item_2', 'rectTimeBtn', 'rectTypeBtn'),
  forVips: (stage) => form(stage, 'addBtn', 'addBtn'),
} satisfies Stories;
