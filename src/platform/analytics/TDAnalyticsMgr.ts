import { director } from '@/engine';
import { Injectable, IOCContainer, token } from '@/framework/frame/IOCContainer';
import { setting } from '@/framework/settings';
import { OS } from '@/framework/utils/OS';
import { AnalyticsClient } from './AnalyticsClient';

const BATCH_SIZE = 8;
const BATCH_INTERVAL = 8000;

/** Tracked events, which go to the analytics service. Without an endpoint nothing is sent. */
export class TDAnalyticsMgr {
  /** A browser sends no events. */
  readonly OnlyNativeRecord = true;

  private client?: AnalyticsClient;
  private accountId?: string;
  private superProperties = {};

  init(): void {
    const endpoint = setting('ANALYTICS_URL');
    if (!endpoint || this.client) return;
    const appId = setting('ANALYTICS_APP_ID');
    this.client = new AnalyticsClient({ appId, endpoint, batchSize: BATCH_SIZE, batchInterval: BATCH_INTERVAL });
    this.track('auto_launch');
    director.on('show', () => this.track('auto_show'));
    director.on('hide', () => {
      this.track('auto_hide');
      // The app may not come back.
      this.client?.flush();
    });
  }

  login(accountId: string): void {
    this.accountId = accountId;
  }

  logout(): void {
    this.accountId = undefined;
  }

  /** Adds to the properties that go with every later event. */
  setSuperProperties(properties: object): void {
    this.superProperties = { ...this.superProperties, ...properties };
  }

  setUserProperty(key: string, value: unknown): void {
    this.recorder?.add({ type: 'user_set', accountId: this.accountId, properties: { [key]: value } });
  }

  track(eventName: string, properties: object = {}): void {
    this.record('track', eventName, properties);
  }

  /** The service keeps only the first of these for each player. */
  trackFirst(eventName: string, properties: object = {}): void {
    this.record('track_first', eventName, properties);
  }

  private get recorder(): AnalyticsClient | undefined {
    return this.OnlyNativeRecord && !OS.os.native ? undefined : this.client;
  }

  private record(type: 'track' | 'track_first', event: string, properties: object): void {
    this.recorder?.add({
      type,
      event,
      accountId: this.accountId,
      properties: { ...this.superProperties, ...properties },
    });
  }
}

export const ITDAnalyticsMgr = token<TDAnalyticsMgr>('ITDAnalyticsMgr');
Injectable(ITDAnalyticsMgr)(TDAnalyticsMgr);

/** The app's one tracker. */
export const tracker = () => IOCContainer.getInstance().resolve(ITDAnalyticsMgr);
