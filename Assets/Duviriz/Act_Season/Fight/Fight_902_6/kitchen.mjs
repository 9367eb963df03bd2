// The shawarma stall. The spit turns and fills the pan with meat, which goes into warm bread; chips and falafel share the fryer.
import { appliances } from './drawings/appliances.mjs';
import { foods } from './drawings/foods.mjs';
import { room } from './drawings/room.mjs';
import { levels, menus, paces } from './levels.mjs';

export default {
    world: 902,
    kitchen: 6,
    grades: 1,
    music: 'bazaar',
    drawings: { ...room, ...appliances, ...foods },
    decor: ['lantern', 'spices'],

    devices: [
        {
            id: 3010, body: 'spit', holds: [0, 0], timer: [60, -120], slots: [[146, 514]], touch: [172, 150, 0, -74],
            makes: 4000, feeds: 3011, passesTapsTo: 3011,
            turning: { mark: 'streak', seconds: 3, marks: [[-124, 44], [-112, 45], [-100, 43], [-88, 41], [-76, 38], [-64, 35], [-52, 31], [-40, 27], [-28, 22]] },
        },
        { id: 3011, look: 'pan', holds: [0, -2], slots: [[138, 614]], touch: [140, 106, 0, 2] },
        { id: 3020, look: 'bread_basket', slots: [[282, 614]], touch: [124, 112], makes: 4100 },
        {
            id: 3030, body: 'saj', look: 'hot_spot', working: 'heat', later: 'tongs', holds: [0, -2], timer: [0, 38],
            slots: [[320, 488], [424, 488], [372, 440, 0.88]], places: [2, 2, 3], touch: [104, 74, 0, 2],
        },
        {
            id: 3040, look: 'stand_on_worktop', front: 'stand_front', later: 'mat', holds: [0, -4],
            slots: [[552, 526], [656, 526], [760, 526]], places: [2, 3, 3], touch: [100, 138, 0, -54],
        },
        { id: 3050, look: 'mortar', slots: [[392, 614]], touch: [92, 110], makes: 4130 },
        {
            id: 3060, body: 'fountain', look: 'tap', pouring: 'stream', later: 'tap_shut', holds: [0, 0], timer: [-30, -94],
            slots: [[1180, 638], [1262, 638]], places: [1, 2, 2], touch: [82, 150, 0, -44], makes: 4400, byItself: true,
        },
        { id: 3070, look: 'jar', locked: 'jar_closed', slots: [[488, 608]], touch: [92, 118], makes: 4140, unlockedAt: 4 },
        { id: 3080, look: 'potato_basket', slots: [[770, 614]], touch: [92, 112, 0, -6], makes: 4200, unlockedAt: 7 },
        {
            id: 3090, body: 'fryer', look: 'fry_basket', working: 'bubbles', later: 'skimmer', holds: [0, 0], timer: [0, 42],
            slots: [[870, 590, 0.92], [966, 590, 0.92], [1062, 590, 0.92]], places: [2, 2, 3], touch: [102, 100], unlockedAt: 7,
        },
        { id: 3100, look: 'falafel_tray', locked: 'falafel_tray_closed', slots: [[678, 610]], touch: [92, 104], makes: 4300, unlockedAt: 13 },
        {
            id: 3110, look: 'plate_on_worktop', dishware: 'plate', later: 'mat', holds: [0, -2],
            slots: [[882, 482], [1012, 482]], places: [1, 2, 2], touch: [124, 104, 0, -2], unlockedAt: 13,
        },
        { id: 3120, look: 'salad_bowl', locked: 'salad_bowl_closed', slots: [[584, 614]], touch: [92, 110, 0, -2], makes: 4340, unlockedAt: 20 },
    ],

    foods: [
        { id: 4000, look: 'curl', stages: ['curls'], sound: 'FryMeat' },
        { id: 4010, look: 'carved', stack: 3, pile: [[-14, 4], [16, -2], [-4, -14]] },

        { id: 4100, look: 'bread_raw', stages: ['bread_warm'], sound: 'FryEgg', effect: 'eff_sizzle' },
        { id: 4101, look: 'bread_baked', sound: 'FryDone', burnsTo: 4102, effect: 'eff_steam' },
        { id: 4102, look: 'bread_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4110, look: [['wrap_back', 1], ['wrap_front', 5]], price: [6, 7, 8] },
        { id: 4120, look: [['meat', 3]], price: [9, 12, 14], sound: 'CutMeat' },
        { id: 4130, look: [['garlic', 6]], price: [5, 7, 9] },
        { id: 4140, look: [['pickles', 2]], price: [5, 7, 9] },
        { id: 4150, of: [4110, 4120], dish: 'shawarma' },
        { id: 4160, of: [4110, 4120, 4130], dish: 'garlic' },
        { id: 4170, of: [4110, 4120, 4140], dish: 'pickles' },
        { id: 4180, of: [4110, 4120, 4130, 4140], dish: 'deluxe' },

        { id: 4200, look: 'fries_raw', sound: 'FryChipsOnionRings', effect: 'eff_sizzle' },
        {
            id: 4210, look: 'fries', icon: [['fries', 0], ['beaker', 1]], sound: 'FryDone', burnsTo: 4220, effect: 'eff_steam',
            price: [12, 15, 18], dish: 'fries',
        },
        { id: 4220, look: 'fries_burnt', sound: 'Burning', effect: 'eff_smoke' },

        { id: 4300, look: 'falafel_raw', sound: 'FryChipsOnionRings', effect: 'eff_sizzle' },
        { id: 4310, look: 'falafel_fried', sound: 'FryDone', burnsTo: 4320, effect: 'eff_steam' },
        { id: 4320, look: 'falafel_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4330, look: 'falafel', servedOn: 3110, price: [17, 20, 23], dish: 'falafel' },
        { id: 4340, look: [['tabbouleh', 1]], price: [7, 9, 11] },
        { id: 4350, of: [4330, 4340], dish: 'salad' },

        { id: 4400, look: 'cup', stages: ['cup_half'], sound: 'PourDrink' },
        { id: 4410, look: 'ayran', sound: 'DrinkMachineDone', price: [7, 9, 11], dish: 'ayran' },
    ],

    steps: [
        { food: 4000, on: 3010, gives: 4010, to: 3011, seconds: [4, 3, 2] },
        { food: 4010, gives: 4120 },
        { food: 4100, on: 3030, gives: 4101, seconds: [5, 4, 3] },
        { food: 4101, on: 3040, gives: 4110 },
        { food: 4200, on: 3090, gives: 4210, seconds: [6, 5, 4] },
        { food: 4300, on: 3090, gives: 4310, seconds: [6, 5, 4] },
        { food: 4310, on: 3110, gives: 4330 },
        { food: 4400, on: 3060, gives: 4410, seconds: [5, 4, 3] },
    ],

    upgrades: [
        { id: 10, device: 3010, also: [3011], foods: [4010, 4120] },
        { id: 20, device: 3020, foods: [4110] },
        { id: 30, device: 3030, shows: 4101 },
        { id: 40, device: 3040, shows: 4110 },
        { id: 50, device: 3050, foods: [4130] },
        { id: 60, device: 3060, foods: [4400, 4410] },
        { id: 70, device: 3070, foods: [4140] },
        { id: 80, device: 3080, foods: [4210] },
        { id: 90, device: 3090, shows: 4210 },
        { id: 100, device: 3100, also: [3110], foods: [4330] },
        { id: 110, device: 3120, foods: [4340] },
    ],

    paces,
    menus,
    levels,
};
