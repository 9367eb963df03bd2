// Generates a kitchen's tables CF1 to CF6. Their columns are documented in source/level/engine/tables.

// Expands a single value to all three stars or upgrade levels.
export const ofThree = value => (Array.isArray(value) ? value : [value, value, value]);

const numbered = rows => rows.map((row, index) => ({ id: index + 1, ...row }));
const list = ids => ids.join(';') || undefined; // an empty list leaves the column out

// `iconScale` gives the scale of a dish in an order.
export function writeTables(kitchen, iconScale) {
    const { devices, foods, steps, upgrades, levels } = kitchen;
    const ofLevels = rows => levels.flatMap((level, index) => rows(kitchen, level, index + 1));
    const upgradeRows = upgrades.map(upgrade => upgradeRow(kitchen, upgrade));
    if (isSold(kitchen)) levels.forEach((level, index) => checkTips(level, index + 1, upgradeRows));
    return {
        CF1: numbered([
            ...paceRows(kitchen),
            ...deviceLevelRows(devices),
            ...equipmentRows(kitchen),
            ...menuRows(kitchen),
            ...ofLevels(guideRows),
        ]),
        CF2_1: ofLevels(starRows),
        CF2_2: ofLevels(presetRows),
        CF3: devices.map(device => deviceRow(kitchen, device)),
        CF4: [...foods.map(food => foodRow(kitchen, food, iconScale)), ...priceRows(kitchen)],
        CF5: numbered(steps.flatMap(recipeRows)),
        CF6: upgradeRows,
    };
}

// ---- devices and foods

const madeOn = ({ makes = [] }) => [makes].flat();
const production = { onTap: 0, byItself: 11, untilOtherIsFull: 12 };

function deviceRow({ steps }, device) {
    const { id, byItself, feeds, anySlot, passesTapsTo } = device;
    return {
        id,
        lv: 1,
        f: list(madeOn(device)),
        m: production[feeds ? 'untilOtherIsFull' : byItself ? 'byItself' : 'onTap'],
        m1: feeds,
        p11: anySlot ? 1 : undefined,
        p13: passesTapsTo,
        p61: steps.find(step => madeOn(device).includes(step.food) && step.on !== id)?.on, // a tap also animates what it fills
    };
}

// The sounds of foods; the index is the value of CF4's column `cs`.
const sounds = [
    '', 'FryMeat', 'FryChipsOnionRings', 'FryEgg', 'Burning', 'FryDone', 'PourDrink', 'MakeCoffee', 'CoffeeDone',
    'OvenBaking', 'OvenDone', 'DrinkMachineDone', 'BoilSoup', 'Steaming', 'FreezerLoop', 'CutMeat', 'OvenWorking',
];

// A guest pays for a food on upgraded dishware in two parts: the food itself, and what it lies on. Each has a row that only
// holds its price, so that two upgrades can raise one dish.
const priceId = id => id + 5000;
const dishwareUnder = ({ upgrades }, id) => upgrades.find(({ dishware }) => dishware?.under.includes(id));

function priceRows({ foods, upgrades }) {
    const row = ({ id, price: [p1, p2, p3] }) => ({ id: priceId(id), s: 0, t: 0, p1, p2, p3 });
    const served = foods.filter(({ id }) => dishwareUnder({ upgrades }, id));
    const dishware = upgrades.filter(({ dishware }) => dishware);
    return [...served.map(row), ...dishware.map(({ device, dishware: { price } }) => row({ id: device, price }))];
}

// The rows that a food on upgraded dishware is paid by.
export function pricedParts({ upgrades = [] }) {
    const under = upgrades.flatMap(({ device, dishware }) => dishware?.under.map(id => [id, device]) ?? []);
    return new Map(under.map(ids => [ids[0], ids.map(priceId)]));
}

// In a scripted kitchen, a setting of the script says what they are.
function priceColumns(kitchen, { id, price = [], of = [] }) {
    const parts = kitchen.script ? undefined : pricedParts(kitchen).get(id);
    return parts ? { r: list(parts) } : { p1: price[0], p2: price[1], p3: price[2], r: list(of) };
}

function foodRow(kitchen, food, iconScale) {
    const { id, dish, of = [], burnsTo, effect, sound } = food;
    const needed = new Set([id, ...of].flatMap(part => devicesFor(kitchen, part)));
    if (sound && !sounds.includes(sound)) throw new Error(`there is no sound "${sound}"`);
    return {
        id,
        s: dish ? 1 : 0,
        d: burnsTo,
        t: (food.discardable ?? isDiscardable(kitchen, food)) ? 1 : 0,
        ...priceColumns(kitchen, food),
        u: list([...needed].filter(device => device.unlockedAt).map(device => device.id)),
        us: dish && iconScale(food),
        cef: effect,
        cs: sound && sounds.indexOf(sound),
    };
}

