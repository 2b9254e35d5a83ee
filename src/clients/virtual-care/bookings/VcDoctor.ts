import { Specialty } from '../../../core/models/Specialty';
import { day, flag, type Kind, list, nested, parseJson, record, required, text } from '../../../core/records';
import { asText } from './asText';
import { Provider } from './Provider';

/** A person who works under a doctor's contract. */
class ContractUserList extends record({
  firstnameAndSurname: text,
  position: text,
  sancNumberOrPharmacistNumber: text,
  idNumber: text,
  mobileNumber: text,
  email: text,
}) {}

/** The contract between a doctor and the partner. */
class VcDoctorDetails extends record({
  practiceName: text,
  companyRegistrationNumber: text,
  practiceNumber: text,
  vatNumber: text,
  phone: text,
  email: text,
  firstName: text,
  lastName: text,
  physicalStreetAddress1: text,
  physicalStreetAddress2: text,
  physicalCity: text,
  physicalProvince: text,
  physicalCountry: text,
  physicalPostal: text,
  bankName: text,
  accountHolderName: text,
  accountNumber: asText,
  branchCode: asText,
  ownerIdNumberOrPassportNumber: text,
  acceptedLocation: text,
  acceptedName: text,
  acceptedSurname: text,
  /** Address of a picture. */
  image: text,
  signature: flag,
  commenceDate: day,
  contractUserList: list(nested(ContractUserList)),
  specialities: list(nested(Specialty)),
}) {}

/** The partner sends the contract as JSON text within the JSON. */
const contract: Kind<VcDoctorDetails> = {
  read: (value, where) => VcDoctorDetails.fromMap(parseJson(required(text).read(value, where), where), where),
  write: (details) => details.toJson(),
};

class UserProduct extends record({ id: text, userId: text, productId: text, contractDetails: contract }) {}

/** A doctor who takes video calls. */
export class VcDoctor extends record({
  practiceNumber: text,
  /** Takes calls now. */
  available: flag,
  userProduct: required(nested(UserProduct)),
  userProductId: text,
}) {
  toProvider(): Provider {
    const details = this.userProduct.contractDetails;
    return new Provider({
      line1: details.physicalStreetAddress1,
      line2: details.physicalStreetAddress2,
      city: details.physicalCity,
      province: details.physicalProvince,
      postalCode: details.physicalPostal,
      email: details.email,
      phoneNumber: details.phone,
      // The queue needs the practice number, so a doctor without one can't be called.
      vcReady: Boolean(this.available && details.practiceNumber),
      image: details.image,
      name: [details.firstName, details.lastName].filter(Boolean).join(' '),
      companyName: details.practiceName,
      practiceNumber: details.practiceNumber,
    });
  }
}
