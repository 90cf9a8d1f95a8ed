export * from './VirtualListDataManager';
export * from './VirtualListNodeManager';
export * from './VirtualListPerformanceManager';
export * from './VirtualListTypes';
export * from './VirtualListUtils';
export * from './VirtualLog';
export * from './VirtualViewList';
