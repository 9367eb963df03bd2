// The looks of a kitchen's foods. The same layers make a food on its slot and its icon, which orders show and flights copy.
import { landsAbove, orders, pivotOf, place, rounded, units, upgradeLevels, zOfLayer } from './kitchen_stage.mjs';
import { ofThree } from './kitchen_tables.mjs';
import { element, node, sprite, write } from './template.mjs';

// A look is a picture's name, or a list of [name, depth].
export const layersOf = look => (typeof look === 'string' ? [[look, 0]] : look ?? []);
export const partsOf = food => food.of ?? [food.id];

// Leaves out a look that equals the one of the level below, to which the game falls back.
function looksOfLevels(drawAt) {
    const content = ({ children }) => children.map(child => write(child)).join('');
    const isNew = (look, index, looks) => index === 0 || content(look) !== content(looks[index - 1]);
    return upgradeLevels.map(drawAt).filter((look, ...others) => look.children.length && isNew(look, ...others));
}

// ---- in the kitchen

export function foodLooks(kitchen, pictures) {
    const looksOf = food => [
        ...looksOfLevels(lv => singleLook(kitchen, food, lv, pictures)),
        ...stackHeights(food).flatMap(count => looksOfLevels(lv => stackLook(food, count, lv, pictures))),
    ];
    return [...kitchen.foods.flatMap(looksOf), ...kitchen.foods.map(food => foodView(kitchen, food, pictures))];
}

const foodView = (kitchen, food, pictures) =>
    node(food.id, { add: 'ZQ_MonoFood', stackable: food.stack && true }, [
        ...partsOf(food).map(id => node('part', { 'ZQ_MonoFoodItem.id': id })),
        ...guideTarget(kitchen, food, pictures),
    ]);

// A food stands on its slot. Where it is tall, the guides of new dishes point at its middle.
function guideTarget({ foods }, food, pictures) {
    const tall = 24;
    const parts = foods.filter(({ id }) => partsOf(food).includes(id));
    const layers = parts.flatMap(({ look, at = [0, 0] }) => layersOf(look).map(([name]) => ({ at, picture: pictures.get(name) })));
    const { x, y } = boundsOf(layers);
    return Math.abs(y) > tall ? [node('target', { at: units([x, y]), add: 'ZQ_GuideFightTarget' })] : [];
}

const drawLayers = (look, picture, { at = [0, 0], above = 0, ...attributes } = {}) =>
    layersOf(look).map(([name, depth]) => place(name, picture(name), { at: units(at), z: zOfLayer(above + depth), ...attributes }));

function singleLook({ foods, steps }, food, lv, pictures) {
    const picture = name => pictures.get(name, lv);
    const step = steps.find(step => step.food === food.id && step.seconds);
    const result = foods.find(other => other.id === step?.gives);
    const layers = drawLayers(food.look, picture, { at: food.at });
    if (!result) return node(`${food.id}_${lv}`, {}, food.burnsTo ? [...layers, ...isDone(food, picture)] : layers);

    // A result that goes to another device isn't shown on this one.
    const stages = [...(food.stages ?? []), ...(step.to ? [] : [result.look])];
    const fading = stages.map((look, index) =>
        node(`stage${index + 1}`, {}, drawLayers(look, picture, { at: food.at, above: 10 * (index + 1), color: '#ffffff00' })));
    return node(`${food.id}_${lv}`, { add: 'ZQ_FoodAni' }, [node('raw', {}, layers), ...fading, cooking(food, fading)]);
}

// While a food cooks, its stages fade in over it, one after the other.
function cooking(food, stages) {
    const timeOf = index => rounded(0.15 + (0.8 * index) / stages.length);
    const fades = stages.flatMap((stage, index) =>
        stage.children.map(layer =>
            element('track', {
                node: `${stage.attributes.name}/${layer.attributes.name}`,
                color: `0: #ffffff00; ${timeOf(index)}: #ffffff00; ${timeOf(index + 1)}: #ffffff`,
            })));
    return element('animation', { name: 'cook', default: true, length: 1 }, [element('track', { node: 'raw', ...arrivalOf(food) }), ...fades]);
}

// What was thrown drops from where its flight has ended, and gives way a little.
function arrivalOf({ spreads, isThrown }) {
    if (isThrown) return { at: `0: ${units([0, -landsAbove])}; 0.02: 0,0 in-quad`, scale: '0: 1; 0.02: 1; 0.035: 1.1,0.9 out-quad; 0.06: 1 in-out-quad' };
    return { scale: spreads ? '0: 0.3; 0.12: 1 out-quad' : '0: 0.8; 0.04: 1 out-back' };
}

