import { nullOnError } from '../../../core/log/nullOnError';
import { Observer } from '../../../core/Observer';
import { named, record, text } from '../../../core/records';
import { onMemberChange } from '../../../core/session';
import { type Stored, storedList } from '../../../core/stores/storedList';
import { uuid } from '../../../core/utils';

export class EmergencyContact extends record({
  id: text,
  relationship: text,
  firstName: text,
  lastName: text,
  idNumber: text,
  mobileNumber: text,
  emailAddress: text,
  dob: text,
  gender: text,
  nationality: text,
  username: named('userName', text),
}) {}

const kept = storedList('emergencyContacts', EmergencyContact);

const none: Stored<EmergencyContact> = { items: [], isComplete: true };

/** The member's own emergency contacts. They are stored on this phone only. */
export const EmergencyContactsBloc = {
  contacts: new Observer(none),

  /** Reads the stored contacts. If that fails, the current ones stay. */
  async getEmergencyContacts(): Promise<void> {
    const { contacts } = EmergencyContactsBloc;
    const { items } = contacts.latest;
    contacts.setValue((await nullOnError('get_collection', kept.all)) ?? { items, isComplete: false });
  },

  /** Resolves to false when the phone could not store it. */
  async saveContact(contact: EmergencyContact): Promise<boolean> {
    contact.id = uuid();
    const isKept = await kept.save(contact);
    await EmergencyContactsBloc.getEmergencyContacts();
    return isKept;
  },
};

onMemberChange(() => EmergencyContactsBloc.contacts.setValue(none));
