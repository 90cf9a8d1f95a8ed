import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import { mirror } from '@/ui/kit';
import { type EventParams, RelatedRoundEventCardDetailsDialog } from './cards.layout';
import { showEvent } from './showEvent';

/** What an event does, with the range of its value. */
export class RoundEventCardDetailsDialog extends RelatedRoundEventCardDetailsDialog {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
    this.descTxt.node.getOrAddComponent(LanguageLabel).dataID = `round_event_fix_desc_${eventId}`;
    mirror(veltro.language.current, this.closeBtn);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.uiAniClose, shade: this.uiAniClose });
  }
}
