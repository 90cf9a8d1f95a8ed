import { UIID } from '@/model/UIID';

/** Ids are data, and are never taken back. These have no content. */
export const RESERVED: readonly UIID[] = [
  UIID.Netinstable,
  UIID.Demo,
  UIID.MainUI,
  UIID.MainUI_Switch,
  UIID.Pop1,
  UIID.Pop2,
  UIID.Dialog,
  UIID.SettlementNewer,
  UIID.SettlementOrdinary,
];
