// Speaks every line of src/**/lines.tsv into sounds/NAME.ogg beside it. How to use it: README.md.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { note } from '../made-of.mjs';
import { toSounds, unclear } from './persian.mjs';
import { openSpeech, VOICE_RATE } from './speech.mjs';
import { features, options, need, run, sources, inParallel, short, stamp, isCurrent, stampOf, removeStale, readSound, split, writeOgg, level, trim, loudness, decibels, peak, RATE } from './audio.mjs';

// The model's voices, mixed; the pace, that of its vowels and of the silence before them beside it; how much higher the
// result is played, throat and tone together, as in a small animal; and what sox does with it: clearer hisses, a small room.
const speakers = {
  zumi: {
    voices: { af_sky: 0.35, hf_beta: 0.35, jf_nezumi: 0.3 }, pace: 1, vowels: 0.8, before: 1.6, higher: 1.3,
    shape: ['highpass', 130, 'treble', 3, 4000, 'reverb', 8, 60, 12, 100, 4, -6],
  },
  narrator: {
    voices: { hf_beta: 0.6, af_nova: 0.4 }, pace: 1, vowels: 0.82, before: 1.3, higher: 1,
    shape: ['highpass', 90, 'treble', 5, 4000, 'reverb', 8, 60, 14, 100, 4, -6],
  },
  man: {
    voices: { hm_omega: 1 }, pace: 1, vowels: 0.82, before: 1.3, higher: 1,
    shape: ['highpass', 70, 'treble', 5, 4000, 'reverb', 8, 60, 14, 100, 4, -6],
  },
  child: {
    voices: { hf_alpha: 0.5, af_sky: 0.5 }, pace: 1.05, vowels: 0.8, before: 1.4, higher: 1.15,
    shape: ['highpass', 120, 'treble', 4, 4000, 'reverb', 8, 60, 12, 100, 4, -6],
  },
  girl: {
    voices: { jf_nezumi: 0.5, hf_alpha: 0.5 }, pace: 0.98, vowels: 0.82, before: 1.5, higher: 1.26,
    shape: ['highpass', 130, 'treble', 3, 4000, 'reverb', 8, 60, 12, 100, 4, -6],
  },
  grandmother: {
    voices: { hf_beta: 0.8, hf_alpha: 0.2 }, pace: 0.9, vowels: 0.85, before: 1.4, higher: 0.92,
    shape: ['highpass', 80, 'treble', 5, 4000, 'reverb', 8, 60, 14, 100, 4, -6],
  },
};
// The six cars of the vehicle games.
Object.assign(speakers, {
  fandogh: { voices: { hf_alpha: 0.3, af_sky: 0.3, jf_nezumi: 0.4 }, pace: 1.1, vowels: 0.78, before: 1.3, higher: 1.38, shape: speakers.child.shape },
  limoo: { voices: { hm_omega: 0.7, hf_alpha: 0.3 }, pace: 1.1, vowels: 0.8, before: 1.3, higher: 1.12, shape: speakers.man.shape },
  pahlavoon: { voices: { hm_omega: 1 }, pace: 0.85, vowels: 0.88, before: 1.5, higher: 0.84, shape: speakers.man.shape },
  bibi: speakers.grandmother,
  barfi: speakers.girl,
  nokhodi: { voices: { hm_omega: 0.45, hf_alpha: 0.55 }, pace: 0.82, vowels: 0.9, before: 1.6, higher: 1.2, shape: speakers.child.shape },
});
// How a line is said, where it isn't as always: its pace, tone and loudness beside the speaker's own.
const manners = {
  slowly: { pace: 0.85 },
  softly: { pace: 0.92, tone: 0.84, loudness: -4 },
};
const isSecret = text => text.startsWith('هیس');
const LOUDNESS = -16, QUALITY = 2;
const BREATH = 0.45, REST = /( …)+$/;
const AT_ONCE = 3; // lines: others work on this machine as well
// Count up when the code below or speech.mjs changes how a voice sounds. Lines that an older chain spoke are good until
// someone says --renew: nobody who changes one line wants to wait for all.
const chain = 8, oldest = 7;

need({ sox: 'sox', ffmpeg: 'ffmpeg' });

const tables = sources(name => name === 'lines.tsv', features);
const lines = tables.flatMap(readLines);
if (options.includes('--check')) check(lines);
else if (options.includes('--measure')) await measure(lines);
else await speak(tables, lines);

async function speak(tables, lines) {
  const changed = lines.filter(line => options.includes('--all') ? stampOf(line.ogg) !== 'recorded' : ![...options.includes('--renew') ? [] : line.older, line.stamp].some(stamp => isCurrent(line.ogg, stamp)));
  let failed = 0;
  if (changed.length > 0) {
    const speech = openSpeech(Math.min(AT_ONCE, changed.length));
    failed = await inParallel(changed, async line => {
      await writeOgg(line.ogg, await render(speech, line), line.stamp, QUALITY, { rate: VOICE_RATE });
      console.log(`spoke ${short(line.ogg)}`);
    });
    await speech.close();
  }
  for (const table of tables) {
    const sounds = join(dirname(table), 'sounds');
    removeStale(sounds, 'voice', new Set(lines.map(line => line.ogg)));
    if (!failed) note(sounds, [table]);
  }
  console.log(`${lines.length} lines, ${changed.length} spoken anew`);
}

