import { API } from './Api';

type Paths = { readonly [Key in keyof typeof API]: (typeof API)[Key]['path'] };

/** The paths of the JSON API, by the keys that senders name them with. */
export class Routing {
  static readonly apis = Object.fromEntries(Object.entries(API).map(([key, { path }]) => [key, path])) as Paths;
}
