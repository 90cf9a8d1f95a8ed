import { OS } from '@/framework/utils/OS';
import { bridge } from './bridge';

const NOT_NATIVE = 'Not native platform';

const refusal = (error: string, details: object = {}) => JSON.stringify({ success: false, ...details, error });

/** The text that a method of the host answers, or the JSON text of why there is none. */
function answerOf(call: () => string | undefined, details?: object): string {
  if (!OS.os.native) return refusal(NOT_NATIVE, details);
  try {
    return call() ?? refusal('Method not available', details);
  } catch (error) {
    return refusal(`Method not exist or call failed: ${error}`, details);
  }
}

/** The Android host's methods that answer at once. They never throw. */
export class NativeAndroidUtils {
  static unzipFile(archivePath: string, targetDirectory: string): boolean {
    try {
      return bridge.methods.unzipFile?.(archivePath, targetDirectory) === true;
    } catch (error) {
      console.error('The host could not unzip', error);
      return false;
    }
  }

  static checkNetworkInfo(domain: string): string {
    return answerOf(() => bridge.methods.getFullDiagnosticReport?.(domain));
  }
}

/** The iOS host's network probes. Each answers with the JSON text of its findings. */
export class NativeIOSUtils {
  static dnsLookup(domain: string): string {
    return answerOf(() => bridge.methods['dnsLookup:']?.(domain), { domain, ips: [] });
  }

  static ping(host: string, count: number, timeout: number): string {
    const unreachable = { host, latency: -1, packetLoss: 100 };
    return answerOf(() => bridge.methods['ping:count:timeout:']?.(host, count, timeout), unreachable);
  }
}
