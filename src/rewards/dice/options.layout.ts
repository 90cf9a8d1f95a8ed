import { badge, type Placement } from '@/ui/kit';
import { DiceBetType } from './DiceBetType';

/** The options from left to right, and how each looks. */
export const OPTIONS = [
  { bet: DiceBetType.Small, tone: 'blue', art: 'ui/gui/diceGame/small', text: 'translate_414' },
  { bet: DiceBetType.Seven, tone: 'orange', art: 'ui/gui/diceGame/seven', text: 'translate_415' },
  { bet: DiceBetType.Big, tone: 'green', art: 'ui/gui/diceGame/big', text: 'translate_416' },
] as const;

/** The badges `x2` and `x3` on one spot, of which one shows. */
export const factorBadges = (placement: Placement) =>
  [
    badge('x2', { string: '×2', tone: 'violet', w: 64, h: 46, type: { size: 30 }, ...placement }),
    badge('x3', { string: '×3', tone: 'red', w: 64, h: 46, type: { size: 30 }, ...placement }),
  ] as const;
