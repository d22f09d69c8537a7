// Makes the synthesizer's voice softer and its melody human. The same line is spoken twice: once on one note, from which
// the shape of the mouth is read cleanly, and once with melody. We sing the first with the smoothed melody of the second:
// no steps between syllables, a little unsteadiness, some breath. Hisses and clicks between the vowels stay as they were.

import { Worker, isMainThread, parentPort, workerData } from 'node:worker_threads';

const HOP = 0.005, SIZE = 1024;

/** The same as humanize, on a core of its own. */
export const humanizeAside = (...args) => new Promise((done, fail) => {
  const worker = new Worker(new URL(import.meta.url), { workerData: args });
  worker.once('message', done);
  worker.once('error', fail);
});

/** `level` and `melodic` are the two readings at `rate`; `note` is the pitch of the first, in Hz. */
export function humanize(level, melodic, rate, note, { lively = 1, breath = 0.04, lowest = 90, highest = 550 } = {}) {
  const period = exactPeriod(level, rate / note), frames = Math.floor(level.length / rate / HOP);
  const voiced = smooth(voicing(level, rate, period, frames), 1.2);
  const mouth = envelopes(level, rate, period, frames);
  const pace = melodic.length / level.length; // the two readings differ by a hair in length
  const melody = contour(melodic, rate, frames, pace, lowest, highest, lively);
  const sung = sing(mouth, voiced, melody, rate, level.length, breath);
  // Bring the sung vowels to the strength of the spoken ones, then join them with the spoken consonants.
  let was = 0, is = 0;
  const at = i => { const x = i / rate / HOP, f = Math.min(frames - 2, Math.floor(x)); return voiced[f] + (voiced[f + 1] - voiced[f]) * Math.min(1, x - f); };
  for (let i = 0; i < level.length; i++) if (at(i) > 0.9) { was += level[i] ** 2; is += sung[i] ** 2; }
  const gain = Math.sqrt(was / Math.max(is, 1e-12)), lift = breathLift(level, rate, voiced);
  return sung.map((v, i) => {
    const w = Math.min(1, Math.max(0, at(i) * 3 - 0.3)), f = Math.min(frames - 1, Math.floor(i / rate / HOP));
    return v * gain * Math.sqrt(w) + level[i] * lift[f] * Math.sqrt(1 - w);
  });
}

/** The synthesizer whispers its x, f and h some 20 dB below the vowels; in clear speech they are twice as loud. Hisses and silence stay. */
function breathLift(level, rate, voiced) {
  const strength = voiced.map((_, f) => {
    let sum = 1e-12;
    const middle = Math.round(f * HOP * rate), half = Math.round(rate * HOP);
    for (let i = middle - half; i < middle + half; i++) sum += (level[i] ?? 0) ** 2;
    return Math.sqrt(sum / half / 2);
  });
  const vowels = strength.filter((_, f) => voiced[f] > 0.9), usual = vowels.reduce((sum, v) => sum + v, 0) / Math.max(1, vowels.length);
  return smooth(strength.map(v => v < usual * 0.03 ? 1 : Math.min(2.2, Math.max(1, usual * 0.22 / v))), 1.5);
}

function exactPeriod(sound, guess) {
  let best = guess, most = -1;
  for (let lag = Math.round(guess * 0.85); lag <= guess * 1.15; lag++) {
    let sum = 0;
    for (let i = lag; i < sound.length; i++) sum += sound[i] * sound[i - lag];
    if (sum > most) { most = sum; best = lag; }
  }
  return best;
}

/** How much each moment repeats itself after one period: near 1 in vowels, near 0 in hisses and pauses. */
function voicing(sound, rate, period, frames) {
  const half = Math.round(period * 1.5);
  return Float32Array.from({ length: frames }, (_, f) => {
    const middle = Math.round(f * HOP * rate);
    let best = 0;
    for (let lag = period - 1; lag <= period + 1; lag++) {
      let both = 0, one = 1e-9, other = 1e-9;
      for (let i = Math.max(lag, middle - half); i < Math.min(sound.length, middle + half); i++) {
        both += sound[i] * sound[i - lag]; one += sound[i] ** 2; other += sound[i - lag] ** 2;
      }
      if (one > 1e-5 * half) best = Math.max(best, both / Math.sqrt(one * other));
    }
    return Math.min(1, Math.max(0, (best - 0.45) / 0.35));
  });
}

