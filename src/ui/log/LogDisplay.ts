/*
 * Replaces three console methods while the display is loaded, so that what is logged also reaches
 * a label. A call passes through the original method, a level check and a bounded list of lines;
 * the label is then written in a requested layout pass and scrolled to its end. Destroying the
 * node, as the close button does, puts the console methods back.
 */
import { Component, clock, director, escapeMarkup, RichText, ScrollView } from '@/engine';
import { asLogText } from '@/framework/log/LevelLogger';
import { preciseTime } from '@/framework/time/clockFields';
import { layout } from './LogDisplay.layout';

const CHANNELS = [
  { name: 'log', word: 'INFO', level: 1 },
  { name: 'warn', word: 'WARN', level: 2 },
  { name: 'error', word: 'ERROR', level: 3 },
] as const;

type Channel = (typeof CHANNELS)[number];

/**
 * Taken off the label's wrapping width: a scroll area 720 wide wraps its text at 700.
 */
const SIDE_MARGINS = 20;
const SCROLL_SECONDS = 0.1;

/** Mirrors the console onto the screen, for phones that have no inspector. */
export class LogDisplay extends Component {
  static readonly layout = layout;

  logLabel: RichText | null = null;
  scrollView: ScrollView | null = null;
  maxLines = 100;
  autoScroll = true;
  /** The least level shown: 1 plain, 2 warnings, 3 errors. */
  logLevel = 0;

  private logEntries: string[] = [];
  private readonly restorers: (() => void)[] = [];

  override onLoad(): void {
    // A label or scroll view that was assigned beforehand is kept; the search fills in a missing
    // one.
    this.logLabel ??= this.node.getComponentInChildren(RichText);
    this.scrollView ??= this.node.getComponentInChildren(ScrollView);
    if (this.logLabel && this.scrollView) this.logLabel.maxWidth = this.scrollView.node.w - SIDE_MARGINS;
    this.node.child('ClearButton')?.on('touch-end', this.clearLogs, this);
    this.node.child('CloseButton')?.on('click', this.onClickClose, this);
    for (const channel of CHANNELS) this.capture(channel);
  }

  override onDestroy(): void {
    // Without this the console would go on calling into a destroyed component.
    for (const restore of this.restorers) restore();
  }

  log(...parts: unknown[]): void {
    // Goes through the console, so the line appears there as well and comes back through the
    // captured method.
    console.log(...parts);
  }

  warn(...parts: unknown[]): void {
    console.warn(...parts);
  }

  error(...parts: unknown[]): void {
    console.error(...parts);
  }

  setLogLevel(level: number): void {
    this.logLevel = level;
  }

  clearLogs(): void {
    this.show([]);
    this.scrollView?.scrollToTop();
  }

  onClickClose(): void {
    this.node.destroy();
  }

  private capture({ name, word, level }: Channel): void {
    // Saved before the replacement, both to pass calls on and to be put back later.
    const write = console[name];
    this.restorers.push(() => {
      console[name] = write;
    });
    console[name] = (...parts: unknown[]) => {
      // The original runs first and gets the untouched parts, even for a line below the level
      // shown here.
      write.apply(console, parts);
      if (level >= this.logLevel)
        this.add(`[${preciseTime(clock.date())}] [${word}] ${parts.map(asLogText).join(' ')}`);
    };
  }

  private add(line: string): void {
    // Drops the oldest lines: at 100, the 101st pushes out the first. Keep maxLines at 1 or more,
    // since a slice from -0 returns the whole list.
    this.show([...this.logEntries, line].slice(-this.maxLines));
  }

  /** Setting a hundred lines is slow, so a burst of them is set once. */
  private show(lines: string[]): void {
    this.logEntries = lines;
    director.requestLayout(this.write);
  }

  /** The console carries replies, nicknames and chat, none of which may become markup. */
  private readonly write = (): void => {
    // The requested pass may come after the node has been destroyed.
    if (!this.logLabel?.isValid) return;
    this.logLabel.string = escapeMarkup(this.logEntries.join('\n'));
    if (this.autoScroll) this.scheduleOnce(this.scrollToEnd);
  };

  private scrollToEnd(): void {
    this.scrollView?.scrollToBottom(SCROLL_SECONDS);
  }
}
