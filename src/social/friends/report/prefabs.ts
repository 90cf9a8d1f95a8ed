/*
 * Loads the report dialog's class when its prefab is asked for, and ties its screen id to its
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { ReportParams } from './ReportDialog.layout';

export default {
  'ui/listings/common/ReportDialog': async () => (await import('./ReportDialog')).ReportDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ReportDialog]: ReportParams | undefined;
  }
}
