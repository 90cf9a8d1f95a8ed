import type { TemplateItem } from './VirtualListTypes';

export interface Templates {
  readonly templateItems: ReadonlyMap<string, TemplateItem>;
  readonly defaultTemplateType: string;
}

/** A key that nobody registered is drawn from the default template. */
export function templateFor({ templateItems, defaultTemplateType }: Templates, type: string): TemplateItem | undefined {
  return templateItems.get(type) ?? templateItems.get(defaultTemplateType);
}
