import { veltro } from '@/framework/veltro';
import type { BaseReflection } from '@/ui/view/BaseReflection';

/** The price that was asked for last cannot be called off, so its pop-up stays until the server has answered, or is given up. */
export async function stayWhilePaying(popUp: BaseReflection): Promise<void> {
  popUp.waitMessage = true;
  await veltro.http.asked.latestTrade;
  popUp.waitMessage = false;
}
