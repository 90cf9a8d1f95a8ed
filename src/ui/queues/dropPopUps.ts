import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { PopupSystem } from './PopupSystem';

/** Drops the pop-ups that wait, and with them those that a reward still flying in would ask for as it goes. */
export function dropPopUps(): void {
  veltro.gui.remove(UIID.RewardEffectPopUp);
  PopupSystem.Ins.abandonPopups();
}