/** Whoever answers another takes a breath first; each " …" at the end of a row is a rest of a second. */
async function render(speech, { rows }) {
  const whole = [];
  const rest = seconds => { for (let i = seconds * RATE; i >= 1; i--) whole.push(0); };
  for (const row of rows) {
    const text = row.text.replace(REST, ''), rests = (row.text.length - text.length) / 2;
    if (whole.length > 0) rest(BREATH);
    for (const value of (await say(speech, { ...row, text }))[0]) whole.push(value);
    rest(rests);
  }
  return [Float32Array.from(whole)];
}

async function say(speech, { text, speaker, manner }) {
  const { voices, pace, vowels, before, higher, shape } = speakers[speaker], as = { pace: 1, tone: 1, loudness: 0, ...manners[manner] };
  const sounds = toSounds(text), closed = /[.!?,;]$/.test(sounds) ? sounds : `${sounds}.`; // an open end trails off into a vowel
  const { samples } = await speech.say(closed, { voices, pace: pace * as.pace / higher, vowels, before, tone: as.tone });
  const shaped = await run('sox', ['-t', 'f32', '-r', VOICE_RATE * higher, '-c', 1, '-', '-t', 'f32', '-r', RATE, '-', 'gain', -6, 'pad', 0.02, 0.2, ...shape], Buffer.from(samples.buffer, samples.byteOffset, samples.byteLength));
  return level(trim(split(shaped, 1), { below: -40, lead: 0, tail: 0.05 }), LOUDNESS + as.loudness);
}

/** Prints the sounds beside each text, to be read aloud: where one is wrong, write a short vowel or a word of words.tsv. */
function check(lines) {
  for (const { name, text } of lines.flatMap(line => line.rows)) {
    console.log(`${name}\t${text}\n\t${toSounds(text)}`);
    const words = unclear(text);
    if (words.length > 0) { console.log(`\t^ a short vowel is missing: ${words.join(', ')}`); process.exitCode = 1; }
  }
}

/** Books are read slowly; and so is what a child hears that doesn't know a game yet: the narrator's intro and first sentence. */
function slowOnes(table, rows) {
  if (/\/library\/[^/]+\/lines\.tsv$/.test(table)) return () => true;
  const family = ({ name }) => name.replace(/\d+$/, ''), isSentence = ({ speaker, text }) => speaker === 'narrator' && text.split(' ').length > 3;
  const first = /\/games\//.test(table) && rows.find(isSentence);
  return row => row.speaker === 'narrator' && /^intro/.test(row.name) || first && isSentence(row) && family(row) === family(first);
}

async function measure(lines) {
  for (const line of lines) {
    const sound = await readSound(line.ogg);
    const loud = peak(sound) * 0.05, start = sound[0].findIndex(v => Math.abs(v) > loud) / RATE * 1000;
    console.log(`${short(line.ogg)}: ${(sound[0].length / RATE).toFixed(2)} s, ${loudness(sound).toFixed(1)} LUFS, peak ${decibels(peak(sound)).toFixed(1)} dB, begins after ${start.toFixed(0)} ms`);
  }
}

/** Rows of one name become one sound. */
function readLines(table) {
  const rows = readFileSync(table, 'utf8').split('\n').flatMap((row, index) => {
    if (row.trim() === '' || row.startsWith('#')) return [];
    const [name, who, text] = row.split('\t').map(cell => cell.trim()), [speaker, manner] = who?.split(' ') ?? [];
    if (!text || !speakers[speaker] || manner && !manners[manner]) throw new Error(`${short(table)}:${index + 1}: wanted "name TAB ${Object.keys(speakers).join('|')} TAB text", and behind a speaker nothing or ${Object.keys(manners).join(' or ')}`);
    return [{ name, speaker, text, manner }];
  });
  const isSlow = slowOnes(table, rows);
  for (const row of rows) row.manner ??= isSecret(row.text) ? 'softly' : isSlow(row) ? 'slowly' : undefined;
  return [...new Set(rows.map(row => row.name))].map(name => {
    const its = rows.filter(row => row.name === name);
    const stampBy = (chain, manner) => stamp('voice', chain, ...its.flatMap(row => [toSounds(row.text), speakers[row.speaker], ...manner(row)]));
    return {
      name, rows: its, ogg: join(dirname(table), 'sounds', `${name}.ogg`),
      stamp: stampBy(chain, row => row.manner ? [manners[row.manner]] : []),
      older: Array.from({ length: chain - oldest }, (_, i) => stampBy(oldest + i, () => [])),
    };
  });
}
