/*
 * Declares the card and the page of the people panel as prefabs and derives from each the base
 * class that its view extends. The views reach their nodes by the names given here, such as
 * defaultAvatar and container, so a name has to change on both sides together.
 */
import { group, prefab, scrollArea, tappable } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import type { CrusherRow } from '../CrushProxy';
import { cardParts, PORTRAIT_BOX } from '../cards/hostCard.layout';
import { CARD, CARD_PORTRAIT } from '../look/hostArt';
import { portraitSprite, silhouette } from '../look/lounge.layout';

const PAGE = { w: 720, h: 1120 };

const card = prefab(
  'CrushPeopleItem',
  { ...CARD, with: tappable({ zoomScale: 1.1 }) },
  ...cardParts(
    'translate_544',
    group(
      'Window',
      PORTRAIT_BOX,
      silhouette('defaultAvatar', CARD_PORTRAIT.size, { active: false }),
      portraitSprite('imgSpr', CARD_PORTRAIT.size),
    ),
  ),
);

const page = prefab(
  'CrushPeoplePage',
  PAGE,
  scrollArea('Cards', { ...PAGE, content: 'container', columns: 2, gap: 16, padding: 24 }),
);

export class RelatedCrushPeopleItem extends bindingOf(card)<CrusherRow['data']> {}

export class RelatedCrushPeoplePage extends bindingOf(page)<{ data: CrusherRow['data'][] }> {}
