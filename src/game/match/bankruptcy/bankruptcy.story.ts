/*
 * Sets out the three bankruptcy dialogs for the gallery. The wait dialog gets a viewer who is not
 * bankrupt, since it would otherwise close after its first second.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { BaseReflection } from '@/ui/view/BaseReflection';

export default {
  async charge(stage) {
    await stage.signIn({ level: 12 });
    const dialog = await stage.open(UIID.LudoBankruptChargeDialog, { configId: 61001 });
    // The countdown stands still, however long the packs take to load.
    Object.defineProperty(dialog?.getComponent(BaseReflection), 'schedulesPaused', { value: true });
    // Ends only once a page of packs is there, so the dialog is seen filled.
    await stage.find('ShopGiftGradePage');
  },
  confirm: (stage) => stage.open(UIID.LudoBankruptDialog),
  wait: (stage) => stage.open(UIID.LudoBankruptWaitDialog, { playerView: { isSelfBankrupt: () => false } }),
} satisfies Stories;
