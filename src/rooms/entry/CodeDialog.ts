/*
 * Holds back a room code until it has its full length. Each change of the text switches the
 * confirm button on or off, and a tap on it goes to the subclass, which does its own reporting or
 * checks before it calls `join`.
 */
import type { Button, EditBox, Label, Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { succeeds } from '@/net/http/ask';
import { enterRoom } from '@/ui/match/enterRoom';
import { PopUp } from '@/ui/view/PopUp';
import { joinKnownRoom } from '../lookUpRoom';

/** Joining a room by its code, as both code dialogs do it. */
export abstract class CodeDialog extends PopUp<undefined> {
  declare readonly panel: Node;
  declare readonly codeIpt: EditBox;
  declare readonly confirmBtn: Button;

  protected abstract readonly codeLength: number;

  get iptTxt(): Label | null {
    return this.codeIpt.textLabel;
  }

  get placeholderTxt(): Label | null {
    return this.codeIpt.placeholderLabel;
  }

  /**
   * The length must match exactly: where `codeLength` is 6, five characters and seven both disable
   * the button.
   */
  private get hasWholeCode(): boolean {
    return this.codeIpt.string.length === this.codeLength;
  }

  override initUI(): void {
    this.checkCode();
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.codeIpt.node, 'text-changed', this.checkCode);
    this.wireTap(on, this.confirmBtn, this.onClickJoin);
  }

  protected abstract onClickJoin(): unknown;

  protected async join(): Promise<void> {
    if (!this.hasWholeCode) return;
    // A join that fails leaves the VIP screen where it is.
    if (await succeeds(enterRoom(this.node, joinKnownRoom(this.codeIpt.string)))) veltro.gui.remove(UIID.VIP);
  }

  private checkCode(): void {
    this.confirmBtn.interactable = this.hasWholeCode;
  }
}
