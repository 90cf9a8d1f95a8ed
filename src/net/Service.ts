import { Component, type EditBox, type Label, type Node } from '@/engine';
import { netConfig } from './netConfig';

export interface ServiceParts {
  address: EditBox;
  dropdownButton: Node;
  dropdownLabel: Label;
  dropdownList: Node;
  confirmButton: Node;
}

/** Lets a developer type or pick the debug environment's host before launch. No shipped scene carries it. */
export class Service extends Component {
  parts?: ServiceParts;
  /** Starts the game, once the host is chosen. */
  launch?: () => void;

  override start(): void {
    if (!this.parts) return;
    const { address, dropdownButton, dropdownList, confirmButton } = this.parts;
    dropdownList.active = false;
    dropdownButton.on('click', () => {
      dropdownList.active = true;
    });
    confirmButton.on('click', () => {
      netConfig.useDebugHost(address.string);
      this.launch?.();
    });
  }

  onClickSelectDropdownList(host: string): void {
    if (!this.parts) return;
    this.parts.address.string = host;
    this.parts.dropdownLabel.string = host;
    this.parts.dropdownList.active = false;
  }
}
