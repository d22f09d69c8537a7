// What pictures and spoken lines were made of. Not everybody has the tools that make them, so these note beside their work,
// in made-of.tsv, in which state they found each source; ./dev check then tells of a drawing or a line that was changed since.
// The row * is what they made: who commits the rest without a picture or a sound hears of that, too.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';

/** As engine/workbench/MadeOf.cs reads them: remarks and empty rows make no picture and no sound. */
export function stateOf(file) {
  const rows = readFileSync(file, 'utf8').split('\n').map(row => row.trim()).filter(row => row && !row.startsWith('//') && !row.startsWith('#'));
  return sumOf(rows);
}

/** As MadeOf.cs counts it, by the marks that are in the files. Effects and tunes may lie beside the voices. */
export function madeIn(folder) {
  const files = existsSync(folder) ? readdirSync(folder, { recursive: true }).filter(name => /\.(ogg|webp)$/.test(name)) : [];
  return sumOf(files.flatMap(name => readFileSync(join(folder, name), 'latin1').match(/voice-[0-9a-f]{12}|drawing [0-9a-f]{64}/) ?? []).sort());
}

const sumOf = rows => createHash('sha1').update(rows.join('\n')).digest('hex').slice(0, 12);

/** `folder`: where the work lies; `sources`: the files it was made of. */
export function note(folder, sources) {
  const table = join(folder, 'made-of.tsv');
  const rows = [`*\t${madeIn(folder)}\n`, ...sources.map(file => `${relative(folder, file).split(sep).join('/')}\t${stateOf(file)}\n`)].sort().join('');
  if (existsSync(table) && readFileSync(table, 'utf8') === rows) return;
  mkdirSync(folder, { recursive: true });
  writeFileSync(table, rows);
}

/** A script and all scripts and tables that it names and that lie beside it. What belongs to the tools isn't one of them. */
export function sourcesOf(script, root, known = new Set([script])) {
  for (const [, name] of readFileSync(script, 'utf8').matchAll(/["'`]([\w./-]+\.(?:js|tsv|json|txt))["'`]/g)) {
    // A script for several features reads the tables of the one that calls it.
    const file = [name.endsWith('.js') ? script : [...known][0], script].map(from => join(dirname(from), name)).find(existsSync);
    if (!file || known.has(file) || !file.startsWith(join(root, 'src') + sep)) continue;
    known.add(file);
    if (file.endsWith('.js')) sourcesOf(file, root, known);
  }
  return [...known];
}
