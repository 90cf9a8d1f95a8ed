import { Money } from '@/model/EnumLocator';
import type { Tone } from '@/ui/kit';
import { BagCost } from './bagTerms';

export interface BagKind {
  title: string;
  tone: Tone;
  /** The currency of a draw. Without one, it costs an advertisement. */
  money?: Money;
  /** In the common folder. */
  costIcon: string;
  /** The bubble opens towards the middle of the page, with its tail over the card's button. */
  bubble: { x: number; tailAtRight: boolean };
  animation: string;
  /** The toast when no draw is left. */
  usedUp: string;
}

export const BAG_KINDS: Partial<Record<number, BagKind>> = {
  [BagCost.Advertisement]: {
    title: 'translate_320',
    tone: 'blue',
    costIcon: 'icon/icon-ad',
    bubble: { x: 220, tailAtRight: false },
    animation: 'Advertising-Egg',
    usedUp: 'translate_331',
  },
  [BagCost.Gold]: {
    title: 'translate_321',
    tone: 'orange',
    money: Money.Gold,
    costIcon: 'icon/icon-gold-0',
    bubble: { x: -37, tailAtRight: true },
    animation: 'Gold-Egg',
    usedUp: 'translate_332',
  },
  [BagCost.Diamonds]: {
    title: 'translate_322',
    tone: 'pink',
    money: Money.Diamond,
    costIcon: 'icon/icon-diamond-0',
    bubble: { x: -37, tailAtRight: true },
    animation: 'Diamond-Egg',
    usedUp: 'translate_333',
  },
};
