/*
 * Lays out a card of the grid from the shared card parts, adding a portrait that can be tapped and
 * three status badges.
 */
import { badge, prefab, type Tone, tapArea } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { cardParts, PORTRAIT_BOX } from '../cards/hostCard.layout';
import { CARD, CARD_PORTRAIT } from '../look/hostArt';
import { portraitSprite, silhouette } from '../look/lounge.layout';

/**
 * The badges start hidden. The digits in their names match `onlineStatus`: 1 online, 2 gaming, 3
 * offline.
 */
const status = <Name extends string, Caption extends string>(name: Name, caption: Caption, text: string, tone: Tone) =>
  badge(name, { caption, text, tone, y: 4, w: 140, h: 38, active: false });

const layout = prefab(
  'CrusherItem',
  CARD,
  ...cardParts(
    'translate_356',
    tapArea(
      'avatarBtn',
      PORTRAIT_BOX,
      silhouette('defaultAvatar', CARD_PORTRAIT.size),
      portraitSprite('imgSpr', CARD_PORTRAIT.size),
    ),
    status('state1', 'state1Txt', 'hosts_online', 'green'),
    status('state2', 'state2Txt', 'hosts_gaming', 'orange'),
    status('state3', 'state3Txt', 'hosts_offline', 'slate'),
  ),
);

export class RelatedCrusherItem extends itemOf(layout) {}
