// From Persian text with its short vowels written to its sounds: since our lines are fully vowelled, a few rules read
// them exactly. Long vowels are A, i, u:, the others a, e, o; ' stands before the stressed one.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const consonants = {
  ب: 'b', پ: 'p', ت: 't', ط: 't', ث: 's', س: 's', ص: 's', ج: 'dZ', چ: 'tS', ح: 'h', خ: 'x', د: 'd', ذ: 'z', ز: 'z', ض: 'z', ظ: 'z',
  ر: 'R', ژ: 'Z', ش: 'S', غ: 'q1', ق: 'q1', ف: 'f', ک: 'k', ك: 'k', گ: 'g', ل: 'l', م: 'm', ن: 'n', ه: 'h', ة: 't',
};
const A = '\u064e', E = '\u0650', O = '\u064f', AN = '\u064b', DOUBLE = '\u0651', NONE = '\u0652', JOINER = '\u200c';
const short = { [A]: 'a', [E]: 'e', [O]: 'o', [AN]: 'an' };
const isVowel = sound => /^[aeiouA]/.test(sound ?? '');

// Little words that lean on their neighbours: no stress of their own.
const weak = new Set(['ke', 'o', 'Ro', 'be', 'az', 'tA', 'ba', 'je', 'bA', 'va', 'tu:', 'tu:je', 'Ru:je', 'daR']);
const corrections = new Map(readFileSync(join(import.meta.dirname ?? new URL('.', import.meta.url).pathname, 'words.tsv'), 'utf8')
  .split('\n').filter(row => row.includes('\t') && !row.startsWith('#')).map(row => row.split('\t').map(cell => cell.trim())));

/** The whole line: the sounds of its words, punctuation as it stands. */
export const toSounds = text => text.replace(/[\p{L}\p{M}\u200c]+/gu, soundsOf).replaceAll('،', ',').replaceAll('؟', '?').replaceAll('؛', ';');

