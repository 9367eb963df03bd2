// A kitchen's level template: the room, the counter with a place for each device, and what devices, foods and ordered
// dishes look like at each of their levels, by the names under which the game looks for them.
import { readList } from './files.mjs';
import { ofThree } from './kitchen_tables.mjs';
import { element, node, sprite, write } from './template.mjs';

const levels = [1, 2, 3];
const shared = 'Assets/Duviriz/RidurovOzaze/Sprites';
const depths = { counter: 50, tray: 51, panel: 60, device: 61, food: 65 }; // what lies in front of what

export function drawLevel(kitchen, folder, sources) {
    const { world, kitchen: number, devices, foods } = kitchen;
    const picture = pictureFinder(`${folder}/Sprites`, sources);
    const looks = { devices: 'Looks/Devices', foods: 'Looks/Foods', 'food-icons': 'Looks/Icons' };
    const foodNodes = [...foods.flatMap(food => foodLooks(kitchen, food, picture)), ...foods.map(foodView)];
    return `<!-- Made by art/kitchens.mjs from kitchen.mjs. -->\n${write(
        node('GameLv', { add: 'ZQ_FightLvMono', world, kitchen: number, ...looks }, [
            node('Scene', {}, [
                sprite('background', picture('room'), { at: '0,1.8' }),
                sprite('counter', picture('counter'), { pivot: '0.5,1', at: '0,-0.65', order: depths.counter }),
                sprite('tray', `${shared}/tray.png`, { at: '0,-2.3', order: depths.tray }),
                ...devicesOnTray(devices),
            ]),
            node('Looks', { active: false }, [
                node('Devices', {}, devices.flatMap(device => deviceLooks(device, picture))),
                node('Foods', {}, foodNodes),
                node('Icons', {}, dishIcons(foods, picture)),
            ]),
        ]),
    )}`;
}

const units = (x, y) => `${+(x / 100).toFixed(3)},${+(y / 100).toFixed(3)}`; // of the world, from pixels

// Gives the address of a picture for a level, or of the next lower level that has its own.
function pictureFinder(folder, sources) {
    const nameOf = file => file.slice(folder.length + 1, -'.svg'.length);
    const files = sources.filter(file => file.startsWith(`${folder}/`));
    const names = new Set(
        files.flatMap(file => (file.endsWith('.json') ? readList(file).map(([name]) => name) : nameOf(file))),
    );
    return (name, lv = 0) => {
        const found = [`${name}_${lv}`, `${name}_${lv - 1}`, `${name}_${lv - 2}`, name].find(name => names.has(name));
        if (!found) throw new Error(`there is no picture ${name}.svg in ${folder}`);
        return `${folder}/${found}.png`;
    };
}

// ---- devices

const placeWidth = 110;
const placesOf = ({ places = 1 }) => ofThree(places);
const mostPlaces = device => Math.max(...placesOf(device));
const placeX = (device, index) => (index - (mostPlaces(device) - 1) / 2) * placeWidth;

function devicesOnTray(devices) {
    const room = 1296;
    const widths = devices.map(device => mostPlaces(device) * placeWidth + 6);
    const total = widths.reduce((sum, width) => sum + width, 0);
    const gap = Math.min(16, (room - total) / (devices.length - 1));
    if (gap < 3) throw new Error('there are more places than fit on the counter');
    let x = -(total + gap * (devices.length - 1)) / 2;
    return devices.map(({ id, unlockedAt }, index) => {
        const middle = x + widths[index] / 2;
        x += widths[index] + gap;
        return node(id, { at: units(middle, -226), add: 'ZQ_MonoDevice', locked: unlockedAt && true });
    });
}

function deviceLooks(device, picture) {
    const { id, look, unlockedAt } = device;
    const panel = sprite('panel', `${shared}/places_${mostPlaces(device)}.png`, { order: depths.panel });
    const looks = levels.map(lv => {
        const places = Array.from({ length: mostPlaces(device) }, (_, index) =>
            index < placesOf(device)[lv - 1] ? slot(device, index, lv, picture) : emptyPlace(device, index),
        );
        return node(`${id}_${lv}`, {}, [panel, ...places]);
    });
    const locked = [
        panel,
        sprite('look', picture(look, 1), { color: '#ffffff66', grey: true, order: depths.device }),
        sprite('lock', 'lock', { scale: 0.4, order: depths.food }),
    ];
    return unlockedAt ? [...looks, node(`${id}_0`, {}, locked)] : looks;
}

