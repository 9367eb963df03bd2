// The sushi and teppan bar, which script.mjs drives. The cat slices what is thrown on his board, and cut fish must go on rice
// before it turns stale. Prawns and noodles are tossed from the griddle to the plates. Tea makes itself.
import { appliances, trays } from './drawings/appliances.mjs';
import { cat } from './drawings/cat.mjs';
import { foods } from './drawings/foods.mjs';
import { room } from './drawings/room.mjs';
import { levels, menus, paces } from './levels.mjs';
import { script } from './script.mjs';

const source = (name, slot, touch, unlockedAt) => ({ name, look: name, slots: [slot], touch, unlockedAt, locked: unlockedAt && `${name}_closed` });

export default {
    world: 1,
    kitchen: 4,
    music: 'lanterns',
    drawings: { ...room, ...appliances, ...cat, ...foods },
    decor: ['bonsai', 'barrel'],
    passing: [{ picture: 'petal', from: [0, 1560, 60], by: [-190, 290], turns: 1.5, seconds: 7, every: 0.9, most: 7 }],
    script,

    devices: [
        { id: 3010, ...source('rice_tub', [294, 604], [112, 112]) },
        {
            id: 3020, name: 'getas', look: 'geta_on_bar', dishware: 'geta', later: 'bamboo_mat', holds: [0, -2],
            slots: [[414, 606], [534, 606], [654, 606]], places: [2, 3, 3], touch: [120, 112],
        },
        {
            id: 3030, name: 'board', body: 'cutting_board', holds: [0, 0], timer: [-32, -52], visitedBy: 'cat', cookStands: [20, -20],
            slots: [[436, 483], [318, 483]], touch: [118, 116],
        },
        {
            id: 3035, name: 'cat', look: 'cushion', cook: { look: 'cat', walking: 'cat_running', working: 'cat_slicing' },
            slots: [[58, 370]], touch: [96, 120, 0, -44],
        },
        { id: 3040, ...source('salmon_tray', trays.salmon, [98, 116]) },
        { id: 3050, ...source('tuna_tray', trays.tuna, [98, 116], 7) },
        { id: 3060, ...source('roll_tray', trays.rolls, [98, 116], 28) },
        { id: 3070, ...source('avocado_bowl', [760, 610], [90, 112], 17) },
        {
            id: 3080, name: 'teppan', body: 'teppan', look: 'oil', working: 'heat', later: 'spatula', holds: [0, 0], timer: [24, -46],
            slots: [[999, 566], [1107, 566], [983, 470, 0.93], [1084, 470, 0.93]], places: [2, 3, 4], touch: [110, 100],
        },
        {
            id: 3090, name: 'plates', look: 'plate_on_bar', dishware: 'plate', later: 'straw_mat', holds: [0, -2],
            slots: [[870, 622], [863, 542, 0.96], [856, 466, 0.92]], places: [2, 2, 3], touch: [122, 82],
        },
        { id: 3100, ...source('prawn_bowl', [1244, 610], [120, 116], 3) },
        { id: 3110, ...source('noodle_bowl', [1202, 498], [108, 112], 12) },
        {
            id: 3120, body: 'kettle', look: 'tea_spout', pouring: 'tea_stream', holds: [0, 0], timer: [30, -84],
            slots: [[92, 626], [178, 626]], places: [1, 2, 2], touch: [86, 170, 0, -44], makes: 4200, byItself: true,
        },
    ],

    foods: [
        { id: 4010, look: 'rice', servedOn: 3020, price: [4, 5, 6], discardable: true },
        { id: 4020, look: 'salmon_fillet', stages: ['salmon_scored'], sound: 'CutMeat' },
        { id: 4021, look: 'salmon_slices' },
        { id: 4022, name: 'salmon_topping', look: [['salmon_topping', 1]], price: [9, 12, 14] },
        { id: 4030, look: 'tuna_fillet', stages: ['tuna_scored'], sound: 'CutMeat' },
        { id: 4031, look: 'tuna_slices' },
        { id: 4032, name: 'tuna_topping', look: [['tuna_topping', 1]], price: [11, 14, 17], needs: 3050 },
        { id: 4040, look: 'stale_slices' },
        { id: 4050, name: 'avocado', look: [['avocado', 2]], price: [5, 7, 9], needs: 3070 },
        { id: 4060, of: [4010, 4022], dish: 'salmon' },
        { id: 4061, of: [4010, 4032], dish: 'tuna' },
        { id: 4062, of: [4010, 4022, 4050], dish: 'green_salmon' },
        { id: 4063, of: [4010, 4032, 4050], dish: 'green_tuna' },
        { id: 4070, look: 'roll', stages: ['roll_scored'], sound: 'CutMeat' },
        { id: 4071, name: 'cut_roll', look: 'maki', discardable: true },
        { id: 4072, look: 'maki', servedOn: 3020, price: [14, 17, 20], dish: 'maki', needs: 3060 },
        { id: 4100, look: 'prawns_raw', stages: ['prawns_blushing'], sound: 'FryMeat', effect: 'eff_sizzle' },
        { id: 4101, look: 'prawns_grilled', sound: 'FryDone', burnsTo: 4102, effect: 'eff_steam' },
        { id: 4102, look: 'prawns_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4103, look: 'prawns', servedOn: 3090, price: [11, 13, 15], dish: 'prawns', needs: 3100 },
        { id: 4110, look: 'noodles_raw', sound: 'FryEgg', effect: 'eff_sizzle' },
        { id: 4111, look: 'noodles_fried', sound: 'FryDone', burnsTo: 4112, effect: 'eff_steam' },
        { id: 4112, look: 'noodles_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4113, look: 'noodles', servedOn: 3090, price: [12, 14, 17], dish: 'noodles', needs: 3110 },
        { id: 4120, look: 'crumbs' },
        { id: 4200, look: 'cup', stages: ['cup_half'], sound: 'PourDrink' },
        { id: 4201, look: 'tea', sound: 'DrinkMachineDone', effect: 'eff_steam_cup', price: [6, 8, 10], dish: 'tea' },
    ],

    steps: [{ food: 4200, on: 3120, gives: 4201, seconds: [6, 5, 4] }],

    upgrades: [
        { id: 10, name: 9402100, device: 3030, also: [3035], shows: 4021, cost: [450, 4600] },
        { id: 20, name: 9402101, device: 3020, dishware: { price: [1, 2, 3], under: [4010, 4072] }, cost: [500, 4100] },
        { id: 30, name: 9402102, device: 3010, foods: [4010], cost: [400, 4500] },
        { id: 40, name: 9402103, device: 3040, foods: [4022], cost: [600, 4800] },
        { id: 50, name: 9402104, device: 3120, foods: [4200, 4201], cost: [420, 4600] },
        { id: 60, name: 9402105, device: 3080, shows: 4101, cost: [680, 5500] },
        { id: 70, name: 9402106, device: 3090, dishware: { price: [1, 2, 3], under: [4103, 4113] }, cost: [570, 4100] },
        { id: 80, name: 9402107, device: 3100, foods: [4103], cost: [750, 5800] },
        { id: 90, name: 9402108, device: 3050, foods: [4032], cost: [900, 6100] },
        { id: 100, name: 9402109, device: 3110, foods: [4113], cost: [1050, 6400] },
        { id: 110, name: 9402110, device: 3070, foods: [4050], cost: [1150, 5900] },
        { id: 120, name: 9402111, device: 3060, foods: [4071, 4072], cost: [1300, 6800] },
    ],

    paces,
    menus,
    levels,
};
