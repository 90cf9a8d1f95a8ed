/*
 * Shows the event, writes its description and plays the card's animation once, then closes without
 * any tap.
 */
import { Skeleton } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import type { Card } from '@/model/wire/ludo';
import { RelatedRoundEventCardDialog } from './cards.layout';
import { showEvent } from './showEvent';

const TURN_SPEED = 1.5;
const LONGEST_SECONDS = 2;

/** The card that a piece has landed on turns over, and goes by itself. */
export class RoundEventCardDialogReflex extends RelatedRoundEventCardDialog {
  override initUI({ eventId = 0, eventVariableValue }: Card): void {
    showEvent(this, eventId);
    const description = LanguageData.getLangByID(`round_event_desc_${eventId}`);
    // A missing or zero value leaves the description as it is, without filling in a number.
    this.descTxt.string = eventVariableValue ? Utils.Tool.stringFormat(description, eventVariableValue) : description;

    const brand = this.brand.getOrAddComponent(Skeleton);
    brand.timeScale = TURN_SPEED;
    brand.onComplete = () => this.closeScreen();
    void brand.play('animation');
    // Closes after 2 seconds even if the animation has not completed; otherwise `onComplete`
    // closes earlier.
    this.scheduleOnce(() => this.closeScreen(), LONGEST_SECONDS);
  }
}
