// The diner: patties go on the grill and into a bun, with tomato and lettuce. Fries stay in the oil until they are served, and
// milkshakes mix themselves.
import { appliances, fryerWell, lettucePan, pattyPan, tomatoPan } from './drawings/appliances.mjs';
import { foods } from './drawings/foods.mjs';
import { room } from './drawings/room.mjs';

const panTouch = [264, 104, 0, 6];

export default {
    world: 1,
    kitchen: 2,
    music: 'burger_bar',
    drawings: { ...room, ...appliances, ...foods },
    decor: ['condiments', 'jukebox'],
    passing: [{ picture: 'gull', from: [[-220, 124], [-220, 150], [-220, 186]], by: [1880, -40], seconds: 24, every: 15, most: 2 }],

    devices: [
        { id: 3100, look: 'patty_pan', slots: [pattyPan], touch: panTouch, makes: 4040 },
        {
            id: 3020, body: 'grill', look: 'hot_spot', working: 'flames', later: 'press', holds: [0, -2], timer: [42, -40],
            slots: [[606, 462], [483, 462], [360, 462]], places: [2, 2, 3], touch: [122, 140, 0, 14],
        },
        {
            id: 3030, body: 'tray', look: 'basket', empty: 'bun_bottom', later: 'napkins', holds: [0, 6],
            slots: [[760, 474], [895, 474], [1030, 474]], places: [2, 2, 3], touch: [134, 156, 0, -8],
        },
        { id: 3110, look: 'tomato_pan', slots: [tomatoPan], touch: panTouch, makes: 4044 },
        { id: 3120, look: 'lettuce_pan', locked: 'lettuce_pan_closed', slots: [lettucePan], touch: panTouch, makes: 4043, unlockedAt: 6 },
        {
            id: 3130, body: 'fryer', look: 'wire_back', front: 'wire_front', working: 'bubbles', locked: 'fryer_lid', holds: [2, 14],
            timer: [70, -56], slots: [fryerWell], touch: [190, 190, -6, 4], makes: 4020, unlockedAt: 15,
        },
        {
            id: 3010, body: 'mixer', look: 'nozzle', pouring: 'shake_stream', later: 'nozzle_capped', holds: [0, -50], timer: [38, -108],
            slots: [[1166, 622], [1252, 622]], places: [1, 2, 2], touch: [86, 180, 0, -52], makes: 4005, byItself: true,
        },
    ],

    foods: [
        { id: 4040, look: 'patty_raw', stages: ['patty_seared'], sound: 'FryMeat', effect: 'eff_sizzle' },
        { id: 4041, look: 'patty_done', sound: 'FryDone', burnsTo: 4042, effect: 'eff_steam' },
        { id: 4042, look: 'patty_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4043, look: [['lettuce', 1]], price: [4, 6, 8] },
        { id: 4044, look: [['tomato', 3]], price: [4, 6, 8] },
        { id: 4045, look: [['bun_bottom', 0], ['patty', 2], ['bun_top', 4]], price: [13, 16, 19], dish: 'burger' },
        { id: 4047, of: [4045, 4044], dish: 'tomato' },
        { id: 4048, of: [4045, 4043], dish: 'lettuce' },
        { id: 4049, of: [4045, 4043, 4044], dish: 'both' },
        { id: 4020, look: 'fries_raw', sound: 'FryChipsOnionRings', effect: 'eff_sizzle' },
        {
            id: 4021, look: 'fries', icon: [['fries', 0], ['carton', 1]], sound: 'FryDone', burnsTo: 4022, effect: 'eff_steam',
            price: [10, 13, 16], dish: 'fries',
        },
        { id: 4022, look: 'fries_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4005, look: 'glass', at: [0, 50], stages: ['glass_half'], sound: 'PourDrink' },
        { id: 4010, look: 'shake', at: [0, 50], sound: 'DrinkMachineDone', price: [6, 8, 10], dish: 'shake' },
    ],

    steps: [
        { food: 4040, on: 3020, gives: 4041, seconds: [6, 5, 4] },
        { food: 4041, on: 3030, gives: 4045 },
        { food: 4020, on: 3130, gives: 4021, seconds: [7, 6, 4] },
        { food: 4005, on: 3010, gives: 4010, seconds: [5, 4, 3] },
    ],

    upgrades: [
        { id: 30, name: 9321230, device: 3020, shows: 4041, cost: [500, 1250] },
        { id: 40, name: 9321240, device: 3030, dishware: { price: [1, 2, 3], under: [4045] }, cost: [450, 1150] },
        { id: 50, name: 9321250, device: 3100, foods: [4045], cost: [600, 1400] },
        { id: 60, name: 9321260, device: 3010, foods: [4005, 4010], cost: [650, 1450] },
        { id: 70, name: 9321270, device: 3110, foods: [4044], shows: 4047, cost: [800, 1600] },
        { id: 80, name: 9321280, device: 3120, foods: [4043], shows: 4048, cost: [900, 1750] },
        { id: 90, name: 9321290, device: 3130, foods: [4021], cost: [1000, 1900] },
    ],

    paces: [
        { patience: 48, burns: 15, between: [5, 7] },
        { patience: 42, burns: 12, between: [4, 6] },
        { patience: 34, burns: 12, between: [4, 5] },
        { patience: 30, burns: 10, between: [3, 5] },
        { patience: 27, burns: 10, between: [3, 4] },
        { patience: 24, burns: 8, between: [2, 4] },
        { patience: 34, burns: 10, between: [1, 2] }, // the beach closes: everybody comes at once
        { patience: 64, burns: 18, between: [6, 8] }, // it rains
    ],

    menus: {
        first: 'tomato, burger, tomato shake, burger shake',
        lunch: 'tomato shake, burger, tomato tomato, burger shake, shake, tomato',
        green: 'lettuce, tomato shake, both, lettuce shake, burger shake, tomato lettuce',
        midday: 'both shake, lettuce burger, tomato shake, both, lettuce tomato shake, burger shake',
        fries: 'both fries, lettuce shake, tomato fries, fries shake, burger, both shake',
        beach: 'both fries shake, lettuce fries, tomato tomato, both shake, burger fries, lettuce shake',
        party: 'both fries shake, tomato lettuce shake, both both, burger fries shake, lettuce fries, tomato shake',
    },

    levels: [
        { guests: 7, coins: [90, 105, 125], pace: 1, menu: 'first', seated: { 2: 'tomato shake' } },
        { guests: 8, coins: [120, 130, 150], pace: 1, menu: 'first' },
        { seconds: 70, coins: [140, 185, 230], pace: 1, menu: 'lunch', tips: '30_1' },
        { guests: 10, coins: [140, 155, 180], pace: 2, menu: 'lunch', seated: { 2: 'tomato' }, left: 12, tips: '40_1' },
        { guests: 10, likes: [7, 8, 10], pace: 1, menu: 'lunch', tips: '60_1' },

        // From level 6: lettuce.
        {
            guests: 10, coins: [180, 210, 250], pace: 2, menu: 'green', seated: { 2: 'lettuce' }, shows: [4041, 3120, 4048],
            never: ['', '', 'Angry'], tips: '30_1;50_1', // the lesson at its third star tells of guests who leave angry
        },
        { seconds: 80, dishes: [13, 18, 21], pace: [1, 2, 2], menu: 'green', tips: '30_1' },
        { guests: 12, coins: [230, 245, 280], pace: [2, 3, 3], menu: 'green', never: ['', 'Burnt', 'Burnt'], tips: '50_1' },
        {
            guests: 12, likes: [6, 8, 9], pace: [8, 1, 1], menu: 'midday',
            seated: { 2: 'lettuce', 3: 'burger' }, left: 12, tips: '30_1',
        },
        { guests: 12, coins: [230, 285, 400], pace: 2, menu: 'midday', never: 'Trash', tips: '30_2' },
        { guests: 12, dishes: [17, 20, 23], pace: 4, menu: 'midday', never: 'Burnt', tips: '60_1' },
        { seconds: 90, coins: [250, 360, 400], pace: 3, menu: 'midday', tips: '50_1' },
        { guests: [13, 13, 14], coins: [370, 390, 455], pace: [3, 3, 4], menu: 'midday', hard: true, tips: '30_2' },
        { guests: 13, likes: [8, 9, 10], pace: [1, 2, 3], menu: 'green', never: ['', 'Burnt', 'Burnt'], tips: '30_2' },

        // From level 15: fries.
        { guests: 14, coins: [330, 380, 400], pace: 3, menu: 'fries', seated: { 2: 'fries' }, shows: [3130, 4021], tips: '90_1' },
        { seconds: 100, dishes: [19, 28, 33], pace: [3, 4, 4], menu: 'beach', tips: '90_2' },
        { guests: 14, coins: [390, 440, 520], pace: 4, menu: 'beach', never: 'Trash', tips: '60_2;50_2' },
        { guests: 15, dishes: [29, 30, 32], pace: [7, 7, 6], menu: 'beach', hard: true, tips: '40_2' },
        {
            guests: 15, coins: [420, 475, 570], pace: 4, menu: 'beach', seated: { 2: 'both fries' }, left: 12,
            tips: '70_2',
        },
        { guests: 15, likes: [10, 12, 13], pace: [1, 3, 3], menu: 'fries', never: ['', '', 'Angry'], tips: '40_2' },
        { seconds: 110, coins: [360, 530, 610], pace: [1, 4, 4], menu: ['fries', 'party', 'party'], tips: '80_2' },
        { guests: 16, dishes: [32, 35, 37], pace: [4, 4, 5], menu: 'party', never: ['Burnt', 'Burnt', 'Burnt_Trash'], tips: '60_2' },
        { guests: 16, coins: [655, 700, 750], pace: [2, 3, 4], menu: 'party', hard: true, tips: '30_2' },
        { guests: 17, likes: [12, 14, 16], pace: [1, 2, 3], menu: 'fries', tips: '40_2' },
        {
            guests: 18, coins: [760, 820, 880], pace: [2, 4, 6], menu: 'party',
            never: ['', 'Burnt', 'Angry_Burnt_Trash'], hard: true, tips: '50_2',
        },
    ],
};
