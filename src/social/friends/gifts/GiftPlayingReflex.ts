/*
 * Looks a gift up in the catalogue, flies it along a curve between two seats, plays its burst, and
 * tells the receiver's seat to show the icon. Scale and path act on the outer node and the spin on
 * the inner one, so the tweens do not compete. The node destroys itself at the end, also when the
 * gift is unknown or of a type not flown here.
 */
import { Skeleton, tween } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { GiftMotion } from '@/net/api/friends';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { controlPointOf, FLIGHT_SECONDS } from './flightPath';
import { type GiftFlightParams, RelatedGiftPlaying } from './GiftPlaying.layout';

/**
 * The type is a set of flags, and these are the four combinations of the two known ones. A gift
 * with a further flag is not flown and sends no icon notice.
 */
const FLOWN_TYPES = [0, GiftMotion.Spins, GiftMotion.BurstsInCentre, GiftMotion.Spins | GiftMotion.BurstsInCentre];

const SCALES = { near: 0.6, high: 1.2 };
const TWO_TURNS = -720;

/** One gift on its way from seat to seat. It bursts, has the receiver's seat show its icon, and removes itself. */
export class GiftPlayingReflex extends RelatedGiftPlaying {
  override async initUI({ id, tcs }: GiftFlightParams): Promise<void> {
    // A failed catalogue request counts as an unknown gift, so the node is still removed.
    const catalogue = await Apps.httpProxy.giftList().catch(() => undefined);
    // Ids may be numbers or strings, so 100008 and "100008" have to match.
    const gift = catalogue?.find((entry) => String(entry.id) === String(id));
    if (gift && FLOWN_TYPES.includes(gift.aniType)) {
      await this.fly(gift.aniType);
      // Sent after the flight and burst, so the icon does not appear before the gift has arrived.
      if (this.isValid) Apps.facade.sendNotification(Notices.Player.APP_PLAYER_GIFT_ICON, { cs: tcs, id });
    }
    this.node.destroy();
  }

  /** A gift whose animation is missing arrives unseen. */
  private async fly(aniType: number): Promise<void> {
    const data = await ResCtrl.Ins.getGiftDataAsync(this.params.id);
    if (!data || !this.isValid) return;
    const { giftMc, skeMc } = this;
    const skeleton = skeMc.getOrAddComponent(Skeleton);
    skeleton.skeletonData = data;
    void skeleton.play('idle', true);

    giftMc.scale = SCALES.near;
    tween(giftMc)
      .to(FLIGHT_SECONDS.rise, { scale: SCALES.high })
      .to(FLIGHT_SECONDS.fall, { scale: SCALES.near })
      .start();
    if (aniType & GiftMotion.Spins) tween(skeMc).to(FLIGHT_SECONDS.whole, { angle: TWO_TURNS }).start();
    await this.travel();
    // Back to the origin of this node after the curve has ended, so the burst plays there instead
    // of at the receiver's seat.
    if (aniType & GiftMotion.BurstsInCentre) giftMc.setPosition(0, 0);
    await skeleton.play('trigger');
  }

  private travel(): Promise<void> {
    const { giftMc, startPoint, middlePoint, endPoint } = this;
    startPoint.worldPosition = this.params.from;
    endPoint.worldPosition = this.params.target;
    // Worked out in local positions, because ends in line bend toward the origin, here this node's
    // own. Ends at (-300, -600) and (300, -600) give (100, -200).
    middlePoint.position = controlPointOf(startPoint.position, endPoint.position);
    giftMc.position = startPoint.position;
    // Read back as world positions after the three points are placed, since the mover is given
    // world coordinates.
    const [start, end, control] = [startPoint.worldPosition, endPoint.worldPosition, middlePoint.worldPosition];
    return Utils.Physics.__beSSeLMove(giftMc, start, end, control, FLIGHT_SECONDS.whole, 0, 'backInOut');
  }
}
