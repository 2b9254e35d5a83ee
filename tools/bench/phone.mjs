// Starts an exported app as on an Android phone without a network. Prints the CPU time until its first page, in
// milliseconds. Usage: node tools/bench/phone.mjs BUILD TEXT, where TEXT is on the first page.
import { Phone } from '../../e2e/phone/phone.js';

const [build, text] = process.argv.slice(2);
const phone = new Phone({ platform: 'android', build, backEnd: 'http://127.0.0.1' });
phone.hasNetwork = false;
const start = process.cpuUsage();
phone.start();
await phone.see(text);
const { user, system } = process.cpuUsage(start);
console.log((user + system) / 1000);
process.exit(0);
