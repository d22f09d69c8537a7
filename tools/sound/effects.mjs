// Makes every effect of src/**/effects.txt into sounds/NAME.ogg beside it. How to write one: README.md.
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { features, options, RATE, need, run, sources, inParallel, short, stamp, isCurrent, stampOf, removeStale, readSound, writeOgg, split, level, loudness, trim, peak, ratio, decibels, fade } from './audio.mjs';
import { drums, instruments, keyOf, play } from './instruments.mjs';

/**
 * The stamp hashes only this number and the effect's rows, so a change in the code alone leaves
 * every made file current until the number moves.
 */
const version = 1; // count up when the code below changes how an effect sounds
need({ fluidsynth: 'fluidsynth', sox: 'sox', ffmpeg: 'ffmpeg' });

async function make() {
  // A missing file has a null stamp and is made either way. Recordings are spared even under
  // --all, and isCurrent counts them as current.
  const changed = effects.filter(e => options.includes('--all') ? stampOf(e.ogg) !== 'recorded' : !isCurrent(e.ogg, e.stamp));
  await inParallel(changed, async effect => {
    // "vary 5" goes into the file as the note VARY=5; render does not use it.
    const vary = effect.rows.find(row => row.startsWith('vary '));
    await writeOgg(effect.ogg, [await render(effect)], effect.stamp, 3, { notes: vary ? [vary.toUpperCase().replace(/\s+/, '=')] : [] });
    console.log(`made ${short(effect.ogg)}`);
  });
  // The set holds every effect of these files, even one that has just failed, so its older sound
  // stays on disk.
  for (const file of files) removeStale(join(dirname(file), 'sounds'), 'effect', new Set(effects.map(e => e.ogg)));
  console.log(`${effects.length} effects, ${changed.length} made anew`);
}

/** An effect must answer at once: says how long its start is silent, beside length and loudness. */
async function measure() {
  for (const effect of effects) {
    // The start counts from the first sample above a tenth of the peak, 20 dB below it.
    const [sound] = await readSound(effect.ogg), loud = peak([sound]) * 0.1;
    const start = sound.findIndex(v => Math.abs(v) > loud) / RATE * 1000;
    console.log(`${effect.name.padEnd(14)} ${(sound.length / RATE).toFixed(2)} s  ${loudness([sound]).toFixed(1)} LUFS  peak ${decibels(peak([sound])).toFixed(1)} dB  begins after ${start.toFixed(1)} ms`);
  }
}

