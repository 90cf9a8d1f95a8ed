/*
 * Asks a leaving player for reasons and posts them, whether the player goes or stays. Each row's
 * state is held in a list by index; the answers are built from that list and the text field at the
 * moment of sending. Leaving gives the post a short time and then ends the app, while staying
 * closes the dialog first and claims a reward from the reply.
 */
import { clock, director, EditBox, Label, type Node, Sprite } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { markToday } from '@/framework/storage/dayMarks';
import { veltro } from '@/framework/veltro';
import { ExternalLinks } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { ApiCode } from '@/net/api/Api';
import { Routing } from '@/net/api/Routing';
import { ask, replyIn } from '@/net/http/ask';
import { tellFailure } from '@/net/tellFailure';
import { visitCommunity } from '@/ui/hall/community';
import { claim } from '@/ui/rewards/claim';
import { optionPicture, RelatedNewExitGameDialog } from './NewExitGameDialog.layout';

/**
 * The values double as the numbers of the row pictures.
 */
enum OptionState {
  Unselected = 1,
  Selected = 2,
}

const DAY_MARK = 'NewExitGamePop';
/** How long the app stays up for the answers to reach the server. */
const PARTING_MS = 1500;

/** No player reaches it, since `ExitGame` took its place: it asks a player who is about to leave why. */
export class NewExitGameDialog extends RelatedNewExitGameDialog {
  itemTagList: OptionState[] = [];

  override initUI(): void {
    this.itemTagList = this.itemBgLayer.children.map(() => OptionState.Unselected);
  }

  override initEvent(on: boolean): void {
    for (const [index, row] of this.itemBgLayer.children.entries())
      this.wireTap(on, row, () => this.toggle(row, index));
    this.wireTaps(on, {
      cancelBtn: this.leave,
      useBtn: this.stay,
      closeBtn: this.stay,
      contactBtn: () => visitCommunity(ExternalLinks.Join, 'login_custombtn_click'),
    });
  }

  /** Options beyond the five rows are left out. */
  override async reload(isFirst = false): Promise<void> {
    const outcome = await veltro.http.postAsync(Routing.apis.listFeedbackOption);
    const { res } = outcome;
    if (!this.isValid) return;
    // A failure is told on the first load; on later reloads the texts already on show simply stay.
    if (res?.code !== ApiCode.Success) return isFirst ? tellFailure(replyIn(outcome)?.message) : undefined;
    // Nothing but a literal true shows the gift; a missing field hides it.
    this.rewardBg.active = Reflect.get(res, 'availableCoin') === true;
    for (const [index, row] of this.itemTxtLayer.children.entries()) {
      const [option, label] = [res.data?.options?.[index], row.getComponent(Label)];
      if (!option || !label) continue;
      // The row now carries the server's text, which the translating component could otherwise
      // replace.
      row.getComponent(LanguageLabel)?.destroy();
      label.string = option;
    }
  }

  override destroying(): void {
    markToday(DAY_MARK);
  }

  /**
   * Ticked rows go as indexes from 0, followed by the free text if there is some. Rows 2 and 4
   * ticked with the word slow give 1, 3 and input-slow.
   */
  private get answers(): string[] {
    const ticked = this.itemTagList.flatMap((state, index) => (state === OptionState.Selected ? [String(index)] : []));
    const words = this.otherEditBox.getComponent(EditBox)?.string;
    return words ? [...ticked, `input-${words}`] : ticked;
  }

  private toggle(row: Node, index: number): void {
    const state = this.itemTagList[index] === OptionState.Selected ? OptionState.Unselected : OptionState.Selected;
    this.itemTagList[index] = state;
    // The list is what gets sent; the picture and the tick just follow it.
    row.getOrAddComponent(Sprite).picture = optionPicture(state);
    for (const tick of row.children) tick.active = state === OptionState.Selected;
  }

  private async leave(): Promise<void> {
    markToday(DAY_MARK);
    // Covers the wait, which can last as long as the parting time.
    veltro.gui.waitOpen();
    const posted = veltro.http.postAsync(Routing.apis.feedback, { content: this.answers, stay: false });
    // Whichever comes first ends the wait: a reply after 800 ms ends it then, and a stalled
    // request ends it at 1500 ms.
    await Promise.race([posted, clock.wait(PARTING_MS)]);
    director.end();
  }

  private async stay(): Promise<void> {
    // Read before the dialog is removed, because the answers come from its text field.
    const content = this.answers;
    veltro.gui.remove(UIID.NewExitGame);
    // Of the rewards in the reply, the first alone is claimed.
    const thanks = ask(Routing.apis.feedback, { content, stay: true }).then((rewards) => rewards?.slice(0, 1));
    // The dialog is gone by now, so a failure passes silently.
    await claim(thanks).catch(() => undefined);
  }
}
