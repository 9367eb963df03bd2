// Generates a kitchen's level template: the room, a holder for each device, and the looks of devices, foods and dish icons
// at each upgrade level, under the names that ZQ_FightLvMono looks up.
import { dishIcons, foodLooks } from './kitchen_foods.mjs';
import { from, orders, place, rounded, stage, units, upgradeLevels, zAt, zOfLayer } from './kitchen_stage.mjs';
import { ofThree } from './kitchen_tables.mjs';
import { element, node, sprite } from './template.mjs';

// A tablet sees 180 pixels more above and below the stage. The room moves down, which makes space for the orders above the
// guests' heads; the backdrop grows from the counter's edge, and the canopy stays at the top.
const screenFit = {
    'customer-y': 1.62,
    'pad-customer-y': 0.52,
    'pad-scene-scale': 1,
    'pad-scene-y': -1.1,
    'pad-background-scale': 1.4,
    'pad-background-y': 2.46,
    'pad-map-y': 1.6,
};
const backdropCentre = [720, 180]; // where the screen fit puts the node "background" on a phone

export function drawLevel(kitchen, pictures, music) {
    const { world, kitchen: number, devices, fit } = kitchen;
    checkTouchAreas(devices);
    const looks = { devices: 'Looks/Devices', foods: 'Looks/Foods', 'food-icons': 'Looks/Icons' };
    const fitFields = Object.entries({ ...screenFit, ...fit }).map(([field, value]) => [`ZQ_FightLvMonoAdapter.${field}`, value]);
    const settings = { 'ZQ_FightMusic.music': music, ...Object.fromEntries(fitFields) };
    return node('GameLv', { add: 'ZQ_FightLvMono', world, kitchen: number, ...looks, ...settings }, [
        node('Map', {}, pictures.has('canopy') ? [onStage('canopy', pictures.get('canopy'), stage.centre, { order: 0, z: -10 })] : []),
        node('Scene', {}, [
            node('background', { at: units(from(stage.centre, backdropCentre)) }, [
                onStage('backdrop', pictures.get('backdrop'), backdropCentre, { order: 0 }),
                ...seasonPlaces(kitchen, pictures),
                ...(kitchen.passing ?? []).map(one => passing(one, pictures.get(one.picture))),
            ]),
            onStage('foreground', pictures.get('foreground'), stage.centre, { order: orders.counter }),
            ...(kitchen.decor ?? []).map(name => decoration(name, pictures.get(name))),
            ...devices.map(holder),
        ]),
        node('Looks', { active: false }, [
            node('Devices', {}, devices.flatMap(device => deviceLooks(device, pictures))),
            node('Foods', {}, foodLooks(kitchen, pictures)),
            node('Icons', {}, dishIcons(kitchen, pictures)),
        ]),
    ]);
}

// A picture that was drawn in stage coordinates, below a node that stands at `parent`.
const onStage = (name, picture, parent, attributes) => place(name, picture, { at: units(from(parent, [0, 0])), ...attributes });

// The places that the player makes beautiful on a season's map, as far as they have come, and haze before them.
function seasonPlaces({ places = {} }, pictures) {
    const place = ([name, [x, y, scale]], index) =>
        node(name, { at: units(from(backdropCentre, [x, y])), z: -1 - index, scale, add: 'KitchenDecorationItem' });
    const shown = Object.entries(places).map(place);
    return shown.length ? [...shown, onStage('haze', pictures.get('haze'), backdropCentre, { z: -2 - shown.length, order: 0 })] : [];
}

// Something that passes by in the background, again and again. It comes in at one of several places, or anywhere between `left` and `right`.
function passing({ picture: name, from: start, by, turns = 0, seconds, every, most }, picture) {
    const path = `Scene/background/${name}`;
    const way = element('track', { node: name, at: `0: 0,0; ${seconds}: ${units(by)}`, rotation: `0: 0; ${seconds}: ${-360 * turns}` });
    const one = node('one', { active: false }, [place(name, picture, { order: 0 }), element('animation', { name: 'pass', default: true }, [way])]);
    const pace = { duration: seconds, interval: every, max: most, prefab: `${path}/one` };
    if (Array.isArray(start[0])) {
        const places = start.map((at, index) => node(`place${index + 1}`, { at: units(from(backdropCentre, at)) }));
        const locations = places.map(({ attributes }) => `${path}/${attributes.name}`).join('; ');
        return node(name, { z: -1, add: 'ZQ_FightSceneParticleRandom', ...pace, locations, 'interval-min': every, 'interval-max': 2 * every }, [one, ...places]);
    }
    const [left, right, y] = start;
    const [leftmost, rightmost] = [left, right].map(x => rounded((x - backdropCentre[0]) / 100));
    const at = units(from(backdropCentre, [backdropCentre[0], y]));
    return node(name, { at, z: -1, add: 'ZQ_FightSceneParticle', ...pace, 'min-x': leftmost, 'max-x': rightmost }, [one]);
}

