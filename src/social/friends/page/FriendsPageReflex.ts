import { type ComponentClass, type Node, stopTweens, tween, Widget } from '@/engine';
import { Apps } from '@/model/Apps';
import { ChatType, type ConversationParams, PUBLIC_CHANNEL_ID } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import type { FriendsPageParams } from '@/ui/hall/hallPages';
import { FRIENDS_LIST, MORE_FRIENDS } from '@/ui/hall/wayfinding';
import { ModuleManager } from '@/ui/ModuleManager';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { ResManager, type ViewArgs } from '@/ui/res/ResManager';
import { claim } from '@/ui/rewards/claim';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { isInFront } from '@/ui/view/isInFront';
import { ChatUtility } from '../../chat/ChatUtility';
import type { MessageListParams } from '../../chat/messages/MessageList.layout';
import { MessageListReflex } from '../../chat/messages/MessageListReflex';
import { chooseConversation } from '../../chat/openConversation';
import { GLANCE_SECONDS } from '../../chat/room/ChatRoom';
import { FriendFbListReflex } from '../facebook/FriendFbListReflex';
import { FriendListReflex } from '../list/FriendListReflex';
import { MoreFriendReflex } from '../more/MoreFriendReflex';
import { CONTENT_TOP, RelatedFriendsPage, STRIP_HEIGHT } from './FriendsPage.layout';
import { FriendsPageMediator } from './FriendsPageMediator';
import { PageSwitch, type SwitchParams } from './pageSwitches';

const MARKERS = ['onPublicState', 'onMessageState', 'onFacebookState', 'onFriendState', 'onMoreState'] as const;
type Marker = (typeof MARKERS)[number];

const FRIENDS_TABS = {
  onFacebookState: FriendFbListReflex,
  onFriendState: FriendListReflex,
  onMoreState: MoreFriendReflex,
};

/** The values of `pageSub` that come with a conversation. */
const CONVERSATIONS = [1, 2];

const WOBBLE = { angles: [-10, 10, -10, 10, 0], seconds: 0.4, rest: 1.5 };

async function build<View extends BaseReflection>(view: ComponentClass<View>, ...args: ViewArgs<View>) {
  return (await ResManager.Ins.reflex(view, ...args))?.node ?? null;
}

function wobble(node: Node): void {
  stopTweens(node);
  const swings = tween(node);
  for (const angle of WOBBLE.angles) swings.to(WOBBLE.seconds / WOBBLE.angles.length, { angle });
  swings.delay(WOBBLE.rest).repeatForever().start();
}

const acknowledgeRedPoint = () => Apps.redProxy.redPointAck(PromptRed.Ins.RedPoint.friendPoint);

/** The hall's social page: the chat and the friends, each with its tabs, over one content area. */
export class FriendsPageReflex extends RelatedFriendsPage {
  cfg?: FriendsPageParams;

  /** Counts the choices, so that content that arrives after a newer one was chosen can tell. */
  private choice = 0;
  /** How often the marks had been read at the last glance. */
  private readings = PromptRed.Ins.readings;

