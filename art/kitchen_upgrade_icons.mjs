// The pictures of a kitchen's upgrades, one for each star, composed of the kitchen's own drawings.
import { iconLayers, layersOf, partsOf } from './kitchen_foods.mjs';
import { upgradeLevels } from './kitchen_stage.mjs';
import { ofThree } from './kitchen_tables.mjs';
import { node } from './template.mjs';

const [width, height] = [264, 200];

// Gives the drawings, and the template that lists them as "ID_STAR". Their folder has atlas pages of its own, so the upgrade
// screen doesn't load the whole kitchen.
export function upgradeIcons(kitchen, pictures, folder) {
    const drawings = kitchen.upgrades.flatMap(upgrade =>
        upgradeLevels.map(lv => {
            const name = `${upgrade.id}_${lv}`;
            const content = compose(kitchen, upgrade, lv, pictures);
            const svg = `<svg width="${width}" height="${height}" density="1.25">${content}</svg>`;
            return { name, address: `${folder}/icon/${name}.png`, svg };
        }));
    const sprites = drawings.map(({ address }) => address).join('; ');
    return { drawings, template: node('UpgradeIcon', { 'ZQ_PopSprites.sprites': sprites }) };
}

function compose(kitchen, upgrade, lv, pictures) {
    const device = kitchen.devices.find(({ id }) => id === upgrade.device);
    const whole = [0, 0, width, height];
    if (upgrade.dishware) return fitted(lv => dishware(device, lv, pictures), lv, whole);

    const food = kitchen.foods.find(({ id, price }) => price && upgrade.foods?.includes(id));
    const shown = kitchen.foods.find(({ id }) => id === upgrade.shows) ?? food;
    if (device.holds) return fitted(lv => appliance(device, shown, lv, pictures), lv, whole);
    // A source, with what it becomes before it.
    return fitted(lv => appliance(device, undefined, lv, pictures), lv, [4, 0, 180, 152]) +
        fitted(lv => dish(kitchen, shown, lv, pictures), lv, [90, 66, 174, 134]);
}

// ---- layers, from the back: { picture, x, y, scale }

const placesOf = ({ slots, places = slots.length }, lv) => ofThree(places)[lv - 1];

function appliance(device, food, lv, pictures) {
    const part = (name, x, y, scale) => (name ? [{ picture: pictures.get(name, lv), x, y, scale }] : []);
    const slot = ([x, y, scale = 1], index) => {
        if (index >= placesOf(device, lv)) return part(device.later, x, y, scale);
        const [right, lower] = [0, 1].map(axis => (device.holds?.[axis] ?? 0) + (food?.at?.[axis] ?? 0));
        const held = layersOf(food?.look).flatMap(([name]) => part(name, x + right * scale, y + lower * scale, scale));
        return [...part(device.look, x, y, scale), ...held, ...part(device.front, x, y, scale)];
    };
    const slots = device.slots.map((place, index) => ({ y: place[1], layers: slot(place, index) })).sort((a, b) => a.y - b.y);
    return [...part(device.body, 0, 0, 1), ...slots.flatMap(({ layers }) => layers)];
}

// As many plates as there are places, in a fan.
function dishware(device, lv, pictures) {
    const fans = [[[0, 0]], [[-22, -18], [22, 18]], [[-42, -22], [42, -22], [0, 22]]];
    const picture = pictures.get(device.dishware ?? device.look, lv);
    return fans[Math.min(placesOf(device, lv), fans.length) - 1].map(([x, y]) => ({ picture, x, y, scale: 1 }));
}

function dish(kitchen, food, lv, pictures) {
    const parts = kitchen.foods.filter(({ id }) => partsOf(food).includes(id));
    const layers = parts.flatMap(part => iconLayers(kitchen, part, lv, pictures)).sort((a, b) => a.depth - b.depth);
    return layers.map(({ picture, at: [x, y] }) => ({ picture, x, y, scale: 1 }));
}

// ---- fitting

const boxOf = ({ picture: { box: [left, top, wide, high] }, x, y, scale }) => [x + left * scale, y + top * scale, wide * scale, high * scale];

// Draws the layers of one level into `room`, at the scale at which those of all levels fit.
function fitted(layersAt, lv, room) {
    const boxes = upgradeLevels.flatMap(layersAt).map(boxOf);
    const [left, top] = [0, 1].map(axis => Math.min(...boxes.map(box => box[axis])));
    const [right, bottom] = [0, 1].map(axis => Math.max(...boxes.map(box => box[axis] + box[axis + 2])));
    const drawn = layersAt(lv).map(layer => nested(layer.picture, boxOf(layer)));
    return `<svg ${placed(room)} viewBox="${[left, top, right - left, bottom - top].join(' ')}">${drawn.join('')}</svg>`;
}

const placed = ([x, y, width, height]) => `x="${x}" y="${y}" width="${width}" height="${height}"`;

const nested = ({ svg, box: [, , wide, high] }, box) => `<svg ${placed(box)} viewBox="0 0 ${wide} ${high}">${svg}</svg>`;
