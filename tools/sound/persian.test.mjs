// node --test tools/sound: how the voices read Persian. A word that was once read wrong belongs in this list.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { soundsOf, unclear } from './persian.mjs';

const words = {
  'کِلیدِ': "kel'ide", 'قِرمِز': "q1eRm'ez", 'آقا': "AQ'A", 'صَندوق': "sand'u:q1", 'خونه‌ی': "xu:n'eje", 'خونه': "xu:n'e", 'خوبِه': "x'u:be",
  'خوابیدَم': "xAb'idam", 'خوش': "x'oS", 'خودِش': "x'odeS", 'کِلیدُو': "kel'ido", 'عالیه': "Al'ije", 'بَعد': "b'a:d", 'ساعَت': "sA?'at",
  'خِیلی': "x'ejli", 'پایین': "pAj'in", 'چایی': "tSAj'i", 'بیا': "b'ijA", 'صَندوقِشون': "sand'u:QeSu:n", 'می‌خوای': "m'ixAj", 'صِدای': "sed'Aje", 'نَرِسید': "n'aResid", 'کَردی': "k'aRdi",
  'راه': "R'Ah", 'دَوا': "dav'A", 'گاو': "g'Av", 'سِتاره': "setAR'e", 'زانو': "zAn'u:", 'موز': "m'u:z",
  'نوبَتِ': "nob'ate", 'دوباره': "dobAR'e", 'اُتوبوس': "otob'u:s", 'سِتاره‌ت': "setAR'at", 'خونه‌ش': "xu:n'aS", 'بُلَند': "bol'and", 'بُرو': "b'oRo", 'میاد': "m'ijAd",
  'قَشَنگیْ': "q1aS'angi", 'کِلیداییْ': "kelid'Aji", 'شال‌گَردَن': "SAlgaRd'an", 'دَهَن': "dah'an", 'دَهَنَم': "dah'anam", 'توئه': "t'o?e",
  'مَزرَعه': "mazRa?'e", 'می‌دُوِه': "m'idove", 'دوچَرخه': "dotSaRx'e", 'شُستیم': "S'ostim", 'دَریایِ': "daRj'Aje", 'تِراکتورِ': "teRAkt'oRe", 'رویِ': 'Ru:je',
};
for (const [word, sounds] of Object.entries(words)) test(`${word} is ${sounds}`, () => assert.equal(soundsOf(word), sounds));

test('a forgotten short vowel is noticed', () => assert.deepEqual(unclear('ستاره مالِ تُو شُد'), ['ستاره']));
