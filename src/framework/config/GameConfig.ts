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
  declare readonly channel: string;
  declare readonly version: string;
  declare readonly package: string;
  declare readonly frameRate: number;
  declare readonly localDataKey: string;
  declare readonly localDataIv: string;
  /** The key and the vector that the link to a host's gift record shares with that page. */
  declare readonly giftRecordKey: string;
  declare readonly httpServer: string;
  declare readonly httpTimeout: number;
  readonly language: readonly string[];
  readonly languagePathJson: string;
  readonly languagePathTexture: string;
  readonly bundleEnable?: boolean;
  readonly bundleServer?: string;
  readonly bundleName?: string;
  readonly bundleVersion?: string;

  /** Throws when the JSON is no channel file. */
  constructor(json: unknown) {
    if (!isChannelFile(json)) throw new Error('The channel configuration is unreadable');
    this.data = Object.freeze(json);
    const { language, bundle } = json;
    const { environment: _, ...settings } = json.config;
    Object.assign(this, settings);
    this.language = language?.type ?? ['zh'];
    this.languagePathJson = language?.path?.json || 'language/json';
    this.languagePathTexture = language?.path?.texture || 'language/texture';
    this.bundleEnable = bundle?.enable;
    this.bundleServer = bundle?.server;
    this.bundleName = bundle?.name;
    this.bundleVersion = bundle?.version;
    Logger.logConfig(this.toJSON(), '游戏配置');
  }

  /** `LUDO_ENVIRONMENT` points a build at another environment than its channel's. */
  get environment(): Environment {
    return environmentNamed(setting('ENVIRONMENT')) ?? this.data.config.environment;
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