  override initUI(cfg?: FriendsPageParams): void {
    this.register(FriendsPageMediator);
    this.cfg = cfg;
    this.openFirstTab(cfg);
    this.schedule(this.notifyUpdateRedPoint, GLANCE_SECONDS);
    acknowledgeRedPoint();
    ChatUtility.Instance.disableHallChatCd();
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_FRIEND_CHAT_ROOM);
  }

  override initEvent(on: boolean): void {
    // A tab gives no promise: the player may leave it and come back before its content is there.
    const unlessOn = (marker: Node, open: () => unknown) => () => {
      if (!marker.active) open.call(this);
    };
    this.wireTaps(on, {
      chatBtn: unlessOn(this.onChatState, this.openPublic),
      friendsBtn: unlessOn(this.onFriendsState, () => this.openFriends('onFriendState')),
      publicBtn: unlessOn(this.onPublicState, this.openPublic),
      messageBtn: unlessOn(this.onMessageState, this.openMessages),
      facebookBtn: unlessOn(this.onFacebookState, () => this.openFriends('onFacebookState')),
      friendBtn: unlessOn(this.onFriendState, () => this.openFriends('onFriendState')),
      moreBtn: unlessOn(this.onMoreState, () => this.openFriends('onMoreState')),
      goldReceiveBtn: this.receiveFreeGold,
    });
  }

  /** Offers the gold that friends have sent. The tabs see to themselves. */
  override async reload(): Promise<void> {
    const waiting = await Apps.friendsProxy.getAvailableFreeCoin().catch(() => undefined);
    if (!this.isValid || waiting === undefined) return;
    this.goldReceiveBtn.node.active = waiting > 0;
    if (waiting > 0) wobble(this.goldReceiveBtn.node);
  }

  /** The hall's menu calls the player again to the letters that they have left unread. */
  override destroying(): void {
    const { RedSocial } = PromptRed.Ins;
    RedSocial.social = RedSocial.chat;
  }

  notifySwitchPage(pageId: number, params?: SwitchParams): void {
    this.mark(undefined);
    if (pageId === PageSwitch.MessageList) this.openMessages(params && 'listType' in params ? params : undefined);
    if (pageId === PageSwitch.MoreFriends) this.openFriends('onMoreState');
    if (pageId === PageSwitch.Conversation && params && 'chatType' in params) this.openConversation(params);
  }

  /**
   * What arrives in the public chat while it can be seen has been read, and so has a request that comes to the friend
   * list. A conversation sees to its own. The hall's menu need not call a player who is here to their letters.
   */
  notifyUpdateRedPoint(): void {
    if (!isInFront(this.contMc)) return;
    if (this.onChatState.active && this.onPublicState.active) ChatUtility.Instance.clearRedPublic();
    const { readings, RedPoint, RedSocial } = PromptRed.Ins;
    const { remainTimes } = RedPoint.friendPoint;
    RedSocial.social = 0;
    // It may be gold, also if no more waits than before: something else can have gone.
    if (remainTimes > 0 && readings !== this.readings) void this.reload();
    this.readings = readings;
    if (remainTimes > 0 && this.onFriendState.active) acknowledgeRedPoint();
  }

  /** The hall goes on handing over a conversation's `pageSub`, but its `params` only the first time. */
  private openFirstTab({ pageSub, params }: Partial<FriendsPageParams> = {}): void {
    if (pageSub === MORE_FRIENDS) this.openFriends('onMoreState');
    else if (pageSub === FRIENDS_LIST) this.openFriends('onFriendState');
    else if (params && CONVERSATIONS.includes(pageSub ?? 0)) this.openConversation(params);
    else {
      void this.openPublic();
      FirebaseAnalysis.analytics('home_social');
    }
  }

  private async openPublic(): Promise<void> {
    this.turnTo('chat', 'onPublicState');
    ChatUtility.Instance.ChatRoomInfo = { ChatChannelID: PUBLIC_CHANNEL_ID, ChatType: ChatType.PublicChat };
    if (!(await this.place(ResCtrl.Ins.getChatRoomObjectAsync()))) return;
    this.showStrip(true);
    ModuleManager.horseRaceLampMng.checkShowLamp(this.lampNode);
  }

  private openConversation(conversation: ConversationParams): void {
    chooseConversation(conversation);
    this.turnTo('chat', 'onMessageState');
    void this.place(ResCtrl.Ins.getChatRoomObjectAsync());
  }

  private openMessages(params?: MessageListParams): void {
    this.turnTo('chat', 'onMessageState');
    this.showStrip(false);
    void this.place(build(MessageListReflex, params));
  }

  private openFriends(marker: keyof typeof FRIENDS_TABS): void {
    this.turnTo('friends', marker);
    this.showStrip(false);
    void this.place(build<BaseReflection>(FRIENDS_TABS[marker]));
  }

  /** Marks a title and one of its tabs, and empties the content area for it. */
  private turnTo(title: 'chat' | 'friends', marker: Marker): void {
    for (const node of [this.onChatState, this.chatTop]) node.active = title === 'chat';
    for (const node of [this.onFriendsState, this.friendTop]) node.active = title === 'friends';
    this.mark(marker);
    this.choice++;
    this.contMc.destroyAllChildren();
  }

  private mark(chosen: Marker | undefined): void {
    for (const marker of MARKERS) this[marker].active = marker === chosen;
  }

  /** Fills the content area, unless the player has moved on meanwhile. */
  private async place(loading: Promise<Node | null>): Promise<boolean> {
    const { choice } = this;
    const content = await loading;
    if (!content) return false;
    const isWanted = this.isValid && choice === this.choice;
    if (isWanted) this.contMc.addChild(content);
    else content.destroy();
    return isWanted;
  }

  private showStrip(shown: boolean): void {
    this.lampNode.active = shown;
    this.contMc.getOrAddComponent(Widget).top = CONTENT_TOP + (shown ? STRIP_HEIGHT : 0);
  }

  private async receiveFreeGold(): Promise<void> {
    if (!(await succeeds(claim(Apps.friendsProxy.receiveFreeCoin(), this)))) return;
    if (this.isValid) this.goldReceiveBtn.node.active = false;
    acknowledgeRedPoint();
  }
}