/** The mouth's shape at each moment: a smooth spectrum (log power) without the ripple of the single harmonics. */
function envelopes(sound, rate, period, frames) {
  const half = Math.round(period * 1.5), width = Math.max(1, Math.round(SIZE / period / 3)), out = [];
  const re = new Float64Array(SIZE), im = new Float64Array(SIZE);
  for (let f = 0; f < frames; f++) {
    const middle = Math.round(f * HOP * rate);
    re.fill(0); im.fill(0);
    let weight = 0;
    for (let i = -half; i <= half; i++) {
      const w = 0.5 + 0.5 * Math.cos(Math.PI * i / half);
      weight += w * w;
      re[(i + SIZE) % SIZE] = (sound[middle + i] ?? 0) * w;
    }
    fft(re, im);
    const power = Float64Array.from({ length: SIZE }, (_, k) => (re[k] ** 2 + im[k] ** 2) / weight);
    // One harmonic's distance of averaging, then a cut of everything in the log spectrum that repeats with the period.
    let sum = 0;
    for (let k = -width; k <= width; k++) sum += power[(k + SIZE) % SIZE];
    for (let k = 0; k < SIZE; k++) {
      re[k] = Math.log(sum / (2 * width + 1) + 1e-10); im[k] = 0;
      sum += power[(k + width + 1) % SIZE] - power[(k - width + SIZE) % SIZE];
    }
    fft(re, im);
    for (let k = 0; k < SIZE; k++) {
      const q = Math.min(k, SIZE - k), x = Math.PI * q / period;
      const lifter = q >= period ? 0 : (q === 0 ? 1 : Math.sin(x) / x) * (1.18 - 0.18 * Math.cos(2 * x));
      re[k] *= lifter / SIZE; im[k] = 0;
    }
    out.push(Float64Array.from(re)); // kept as a cepstrum: from there the way to a pulse is short
  }
  // Mouths move slowly: soften the jumps between the synthesizer's steps.
  return out.map((_, f) => {
    const blended = new Float64Array(SIZE);
    let total = 0;
    for (let d = -3; d <= 3; d++) {
      const other = out[f + d], w = Math.exp(-d * d / 4);
      if (other) { total += w; for (let k = 0; k < SIZE; k++) blended[k] += other[k] * w; }
    }
    return blended.map(v => v / total);
  });
}

/** The melody in Hz at each moment: read from the second voice, bridged over gaps, smoothed, made livelier or calmer. */
function contour(sound, rate, frames, pace, lowest, highest, lively) {
  const shortest = Math.round(rate / highest), longest = Math.round(rate / lowest), heard = new Float64Array(frames);
  for (let f = 0; f < frames; f++) {
    const middle = Math.round(f * HOP * rate * pace), half = longest;
    const scores = [];
    for (let lag = shortest; lag <= longest; lag++) {
      let both = 0, one = 1e-9, other = 1e-9;
      for (let i = -half; i < half; i += 2) {
        const a = sound[middle + i] ?? 0, b = sound[middle + i - lag] ?? 0;
        both += a * b; one += a * a; other += b * b;
      }
      scores.push(one > 1e-5 * half ? both / Math.sqrt(one * other) : 0);
    }
    // The first high peak is the pitch; later ones are its multiples.
    const top = Math.max(...scores);
    if (top < 0.6) continue;
    const at = scores.findIndex((s, i) => s > top * 0.92 && s >= (scores[i - 1] ?? -1) && s >= (scores[i + 1] ?? -1));
    if (at <= 0 || at >= scores.length - 1) continue;
    const [left, peak, right] = scores.slice(at - 1, at + 2);
    heard[f] = rate / (shortest + at + (left - right) / 2 / (left - 2 * peak + right || 1));
  }
  const alike = (a, b) => b > 0 && Math.abs(Math.log(a / b)) < 0.12; // a slip of the ear stands alone
  const known = [...heard.keys()].filter(f => heard[f] > 0 && [-3, -2, -1, 1, 2, 3].filter(d => alike(heard[f], heard[f + d])).length >= 3);
  if (known.length === 0) return heard.fill(200);
  const middle = known.map(f => heard[f]).sort((a, b) => a - b)[Math.floor(known.length / 2)];
  const logs = new Float64Array(frames);
  for (let f = 0, next = 0; f < frames; f++) {
    while (next < known.length - 1 && known[next] < f) next++;
    const right = known[next], left = known[Math.max(0, next - 1)];
    const part = right === left ? 0 : Math.min(1, Math.max(0, (f - left) / (right - left)));
    logs[f] = Math.log(heard[left] / middle) * (1 - part) + Math.log(heard[right] / middle) * part;
  }
  const calm = smooth(smooth(logs, 5), 5);
  return calm.map((v, f) => middle * Math.exp(v * lively + 0.008 * Math.sin(f * 0.061) + 0.006 * Math.sin(f * 0.173 + 1) + 0.003 * Math.sin(f * 0.41 + 2)));
}

