// The harbour pizzeria, which works in batches. The press keeps a tray of lemonade full, and one pot of spaghetti fills the
// colander with several portions. A pizza takes two of three toppings, and spaghetti take sauce and seafood.
import { appliances } from './drawings/appliances.mjs';
import { foods } from './drawings/foods.mjs';
import { ovenDrawings, ovenFlames } from './drawings/oven.mjs';
import { room } from './drawings/room.mjs';

const crock = (name, x) => ({ look: `${name}_crock`, slots: [[x, 606]], touch: [102, 112] });
const lockedCrock = (name, x, unlockedAt) => ({ ...crock(name, x), locked: `${name}_crock_closed`, unlockedAt });

export default {
    world: 1,
    kitchen: 3,
    music: 'pizzeria',
    drawings: { ...room, ...ovenDrawings, ...appliances, ...foods },
    decor: ['candle', 'oil', 'lemon_tree'],
    passing: [{ picture: 'gull', from: [[-220, 112], [-220, 140], [-220, 170]], by: [1880, 30], seconds: 22, every: 14, most: 2 }],

    devices: [
        { id: 3040, look: 'dough', slots: [[1256, 620, 0.94]], touch: [112, 130], makes: 4020 },
        {
            id: 3020, body: 'oven', fire: { picture: 'oven_flame', flames: ovenFlames }, look: 'baking_stone', working: 'oven_heat', holds: [0, 0], timer: [0, 46],
            slots: [[973, 590, 0.96], [1095, 590, 0.96], [1034, 532, 0.84]], places: [2, 2, 3], touch: [126, 92, 0, 4],
        },
        {
            id: 3030, body: 'cloth', look: 'board_on_cloth', dishware: 'board', later: 'napkin', holds: [0, -4],
            slots: [[794, 476], [664, 476], [534, 476]], places: [2, 3, 3], touch: [130, 120],
        },
        { id: 3050, ...crock('salami', 813), makes: 4060 },
        { id: 3060, ...lockedCrock('basil', 712, 4), makes: 4070 },
        { id: 3070, ...lockedCrock('olive', 611, 18), makes: 4080 },

        {
            id: 3010, body: 'press', pouring: 'juice_stream', holds: [0, 0], timer: [-52, -40], slots: [[146, 538]], touch: [112, 150, 0, -66],
            makes: 4005, feeds: 3011, passesTapsTo: 3011,
        },
        { id: 3011, look: 'tray', holds: [-14, -4], slots: [[124, 625]], touch: [168, 112, 0, -16] },

        {
            id: 3100, look: 'pot', locked: 'pot_closed', working: 'gas_flames', holds: [0, 0], timer: [40, -34], slots: [[276, 446]],
            touch: [120, 140, 0, 22], makes: 4200, unlockedAt: 11,
        },
        { id: 3110, look: 'colander', holds: [-17, -6], slots: [[402, 470]], touch: [120, 120, 0, 6] },
        { id: 3120, look: 'pasta_plate_on_worktop', dishware: 'pasta_plate', holds: [0, -2], slots: [[280, 614]], touch: [136, 112] },
        { id: 3130, look: 'saucepan', locked: 'saucepan_closed', slots: [[402, 606]], touch: [102, 112], makes: 4230, unlockedAt: 11 },
        { id: 3140, ...lockedCrock('seafood', 510, 25), makes: 4240 },
    ],

    foods: [
        { id: 4020, look: 'pizza_raw', stages: ['pizza_rising'], sound: 'OvenBaking', effect: 'eff_sizzle' },
        { id: 4030, look: 'pizza_baked', sound: 'OvenDone', burnsTo: 4040, effect: 'eff_steam' },
        { id: 4040, look: 'pizza_burnt', sound: 'Burning', effect: 'eff_smoke' },
        { id: 4050, look: 'pizza', servedOn: 3030, price: [15, 18, 21], dish: 'margherita' },
        { id: 4060, look: [['salami', 1]], price: [5, 7, 9] },
        { id: 4070, look: [['basil', 3]], price: [5, 7, 9] },
        { id: 4080, look: [['olives', 2]], price: [6, 8, 10] },
        { id: 4110, of: [4050, 4060], dish: 'salami' },
        { id: 4120, of: [4050, 4070], dish: 'basil' },
        { id: 4130, of: [4050, 4080], dish: 'olives' },
        { id: 4140, of: [4050, 4060, 4070], dish: 'tricolore' },
        { id: 4150, of: [4050, 4060, 4080], dish: 'rustica' },
        { id: 4160, of: [4050, 4070, 4080], dish: 'garden' },

        { id: 4005, look: 'glass', stages: ['glass_half', 'glass_full'], sound: 'PourDrink' },
        {
            id: 4010, look: 'lemonade', sound: 'DrinkMachineDone', price: [7, 9, 11], dish: 'lemonade',
            stack: [2, 3, 4], pile: [[0, 0], [50, 2], [-32, 18], [22, 24]],
        },

        { id: 4200, look: 'spaghetti_dry', stages: ['spaghetti_soft'], sound: 'BoilSoup', effect: 'eff_steam' },
        { id: 4210, look: 'nest', sound: 'FryDone', effect: 'eff_steam_cup', stack: [2, 3, 4], pile: [[0, 0], [34, 0], [17, 15], [17, -13]] },
        { id: 4220, look: 'spaghetti', servedOn: 3120, price: [12, 15, 18] },
        { id: 4230, look: [['sauce', 1]], price: [6, 8, 10] },
        { id: 4240, look: [['seafood', 2]], price: [9, 12, 15] },
        { id: 4250, of: [4220, 4230], dish: 'pomodoro' },
        { id: 4260, of: [4220, 4240], dish: 'scampi' },
        { id: 4270, of: [4220, 4230, 4240], dish: 'marinara' },
    ],

    steps: [
        { food: 4020, on: 3020, gives: 4030, seconds: [6, 5, 4] },
        { food: 4030, on: 3030, gives: 4050 },
        { food: 4005, on: 3010, gives: 4010, to: 3011, seconds: [4, 3, 2] },
        { food: 4200, on: 3100, gives: 4210, to: 3110, count: [2, 3, 4], seconds: [8, 7, 6] },
        { food: 4210, on: 3120, gives: 4220 },
    ],

    upgrades: [
        { id: 30, name: 9402000, device: 3020, shows: 4030, cost: [600, 3200] },
        { id: 40, name: 9402001, device: 3030, dishware: { price: [1, 2, 3], under: [4050] }, cost: [500, 3000] },
        { id: 50, name: 9402002, device: 3040, foods: [4050], cost: [700, 3800] },
        { id: 60, name: 9402003, device: 3010, also: [3011], foods: [4010], cost: [750, 3900] },
        { id: 70, name: 9402004, device: 3050, foods: [4060], cost: [800, 4300] },
        { id: 80, name: 9402005, device: 3060, foods: [4070], cost: [900, 4700] },
        { id: 90, name: 9402006, device: 3100, also: [3110, 3120], foods: [4210, 4220], shows: 4200, cost: [1000, 5100] },
        { id: 100, name: 9402007, device: 3130, foods: [4230], shows: 4250, cost: [1100, 5600] },
        { id: 110, name: 9402008, device: 3070, foods: [4080], cost: [1200, 6000] },
        { id: 120, name: 9402009, device: 3140, foods: [4240], cost: [1300, 6400] },
    ],

    paces: [
        { patience: 50, burns: 16, between: [5, 7] },
        { patience: 44, burns: 14, between: [4, 6] },
        { patience: 38, burns: 12, between: [4, 5] },
        { patience: 33, burns: 12, between: [3, 5] },
        { patience: 29, burns: 10, between: [3, 4] },
        { patience: 26, burns: 9, between: [2, 4] },
        { patience: 52, burns: 14, between: [1, 2] }, // the ferry is in: everybody comes at once, but they have time
        { patience: 34, burns: 10, between: [1, 2] },
        { patience: 64, burns: 18, between: [6, 8] }, // the quay is quiet
    ],

    menus: {
        first: 'margherita, salami, margherita lemonade, salami lemonade',
        thirsty: 'lemonade lemonade, salami lemonade, margherita lemonade lemonade, salami, lemonade',
        basil: 'basil, salami lemonade, basil lemonade, margherita, salami basil',
        tricolore: 'tricolore, basil lemonade, tricolore lemonade, salami, margherita lemonade, salami basil',
        pasta: 'pomodoro, pomodoro lemonade, salami lemonade, pomodoro basil, tricolore, margherita pomodoro',
        spaghetti: 'pomodoro pomodoro, pomodoro lemonade, pomodoro, pomodoro salami, pomodoro lemonade lemonade',
        lunch: 'tricolore lemonade, pomodoro salami, basil pomodoro lemonade, margherita lemonade, tricolore pomodoro, salami basil',
        olives: 'olives, olives lemonade, salami pomodoro, olives basil, tricolore lemonade, pomodoro lemonade',
        rustica: 'rustica, olives lemonade, tricolore, olives salami, rustica lemonade, rustica margherita',
        pizzas: 'rustica, garden lemonade, tricolore, olives salami, rustica lemonade, garden margherita',
        siesta: 'lemonade lemonade lemonade, rustica lemonade, pomodoro lemonade lemonade, garden lemonade, olives lemonade lemonade',
        scampi: 'scampi, scampi lemonade, rustica lemonade, scampi basil, pomodoro olives, tricolore',
        quay: 'scampi, scampi lemonade, garden pomodoro, scampi salami, scampi olives, rustica lemonade',
        nets: 'scampi pomodoro, pomodoro lemonade, scampi lemonade, scampi scampi, scampi margherita',
        harbour: 'marinara, marinara lemonade, scampi salami, garden pomodoro, marinara olives, rustica lemonade',
        catch: 'marinara scampi, marinara lemonade, scampi lemonade, pomodoro marinara, marinara margherita',
        festa: 'rustica marinara lemonade, tricolore garden, scampi salami lemonade, marinara lemonade, garden pomodoro lemonade, basil olives',
    },

    levels: [
        {
            guests: [8, 9, 10], coins: [145, 190, 220], pace: 1, menu: 'first',
            seated: { 2: 'salami lemonade' }, shows: [3040, 4030, 3050, 4110],
        },
        {
            guests: [9, 10, 11], dishes: [14, 16, 19], pace: [1, 2, 3], menu: 'thirsty',
            seated: { 2: 'lemonade lemonade' }, shows: [4010],
        },
        { seconds: 70, coins: [170, 250, 295], pace: [2, 2, 3], menu: 'first', tips: '40_1' },
        {
            guests: [10, 11, 12], coins: [230, 270, 330], pace: [2, 3, 4], menu: 'basil',
            seated: { 2: 'basil' }, shows: [3040, 4030, 3060, 4120], tips: '40_1',
        },
        { guests: [10, 11, 12], likes: [6, 8, 9], pace: [1, 2, 3], menu: 'basil', tips: '30_1' },
        {
            guests: [11, 12, 13], coins: [280, 315, 370], pace: [2, 3, 4], menu: 'tricolore',
            seated: { 2: 'tricolore' }, shows: [3040, 4030, 3050, 3060, 4140], tips: '30_1',
        },
        { seconds: 75, dishes: [20, 23, 24], pace: [3, 3, 7], menu: 'thirsty', never: 'Burnt', tips: '60_1' },
        {
            guests: [12, 13, 14], coins: [320, 365, 440], pace: [7, 7, 8], menu: 'tricolore',
            seated: { 1: 'salami basil', 2: 'tricolore lemonade', 3: 'margherita lemonade' }, tips: '50_1',
        },
        { guests: [11, 12, 13], likes: [8, 9, 10], pace: [9, 1, 2], menu: 'tricolore', never: 'Angry', tips: '40_1' },
        { guests: [13, 14, 15], coins: [375, 410, 495], pace: [3, 5, 6], menu: 'tricolore', hard: true, tips: '50_1;70_1' },
        {
            guests: [11, 12, 13], coins: [280, 345, 415], pace: [2, 3, 4], menu: 'pasta',
            seated: { 4: 'pomodoro' }, teaches: [{ at: 3100, says: 9407700 }, { at: 3100, until: 4210 }, 4210, 3130, 4250],
        },
        { seconds: 80, dishes: [15, 17, 19], pace: [3, 4, 5], menu: 'spaghetti', ready: [[3110, 4210], [3120, 4250]], tips: '90_1' },
        { guests: [12, 13, 14], coins: [350, 390, 450], pace: [3, 4, 5], menu: 'pasta', never: 'Trash', tips: '80_1' },
        { guests: [12, 13, 14], likes: [7, 9, 12], pace: [1, 3, 4], menu: 'pasta', tips: '90_1' },
        { guests: [13, 14, 15], coins: [540, 600, 705], pace: [2, 3, 4], menu: 'lunch', never: ['', 'Burnt', 'Burnt'], hard: true, tips: '100_1' },
        {
            guests: [14, 15, 17], dishes: [23, 25, 29], pace: [5, 6, 6], menu: 'thirsty',
            seated: { 1: 'lemonade lemonade', 3: 'salami lemonade' }, ready: [[3011, 4010]], tips: '60_1',
        },
        {
            guests: [13, 14, 15], coins: [520, 590, 680], pace: 7, menu: 'lunch',
            never: ['Burnt', 'Burnt', 'Angry_Burnt'], tips: '30_2',
        },
        {
            guests: [12, 13, 14], coins: [360, 465, 545], pace: [3, 4, 5], menu: 'olives',
            seated: { 2: 'olives' }, shows: [3040, 4030, 3070, 4130],
        },
        { guests: [13, 14, 15], likes: [9, 12, 14], pace: [9, 1, 3], menu: 'olives', tips: '90_1' },
        { guests: [14, 15, 16], coins: [480, 555, 660], pace: [4, 5, 6], menu: 'olives', never: 'Burnt_Trash', hard: true, tips: '30_2' },
        {
            guests: [12, 13, 14], coins: [420, 485, 555], pace: [3, 4, 5], menu: 'rustica',
            seated: { 2: 'rustica' }, shows: [3040, 4030, 3050, 3070, 4150], tips: '110_1',
        },
        {
            seconds: 90, dishes: [25, 34, 37], pace: [4, 5, 6], menu: 'siesta',
            seated: { 2: 'garden lemonade' }, shows: [3040, 4030, 3060, 3070, 4160], tips: '60_2',
        },
        {
            guests: [13, 14, 15], coins: [450, 555, 650], pace: [1, 3, 3], menu: 'pizzas',
            never: 'Angry', ready: [[3030, 4050], [3030, 4050], [3020, 4030]], tips: '50_2',
        },
        { guests: [15, 16, 18], dishes: [27, 30, 35], pace: [4, 5, 6], menu: 'spaghetti', tips: '90_1;100_1' },
        {
            guests: [13, 14, 15], coins: [450, 495, 570], pace: [3, 4, 5], menu: 'scampi',
            seated: { 2: 'scampi' }, ready: [[3110, 4210]], shows: [4210, 3140, 4260],
        },
        { guests: [13, 14, 15], likes: [9, 11, 13], pace: [1, 3, 4], menu: 'scampi', never: 'Angry_Burnt', tips: '30_2' },
        { guests: [14, 15, 16], coins: [560, 620, 685], pace: [7, 7, 8], menu: 'siesta', hard: true, tips: '60_2' },
        {
            guests: [14, 15, 16], coins: [400, 555, 615], pace: [4, 5, 6], menu: 'pizzas',
            seated: { 1: 'garden', 2: 'rustica', 3: 'lemonade' }, left: 18, ready: [[3030, 4120], [3030, 4050]], tips: '120_1',
        },
        { seconds: 90, dishes: [14, 19, 24], pace: [4, 5, 6], menu: 'nets', never: 'Trash', tips: '90_2' },
        {
            guests: [15, 16, 17], coins: [580, 690, 790], pace: [4, 5, 6], menu: 'quay',
            never: ['', 'Burnt', 'Burnt_Trash'], hard: true, tips: '30_2;40_2',
        },
        { guests: [14, 15, 16], likes: [9, 11, 13], pace: [9, 3, 4], menu: 'olives', never: 'Angry_Trash', tips: '30_2' },
        {
            guests: [13, 14, 15], coins: [485, 630, 740], pace: [3, 4, 5], menu: 'harbour',
            seated: { 2: 'marinara' }, ready: [[3110, 4210]], shows: [4210, 3130, 3140, 4270], tips: '70_2',
        },
        {
            seconds: 60, coins: [235, 315, 345], pace: [7, 7, 8], menu: 'catch',
            ready: [[3110, 4210], [3120, 4220]], tips: '80_2;90_2',
        },
        { guests: [16, 17, 19], dishes: [29, 33, 40], pace: [4, 5, 6], menu: 'lunch', never: 'Burnt', tips: '60_2' },
        { guests: [15, 16, 17], coins: [835, 920, 1090], pace: [2, 4, 5], menu: 'festa', hard: true, tips: '50_2' },
        { guests: [14, 15, 16], likes: [9, 12, 14], pace: [9, 2, 4], menu: 'harbour', tips: '90_2' },
        { guests: [15, 16, 17], coins: [535, 600, 700], pace: [2, 3, 3], menu: 'siesta', never: 'Angry', tips: '100_2;110_2' },
        { seconds: 110, dishes: [17, 31, 36], pace: [4, 7, 8], menu: ['catch', 'festa', 'festa'], never: 'Burnt_Trash', tips: '90_2' },
        { guests: [15, 16, 17], coins: [720, 770, 850], pace: [1, 3, 4], menu: 'harbour', never: 'Angry_Burnt_Trash', tips: '120_2' },
        {
            guests: [18, 19, 20], coins: [1035, 1120, 1260], pace: [2, 5, 6], menu: 'festa',
            never: ['Burnt', 'Burnt_Trash', 'Angry_Burnt_Trash'], hard: true, seated: { 2: 'rustica marinara lemonade' }, tips: '50_2;90_2',
        },
    ],
};
