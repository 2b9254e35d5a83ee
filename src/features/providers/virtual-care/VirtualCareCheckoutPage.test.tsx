import { act, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { saveRating } from '../../../clients/virtual-care/bookings';
import { Nav } from '../../../core/Nav';
import { stringToBase64 } from '../../../core/utils';
import { names, open } from '../../../forms/flow/__mocks__/pages';
import { type Flow, FlowStart } from '../../../forms/flow/Flow';
import { BotWidget } from '../../../kit/web/BotWidget';
import { VirtualCareCheckoutPage } from './VirtualCareCheckoutPage';

jest.mock('../../../clients/virtual-care/bookings');
jest.mock('../../../kit/web/BotWidget', () => ({ BotWidget: jest.fn(() => null) }));

const claim: Flow<object> = { title: 'Add a claim', steps: { documents: { page: () => <Text>documents</Text> } } };

test('the rating of a call leads back to a half-filled claim, which an appointment has interrupted', async () => {
  jest.mocked(saveRating).mockResolvedValue();
  await open();
  await act(async () => void Nav.push('/documents', <FlowStart flow={claim} />));
  await act(async () => void Nav.push('/provider-details', <Text>Dr Dube</Text>));
  await act(async () => void Nav.push('/virtual-care-checkout', <VirtualCareCheckoutPage call="https://call/VC1" />));
  const said = [
    { key: 'result', value: 'Yes' },
    { key: 'rating', value: '4 Good' },
  ];
  await act(async () => jest.mocked(BotWidget).mock.lastCall?.[0].end?.(stringToBase64(JSON.stringify(said))));
  await waitFor(() => expect(names()).not.toContain('/virtual-care-checkout'));
  expect(names()).toEqual(['/', '/documents']);
});
