// node tools/lint/main.mjs FILE…: checks the given C++ files of the project against the rules of structure.mjs and
// sleepers.mjs, and all templates against those of type.mjs.
import { readFileSync } from 'node:fs';
import { findFiles } from '../../art/files.mjs';
import { checkSleepers, checkSleepingClasses } from './sleepers.mjs';
import { checkEventLists, checkLayers, checkTextIds, checkUnitSizes, checkVersion, nextFreeHundred, versionFiles } from './structure.mjs';
import { checkTextSizes } from './type.mjs';

const readAll = paths => new Map(paths.map(file => [file, readFileSync(file, 'utf8')]));
const files = [...readAll(process.argv.slice(2))];
const game = new Map(files.filter(([file]) => file.startsWith('source/')).map(([file, text]) => [file.slice(7), text]));
const texts = findFiles('Assets', /\.texts$/).map(file => readFileSync(file, 'utf8'));
const textIds = new Set(texts.flatMap(text => [...text.matchAll(/^\[(\d+)\]/gm)].map(([, id]) => Number(id))));
const others = files.filter(([file]) => file.startsWith('tools/')).map(([, text]) => text);
const tests = files.filter(([file]) => /^(tests|benchmarks)\//.test(file)).map(([, text]) => text);
for (const file of [...findFiles('Assets', /\.(prefab|asset|anim|json|mjs)$/), ...findFiles('art', /\.mjs$/)])
    others.push(readFileSync(file, 'utf8'));
const styles = readFileSync('Assets/Duviriz/UI_Pub/Fonts/styles.xml', 'utf8');
const templates = readAll(findFiles('Assets', /\.prefab$/));
const schedule = JSON.parse(readFileSync('Assets/Duviriz/CD/Assets/PopupDataConfig.asset', 'utf8')).data;
const eventLists = ['source/events/README.md', 'Assets/Duviriz/CD/Assets/README.md'];
const faults = [
    ...checkLayers(game, readFileSync('source/layers.txt', 'utf8')),
    ...checkUnitSizes(new Map(files)),
    ...checkTextIds(game, textIds),
    ...checkEventLists(schedule, readAll(eventLists)),
    ...checkVersion(readAll(versionFiles)),
    ...checkSleepers(game, others, tests),
    ...checkSleepingClasses(game, others),
    ...checkTextSizes(styles, templates),
];
for (const fault of faults) console.error(fault);
console.log(`The next free hundred of text ids: ${nextFreeHundred(textIds)}`);
process.exit(faults.length ? 1 : 0);
