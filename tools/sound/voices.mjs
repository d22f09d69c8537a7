// Speaks every line of src/**/lines.tsv into sounds/NAME.ogg beside it. How to use it: README.md.
import { existsSync, mkdtempSync, readFileSync, readdirSync, mkdirSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { humanizeAside } from './vocoder.mjs';
import { toSounds, unclear } from './persian.mjs';
import { features, options, need, run, sources, inParallel, here, short, stamp, isCurrent, stampOf, removeStale, readSound, split, writeOgg, level, trim, loudness, decibels, peak, RATE } from './audio.mjs';

// Words a minute, and what sox does with the raw voice: take the boxiness and the hiss, add warmth and a small room.
const speakers = {
  zumi: {
    speed: 148, gap: 2,
    shape: ['highpass', 140, 'equalizer', 320, '1.0q', 2, 'equalizer', 1100, '1.2q', -1.5, 'equalizer', 3900, '0.9q', -6, 'treble', -2, 7000,
      'compand', '0.005,0.12', '6:-60,-60,-30,-22,-12,-10,0,-6', 0, -20, 0.02, 'gain', -4, 'reverb', 12, 60, 18, 100, 4, -3],
  },
  narrator: {
    speed: 145, gap: 4,
    shape: ['highpass', 95, 'equalizer', 220, '1.0q', 2.5, 'equalizer', 1000, '1.2q', -1.5, 'equalizer', 3700, '0.9q', -4.5, 'treble', -2, 7000,
      'compand', '0.005,0.15', '6:-60,-60,-30,-22,-12,-10,0,-6', 0, -20, 0.02, 'gain', -4, 'reverb', 14, 65, 22, 100, 6, -3],
  },
};
const LOUDNESS = -16, QUALITY = 2;
const RAW_RATE = 22050, NOTE = 160; // what espeak-ng gives, and the one note of its first reading
const chain = 4; // count up when the code below changes how a voice sounds, so that all lines are spoken anew

need({ 'espeak-ng': 'espeak-ng', sox: 'sox', ffmpeg: 'ffmpeg' });

let files = 0;
const data = makeSpeakers();
try {
  const tables = sources(name => name === 'lines.tsv', features);
  const lines = tables.flatMap(readLines);
  if (options.includes('--check')) check(lines);
  else if (options.includes('--measure')) await measure(lines);
  else await speak(tables, lines);
} finally { rmSync(data, { recursive: true, force: true }); }

async function speak(tables, lines) {
  const changed = lines.filter(line => options.includes('--all') ? stampOf(line.ogg) !== 'recorded' : !isCurrent(line.ogg, line.stamp));
  await inParallel(changed, async line => {
    await writeOgg(line.ogg, await render(line), line.stamp, QUALITY);
    console.log(`spoke ${short(line.ogg)}`);
  });
  for (const table of tables) removeStale(join(dirname(table), 'sounds'), 'voice', new Set(lines.map(line => line.ogg)));
  console.log(`${lines.length} lines, ${changed.length} spoken anew`);
}

async function render(line) {
  const speaker = speakers[line.speaker], text = toSounds(line.text);
  const speed = Math.round(speaker.speed * (text.match(/[aeiouA]/g)?.length > 3 ? 1 : 0.84)); // a single word takes its time
  const [flat, melodic] = await Promise.all([`${line.speaker}-level`, line.speaker].map(async voice => {
    const wav = join(data, `${files++}.wav`);
    await run('espeak-ng', [`--path=${data}`, '-v', `fa+${voice}`, '-s', speed, '-p', 50, '-g', speaker.gap, '-w', wav], text);
    const raw = await run('sox', [wav, '-t', 'f32', '-']);
    rmSync(wav);
    return split(raw, 1)[0];
  }));
  const voice = options.includes('--raw') ? melodic : await humanizeAside(flat, melodic, RAW_RATE, NOTE, { lively: speaker.lively, breath: speaker.breath });
  const shaped = await run('sox', ['-t', 'f32', '-r', RAW_RATE, '-c', 1, '-', '-t', 'f32', '-r', RATE, '-', 'gain', -3, 'pad', 0.02, 0.4, ...speaker.shape], Buffer.from(voice.buffer));
  return trim(level(trim(split(shaped, 1)), LOUDNESS), { lead: 0, tail: 0.05 });
}

/** Prints the sounds beside each text, to be read aloud: where one is wrong, write a short vowel or a word of words.tsv. */
function check(lines) {
  for (const line of lines) {
    console.log(`${line.name}\t${line.text}\n\t${toSounds(line.text).replaceAll(/\[\[|\]\]/g, '').replaceAll("q1", 'q')}`);
    const words = unclear(line.text);
    if (words.length > 0) { console.log(`\t^ a short vowel is missing: ${words.join(', ')}`); process.exitCode = 1; }
  }
}

async function measure(lines) {
  for (const line of lines) {
    const sound = await readSound(line.ogg);
    console.log(`${short(line.ogg)}: ${(sound[0].length / RATE).toFixed(2)} s, ${loudness(sound).toFixed(1)} LUFS, peak ${decibels(peak(sound)).toFixed(1)} dB`);
  }
}

function readLines(table) {
  return readFileSync(table, 'utf8').split('\n').flatMap((row, index) => {
    if (row.trim() === '' || row.startsWith('#')) return [];
    const [name, speaker, text] = row.split('\t').map(cell => cell.trim());
    if (!text || !speakers[speaker]) throw new Error(`${short(table)}:${index + 1}: wanted "name TAB ${Object.keys(speakers).join('|')} TAB text"`);
    const voice = readFileSync(join(here, 'speakers', speaker), 'utf8');
    return [{ name, speaker, text, ogg: join(dirname(table), 'sounds', `${name}.ogg`), stamp: stamp('voice', chain, toSounds(text), speakers[speaker], voice) }];
  });
}

/** The synthesizer finds voices only in its own data folder, so we give it one: its data, linked, and our two speakers. */
function makeSpeakers() {
  const installed = ['/usr/lib/x86_64-linux-gnu', '/usr/lib/aarch64-linux-gnu', '/usr/lib', '/usr/share', '/usr/local/share', '/opt/homebrew/share']
    .map(folder => join(folder, 'espeak-ng-data')).find(folder => existsSync(folder));
  if (!installed) throw new Error('The data of espeak-ng was not found. Install with: sudo apt-get install espeak-ng-data');
  const folder = mkdtempSync(join(tmpdir(), 'voices-')), own = join(folder, 'espeak-ng-data');
  mkdirSync(join(own, 'voices', '!v'), { recursive: true });
  for (const name of readdirSync(installed)) if (name !== 'voices') symlinkSync(join(installed, name), join(own, name));
  for (const name of Object.keys(speakers)) {
    const voice = readFileSync(join(here, 'speakers', name), 'utf8');
    writeFileSync(join(own, 'voices', '!v', name), voice);
    writeFileSync(join(own, 'voices', '!v', `${name}-level`), voice.replace(/^pitch .*$/m, `pitch ${NOTE} ${NOTE}`).replace(/^flutter .*$/m, 'flutter 0'));
  }
  return folder;
}
