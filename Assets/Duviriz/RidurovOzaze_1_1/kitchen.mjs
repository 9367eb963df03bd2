// The crêperie: batter goes into a pan, the crêpe on a plate, and cream and berries on top. Coffee makes itself.
import { appliances, berryTub, creamTub } from './drawings/appliances.mjs';
import { foods } from './drawings/foods.mjs';
import { room } from './drawings/room.mjs';

export default {
    world: 1,
    kitchen: 1,
    music: 'creperie',
    drawings: { ...room, ...appliances, ...foods },
    decor: ['flour', 'tulips', 'bell', 'bin'],
    passing: [{ picture: 'gull', from: [[-220, 118], [-220, 146], [-220, 176]], by: [1880, -30], seconds: 21, every: 13, most: 2 }],

    devices: [
        { id: 3040, look: 'batter', slots: [[1222, 600]], touch: [144, 140], makes: 4020 },
        {
            id: 3020, body: 'hob', look: 'pan', working: 'heat', later: 'burner', holds: [0, -3],
            slots: [[876, 552], [1042, 552], [948, 458, 0.93]], places: [2, 2, 3], touch: [162, 104],
        },
        {
            id: 3030, body: 'board', look: 'plate_on_board', dishware: 'plate', later: 'doily', holds: [0, -3],
            slots: [[687, 473], [533, 473], [379, 473]], places: [2, 2, 3], touch: [152, 124, 0, -4],
        },
        {
            id: 3010, body: 'coffee_machine', look: 'group_head', pouring: 'coffee_stream', later: 'group_head_capped',
            holds: [0, 0], timer: [40, -86], slots: [[102, 618], [202, 618]], places: [1, 2, 2], touch: [98, 170, 0, -44],
            makes: 4005, byItself: true,
        },
        { id: 3070, look: 'cream_tub', locked: 'cream_tub_closed', slots: [creamTub], touch: [220, 116, 0, 6], makes: 4060, unlockedAt: 2 },
        { id: 3080, look: 'berry_tub', locked: 'berry_tub_closed', slots: [berryTub], touch: [220, 116, 0, 6], makes: 4070, unlockedAt: 8 },
    ],

    foods: [
        { id: 4020, look: 'crepe_raw', stages: ['crepe_setting'], spreads: true, sound: 'FryEgg', effect: 'eff_sizzle' },
        { id: 4030, look: 'crepe_golden', sound: 'FryDone', burnsTo: 4040, effect: 'eff_steam' },
        { id: 4040, look: 'crepe_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4050, look: 'crepe', servedOn: 3030, price: [9, 11, 13], dish: 'crepe' },
        { id: 4060, look: [['cream', 1]], price: [5, 7, 9] },
        { id: 4070, look: [['berries', 2]], price: [6, 8, 10] },
        { id: 4120, of: [4050, 4060], dish: 'cream' },
        { id: 4130, of: [4050, 4070], dish: 'berries' },
        { id: 4140, of: [4050, 4060, 4070], dish: 'both' },
        { id: 4005, look: 'cup', stages: ['cup_half'], sound: 'MakeCoffee' },
        { id: 4010, look: 'coffee', sound: 'CoffeeDone', effect: 'eff_steam_cup', price: [5, 7, 9], dish: 'coffee' },
    ],

    steps: [
        { food: 4020, on: 3020, gives: 4030, seconds: [5, 4, 3] },
        { food: 4030, on: 3030, gives: 4050 },
        { food: 4005, on: 3010, gives: 4010, seconds: [6, 5, 4] },
    ],

    upgrades: [
        { id: 30, name: 9321130, device: 3020, shows: 4030, cost: [150, 660] },
        { id: 40, name: 9321140, device: 3030, dishware: { price: [1, 2, 3], under: [4050] }, cost: [100, 580] },
        { id: 50, name: 9321150, device: 3040, foods: [4050], cost: [120, 620] },
        { id: 60, name: 9321160, device: 3010, foods: [4005, 4010], cost: [200, 760] },
        { id: 70, name: 9321170, device: 3070, foods: [4060], cost: [420, 840] },
        { id: 80, name: 9321180, device: 3080, foods: [4070], cost: [510, 900] },
    ],

    paces: [
        { patience: 60, burns: 20, between: [5, 7] },
        { patience: 42, burns: 15, between: [4, 6] },
        { patience: 34, burns: 12, between: [3, 5] },
        { patience: 28, burns: 12, between: [3, 4] },
        { patience: 24, burns: 10, between: [2, 4] },
    ],

    menus: {
        first: 'crepe, crepe, crepe coffee, crepe, coffee',
        cream: 'cream, crepe, cream coffee, crepe coffee, cream',
        morning: 'crepe coffee, cream, cream coffee, crepe crepe, coffee, cream crepe',
        berries: 'berries, cream coffee, berries coffee, crepe, cream, both',
        noon: 'both coffee, berries cream, crepe coffee, cream cream, both, berries coffee',
        sunday: 'both coffee, berries cream coffee, cream crepe, both both, berries berries, cream coffee',
    },

    levels: [
        { guests: [7, 7, 8], coins: [50, 60, 75], pace: 1, menu: 'first', seated: { 2: 'crepe coffee' } },
        { guests: 6, coins: [65, 75, 90], pace: 1, menu: 'cream', seated: { 2: 'cream' } },
        { guests: [7, 7, 8], coins: [80, 95, 125], pace: 2, menu: 'cream' },
        { guests: [9, 9, 10], coins: [120, 145, 200], pace: 2, menu: 'morning', tips: '30_1' },
        { guests: 10, dishes: [11, 13, 16], pace: 2, menu: 'morning', tips: '30_1;40_1' },
        { seconds: 65, coins: [145, 180, 255], pace: [1, 2, 3], menu: 'morning', tips: '50_1' },
        { guests: [9, 9, 10], likes: [7, 8, 9], pace: [1, 2, 2], menu: 'morning', seated: { 2: 'cream' }, tips: '30_1;60_1' },
        {
            guests: [10, 10, 11], coins: [160, 190, 240], pace: [2, 3, 3], menu: 'berries',
            seated: { 2: 'berries' }, shows: [4030, 3080, 4130], tips: '70_1',
        },
        {
            guests: 11, coins: [180, 205, 240], pace: [2, 3, 3], menu: 'berries',
            ready: [[3020, 4030], [3030, 4120]], tips: '60_1',
        },
        { seconds: 75, dishes: [12, 17, 22], pace: 3, menu: 'berries', tips: '60_1' },
        {
            guests: 13, coins: [280, 330, 415], pace: 3, menu: 'noon',
            ready: [[3030, 4050], [3030, 4120], [3010, 4010]], seated: { 1: 'crepe', 2: 'cream', 3: 'coffee' },
            tips: '80_1',
        },
        { guests: 12, likes: [7, 9, 10], pace: [2, 3, 3], menu: 'berries', never: ['', '', 'Angry'], tips: '30_2' },
        { guests: 13, coins: [300, 330, 400], pace: [3, 4, 4], menu: 'noon', never: 'Burnt', tips: '50_2' },
        { guests: [13, 13, 14], coins: [385, 445, 510], pace: [2, 3, 3], menu: 'noon', hard: true, tips: '40_2' },
        {
            guests: 14, coins: [545, 560, 605], pace: [1, 2, 3], menu: 'sunday',
            never: ['Trash', 'Trash', 'Burnt_Trash'], hard: true, tips: '30_2;70_2',
        },
    ],
};
