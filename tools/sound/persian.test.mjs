// node --test tools/sound: how the voices read Persian. A word that was once read wrong belongs in this list.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { soundsOf, toSounds, unclear } from './persian.mjs';
import { spell, tune } from './speech.mjs';

/**
 * Keys go to soundsOf as written, and the values must match its answer to the letter. The stress
 * mark stands right before the stressed vowel, not before its syllable. An entry in words.tsv wins
 * over the rules, so a change there can break a line here too. In صَندوق the last ق stays q1, but
 * in صَندوقِشون it lies between u: and e and becomes Q, and the stress goes two vowels back from
 * the last, to u:.
 */
const words = {
  'کِلیدِ': "kel'ide", 'قِرمِز': "q1eRm'ez", 'آقا': "AQ'A", 'صَندوق': "sand'u:q1", 'خونه‌ی': "xu:n'eje", 'خونه': "xu:n'e", 'خوبِه': "x'u:be",
  'خوابیدَم': "xAb'idam", 'خوش': "x'oS", 'خودِش': "x'odeS", 'کِلیدُو': "kel'ido", 'عالیه': "Al'ije", 'بَعد': "b'a:d", 'ساعَت': "sA?'at",
  'خِیلی': "x'ejli", 'پایین': "pAj'in", 'چایی': "tSAj'i", 'بیا': "b'ijA", 'صَندوقِشون': "sand'u:QeSu:n", 'می‌خوای': "m'ixAj", 'صِدای': "sed'Aje", 'نَرِسید': "n'aResid", 'کَردی': "k'aRdi",
  'راه': "R'Ah", 'دَوا': "dav'A", 'گاو': "g'Av", 'سِتاره': "setAR'e", 'زانو': "zAn'u:", 'موز': "m'oz",
  'نوبَتِ': "nob'ate", 'دوباره': "dobAR'e", 'اُتوبوس': "otob'u:s", 'سِتاره‌ت': "setAR'at", 'خونه‌ش': "xu:n'aS", 'بُلَند': "bol'and", 'بُرو': "b'oRo", 'میاد': "m'ijAd",
  'قَشَنگیْ': "q1aS'angi", 'کِلیداییْ': "kelid'Aji", 'شال‌گَردَن': "SAlgaRd'an", 'دَهَن': "dah'an", 'دَهَنَم': "dah'anam", 'توئه': "t'o?e",
  'مَزرَعه': "mazRa?'e", 'می‌دُوِه': "m'idove", 'دوچَرخه': "dotSaRx'e", 'شُستیم': "S'ostim", 'دَریایِ': "daRj'Aje", 'تِراکتورِ': "teRAkt'oRe", 'رویِ': 'Ru:je',
  // What games name: foods, animals, clothes, people at work, provinces, feelings, times and things
  'پَنیر': "pan'iR", 'تُخمِ‌مُرغ': "toxmem'oRq1", 'بِرِنج': "beR'endZ", 'پُلو': "pol'o", 'هَویج': "hav'idZ", 'کَلَم': "kal'am", 'زِیتون': "zejt'u:n", 'آب‌پُرتِقال': "AbpoRteQ'Al", 'میوه‌ست': "miv'ast", 'همه‌شون': "ham'aSu:n", 'خونه‌تون': "xu:n'atu:n", 'جَعبه‌شُو': "dZa:b'aSo", 'جَعبه‌شونُو': "dZa:b'aSu:no", 'میوه‌شُو': "miv'aSo", 'یِکیُو': "j'ekijo",
  'روباه': "Ru:b'Ah", 'کَرگَدَن': "kaRgad'an", 'قورباغه': "q1u:RbAQ'e", 'عُقاب': "oQ'Ab", 'طاووس': "tAv'u:s", 'کَلاغ': "kal'Aq1", 'لاک‌پُشت': "lAkp'oSt",
  'پیراهَن': "piRAh'an", 'کاپشَن': "kApS'an", 'کَمَربَند': "kamaRb'and", 'عِینَک': "ejn'ak", 'جوراب': "dZu:R'Ab",
  'پِزِشک': "pez'eSk", 'مُعَلِّم': "mo?al'em", 'نَقّاش': "naQ'AS", 'خَلَبان': "xalab'An", 'دَندون‌پِزِشک': "dandu:npez'eSk",
  'اِصفَهان': "esfah'An", 'قَزوین': "q1azv'in", 'کُهگیلویه': "kohgilu:j'e", 'بویراَحمَد': "bojeRahm'ad", 'رَضَوی': "Razav'i", 'هُرمُزگان': "hoRmozg'An",
  'خوشحال': "xoSh'Al", 'مُتَعَجِّب': "mota?adZ'eb", 'گِریه': "geRj'e", 'عَصَبانی': "asabAn'i", 'بی‌حوصِله': "bihosel'e",
  'نوروز': "noR'u:z", 'ظُهر': "z'ohR", 'بِیضی': "bejz'i", 'نُقره‌ای': "noq1Re?'i", 'دَریاچه': "daRjAtS'e",
};
// One test for each word, so a failure names its word and the others still run.
for (const [word, sounds] of Object.entries(words)) test(`${word} is ${sounds}`, () => assert.equal(soundsOf(word), sounds));

// ستاره comes out as s, t, A, R, e: two consonants at the start give it away. The drawn-out بِرررر
// would count as a crowd of consonants, but a letter written three times in a row is let through.
test('a forgotten short vowel is noticed', () => assert.deepEqual(unclear('بِرررر! ستاره مالِ تُو شُد'), ['ستاره']));

// The peaks are 2.6 for a plain question, 1.8 with چِرا and 1.55 for joy, whose closing mark stays
// at 1. توئه holds a ? before a vowel, a catch in the throat that must not raise the line. The
// last six sounds all follow the exclamation mark, so they show that joy ends with its own
// sentence.
test('a question rises, less where a word asks; joy leaps and comes down; what is told keeps its tune', () => {
  const tones = text => tune(spell(toSounds(text)).map(({ sound }) => sound)), highest = text => Math.max(...tones(text));
  assert.equal(highest('میای؟'), highest('بِریم. میای بازی؟ خوبِه.'));
  assert.ok(highest('چِرا؟') < highest('میای؟') && highest('چِرا؟') > 1);
  assert.ok(highest('باز شُد!') > 1.3 && tones('باز شُد!').at(-1) === 1);
  assert.equal(highest('میای. توئه.'), 1);
  assert.deepEqual(tones('باز شُد! خوبِه.').slice(-6), [1, 1, 1, 1, 1, 1]);
});