/** Words in which a short vowel was forgotten: they begin with two consonants or have no vowel at all. */
export function unclear(text) {
  return (text.match(/[\p{L}\p{M}\u200c]+/gu) ?? []).filter(word => {
    if (/(\p{L})\1\1/u.test(word)) return false; // بِرررر
    const sounds = soundsOf(word.replace(/(?<=.)تَر(ین)?$/u, '')).replace(/['\s]/g, '').match(/dZ|tS|q1|[a-zA-Z?]:?/g) ?? [];
    const open = sounds.map(isVowel);
    const crowd = sounds.some((sound, i) => open.slice(i, i + 3).join() === 'false,false,false' && (i === sounds.length - 3 || sound === sounds[i + 1] || /^[Rlmnjv]$/.test(sounds[i + 1])));
    return !open.includes(true) || (sounds.length > 1 && !open[0] && !open[1]) || crowd; // ایستگاه is no crowd
  });
}

/** What words.tsv says of a word, also with a linking e or an object's o behind it. */
function corrected(word) {
  const plain = text => corrections.get(text) ?? corrections.get(text.replace(/\p{M}/gu, ''));
  if (corrections.has(word)) return corrections.get(word);
  for (const [ending, sound] of [[/\u0650$/, 'e'], [/\u200c?یِ$/, 'je'], [/\u064fو$/, 'o']]) {
    const stem = word.replace(ending, '');
    if (stem !== word && plain(stem)) return plain(stem) + (/i$/.test(plain(stem)) && !sound.startsWith('j') ? 'j' : '') + sound; // یِکیُو
  }
  const [, stem, ending] = word.match(/^(.+ه)\u200c\u064e?(ست|[تمش](?:ون)?(?:\u064fو)?)$/u) ?? []; // میوه‌ست، همه‌شون، میوه‌شُو
  if (stem && plain(stem)?.endsWith('e')) return plain(stem).slice(0, -1) + 'a' + ending.replace('\u064fو', 'o').replace('ون', 'u:n').replace(/\p{L}/gu, letter => consonants[letter] ?? letter);
  return plain(word);
}

export function soundsOf(word) {
  const known = corrected(word);
  if (known) return known;
  const owned = /ه\u200c[تمش]ون(\u064fو)?$/u.test(word); // خونه‌تون
  word = word.replace(saidWithO, 'ُو').replace(/ه\u200c\u064e?(?=(ست|ت|م|ش)(ون)?(\u064fو)?$)/u, 'َ'); // خونه‌ت is said "khunat", خونه‌تُو "khunato"
  const sounds = word.split(JOINER).filter(part => part !== '').flatMap((part, index, parts) => read(part, index > 0, index === parts.length - 1 && !/^(می|نِمی|ن?ِ?می\u200c|بِ)/.test(word)));
  return stress(sounds.map((sound, i) => sound === 'q1' && isVowel(sounds[i - 1]) && isVowel(sounds[i + 1]) ? 'Q' : sound), word, owned); // soft between vowels
}

/** `mayLink`: a last ی may be the linking "ye" and not a verb's ending. */
function read(part, continued, mayLink) {
  // One entry for each letter: the letter and the marks on it.
  const letters = [...part.matchAll(/(\p{L})(\p{M}*)/gu)].map(m => ({ letter: m[1], marks: m[2], vowel: [...m[2]].map(mark => short[mark]).find(Boolean) }));
  const out = [];
  if (continued && part === 'ی') return ['j', 'e']; // خونه‌ی
  if (continued && part === 'ای') return ['?', 'i']; // نُقره‌ای
  letters.forEach(({ letter, marks, vowel }, i) => {
    const before = out.at(-1), next = letters[i + 1], end = i === letters.length - 1;
    const nextOpens = next && ('اآ'.includes(next.letter) || (next.letter === 'و' && !next.vowel && !nextIsVowelLetter(letters, i + 1)));
    const afterVowel = isVowel(before), closed = letters[i - 1]?.marks.includes(NONE);
    if (letter === 'آ') out.push('A');
    else if (letter === 'ا') {
      if (vowel) out.push(vowel);
      else if (i === 0 && next && 'یو'.includes(next.letter) && !next.vowel) return; // این، او
      else if (!(before === 'an')) out.push(i === 0 ? 'a' : 'A');
    } else if (letter === 'و') {
      if (before === 'o' && !vowel) return; // خُود، نُو
      if (before === 'x' && next?.letter === 'ا') return; // خواب
      if (before === 'x' && next && 'دشر'.includes(next.letter)) out.push('o'); // خود، خوش، خورد
      else if (vowel || marks.includes(DOUBLE)) out.push('v', ...(vowel ? [vowel] : []));
      else if ((i === 0 && !continued && letters.length > 1 && part[0] !== 'ا') || (afterVowel && letters[i - 1].letter !== 'ا') || (before === 'A') || closed) out.push('v');
      else if (next?.letter === 'ا' && before) out.push('v');
      else out.push('u:');
    } else if (letter === 'ی' || letter === 'ي' || letter === 'ئ') {
      const glide = letter === 'ئ' ? '?' : 'j';
      if (letter === 'ئ') out.push(glide, ...(vowel ? [vowel] : []));
      else if (vowel) out.push(...(!afterVowel && before && !closed ? ['i', 'j'] : ['j']), vowel); // آبیِ، چایِ
      else if (afterVowel && before === 'e') out.push('j'); // خِیلی
      else if (end && mayLink && leansOn.test(part)) out.push('j', 'e'); // صدای، جلوی
      else if (afterVowel) out.push('j');
      else if (!before && i === 0 && !continued) out.push('j');
      else if (closed) out.push('j');
      else if (nextOpens) out.push('i', 'j'); // بیا
      else out.push('i');
    } else if (letter === 'ع' || letter === 'ء' || letter === 'أ') {
      if (vowel) out.push(...(afterVowel ? ['?'] : []), vowel);
      else if (afterVowel && (nextOpens || next?.letter === 'ه' && i === letters.length - 2)) out.push('?'); // مَزرَعه
      else if (afterVowel && !end && !before.includes(':')) out[out.length - 1] += before === 'A' ? '' : ':'; // بَعد
    } else if (letter === 'ه' && end && !vowel) {
      if (before === 'e' || before === 'a' && part.length <= 3 && letters[0].letter === 'ن') return; // بِه، نَه
      if (letters[i - 1]?.letter === 'ی' && before === 'i') out.push('j', 'e'); // عالیه
      else if (afterVowel) out.push('h'); // راه
      else out.push('e'); // خونه
    } else if (consonants[letter]) {
      out.push(consonants[letter]);
      if (vowel) out.push(vowel);
    }
  });
  return out;
}

// "The voice of", "in front of": a ی after a long vowel at the end links to the next word, but not in these.
const leansOn = /(?<!^[چوه]|^|\u064eو)[او](?<!\u064eو)ی$/u;
// A و that is said "o" though it is written like "u".
const saidWithO = /(?<=^ن)و(?=بَ?ت|روز)|(?<=^د)و(?=بار|شَنب|چَرخ|قُل)|(?<=ط)و(?=ر)|(?<=^ل)و(?=دِر)|(?<=^اُت)و(?=بوس)|(?<=^هِلیک)و(?=پتِر)|(?<=^م)و(?=تور)|(?<=^ر)و(?=شَن|غَن)|(?<=(^|\u200c)ح)و(?=لِ?ه|ض|صِ)|(?<=^گ)و(?=جِ?ه)|(?<=^پُل)و$|(?<=^ن)و(?=کِ?$)/u;
const nextIsVowelLetter = (letters, i) => letters[i + 1] && 'اآی'.includes(letters[i + 1].letter);

const pastVerb = /(کَرد|شُد|بود|رَفت|ومَد|زَد|دید|گُفت|خورد|داد|داشت|ساخت|گِرِفت|آوُرد|تونِست|خواست|پُخت|چید|موند|بُرد|کِشید|رِسید|خوند|نِشَست|خوابید|چَرخید|خَندید|پَرید|دَوید|پوشید|تَرسید|پُرسید|شِنید|فَهمید|شُست|بَست|ریخت|نِوِشت|اُفتاد|شِکَست)(َ?م|یش?|یم|ین|َ?ن|َ?ند)?$/;
const firstStressed = /^ن?ِ?می\u200c|^ن?ِ?می[رخکدشبتگ](?!ون)|^(بَر|وَر)می|^بِ(?!ه|یش|یض|شقاب|رِنج|لیط|نزین|ستَنی)|^بُ(?=[در]ُ?و|خور|کُن)|^بیا(?!ب)|^میا(?!ن$)|^دار(?!و)|^باش|^کُن(?=[َمیه])|^نَ(?=کُن|شو|رو|خور|تَرس|مون|دار|باش|زَن|خوان|یُفت|دید|داد)|^بَر(?=دار|گَرد|گَشت)|^دَرآ/;
// A linking e, "is", "my", "your", "his", "are", the o of "this one": endings that never carry the stress.
// So is a last ی with a sukun: "a key", "you are kind" (کِلیدیْ), unlike the ی of آبی.
const leaning = /یْم?$|\u064e[تش]\u0652$|\u0650ه?$|یه$|(?<!بال|خواه|دَستک|وَرز|نَمای)\u0650(ش|ت)$|(?<!^آد|^بُل|^گوسف|^پیر?ه|^دام|گوئ|^قَد|^قَل|^شِک|گَرد|^دَه|پیراه|بَدَ?)\u064e(م|ن|ند)$|\u064fو$/;

/** Nouns are stressed on the last syllable before such endings, past verbs on their stem, commands and "می" on the first. */
function stress(sounds, word, owned) {
  const text = sounds.join('');
  const syllables = sounds.flatMap((sound, i) => isVowel(sound) ? [i] : []);
  if (weak.has(text) || syllables.length === 0) return text;
  let at = syllables.length - 1;
  const past = word.match(pastVerb);
  if (firstStressed.test(word)) at = 0;
  else if (past) at = /^نَ/.test(word) ? 0 : at - (past[2] ? 1 : 0);
  else if (/\u0650(ش|ت)\u064fو$|\u0650(ش|ت|م)(ون|\u0650ه|\u064eم)$/.test(word)) at -= 2;
  else if (owned) at -= word.endsWith('\u064fو') ? 2 : 1;
  else if (leaning.test(word) || (text.endsWith('je') && word.endsWith('ی'))) at--;
  at = Math.max(0, at);
  return [...sounds.slice(0, syllables[at]), "'", ...sounds.slice(syllables[at])].join('');
}