function decoration(name, picture) {
    const [, top, , height] = picture.box;
    return onStage(name, picture, stage.centre, { z: zAt(top + height) });
}

// ---- touch areas

const narrowestTouch = 80;
const propsBar = { left: 1336, bottom: 420 };

// Where each slot of a device takes taps, on the stage.
export function touchAreas({ id, slots, touch, shift = [0, 0] }) {
    if (!slots?.length || !touch) throw new Error(`the device ${id} needs "slots" and "touch"`);
    const [width, height, right = 0, lower = 0] = touch;
    return slots.map(([x, y, scale = 1], index) => ({
        name: `slot ${index + 1} of the device ${id}`,
        x: x + shift[0] + right * scale,
        y: y + shift[1] + lower * scale,
        width: width * scale,
        height: height * scale,
    }));
}

function checkTouchAreas(devices) {
    const areas = devices.flatMap(touchAreas);
    for (const { name, x, y, width, height } of areas) {
        const [left, right, top, bottom] = [x - width / 2, x + width / 2, y - height / 2, y + height / 2];
        const covered = areas.find(other => other.name !== name && other.x > left && other.x < right && other.y > top && other.y < bottom);
        if (width < narrowestTouch) throw new Error(`${name} is under ${narrowestTouch} pixels wide`);
        if (left < 0 || right > stage.width || bottom > stage.height) throw new Error(`${name} leaves the stage`);
        if (right > propsBar.left && top < propsBar.bottom) throw new Error(`${name} lies under the props bar`);
        if (covered) throw new Error(`${name} covers the middle of ${covered.name}`);
    }
}

// ---- devices

// Within a slot, from back to front. A food's own layers count from `food`.
const layers = { look: 0, empty: 1, working: 2, food: 10, pouring: 80, front: 85, lock: 90 };

// A holder stands at its device's first slot, where guides point.
function holder({ id, slots: [[x, y]], shift = [0, 0], unlockedAt }) {
    const at = units(from(stage.centre, [x + shift[0], y + shift[1]]));
    return node(id, { at, add: 'ZQ_MonoDevice', locked: unlockedAt && true });
}

function deviceLooks(device, pictures) {
    const { id, slots, places = slots.length, unlockedAt } = device;
    if (Math.max(...ofThree(places)) > slots.length) throw new Error(`the device ${id} has more places than slots`);
    const looks = upgradeLevels.map(lv => {
        const count = ofThree(places)[lv - 1];
        const slotAt = (_, index) => (index < count ? slot : laterSlot)(device, index, name => pictures.get(name, lv), count);
        return node(`${id}_${lv}`, {}, [...body(device, name => pictures.get(name, lv)), ...flames(device, pictures), ...slots.flatMap(slotAt)]);
    });
    return unlockedAt ? [...looks, lockedLook(device, name => pictures.get(name))] : looks;
}

const depthOf = ({ shift = [0, 0] }, y) => zAt(y + shift[1]);

// The part that doesn't move on a tap, behind all slots.
function body(device, picture, attributes) {
    if (!device.body) return [];
    const z = depthOf(device, Math.min(...device.slots.map(([, y]) => y)) - 1);
    return [onStage('body', picture(device.body), device.slots[0], { z, ...attributes })];
}

// Flames that lick over those that are painted on the body. One animation moves them all, three or four times in its length.
function flames({ fire, ...device }, pictures) {
    if (!fire) return [];
    const length = 2.6;
    const poses = [[1, 0], [1.1, 4], [1.17, 0], [1.05, -4]];
    const flame = ([x, y], index) => place(`flame${index + 1}`, pictures.get(fire.picture), { at: units(from(device.slots[0], [x, y])) });
    const burning = ([, , size = 1, turn = 0], index) => {
        const steps = poses.length * (3 + (index % 2));
        const keys = poseAt => Array.from({ length: steps + 1 }, (_, step) =>
            `${rounded((length * step) / steps)}: ${poseAt(poses[(step + index) % poses.length])}${step ? ' in-out-quad' : ''}`).join('; ');
        const scale = keys(([height]) => `${rounded(size)},${rounded(Math.abs(size) * height)}`);
        return element('track', { node: `flame${index + 1}`, scale, rotation: keys(([, sway]) => rounded(sway - turn)) });
    };
    const z = rounded(depthOf(device, Math.min(...device.slots.map(([, y]) => y)) - 1) + zOfLayer(1));
    const animation = element('animation', { name: 'burn', default: true, loop: true }, fire.flames.map(burning));
    return [node('fire', { z }, [...fire.flames.map(flame), animation])];
}

