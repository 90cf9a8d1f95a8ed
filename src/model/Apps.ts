import { ApplicationFacade } from './hub/ApplicationFacade';

/** What start-up registers, each under its class's name with the first letter lowered. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Proxies {}

const capitalized = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

/**
 * The way to the facade and to every feature's proxy.
 * A proxy is null before start-up has registered it. No feature runs that early, so the type spares them the test.
 */
export const Apps = new Proxy({} as Readonly<Proxies & { facade: ApplicationFacade }>, {
  get(_, name) {
    const facade = ApplicationFacade.getInstance();
    return name === 'facade' ? facade : facade.retrieveProxy(capitalized(String(name)));
  },
});

// For the developer's console.
Object.assign(globalThis, { Apps });
