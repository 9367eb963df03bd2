// Draws a kitchen from its generated template, without building the game:
//     node art/preview_kitchen.mjs FOLDER OUT.png [--level 1|2|3] [--locked] [--touch] [--tablet] [--zoom X,Y,WIDTH,HEIGHT]
// Slots are filled with the foods that can lie on them, and all dishes stand where the guests would.
import { writeFileSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { renderAsync } from '@resvg/resvg-js';

const flag = { type: 'boolean' };
const { values: options, positionals } = parseArgs({
    allowPositionals: true,
    options: { level: { type: 'string', default: '1' }, zoom: { type: 'string' }, locked: flag, touch: flag, tablet: flag },
});
const root = fileURLToPath(new URL('..', import.meta.url));
const [folder, out] = [relative(root, resolve(positionals[0])), resolve(positionals[1])];
process.chdir(root); // the modules below read their files from there

const { at, edge, rect } = await import('./drawing/pen.mjs');
const { Cache, findFiles, fingerprint } = await import('./files.mjs');
const { touchAreas } = await import('./kitchen_looks.mjs');
const { readKitchen } = await import('./kitchens.mjs');
const { readSvg } = await import('./svg.mjs');
const { node } = await import('./template.mjs');

const cache = new Cache('build/preview');
const { kitchen, pictures, tables, level } = await readKitchen(folder, findFiles(folder, /./), cache);
const lv = Number(options.level);
const child = (parent, name) => parent.children.find(({ attributes }) => `${attributes.name}` === `${name}`);
const [devices, foods, icons] = child(level, 'Looks').children;
const numbers = text => `${text}`.split(',').map(Number);
const fit = field => (options.tablet ? level.attributes[`ZQ_FightLvMonoAdapter.pad-${field}`] : undefined);

// ---- what the game would put into the template

// As in the game, a level falls back to the next lower one, and a stack is shown at its full height.
function lookOf(list, id) {
    const height = [kitchen.foods.find(food => food.id === id)?.stack].flat().at(lv - 1) ?? 3;
    const lower = [lv, lv - 1, lv - 2];
    return [...lower.map(n => `${id}_${n}_${height}`), ...lower.map(n => `${id}_${n}`)].map(name => child(list, name)).find(Boolean);
}

function foodsOn(device) {
    const cooked = kitchen.steps.filter(step => step.on === device.id && step.seconds).map(step => step.food);
    const results = kitchen.steps.filter(step => (step.to ?? step.on) === device.id).map(step => step.gives);
    results.push(...kitchen.foods.filter(food => food.servedOn === device.id && !results.includes(food.id)).map(food => food.id)); // by scripts
    const merged = kitchen.foods.filter(food => food.of?.some(part => results.includes(part))).map(food => food.id);
    const burnt = kitchen.foods.filter(food => results.includes(food.id)).flatMap(food => food.burnsTo ?? []);
    return [...merged.reverse(), ...results, ...cooked, ...burnt];
}

function build(device) {
    const look = structuredClone(options.locked && device.unlockedAt ? child(devices, `${device.id}_0`) : lookOf(devices, device.id));
    const shown = foodsOn(device);
    for (const [index, slot] of look.children.filter(({ attributes }) => attributes.add === 'ZQ_MonoDeviceTool').entries()) {
        const parts = child(slot, 'Device');
        const food = kitchen.foods.find(food => food.id === shown[index % shown.length]);
        const isCooking = kitchen.steps.some(step => step.food === food?.id && step.on === device.id);
        parts.children = parts.children.filter(({ attributes: { name } }) => (name === 'Cooking' ? isCooking : name !== 'empty' || !food));
        if (food) child(parts, 'Product')?.children.push(...(food.of ?? [food.id]).flatMap(id => lookOf(foods, id) ?? []));
    }
    return look;
}

function buildScene() {
    const scene = child(level, 'Scene');
    for (const device of kitchen.devices) child(scene, device.id).children.push(build(device));
    if (options.tablet) {
        Object.assign(scene.attributes, { at: `0,${fit('scene-y')}`, scale: fit('scene-scale') });
        Object.assign(child(scene, 'background').attributes, { at: `0,${fit('background-y')}`, scale: fit('background-scale') });
        child(level, 'Map').attributes.at = `0,${fit('map-y')}`;
    }
    return node('room', {}, [scene, child(level, 'Map')]);
}

// ---- drawing

// The pictures below a node, each with its place on the stage. `unit` is the pixels for one unit of a position.
function flatten({ attributes, children }, parent, unit) {
    const [right, up] = numbers(attributes.at ?? '0,0');
    const place = {
        x: parent.x + right * unit * parent.scale,
        y: parent.y - up * unit * parent.scale,
        z: parent.z + (attributes.z ?? 0),
        scale: parent.scale * (attributes.scale ?? 1),
    };
    const address = attributes['ZQ_ImageWithDeviceLv.sprites']?.split('; ')[lv - 1] ?? attributes.sprite;
    const picture = attributes.color !== '#ffffff00' && pictures.all().find(picture => picture.address === address);
    const own = picture ? [{ ...place, order: attributes.order ?? 0, picture }] : [];
    return [...own, ...children.flatMap(child => flatten(child, place, unit))];
}

const render = (svg, scale) => renderAsync(svg, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } });

async function paint(sprites) {
    const painted = [];
    for (const { x, y, scale, picture } of sprites.sort((a, b) => a.order - b.order || b.z - a.z)) {
        const { text, density } = readSvg(picture.svg);
        const key = fingerprint(text, `${density}`);
        await cache.fill(key, async () => (await render(text, density)).asPng());
        const [left, top, width, height] = picture.box;
        const href = `data:image/png;base64,${cache.read(key).toString('base64')}`;
        painted.push(at(x, y, `<image x="${left}" y="${top}" width="${width}" height="${height}" href="${href}"/>`, scale));
    }
    return painted.join('');
}

async function paintDishes() {
    const dishes = tables.CF4.filter(row => row.s);
    const perRow = 10;
    const cards = [];
    for (const [index, { id, us }] of dishes.entries()) {
        const [x, y] = [150 + (index % perRow) * 124, 160 + Math.floor(index / perRow) * 100];
        const parts = child(icons, id).children.map(({ attributes }) => node('part', attributes, [lookOf(icons, attributes['ZQ_MonoUIFoodItem.id'])]));
        const sprites = flatten(node('dish', {}, parts), { x, y, z: 0, scale: us * 0.74 }, 1);
        cards.push(rect(x - 56, y - 45, 112, 90, 20, '#fffaf0', edge('#c98f4c', 3)) + (await paint(sprites)));
    }
    return cards.join('');
}

function outlineTouchAreas() {
    const outline = ({ x, y, width, height }) => rect(x - width / 2, y - height / 2, width, height, 0, '#ff00ff22', edge('#f0f'));
    return at(0, -100 * (fit('scene-y') ?? 0), kitchen.devices.flatMap(touchAreas).map(outline).join(''));
}

const view = options.zoom ? numbers(options.zoom) : options.tablet ? [0, -180, 1440, 1080] : [0, 0, 1440, 720];
const room = await paint(flatten(buildScene(), { x: 720, y: 360, z: 0, scale: 1 }, 100));
const propsBar = rect(1336, 113, 140, 306, 48, '#6b3a1888');
const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${view[2]}" height="${view[3]}" viewBox="${view.join(' ')}">
    ${room}${propsBar}${await paintDishes()}${options.touch ? outlineTouchAreas() : ''}</svg>`;
writeFileSync(out, (await render(svg, 1440 / view[2])).asPng());
