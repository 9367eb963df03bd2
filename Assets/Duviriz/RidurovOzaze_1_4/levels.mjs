// The sushi bar's 40 levels. Prawns come with level 3, tuna with 7, noodles with 12, avocado on salmon with 17, maki with 28, and
// avocado on tuna with 33.

export const paces = [
    { patience: 60, burns: 20, between: [5, 7] },
    { patience: 48, burns: 16, between: [4, 6] },
    { patience: 42, burns: 14, between: [3, 5] },
    { patience: 36, burns: 13, between: [3, 4] },
    { patience: 30, burns: 11, between: [2, 4] },
    { patience: 26, burns: 10, between: [2, 3] },
];

export const menus = {
    first: 'salmon, salmon, salmon tea, tea, salmon',
    salmon: 'salmon tea, salmon, salmon salmon, salmon tea, tea',
    prawns: 'prawns, prawns tea, salmon, prawns, salmon tea',
    supper: 'salmon prawns, prawns tea, salmon, salmon tea, prawns',
    grill: 'prawns prawns, prawns tea, prawns, salmon prawns, prawns tea',
    tuna: 'tuna, tuna tea, salmon, tuna prawns, prawns tea',
    nigiri: 'salmon tuna, tuna tea, salmon tea, tuna, salmon, tuna prawns',
    evening: 'salmon prawns, tuna tea, tuna prawns, salmon tuna, prawns tea, salmon tea',
    tea_house: 'tea tea, salmon tea, tuna tea, prawns tea, tea, salmon tea tea',
    noodles: 'noodles, noodles tea, salmon noodles, tuna, prawns tea, noodles',
    teppan: 'noodles prawns, prawns tea, noodles tea, noodles noodles, prawns prawns, noodles',
    market: 'salmon noodles, tuna prawns, noodles prawns tea, salmon tuna, tuna tea, prawns tea',
    avocado: 'green_salmon, green_salmon tea, tuna, prawns tea, green_salmon noodles',
    garden: 'green_salmon tea, green_salmon, green_salmon tuna, tuna tea, salmon noodles, green_salmon',
    moonlight: 'green_salmon prawns, tuna noodles, green_salmon tea, salmon prawns tea, noodles prawns, salmon tea',
    snacks: 'salmon, tuna, prawns, noodles, tea, green_salmon, prawns tea',
    maki: 'maki, maki tea, maki prawns, salmon tea, maki noodles, tuna',
    sushi: 'maki salmon, green_tuna tea, maki tea, tuna prawns, green_salmon, maki maki',
    pairs: 'salmon salmon, prawns prawns, green_salmon green_salmon, noodles noodles, tuna tuna, tea tea',
    lanterns: 'green_tuna, tuna noodles, green_tuna tea, salmon prawns tea, noodles prawns, green_salmon tea',
    banquet: 'salmon prawns tea, maki noodles tea, green_salmon prawns, tuna noodles tea, maki prawns, green_salmon noodles',
    festival: 'green_salmon prawns, maki noodles, green_tuna tea, salmon tuna tea, noodles prawns tea, maki tea, prawns',
};

