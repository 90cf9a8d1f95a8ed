/*
 * Files players' reports of one another in the server's store, checking each before it is added,
 * and offers the list to other features.
 */
import { id, note } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import type { Server } from '../../core/Server';

export interface Report {
  reporter: string;
  respondent: string;
  reportContent: string;
  time: number;
}

const KEPT = 500;

/** Keeps what players last reported of one another. Nobody acts on it here. */
export function reports({ api, accounts, store, now }: Server) {
  const { filed } = store.section('reports', { filed: [] as Report[] });

  api.route('/user/profile/report', { respondent: id, reportContent: note }, ({ account, body }) => {
    if (accounts.get(body.respondent) === account) refuse('You cannot report yourself.');
    if (!body.reportContent.trim()) refuse('Please describe the issue.');
    filed.push({ reporter: account.userId, ...body, time: now() });
    // With 501 filed, the oldest goes. Below 500 the number to delete is negative, which splice
    // treats as zero. Working in place keeps the stored array and the offered one the same.
    filed.splice(0, filed.length - KEPT);
  });

  return { filed };
}
