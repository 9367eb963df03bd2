// The cantina's forty levels.

export const paces = [
    { patience: 64, burns: 20, between: [5, 7] },
    { patience: 50, burns: 16, between: [4, 6] },
    { patience: 42, burns: 14, between: [3, 5] },
    { patience: 34, burns: 12, between: [3, 4] },
    { patience: 28, burns: 10, between: [2, 4] },
    { patience: 76, burns: 22, between: [6, 8] }, // siesta: they stroll by
];

// "salsa" and "baja" are the meat and the shrimp taco with salsa; "guacamole" comes on nachos.
export const menus = {
    first: 'taco, taco agua, taco, agua, taco agua',
    salsa: 'salsa, taco, salsa agua, taco agua, salsa',
    taqueria: 'taco salsa, salsa agua, taco taco, salsa, taco agua, salsa',
    nachos: 'nachos, taco, nachos agua, salsa, taco agua',
    thirsty: 'agua, agua agua, taco agua, nachos agua, salsa agua, agua',
    snacks: 'nachos, nachos agua, nachos taco, agua, nachos, salsa',
    market: 'nachos taco, salsa agua, taco salsa, nachos agua, salsa, taco agua',
    cheese: 'quesadilla, taco agua, quesadilla agua, salsa, quesadilla, taco',
    routes: 'taco nachos, quesadilla agua, salsa quesadilla, nachos agua, salsa, taco agua',
    singles: 'taco, salsa, nachos, quesadilla, agua',
    guacamole: 'guacamole, taco agua, guacamole agua, salsa, nachos, quesadilla',
    supper: 'guacamole taco, quesadilla agua, salsa agua, quesadilla taco, nachos agua, salsa',
    meatless: 'quesadilla, guacamole agua, nachos quesadilla, quesadilla agua, guacamole, agua',
    families: 'taco taco agua, salsa nachos agua, quesadilla taco agua, salsa salsa, guacamole agua agua',
    shrimp: 'shrimp, shrimp agua, taco shrimp, nachos, shrimp agua, quesadilla',
    coast: 'baja, shrimp agua, baja agua, taco baja, guacamole, shrimp salsa',
    everything: 'baja agua, guacamole taco, quesadilla shrimp, salsa agua, nachos, quesadilla agua',
    fiesta: 'baja guacamole agua, quesadilla salsa, shrimp taco agua, nachos quesadilla, baja agua, guacamole agua',
};

