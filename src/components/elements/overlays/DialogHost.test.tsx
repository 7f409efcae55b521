import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showDialog } from '#/utils/dialogs';
import { DialogHost } from './DialogHost';

jest.useFakeTimers();

test('a dialog takes one answer, however many presses arrive while it fades out', () => {
  const [keep, remove] = [jest.fn(), jest.fn()];
  render(<DialogHost />);
  act(() =>
    showDialog('Delete this log?', '', [
      { text: 'Cancel', style: 'cancel', onPress: keep },
      { text: 'Delete', onPress: remove },
    ]),
  );
  for (const name of ['Delete', 'Delete', 'Cancel']) {
    fireEvent.press(screen.getByRole('button', { name }));
  }
  expect(remove).toHaveBeenCalledTimes(1);
  expect(keep).not.toHaveBeenCalled();
});
