import { General } from '../bridge/General';

/** Named events, which go to the host's analytics. The shared names are `FirebaseEventNames`. */
export class FirebaseAnalysis {
  static init(): void {
    console.log('Analysis init');
  }

  static analytics(eventName: string, data: object = {}): void {
    General.analytics(data, eventName);
  }
}
