// Compiles the `script` of a kitchen.mjs to the rows of its table CF9. source/level/engine/scripted/README.md describes the
// language, and kitchen_script_phrases.mjs lists its phrases.
import { actions, conditions, entries, settings } from './kitchen_script_phrases.mjs';
import { pricedParts } from './kitchen_tables.mjs';

export const kinds = {
    atLevel: 120, throws: 571, animates: 572, scripted: 9001, stacksByFood: 9014, stacksByDevice: 9015, sides: 9041, servedAs: 9061,
    pricedBy: 9071,
};
const firstId = 10; // as a jump target, 1 means "the next row"
const mostSteps = 50;

function fail(line, message) {
    throw new Error(`line ${line.number} of the script, "${line.text}": ${message}`);
}

export function failUnless(isSound, message) {
    if (!isSound) throw new Error(message);
}

// ---- lines

// Each line with the lines that are indented below it. "#" begins a comment.
function readBlocks(script) {
    const root = { indent: -1, block: [] };
    const open = [root];
    script.split('\n').forEach((raw, index) => {
        const text = raw.replace(/#.*/, '').trim().replace(/\s+/g, ' ');
        if (!text) return;
        const line = { number: index + 1, text, indent: raw.search(/\S/), block: [] };
        while (open.at(-1).indent >= line.indent) open.pop();
        const siblings = open.at(-1).block;
        if (siblings.length && siblings[0].indent !== line.indent) fail(line, 'it is indented like none of the lines above it');
        siblings.push(line);
        open.push(line);
    });
    return root.block;
}

// ---- phrases

const shapes = { D: '\\w+', F: '\\w+', N: '\\d+(?:/\\d+)*', S: '[\\d.]+(?:/[\\d.]+)*' };

function matchPhrase(phrase, text) {
    const gaps = [];
    const source = phrase
        .replaceAll('[', '(?:')
        .replaceAll(']', ')?')
        .replace(/\{(\w)(\d)(?:-(\d))?\}/g, (_, type, first, last) => {
            gaps.push({ type, first: Number(first), last: Number(last ?? first) });
            return last ? `(${shapes[type]}(?:, ${shapes[type]})*)` : `(${shapes[type]})`;
        });
    const found = new RegExp(`^${source}$`).exec(text);
    return found && gaps.map((gap, index) => ({ ...gap, words: found[index + 1]?.split(', ') ?? [] }));
}

// A device or a food goes by its `name`, by its `dish` or `look` where that is unique, or by its id.
function findId(things, what, word, line) {
    const byField = ['name', 'dish', 'look', 'id'].map(field => things.filter(thing => `${thing[field]}` === word));
    const found = byField.find(list => list.length) ?? fail(line, `there is no ${what} "${word}"`);
    if (found.length > 1) fail(line, `more than one ${what} is called "${word}"; give them names`);
    return found[0].id;
}

// A number can have a value for each upgrade level, "6/5/4", and is then a list.
function readValue(kitchen, type, word, line) {
    if (type === 'D') return findId(kitchen.devices, 'device', word, line);
    if (type === 'F') return findId(kitchen.foods, 'food', word, line);
    const values = word.split('/').map(value => Math.round(value * (type === 'S' ? 1000 : 1)));
    if (values.some(Number.isNaN) || ![1, 3].includes(values.length)) fail(line, `"${word}" is neither one number nor three`);
    return values.length > 1 ? values : values[0];
}

// The row of the first phrase that fits, and that phrase's options.
function readPhrase(kitchen, phrases, what, line, text = line.text) {
    for (const [op, phrase, { yes, cooks, here, byLevel, ...defaults } = {}] of phrases) {
        const gaps = matchPhrase(phrase, text);
        if (!gaps) continue;
        const row = { op, ...defaults };
        for (const { type, first, last, words } of gaps) {
            if (words.length > last - first + 1) fail(line, `the list has room for ${last - first + 1}`);
            words.forEach((word, index) => (row[`p${first + index}`] = readValue(kitchen, type, word, line)));
        }
        if (op === kinds.throws) row.p3 ??= inTheAir(kitchen.foods.find(food => food.id === row.p2));
        return { row, yes, cooks, here, byLevel };
    }
    fail(line, `this is no ${what}`);
}

// A food is heard where it lands. What has a sound flies as its silent copy, or it would be heard twice.
export const silentCopy = id => id + 20000;
const inTheAir = ({ id, sound }) => (sound ? silentCopy(id) : id);

const dependsOnLevel = row => Object.values(row).some(Array.isArray);
const atLevel = (row, lv) => Object.fromEntries(Object.entries(row).map(([key, value]) => [key, Array.isArray(value) ? value[lv - 1] : value]));

// ---- scripts

// Rows refer to each other as objects until they are numbered. An undefined target ends the script.
class Compiler {
    rows = [];
    cooked = []; // like the `steps` of a kitchen

    constructor(kitchen) {
        this.kitchen = kitchen;
    }

    addSetting(line) {
        const { row, byLevel } = readPhrase(this.kitchen, settings, 'setting, and begins no script', line);
        if (byLevel) return this.rows.push(...(dependsOnLevel(row) ? [1, 2, 3] : [1]).map(lv => ({ ...atLevel(row, lv), [`p${byLevel[0]}`]: lv })));
        if (dependsOnLevel(row)) fail(line, 'three values need "by" and what they depend on');
        this.rows.push(row);
    }

    addScript(line) {
        const { row } = readPhrase(this.kitchen, entries, 'beginning of a script', line);
        if (dependsOnLevel(row)) fail(line, 'a script has one level');
        if (makesByItself(this.device(row.p1))) fail(line, 'a device that produces by itself runs no scripts');
        this.current = row.p1;
        const first = this.compileBlock(line.block, undefined);
        if (lengthOf(first) > mostSteps) fail(line, `it can take more than ${mostSteps} steps`);
        this.rows.push(...reachableFrom({ e: 1, ...row, oa: first }));
    }

    device(id) {
        return this.kitchen.devices.find(device => device.id === id);
    }

    // Returns the block's first row. Its last ones lead to `next`.
    compileBlock([line, ...rest], next) {
        if (!line) return next;
        if (line.text === 'stop') return rest.length ? fail(rest[0], 'it comes after "stop"') : undefined;
        if (/^else\b/.test(line.text)) fail(line, 'there is no "if" above it');
        if (!line.text.startsWith('if ')) return this.compileAction(line, this.compileBlock(rest, next));
        const end = rest.findIndex(other => !/^else\b/.test(other.text));
        const elses = rest.slice(0, end < 0 ? rest.length : end);
        return this.compileIf([line, ...elses], this.compileBlock(rest.slice(elses.length), next));
    }

    compileIf([line, ...elses], next) {
        if (!line) return next;
        if (!line.block.length) fail(line, 'nothing is indented below it');
        if (line.text === 'else') return elses.length ? fail(elses[0], 'it comes after the last "else"') : this.compileBlock(line.block, next);
        const tests = [...conditions, ...actions.filter(([, , options]) => options?.yes)];
        const phrase = readPhrase(this.kitchen, tests, 'condition', line, line.text.replace(/^(else )?if /, ''));
        const [yes, no] = [this.compileBlock(line.block, next), this.compileIf(elses, next)];

        // Some kinds take the other branch when the first one isn't set, so "stop" becomes a condition that leads nowhere.
        const stop = { op: kinds.atLevel, p1: this.current };
        return this.compileStep(phrase, line, { [`p${phrase.yes}`]: yes ?? stop, [`p${phrase.yes + 1}`]: no });
    }

    compileAction(line, next) {
        if (line.block.length) fail(line.block[0], 'it is indented below an action');
        return this.compileStep(readPhrase(this.kitchen, actions, 'action', line), line, { oa: next });
    }

    // A cooking step with three times becomes one for each level of the device that it cooks on.
    compileStep({ row, cooks, here }, line, jumps) {
        if (row.op === kinds.throws && !this.device(row.p4).holds) fail(line, 'the device that it throws to holds no food');
        if (!cooks) return dependsOnLevel(row) ? fail(line, 'only a cooking step can have three values') : { ...row, ...jumps };

        const on = here ? this.current : row.p1;
        if (!this.device(on).holds) fail(line, 'the device that it cooks on holds no food');
        const [food, time, gives] = cooks.map(number => row[`p${number}`]);
        this.cooked.push({ food, on, gives, seconds: Array.isArray(time) ? time.map(ms => ms / 1000) : time / 1000 });
        const stepAt = lv => ({ ...atLevel(row, lv), ...jumps });
        if (!dependsOnLevel(row)) return stepAt(1);
        const ifLevel = (lv, otherwise) => ({ op: kinds.atLevel, p1: on, p2: lv, p3: stepAt(lv), p4: otherwise });
        return ifLevel(3, ifLevel(2, stepAt(1)));
    }
}

const makesByItself = ({ byItself, feeds }) => byItself || feeds;
const targetsOf = row => Object.values(row).filter(value => typeof value === 'object');

function lengthOf(row, known = new Map()) {
    if (row && !known.has(row)) known.set(row, 1 + Math.max(0, ...targetsOf(row).map(target => lengthOf(target, known))));
    return known.get(row) ?? 0;
}

function reachableFrom(entry) {
    const rows = new Set([entry]);
    for (const row of rows) targetsOf(row).forEach(target => rows.add(target));
    return [...rows];
}

function numbered(rows) {
    const idOf = row => firstId + rows.indexOf(row);
    const cell = ([key, value]) => [key, typeof value === 'object' ? idOf(value) : value];
    const columns = row => Object.entries(row).filter(([, value]) => value !== undefined).sort(([a], [b]) => a.localeCompare(b));
    return rows.map(row => ({ id: idOf(row), op: row.op, ...Object.fromEntries(columns(row).map(cell)) }));
}

export const isStackRow = ({ op }) => op === kinds.stacksByFood || op === kinds.stacksByDevice;

// An empty slot catches only a food that has a stack size.
function catchableRows(rows) {
    const thrown = new Set(rows.filter(row => row.op === kinds.throws).map(row => row.p2));
    const unsized = [...thrown].filter(food => !rows.some(row => isStackRow(row) && row.p1 === food));
    return unsized.map(food => ({ op: kinds.stacksByFood, p1: food, p2: food, p3: 1, p4: 1 }));
}

// Returns the `rows` of CF9 and what the scripts have `cooked`; nothing for a kitchen without a script.
export function compileScript(kitchen) {
    if (!kitchen.script) return undefined;
    const compiler = new Compiler(kitchen);
    for (const line of readBlocks(kitchen.script))
        if (line.block.length) compiler.addScript(line);
        else compiler.addSetting(line);
    const scripted = kitchen.devices.filter(device => !makesByItself(device)).map(({ id }) => ({ op: kinds.scripted, p1: id }));
    const priced = [...pricedParts(kitchen)].map(([p1, [p2, p3]]) => ({ op: kinds.pricedBy, p1, p2, p3 }));
    const generated = [...scripted, ...catchableRows(compiler.rows), ...priced];
    return { rows: numbered([...generated, ...compiler.rows]), cooked: compiler.cooked };
}

// ---- the other tables

const witherColumns = { 9081: 'p3', 9082: 'p5', 9083: 'p5' };
export const witheredFoods = ({ rows }) => new Set(rows.map(row => row[witherColumns[row.op]]).filter(Boolean));

// The foods that fly as their silent copies.
export const silentFlights = ({ rows }) => [
    ...new Set(rows.filter(({ op, p2, p3 }) => op === kinds.throws && p3 === silentCopy(p2)).map(({ p2 }) => p2)),
];

// Adds CF9 to a kitchen's tables, and what follows from it to its foods and upgrades.
export function withScriptTables(tables, script) {
    if (!script) return tables;
    const withered = witheredFoods(script);
    const foodRow = row => {
        const servedAs = script.rows.find(({ op, p1 }) => op === kinds.servedAs && p1 === row.id)?.p2;
        const { p1, p2, p3 } = (!row.p1 && tables.CF4.find(dish => dish.id === servedAs)) || row; // a guest pays for the food itself
        return { ...row, p1, p2, p3, t: withered.has(row.id) ? 1 : row.t };
    };
    const upgradeRow = row => {
        const [p31, p32, p33] = script.cooked.find(step => step.on === row.d && Array.isArray(step.seconds))?.seconds ?? [];
        return p31 ? { ...row, p31, p32, p33 } : row;
    };
    const silent = silentFlights(script).map(food => ({ id: silentCopy(food), s: 0, t: 0 }));
    return { ...tables, CF4: [...tables.CF4.map(foodRow), ...silent], CF6: tables.CF6.map(upgradeRow), CF9: script.rows };
}
