import { Sprite } from '@/engine';
import { veltro } from '../veltro';
import { LanguageData } from './LanguageData';
import { Localized } from './Localized';

/** Shows the picture named `dataID` from the folder of the language in force. */
export class LanguageSprite extends Localized {
  protected show(name: string): boolean {
    const sprite = this.getComponent(Sprite);
    if (!sprite || !LanguageData.current) return false;
    sprite.picture = `${veltro.language.pack.texture}/${LanguageData.current}/${name}`;
    return true;
  }
}
