/** The old way, for pages that may not use the clipboard interface: select the text in a hidden field and copy it. */
function copyThroughField(text: string): boolean {
  const field = Object.assign(document.createElement('textarea'), { value: text, readOnly: true });
  field.style.cssText = 'position:fixed;left:-9999px;top:-9999px;opacity:0;pointer-events:none';
  document.body.append(field);
  try {
    field.focus();
    field.select();
    return document.execCommand('copy');
  } finally {
    field.remove();
  }
}

/** Copies a text in a browser; rejects when that fails. On a phone the host application does the copying. */
export async function clipboard(text: string): Promise<void> {
  if (globalThis.isSecureContext && navigator.clipboard) {
    try {
      return await navigator.clipboard.writeText(text);
    } catch (error) {
      console.warn('Clipboard API 失败，使用降级方案:', error);
    }
  }
  try {
    if (copyThroughField(text)) return;
  } catch (error) {
    console.error('[Error] clipboard', error);
    throw error;
  }
  throw new Error('The copy command failed');
}
