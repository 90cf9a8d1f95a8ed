import { type Environment, environmentNamed } from '@/framework/config/GameConfig';
import { DEVELOPMENT_BUILD, setting } from '@/framework/settings';
import { EnvironmentType } from '@/model/EnumLocator';

/** `ip` is the scheme and host. Where it also carries a path, `port` is empty. */
export interface AddressEntry {
  ip: string;
  port: string;
}

interface Endpoint {
  scheme: 'http' | 'ws';
  productionPath: string;
  port: string;
  /** A whole address, which overrides host and port in every environment. */
  url: string;
}

function addressesOf({ scheme, productionPath, port, url }: Endpoint): Record<Environment, AddressEntry> {
  const entry = (ip: string, port: string) => (url ? { ip: url, port: '' } : { ip, port });
  const development = () => entry(`${scheme}://${setting('API_HOST', '127.0.0.1')}`, port);
  const productionHost = setting('PRODUCTION_HOST', DEVELOPMENT_BUILD ? '' : 'api.ludo.example');
  return {
    debug: development(),
    local: development(),
    test: development(),
    // A development build reaches a production server only when it is told which.
    production: productionHost ? entry(`${scheme}s://${productionHost}${productionPath}`, '') : development(),
  };
}

const join = ({ ip, port }: AddressEntry) => (port ? `${ip}:${port}` : ip);

/** Which server the client talks to. */
export class NetConfig {
  private current: Environment = EnvironmentType.test;

  readonly serverAddress = addressesOf({
    scheme: 'http',
    productionPath: '/match/',
    port: setting('API_PORT', '8106'),
    url: setting('API_URL'),
  });

  readonly webSocketAddress = addressesOf({
    scheme: 'ws',
    productionPath: '/ludo-server/',
    port: setting('SOCKET_PORT', '9999'),
    url: setting('SOCKET_URL'),
  });

  get environment(): Environment {
    return this.current;
  }

  /** Takes the channel file's word; one that names no environment changes nothing. */
  set environment(name: string | undefined) {
    const known = environmentNamed(name);
    if (known) this.current = known;
    else console.error(`Unknown environment "${name}"; staying in "${this.current}"`);
  }

  get http(): string {
    return join(this.serverAddress[this.current]);
  }

  get ws(): string {
    return join(this.webSocketAddress[this.current]);
  }

  /** Points the debug environment at another machine, on the same ports. */
  useDebugHost(host: string): void {
    this.serverAddress.debug.ip = `http://${host}`;
    this.webSocketAddress.debug.ip = `ws://${host}`;
  }
}

export const netConfig = new NetConfig();
