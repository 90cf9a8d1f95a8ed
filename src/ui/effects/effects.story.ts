/*
 * Puts the blur controller, the language sprite and the node figures on one gallery stage for
 * checking by eye. The four blurred pictures differ only in debug mode and position.
 */
import type { Stories } from '@tools/gallery/story';
import { BlurDebugMode, EFFECTS, Label, Material } from '@/engine';
import { LanguageSprite } from '@/framework/language/LanguageSprite';
import { kitPicture, label, link, picture, use } from '../kit';
import { NodeInfo } from '../nodes/NodeInfo';
import { BlurMaterialController } from './BlurMaterialController';

const { Normal, Unblurred, SourceColor, Forced } = BlurDebugMode;

export default {
  /** The blur's four modes, a picture that goes by the language, and the renderer's figures. */
  forDevelopers(stage) {
    for (const [index, debugModeValue] of [Normal, Unblurred, SourceColor, Forced].entries()) {
      const settings = { targetNode: link('Photo'), materialTemplate: new Material(EFFECTS.blur), debugModeValue };
      // Centres the row on x = 0: indexes 0 to 3 give -252, -84, 84 and 252, leaving 18 between
      // pictures 150 wide.
      const place = { x: 168 * index - 252, y: 360, size: 150 };
      stage.show(
        picture('Photo', { ...place, src: kitPicture('empty'), with: [use(BlurMaterialController, settings)] }),
      );
    }
    stage.show(picture('Localized', { y: 120, size: 128, with: [use(LanguageSprite, { dataID: 'guide-dialog' })] }));
    const figures = stage.show(label('Figures', { y: -160, w: 600, h: 260 }));
    // The figures describe the node that holds the label, or the label itself if it has no parent.
    figures.addComponent(NodeInfo, { labInfo: figures.getComponent(Label) }).SetNode(figures.parent ?? figures);
  },
} satisfies Stories;
