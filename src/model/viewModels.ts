/** The shared records that layouts bind to, by tag. */
import type { TogVM } from './EnumLocator';
import type { Monetary } from './Monetary';
import type { UserRecord } from './records/modelRecords';
import type { RedDotVMData } from './redDots/RedDotVMData';
import type { RedCounts, RedItems, RedMarks, RedUnread } from './redDots/records';

/**
 * Merges into the framework's own interface, so a tag used as a key there yields its record's
 * type. This adds types only: the records themselves have to be created and registered elsewhere.
 */
declare module '@/framework/vm/VM' {
  interface ViewModels {
    [TogVM.MONEY]: Monetary['money'];
    [TogVM.USER]: UserRecord;
    [TogVM.RED]: RedCounts;
    [TogVM.REDPASSES]: RedDotVMData['PassesRed'];
    [TogVM.REDPOINT]: RedMarks;
    [TogVM.REDPOINTEXTEND]: RedItems;
    [TogVM.REDSOCIAL]: RedUnread;
  }
}
