/**
 * What the notices carry, by name. The rooms that own them add those that carry something:
 * `declare module '@/framework/mvc/Notification' { interface NoticePayloads { APP_X: { id: number } } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface NoticePayloads {}

/** Every notice, also those that carry nothing. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface NoticeNames {}

export type NoticeName = keyof NoticePayloads | keyof NoticeNames;
export type BodyOf<N extends NoticeName> = N extends keyof NoticePayloads ? NoticePayloads[N] : undefined;

/** What follows the name when a notice is sent: the body may be left out only where its type allows that. */
export type NoticeArgs<N extends NoticeName> =
  undefined extends BodyOf<N> ? [body?: BodyOf<N>, type?: string] : [body: BodyOf<N>, type?: string];

/** One notice on its way to the command and the mediators that hear it. */
export class Notification<N extends NoticeName = NoticeName> {
  constructor(
    readonly name: N,
    readonly body: BodyOf<N>,
    readonly type?: string,
  ) {}

  getName(): N {
    return this.name;
  }

  getBody(): BodyOf<N> {
    return this.body;
  }
}