export const levels = [
    // From level 1: tacos.
    { guests: [6, 7, 8], coins: [80, 90, 110], pace: 1, menu: 'first', seated: { 2: 'taco' }, shows: [3010, 4020, 3040, 4150] },
    { guests: [8, 9, 10], dishes: [9, 11, 14], pace: 1, menu: 'first' },
    {
        guests: [8, 9, 10], coins: [130, 150, 180], pace: [1, 2, 2], menu: 'salsa',
        ready: [[3030, 4150]], seated: { 2: 'salsa' }, shows: [3060, 4160],
    },
    { seconds: 60, coins: [125, 175, 210], pace: 2, menu: 'salsa', tips: '10_1;20_1' },
    { guests: [10, 11, 13], likes: [6, 9, 11], pace: [1, 2, 2], menu: 'taqueria', tips: '20_1' },

    // From level 6: nachos, the second route.
    {
        guests: [8, 9, 10], coins: [140, 165, 200], pace: [1, 2, 2], menu: 'nachos',
        ready: [[3030, 4100]], seated: { 4: 'nachos' }, teaches: [{ at: 4100, says: 9407702 }, { at: 3070, until: 4310 }, 4310, 4330],
    },
    { guests: [10, 11, 13], dishes: [13, 15, 18], pace: 2, menu: 'nachos', tips: '30_1' },
    { seconds: 70, coins: [120, 200, 300], pace: 2, menu: 'thirsty', tips: '50_1' },
    { guests: [10, 11, 13], coins: [190, 220, 260], pace: 2, menu: 'snacks', never: 'Burnt', tips: '70_1' },
    { guests: [13, 14, 16], coins: [350, 395, 495], pace: [3, 3, 4], menu: 'market', hard: true, tips: '30_1;40_1' },
    {
        guests: [11, 12, 14], likes: [7, 9, 10], pace: [2, 3, 3], menu: 'taqueria',
        ready: [[3030, 4150], [3030, 4160], [3050, 4410]], seated: { 1: 'salsa', 2: 'taco', 3: 'agua' },
    },

    // From level 12: quesadillas, the third route.
    {
        guests: [9, 10, 11], coins: [190, 210, 250], pace: 2, menu: 'cheese',
        ready: [[3030, 4100]], seated: { 4: 'quesadilla' }, teaches: [{ at: 3090, says: 9407703 }, 4200, { at: 3100, until: 4220 }, 4220],
    },
    { seconds: 75, dishes: [10, 15, 20], pace: [6, 3, 3], menu: 'cheese', tips: '100_1' },
    { guests: [11, 12, 14], coins: [320, 365, 440], pace: [2, 3, 3], menu: 'routes', never: 'Trash', tips: '60_1;80_1' },
    { guests: [12, 13, 15], dishes: [18, 21, 27], pace: [2, 3, 3], menu: 'market', never: 'Angry', tips: '100_1' },
    { guests: [12, 13, 15], likes: [9, 10, 15], pace: [1, 3, 3], menu: 'singles', tips: '70_1;100_1' },
    { guests: [13, 14, 15], coins: [350, 440, 525], pace: [3, 4, 4], menu: 'routes', hard: true, tips: '90_1' },

    // From level 18: guacamole.
    {
        guests: [10, 11, 13], coins: [210, 270, 350], pace: [2, 3, 3], menu: 'guacamole',
        ready: [[3080, 4330]], seated: { 2: 'guacamole' }, shows: [3110, 4350],
    },
    { seconds: 60, dishes: [16, 21, 27], pace: 4, menu: 'thirsty', ready: [[3050, 4410], [3020, 4020]], tips: '50_1' },
    { guests: [14, 15, 17], coins: [430, 490, 610], pace: 3, menu: 'supper', never: 'Burnt', hard: true, tips: '110_1' },
    { guests: [12, 13, 15], likes: [8, 10, 14], pace: [1, 3, 3], menu: 'guacamole', tips: '70_1' },
    {
        guests: [11, 12, 14], dishes: [15, 17, 21], pace: [2, 3, 3], menu: 'meatless',
        ready: [[3030, 4100], [3030, 4200]], seated: { 1: 'nachos', 3: 'quesadilla' },
    },
    { seconds: 85, coins: [220, 320, 370], pace: 3, menu: 'taqueria', never: 'Burnt_Trash' },
    { guests: [9, 10, 11], coins: [400, 450, 545], pace: [1, 2, 2], menu: 'families' },

    // From level 25: shrimp.
    {
        guests: [11, 12, 14], coins: [260, 310, 370], pace: 3, menu: 'shrimp',
        ready: [[3030, 4100]], seated: { 2: 'shrimp' }, shows: [3120, 4170],
    },
    { guests: [12, 13, 15], dishes: [15, 18, 22], pace: 3, menu: 'shrimp', tips: '80_1' },
    { seconds: 75, likes: [8, 9, 11], pace: [1, 4, 4], menu: 'singles' },
    { guests: [12, 13, 15], coins: [390, 430, 490], pace: [2, 3, 3], menu: 'routes', never: 'Angry_Trash', tips: '120_1' },
    { seconds: 80, dishes: [12, 15, 16], pace: [1, 3, 3], menu: 'snacks', ready: [[3070, 4310], [3080, 4330]] },
    {
        guests: [16, 17, 19], coins: [470, 560, 690], pace: [4, 4, 5], menu: 'coast', hard: true,
        ready: [[3030, 4170]], seated: { 2: 'baja' }, shows: [3060, 4180],
    },
    { guests: [12, 13, 15], likes: [7, 10, 11], pace: [6, 2, 3], menu: 'supper', never: ['', 'Trash', 'Trash'] },
    { guests: [12, 13, 15], coins: [360, 395, 460], pace: [2, 3, 3], menu: 'meatless', never: 'Angry_Burnt' },

    // From level 33: the whole menu.
    {
        guests: [12, 13, 14], coins: [290, 400, 510], pace: [3, 4, 4], menu: 'everything',
        ready: [[3030, 4100], [3030, 4100], [3020, 4020]], seated: { 1: 'baja', 2: 'nachos', 3: 'quesadilla', 4: 'taco' },
    },
    { guests: [18, 19, 21], dishes: [27, 30, 34], pace: [4, 5, 5], menu: 'thirsty' },
    { guests: [15, 16, 17], coins: [480, 560, 640], pace: [3, 4, 4], menu: 'everything', never: 'Burnt', hard: true },
    { guests: [13, 14, 16], likes: [8, 9, 11], pace: [1, 3, 3], menu: 'coast' },
    { guests: [10, 11, 13], dishes: [24, 29, 36], pace: 1, menu: 'families', never: ['Trash', 'Angry_Trash', 'Angry_Trash'] },
    { seconds: 90, dishes: [12, 18, 21], pace: [1, 4, 4], menu: 'guacamole' },
    { guests: [14, 15, 17], coins: [260, 290, 320], pace: [2, 3, 3], menu: 'singles', never: 'Angry_Trash' },
    {
        guests: [16, 17, 19], coins: [695, 820, 955], pace: [2, 3, 3], menu: 'fiesta',
        never: ['Burnt', 'Burnt_Trash', 'Burnt_Trash'], hard: true,
    },
];
