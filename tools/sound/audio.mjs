// What the three sound tools share: finding sources, running programs, measuring and shaping samples, writing Ogg.
// Sound is one Float32Array per channel at RATE samples a second.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, openSync, readSync, closeSync, readdirSync, renameSync, statSync, unlinkSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';

export const RATE = 44100;
export const here = dirname(fileURLToPath(import.meta.url));
export const root = resolve(here, '../..');
export const short = path => relative(root, path);

// ./dev voices --check keys: an option, and a word that narrows the work to paths with it.
export const options = process.argv.slice(2).filter(word => word.startsWith('--'));
export const features = process.argv.slice(2).filter(word => !word.startsWith('--'));

process.stdout.on('error', () => process.exit()); // "| head" has seen enough

// What we throw ourselves is for whoever wrote the line, the tune or the effect; anything else is for us.
process.on('uncaughtException', error => {
  console.error(error.constructor === Error ? error.message : error.stack);
  process.exit(1);
});

/** Stops with one plain line when a program is not installed. */
export function need(packages) {
  const path = process.env.PATH.split(':');
  const missing = Object.entries(packages).filter(([program]) => !path.some(folder => existsSync(join(folder, program))));
  if (missing.length === 0) return;
  console.error(`Missing: ${missing.map(m => m[0]).join(', ')}. Install with: sudo apt-get install ${[...new Set(missing.map(m => m[1]))].join(' ')}`);
  process.exit(1);
}

/** Runs a program, feeds it bytes, gives what it prints. */
export function run(program, args, input) {
  return new Promise((done, fail) => {
    const child = spawn(program, args.map(String), { stdio: ['pipe', 'pipe', 'pipe'] });
    const out = [], err = [];
    child.stdout.on('data', d => out.push(d));
    child.stderr.on('data', d => err.push(d));
    child.stdin.on('error', () => { }); // a program that needs no more input may close early
    child.on('error', fail);
    child.on('close', code => code === 0 ? done(Buffer.concat(out)) : fail(new Error(`${program}: ${Buffer.concat(err).toString().trim().slice(-600)}`)));
    child.stdin.end(input);
  });
}

/** All files below src whose name matches; `features` keeps those whose path contains one of the words. */
export function sources(matches, features = []) {
  const found = [];
  const walk = folder => {
    for (const entry of readdirSync(folder, { withFileTypes: true })) {
      if (entry.name === 'bin' || entry.name === 'obj') continue;
      const path = join(folder, entry.name);
      if (entry.isDirectory()) walk(path); else if (matches(entry.name)) found.push(path);
    }
  };
  walk(join(root, 'src'));
  return found.sort().filter(path => features.length === 0 || features.some(word => short(path).includes(word)));
}

/** Does every job, as many at a time as there are cores; says at the end how many failed. */
export async function inParallel(jobs, work) {
  let next = 0, failed = 0;
  const worker = async () => {
    while (next < jobs.length) {
      const job = jobs[next++];
      try { await work(job); } catch (error) { failed++; console.error(`FAILED ${job.name}: ${error.message}`); }
    }
  };
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), 8) }, worker));
  if (failed > 0) process.exitCode = 1;
  return failed;
}

// A made file carries the stamp of its source inside, as a comment. A file without one is a real recording,
// put there by a person: the tools never touch it.
export const stamp = (kind, ...parts) => `${kind}-${createHash('sha1').update(JSON.stringify(parts)).digest('hex').slice(0, 12)}`;

export function stampOf(ogg) {
  if (!existsSync(ogg)) return null;
  const head = Buffer.alloc(4096), file = openSync(ogg, 'r');
  readSync(file, head, 0, head.length, 0);
  closeSync(file);
  return head.toString('latin1').match(/VELUNDRA=([a-z]+-[0-9a-f]{12})/i)?.[1] ?? 'recorded';
}

export const isCurrent = (ogg, wanted) => [wanted, 'recorded'].includes(stampOf(ogg));

/** Removes made files of this kind in `sounds` whose source line is gone. */
export function removeStale(sounds, kind, wanted) {
  if (!existsSync(sounds)) return;
  for (const name of readdirSync(sounds, { recursive: true })) {
    const path = join(sounds, name);
    if (!name.endsWith('.ogg') || wanted.has(path) || !statSync(path).isFile()) continue;
    if (!stampOf(path).startsWith(kind + '-')) continue;
    unlinkSync(path);
    console.log(`removed ${short(path)}`);
  }
}

/** `notes`: what else the app reads in the file, such as VARY=5; `rate`: samples a second in the file. */
export async function writeOgg(path, channels, stampText, quality, { notes = [], rate = RATE } = {}) {
  mkdirSync(dirname(path), { recursive: true });
  const frames = channels[0].length, mixed = new Float32Array(frames * channels.length);
  channels.forEach((channel, c) => { for (let i = 0; i < frames; i++) mixed[i * channels.length + c] = channel[i]; });
  const part = path + '.part';
  await run('ffmpeg', ['-loglevel', 'error', '-y', '-f', 'f32le', '-ar', RATE, '-ac', channels.length, '-i', '-',
    '-ar', rate, '-c:a', 'libvorbis', '-q:a', quality, '-fflags', '+bitexact', '-flags:a', '+bitexact',
    '-metadata', `VELUNDRA=${stampText}`, ...notes.flatMap(note => ['-metadata', note]), '-f', 'ogg', part], Buffer.from(mixed.buffer));
  renameSync(part, path); // whoever reads meanwhile sees the old file or the new one, never half
}

