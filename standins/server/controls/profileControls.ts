import type { Server } from '../core/Server';
import { reports } from '../features/profile/reports';

export function profileControls(server: Server) {
  const { filed } = server.use(reports);
  return {
    /** What players have reported of one another, oldest first. */
    reports: () => structuredClone(filed),
  };
}
