// The neural voice: sounds as persian.mjs writes them become samples. The model lies outside the project (README.md).
// One line keeps one core busy, so a few workers share the lines of a run.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Worker, isMainThread, parentPort, workerData } from 'node:worker_threads';
import { biquad, root } from './audio.mjs';

export const VOICE_RATE = 24000;
const isVowel = sound => /^[aeiouA]/.test(sound);
const hushed = /^([ptkfsSx]|tS)$/, hissing = /^([fsSx]|tS)$/; // made without voice; those that can be held

// The model never learned Persian, but the languages it knows have nearly all its sounds.
const letters = {
  a: 'æ', A: 'ɑː', e: 'ɛ', o: 'o', i: 'iː', 'u:': 'uː', dZ: 'ʤ', tS: 'ʧ', R: 'ɾ', Z: 'ʒ', S: 'ʃ', q1: 'qʁ', Q: 'qʁ', g: 'ɡ', ':': 'ː', "'": 'ˈ',
};

/** What the model reads, sound by sound. A question mark before a sound is the catch in the throat; elsewhere it ends a question. */
export const spell = sounds => [...sounds.matchAll(/dZ|tS|q1|u:|\?(?=['a-zA-Z])|./gsu)]
  .map(([sound], i, all) => ({ sound, letters: sound === '?' && /^['a-zA-Z]/.test(all[i + 1]?.[0] ?? '') ? 'ʔ' : letters[sound] ?? sound }));

const asking = /(?<![a-zA-Z'])(tS'i|tSe|tS'and|k'i(je)?|k'ej|k'u:)(?![a-zA-Z])|(?<![a-zA-Z'])(kodZ'A|kod'u:?m|tSeR'A|tSeq1|tSik'AR|tSet'?oR|tSand)/; // چی، کِی، کُجا، چِرا …

/**
 * How much higher than the model would each sound is spoken, for it tells everything like news. A question rises: in
 * Persian only that tells "are you coming?" from "you are coming"; where a word asks ("what", "which") less is enough.
 * Joy leaps up on the stressed vowels, most on the first and the last, and comes down at the end.
 */
export function tune(sounds) {
  const higher = sounds.map(() => 1);
  let begin = 0;
  sounds.forEach((sound, end) => {
    if (!/[.!?]/.test(sound) || /[a-zA-Z']/.test(sounds[end + 1] ?? '')) return;
    if (sound === '?') ask(begin, end);
    if (sound === '!') rejoice(begin, end);
    begin = end + 1;
  });
  return higher;

  function ask(begin, end) {
    const vowel = sounds.slice(0, end).findLastIndex(isVowel), rise = asking.test(sounds.slice(begin, end).join('')) ? 1.8 : 2.6;
    for (let i = Math.max(begin, vowel - 3); i <= end; i++) higher[i] = i < vowel - 1 ? 1 + (rise - 1) * 0.25 : i < end ? 1 + (rise - 1) * 0.8 : rise;
  }

  function rejoice(begin, end) {
    const stressed = sounds.flatMap((sound, i) => i >= begin && i < end && sound === "'" ? [i] : []);
    for (let i = begin; i < end; i++) higher[i] = 1.08;
    for (const at of stressed) higher.fill(at === stressed.at(-1) ? 1.55 : at === stressed[0] ? 1.4 : 1.2, Math.max(begin, at - 1), at + 2);
  }
}

/** The model's folder: VELUNDRA_VOICES names it, else it is `shared/voices` beside the project. */
export function modelFolder() {
  const folder = process.env.VELUNDRA_VOICES || join(root, '../shared/voices');
  if (existsSync(join(folder, 'model.onnx'))) return folder;
  throw new Error(`No voice model in ${folder}. tools/sound/README.md tells how to get it; VELUNDRA_VOICES can name another folder.`);
}

/** `count` voices that speak at the same time. say(sounds, speaker) gives the samples. */
export function openSpeech(count) {
  const folder = modelFolder(), idle = [], waiting = [];
  const workers = Array.from({ length: count }, () => new Worker(new URL(import.meta.url), { workerData: folder }));
  const next = () => { while (idle.length > 0 && waiting.length > 0) waiting.shift()(idle.pop()); };
  workers.forEach(worker => idle.push(worker));
  return {
    async say(sounds, speaker) {
      const worker = await new Promise(free => { waiting.push(free); next(); });
      try {
        return await new Promise((done, fail) => {
          worker.removeAllListeners();
          worker.once('message', answer => answer.error ? fail(new Error(answer.error)) : done(answer));
          worker.once('error', fail);
          worker.postMessage({ sounds, speaker });
        });
      } finally { idle.push(worker); next(); }
    },
    close: () => Promise.all(workers.map(worker => worker.terminate())),
  };
}

if (!isMainThread && workerData) await serve(workerData);

async function serve(folder) {
  const { InferenceSession, Tensor } = await import('onnxruntime-node');
  const { vocab } = JSON.parse(readFileSync(join(folder, 'vocab.json'), 'utf8'));
  const session = await InferenceSession.create(opened(readFileSync(join(folder, 'model.onnx'))), { intraOpNumThreads: 1, interOpNumThreads: 1 });
  parentPort.on('message', async ({ sounds, speaker }) => {
    try { parentPort.postMessage(await say(sounds, speaker)); } catch (error) { parentPort.postMessage({ error: error.message }); }
  });

  async function say(sounds, { voices, pace, vowels, before, tone: voiceTone = 1 }) {
    const parts = spell(sounds).map(part => ({ ...part, tokens: [...part.letters].map(letter => vocab[letter]).filter(token => token !== undefined) }));
    const tokens = [0, ...parts.flatMap(part => part.tokens), 0];
    // A voice is 510 rows of 256 numbers; the row goes by the length of what is said.
    const style = new Float32Array(256);
    for (const [name, weight] of Object.entries(voices)) {
      const file = readFileSync(join(folder, `${name}.bin`)), row = new Float32Array(file.buffer.slice(file.byteOffset, file.byteOffset + file.length), (Math.min(tokens.length - 2, 510) - 1) * 1024, 256);
      row.forEach((value, i) => { style[i] += value * weight; });
    }
    // Slow vowels carry a word; slow consonants blur. Where the silence around a word is long, the voice hums into it.
    const last = parts.findLastIndex(({ sound }) => /[a-zA-Z]/.test(sound));
    const speed = Float32Array.from([pace * before, ...parts.flatMap(({ sound, tokens }, i) => tokens.map(() => pace * (isVowel(sound) ? vowels : i === last && hushed.test(sound) ? 1.5 : 1))), pace]);
    const higher = tune(parts.map(part => part.sound)), tone = Float32Array.from([1, ...parts.flatMap(({ tokens }, i) => tokens.map(() => higher[i])), higher.at(-1)], value => value * voiceTone);
    const result = await session.run({
      tokens: new Tensor('int64', BigInt64Array.from(tokens, BigInt), [1, tokens.length]),
      style: new Tensor('float32', style, [1, 256]),
      speed: new Tensor('float32', speed, [speed.length]),
      tone: new Tensor('float32', tone, [1, tone.length]),
    });
    const spoken = parts.map(part => part.sound).filter(sound => /[a-zA-Z]/.test(sound));
    return { samples: withoutHum(result.audio.data, hushed.test(spoken[0]), hissing.test(spoken.at(-1))) };
  }
}

/** Silences what the voice hums before a first and after a last sound that is made without voice, as in کَفش. */
function withoutHum(samples, first, last) {
  const frame = VOICE_RATE / 80, farthest = 20; // frames: where no hiss is near, nothing is cut
  const power = band => Array.from({ length: Math.ceil(band.length / frame) }, (_, f) => band.subarray(f * frame, (f + 1) * frame).reduce((sum, v) => sum + v * v, 1e-9));
  const low = power(pass(samples, 800, false)), high = power(pass(samples, 1800, true)), most = Math.max(...low);
  const sounds = (_, f) => low[f] + high[f] > most * 1e-4, hisses = (_, f) => high[f] > low[f] * 0.6 && high[f] > most * 1e-5;
  const begin = low.findIndex(sounds), end = low.findLastIndex(sounds);
  const opening = low.findIndex((v, f) => f >= begin && hisses(v, f)), closing = low.findLastIndex((v, f) => f <= end && hisses(v, f));
  const from = first && opening >= 0 && opening - begin <= farthest ? opening * frame : 0;
  const to = last && closing > opening && end - closing <= farthest ? (closing + 1) * frame : samples.length;
  return samples.map((v, i) => v * Math.min(1, Math.max(0, (i - from) / frame * 2), Math.max(0, (to - i) / frame))); // no edge that clicks
}

/** What lies above or below a frequency, by four poles. */
function pass(samples, hertz, above) {
  const turn = 2 * Math.PI * hertz / VOICE_RATE, c = Math.cos(turn), alpha = Math.sin(turn) / Math.SQRT2, whole = 1 + alpha;
  const outer = (above ? 1 + c : 1 - c) / 2 / whole, part = [outer, above ? -2 * outer : 2 * outer, outer, -2 * c / whole, (1 - alpha) / whole];
  return biquad(biquad(samples, part), part);
}

/**
 * The model as published has one pace for a whole line and its own melody. We let it take a pace and a tone for each
 * sound: the fixed length of the pace is struck out, and a few steps that raise the melody, written behind the model,
 * go between the melody and its reader. A model is a row of fields, each with its kind, its length and its content.
 */
function opened(model) {
  const bytes = text => Buffer.from(text, 'latin1'), field = (kind, ...content) => {
    const all = Buffer.concat(content), size = [];
    for (let rest = all.length; size.length === 0 || rest > 0; rest >>= 7) size.push(rest & 127 | (rest > 127 ? 128 : 0));
    return Buffer.concat([Buffer.from([kind, ...size]), all]);
  };
  const change = (pattern, at, value) => {
    const found = model.indexOf(pattern);
    if (found < 0) throw new Error('This voice model is another one than tools/sound/README.md names.');
    model[found + at] = value;
  };
  const melody = '/encoder/Squeeze_output_0', raised = '/encoder/Squeeze_output_X', axis = '/encoder/bert/Unsqueeze_output_0';
  const pace = bytes('\n\x05speed\x12\n\n\x08\x08\x01\x12\x04\n\x02\x08\x01');
  change(pace, pace.length - 2, 0x78);
  change(Buffer.concat([field(0x0a, bytes(melody)), field(0x0a, bytes('/encoder/Constant_20_output_0'))]), 1 + melody.length, 'X'.charCodeAt(0));

  const open = field(0x0a, Buffer.from([0x78, 1])), shape = field(0x12, open, open); // two lengths that are free
  const input = name => field(0x3a, field(0x5a, field(0x0a, bytes(name)), field(0x12, field(0x0a, Buffer.from([8, 1]), shape))));
  const step = (does, from, to, ...how) => field(0x3a, field(0x0a, ...from.map(name => field(0x0a, bytes(name))), field(0x12, bytes(to)), field(0x1a, bytes(to)), field(0x22, bytes(does)), ...how));
  const number = (name, value) => field(0x2a, field(0x0a, bytes(name)), Buffer.from([0x18, value, 0xa0, 1, 2]));
  const list = (name, ...values) => field(0x2a, field(0x0a, bytes(name)), ...values.map(value => Buffer.from([0x40, value])), Buffer.from([0xa0, 1, 7]));
  return Buffer.concat([
    model, input('tone'),
    step('MatMul', ['tone', '/encoder/Cast_4_output_0'], 'toneInTime'), // from one for each sound to one for each moment
    step('Transpose', ['toneInTime'], 'toneColumn'),
    step('Concat', ['toneColumn', 'toneColumn'], 'toneTwice', number('axis', 1)), // the melody has two values for each moment
    step('Flatten', ['toneTwice'], 'toneRow', number('axis', 0)),
    step('Unsqueeze', ['toneRow', axis], 'toneSteps'),
    step('AveragePool', ['toneSteps'], 'toneSlope', list('kernel_shape', 13), list('pads', 6, 6)), // a voice glides
    step('Flatten', ['toneSlope'], 'toneSmooth', number('axis', 0)),
    step('Mul', [melody, 'toneSmooth'], raised),
  ]);
}