export async function readSound(path, channels = 1, effects = []) {
  const data = path.endsWith('.ogg') && effects.length === 0
    ? await run('ffmpeg', ['-loglevel', 'error', '-i', path, '-f', 'f32le', '-ar', RATE, '-ac', channels, '-'])
    : await run('sox', [path, '-t', 'f32', '-r', RATE, '-c', channels, '-', ...effects]);
  return split(data, channels);
}

export function split(data, channels) {
  const mixed = new Float32Array(data.buffer.slice(data.byteOffset, data.byteOffset + data.length - data.length % 4));
  return Array.from({ length: channels }, (_, c) => Float32Array.from({ length: Math.floor(mixed.length / channels) }, (_, i) => mixed[i * channels + c]));
}

export const peak = channels => channels.reduce((most, ch) => ch.reduce((m, v) => Math.max(m, Math.abs(v)), most), 0);
export const decibels = ratio => 20 * Math.log10(Math.max(ratio, 1e-9));
export const ratio = db => 10 ** (db / 20);

/** Loudness in LUFS as broadcasters measure it (ITU-R BS.1770): high-shelf, low cut, gated blocks of 0.4 s. */
export function loudness(channels) {
  const powers = [];
  const block = Math.round(0.4 * RATE), hop = block / 4;
  const weighted = channels.map(ch => biquad(biquad(ch, [1.5308412300, -2.6509799951, 1.1690790799, -1.6636551132, 0.7125954280]),
    [1, -2, 1, -1.9891696736, 0.9891990357]));
  const frames = weighted[0].length;
  for (let at = 0; at === 0 || at + block <= frames; at += hop) {
    let sum = 0;
    const end = Math.min(frames, at + block);
    for (const ch of weighted) for (let i = Math.floor(at); i < end; i++) sum += ch[i] * ch[i];
    powers.push(sum / (end - Math.floor(at)));
  }
  const level = power => -0.691 + 10 * Math.log10(power + 1e-12);
  const mean = list => list.reduce((a, b) => a + b, 0) / Math.max(1, list.length);
  const loud = powers.filter(p => level(p) > -70);
  return level(mean(loud.filter(p => level(p) > level(mean(loud)) - 10)));
}

export function biquad(input, [b0, b1, b2, a1, a2]) {
  const out = new Float32Array(input.length);
  let x1 = 0, x2 = 0, y1 = 0, y2 = 0;
  for (let i = 0; i < input.length; i++) {
    const x = input[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    out[i] = y; x2 = x1; x1 = x; y2 = y1; y1 = y;
  }
  return out;
}

/** Brings sound to a loudness; peaks above the ceiling are turned down smoothly, never cut off. */
export function level(channels, lufs, ceiling = -1.5) {
  for (let round = 0; round < 8; round++) {
    const gain = ratio(lufs - loudness(channels));
    channels = limit(channels.map(ch => ch.map(v => v * gain)), ratio(ceiling));
  }
  return channels;
}

function limit(channels, ceiling) {
  const frames = channels[0].length, ahead = Math.round(0.004 * RATE), release = Math.exp(-1 / (0.08 * RATE));
  const wanted = new Float32Array(frames).fill(1);
  for (const ch of channels) for (let i = 0; i < frames; i++) wanted[i] = Math.min(wanted[i], ceiling / Math.max(ceiling, Math.abs(ch[i])));
  // The gain falls before a peak arrives (backward pass) and recovers slowly after it (forward pass).
  const gain = wanted.slice();
  for (let i = frames - 2; i >= 0; i--) gain[i] = Math.min(gain[i], gain[i + 1] + 1 / ahead);
  for (let i = 1; i < frames; i++) gain[i] = Math.min(gain[i], 1 - (1 - gain[i - 1]) * release);
  return channels.map(ch => ch.map((v, i) => v * gain[i]));
}

/** Cuts silence off both ends, leaving `lead` and `tail` seconds, and fades the edges. */
export function trim(channels, { below = -50, lead = 0.01, tail = 0.08, fadeIn = 0.004, fadeOut = 0.05 } = {}) {
  const quiet = peak(channels) * ratio(below), frames = channels[0].length;
  const loud = i => channels.some(ch => Math.abs(ch[i]) > quiet);
  let from = 0, to = frames - 1;
  while (from < to && !loud(from)) from++;
  while (to > from && !loud(to)) to--;
  from = Math.max(0, from - Math.round(lead * RATE));
  to = Math.min(frames, to + Math.round(tail * RATE));
  return channels.map(ch => fade(ch.slice(from, to), fadeIn, fadeOut));
}

export function fade(ch, seconds, secondsOut) {
  const rise = Math.round(seconds * RATE), fall = Math.round(secondsOut * RATE);
  for (let i = 0; i < rise && i < ch.length; i++) ch[i] *= i / rise;
  for (let i = 0; i < fall && i < ch.length; i++) ch[ch.length - 1 - i] *= 0.5 - 0.5 * Math.cos(Math.PI * i / fall);
  return ch;
}
