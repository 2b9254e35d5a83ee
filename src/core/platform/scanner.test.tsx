import { render } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { Scanner } from './scanner';

jest.mock('expo-camera', () => ({ CameraView: jest.fn(() => null) }));

test.each([
  ['6004405007620', '6004405007620'],
  ['0012345678905', '012345678905'],
  ['012345678905', '012345678905'],
])('only the first barcode counts: %s is read as %s', async (read, barcode) => {
  const onScanned = jest.fn();
  if (!Scanner) throw new Error('Phones have a camera');
  await render(<Scanner onScanned={onScanned} onFailed={() => {}} />);
  const { onBarcodeScanned } = jest.mocked(CameraView as unknown as jest.Mock).mock.lastCall?.[0] ?? {};
  for (const data of [read, '7']) onBarcodeScanned({ data });
  expect(onScanned.mock.calls).toEqual([[barcode]]);
});
