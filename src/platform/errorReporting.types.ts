export type Breadcrumb = { category: string; message: string; level: 'info' | 'error' };

export type ErrorReportingOptions = {
  dsn: string | undefined;
  environment: string;
  release: string;
  dist: string;
  /** Reports whose message contains one of these texts stay on the device. */
  ignoreErrors: string[];
};

/** The error-reporting service: one scope whose user and extras go with every later report. */
export type ErrorReporting = {
  isReady(): boolean;
  init(options: ErrorReportingOptions): void;
  setUser(user: { id: string } | null): void;
  setExtra(key: string, value: string): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  capture(error: unknown): void;
};
