import { Observer } from '../../../core/Observer';
import { named, record, text } from '../../../core/records';
import { onMemberChange, sameMember } from '../../../core/session';
import { SecureData } from '../../../core/stores/SecureData';
import { uuid } from '../../../core/utils';

const COLLECTION = 'emergencyContacts';

/** Somebody to call when something happens to the member. */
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

/** The member's own emergency contacts, which stay on this phone. */
export const EmergencyContactsBloc = {
  contacts: new Observer<EmergencyContact[]>([]),

  /** Reads them anew. Contacts that cannot be read now stay as they were. */
  async getEmergencyContacts(): Promise<void> {
    const isSameMember = sameMember();
    const stored = await SecureData.getCollection(COLLECTION);
    if (!stored || !isSameMember()) return;
    EmergencyContactsBloc.contacts.setValue([...stored.values()].map((contact) => EmergencyContact.fromMap(contact)));
  },

  async saveContact(contact: EmergencyContact): Promise<void> {
    contact.id = uuid();
    await SecureData.saveCollectionItem(COLLECTION, contact.toMap(), { key: contact.id });
    await EmergencyContactsBloc.getEmergencyContacts();
  },
};

onMemberChange(() => EmergencyContactsBloc.contacts.setValue([]));
