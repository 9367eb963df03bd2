// node tools/lint/main.mjs FILE…: checks the given C++ files of the project against the rules of structure.mjs.
import { readFileSync } from 'node:fs';
import { checkLayers, checkUnitSizes } from './structure.mjs';

const files = process.argv.slice(2).map(file => [file, readFileSync(file, 'utf8')]);
const game = files.filter(([file]) => file.startsWith('source/')).map(([file, text]) => [file.slice(7), text]);
const faults = [...checkLayers(new Map(game), readFileSync('source/layers.txt', 'utf8')), ...checkUnitSizes(new Map(files))];
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
