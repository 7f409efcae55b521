/**
 * What changes in a form when she chooses a photo ID type. The saved number and photo belong to the saved type, if any.
 * A number that she has typed before its type stays. So does a photo that she has just added, unless this is the saved type.
 */
export function chooseIdType<Field extends string>(
  photoIDType: string,
  form: Record<Field | 'photoIDType', string>,
  saved: Record<Field | 'photoIDType', string>,
  number: Field,
  photo: Field,
) {
  const isSavedType = photoIDType !== '' && photoIDType === saved.photoIDType;
  const known = isSavedType || saved.photoIDType === '' ? saved : undefined;
  const typedNumber = form.photoIDType === '' && form[number];
  const addedPhoto = !isSavedType && form[photo] !== saved[photo] && form[photo];
  return {
    photoIDType,
    [number]: typedNumber || known?.[number] || '',
    [photo]: addedPhoto || known?.[photo] || '',
  };
}
