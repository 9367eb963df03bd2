// What a script needs in its kitchen's template: throw points and targets, side dishes, and the travelling cook.
import { failUnless, isStackRow, kinds, silentCopy, silentFlights, witheredFoods } from './kitchen_scripts.mjs';
import { landsAbove, place, units, upgradeLevels, zOfLayer } from './kitchen_stage.mjs';
import { element, node } from './template.mjs';

const rowsOf = ({ rows }, kind) => rows.filter(row => row.op === kind);
const inFrontOfTheSlot = zOfLayer(95);

// The kitchen as it is drawn: what scripts cook and stack gets the same looks as what `steps` and `stack` do.
export function asDrawn(kitchen, script) {
    if (!script) return kitchen;
    const withStack = food => {
        const highest = Math.max(1, ...script.rows.filter(row => isStackRow(row) && row.p1 === food.id).map(row => row.p4));
        return highest > 1 ? { ...food, stack: highest } : food;
    };
    const thrown = rowsOf(script, kinds.throws).map(({ p2 }) => p2);
    const foods = kitchen.foods.map(withStack).map(food => ({ ...food, isThrown: thrown.includes(food.id) }));
    return { ...kitchen, foods, steps: [...kitchen.steps, ...script.cooked] };
}

// Adds to the template that drawLevel has made.
export function withScriptNodes(level, kitchen, script, pictures) {
    const [devices, foods] = ['Devices', 'Foods'].map(name => child(child(level, 'Looks'), name));
    for (const device of kitchen.devices)
        for (const lv of upgradeLevels) {
            const slots = child(devices, `${device.id}_${lv}`).children.filter(({ attributes }) => attributes.add === 'ZQ_MonoDeviceTool');
            addTravellingCook(slots, device, kitchen, name => pictures.get(name, lv));
            if (script) addDeviceParts(slots, device, script);
        }
    if (!script) return level;
    for (const food of kitchen.foods) addFoodParts(child(foods, food.id), food, script, pictures);
    for (const view of silentFlights(script).map(id => child(foods, id)))
        foods.children.push({ ...view, attributes: { ...view.attributes, name: silentCopy(view.attributes.name) } });
    return level;
}

const child = (parent, name) => parent.children.find(({ attributes }) => attributes.name === name);

// ---- devices

function addDeviceParts(slots, { id, holds, throwsFrom = holds ?? [0, 0], working, pouring }, script) {
    const throws = rowsOf(script, kinds.throws);
    if (throws.some(row => row.p1 === id))
        for (const slot of slots) slot.children.push(node('ThrowPoint', { at: units(throwsFrom), add: 'ZQ_VisualDevice_FoodThrowPoint' }));
    if (throws.some(row => row.p4 === id))
        for (const slot of slots)
            slot.children.push(node('FlyTarget', { at: units([holds[0], holds[1] - landsAbove]), add: 'ZQ_VisualFoodFlyTarget' }));
    const isAnimated = rowsOf(script, kinds.animates).some(row => row.p1 === id);
    failUnless(!isAnimated || working || pouring, `the script animates the device ${id}, which has no "working" picture`);
}

function addTravellingCook(slots, { id, holds, cook, visitedBy, cookStands = [0, 0] }, { devices }, picture) {
    if (cook) {
        failUnless(!holds, `the device ${id} can't both hold food and have a travelling cook`);
        slots[0].children.push(node('Home', { at: units(cook.at ?? [0, 0]), z: inFrontOfTheSlot }, [figure(cook, picture)]));
    }
    if (!visitedBy) return;
    const home = devices.find(device => device.cook && [device.id, device.name].includes(visitedBy));
    failUnless(home, `the device ${id} is visited by "${visitedBy}", which is no device with a "cook"`);
    for (const slot of slots) {
        slot.attributes.cook = home.id;
        slot.children.push(node('CookStands', { at: units(cookStands), z: inFrontOfTheSlot, add: 'ZQ_MonoDevice_Status_CookingAnimation1Target' }));
    }
}

// The figure breathes at home, hops on its way and rocks at work. Each of these can have a picture of its own.
function figure({ look, walking = look, working = look }, picture) {
    const names = [...new Set([look, walking, working])];
    const pose = (name, shown, attributes, { at = '0: 0,0', rotation = '0: 0', scale = '0: 1' }) =>
        element('animation', { name, ...attributes }, [
            element('track', { node: 'body', at, rotation, scale }),
            ...names.map(other => element('track', { node: `body/${other}`, color: other === shown ? '0: #ffffffff' : '0: #ffffff00' })),
        ]);
    const hop = start => `${start + 0.14}: 0,0.12 out-quad; ${start + 0.28}: 0,0 in-quad`;
    const states = { start: 'walk', work: 'work', 'move-on': 'walk', end: 'return' };
    return node('Cook', { add: 'ZQ_MonoDevice_Status_CookingAnimation1', ...states }, [
        node('body', {}, names.map(name => place(name, picture(name), { color: name === look ? undefined : '#ffffff00' }))),
        pose('rest', look, { default: true, loop: true }, { scale: '0: 1; 1.1: 1.025 in-out-quad; 2.2: 1 in-out-quad' }),
        pose('walk', walking, { loop: true }, { at: `0: 0,0; ${hop(0)}` }),
        pose('return', walking, { next: 'rest' }, { at: `0: 0,0; ${hop(0)}; ${hop(0.28)}` }),
        pose('work', working, { loop: true }, { rotation: '0: 0; 0.12: 6 out-quad; 0.36: -6 in-out-quad; 0.48: 0 in-quad' }),
    ]);
}

// ---- foods

function addFoodParts(view, { id, variants }, script, pictures) {
    if (variants) {
        view.attributes = { name: id, add: 'ZQ_VisualFoodItemRandomRenderer' };
        view.children = variants.map(name => place(name, pictures.get(name)));
    }
    if (witheredFoods(script).has(id)) view.attributes.add += ' ZQ_VisualFoodDurationDone';

    // Side dishes are hidden until a script adds them.
    const row = rowsOf(script, kinds.sides).find(({ p1 }) => p1 === id);
    const sides = [2, 3, 4, 5, 6, 7, 8, 9].map(number => row?.[`p${number}`]).filter(Boolean);
    view.children.push(...sides.map(side => node('side', { active: false, 'ZQ_MonoFoodItem.id': side })));
}
