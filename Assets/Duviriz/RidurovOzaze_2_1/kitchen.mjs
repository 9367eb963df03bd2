// The cantina: every meal begins as a tortilla, which is toasted on the comal and folded on a plate. There the player chooses its
// route. A filling makes it a taco; with cheese, a tap sends it on to the press; and empty, a tap cuts it into the frying pot.
import { appliances, comalFlames } from './drawings/appliances.mjs';
import { foods } from './drawings/foods.mjs';
import { room } from './drawings/room.mjs';
import { levels, menus, paces } from './levels.mjs';

const bowl = (id, look, x, makes, unlockedAt) =>
    ({ id, look, locked: `${look}_closed`, slots: [[x, 600]], touch: [98, 116, 0, 2], makes, unlockedAt });

export default {
    world: 2,
    kitchen: 1,
    music: 'cantina',
    drawings: { ...room, ...appliances, ...foods },
    decor: ['prickly_pear', 'hot_sauces', 'barrel'],
    passing: [{ picture: 'tumbleweed', from: [-220, -220, 316], by: [1880, 0], turns: 9, seconds: 15, every: 24, most: 1 }],

    devices: [
        { id: 3010, look: 'tortilla_basket', slots: [[126, 610]], touch: [150, 120, 0, 2], makes: 4010 },
        {
            id: 3020, body: 'comal', fire: { picture: 'comal_flame', flames: comalFlames }, look: 'hot_spot', working: 'heat', later: 'chillies', holds: [0, -2], timer: [0, 42],
            slots: [[283, 548], [389, 548], [336, 492, 0.93]], places: [2, 2, 3], touch: [106, 84, 0, 4],
        },
        {
            id: 3030, body: 'serape', look: 'plate_on_serape', dishware: 'plate', later: 'mat', holds: [0, -2],
            slots: [[541, 477], [675, 477], [809, 477]], places: [2, 3, 3], touch: [132, 116, 0, -10],
        },
        { id: 3040, look: 'trompo', slots: [[158, 490]], touch: [128, 210, 0, -56], makes: 4110 },
        {
            id: 3050, body: 'vitrolero', look: 'tap', pouring: 'stream', later: 'tap_capped', holds: [0, 0], timer: [-34, -92],
            slots: [[1180, 636], [1262, 636]], places: [1, 2, 2], touch: [82, 160, 0, -50], makes: 4400, byItself: true,
        },
        bowl(3060, 'salsa_bowl', 614, 4130, 3),
        {
            id: 3070, look: 'cazo', locked: 'cazo_closed', working: 'bubbles', holds: [0, 1], timer: [46, -30],
            slots: [[971, 590]], touch: [130, 120, 0, 14], unlockedAt: 6,
        },
        {
            id: 3080, look: 'basket_on_worktop', dishware: 'basket', locked: 'mat', later: 'mat', holds: [0, 2],
            slots: [[950, 474], [1066, 474]], places: [1, 2, 2], touch: [114, 112, 0, -4], unlockedAt: 6,
        },
        bowl(3090, 'cheese_bowl', 713, 4140, 12),
        {
            id: 3100, look: 'press', locked: 'press_closed', working: 'heat', holds: [0, -3], timer: [48, -40],
            slots: [[834, 598]], touch: [134, 124, 0, 2], unlockedAt: 12,
        },
        bowl(3110, 'molcajete', 1088, 4340, 18),
        bowl(3120, 'shrimp_bowl', 515, 4120, 25),
    ],

    foods: [
        { id: 4010, look: 'tortilla_raw', stages: ['tortilla_warm'], sound: 'FryEgg', effect: 'eff_sizzle' },
        { id: 4020, look: 'tortilla_toasted', sound: 'FryDone', burnsTo: 4030, effect: 'eff_steam' },
        { id: 4030, look: 'tortilla_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4100, look: [['shell_back', 1], ['shell_front', 4]], servedOn: 3030, price: [5, 6, 7] },

        // Filled: tacos.
        { id: 4110, look: [['meat', 2]], price: [7, 9, 11], sound: 'CutMeat' },
        { id: 4120, look: [['shrimps', 2]], price: [11, 14, 17] },
        { id: 4130, look: [['lettuce', 0], ['salsa', 3]], price: [5, 7, 9] },
        { id: 4150, of: [4100, 4110], dish: 'taco' },
        { id: 4160, of: [4100, 4110, 4130], dish: 'salsa' },
        { id: 4170, of: [4100, 4120], dish: 'shrimp' },
        { id: 4180, of: [4100, 4120, 4130], dish: 'baja' },

        // With cheese, through the press: quesadillas.
        { id: 4140, look: [['cheese', 2]] },
        { id: 4200, of: [4100, 4140] },
        { id: 4210, look: 'quesadilla_raw', sound: 'FryMeat', effect: 'eff_sizzle' },
        { id: 4220, look: 'quesadilla', sound: 'FryDone', burnsTo: 4230, effect: 'eff_steam', price: [22, 27, 32], dish: 'quesadilla' },
        { id: 4230, look: 'quesadilla_burnt', sound: 'Burning', effect: 'eff_smoke' },

        // Empty, through the frying pot: nachos.
        { id: 4300, look: 'chips_raw', sound: 'FryChipsOnionRings', effect: 'eff_sizzle' },
        { id: 4310, look: 'chips_fried', sound: 'FryDone', burnsTo: 4320, effect: 'eff_steam' },
        { id: 4320, look: 'chips_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4330, look: 'nachos', servedOn: 3080, price: [18, 22, 26], dish: 'nachos' },
        { id: 4340, look: [['guacamole', 1]], price: [7, 9, 11] },
        { id: 4350, of: [4330, 4340], dish: 'guacamole' },

        { id: 4400, look: 'glass', stages: ['glass_half'], sound: 'PourDrink' },
        { id: 4410, look: 'agua', sound: 'DrinkMachineDone', price: [6, 8, 10], dish: 'agua' },
    ],

    steps: [
        { food: 4010, on: 3020, gives: 4020, seconds: [4, 3, 2] },
        { food: 4020, on: 3030, gives: 4100 },
        { food: 4200, gives: 4210 },
        { food: 4210, on: 3100, gives: 4220, seconds: [5, 4, 3] },
        { food: 4100, gives: 4300 },
        { food: 4300, on: 3070, gives: 4310, seconds: [5, 4, 3] },
        { food: 4310, on: 3080, gives: 4330 },
        { food: 4400, on: 3050, gives: 4410, seconds: [6, 5, 4] },
    ],

    upgrades: [
        { id: 10, name: 9402210, device: 3010, foods: [4100], cost: [160, 11000] },
        { id: 20, name: 9402220, device: 3020, shows: 4020, cost: [140, 8000] },
        { id: 30, name: 9402230, device: 3030, dishware: { price: [1, 2, 3], under: [4100] }, cost: [220, 21000] },
        { id: 40, name: 9402240, device: 3040, foods: [4110], shows: 4150, cost: [260, 8500] },
        { id: 50, name: 9402250, device: 3050, foods: [4400, 4410], cost: [300, 14500] },
        { id: 60, name: 9402260, device: 3060, foods: [4130], shows: 4160, cost: [420, 12500] },
        { id: 70, name: 9402270, device: 3070, shows: 4310, cost: [380, 9000] },
        { id: 80, name: 9402271, device: 3080, foods: [4330], cost: [480, 12000] },
        { id: 90, name: 9402280, device: 3090, foods: [4140, 4210, 4220], cost: [620, 16000] },
        { id: 100, name: 9402281, device: 3100, shows: 4220, cost: [540, 13000] },
        { id: 110, name: 9402290, device: 3110, foods: [4340], shows: 4350, cost: [720, 17500] },
        { id: 120, name: 9402291, device: 3120, foods: [4120], shows: 4170, cost: [850, 19500] },
    ],

    paces,
    menus,
    levels,
};
