import { LanguageEvent } from '@/framework/language/languages';
import { veltro } from '@/framework/veltro';
import { HttpRequest } from './http/HttpRequest';
import { NetManager } from './socket/NetManager';
import { useLanguage } from './useLanguage';

// Before any other listener, which may ask the server for words.
veltro.message.on(LanguageEvent.CHANGE, (_, code) => useLanguage(code));

/** Fills the framework's two network slots. Runs before anything else at launch. */
export function installNet(): void {
  veltro.http = new HttpRequest();
  veltro.tcp = NetManager.getInstance();
}
