interface LocalFile {
  uri: string;
  name?: string;
  type?: string;
}

const isLocalFile = (value: unknown): value is LocalFile => value instanceof Object && 'uri' in value;

/** A phone's form takes a file by its address. Here the address also serves as the content. */
export class PhoneFormData extends FormData {
  override append(field: string, value: string | Blob | LocalFile, fileName?: string) {
    if (isLocalFile(value))
      super.append(field, new Blob([value.uri], { type: value.type }), fileName ?? value.name);
    else if (typeof value === 'object') super.append(field, value, fileName);
    else super.append(field, value);
  }
}
