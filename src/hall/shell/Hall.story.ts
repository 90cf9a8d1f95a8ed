import type { Stories } from '@tools/gallery/story';
import { VM } from '@/framework/vm/VM';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { scriptedNet } from '@/net/testing/scriptedNet';

export default {
  async home(stage) {
    scriptedNet();
    VM.add(Monetary.Ins.money, 'MONEY');
    VM.add(
      Object.assign(ModelLocator.user, {
        nickname: 'Mira',
        level: 4,
        experience: 310,
        nextExp: 500,
        locally: 106002,
        gender: 2,
      }),
      'USER',
    );
    ModelLocator.defaultInitCfg.crushCfgInfo.crushViewOpen = true;
    Monetary.Ins.coin = 48200;
    await stage.open(UIID.Hall);
    await stage.find('quickBtn');
  },
} satisfies Stories;
