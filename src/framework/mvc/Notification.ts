/**
 * Every notice name with the type of its body (`undefined` for none). The rooms that own notices add them:
 * `declare module '@/framework/mvc/Notification' { interface NoticePayloads { APP_X: { id: number } } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface NoticePayloads {}

export type NoticeName = keyof NoticePayloads;

/** What follows the name when a notice is sent: the body may be left out only where its type allows that. */
export type NoticeArgs<N extends NoticeName> = undefined extends NoticePayloads[N]
  ? [body?: NoticePayloads[N], type?: string]
  : [body: NoticePayloads[N], type?: string];

/** One notice on its way to the command and the mediators that hear it. */
export class Notification<N extends NoticeName = NoticeName> {
  constructor(
    readonly name: N,
    readonly body: NoticePayloads[N],
    readonly type?: string,
  ) {}

  getName(): N {
    return this.name;
  }

  getBody(): NoticePayloads[N] {
    return this.body;
  }
}