/** A file is names at the margin with indented layers below; `loud`, `room`, `loop` and `vary` speak of the whole effect. */
function readEffects(file) {
  const found = [];
  readFileSync(file, 'utf8').split('\n').forEach((row, index) => {
    // A # before a digit belongs to a note: "harp f#4 # soft" loses only "# soft". A comment must
    // therefore not begin with a digit right after its #.
    const text = row.replace(/#(?!\d).*$/, '');
    if (text.trim() === '') return;
    // The first row that is not blank has to be a name, since an indented row joins the effect
    // above it.
    if (!/^\s/.test(text)) found.push({ name: text.trim(), rows: [], where: `${short(file)}:${index + 1}` });
    else found.at(-1).rows.push(text.trim());
  });
  // Both would be the same file: the game would speak where it should clatter.
  const lines = join(dirname(file), 'lines.tsv'), spoken = existsSync(lines) ? readFileSync(lines, 'utf8').split('\n').map(row => row.split('\t')[0]) : [];
  const twice = found.find(effect => spoken.includes(effect.name));
  if (twice) throw new Error(`${twice.where}: a line in ${short(lines)} is called "${twice.name}", too`);
  // The rows are hashed without comments and indentation, so editing those remakes nothing. A new
  // name gives a new path, and so a new file.
  return found.map(effect => ({ ...effect, ogg: join(dirname(file), 'sounds', `${effect.name}.ogg`), stamp: stamp('effect', version, effect.rows) }));
}

/**
 * Each of these words takes the next one as its value; any other word in a layer is kept as a
 * note.
 */
const numbers = new Set(['at', 'for', 'every', 'volume', 'attack', 'width', 'wobble', 'depth', 'times', 'fall', 'harmonics', 'tremble', 'rough']);

function readLayer(row) {
  // "tone 300>900 for 0.3 fall 6" becomes source "tone", notes ["300>900"], for 0.3 and fall 6. A
  // number word at the end of the row has no value, gives NaN and is refused.
  const [source, ...words] = row.split(/\s+/), layer = { source, notes: [] };
  while (words.length > 0) {
    const word = words.shift();
    if (!numbers.has(word)) { layer.notes.push(word); continue; }
    layer[word] = Number(words.shift());
    if (Number.isNaN(layer[word])) throw new Error(`"${row}": ${word} wants a number`);
  }
  return layer;
}

async function render(effect) {
  const whole = { loud: -20, room: 0, loop: 0, vary: 0 }, layers = [];
  for (const row of effect.rows) {
    const [word, value] = row.split(/\s+/);
    if (word in whole) whole[word] = Number(value); else layers.push(readLayer(row));
  }
  // All noise and throat layers draw from this one generator, in row order and before anything is
  // awaited, so the same text gives the same samples. A new noise layer changes the random sound
  // of those below it.
  const chance = randomFrom(effect.name);
  const tracks = await Promise.all(layers.map(layer => layer.source === 'tone' ? tone(layer) : layer.source === 'throat' ? throat(layer, chance) : layer.source === 'noise' ? noise(layer, chance) : instrument(layer)));
  let sound = new Float32Array(Math.max(...tracks.map(t => t.length)));
  for (const track of tracks) for (let i = 0; i < track.length; i++) sound[i] += track[i];
  if (whole.room > 0) {
    // The peak goes to 0.4 to leave the reverb headroom, with a gain of 40 at most for near
    // silence. The pad gives the echo time to die away, as sox adds none itself: room 40 pads 1.3
    // s.
    const gain = 0.4 / Math.max(0.01, peak([sound])), scaled = sound.map(v => v * gain);
    [sound] = split(await run('sox', ['-t', 'f32', '-r', RATE, '-c', 1, '-', '-t', 'f32', '-', 'pad', 0, 0.3 + whole.room / 40, 'reverb', whole.room, 50, whole.room, 100, 0, -2], Buffer.from(scaled.buffer)), 1);
  }
  // A loop skips the trimming and fading below, which would open a gap at its seam.
  if (whole.loop > 0) return level([loop(sound, whole.loop)], whole.loud, -3)[0];
  const [cut] = trim([sound], { below: -46, lead: 0, tail: 0.03, fadeIn: 0.0008, fadeOut: 0.03 });
  return fade(level([cut], whole.loud, -3)[0], 0.0008, 0.02);
}

/** A loop of `seconds`: what follows its end is blended into its beginning, so that no seam is heard. */
function loop(sound, seconds) {
  // The sound should outlast the loop, for the blend uses what lies beyond it: 6 s of sound looped
  // at 4 s leaves 2 s, of which a quarter of the loop, 1 s, is blended.
  const frames = Math.round(seconds * RATE), blend = Math.min(sound.length - frames, Math.round(seconds * RATE / 4));
  const out = sound.slice(0, frames);
  for (let i = 0; i < blend; i++) {
    const w = i / blend;
    // At i = 0 this is exactly sound[frames], the sample that follows the loop's last one, so the
    // wrap is continuous. The square roots keep the summed power even across the blend.
    out[i] = sound[i] * Math.sqrt(w) + sound[frames + i] * Math.sqrt(1 - w);
  }
  return out;
}

const glide = path => { // "300>900": from 300 to 900 as the ear hears distance, evenly in octaves
  // Stops may be notes or hertz: a4 is key 69 and gives 440.
  const stops = path.split('>').map(stop => /^[a-g]/.test(stop) ? 440 * 2 ** ((keyOf(stop) - 69) / 12) : Number(stop));
  return t => {
    // t is the share of the way, 0 to 1. "300>900>300" at 0.25 is halfway through the first step:
    // 300 * 3 ** 0.5, about 520. The cap below 1 keeps stops[i + 1] inside the list.
    const place = Math.min(0.99999, t) * (stops.length - 1), i = Math.floor(place);
    return stops.length === 1 ? stops[0] : stops[i] * (stops[i + 1] / stops[i]) ** (place - i);
  };
};

/** Loud at once, or after `attack` seconds; then it dies away, quicker with a higher `fall` (0 keeps it until the end). */
function envelope(layer, t) {
  const length = layer.for ?? 0.2, attack = Math.max(layer.attack ?? 0.002, 0.0005);
  // The last 10 ms run down to zero whatever `fall` says, so that the end does not click.
  const end = Math.min(1, (length - t) / 0.01);
  return Math.min(1, t / attack) * Math.exp(-(layer.fall ?? 4) * Math.max(0, t - attack) / length) * Math.max(0, end);
}

/**
 * Adds copies of one finished sound: at 0.1, times 3, every 0.2 puts them at 0.1, 0.3 and 0.5 s.
 * Copies that overlap are summed, and noise repeats sample for sample.
 */
const repeated = (layer, one) => {
  const times = layer.times ?? 1, every = layer.every ?? layer.for ?? 0.2, start = layer.at ?? 0;
  const out = new Float32Array(Math.ceil((start + every * (times - 1)) * RATE) + one.length + 1);
  for (let n = 0; n < times; n++) {
    const at = Math.round((start + n * every) * RATE);
    for (let i = 0; i < one.length; i++) out[at + i] += one[i] * (layer.volume ?? 1);
  }
  return out;
};

function tone(layer) {
  const length = layer.for ?? 0.2, pitch = glide(layer.notes[0]), out = new Float32Array(Math.round(length * RATE));
  const overtones = layer.harmonics ?? 1;
  let phase = 0;
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE;
    // The phase is summed step by step, because computing it from t and the current pitch would
    // make it jump during a glide. `wobble` is in hertz, and depth 0.03 swings the pitch 3 %
    // either way.
    phase += 2 * Math.PI * pitch(t / length) * (1 + (layer.depth ?? 0.03) * (layer.wobble ? Math.sin(2 * Math.PI * layer.wobble * t) : 0)) / RATE;
    let value = 0;
    for (let h = 1; h <= overtones; h++) value += Math.sin(phase * h) / h ** 1.3;
    const tremble = layer.tremble ? 0.65 + 0.35 * Math.sin(2 * Math.PI * layer.tremble * t) : 1;
    out[i] = value * envelope(layer, t) * tremble * 0.5;
  }
  return repeated(layer, out);
}

