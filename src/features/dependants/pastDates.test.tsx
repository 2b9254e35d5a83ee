import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { Flow } from '../../forms/flow/Flow';
import { AddDependantDivorceDetailsPage } from './adding/AddDependantDivorceDetailsPage';
import { AddDependantMaritalStatusPage } from './adding/AddDependantMaritalStatusPage';
import { AddDependantPersonalDetailsPage } from './adding/AddDependantPersonalDetailsPage';
import { AddDependantUploadDocumentPage } from './adding/AddDependantUploadDocumentPage';
import { AddRemoveDependantBloc } from './adding/AddRemoveDependantBloc';
import { AdditionalInformationPage } from './removing/AdditionalInformationPage';

const adding = new AddRemoveDependantBloc({} as never);
adding.assume({ isMarried: true });

test.each<[string, ReactElement]>([
  ['Date of birth', <AddDependantPersonalDetailsPage key="" bloc={adding} />],
  ['Date of marriage', <AddDependantMaritalStatusPage key="" bloc={adding} />],
  ['Date of divorce', <AddDependantDivorceDetailsPage key="" bloc={adding} />],
  ['Date of adoption', <AddDependantUploadDocumentPage key="" bloc={adding} document="proofOfAdoption" />],
  ['Date of death', <AdditionalInformationPage key="" bloc={new Flow('removal', {} as never)} />],
])('the %s can not be in the future', async (field, page) => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  await render(page);
  await fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${field}`) }));
  expect(screen.getByRole('button', { name: 'Later month' })).toBeDisabled();
});