// What is burnt, merged or a dish, unless it refills by itself.
function isDiscardable(kitchen, { id, dish, of }) {
    const [maker] = devicesFor(kitchen, id);
    return kitchen.foods.some(food => food.burnsTo === id) || of || (dish && !maker?.byItself && !maker?.feeds);
}

// The devices that a food passes, from the one that produces its first ingredient.
function devicesFor(kitchen, id) {
    const { devices, foods, steps } = kitchen;
    const { needs } = foods.find(food => food.id === id) ?? {};
    if (needs) return devices.filter(device => [needs].flat().includes(device.id));
    const step = steps.find(step => step.gives === id && step.food !== id);
    if (!step) return devices.filter(device => madeOn(device).includes(id)).slice(0, 1);
    const ingredients = foods.find(food => food.id === step.food)?.of ?? [step.food];
    const passed = devices.filter(device => device.id === step.on || device.id === step.to);
    return [...ingredients.flatMap(part => devicesFor(kitchen, part)), ...passed];
}

function recipeRows({ food, on, gives, to, count, seconds = 0 }) {
    const row = (time, units) => ({ f1: food, did: on, fr: gives, frc: units, td: to, ts1: time * 1000 });
    if (!Array.isArray(seconds) && !Array.isArray(count)) return [row(seconds, count)];
    return ofThree(seconds).map((time, index) => ({ ...row(time, ofThree(count)[index]), dv: index + 1 }));
}

// The game learns a stack's height from an upgrade: the one that lists the food, or else the kitchen's first.
function parameterColumns({ foods, upgrades }, upgrade) {
    const upgradeOf = ({ id }) => upgrades.find(other => other.foods?.includes(id)) ?? upgrades[0];
    const stacked = foods.filter(food => food.stack && upgradeOf(food) === upgrade);
    const at = star => list(stacked.map(({ id, stack }) => `sc_${id}:${ofThree(stack)[star - 1]}`));
    return { dp1: at(1), dp2: at(2), dp3: at(3) };
}

// In an event's own kitchen upgrades come with the levels, and no screen sells them.
export const isSold = ({ grades }) => grades !== 1;

function upgradeRow(kitchen, upgrade) {
    const { id, name, device, also = [], foods = [], cost = [] } = upgrade;
    const { places } = kitchen.devices.find(other => other.id === device);
    const { seconds } = kitchen.steps.find(step => step.on === device) ?? {};
    const { stack } = kitchen.foods.find(food => foods.includes(food.id) && food.stack) ?? {};
    if (isSold(kitchen) && !cost.length) throw new Error(`the upgrade ${id} needs a "cost"`);
    const { price } = upgrade.dishware ?? kitchen.foods.find(food => foods.includes(food.id) && food.price) ?? {};
    const priced = upgrade.dishware ? [device] : foods.filter(food => dishwareUnder(kitchen, food));
    const shown = (prefix, values) =>
        Array.isArray(values) ? Object.fromEntries(values.map((value, index) => [`${prefix}${index + 1}`, value])) : {};
    return {
        id,
        lid: name,
        d: device,
        c1: cost[0],
        c2: cost[1],
        ...shown('p1', price),
        ...shown('p3', seconds),
        ...shown('p2', stack ?? places),
        u1: list([device, ...also]),
        u2: list([...foods, ...priced.map(priceId)]),
        ...parameterColumns(kitchen, upgrade),
    };
}

// Higher prices win neither likes nor dishes.
function checkTips({ coins, tips }, lv, upgradeRows) {
    const onlyPays = tip => {
        const [id, star] = tip.split('_').map(Number);
        const row = upgradeRows.find(row => row.id === id);
        return row.p11 && ['p2', 'p3'].every(column => row[column + star] === row[column + (star + 1)]);
    };
    if (!coins && tips?.split(';').every(onlyPays)) throw new Error(`level ${lv} recommends no upgrade that is of use there`);
}

// The kinds of CF1's rows, as the game's Enum_CF1_p numbers them.
const kinds = {
    arrivals: 11, firstGuest: 12, guestSpeed: 13, fastServeInterval: 15, fastServe: 16, patience: 21, burning: 22, order: 32,
    deviceLevel: 201, leastDeviceLevel: 205, leastFoodLevel: 206, teachingStep: 290, showingStep: 291,
};

const deviceLevelRows = devices =>
    devices.filter(device => !device.unlockedAt).map(({ id }) => ({ p: kinds.deviceLevel, p1: id, p2: 1 }));

// The upgrade level that everything has at least.
function equipmentRows({ devices, foods, equipment }) {
    const row = p => ({ id }) => ({ p, p1: id, p2: equipment });
    return equipment ? [...devices.map(row(kinds.leastDeviceLevel)), ...foods.map(row(kinds.leastFoodLevel))] : [];
}

// ---- levels

