/*
 * Ties prefab paths to loaders for their view classes, and types the parameters of two screens.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { SchemaParams } from './entrances';

/**
 * Each class is imported when its loader runs, not when this table is read.
 */
export default {
  'ui/listings/hall/SchemaView': async () => (await import('./SchemaView')).SchemaView,
  'ui/listings/hall/SchemaPage': async () => (await import('./SchemaPageReflex')).SchemaPageReflex,
  'ui/listings/common/MatchTipDialog': async () => (await import('./MatchTipDialog')).MatchTipDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Schema]: SchemaParams | undefined;
    [UIID.MatchTipDialog]: undefined;
  }
}
