import { Apps } from '@/model/Apps';
import { PromptRed } from '@/model/redDots/PromptRed';

/** For every sign-out: drops what the next account must not see of this one. */
export function forgetAccount(): void {
  Apps.httpProxy.forgetAccount();
  if (Apps.collectsProxy) Apps.collectsProxy.maps = {};
  PromptRed.Ins.reset();
}
