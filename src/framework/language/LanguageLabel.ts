import { TextGraphic } from '@/engine';
import { LanguageData } from './LanguageData';
import { Localized } from './Localized';

/** Shows the text of the key `dataID` on its node's label or rich text. */
export class LanguageLabel extends Localized {
  protected show(key: string): boolean {
    const host = this.getComponent(TextGraphic);
    if (host) host.string = LanguageData.getLangByID(key);
    return host !== null;
  }
}
