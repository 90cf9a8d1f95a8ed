import { LevelLogger, LogLevel } from '../log/LevelLogger';
import { Facade } from '../mvc/Facade';
import { type EventMgr, IEventMgr } from './EventMgr';
import { type HttpEx, IHttp } from './HttpEx';
import { IOCContainer } from './IOCContainer';
import { IPlatformMgr, type PlatformManager } from './IPlatform';
import { IRes, type Res } from './Res';
import { IWSManager } from './WSBase';

/** The way to the services of the container: the small second layer beside `veltro`. */
export class Frame {
  static readonly ioc = IOCContainer.getInstance();
  /** A hub of its own, apart from the application's. */
  static readonly facade = new Facade();

  static get http(): HttpEx {
    return Frame.ioc.resolve(IHttp);
  }

  static get res(): Res {
    return Frame.ioc.resolve(IRes);
  }

  static get eventMgr(): EventMgr {
    return Frame.ioc.resolve(IEventMgr);
  }

  static get wsMgr(): object {
    return Frame.ioc.resolve(IWSManager);
  }

  static get platformMgr(): PlatformManager {
    return Frame.ioc.resolve(IPlatformMgr);
  }

  /** The platform manager must be bound by now. */
  static init(): void {
    Frame.platformMgr.init();
    LevelLogger.configure(true, LogLevel.DEBUG);
  }
}
