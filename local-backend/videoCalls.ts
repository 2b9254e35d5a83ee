import { draw, escaped } from './pages.ts';
import {
  below,
  type Call,
  forMembers,
  html,
  json,
  type MemberCall,
  notFound,
  open,
  type Reply,
  type Route,
} from './router.ts';
import { doctors } from './virtualCare.ts';
import { inWorld, type World } from './world.ts';

/** The queue for video calls, and the page of a call with a simulated doctor. */
export const videoCalls: Route[] = below('/partner', [
  forMembers('POST', '/queue/join', join),
  open('GET', '/pages/call/:id', callPage),
  open('POST', '/pages/call/:id/ended', end),
]);

interface VideoCall {
  id: string;
  /** The caller's e-mail address. */
  email: string;
  patient: { firstName: string; surname: string };
  /** First name, last name and practice number. */
  doctor: string[];
  start: string;
  /** True once the call has ended. */
  isConsultation: boolean;
}

const callsIn = inWorld((): VideoCall[] => []);

/** Finished calls, newest first. */
export const talksOf = (world: World, email: string | undefined): VideoCall[] =>
  callsIn(world)
    .filter((call) => call.isConsultation && call.email === email)
    .reverse();

function join({ world, body, origin, member }: MemberCall): Reply {
  const { practiceNumber, firstName, lastName } = JSON.parse(body);
  const doctor = doctors.find((known) => known.practiceNumber === practiceNumber);
  if (!doctor) return notFound;
  if (!doctor.available) return json({ error: 'No doctor is free' }, 503);
  const calls = callsIn(world);
  const id = `VC${calls.length + 1}`;
  calls.push({
    id,
    email: member.email ?? '',
    patient: { firstName, surname: lastName },
    doctor: [doctor.firstName, doctor.lastName, practiceNumber],
    start: new Date().toISOString(),
    isConsultation: false,
  });
  return { ...json(''), headers: { 'content-type': 'text/plain' }, body: `${origin}/partner/pages/call/${id}` };
}

const findCall = ({ world, params }: Call) => callsIn(world).find(({ id }) => id === params.id);

function end(call: Call): Reply {
  const found = findCall(call);
  if (!found) return notFound;
  found.isConsultation = true;
  return json({});
}

function callPage(call: Call): Reply {
  const found = findCall(call);
  if (!found) return notFound;
  const { id, patient, doctor } = found;
  const content = `
      <div class="picture">
        <span class="doctor" hidden>${doctor[0]?.[0]}${doctor[1]?.[0]}</span>
        <video autoplay muted playsinline hidden></video>
      </div>
      <div id="talk" role="log"><p>You are next, ${escaped(patient.firstName)}. The doctor will be with you in a moment.</p></div>
      <div id="choices"></div>
      <style>${STYLE}</style>
      <script>
        const doctor = ${JSON.stringify(`Dr ${doctor[0]} ${doctor[1]}`)};
        const ended = ${JSON.stringify(`${id}/ended`)};
        ${SCRIPT}
      </script>`;
  return html(draw({ title: 'Waiting room', content }));
}

const STYLE = `
        .picture { position: relative; display: grid; place-items: center; height: 14rem; border-radius: 14px; background: #0c1e4a; }
        .doctor { width: 6rem; line-height: 6rem; border-radius: 50%; background: #fff; color: #003087; font-size: 2rem; font-weight: 600; text-align: center; }
        [hidden] { display: none; }
        video { position: absolute; right: 12px; bottom: 12px; width: 5rem; border-radius: 10px; }
        #choices { display: grid; gap: 0.6rem; }
        button { min-height: 52px; border: 2px solid #003087; border-radius: 26px; background: #fff; color: #003087; font: inherit; font-weight: 600; }
      `;

const SCRIPT = `
        const [video, picture, talk, choices] = ['video', '.doctor', '#talk', '#choices'].map((part) => document.querySelector(part));

        // The call also works without a camera, or without permission for it.
        navigator.mediaDevices?.getUserMedia({ video: true, audio: true }).then(
          (stream) => Object.assign(video, { srcObject: stream, hidden: false }),
          () => {},
        );

        const say = (text) => talk.append(Object.assign(document.createElement('p'), { textContent: text }));

        function answer() {
          document.querySelector('h1').textContent = doctor;
          picture.hidden = false;
          say(doctor + ': Hello. What can I do for you?');
          for (const text of ['I have a sore throat', 'I need more of my medicine'])
            choices.append(Object.assign(document.createElement('button'), { textContent: text, onclick: () => treat(text) }));
        }

        function treat(text) {
          choices.replaceChildren();
          say('You: ' + text);
          say(doctor + ': I am sending you a prescription and a sick note. They are with your consultations. You can go back now. Get well soon.');
          fetch(ended, { method: 'POST', mode: 'no-cors' });
        }

        setTimeout(answer, 2000);
      `;