// Where a mouth that makes this sound is loud: two pitches, and how loud it is on the whole.
const mouths = { a: [850, 1350, 1], e: [560, 1900, 0.9], i: [320, 2500, 0.75], o: [520, 920, 0.95], u: [330, 780, 0.8], m: [250, 1000, 0.3], w: [300, 650, 0.5], h: [600, 1500, 0.12] };

/** An animal's call: a pitch that glides, and the sounds through which the mouth goes, "500>720>430 miau". `rough` is breath in it. */
function throat(layer, chance) {
  // Both words are needed, first the pitch path, then the mouth sounds.
  const [path, sounds] = layer.notes, length = layer.for ?? 0.5, pitch = glide(path);
  for (const sound of sounds) if (!(sound in mouths)) throw new Error(`throat: no "${sound}"; there are ${Object.keys(mouths).join('')}`);
  const out = new Float32Array(Math.round(length * RATE)), block = 64, weights = [];
  let phase = 0, shake = 0;
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE;
    const now = pitch(t / length) * (1 + (layer.depth ?? 0.03) * (layer.wobble ? Math.sin(2 * Math.PI * layer.wobble * t) : 0));
    // The 36 weights are renewed only every 64 samples, about 1.5 ms, to save work; pitch and
    // phase still move with each sample.
    if (i % block === 0) {
      // "miau" has three steps. Halfway through the call place is 1.5, so n is 1 and way 0.5: the
      // mouth is midway between i and a, its low pitch at 585. A single letter stays on itself.
      const place = Math.min(0.9999, t / length) * (sounds.length - 1), n = Math.floor(place), way = (1 - Math.cos((place - n) * Math.PI)) / 2;
      const [low, high, loud] = mouths[sounds[n]].map((value, k) => value + ((mouths[sounds[n + 1] ?? sounds[n]])[k] - value) * way);
      shake = (layer.rough ?? 0) * (chance() * 2 - 1);
      for (let h = 1; h <= 36; h++) {
        const f = h * now, peak = (centre, width) => 1 / (1 + ((f - centre) / width) ** 2);
        // Each peak is full at its centre and half as strong one width away. The zero above 9000
        // Hz also ends the summing loop below, as higher h only means higher f.
        weights[h] = f > 9000 ? 0 : loud * (peak(low, 130) + 0.6 * peak(high, 190) + 0.12 * peak(3300, 500) + 0.03) / h ** 0.35;
      }
    }
    phase += 2 * Math.PI * now * (1 + shake * 0.12) / RATE;
    let value = 0;
    for (let h = 1; h <= 36 && weights[h] > 0; h++) value += Math.sin(phase * h) * weights[h];
    const tremble = layer.tremble ? 0.65 + 0.35 * Math.sin(2 * Math.PI * layer.tremble * t) : 1;
    // The layer is spread last, so an attack or fall written in the file replaces these defaults.
    out[i] = value * (1 + shake) * envelope({ attack: 0.03, fall: 1, ...layer }, t) * tremble * 0.4;
  }
  return repeated(layer, out);
}

