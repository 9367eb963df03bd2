import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import bakery from '../tests/level/engine/scripted/bakery/script.mjs';
import { drawLevel } from './kitchen_looks.mjs';
import { asDrawn, withScriptNodes } from './kitchen_script_looks.mjs';
import { actions, conditions, entries, settings } from './kitchen_script_phrases.mjs';
import { compileScript, withScriptTables } from './kitchen_scripts.mjs';

const read = file => readFileSync(new URL(`../${file}`, import.meta.url), 'utf8');
const compile = script => compileScript({ ...bakery, script });

test('the bakery that the game tests play is what its script compiles to', () => {
    const { data } = JSON.parse(read('tests/level/engine/scripted/bakery/Assets/Duviriz/RidurovOzaze_9_1/CD/CF9.json'));
    assert.deepEqual(compileScript(bakery).rows, data);
});

test('each phrase fills the parameters that the game expects of its kind', () => {
    const numbers = Object.fromEntries([...read('source/level/engine/tables/Enum_CF9_op.h').matchAll(/(\w+) = (\d+)/g)].map(([, name, op]) => [name, op]));
    const signatures = [...read('source/level/engine/tables/CF9Columns.cpp').matchAll(/\{(\w+),\s+"(\w*)"\}/g)];
    const lettersOf = Object.fromEntries(signatures.map(([, name, letters]) => [numbers[name], letters.toLowerCase()]));
    const expected = { D: /d/, F: /f/, N: /[nl]/, S: /n/ };
    for (const [op, phrase, { yes } = {}] of [...entries, ...conditions, ...actions, ...settings]) {
        for (const [, type, first, last = first] of phrase.matchAll(/\{(\w)(\d)(?:-(\d))?\}/g))
            for (const number of [first, last]) assert.match(lettersOf[op][number - 1], expected[type], phrase);
        if (yes) assert.equal(lettersOf[op].slice(yes - 1), 'jj', phrase);
    }
});

test('both branches lead on to the lines below them, unless they stop', () => {
    const { rows } = compile(`
        on a tap on oven at level 2
            if plates holds bun
                stop
            else if merge jam on plates, or put bun
                use it up
            point at bowl`);
    const show = id => {
        const { op, oa, p3, p4, p5 } = rows.find(row => row.id === id) ?? {};
        const jumps = { 131: [p3, p4], 551: [p4, p5] }[op] ?? [oa];
        return op ? `${op}(${jumps.map(show)})` : '';
    };
    assert.equal(show(rows.find(row => row.e).id), '2(131(120(),551(503(595()),595())))');
});

test('the template gets the nodes that the script needs', () => {
    const extras = { oven: { visitedBy: 'baker' }, baker: { cook: { look: 'baker' } }, crumbs: { variants: ['a', 'b'] }, dough: { sound: 'CutMeat' } };
    const kitchen = {
        script: bakery.script,
        steps: [],
        devices: bakery.devices.map((one, index) => ({ ...one, slots: [[60 + 100 * index, 600]], touch: [90, 90], ...extras[one.name] })),
        foods: bakery.foods.map(one => ({ ...one, look: one.name, ...extras[one.name] })),
    };
    const pictures = { has: () => false, get: name => ({ address: name, box: [0, 0, 9, 9] }) };
    const script = compileScript(kitchen);
    const level = withScriptNodes(drawLevel(asDrawn(kitchen, script), pictures), kitchen, script, pictures);

    const has = (node, part) => Object.entries(node.attributes).some(pair => pair.join('=').includes(part)) || node.children.some(child => has(child, part));
    const [devices, foods] = level.children.at(-1).children;
    const looksWith = (list, part) => list.children.filter(look => has(look, part)).map(look => look.attributes.name).join(' ');
    assert.equal(looksWith(devices, 'FoodThrowPoint'), '10_1 10_2 10_3 60_1 60_2 60_3');
    assert.equal(looksWith(devices, 'FoodFlyTarget'), '20_1 20_2 20_3 55_1 55_2 55_3');
    assert.equal(looksWith(devices, 'cook=70'), '20_1 20_2 20_3');
    assert.equal(looksWith(devices, 'name=Home'), '70_1 70_2 70_3');
    assert.equal(looksWith(foods, 'RandomRenderer'), '115');
    assert.equal(looksWith(foods, 'stackable=true'), '110');
    assert.equal(looksWith(foods, 'name=110_1_5'), '110_1_5');
    assert.equal(looksWith(foods, 'ZQ_MonoFoodItem.id=112'), '111 112');
    assert.equal(looksWith(foods, 'ZQ_MonoFoodItem.id=101'), '101 20101'); // heard only where it lands
});

test('what withers can be discarded, and a food is paid like the dish that it is served as', () => {
    const script = compile('ice lasts 6 s, then becomes puddle\nmilk is served as ice');
    const { CF4 } = withScriptTables({ CF4: [{ id: 107, t: 0 }, { id: 108, t: 0, p1: 6 }, { id: 109, t: 0 }], CF6: [] }, script);
    assert.deepEqual(CF4.map(({ t, p1 }) => [t, p1]), [[0, 6], [0, 6], [1, undefined]]);
});

test('a wrong line is named', () => {
    for (const [script, message] of [
        ['ice lasts 6 s, then becomes slush', /line 1 .*there is no food "slush"/],
        ['on a tap on stove\n use it up', /there is no device "stove"/],
        ['on a tap on oven\n dance', /line 2 of the script, "dance": this is no action/],
        ['on a tap on oven\n if it sings\n  use it up', /this is no condition/],
        ['on a tap on oven\n if it is idle\n use it up', /nothing is indented below it/],
        ['on a tap on oven\n else\n  use it up', /there is no "if" above it/],
        ['on a tap on oven\n   use it up\n  make it ready', /indented like none/],
        ['on a tap on bowl\n cook dough for 2 s', /holds no food/],
        ['on a tap on oven\n cook dough for 2/1 s', /neither one number nor three/],
        ['ice lasts 6/7/8 s', /three values need "by"/],
        [`on a tap on oven${'\n make it ready'.repeat(51)}`, /more than 50 steps/],
    ])
        assert.throws(() => compile(script), message, script);
});
