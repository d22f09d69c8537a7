// Notes played by fluidsynth on the free General MIDI soundfont. One note: { at, length, instrument, key, force 0-1, pan -1…1 }, in seconds.
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { run, readSound } from './audio.mjs';

// The names to write in tunes and effects, with their places in the soundfont.
export const instruments = {
  piano: 0, celesta: 8, glockenspiel: 9, musicbox: 10, vibraphone: 11, marimba: 12, xylophone: 13, bells: 14, santur: 15,
  accordion: 21, harmonica: 22, guitar: 24, bass: 32, cello: 42, pluckedstrings: 45, harp: 46, timpani: 47, strings: 48, choir: 52,
  trumpet: 56, horn: 60, brass: 61, oboe: 68, bassoon: 70, clarinet: 71, piccolo: 72, flute: 73, recorder: 74, ney: 75, whistle: 78, ocarina: 79,
  tar: 105, setar: 106, kalimba: 108, neyanban: 109, kamancheh: 110, sorna: 111, steeldrum: 114, woodblocks: 115, sea: 122, bird: 123, applause: 126,
};
/**
 * These numbers are keys on the drum channel, not places in the soundfont as above. A name must
 * not stand in both tables, for drums are looked up first.
 */
export const drums = {
  click: 37, clap: 39, tambourine: 54, cymbal: 59, tomlow: 45, tom: 48, bongo: 60, lowbongo: 61, tak: 62, conga: 63, dom: 64, shaker: 70, cabasa: 69,
  woodblock: 76, lowwoodblock: 77, triangle: 81, mutetriangle: 80, jingle: 83, belltree: 84, castanet: 85, kick: 36, brush: 40,
};

const soundfont = ['/usr/share/sounds/sf2/FluidR3_GM.sf2', '/usr/share/soundfonts/FluidR3_GM.sf2'].find(existsSync);

/**
 * c4 is 60, a4 is 69 and eb5 is 75. "~" lowers by a quarter tone, so e~5 is 75.5, and midiFile
 * turns the half into a pitch bend.
 */
