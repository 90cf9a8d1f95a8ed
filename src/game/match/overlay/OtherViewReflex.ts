/*
 * Lays out the overlay of a match and plays its two flashes. The view registers its mediator in
 * initUI, and from then on a notice leads through the mediator to one of the two methods, each of
 * which animates a node of the layout. The lucky flash has a sound as well.
 */
import { ParticleSystem } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { COLORS, fullScreen, group, kitPicture, label, picture, rays, use, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { OtherViewMediator } from './OtherViewMediator';
import { OverlayPicture } from './overlayArt';

/**
 * Both flashes start like this, so nothing covers the board before the first notice.
 */
const AWAY = { active: false, opacity: 0 };

const sparkles = use(ParticleSystem, { picture: kitPicture('sparkle'), colors: [COLORS.gold, COLORS.white] });

const layout = fullScreen(
  'OtherView',
  picture('surprisedMc', { src: OverlayPicture.surprised, motion: 'sway', ...AWAY }),
  group(
    'gameStartMc',
    AWAY,
    rays('Rays', { size: 760 }),
    picture('Ribbon', { src: OverlayPicture.startRibbon, y: 44 }),
    label('Words', { text: 'match_game_start', w: 470, size: 68, outline: 'orange', y: 4, motion: 'pulse' }),
  ),
  group(
    'node-watch',
    { w: 240, h: 56, pin: { bottom: 28 }, active: false },
    well('background', { pin: 'fill' }),
    label(
      'lab-desc',
      { text: 'match_watching', x: 22, w: 160 },
      picture('sp_watch', { src: kitPicture('glyph-video'), x: -108, size: 36 }),
    ),
  ),
  group('particle_finish', { active: false, with: [sparkles] }),
);

/**
 * Named nodes of the layout, such as surprisedMc, become typed fields here, so renaming one also
 * changes the field that the methods use.
 */
export class RelatedOtherView extends bindingOf(layout)<undefined> {}

/** What flashes over a match: its start, and the local player's luck. It takes no touches. */
export class OtherViewReflex extends RelatedOtherView {
  override initUI(): void {
    this.register(OtherViewMediator);
  }

  surprised(): void {
    veltro.audio.playEffect('audios/ludo_chance');
    Utils.Trick.showNodeFloatAnim(this.surprisedMc);
  }

  gameStart(): void {
    Utils.Trick.showNodeFloatAnim(this.gameStartMc);
  }
}
