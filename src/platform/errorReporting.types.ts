type Breadcrumb = { category: string; message: string; level: 'info' | 'error' };

type ErrorReportingOptions = {
  dsn: string | undefined;
  environment: string;
  release: string;
  dist: string;
  /** Errors whose message contains one of these strings are not sent. */
  ignoreErrors: string[];
};

/** Error reporting with one global scope: its user and extras are attached to later reports. */
export type ErrorReporting = {
  isReady(): boolean;
  init(options: ErrorReportingOptions): void;
  setUser(user: { id: string } | null): void;
  setExtra(key: string, value: string): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  capture(error: unknown): void;
};
