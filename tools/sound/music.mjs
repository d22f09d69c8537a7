// Plays every src/**/NAME.tune into sounds/NAME.ogg beside it, as a loop without a seam. How to write a tune: README.md.
import { readFileSync, readdirSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { features, options, RATE, need, sources, inParallel, short, stamp, isCurrent, stampOf, removeStale, readSound, writeOgg, level, loudness, peak, ratio, decibels } from './audio.mjs';
import { drums, keyOf, play } from './instruments.mjs';

const version = 1, LOUDNESS = -23; // count version up when the code below changes how a tune sounds
const FILE_RATE = 24000, QUALITY = 1; // a minute and a quarter in 400 kB
need({ fluidsynth: 'fluidsynth', sox: 'sox', ffmpeg: 'ffmpeg' });

const struck = new Set(['marimba', 'xylophone', 'vibraphone', 'glockenspiel', 'celesta', 'musicbox', 'santur', 'harp', 'kalimba', 'guitar', 'bells', 'piano', 'steeldrum', 'tar', 'setar']);
const chordKinds = { '': [0, 4, 7], m: [0, 3, 7], 7: [0, 4, 7, 10], m7: [0, 3, 7, 10], maj7: [0, 4, 7, 11], sus: [0, 5, 7], dim: [0, 3, 6], 5: [0, 7, 7] };

async function make(tunes) {
  const changed = tunes.filter(t => options.includes('--all') ? stampOf(t.ogg) !== 'recorded' : !isCurrent(t.ogg, t.stamp));
  await inParallel(changed, async tune => {
    const { notes, seconds, key } = compose(tune.text, tune.name);
    await writeOgg(tune.ogg, level(await mix(notes, seconds), LOUDNESS), tune.stamp, QUALITY, { rate: FILE_RATE, notes: key ? [`KEY=${key}`] : [] });
    console.log(`played ${short(tune.ogg)}, ${seconds.toFixed(1)} s`);
  });
  // A word behind the command may have chosen one tune of many in a folder: the others stay.
  for (const folder of new Set(tunes.map(t => dirname(t.ogg)))) removeStale(folder, 'tune', new Set(written(dirname(folder)).map(name => join(folder, `${name}.ogg`))));
  console.log(`${tunes.length} tunes, ${changed.length} played anew`);
}

const written = folder => readdirSync(folder).filter(name => name.endsWith('.tune')).map(name => basename(name, '.tune'));

/** Each role is played alone and brought to the loudness its `volume` asks for: soundfonts have timid and shouting instruments. */
async function mix(notes, seconds) {
  const players = new Map();
  for (const note of notes) players.set(note.role, [...(players.get(note.role) ?? []), note]);
  const tracks = await Promise.all([...players].map(async ([role, own]) => {
    const track = await loop(own, seconds), gain = ratio(-26 + role.volume - loudness(track));
    return track.map(ch => ch.map(v => v * gain));
  }));
  return [0, 1].map(side => tracks[0][side].map((_, i) => tracks.reduce((sum, track) => sum + track[side][i], 0)));
}

/** The notes are played twice and a little more; we keep the second time, which begins under the last notes' echo. */
async function loop(notes, seconds) {
  const frames = Math.round(seconds * RATE), blend = Math.round(0.04 * RATE);
  const again = [0, 1, 2].flatMap(n => notes.map(note => ({ ...note, at: note.at + n * frames / RATE }))).filter(note => note.at < 2 * seconds + 0.5);
  const long = await play(again, 2 * seconds + 0.5, { room: 0.35 });
  return long.map(ch => {
    const out = ch.slice(frames, 2 * frames);
    for (let i = 0; i < blend; i++) out[i] = out[i] * (i / blend) + ch[2 * frames + i] * (1 - i / blend);
    return out;
  });
}

/** Reads a tune into notes. Roles ("melody = flute …") belong to the whole tune, or to the part below which they stand. */
function compose(text, name) {
  const tune = { tempo: 100, beats: 4, swing: 0, key: 0, form: [] }, roles = {}, parts = {};
  let part = null;
  text.split('\n').forEach((row, index) => {
    const line = row.replace(/(^|\s)#\s.*$/, '').trim();
    if (line === '') return;
    const fail = message => { throw new Error(`line ${index + 1}: ${message}`); };
    const role = line.match(/^(\w+)\s*=\s*(\w+)(.*)$/), bars = line.match(/^(\w+)\s*\|(.*)\|$/), [word, ...rest] = line.split(/\s+/);
    if (role) {
      const words = role[3].trim().split(/\s+/), settings = { instrument: role[2], volume: 0, octave: 5, place: 0 };
      for (let i = 0; i + 1 < words.length; i += 2) {
        if (!(words[i] in settings)) fail(`"${words[i]}" is none of volume, octave, place`);
        settings[words[i]] = Number(words[i + 1]);
      }
      (part ? part.roles : roles)[role[1]] = settings;
    } else if (bars) {
      if (!part) fail('notes before the first "part"');
      part.lines[bars[1]] = [...(part.own.has(bars[1]) ? part.lines[bars[1]] : []), ...bars[2].split('|').map(b => b.trim())];
      part.own.add(bars[1]);
    } else if (word === 'part') {
      const like = rest[1] === 'like' ? parts[rest[2]] ?? fail(`no part ${rest[2]} above`) : { lines: {}, roles: {} };
      part = parts[rest[0]] = { lines: { ...like.lines }, roles: { ...like.roles }, own: new Set() };
    } else if (word === 'form') tune.form = rest;
    else if (word in tune) tune[word] = Number(rest[0]);
    else fail(`"${line}" was not understood`);
  });

  const bar = 60 / tune.tempo * tune.beats, notes = [], chance = randomFrom(name);
  let start = 0;
  for (const partName of tune.form.length ? tune.form : Object.keys(parts)) {
    const { lines, roles: own } = parts[partName] ?? (() => { throw new Error(`the form names part ${partName}, which is missing`); })();
    const count = Math.max(...Object.values(lines).map(l => l.length));
    for (const [who, bars] of Object.entries(lines)) {
      if (who === 'chords') continue;
      const role = own[who] ?? roles[who];
      if (!role) throw new Error(`part ${partName}: who is "${who}"? Write ${who} = instrument`);
      let last = null;
      for (let b = 0; b < count; b++) {
        const chord = lines.chords?.[b % lines.chords.length];
        for (const slot of slots(bars[b % bars.length])) {
          if (slot.token === '-') { if (last) last.forEach(n => { n.length += slot.length * bar; }); continue; }
          if (slot.token === '.') { last = null; continue; }
          const at = start + (b + slot.at + swing(slot.at, tune)) * bar;
          last = sound(slot.token, role, chord).map((note, i) => ({
            at: Math.max(0, at + (chance() - 0.5) * 0.012 + i * 0.008), length: slot.length * bar, role, instrument: role.instrument, pan: role.place, ...note,
            force: 0.66 * (slot.at === 0 ? 1.06 : 0.95) * note.force * (0.94 + 0.12 * chance()),
          }));
          notes.push(...last);
        }
      }
    }
    start += count * bar;
  }
  return { notes: notes.flatMap(finish), seconds: start, key: tune.key };
}

/** Struck and plucked notes ring on; breathed ones end a little early; "!" is the santur's roll. */
function finish(note) {
  const { roll, ...plain } = note;
  if (roll) {
    const hits = Math.max(2, Math.round(note.length * 13)), every = note.length / hits;
    return Array.from({ length: hits }, (_, i) => ({ ...plain, at: note.at + i * every, length: every + 0.35, force: note.force * (i === 0 ? 1 : i % 2 ? 0.5 : 0.62) }));
  }
  return [{ ...plain, length: struck.has(note.instrument) ? Math.max(note.length, 0.5) + 0.3 : note.length * 0.93 }];
}

/** A bar is shared out evenly among its words; what stands in brackets shares one place. */
function slots(text, at = 0, length = 1) {
  const words = text.match(/\([^)]*\)|[^\s()]+/g) ?? [], each = length / words.length;
  return words.flatMap((word, i) => word[0] === '(' ? slots(word.slice(1, -1), at + i * each, each) : [{ token: word, at: at + i * each, length: each }]);
}

const swing = (at, tune) => { // delays every second eighth
  const eighth = at * tune.beats * 2;
  return Math.abs(eighth - Math.round(eighth)) < 0.01 && Math.round(eighth) % 2 === 1 ? tune.swing / 100 / (tune.beats * 2) : 0;
};

function sound(token, role, chord) {
  const roll = token.endsWith('!');
  if (roll) token = token.slice(0, -1);
  if (role.instrument in drums) return [{ key: 60, force: { x: 1, X: 1.25, o: 0.6 }[token] ?? 1 }];
  return token.split('+').map(one => {
    const [, note, octaves] = one.match(/^(.*?)([',]*)$/);
    const shift = [...octaves].reduce((sum, mark) => sum + (mark === "'" ? 12 : -12), 0);
    return { key: (/^\d+$/.test(note) ? chordTone(Number(note), chord, role.octave) : keyOf(note + role.octave)) + shift, force: 1, ...(roll && { roll }) };
  });
}

/** 1, 3, 5, 7 are the chord's own notes; 8, 10, 12 the same an octave higher. */
function chordTone(degree, chord, octave) {
  const [, root, kind] = chord?.match(/^([A-G][#b]?)(.*)$/) ?? [];
  if (!root || !(kind in chordKinds)) throw new Error(`"${chord}" is no chord: write C, Am, G7, Dsus`);
  const base = keyOf(root[0].toLowerCase() + root.slice(1) + octave), place = [1, 3, 5, 7].indexOf((degree - 1) % 7 + 1);
  const low = base - keyOf('c' + octave) > 6 ? -12 : 0; // keeps neighbouring chords close to each other
  return base + low + (chordKinds[kind][place] ?? 12) + 12 * Math.floor((degree - 1) / 7);
}

/** The step from a loop's last sample to its first, and the change of level there: both must be as small as anywhere in the tune. */
async function measure(tunes) {
  for (const tune of tunes) {
    const sound = await readSound(tune.ogg, 2), [ch] = sound, end = ch.length - 1;
    let most = 0;
    for (let i = 1; i < ch.length; i++) most = Math.max(most, Math.abs(ch[i] - ch[i - 1]));
    const power = (from, to) => Math.sqrt(ch.slice(from, to).reduce((s, v) => s + v * v, 0) / (to - from));
    const before = decibels(power(end - 2000, end)), after = decibels(power(0, 2000));
    console.log(`${tune.name.padEnd(10)} ${(ch.length / RATE).toFixed(1)} s  ${loudness(sound).toFixed(1)} LUFS  peak ${decibels(peak(sound)).toFixed(1)} dB`
      + `  seam: step ${(Math.abs(ch[0] - ch[end]) / most * 100).toFixed(0)} % of the largest, level ${before.toFixed(0)} then ${after.toFixed(0)} dB`);
  }
}

function randomFrom(text) {
  let seed = [...text].reduce((sum, c) => (sum * 31 + c.charCodeAt(0)) >>> 0, 7);
  return () => { seed = (seed * 1664525 + 1013904223) >>> 0; return seed / 2 ** 32; };
}

const all = sources(name => name.endsWith('.tune'), features).map(file => {
  const text = readFileSync(file, 'utf8'), name = basename(file, '.tune');
  return { name, text, ogg: join(dirname(file), 'sounds', `${name}.ogg`), stamp: stamp('tune', version, text) };
});
if (options.includes('--measure')) await measure(all); else await make(all);
