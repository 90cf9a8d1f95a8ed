import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Routing } from '@/net/api/Routing';
import { askQuietly, toldIfUnanswered, withText } from '@/net/http/ask';

/** The battle pass's two requests, `Apps.passesHttpProxy`. A refusal rejects and shows nothing. */
export class PassesHttpProxy extends BaseProxy {
  /** The last record that the server gave. */
  passesData: unknown;

  async getPassesInfo(): Promise<unknown> {
    this.passesData = await askQuietly(Routing.apis.GetPassesInfo, undefined, withText);
    return this.passesData;
  }

  getPassesRewards(): Promise<unknown> {
    return askQuietly(Routing.apis.GetPassesRewards, {}, toldIfUnanswered(withText));
  }
}