// An upgrade will fill it.
const emptyPlace = (device, index) =>
    sprite('later', `${shared}/place_later.png`, { at: units(placeX(device, index), 0), order: depths.device });

function slot(device, index, lv, picture) {
    const parts = [sprite('look', picture(device.look, lv), { order: depths.device })];
    if (device.holds) {
        const at = units(...device.holds);
        if (device.empty)
            parts.push(
                sprite('empty', picture(device.empty, lv), { at, order: depths.food, add: 'ZQ_MonoDevice_ShowNoFood' }),
            );
        parts.push(node('Product', { at, add: 'ZQ_MonoDevice_Storage' }));
        parts.push(node('Progressbar', { at: '0,0.72', add: 'ZQ_MonoDevice_CookingProgressbar' }));
    }
    const touch = { add: 'ZQ_MonoDeviceTouch', 'TouchArea.size': units(placeWidth, 156) };
    const place = { at: units(placeX(device, index), 0), add: 'ZQ_MonoDeviceTool', order: index + 1 };
    return node(`slot${index + 1}`, place, [node('Device', touch, parts)]);
}

// ---- foods

const layersOf = look => (typeof look === 'string' ? [[look, 0]] : look ?? []);
const partsOf = food => food.of ?? [food.id];

function foodLooks({ foods, steps }, food, picture) {
    const step = steps.find(step => step.food === food.id && step.seconds);
    const result = foods.find(other => other.id === step?.gives);
    const draw = (lv, name, look, attributes) =>
        layersOf(look).map(([layer, depth]) => {
            const place = { at: food.at && units(...food.at), order: depths.food + depth };
            return sprite(name, picture(layer, lv), { ...place, ...attributes });
        });
    const drawAt = lv => {
        if (!result) return node(`${food.id}_${lv}`, {}, draw(lv, 'look', food.look).concat(food.burnsTo ? ready : []));
        const cooked = draw(lv, 'cooked', result.look, { order: depths.food + 1, color: '#ffffff00' });
        return node(`${food.id}_${lv}`, { add: 'ZQ_FoodAni' }, [...draw(lv, 'raw', food.look), ...cooked, cooking]);
    };
    return looksOfLevels(drawAt);
}

// A level that looks like the one below needs no look.
function looksOfLevels(drawAt) {
    const content = ({ children }) => children.map(child => write(child)).join('');
    const isNew = (look, index, looks) => index === 0 || content(look) !== content(looks[index - 1]);
    return levels.map(drawAt).filter((look, ...others) => look.children.length && isNew(look, ...others));
}

// While it cooks, a food turns into what becomes of it.
const cooking = element('animation', { name: 'cook', default: true, length: 1 }, [
    element('track', { node: 'raw', scale: '0: 0.4; 0.08: 1 out-quad' }),
    element('track', { node: 'cooked', color: '0: #ffffff00; 0.4: #ffffff00; 0.95: #ffffff' }),
]);

// What has to be taken off the fire doesn't lie still.
const ready = element('animation', { name: 'ready', default: true, loop: true, length: 1.2 }, [
    element('track', { scale: '0: 1; 0.12: 1.07 out-quad; 0.34: 1 in-out-quad' }),
]);

const foodView = food =>
    node(food.id, { add: 'ZQ_MonoFood' }, partsOf(food).map(id => node('part', { 'ZQ_MonoFoodItem.id': id })));

// In orders, dishes are put together from the same parts as on a plate.
function dishIcons(foods, picture) {
    const dishes = foods.filter(food => food.dish);
    const parts = new Set(dishes.flatMap(partsOf));
    const layers = ({ icon, look, at }, lv) =>
        layersOf(icon ?? look).map(([layer, depth]) =>
            element('image', { name: layer, sprite: picture(layer, lv), at, z: -depth || undefined }),
        );
    return [
        ...foods.filter(food => parts.has(food.id)).flatMap(food => looksOfLevels(lv => node(`${food.id}_${lv}`, {}, layers(food, lv)))),
        ...dishes.map(dish => node(dish.id, {}, partsOf(dish).map(id => node('part', { 'ZQ_MonoUIFoodItem.id': id })))),
    ];
}
