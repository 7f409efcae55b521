/** Browsers have tools of their own. */
export const connectDebuggingTool = (_name: string) => undefined;
