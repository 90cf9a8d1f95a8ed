/*
 * Builds the group seat and the final seat, which differ only in the picture for an empty place.
 */
import { picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { racePicture } from '../look/raceArt';

/**
 * The node names are what the bound classes expose, so renaming one here changes their fields.
 */
const seat = (name: string, empty: string) =>
  prefab(
    name,
    { w: 124, h: 124 },
    picture('unseatNode', { src: racePicture(empty) }),
    picture('seatNode', { src: racePicture('seat-taken'), active: false }),
    picture('failedNode', { src: racePicture('seat-lost'), active: false }),
  );

export class RelatedRaceSeatJuniorHead extends bindingOf(seat('RaceSeatJuniorHead', 'seat-group')) {}
export class RelatedRaceSeatFinalHead extends bindingOf(seat('RaceSeatFinalHead', 'seat-final')) {}
