/*
 * Lays out an address field, a drop-down of known hosts and a start button, and hands them to a
 * `Service` component, which handles the choice. An optional `launch` callback is passed on to it
 * as well.
 */
import { Label } from '@/engine';
import { Service } from '@/net/Service';
import { backdrop, button, column, fullScreen, inputField, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/** This machine, and this machine as an Android emulator sees it. */
const KNOWN_HOSTS = ['127.0.0.1', '10.0.2.2'] as const;
const ROW = { w: 540, h: 84 };

/**
 * The prefix is part of the node's name only; the label shows the bare host.
 */
const hostButton = (host: string) => button(`Host ${host}`, { string: host, tone: 'violet', w: ROW.w - 32, h: 76 });

const layout = fullScreen(
  'ServiceChooser',
  backdrop(),
  inputField('addressIpt', { ...ROW, y: 260 }),
  button('dropdown', { ...ROW, string: KNOWN_HOSTS[0], tone: 'blue', y: 150 }),
  well('hostList', { w: ROW.w, h: 192 }, column('hosts', { gap: 8 }, ...KNOWN_HOSTS.map(hostButton))),
  button('confirm', { ...ROW, string: 'Start', tone: 'green', y: -160 }),
);

/** The face of the debug server chooser, for a developer to put in front of the launch. */
export class ServiceChooser extends bindingOf(layout)<{ launch?: () => void }> {
  override initUI({ launch }: { launch?: () => void } = {}): void {
    const { addressIpt: address, dropdown: dropdownButton, hostList: dropdownList, confirm: confirmButton } = this;
    const dropdownLabel = dropdownButton.getComponentInChildren(Label);
    if (!dropdownLabel) return;
    const parts = { address, dropdownButton, dropdownLabel, dropdownList, confirmButton };
    // Added only when the drop-down has a label, which the component needs as one of its parts.
    const service = this.node.addComponent(Service, { parts, launch });
    // The buttons were made from this same array, so equal indexes mean the same host.
    for (const [index, host] of KNOWN_HOSTS.entries())
      this.hosts.children[index]?.on('click', () => service.onClickSelectDropdownList(host));
  }
}
