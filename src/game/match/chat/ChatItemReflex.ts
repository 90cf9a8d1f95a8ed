/*
 * Fills one row of the chat's history from its record. The sender's id decides the side, the
 * colours and whether the report button shows. The heights are settled in a later step, once the
 * text has its size.
 */
import { Layout, OPAQUE, tween, Widget } from '@/engine';
import { shortName } from '@/framework/utils/StringUtil';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS } from '@/ui/kit';
import { BUBBLE_PADDING, RelatedChatItem } from './ChatItem.layout';
import { type ChatRecord, contentOf } from './messages';

const FADE_SECONDS = 0.2;
const LONGEST_NAME = 12;
const MARGINS = { avatar: 33, pointer: -26 };
const LEAST_HEIGHT = 110;
const LEAST_GAP = 20;

/** One typed message in the chat's history. The player's own stand on the right, in every language. */
export class ChatItemReflex extends RelatedChatItem {
  override initUI(record: ChatRecord): void {
    const { fromUserId: userId, fromUserAvatar: avatar, fromFrameId: frame, fromPresetAvatar: locally } = record;
    tween(this.node).to(FADE_SECONDS, { opacity: OPAQUE }).start();
    this.chatTxt.string = contentOf(record);
    this.nickTxt.string = shortName(record.fromUserName ?? '', LONGEST_NAME);
    this.takeSide(userId === ModelLocator.user.userId);
    // Run at once, this could read the text's height from before the new string.
    this.scheduleOnce(this.padToLeastHeight);
    showAvatar(this.avatarMc, { userId, avatar, frame, locally, interactive: true });
  }

  override initEvent(on: boolean): void {
    const { fromUserId: userId, fromUserName: nickname } = this.params;
    this.wireTaps(on, { warnBtn: () => veltro.gui.open(UIID.ReportDialog, { userId, nickname }) });
  }

  private takeSide(isOwn: boolean): void {
    // One margin is set and the other cleared, since the layout has already pinned these parts to
    // the left.
    const at = (margin: number) => (isOwn ? { left: null, right: margin } : { left: margin, right: null });
    Object.assign(this.avatarCont.getOrAddComponent(Widget), at(MARGINS.avatar));
    Object.assign(this.arrowMc.getOrAddComponent(Widget), at(MARGINS.pointer));
    this.arrowMc.scale_x = isOwn ? 1 : -1;
    this.warnBtn.node.active = !isOwn;
    for (const part of [this.chatCont, this.arrowMc]) part.color = isOwn ? COLORS.cream : COLORS.lilac;
  }

  private padToLeastHeight(): void {
    const spare = LEAST_HEIGHT - (this.chatTxt.node.h + BUBBLE_PADDING);
    // Short texts are centred in the least height: 50 high leaves 44, split into 22 and 22. With
    // 20 or less to spare, the fixed gaps of 20 and 1 apply.
    [this.fillingMc.h, this.buttonMc.h] = spare > LEAST_GAP ? [spare / 2, spare / 2] : [LEAST_GAP, 1];
    // The new heights move the bubble, so the row is laid out again at once.
    this.getComponent(Layout)?.updateLayout();
  }
}
