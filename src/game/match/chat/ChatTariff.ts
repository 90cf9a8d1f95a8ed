import { GameMatchingType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';

/** What typing costs: nothing, except to a host once the free messages are used. */
export class ChatTariff {
  readonly isPaid = ModelLocator.gameType === GameMatchingType.Crush;
  readonly price = Number(ModelLocator.GameConfig?.chatPrice ?? 0);

  get freeLeft(): number {
    return Math.max(ModelLocator.chatTrialRemaining - ModelLocator.chatTrialUse, 0);
  }

  get costsGold(): boolean {
    return this.isPaid && this.freeLeft === 0;
  }

  /** Counts one message, and takes its gold ahead of the server. False, with the shop opened, when gold is short. */
  pay(): boolean {
    if (this.costsGold) {
      if (!Monetary.Ins.consumptionVerification(this.price, Money.Gold)) return false;
      Monetary.Ins.coin -= this.price;
    }
    ModelLocator.chatTrialUse++;
    return true;
  }
}
