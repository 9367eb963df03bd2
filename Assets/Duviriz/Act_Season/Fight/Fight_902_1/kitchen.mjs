// The fairground stall. Corn dogs are fried and dressed, apples are dipped and sprinkled, and the machines make the rest.
import { appliances } from './drawings/appliances.mjs';
import { foods } from './drawings/foods.mjs';
import { room } from './drawings/room.mjs';
import { levels, menus, paces } from './levels.mjs';

export default {
    world: 902,
    kitchen: 1,
    grades: 1,
    music: 'merry_go_round',
    drawings: { ...room, ...appliances, ...foods },
    decor: ['balloons', 'lollies'],
    places: { ferris_wheel: [246, 332, 0.5], theatre: [456, 334, 0.36], swing_boat: [932, 334, 0.38], carousel: [1222, 338, 0.46] },

    devices: [
        { id: 3010, look: 'dog_tray', slots: [[1010, 480]], touch: [184, 108, 22], makes: 4010 },
        {
            id: 3020, body: 'fryer', look: 'fry_basket', working: 'bubbles', later: 'skimmer', holds: [0, 0], timer: [0, 40],
            slots: [[874, 590, 0.92], [972, 590, 0.92], [1070, 590, 0.92]], places: [2, 2, 3], touch: [104, 100],
        },
        {
            id: 3030, look: 'boat_on_worktop', dishware: 'boat', later: 'mat', holds: [0, -10],
            slots: [[590, 484], [708, 484], [826, 484]], places: [2, 3, 3], touch: [116, 108, 0, -6],
        },
        { id: 3040, look: 'mustard_pump', slots: [[678, 606]], touch: [88, 126, 0, -8], makes: 4040 },
        {
            id: 3050, body: 'slush_machine', look: 'slush_tap', pouring: 'slush_stream', later: 'slush_tap_capped', holds: [0, 0], timer: [-30, -100],
            slots: [[1180, 638], [1262, 638]], places: [1, 2, 2], touch: [82, 164, 0, -52], makes: 4200, byItself: true,
        },
        { id: 3060, look: 'ketchup_pump', slots: [[768, 606]], touch: [88, 126, 0, -8], makes: 4050, unlockedAt: 4 },
        {
            id: 3070, body: 'cart', look: 'chute', pouring: 'falling', later: 'chute_shut', locked: 'shutter', holds: [0, 0], timer: [34, -92],
            slots: [[96, 632], [182, 632]], places: [1, 2, 2], touch: [88, 256, 0, -102], makes: 4300, anySlot: true, unlockedAt: 7,
        },
        {
            id: 3080, look: 'floss_machine', front: 'floss_rim', working: 'spinning', locked: 'floss_machine_closed', holds: [0, 8], timer: [62, -40],
            slots: [[330, 474]], touch: [136, 150, 0, -16], makes: 4400, unlockedAt: 11,
        },
        { id: 3090, look: 'apple_crate', slots: [[290, 612]], touch: [106, 112], makes: 4500, unlockedAt: 16 },
        {
            id: 3100, look: 'candy_pot', front: 'ripple', locked: 'candy_pot_closed', holds: [0, 16], timer: [48, -30],
            slots: [[466, 482]], touch: [112, 124, 0, -6], unlockedAt: 16,
        },
        { id: 3110, look: 'doily', holds: [0, 4], slots: [[392, 620], [486, 620]], places: [1, 2, 2], later: 'mat', touch: [92, 116, 0, -22], unlockedAt: 16 },
        { id: 3120, look: 'sprinkle_bowl', locked: 'sprinkle_bowl_closed', slots: [[584, 610]], touch: [94, 110, 0, -2], makes: 4540, unlockedAt: 22 },
    ],

    foods: [
        { id: 4010, look: 'dog_raw', stages: ['dog_rising'], sound: 'FryMeat', effect: 'eff_sizzle' },
        { id: 4020, look: 'dog', sound: 'FryDone', burnsTo: 4021, effect: 'eff_steam' },
        { id: 4021, look: 'dog_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4030, look: 'dog', servedOn: 3030, price: [14, 17, 20], dish: 'plain' },
        { id: 4040, look: [['mustard', 2]], price: [5, 7, 9] },
        { id: 4050, look: [['ketchup', 1]], price: [5, 7, 9] },
        { id: 4060, of: [4030, 4040], dish: 'mustard' },
        { id: 4070, of: [4030, 4050], dish: 'ketchup' },
        { id: 4080, of: [4030, 4040, 4050], dish: 'both' },

        { id: 4200, look: 'cup', stages: ['cup_half'], sound: 'PourDrink' },
        { id: 4210, look: 'slush', sound: 'DrinkMachineDone', price: [7, 9, 11], dish: 'slush' },

        { id: 4300, look: 'box', stages: ['box_half'], sound: 'FryChipsOnionRings' },
        { id: 4310, look: 'popcorn', sound: 'FryDone', burnsTo: 4320, effect: 'eff_steam_cup', price: [13, 16, 19], dish: 'popcorn' },
        { id: 4320, look: 'popcorn_burnt', sound: 'Burning', effect: 'eff_smoke' },

        { id: 4400, look: 'cone', stages: ['floss_half'], sound: 'OvenWorking' },
        { id: 4410, look: 'floss', sound: 'OvenDone', price: [15, 18, 21], dish: 'floss' },

        { id: 4500, look: 'apple', stages: ['apple_half', 'apple_dipped'], sound: 'BoilSoup' },
        { id: 4510, look: 'apple_candied', sound: 'FryDone', burnsTo: 4520 },
        { id: 4520, look: 'apple_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4530, look: 'apple_candied', servedOn: 3110, price: [17, 20, 23], dish: 'apple' },
        { id: 4540, look: [['sprinkles', 1]], price: [7, 9, 11] },
        { id: 4550, of: [4530, 4540], dish: 'sprinkles' },
    ],

    steps: [
        { food: 4010, on: 3020, gives: 4020, seconds: [6, 5, 4] },
        { food: 4020, on: 3030, gives: 4030 },
        { food: 4200, on: 3050, gives: 4210, seconds: [5, 4, 3] },
        { food: 4300, on: 3070, gives: 4310, seconds: [6, 5, 4] },
        { food: 4400, on: 3080, gives: 4410, seconds: [5, 4, 3] },
        { food: 4500, on: 3100, gives: 4510, seconds: [5, 4, 3] },
        { food: 4510, on: 3110, gives: 4530 },
    ],

    upgrades: [
        { id: 10, device: 3010, foods: [4020, 4030] },
        { id: 20, device: 3020, shows: 4020 },
        { id: 30, device: 3030, dishware: { price: [1, 2, 3], under: [4030] } },
        { id: 40, device: 3040, foods: [4040] },
        { id: 50, device: 3050, foods: [4200, 4210] },
        { id: 60, device: 3060, foods: [4050] },
        { id: 70, device: 3070, foods: [4300, 4310] },
        { id: 80, device: 3080, foods: [4400, 4410] },
        { id: 90, device: 3100, also: [3090, 3110], foods: [4510, 4530] },
        { id: 100, device: 3120, foods: [4540] },
    ],

    paces,
    menus,
    levels,
};
