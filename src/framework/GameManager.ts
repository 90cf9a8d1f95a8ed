import { director, type Node } from '@/engine';

/** `veltro.game`: the layer of full-screen game scenes, and the speed of everything that frames drive. */
export class GameManager {
  constructor(readonly root: Node) {}

  setTimeScale(scale: number): void {
    director.timeScale = scale;
  }

  getTimeScale(): number {
    return director.timeScale;
  }
}
