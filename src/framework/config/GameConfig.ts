import { Logger } from '../log/Logger';
import { setting } from '../settings';

const ENVIRONMENTS = ['debug', 'local', 'test', 'production'] as const;

export type Environment = (typeof ENVIRONMENTS)[number];

export const environmentNamed = (name: unknown): Environment | undefined =>
  ENVIRONMENTS.find((known) => known === name);

/** Where a remote bundle is served. */
export interface RemoteBundle {
  server: string;
  name: string;
  version: string;
}

/** The file of one distribution channel, in assets/config/. */
export interface ChannelFile {
  config: {
    environment: Environment;
    channel: string;
    version: string;
    package: string;
    frameRate: number;
    localDataKey: string;
    localDataIv: string;
    giftRecordKey: string;
    httpServer: string;
    httpTimeout: number;
  };
  language?: { type?: string[] | null; path?: { json?: string | null; texture?: string | null } | null } | null;
  bundle?: Partial<RemoteBundle> & { enable?: boolean };
  extension: RemoteBundle;
}

/** The files ship with the client, so this only has to tell one of them from an error page or a torn download. */
function isChannelFile(json: unknown): json is ChannelFile {
  const config = (json as Partial<ChannelFile> | null)?.config;
  return typeof config?.localDataKey === 'string' && typeof config.localDataIv === 'string';
}

/** The read-only view of the channel's configuration, `veltro.config.game`. */
export class GameConfig {
  readonly data: Readonly<ChannelFile>;

  /** Throws when the JSON is no channel file. */
  constructor(json: unknown) {
    if (!isChannelFile(json)) throw new Error('The channel configuration is unreadable');
    this.data = Object.freeze(json);
    Logger.logConfig(this.toJSON(), '游戏配置');
  }

  /** `LUDO_ENVIRONMENT` points a build at another environment than its channel's. */
  get environment(): Environment {
    return environmentNamed(setting('ENVIRONMENT')) ?? this.data.config.environment;
  }

  get channel(): string {
    return this.data.config.channel;
  }

  get version(): string {
    return this.data.config.version;
  }

  get package(): string {
    return this.data.config.package;
  }

  get frameRate(): number {
    return this.data.config.frameRate;
  }

  get localDataKey(): string {
    return this.data.config.localDataKey;
  }

  get localDataIv(): string {
    return this.data.config.localDataIv;
  }

  /** The key and the vector that the link to a host's gift record shares with that page. */
  get giftRecordKey(): string {
    return this.data.config.giftRecordKey;
  }

  get httpServer(): string {
    return this.data.config.httpServer;
  }

  get httpTimeout(): number {
    return this.data.config.httpTimeout;
  }

  get language(): readonly string[] {
    return this.data.language?.type ?? ['zh'];
  }

  get languagePathJson(): string {
    return this.data.language?.path?.json || 'language/json';
  }

  get languagePathTexture(): string {
    return this.data.language?.path?.texture || 'language/texture';
  }

  get bundleEnable(): boolean | undefined {
    return this.data.bundle?.enable;
  }

  get bundleServer(): string | undefined {
    return this.data.bundle?.server;
  }

  get bundleName(): string | undefined {
    return this.data.bundle?.name;
  }

  get bundleVersion(): string | undefined {
    return this.data.bundle?.version;
  }

  /** The remote skin bundle. */
  get extension(): RemoteBundle {
    return this.data.extension;
  }

  /** What may be logged: everything but the keys. */
  toJSON(): object {
    const { localDataKey: _key, localDataIv: _iv, giftRecordKey: _giftKey, ...config } = this.data.config;
    return { ...this.data, config };
  }
}
