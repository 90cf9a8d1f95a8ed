/*
 * Connects the network layer to analytics and vibration, mostly by handing over existing functions
 * as they are; only the loss of a socket takes logic of its own.
 */
import { ModelLocator } from '@/model/ModelLocator';
import { isInNewcomerMatch } from '@/model/player/newcomerTable';
import type { PhonePort } from '@/net/netPorts';
import { FirebaseAnalysis } from './analytics/FirebaseAnalysis';
import { FirebaseEventNames } from './analytics/FirebaseEventNames';
import { TABizUtils } from './analytics/TABizUtils';
import { GamingNetWSCloseParam, GamingNetWSCloseType } from './analytics/TADefine';
import { General } from './bridge/General';

/** The phone's side of `netPorts.phone`. */
export const phonePort: PhonePort = {
  analytics: FirebaseAnalysis.analytics,
  vibrate: General.mobileVibrator,
  socketConnected: TABizUtils.websocketConnected,
  // The general reports go out for any loss. One in the newcomer's match adds its own two, so
  // Firebase then gets `NET_WS_CLOSE` followed by `newPlayer_net_ws_close`.
  socketLost({ code, reason }) {
    TABizUtils.websocketClose(code, reason);
    FirebaseAnalysis.analytics(FirebaseEventNames.NET_WS_CLOSE);
    if (!ModelLocator.isRegister || !isInNewcomerMatch()) return;
    FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_net_ws_close);
    TABizUtils.gamingNetWsClose(GamingNetWSCloseType.NewPlayer, GamingNetWSCloseParam.newPlayer);
  },
};
