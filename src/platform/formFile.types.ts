export type LocalFile = { uri: string; name: string; type?: string };

/** Adds a file of the device to a multipart form. */
export type AppendFile = (form: FormData, field: string, file: LocalFile) => Promise<void>;
