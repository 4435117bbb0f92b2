interface LocalFile {
  name: string;
  type: string;
  size: number;
  bytes(): Promise<Uint8Array>;
}

const isLocalFile = (value: object): value is LocalFile => 'bytes' in value && !(value instanceof Blob);

/** A phone's form takes a file that is read only when the form is sent. Here, the file's content is all zeros. */
export class PhoneFormData extends FormData {
  override append(field: string, value: string | Blob | LocalFile, fileName?: string) {
    if (typeof value === 'string') return super.append(field, value);
    if (!isLocalFile(value)) return super.append(field, value, fileName);
    super.append(field, new Blob([new Uint8Array(value.size)], { type: value.type }), value.name);
  }
}
