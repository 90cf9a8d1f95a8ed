import { Skeleton } from '@/engine';
import { veltro } from '../veltro';
import { LanguageData } from './LanguageData';
import { Localized } from './Localized';

/** Plays the skeleton named `dataID` from the folder of the language in force. */
export class LanguageSpine extends Localized {
  protected show(name: string): boolean {
    const skeleton = this.getComponent(Skeleton);
    if (!skeleton || !LanguageData.current) return false;
    skeleton.source = `${veltro.language.pack.spine}/${LanguageData.current}/${name}`;
    return true;
  }
}
