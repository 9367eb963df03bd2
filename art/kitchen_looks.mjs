// A kitchen's level template: the room, the counter with a place for each device, and what devices, foods and the dishes
// in orders look like at each of their levels, by the names under which the game looks for them.
import { readList } from './files.mjs';
import { ofThree } from './kitchen_tables.mjs';

const levels = [1, 2, 3];
const placeWidth = 110;
const shared = 'Assets/Duviriz/RidurovOzaze/Sprites';

// What lies in front of what.
const order = { counter: 50, tray: 51, places: 60, device: 61, food: 65 };

export function drawLevel(kitchen, folder, sources) {
    const { world, kitchen: number, devices, foods } = kitchen;
    const picture = pictureFinder(`${folder}/Sprites`, sources);
    const lines = (list, indent, write) => list.flatMap(write).map(line => ' '.repeat(indent) + line).join('\n');
    return `<!-- Made by art/kitchens.mjs from kitchen.mjs. -->
<node name="GameLv" add="ZQ_FightLvMono" world="${world}" kitchen="${number}" devices="Looks/Devices" foods="Looks/Foods" food-icons="Looks/Icons">
  <node name="Scene">
    <sprite name="background" sprite="${folder}/Sprites/room.png" at="0,1.8"/>
    <sprite name="counter" sprite="${folder}/Sprites/counter.png" pivot="0.5,1" at="0,-0.65" order="${order.counter}"/>
    <sprite name="tray" sprite="${shared}/tray.png" at="0,-2.3" order="${order.tray}"/>
${lines(placesOnCounter(devices), 4, ({ id, x, unlockedAt }) => `<node name="${id}" at="${units(x, -226)}" add="ZQ_MonoDevice"${unlockedAt ? ' locked="true"' : ''}/>`)}
  </node>
  <node name="Looks" active="false">
    <node name="Devices">
${lines(devices, 6, device => deviceLooks(device, picture))}
    </node>
    <node name="Foods">
${lines(foods, 6, food => [...foodLooks(kitchen, food, picture), foodView(food)])}
    </node>
    <node name="Icons">
${lines(foods.filter(food => food.dish), 6, food => dishIcon(kitchen, food, picture))}
    </node>
  </node>
</node>
`;
}

const units = (x, y) => `${+(x / 100).toFixed(3)},${+(y / 100).toFixed(3)}`;

// Gives the address of a picture for a level, or of the next lower level that has its own.
function pictureFinder(folder, sources) {
    const names = new Set(sources.filter(file => file.startsWith(folder)).flatMap(file =>
        file.endsWith('icons.json') ? readList(file).map(([name]) => name) : file.slice(folder.length + 1, -'.svg'.length)));
    return (name, lv) => {
        for (let n = lv; n > 0; n--) if (names.has(`${name}_${n}`)) return `${folder}/${name}_${n}.png`;
        if (names.has(name)) return `${folder}/${name}.png`;
        throw new Error(`there is no picture ${name}.svg in ${folder}`);
    };
}

// ---- devices

const placesOf = ({ places }) => ofThree(places ?? 1);
const mostPlaces = device => Math.max(...placesOf(device));
const widthOf = device => mostPlaces(device) * placeWidth + 6;
const placeX = (device, index) => (index - (mostPlaces(device) - 1) / 2) * placeWidth;

// Side by side, as far from each other as the tray allows.
function placesOnCounter(devices) {
    const room = 1316;
    const widths = devices.map(widthOf);
    const total = widths.reduce((sum, width) => sum + width, 0);
    const gap = Math.min(16, (room - total) / (devices.length - 1));
    if (gap < 3) throw new Error(`the devices are ${3 - Math.floor(gap)} pixels too wide for the counter`);
    let x = -(total + gap * (devices.length - 1)) / 2;
    return devices.map((device, index) => {
        const middle = x + widths[index] / 2;
        x += widths[index] + gap;
        return { ...device, x: middle };
    });
}