/** Noise around a pitch that may glide; `width` in octaves. */
function noise(layer, chance) {
  const length = layer.for ?? 0.2, centre = glide(layer.notes[0]), out = new Float32Array(Math.round(length * RATE));
  // Turns octaves into the filter's sharpness: width 1 gives q of about 1.41, and a narrower band
  // a higher q.
  const q = 1 / (2 * Math.sinh(Math.LN2 / 2 * (layer.width ?? 1)));
  const gain = 1.3 * Math.sqrt(2000 / centre(0.5)); // a low band of noise holds less power
  const filters = [{ low: 0, band: 0 }, { low: 0, band: 0 }]; // two in a row: one alone lets too much hiss through
  for (let i = 0; i < out.length; i++) {
    // The extra division by 2 belongs to the two filter passes per sample.
    const t = i / RATE, f = 2 * Math.sin(Math.PI * Math.min(centre(t / length), 7000) / RATE / 2);
    let value = 0;
    for (let twice = 0; twice < 2; twice++) { // at double rate, to stay steady when high
      value = chance() * 2 - 1;
      for (const filter of filters) {
        // `low` moves first and `band` uses its new value; this order is part of what keeps the
        // filter steady. The state lives on between samples, so a glide stays smooth.
        filter.low += f * filter.band;
        filter.band += f * (value - filter.low - filter.band / q);
        value = filter.band / q;
      }
    }
    const tremble = layer.tremble ? 0.6 + 0.4 * Math.sin(2 * Math.PI * layer.tremble * t) : 1;
    out[i] = value * Math.sqrt(q) * envelope(layer, t) * tremble * gain;
  }
  return repeated(layer, out);
}

async function instrument(layer) {
  const isDrum = layer.source in drums, every = layer.every ?? 0.1, length = layer.for ?? 0.6;
  if (!isDrum && !(layer.source in instruments)) throw new Error(`no "${layer.source}"; there are tone, noise, throat, ${[...Object.keys(instruments), ...Object.keys(drums)].join(', ')}`);
  // A drum's c4 is only a filler, since midiFile takes the key from the drums table. Otherwise
  // each word is a step: "c5 . e5+g5" plays c5, rests, then plays two keys together.
  const steps = isDrum ? Array.from({ length: layer.times ?? 1 }, () => ['c4']) : layer.notes.map(chord => chord.split('+'));
  const notes = steps.flatMap((keys, i) => keys.filter(k => k !== '.').map(key => (
    { at: i * every, length, instrument: layer.source, key: keyOf(key), force: 0.75 })));
  const [left, right] = await play(notes, steps.length * every + length + 1.2);
  // Silence before the first note is dropped, a leading "." included, so only `at` delays a layer.
  const lead = trimStart(left, right);
  const mono = left.slice(lead).map((v, i) => (v + right[lead + i]) * 2 * (layer.volume ?? 1));
  const out = new Float32Array(mono.length + Math.round((layer.at ?? 0) * RATE));
  out.set(mono, Math.round((layer.at ?? 0) * RATE));
  return out;
}

function trimStart(left, right) {
  // The limit is 1 % of the peak. Pure silence finds no index, and the -1 becomes 0.
  const quiet = peak([left, right]) * ratio(-40);
  return Math.max(0, left.findIndex((v, i) => Math.abs(v) > quiet || Math.abs(right[i]) > quiet));
}

function randomFrom(text) {
  let seed = [...text].reduce((sum, c) => (sum * 31 + c.charCodeAt(0)) >>> 0, 7);
  // The product stays below 2 ** 53, so the arithmetic is exact and repeats everywhere. Results
  // run from 0 to just under 1.
  return () => { seed = (seed * 1664525 + 1013904223) >>> 0; return seed / 2 ** 32; };
}

const files = sources(name => name === 'effects.txt', features);
const effects = files.flatMap(readEffects);
// This stands last because both ways use constants declared throughout the file, which must be set
// before the call.
if (options.includes('--measure')) await measure(); else await make();
