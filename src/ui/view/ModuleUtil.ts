/*
 * Lets a component that sits on a node serve as a component of an ECS entity too. Screens are
 * opened and removed through `veltro.gui`, while `addView` builds a node from a prefab and hangs
 * it under a given parent. Both ways meet in `attachView`.
 */
import type { Component, Node } from '@/engine';
import type { CompClass, IComp } from '@/framework/ecs/ECSComp';
import type { ECSEntity } from '@/framework/ecs/ECSEntity';
import { ViewUtil } from '@/framework/res/ViewUtil';
import { veltro } from '@/framework/veltro';
import type { ScreenArgs } from '@/model/screenParams';
import type { UIID } from '@/model/UIID';

type ViewComp = CompClass<IComp & Component>;

function attachView(entity: ECSEntity, type: ViewComp, node: Node): void {
  const view = node.getComponent(type);
  // Thrown before the entity is touched, so it never holds a missing view.
  if (!view) throw new Error(`"${node.name}" has no ${type.name}`);
  entity.add(view);
}

/** Makes a screen's view a component of an entity. */
export class ModuleUtil {
  static addViewUi<Id extends UIID>(entity: ECSEntity, type: ViewComp, id: Id, ...args: ScreenArgs<Id>): void {
    // Nothing is awaited here; a caller that must know whether the screen opened takes the async
    // form.
    void ModuleUtil.addViewUiAsync(entity, type, id, ...args);
  }

  /** Null when the screen does not open. */
  static async addViewUiAsync<Id extends UIID>(
    entity: ECSEntity,
    type: ViewComp,
    id: Id,
    ...args: ScreenArgs<Id>
  ): Promise<Node | null> {
    const node = await veltro.gui.openAsync(id, ...args);
    if (node) attachView(entity, type, node);
    return node;
  }

  /**
   * The entity gives up the view before its screen goes, and `destroy` applies to both steps.
   */
  static removeViewUi(entity: ECSEntity, type: ViewComp, id: UIID, destroy = true): void {
    entity.remove(type, destroy);
    veltro.gui.remove(id, destroy);
  }

  /** The prefab must be loaded. */
  static addView(entity: ECSEntity, type: ViewComp, parent: Node, prefabPath: string): void {
    const node = ViewUtil.createPrefabNode(prefabPath);
    attachView(entity, type, node);
    // Comes last, so the parent gains no child when the prefab lacks the component.
    parent.addChild(node);
  }
}