function deviceLooks(device, picture) {
    const panel = `  <sprite name="places" sprite="${shared}/places_${mostPlaces(device)}.png" order="${order.places}"/>`;
    const looks = levels.flatMap(lv => [
        `<node name="${device.id}_${lv}">`,
        panel,
        ...Array.from({ length: mostPlaces(device) }, (_, index) =>
            index < placesOf(device)[lv - 1]
                ? slot(device, index, picture, lv)
                : [`  <sprite name="later" sprite="${shared}/place_later.png" at="${units(placeX(device, index), 0)}" order="${order.device}"/>`],
        ).flat(),
        '</node>',
    ]);
    if (!device.unlockedAt) return looks;
    return [
        ...looks,
        `<node name="${device.id}_0">`,
        panel,
        `  <sprite name="look" sprite="${picture(device.look, 1)}" color="#ffffff66" grey="true" order="${order.device}"/>`,
        `  <sprite name="lock" sprite="lock" scale="0.4" order="${order.food}"/>`,
        '</node>',
    ];
}

function slot(device, index, picture, lv) {
    const [x, y] = device.holds ?? [0, 0];
    return [
        `  <node name="slot${index + 1}" at="${units(placeX(device, index), 0)}" add="ZQ_MonoDeviceTool" order="${index + 1}">`,
        `    <node name="Device" add="ZQ_MonoDeviceTouch" TouchArea.size="${units(placeWidth, 156)}">`,
        `      <sprite name="look" sprite="${picture(device.look, lv)}" order="${order.device}"/>`,
        ...(device.holds ? [
            ...(device.empty ? [`      <sprite name="empty" sprite="${picture(device.empty, 1)}" at="${units(x, y)}" order="${order.food}" add="ZQ_MonoDevice_ShowNoFood"/>`] : []),
            `      <node name="Product" at="${units(x, y)}" add="ZQ_MonoDevice_Storage"/>`,
            `      <node name="Progressbar" at="0,0.72" add="ZQ_MonoDevice_CookingProgressbar"/>`,
        ] : []),
        '    </node>',
        '  </node>',
    ];
}

// ---- foods

const layersOf = ({ look }) => (typeof look === 'string' ? [[look, 0]] : look ?? []);
const partsOf = food => food.of ?? [food.id];

// While it cooks, a food turns into what becomes of it.
function foodLooks({ foods, steps }, food, picture) {
    const step = steps.find(step => step.food === food.id && step.seconds);
    const result = step && foods.find(other => other.id === step.gives);
    const same = (a, b) => a.length === b.length && a.every((line, index) => line === b[index]);
    const drawn = levels.map(lv => {
        const [x, y] = food.at ?? [0, 0];
        const sprites = (layers, name, more = '') => layers.map(([look, depth], index) =>
            `  <sprite name="${name}${index || ''}" sprite="${picture(look, lv)}" at="${units(x, y)}" order="${order.food + depth}"${more}/>`);
        if (!result) return sprites(layersOf(food), 'look');
        return [
            ...sprites(layersOf(food), 'raw'),
            ...sprites(layersOf(result).map(([look, depth]) => [look, depth + 1]), 'done', ' color="#ffffff00"'),
            '  <animation name="cook" default="true" length="1">',
            '    <track node="raw" scale="0: 0.4; 0.08: 1 out-quad"/>',
            '    <track node="done" color="0: #ffffff00; 0.4: #ffffff00; 0.95: #ffffff"/>',
            '  </animation>',
        ];
    });
    return drawn.flatMap((look, index) =>
        look.length === 0 || (index > 0 && same(look, drawn[index - 1])) ? []
            : [`<node name="${food.id}_${index + 1}"${result ? ' add="ZQ_FoodAni"' : ''}>`, ...look, '</node>']);
}

const foodView = food =>
    `<node name="${food.id}" add="ZQ_MonoFood">${partsOf(food).map(id => `<node name="part" ZQ_MonoFoodItem.id="${id}"/>`).join('')}</node>`;

// In an order, all layers of all parts lie on one sheet.
function dishIcon({ foods }, dish, picture) {
    const layers = partsOf(dish).flatMap(id => {
        const part = foods.find(food => food.id === id);
        return layersOf({ look: part.icon ?? part.look }).map(([look, depth]) => ({ id, look, depth, at: part.at ?? [0, 0] }));
    });
    return [
        `<node name="${dish.id}">`,
        ...layers.sort((a, b) => a.depth - b.depth).map(({ id, look, at }) => {
            const sprites = levels.map(lv => picture(look, lv));
            const byLevel = new Set(sprites).size > 1 ? ` ZQ_ImageWithFoodLv.id="${id}" ZQ_ImageWithFoodLv.sprites="${sprites.join('; ')}"` : '';
            return `  <image name="${look}" sprite="${sprites[0]}" at="${at}"${byLevel}/>`;
        }),
        '</node>',
    ];
}
