/** What a dialog says and does. `Window` takes language keys; the other dialogs take finished texts. */
export interface PromptConfig<Answer extends unknown[] = []> {
  /** Shown by `Window` and `InputDialog` only. */
  title?: string;
  /** The message; in `InputDialog`, the placeholder. */
  content?: string;
  okWord?: string;
  cancelWord?: string;
  okFunc?: (...answer: Answer) => unknown;
  cancelFunc?: () => unknown;
  closeFunc?: () => unknown;
  /** Shows the cancel button of `Window` and `AcceptDialog`. */
  needCancel?: boolean;
  /** Hides the reject button of `GeneralDialog`. */
  hideCancel?: boolean;
  /** A tap beside `GeneralDialog` closes it without an answer. */
  vacancy?: boolean;
  /** To accept is to leave, so the green answer is the one that stays. For `GeneralDialog` and `AlertDialog`. */
  leaves?: boolean;
  /** `AlertDialog` shows this entrance's room card. */
  entranceId?: number | string;
}

export type InputPromptConfig = PromptConfig<[text: string]>;
