/** What ties the rooms together: the hub, the records that screens bind to, and the slots of the earlier rooms. */
import { VM } from '@/framework/vm/VM';
import { Apps } from '@/model/Apps';
import { TogVM } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { PromptRed } from '@/model/redDots/PromptRed';
import { netPorts } from '@/net/netPorts';
import { ChatUtility } from '@/social/chat/ChatUtility';
import { VeltroManager } from '@/social/friends/VeltroManager';
import { tips } from '@/ui/dialogs/tips';
import { promotions } from '@/ui/goldGet/promotions';
import { ModuleManager } from '@/ui/ModuleManager';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { showRewards } from '@/ui/rewards/showRewards';
import { ApplicationStartupCommand } from './ApplicationStartupCommand';

/**
 * A function rather than a constant, so the records are looked up when the wiring runs and not
 * when this module is imported. `unbindViewModels` takes its tags from here too, so a record added
 * here is also removed.
 */
const viewModels = () => ({
  [TogVM.MONEY]: Monetary.Ins.money,
  [TogVM.RED]: PromptRed.Ins.red,
  [TogVM.REDPOINT]: PromptRed.Ins.RedPoint,
  [TogVM.REDPOINTEXTEND]: PromptRed.Ins.RedPointExtend,
  [TogVM.REDSOCIAL]: PromptRed.Ins.RedSocial,
});

function fillSlots(): void {
  netPorts.popups = PopupSystem.Ins;
  netPorts.showRewards = showRewards;
  netPorts.tips = tips;
  // The lamp manager is looked up at each announcement, not when the slot is filled.
  netPorts.marquee = { updateLamp: (announcement) => ModuleManager.horseRaceLampMng.updateLamp(announcement) };
  // The poster's code is imported only when a promotion is shown, so the caller gets a promise.
  promotions.show = async (parent, data) =>
    parent.addReflex((await import('@/hall/posters/TipPageReflex')).TipPageReflex, { data });
  netPorts.chat = ChatUtility.Instance;
  netPorts.invitations = VeltroManager.Ins;
}

/**
 * Runs the startup command before announcing `APP_MAIN_INIT`, then binds the records and fills the
 * slots; the chat is initialised last, when its own slot is already filled.
 */
export function wireFeatures(): void {
  Apps.facade.startup(ApplicationStartupCommand);
  Apps.facade.sendNotification(Notices.Main.APP_MAIN_INIT);
  for (const [tag, record] of Object.entries(viewModels())) VM.add(record, tag);
  fillSlots();
  ChatUtility.Instance.Init();
}

/**
 * Undoes only the binding of the records; the slots and the facade stay as they are.
 */
export function unbindViewModels(): void {
  for (const tag of Object.keys(viewModels())) VM.remove(tag);
}