// Food that can burn pulses, to catch the eye, and a golden ring opens around it first. At scale 0 the ring costs nothing.
function isDone({ look, at = [0, 0] }, picture) {
    const { x, y, width } = boundsOf(layersOf(look).map(([name]) => ({ at, picture: picture(name) })));
    const drawn = 128;
    const scale = share => [1.6, 1].map(size => rounded((share * size * width) / drawn)).join(',');
    const ring = sprite('ring', 'Assets/Duviriz/RidurovOzaze/UI/Sprite/fx_ring.png', { at: units([x, y]), z: zOfLayer(9), order: orders.worktop, scale: 0 });
    const pulse = element('track', { scale: '0: 1; 0.12: 1.07 out-quad; 0.34: 1 in-out-quad' });
    const opening = element('track', {
        node: 'ring',
        scale: `0: ${scale(0.5)}; 0.34: ${scale(1)} out-quad; 0.35: 0`,
        color: '0: #ffc42e; 0.22: #ffc42e; 0.34: #ffc42e00',
    });
    return [
        ring,
        element('animation', { name: 'done', default: true, length: 1.2, next: 'ready' }, [pulse, opening]),
        element('animation', { name: 'ready', loop: true, length: 1.2 }, [pulse]),
    ];
}

// The heights above one that a stack can have. Event levels stack three high, whatever the upgrades are.
const stackHeights = ({ stack }) => (stack ? Array.from({ length: Math.max(3, ...ofThree(stack)) - 1 }, (_, index) => index + 2) : []);

function stackLook({ id, look, at: [x, y] = [0, 0], pile }, count, lv, pictures) {
    const depth = 1 + Math.max(...layersOf(look).map(([, depth]) => depth));
    const items = Array.from({ length: count }, (_, index) => {
        const [right, lower] = pile?.[index] ?? [0, -12 * index];
        return drawLayers(look, name => pictures.get(name, lv), { at: [x + right, y + lower], above: index * depth });
    });
    return node(`${id}_${lv}_${count}`, {}, items.flat());
}

// ---- in orders

const iconRoom = { width: 120, height: 92 }; // a dish slot of order_item.prefab, before its scale

// The layers of a food's icon. With `servedOn`, the look of that device lies under it, at the device's own level.
export function iconLayers({ devices }, { icon, look, at = [0, 0], servedOn }, lv, pictures) {
    const layers = layersOf(icon ?? look).map(([name, depth]) => ({ name, depth, at, picture: pictures.get(name, lv) }));
    if (!servedOn) return layers;
    const { look: name, dishware = name, holds } = devices.find(device => device.id === servedOn);
    const sprites = upgradeLevels.map(lv => pictures.get(dishware, lv).address).join('; ');
    const byDevice = { 'ZQ_ImageWithDeviceLv.id': servedOn, 'ZQ_ImageWithDeviceLv.sprites': sprites };
    return [{ name: dishware, depth: -1, at: [-holds[0], -holds[1]], picture: pictures.get(dishware), byDevice }, ...layers];
}

// The centre and the size of a dish's icon, over all its parts.
function iconBounds(kitchen, dish, pictures) {
    const parts = kitchen.foods.filter(food => partsOf(dish).includes(food.id));
    const layers = parts.flatMap(food => iconLayers(kitchen, food, 1, pictures));
    if (!layers.length) throw new Error(`the dish "${dish.dish}" has no look`);
    return boundsOf(layers);
}

function boundsOf(layers) {
    const [[x, width], [y, height]] = [0, 1].map(axis => {
        const ends = layers.flatMap(({ at, picture: { box } }) => [at[axis] + box[axis], at[axis] + box[axis] + box[axis + 2]]);
        const [low, high] = [Math.min(...ends), Math.max(...ends)];
        return [(low + high) / 2, high - low];
    });
    return { x, y, width, height };
}

// The scale at which a dish fills its place in an order. A picture's box has a clear margin, which may overlap.
export function iconScale(kitchen, dish, pictures) {
    const margin = 14;
    const { width, height } = iconBounds(kitchen, dish, pictures);
    return +Math.min(iconRoom.width / (width - margin), iconRoom.height / (height - margin), 1.2).toFixed(2);
}

export function dishIcons(kitchen, pictures) {
    const dishes = kitchen.foods.filter(food => food.dish);
    const parts = new Set(dishes.flatMap(partsOf));
    const image = ({ name, depth, at: [x, y], picture, byDevice }) =>
        element('image', { name, sprite: picture.address, pivot: pivotOf(picture), at: `${x},${-y}`, z: -depth || undefined, ...byDevice });
    const partLooks = food => looksOfLevels(lv => node(`${food.id}_${lv}`, {}, iconLayers(kitchen, food, lv, pictures).map(image)));
    const wholeDish = dish => {
        const { x, y } = iconBounds(kitchen, dish, pictures);
        return node(dish.id, {}, partsOf(dish).map(id => node('part', { at: `${-x},${y}`, 'ZQ_MonoUIFoodItem.id': id })));
    };
    return [...kitchen.foods.filter(food => parts.has(food.id)).flatMap(partLooks), ...dishes.map(wholeDish)];
}
