import { dayFromToday } from './dates.ts';
import { draw } from './pages.ts';
import { createPdf } from './pdf.ts';
import {
  below,
  file,
  forMembers,
  html,
  json,
  type MemberCall,
  notFound,
  open,
  queryOf,
  type Reply,
  type Route,
} from './router.ts';
import { talksOf } from './videoCalls.ts';
import type { Person } from './world.ts';

/** Video consultations and clinic visits at the virtual-care partner. */
export const consultations: Route[] = [
  ...below('/partner/api', [
    forMembers('GET', '/v1/Consultation/GetPatientConsultationRecords', byVideo),
    forMembers('GET', '/v1/Consultation/GetDocumentData', (call) => {
      const lines = documents[queryOf(call).storageContentId ?? ''];
      return lines ? json({ data: documentOf(lines) }) : notFound;
    }),
    forMembers('POST', '/v2/HealthRecord/GetHealthRecord', healthRecord),
    forMembers('GET', '/v2/HealthReport/GetHealthReport', healthReport),
  ]),
  ...below('/product', [
    forMembers('POST', '/questionnaires/reports/template/:scheme', reportPage),
    open('GET', '/files/:service.svg', ({ params }) => {
      const lines = pictures[params.service ?? ''];
      return lines ? file('image/svg+xml', Buffer.from(drawn(lines))) : notFound;
    }),
  ]),
];

/** Icons of the services: SVG paths on a 24 x 24 grid. */
const pictures: Record<string, string> = {
  'blood-pressure-check': 'M12 19C4 13 5 7 8.5 7 10.5 7 12 9 12 9s1.5-2 3.5-2C19 7 20 13 12 19M5 13h5l1.5-3 2 5 1-2H19',
  'wellness-screening': 'M7 6h10v14H7zM10 4h4v3h-4zM9.5 13.5l2 2 3.5-4',
};

const drawn = (lines: string): string => `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">
    <rect width="24" height="24" rx="7" fill="#EDF2FB"/>
    <path d="${lines}" fill="none" stroke="#003087" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`;

const documents: Record<string, string[]> = {
  F1: ['Prescription', 'Amoxicillin 500 mg', 'One capsule three times a day, for 5 days', 'Dr Lerato Dube'],
  F2: ['Sick note', 'Unfit for work for 2 days', 'Dr Lerato Dube'],
  F3: ['Prescription', 'Blood pressure tablets 10 mg', 'One tablet each morning, for 6 months', 'Dr Johan Botha'],
};

/** A PDF in base64. */
function documentOf([title = '', ...lines]: string[]): string {
  return createPdf({ width: 420, height: 594 }, [
    { text: title, x: 30, y: 530, size: 30 },
    ...lines.map((text, index) => ({ text, x: 30, y: 480 - index * 28, size: 14 })),
  ]).toString('base64');
}

/** Consultations from before this session. */
const earlierTalks = [
  { daysAgo: 24, doctor: ['Lerato', 'Dube', '0145678'], files: ['F1', 'F2'] },
  { daysAgo: 97, doctor: ['Johan', 'Botha', '0145690'], files: ['F3'] },
];

/** Found by the caller's e-mail address. */
function byVideo(call: MemberCall): Reply {
  const { email } = queryOf(call);
  const caller = call.world.people.find((person) => person.email === email);
  const patient = { firstName: caller?.firstName, surname: caller?.lastName };
  const earlier = caller?.code === '00' ? earlierTalks : [];
  const talks = [
    ...talksOf(call.world, email).map((talk) => ({ ...talk, files: ['F1', 'F2'] })),
    ...earlier.map(({ daysAgo, ...talk }) => ({ ...talk, patient, start: `${dayFromToday(-daysAgo)}T10:30:00` })),
  ];
  return json(
    talks.map(({ start, patient, doctor: [examinerFirstName, examinerSurname, practiceNumber], files }) => ({
      patient,
      consultation: {
        consultationStartDateTime: start,
        examinerFirstName,
        examinerSurname,
        organizationName: `${examinerSurname} Practice`,
        practiceNumber,
      },
      savedFiles: files.map((contentId) => ({
        fileType: `${documents[contentId]?.[0]}.pdf`,
        mimeType: 'application/pdf',
        contentId,
      })),
    })),
  );
}

interface Visit {
  assessmentID: string;
  daysAgo: number;
  branchName: string;
  serviceCode: string;
  serviceName: string;
  measured: [string, string, string][];
}

/** By dependant code. */
const visits: Record<string, Visit[]> = {
  '00': [
    {
      assessmentID: 'AS1',
      daysAgo: 12,
      branchName: 'Umoya Clinic, Pretoria',
      serviceCode: 'BP',
      serviceName: 'Blood Pressure Check',
      measured: [
        ['SYS', 'Systolic', '128'],
        ['DIA', 'Diastolic', '82'],
      ],
    },
    {
      assessmentID: 'AS2',
      daysAgo: 48,
      branchName: 'Umoya Clinic, Pretoria',
      serviceCode: 'WEL',
      serviceName: 'Wellness Screening',
      measured: [
        ['BMI', 'Body mass index', '24.1'],
        ['CHO', 'Cholesterol', '4.6'],
        ['GLU', 'Glucose', '5.2'],
      ],
    },
  ],
  '01': [
    {
      assessmentID: 'AS3',
      daysAgo: 48,
      branchName: 'Umoya Clinic, Pretoria',
      serviceCode: 'WEL',
      serviceName: 'Wellness Screening',
      measured: [['BMI', 'Body mass index', '27.8']],
    },
  ],
};

const visitsOf = (person: Person | undefined): Visit[] => visits[person?.code ?? ''] ?? [];

function healthRecord({ world, body }: MemberCall): Reply {
  const { legalReferenceNumber, dateFrom } = JSON.parse(body);
  const patient = world.people.find(({ idNumber }) => idNumber === legalReferenceNumber);
  const consultations = visitsOf(patient)
    .map(({ daysAgo, measured, ...visit }) => ({
      ...visit,
      visitDate: dayFromToday(-daysAgo),
      consultationServiceMeasurements: measured.map(([code, description, value]) => ({ code, description, value })),
    }))
    .filter(({ visitDate }) => visitDate >= dateFrom.slice(0, 10));
  return json({ code: 200, status: 'OK', patientID: patient && `P${patient.code}`, consultations });
}

/** A screening is JSON, which the product back end turns into a page. Other reports are PDFs. */
function healthReport(call: MemberCall): Reply {
  const { asssessmentId } = queryOf(call);
  const visit = call.world.people.flatMap(visitsOf).find(({ assessmentID }) => assessmentID === asssessmentId);
  if (!visit) return json({ code: 200, status: 'OK', reports: [] });
  const lines = visit.measured.map(([, description, value]) => `${description}: ${value}`);
  const isPage = visit.serviceCode === 'WEL';
  const report = isPage ? JSON.stringify(lines) : documentOf([visit.serviceName, ...lines]);
  const { serviceName: reportName, assessmentID: visitId } = visit;
  const reports = [{ id: '1', reportName, visitId, report, mimeType: isPage ? 'JSON' : 'PDF' }];
  return json({ code: 200, status: 'OK', reports });
}

function reportPage({ body }: MemberCall): Reply {
  const lines: string[] = JSON.parse(JSON.parse(body).payload);
  const content = `
    <p>This is what was measured at your visit.</p>
    <ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>
    <p>Talk to your doctor about any value that worries you.</p>`;
  return html(draw({ title: 'Your screening', content }));
}