function slotPlace(device, index) {
    const [x, y, scale] = device.slots[index];
    return { at: units(from(device.slots[0], [x, y])), z: depthOf(device, y), scale };
}

// A slot that an upgrade will add.
const laterSlot = (device, index, picture) => (device.later ? [place('later', picture(device.later), slotPlace(device, index))] : []);

// Without a `locked` picture, the device is shown as a grey ghost.
function lockedLook(device, picture) {
    const { id, locked, look, touch: [, , right = 0, lower = 0] } = device;
    const ghost = locked ? {} : { color: '#ffffff88', grey: true };
    const shown = locked ?? look;
    return node(`${id}_0`, {}, [
        ...body(device, picture, ghost),
        node('closed', slotPlace(device, 0), [
            ...(shown ? [place('look', picture(shown), ghost)] : []),
            sprite('lock', 'lock', { at: units([right, lower]), z: zOfLayer(layers.lock), scale: 0.4, order: orders.worktop }),
        ]),
    ]);
}

// The last cup of a drinks machine also takes the taps on those that an upgrade will add: people tap the machine.
function touchArea({ slots, touch: [width, height, right = 0, lower = 0], byItself }, index, count) {
    const free = byItself && index === count - 1 ? slots.at(-1)[0] - slots[index][0] : 0;
    return {
        'TouchArea.size': `${rounded((width + free) / 100)},${rounded(height / 100)}`,
        'TouchArea.offset': units([right + free / 2, lower]),
    };
}

function slot(device, index, picture, count) {
    const { holds, timer = [52, -34] } = device;
    const part = (name, attributes) => (device[name] ? [place(name, picture(device[name]), { z: zOfLayer(layers[name]), ...attributes })] : []);
    const whileCooking = [...part('working'), ...part('pouring')];
    const parts = [...part('look'), ...part('front')];
    if (whileCooking.length) parts.push(node('Cooking', { add: 'ZQ_MonoDevice_Status_Cooking' }, [...whileCooking, flicker(whileCooking)]));
    if (device.turning) parts.push(node('Turning', { add: 'ZQ_MonoDevice_Status_Cooking' }, turning(device.turning, picture)));
    if (holds)
        parts.push(
            ...part('empty', { at: units(holds), add: 'ZQ_MonoDevice_ShowNoFood' }),
            node('Product', { at: units(holds), z: zOfLayer(layers.food), add: 'ZQ_MonoDevice_Storage' }),
            node('Progressbar', { at: units(timer), add: 'ZQ_MonoDevice_CookingProgressbar' }),
        );
    const touch = { add: 'ZQ_MonoDeviceTouch', ...touchArea(device, index, count) };
    const attributes = { ...slotPlace(device, index), add: 'ZQ_MonoDeviceTool', order: index + 1 };
    return [node(`slot${index + 1}`, attributes, [node('Device', touch, parts)])];
}

// Heat and streams are never quite still.
const flicker = parts =>
    element('animation', { name: 'flicker', default: true, loop: true }, parts.map(({ attributes }) =>
        element('track', { node: attributes.name, color: '0: #ffffffff; 0.22: #ffffffb8 in-out-quad; 0.5: #ffffffff in-out-quad' })));

// Marks that run round an upright thing make it seem to turn. Each has its height and the radius there.
function turning({ mark, seconds, marks }, picture) {
    const goldenAngle = 2.4; // no two neighbours pass together
    const steps = 12;
    const poseAt = ([y, radius], index, step) => {
        const angle = index * goldenAngle + (step / steps) * 2 * Math.PI;
        const front = Math.max(0, Math.cos(angle));
        const opacity = Math.round(255 * Math.min(1, 2 * front)).toString(16).padStart(2, '0');
        return { at: units([radius * Math.sin(angle), y]), scale: `${rounded(Math.max(0.1, front))},1`, color: `#ffffff${opacity}` };
    };
    const track = (place, index) => {
        const poses = Array.from({ length: steps + 1 }, (_, step) => poseAt(place, index, step));
        const keys = field => poses.map((pose, step) => `${rounded((seconds * step) / steps)}: ${pose[field]}`).join('; ');
        return element('track', { node: `mark${index + 1}`, at: keys('at'), scale: keys('scale'), color: keys('color') });
    };
    const sprites = marks.map((_, index) => place(`mark${index + 1}`, picture(mark), { z: zOfLayer(layers.working), color: '#ffffff00' }));
    return [...sprites, element('animation', { name: 'turn', default: true, loop: true }, marks.map(track))];
}
