/*
 * Runs the report dialog: it shows the player it was opened for, keeps the character count in step
 * with the text, and sends that text on submit. Success and failure end alike, with one toast and
 * the dialog closing.
 */
import { veltro } from '@/framework/veltro';
import { Routing } from '@/net/api/Routing';
import { askQuietly } from '@/net/http/ask';
import { HttpEvent } from '@/net/http/HttpReturn';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { RelatedReportDialog } from './ReportDialog.layout';

/** Tells the operators about another player, in the reporter's own words. */
export class ReportDialog extends RelatedReportDialog {
  override initUI(): void {
    const { userId, nickname = '' } = this.params ?? {};
    showAvatar(this.avaMc, { userId });
    this.nicknameTxt.string = nickname;
    // No text has changed yet, so the first count, such as 0/120, is set by hand.
    this.showCount();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { acceptBtn: this.submit, rejectBtn: this.uiAniClose });
    this.wire(on, this.msgIpt.node, 'text-changed', this.showCount);
  }

  private showCount(): void {
    this.wordsTxt.string = `${this.msgIpt.string.length}/${this.msgIpt.maxLength}`;
  }

  private async submit(): Promise<void> {
    const reportContent = this.msgIpt.string;
    // Only an empty text is held back; spaces alone are sent.
    if (!reportContent) return;
    const respondent = this.params?.userId ?? '';
    // Both handlers return the toast's text, so a failed request still reaches the closing step. A
    // missing or empty message becomes `NO_NETWORK`.
    const outcome = await whileSignedIn(askQuietly(Routing.apis.Report, { respondent, reportContent })).then(
      () => 'report_sent',
      (message?: string) => message || HttpEvent.NO_NETWORK,
    );
    veltro.gui.toast(outcome, true);
    // By now the open dialog may be another one.
    if (this.isValid) this.uiAniClose();
  }
}
