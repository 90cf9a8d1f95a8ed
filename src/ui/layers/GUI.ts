import { Component, DESIGN_SIZE, type Size, screen } from '@/engine';
import { veltro } from '@/framework/veltro';

/** Keeps the root of the layers as large as the screen, and records the sizes that the notch rule compares. */
export class GUI extends Component {
  readonly portraitDrz: Size = DESIGN_SIZE;
  readonly landscapeDrz: Size = { width: DESIGN_SIZE.height, height: DESIGN_SIZE.width };
  /** False when the window is wider than the design. */
  portrait = true;

  override onLoad(): void {
    this.fit();
    screen.on('resize', this.fit, this);
    veltro.log.logView(this.portraitDrz, '设计尺寸');
    veltro.log.logView(screen.windowSize, '屏幕尺寸');
  }

  override onDestroy(): void {
    screen.offOwner(this);
  }

  private fit(): void {
    veltro.config.designSize = DESIGN_SIZE;
    veltro.config.screenSize = screen.windowSize;
    this.portrait = screen.size.width <= DESIGN_SIZE.width;
    this.node.size = screen.size;
  }
}
