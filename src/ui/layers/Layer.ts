import { Node } from '@/engine';
import { FullScreen } from './FullScreen';
import type { LayerType } from './types';

/** A node that covers the screen. */
export class Layer extends Node {
  constructor(type: LayerType) {
    super(type);
    this.addComponent(FullScreen);
  }
}
