import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { isInNewcomerMatch } from '@/model/player/newcomerTable';
import type { BuddyVO } from '@/model/records/BuddyVO';
import { UIID } from '@/model/UIID';
import { INVITATION_LIFETIME } from '@/net/dispatch/socialMessages';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { isPlaying } from '@/ui/hall/rest';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { isOpen } from './answerRequest';

const LOOK_MS = 500;
const LOOKS = 4;

/** A match begins with its prize and its players, which a request would cover. */
const MATCH_START_SECONDS = 10;

function isMatchBeginning(): boolean {
  const { place } = veltro.gui;
  return place?.config.place === 'board' && place.secondsSeen < MATCH_START_SECONDS;
}

/** The player looks at how a match begins or ended, or at what the hall has to say. */
const isBusy = () => isMatchBeginning() || veltro.gui.isAt('result') || PopupSystem.Ins.IsOpeningPopup();

/** Waits until the player has been free for a moment, since the hall speaks soon after a match. */
async function isFree(): Promise<void> {
  for (let looks = 0; looks < LOOKS; looks++) {
    if (isPlaying() || PopupSystem.Ins.IsOpeningPopup()) looks = -1;
    await clock.wait(LOOK_MS);
  }
}

const isAtTheTable = (userId: string | undefined) =>
  !!userId && ModelLocator.seatInfoList.some((seat) => String(seat.userId) === String(userId));

export const asksFriendship = ({ type }: BuddyVO) => type === FriendInviteType.FRIEND_ASK;

const mayInterrupt = (record: BuddyVO) =>
  asksFriendship(record) || !veltro.gui.has(UIID.Ludo) || isAtTheTable(record.data.inviterUserId);

/**
 * Decides whether an arriving invitation is shown. During a match only the others at the table may interrupt, and nobody
 * during one on this phone, whose dice the card would hide.
 */
export class VeltroManager {
  static readonly Ins = new VeltroManager();

  /** What has come since the stack was asked for, and before it can hear. */
  private held: BuddyVO[] = [];

  invitingMsg(record: BuddyVO): void {
    const { gui } = veltro;
    if (!asksFriendship(record) && gui.has(UIID.LofRoom)) return;
    if (asksFriendship(record) && isBusy()) {
      void this.askLater(record);
    } else if (Apps.facade.hasMediator('InvitingMsgMediator')) {
      Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_INVITING_MESSAGE_IN, record);
    } else if (gui.has(UIID.InvitingMessageDialog) || gui.isWaiting(UIID.InvitingMessageDialog)) {
      this.held.push(record);
    } else if (mayInterrupt(record)) {
      if (asksFriendship(record) && isInNewcomerMatch())
        FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_friend_request);
      // What was held for a stack that never started is out of date.
      this.held = [];
      gui.open(UIID.InvitingMessageDialog, record, { unasked: true });
    }
  }

  /** For the stack, as it starts. */
  takeHeld(): BuddyVO[] {
    return this.held.splice(0);
  }

  /** Nobody asks for friendship over a moment that counts, nor over a pop-up. The request then has its full time. */
  async askLater(record: BuddyVO): Promise<void> {
    await whileSignedIn(isFree());
    if (!isOpen(record.data)) return;
    record.deadline = clock.now() + INVITATION_LIFETIME;
    this.invitingMsg(record);
  }
}