export function keyOf(note) {
  const [, letter, sign, octave] = note.match(/^([a-gA-G])([#b~]*)(-?\d)$/) ?? [];
  if (!letter) throw new Error(`"${note}" is no note: write c5, f#4 or eb5`);
  const sharp = [...sign].reduce((sum, s) => sum + { '#': 1, b: -1, '~': -0.5 }[s], 0);
  return { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 }[letter.toLowerCase()] + sharp + 12 * (Number(octave) + 1);
}

/** Plays the notes into two channels of `seconds` length. */
export async function play(notes, seconds, { room = 0 } = {}) {
  if (!soundfont) { console.error('Missing: a soundfont. Install with: sudo apt-get install fluid-soundfont-gm'); process.exit(1); }
  const folder = mkdtempSync(join(tmpdir(), 'notes-'));
  try {
    const midi = join(folder, 'notes.mid'), wav = join(folder, 'notes.wav');
    writeFileSync(midi, midiFile(notes, seconds));
    await run('fluidsynth', ['-ni', '-q', '-r', 44100, '-g', 0.6, '-C', 0, '-R', room > 0 ? 1 : 0, '-o', 'synth.reverb.room-size=0.55', '-o', 'synth.reverb.damp=0.35',
      '-o', 'synth.reverb.width=0.9', '-o', `synth.reverb.level=${room}`, '-o', 'synth.polyphony=512', '-O', 'float', '-T', 'wav', '-F', wav, soundfont, midi]);
    const sound = await readSound(wav, 2);
    const frames = Math.round(seconds * 44100);
    // Cuts or pads with silence to the exact length, so callers can index by frames whatever
    // length fluidsynth wrote.
    return sound.map(ch => { const full = new Float32Array(frames); full.set(ch.subarray(0, frames)); return full; });
  } finally { rmSync(folder, { recursive: true, force: true }); }
}

const TICKS = 1920; // a second: 960 to the beat at 120 beats a minute

function midiFile(notes, seconds) {
  // Each instrument, place in the room and quarter tone gets a channel of its own; the tenth belongs to the drums.
  const channels = new Map(), events = [];
  for (const note of notes) {
    // A pitch bend moves a whole channel, so notes with another fraction need another channel;
    // hence `bend` is part of the name.
    const drum = note.instrument in drums, bend = drum ? 0 : note.key - Math.floor(note.key);
    const name = drum ? 'drums' : `${note.instrument} ${note.pan ?? 0} ${bend}`;
    if (!drum && !(note.instrument in instruments)) throw new Error(`no instrument "${note.instrument}"; there are ${Object.keys(instruments).join(' ')} and ${Object.keys(drums).join(' ')}`);
    if (!channels.has(name)) {
      const melodic = [...channels.keys()].filter(n => n !== 'drums').length;
      // Melodic channels run 0 to 8, then 10 to 15, stepping over 9. The sixteenth would get 16
      // and is refused.
      const channel = drum ? 9 : melodic + (melodic >= 9 ? 1 : 0);
      if (channel > 15) throw new Error('more than 15 instruments at once');
      channels.set(name, channel);
      // 8192 is the wheel at rest, and a semitone is 4096 with the usual range of two semitones. A
      // quarter tone gives 10240, sent as the low seven bits 0 and the high seven 80.
      const wheel = 8192 + Math.round(bend * 4096);
      events.push([0, [0xb0 | channel, 10, Math.round(64 + 63 * (note.pan ?? 0))]], [0, [0xe0 | channel, wheel & 127, wheel >> 7]], [0, [0xb0 | channel, 91, 127]]);
      if (!drum) events.push([0, [0xc0 | channel, instruments[note.instrument]]]);
    }
    const channel = channels.get(name), key = drum ? drums[note.instrument] : Math.floor(note.key);
    // A note ends 2 ticks early so that the same key can be struck again right after it, and it
    // lasts at least 20 ticks, about 10 ms.
    const from = Math.round(note.at * TICKS), to = Math.max(from + 20, Math.round((note.at + note.length) * TICKS) - 2);
    // Notes sit 2 ticks late to come after the channel's settings at tick 0. Force is held at 1 or
    // more, since a note-on with velocity 0 means note-off.
    events.push([from + 2, [0x90 | channel, key, Math.max(1, Math.min(127, Math.round(127 * note.force)))]], [to + 2, [0x80 | channel, key, 0]]);
  }
  // The file stores distances between events, so they must be in order of time. At the same tick
  // note-offs (0x80) go before note-ons (0x90), or a new note could be silenced at once.
  events.sort((a, b) => a[0] - b[0] || a[1][0] - b[1][0]);
  // Sets the tempo to 500000 microseconds a beat; with the header's 960 ticks a beat this makes
  // TICKS true.
  const bytes = [0, 0xff, 0x51, 3, 0x07, 0xa1, 0x20];
  let now = 0;
  for (const [tick, message] of events) { bytes.push(...variable(tick - now), ...message); now = tick; }
  // The end mark waits until `seconds`, so the track also covers the silence after the last note.
  bytes.push(...variable(Math.max(0, Math.ceil(seconds * TICKS) - now)), 0xff, 0x2f, 0);
  const header = Buffer.from([0x4d, 0x54, 0x68, 0x64, 0, 0, 0, 6, 0, 0, 0, 1, 960 >> 8, 960 & 255, 0x4d, 0x54, 0x72, 0x6b, 0, 0, 0, 0]);
  // Bytes 18 to 21 hold the track's length, known only now that all events are written.
  header.writeUInt32BE(bytes.length, 18);
  return Buffer.concat([header, Buffer.from(bytes)]);
}

/**
 * Seven bits to a byte, highest first, with the top bit set on all but the last: 1920 becomes 0x8f
 * 0x00.
 */
function variable(value) {
  const out = [value & 127];
  while ((value >>= 7) > 0) out.unshift((value & 127) | 128);
  return out;
}
