import { Apps } from '@/model/Apps';
import { PromptRed } from '@/model/redDots/PromptRed';

/** A proxy that keeps something of the signed-in account. */
export interface AccountKeeper {
  forgetAccount(): void;
}

const isAccountKeeper = (proxy: object): proxy is AccountKeeper => 'forgetAccount' in proxy;

let signOuts = 0;

/** Call it before a request. What it gives tells afterwards whether the same account is still signed in. */
export function noteAccount(): () => boolean {
  const before = signOuts;
  return () => signOuts === before;
}

/**
 * For a request whose answer only the asking player may see, as that of a claim. It settles like the request, but never
 * after a sign-out: then nothing shows to the next player.
 */
export function whileSignedIn<T>(request: Promise<T>): Promise<T> {
  const isSameAccount = noteAccount();
  return new Promise((resolve, reject) => {
    request.then(
      (answer) => isSameAccount() && resolve(answer),
      (reason) => isSameAccount() && reject(reason),
    );
  });
}

/** For every sign-out: drops what the next account must not see of this one. */
export function forgetAccount(): void {
  signOuts++;
  for (const proxy of Apps.facade.allProxies()) if (isAccountKeeper(proxy)) proxy.forgetAccount();
  PromptRed.Ins.reset();
}
