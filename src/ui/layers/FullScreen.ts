import { Component, screen } from '@/engine';

/** Keeps its node as large as the screen, whatever its parent's size. */
export class FullScreen extends Component {
  override onEnable(): void {
    this.fit();
    screen.on('resize', this.fit, this);
  }

  override onDisable(): void {
    screen.offOwner(this);
  }

  private fit(): void {
    this.node.size = screen.size;
  }
}
