/** Which views the stories show, so that no screen goes without one. */
import { assets, director, Prefab } from '@/engine';
import { ALL_SCREENS } from '@/model/UIID';
import { PAGE_ADDRESSES } from '@/ui/hall/hallPages';
import { UIConfigData } from '@/ui/UIConfigData';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { RESERVED } from './reserved';

export function viewsOnShow(): string[] {
  const views = director.scene.getComponentsInChildren(BaseReflection).filter(({ node }) => node.activeInHierarchy);
  return [...new Set(views.map((view) => view.constructor.name))];
}

/** The screens and pages of the hall that have no prefab, or whose view is not among these. */
export async function screensBeyond(views: string[]): Promise<string[]> {
  const screens = ALL_SCREENS.filter((id) => !RESERVED.includes(id)).map((id) => UIConfigData[id].prefab);
  const unseen = [...screens, ...Object.values(PAGE_ADDRESSES)].map(async (address) => {
    const prefab = await assets.load(address, Prefab).catch(() => null);
    return prefab?.view && views.includes(prefab.view.name) ? [] : [address];
  });
  return (await Promise.all(unseen)).flat();
}
