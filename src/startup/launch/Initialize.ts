import { guard } from '@/engine';
import { ecs } from '@/framework/ecs/ecs';
import { UIID } from '@/model/UIID';
import { openVital } from '@/ui/vital/openVital';
import { Account } from '../account/Account';
import { checkDeviceAndToken, loadCommonResources } from '../loading/loadingSteps';
import { milestone } from '../milestone';

declare module '@/framework/ecs/smc' {
  interface StartupEntities {
    initialize: Pick<Initialize, 'account'>;
  }
}

/** Marks the entity whose device is known, so that loading may begin. */
export class InitResComp extends ecs.Comp {
  reset(): void {}
}
ecs.register('InitRes', InitResComp);

/** The first entity. It owns the account, and waits for the device's description. */
export class Initialize extends ecs.Entity {
  declare account: Account;

  override init(): void {
    this.account = ecs.getEntity(Account);
    this.addChild(this.account);
    milestone('APP_LAUNCH');
    guard(() => this.account.AccountModel.completeness().then(() => this.add(InitResComp)));
  }
}
ecs.register('Initialize', Initialize);

/** Opens the loading screen. As a system it runs in a frame's update, and so after `Main` has started. */
export class InitResSystem extends ecs.ComblockSystem {
  filter() {
    return ecs.allOf(InitResComp);
  }

  override entityEnter(): void {
    void openVital(UIID.Loading);
  }

  /** The way to the login screen with no loading screen in front. */
  async loadWithoutScreen(): Promise<void> {
    await loadCommonResources();
    checkDeviceAndToken();
  }
}
ecs.register('Initialize', InitResSystem);
