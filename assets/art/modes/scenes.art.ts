/*
 * Draws each place in PLACES as a scene with rounded corners, named by its mode and its position
 * in the list, from 1.
 */
import { type ModeLook, SCENE, scenePicture } from '@/hall/modes/modeArt';
import { clip, rect, soft, svg } from '../lib';
import { landscape, PLACES } from './landscapes';

const { w, h } = SCENE;

export default Object.fromEntries(
  Object.entries(PLACES).flatMap(([look, places]) =>
    places.map((place, index) => [
      scenePicture(look as ModeLook, index + 1),
      { ...soft(svg(w, h, clip(rect(0, 0, w, h, 34, '#fff'), landscape(place, w, h))), 1.1), sheet: look },
    ]),
  ),
);