function sing(mouth, voiced, melody, rate, length, breath) {
  const out = new Float32Array(length), chance = random();
  let time = 0;
  while (time < length - 1) {
    const f = Math.min(mouth.length - 1, Math.round(time / rate / HOP)), pitch = melody[f], step = rate / pitch;
    if (voiced[f] > 0.05) {
      const start = Math.floor(time);
      const pulse = response(mouth[f], time - start, rate, k => 1 - airAt(k, breath), Math.sqrt(step));
      for (let i = 0; i < SIZE / 2 && start + i < length; i++) out[start + i] += pulse[i];
      // Breath: the same mouth, blown through with noise for as long as the pulse lasts.
      const air = response(mouth[f], 0, rate, k => airAt(k, breath), 1);
      for (let n = 0; n < step; n++) {
        const v = (chance() + chance() + chance() - 1.5) * 2;
        for (let i = 0; i < 160 && start + n + i < length; i++) out[start + n + i] += air[i] * v;
      }
    }
    time += step * (1 + 0.006 * (chance() - 0.5));
  }
  return out;
}

/** The share of breath in the voice grows with frequency. */
const airAt = (hertz, breath) => Math.min(1, breath * (0.15 + (hertz / 2500) ** 2));

/** What one push of air sounds like behind this mouth. */
function response(cepstrum, delay, rate, share, gain) {
  const re = new Float64Array(SIZE), im = new Float64Array(SIZE);
  re[0] = cepstrum[0] / 2;
  for (let k = 1; k < SIZE / 2; k++) re[k] = cepstrum[k]; // folding gives the mouth's natural phase
  fft(re, im);
  for (let k = 0; k <= SIZE / 2; k++) {
    const size = Math.exp(re[k]) * Math.sqrt(share(k * rate / SIZE)) * gain, angle = -im[k] + 2 * Math.PI * k * delay / SIZE;
    re[k] = size * Math.cos(angle) / SIZE; im[k] = size * Math.sin(angle) / SIZE;
    if (k > 0 && k < SIZE / 2) { re[SIZE - k] = re[k]; im[SIZE - k] = -im[k]; }
  }
  im[0] = im[SIZE / 2] = 0;
  fft(re, im);
  return re;
}

function smooth(values, sigma) {
  const reach = Math.ceil(sigma * 3);
  return values.map((_, i) => {
    let sum = 0, total = 0;
    for (let d = -reach; d <= reach; d++) if (i + d >= 0 && i + d < values.length) { const w = Math.exp(-d * d / 2 / sigma / sigma); sum += values[i + d] * w; total += w; }
    return sum / total;
  });
}

const cosines = Float64Array.from({ length: SIZE / 2 }, (_, k) => Math.cos(2 * Math.PI * k / SIZE));
const sines = Float64Array.from({ length: SIZE / 2 }, (_, k) => -Math.sin(2 * Math.PI * k / SIZE));

function fft(re, im) {
  for (let i = 1, j = 0; i < SIZE; i++) {
    let bit = SIZE >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) { [re[i], re[j]] = [re[j], re[i]]; [im[i], im[j]] = [im[j], im[i]]; }
  }
  for (let size = 2; size <= SIZE; size <<= 1) {
    const half = size >> 1, step = SIZE / size;
    for (let i = 0; i < SIZE; i += size) {
      for (let k = 0; k < half; k++) {
        const c = cosines[k * step], s = sines[k * step], a = i + k, b = a + half;
        const x = re[b] * c - im[b] * s, y = re[b] * s + im[b] * c;
        re[b] = re[a] - x; im[b] = im[a] - y; re[a] += x; im[a] += y;
      }
    }
  }
}

function random() { let seed = 12345; return () => { seed = (seed * 1664525 + 1013904223) >>> 0; return seed / 2 ** 32; }; }

if (!isMainThread) parentPort.postMessage(humanize(...workerData));