export const levels = [
    {
        guests: [6, 7, 8], coins: [70, 80, 100], pace: [1, 1, 2], menu: 'first', seated: { 4: 'salmon' },
        teaches: [{ at: 3010, says: 9407701 }, 3040, { at: 3030, until: 4021 }, 4021, 4060],
    },
    { guests: [8, 9, 10], dishes: [11, 13, 16], pace: [1, 2, 2], menu: 'salmon' },
    {
        guests: [8, 9, 10], coins: [110, 125, 150], pace: [1, 2, 2], menu: 'prawns', seated: { 2: 'prawns' },
        shows: [3100, 4101, 4103],
    },
    { seconds: 70, coins: [140, 185, 210], pace: [2, 2, 3], menu: 'prawns', tips: '10_1' },
    { guests: [10, 11, 12], likes: [7, 9, 12], pace: [2, 2, 3], menu: 'supper', tips: '50_1' },
    { guests: [11, 12, 13], coins: [210, 230, 270], pace: [2, 3, 3], menu: 'grill', never: 'Burnt', tips: '60_1' },
    {
        guests: [10, 11, 12], coins: [190, 215, 255], pace: [2, 3, 3], menu: 'tuna', seated: { 2: 'tuna' },
        shows: [3010, 3050, 4031, 4061],
    },
    { seconds: 75, dishes: [12, 17, 19], pace: [2, 3, 3], menu: 'nigiri', tips: '20_1' },
    {
        guests: [12, 13, 14], coins: [290, 330, 390], pace: [2, 3, 4], menu: 'evening', tips: '40_1',
        ready: [[3030, 4021], [3030, 4031], [3020, 4010]], seated: { 1: 'tuna', 3: 'salmon tea' },
    },
    { guests: [14, 15, 16], coins: [370, 430, 505], pace: [2, 4, 4], menu: 'evening', never: 'Angry', hard: true, tips: '10_1;60_1' },
    { guests: [12, 13, 14], likes: [9, 11, 14], pace: [2, 3, 3], menu: 'tea_house', tips: '50_1' },
    {
        guests: [11, 12, 13], coins: [200, 220, 260], pace: [2, 3, 4], menu: 'noodles', seated: { 2: 'noodles' },
        shows: [3110, 4111, 4113],
    },
    { seconds: 80, coins: [155, 275, 340], pace: [1, 3, 4], menu: 'teppan', tips: '60_1;70_1' },
    { guests: [13, 14, 15], dishes: [19, 21, 24], pace: [3, 3, 4], menu: 'nigiri', never: 'Trash', tips: '60_1' },
    { guests: [13, 14, 15], coins: [390, 455, 535], pace: [2, 3, 4], menu: 'market', hard: true, tips: '80_1;90_1' },
    {
        guests: [13, 14, 15], likes: [10, 12, 15], pace: [3, 3, 4], menu: 'noodles', tips: '50_1',
        ready: [[3080, 4111], [3080, 4101]], seated: { 1: 'noodles', 2: 'prawns' },
    },
    {
        guests: [12, 13, 14], coins: [250, 330, 385], pace: [3, 3, 4], menu: 'avocado', ready: [[3020, 4060]], seated: { 2: 'green_salmon' },
        shows: [3070, 4062],
    },
    { seconds: 80, dishes: [11, 17, 20], pace: [3, 4, 4], menu: 'garden', tips: '20_1' },
    { guests: [14, 15, 16], coins: [330, 360, 410], pace: [3, 4, 4], menu: 'teppan', never: 'Burnt', tips: '100_1;110_1' },
    { guests: [16, 17, 18], coins: [500, 570, 670], pace: [2, 4, 5], menu: 'moonlight', never: 'Angry_Burnt', hard: true, tips: '10_2' },
    { seconds: 60, dishes: [10, 16, 17], pace: [4, 5, 5], menu: 'snacks', tips: '50_2' },
    { guests: [14, 15, 16], likes: [9, 11, 13], pace: [1, 3, 3], menu: 'garden', tips: '70_2' },
    { seconds: 100, coins: [290, 470, 550], pace: [1, 4, 5], menu: 'pairs', tips: '20_2;40_2' },
    { guests: [14, 15, 16], coins: [340, 440, 515], pace: [3, 4, 4], menu: 'garden', tips: '60_2' },
    { guests: [16, 17, 18], dishes: [30, 35, 39], pace: [2, 4, 6], menu: 'moonlight', never: 'Angry_Trash', hard: true, tips: '10_2' },
    {
        guests: [14, 15, 16], coins: [430, 480, 550], pace: [3, 4, 5], menu: 'market', tips: '30_2',
        ready: [[3020, 4060], [3020, 4061], [3090, 4103]], seated: { 1: 'salmon tea', 2: 'noodles', 3: 'tuna prawns' }, left: 24,
    },
    { guests: [18, 19, 20], likes: [12, 16, 19], pace: [4, 4, 5], menu: 'snacks', never: ['', 'Angry', 'Angry'], tips: '50_2' },
    {
        guests: [13, 14, 15], coins: [300, 335, 390], pace: [3, 4, 4], menu: 'maki', seated: { 2: 'maki' },
        shows: [3060, 4071, 4072],
    },
    { guests: [15, 16, 17], dishes: [23, 26, 31], pace: [3, 4, 5], menu: 'teppan', never: 'Burnt_Trash', tips: '60_2' },
    { guests: [16, 17, 18], coins: [590, 680, 775], pace: [4, 4, 5], menu: 'banquet', hard: true, tips: '80_2' },
    { guests: [15, 16, 17], likes: [10, 13, 17], pace: [3, 4, 4], menu: 'maki', tips: '50_2' },
    { seconds: 75, coins: [200, 300, 340], pace: [4, 5, 5], menu: 'garden', never: 'Trash', tips: '110_2;120_1' },
    {
        guests: [16, 17, 18], coins: [520, 570, 640], pace: [3, 4, 5], menu: 'lanterns', tips: '90_2',
        ready: [[3020, 4061], [3080, 4101], [3080, 4111]], seated: { 2: 'green_tuna' }, shows: [3070, 4063],
    },
    { guests: [18, 19, 20], dishes: [29, 32, 39], pace: [4, 5, 5], menu: 'tea_house', never: 'Angry', tips: '50_2' },
    { guests: [15, 16, 17], coins: [515, 585, 655], pace: [3, 4, 5], menu: 'festival', never: 'Burnt', hard: true, tips: '60_2;100_2' },
    { guests: [16, 17, 18], likes: [10, 12, 14], pace: [1, 4, 4], menu: 'pairs', tips: '60_2' },
    { seconds: 90, dishes: [15, 18, 19], pace: [3, 5, 6], menu: 'sushi', tips: '70_2' },
    { guests: [17, 18, 19], coins: [600, 740, 820], pace: [4, 4, 5], menu: 'banquet', never: ['Trash', 'Trash', 'Burnt_Trash'], tips: '40_2;120_2' },
    { seconds: 120, coins: [400, 605, 720], pace: [2, 5, 6], menu: ['sushi', 'festival', 'festival'], tips: '80_2;90_2' },
    { guests: [20, 21, 22], coins: [695, 780, 850], pace: [2, 4, 5], menu: 'festival', never: 'Angry_Burnt_Trash', hard: true, tips: '10_2;60_2' },
];
