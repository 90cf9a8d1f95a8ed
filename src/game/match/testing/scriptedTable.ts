import { onTestFinished, vi } from 'vitest';
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { AppModel, ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { run, startUi } from '@/ui/testing/startUi';
import { ScriptedMatch, type TableSetting } from './ScriptedMatch';

/** The screens that a match leads to. They have tests of their own. */
const NEIGHBOURS = [
  UIID.Hall,
  UIID.Schema,
  UIID.VIP,
  UIID.ShopQuick,
  UIID.SettlementDialog,
  UIID.SettlementRankMatch,
  UIID.SettlementRace,
  UIID.LudoGiveupDialog,
  UIID.LudoQuitNewPlayer,
  UIID.LudoBankruptChargeDialog,
  UIID.LudoBankruptWaitDialog,
  UIID.AlmsGoldRushPopup,
  UIID.NetOffDialog,
  UIID.ReconnectDialog,
  UIID.RoundEvent,
  UIID.RoundEventCard,
];

/** A fresh client with the match screen open. `prepare` runs just before the screen opens. */
export async function scriptedTable(
  table: TableSetting,
  prepare?: (match: ScriptedMatch) => unknown,
  language = 'en',
): Promise<ScriptedMatch> {
  clock.clearAll();
  Object.assign(ModelLocator, new AppModel());
  Reflect.set(PopupSystem, 'instance', undefined);
  await startUi({ language });
  usePlainScreens(...NEIGHBOURS);
  const match = new ScriptedMatch(table, run);
  prepare?.(match);
  return match.open();
}

/** Gives the sounds played since this call. */
export function hearSounds(): () => unknown[] {
  const spy = vi.spyOn(veltro.audio, 'playEffect');
  onTestFinished(() => spy.mockRestore());
  return () => spy.mock.calls.map(([sound]) => sound);
}
