import type { AccountChanges } from '@standins/server/controls/accountControls';
import { controlClient } from '@standins/server/controls/controlClient';
import {
  type Blueprint,
  Button,
  Component,
  hitTest,
  input,
  instantiate,
  type Node,
  type Prefab,
  type ViewClass,
} from '@/engine';
import { pendingLoads } from '@/engine/assets/pendingLoads';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import type { ApiPath, ReplyOf } from '@/net/api/Api';
import { netConfig } from '@/net/netConfig';
import { transports } from '@/net/transports';
import { signInQuietly } from '@/startup/testing/bareClient';
import { backdrop, FULL_SCREEN, group } from '@/ui/kit';
import { centreOf, findVisible } from '../handle/inspect';

const PATIENCE_SECONDS = 40;
const GLANCE_SECONDS = 0.05;

/** What a story works with: the running client, nothing open yet, and a stand-in server. */
export class Stage {
  /** The backdrop beneath all screens, as large as the screen. Widgets go here. */
  readonly node = instantiate(group('Stage', FULL_SCREEN, backdrop()));
  readonly server = controlClient(netConfig.http);
  /** Opens a screen and resolves with its node. */
  readonly open = veltro.gui.openAsync.bind(veltro.gui);
  private readonly timer = new Component();

  constructor(
    readonly language: string,
    root: Node,
  ) {
    root.insertChild(this.node, 0);
  }

  show(source: Blueprint | Prefab | ViewClass): Node {
    const node = instantiate(source);
    this.node.addChild(node);
    return node;
  }

  /** Starts every service and signs in with a fresh account, socket and all. Opens no screen; gives the user id. */
  async signIn(changes: AccountChanges = {}): Promise<string> {
    const { userId, token } = await this.server.createAccount(crypto.randomUUID(), changes);
    await signInQuietly(token);
    await this.until(() => ModelLocator.isConnectedServer);
    return userId;
  }

  /** Answers a path with this data, in this page alone, in place of the server. */
  reply<Path extends ApiPath>(path: Path, data: ReplyOf<Path>): void {
    const server = transports.http;
    const answer = { status: 200, body: JSON.stringify({ code: 200, message: '', data }) };
    transports.http = async (request) => (new URL(request.url).pathname.endsWith(path) ? answer : server(request));
  }

  /** Lets game time pass, and whatever is loading arrive. */
  async wait(seconds: number): Promise<void> {
    await new Promise((resolve) => this.timer.scheduleOnce(resolve, seconds));
    if (!pendingLoads()) return;
    await pendingLoads();
    await this.wait(GLANCE_SECONDS);
  }

  async until<T>(answer: () => T): Promise<NonNullable<T>> {
    for (let waited = 0; waited < PATIENCE_SECONDS; waited += GLANCE_SECONDS) {
      const value = answer();
      if (value) return value;
      await this.wait(GLANCE_SECONDS);
    }
    throw new Error(`The story waited in vain for ${answer}`);
  }

  /** Waits for a visible node. The path may skip levels. */
  find(path: string): Promise<Node> {
    return this.until(Object.assign(() => findVisible(path), { toString: () => `"${path}"` }));
  }

  async tap(path: string): Promise<void> {
    const node = await this.find(path);
    await this.wait(0.3);
    // Some buttons are off for a moment while they fade in, and none takes a tap before it has been seen.
    const place = await this.until(() => {
      const centre = centreOf(node);
      const hit = hitTest(centre);
      const isHit = hit && (hit.isWithin(node) || (node.isWithin(hit) && hit.parent !== veltro.gui.root));
      const isReady = isHit && input.mayTap(hit, centre) && (node.getComponent(Button)?.interactable ?? true);
      return isReady ? centre : null;
    });
    input.pointerDown(place);
    input.pointerUp(place);
    await this.wait(GLANCE_SECONDS);
  }
}