// Level rows refer to paces and menus by their number, from 1.
const paceRows = ({ paces }) => [
    { p: kinds.fastServeInterval, p1: 2000 }, // a fast serve brings the next customer early at most every two seconds
    { p: kinds.fastServe, p1: 8000 }, // a serve within eight seconds is fast
    ...paces.flatMap(({ patience, burns, between }, index) => [
        { p: kinds.patience, p1: index + 1, p2: patience, p3: 50, p4: 25 },
        { p: kinds.burning, p1: index + 1, p2: burns },
        { p: kinds.arrivals, p1: index + 1, p2: between[0], p3: between[1] },
        { p: kinds.firstGuest, p1: index + 1, p2: 1 },
        { p: kinds.guestSpeed, p1: index + 1, p2: 6, p3: 14 },
    ]),
];

function readOrder(kitchen, text) {
    return text.trim().split(/\s+/).map(name => {
        const food = kitchen.foods.find(food => food.dish === name);
        if (!food) throw new Error(`there is no dish "${name}"`);
        return food.id;
    });
}

const menuRows = kitchen =>
    Object.values(kitchen.menus).flatMap((orders, index) =>
        orders.split(',').map(order => {
            const [p4, p5, p6] = readOrder(kitchen, order);
            return { p: kinds.order, p1: index + 1, p4, p5, p6 };
        }),
    );

function numberOfMenu({ menus }, name) {
    if (!menus[name]) throw new Error(`there is no menu "${name}"`);
    return Object.keys(menus).indexOf(name) + 1;
}

// The steps of the new-dish guides: the one that `teaches` holds the level, and the one that `shows` only points.
function guideRows({ devices }, { teaches = [], shows = [] }, lv) {
    const row = kind => step => {
        const { at = step, until, anySlot, says } = step;
        const target = devices.some(device => device.id === at) ? 'p2' : 'p3';
        const mark = until ? 'p5' : 'p6'; // a circle while the player waits, and also the hand for a tap
        return { p: kind, p1: lv, [target]: at, p4: says, [mark]: 1, p7: until, p8: anySlot ? 1 : undefined };
    };
    return [...teaches.map(row(kinds.teachingStep)), ...shows.map(row(kinds.showingStep))];
}

const modes = { guests: 100001, seconds: 100002 };
const goals = { coins: 100101, likes: 100102, dishes: 100103 };
const conditions = ['', 'Angry', 'Burnt', 'Trash', 'Angry_Burnt', 'Angry_Trash', 'Burnt_Trash', 'Angry_Burnt_Trash'];
const ruleNumber = never => (never === 'any one' ? 11 : conditions.indexOf(never)); // the game draws it for each run
// With one grade, a row has its level's number: a season tells its endless levels by it.
const rowId = ({ grades }, lv, star) => (grades === 1 ? lv : lv * 10 + star);

function starRows(kitchen, level, lv) {
    const mode = Object.keys(modes).find(word => level[word]);
    const goal = Object.keys(goals).find(word => level[word]);
    const newDevices = kitchen.devices.filter(device => device.unlockedAt === lv);
    if (!mode || !goal) throw new Error(`level ${lv} needs a mode and a goal`);
    return [1, 2, 3].slice(0, kitchen.grades).map(star => {
        const ofStar = value => ofThree(value)[star - 1];
        const pace = ofStar(level.pace);
        const never = ofStar(level.never ?? '');
        const target = ofStar(level[goal]); // or a range, from which each run of an event's level draws
        if (ruleNumber(never) < 0) throw new Error(`level ${lv}: there is no lose condition "${never}"`);
        return {
            id: rowId(kitchen, lv, star),
            lv,
            s: star,
            h1: pace,
            h1a: pace,
            h2: pace,
            h11: pace,
            h12: 1,
            h4: numberOfMenu(kitchen, ofStar(level.menu)),
            h21: pace,
            sc: lv > 5 ? 1 : 0, // special customers appear from level 6 on
            m: modes[mode],
            m1: ofStar(level[mode]),
            t: goals[goal],
            t1: target.from ?? target,
            t2: target.to,
            up: level.tips ? 1 : 0,
            up1: level.tips,
            lc: ruleNumber(never),
            lt: ofStar(level.hard) ? 1 : 0,
            u1: star === 1 ? list(newDevices.map(device => device.id)) : undefined,
        };
    });
}

const presets = { guest: 1, food: 2 }; // the kinds of CF2_2's rows

function presetRows(kitchen, { ready = [], seated = {}, left, pace }, lv) {
    const { patience } = kitchen.paces[ofThree(pace)[0] - 1];
    return [
        ...ready.map(([device, food]) => ({ id: rowId(kitchen, lv, 1), p: presets.food, p1: device, p2: food })),
        ...Object.entries(seated).map(([seat, order]) => {
            const [p3, p4, p5] = readOrder(kitchen, order);
            return { id: rowId(kitchen, lv, 1), p: presets.guest, p1: Number(seat), p2: left ?? patience, p3, p4, p5 };
        }),
    ];
}
