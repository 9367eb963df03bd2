// The shawarma stall's thirty levels, and ten that return once these are won. Upgrades (`tips`) come with a level, and stay.

export const paces = [
    { patience: 54, burns: 16, between: [5, 7] },
    { patience: 48, burns: 14, between: [4, 6] },
    { patience: 42, burns: 13, between: [3, 5] },
    { patience: 37, burns: 12, between: [3, 4] },
    { patience: 56, burns: 14, between: [1, 2] }, // the sun has set: everybody is hungry at once, but they have time
    { patience: 66, burns: 18, between: [6, 8] }, // a hot afternoon
];

// "garlic", "pickles" and "deluxe" are wraps; "salad" comes with falafel.
export const menus = {
    first: 'shawarma, garlic, shawarma, garlic',
    thirsty: 'garlic ayran, ayran, shawarma, shawarma ayran, ayran ayran',
    pickles: 'pickles, garlic ayran, pickles ayran, shawarma, pickles garlic',
    fries: 'fries, garlic ayran, pickles fries, shawarma, fries ayran, pickles',
    students: 'fries, fries ayran, shawarma fries, ayran, fries garlic, fries',
    deluxe: 'deluxe, garlic fries, deluxe ayran, pickles, deluxe fries, shawarma ayran',
    falafel: 'falafel, deluxe ayran, falafel fries, garlic, falafel ayran, pickles',
    meatless: 'falafel, fries ayran, falafel ayran, fries, falafel fries, ayran',
    market: 'deluxe fries, falafel ayran, garlic pickles, falafel, deluxe ayran, fries shawarma',
    salad: 'salad, deluxe, salad ayran, fries garlic, salad fries, falafel ayran',
    garden: 'salad, falafel ayran, salad fries, salad, falafel, fries ayran',
    families: 'deluxe fries ayran, salad ayran, garlic pickles, salad fries, deluxe falafel, shawarma ayran',
    feast: 'deluxe fries ayran, salad deluxe, garlic fries, salad falafel, deluxe ayran, pickles fries ayran',
};

export const levels = [
    {
        guests: 8, coins: 110, pace: 1, menu: 'first',
        seated: { 4: 'shawarma' }, ready: [[3011, 4010]], teaches: [{ at: 3020, says: 9417620 }, { at: 3030, until: 4101 }, 4101, 3011, 4150],
    },
    { guests: 9, coins: 110, pace: 1, menu: 'thirsty', seated: { 2: 'ayran' }, shows: [4410] },
    { seconds: 70, coins: 130, pace: 1, menu: 'thirsty', tips: '30_1' },
    { guests: 10, coins: 200, pace: 2, menu: 'pickles', seated: { 2: 'pickles' }, shows: [3020, 4101, 3011, 3070, 4170] },
    { guests: 10, likes: 6, pace: 6, menu: 'pickles', tips: '40_1' },
    { guests: 11, dishes: 14, pace: 2, menu: 'thirsty', never: 'Burnt', tips: '10_1' },

    { guests: 10, coins: 180, pace: 2, menu: 'fries', seated: { 2: 'fries' }, shows: [3080, 4210] },
    { seconds: 75, dishes: 15, pace: 2, menu: 'students', tips: '60_1' },
    { guests: 12, coins: 210, pace: 5, menu: 'fries', seated: { 1: 'garlic', 2: 'fries', 3: 'ayran' }, tips: '20_1' },
    { guests: 11, coins: 290, pace: 2, menu: 'deluxe', seated: { 2: 'deluxe' }, shows: [3020, 4101, 3011, 3050, 3070, 4180], tips: '90_1' },
    { guests: 12, likes: 7, pace: 6, menu: 'deluxe', never: 'Trash', tips: '50_1' },
    { guests: 14, coins: 415, pace: 3, menu: 'deluxe', hard: true, tips: '30_2' },

    { guests: 11, coins: 230, pace: 2, menu: 'falafel', seated: { 2: 'falafel' }, shows: [3100, 4310, 4330] },
    { guests: 12, dishes: 14, pace: 2, menu: 'meatless', tips: '100_1' },
    { guests: 13, coins: 360, pace: 5, menu: 'falafel', tips: '40_2' },
    { guests: 13, coins: 370, pace: 3, menu: 'market', never: 'Burnt', tips: '70_1' },
    { guests: 12, likes: 8, pace: 1, menu: 'falafel', never: 'Angry', tips: '60_2' },
    { seconds: 85, dishes: 17, pace: 5, menu: 'students', tips: '80_1' },
    { guests: 14, coins: 495, pace: 3, menu: 'market', hard: true, tips: '10_2' },

    { guests: 12, coins: 330, pace: 2, menu: 'salad', seated: { 2: 'salad' }, ready: [[3110, 4330]], shows: [3120, 4350] },
    { guests: 13, dishes: 15, pace: 2, menu: 'garden', tips: '90_2' },
    { guests: 13, coins: 440, pace: 5, menu: 'salad', never: 'Trash', tips: '110_1' },
    { guests: 13, likes: 9, pace: 1, menu: 'salad', tips: '20_2' },
    { guests: 15, coins: 580, pace: 5, menu: 'market', hard: true, tips: '50_2' },
    { guests: 13, coins: 330, pace: 3, menu: 'garden', never: 'Angry_Burnt', tips: '100_2' },
    { guests: 14, dishes: 24, pace: 3, menu: 'families', tips: '70_2' },
    { guests: 14, coins: 560, pace: 3, menu: 'families', seated: { 1: 'deluxe', 3: 'salad' }, tips: '80_2' },
    { guests: 14, dishes: 25, pace: 3, menu: 'feast', never: 'Burnt_Trash', tips: '110_2' },
    { guests: 15, likes: 10, pace: 6, menu: 'market' },
    { guests: 16, coins: 790, pace: 3, menu: 'feast', never: 'Burnt', hard: true, seated: { 2: 'deluxe fries ayran' } },

    // The endless ones.
    { guests: 14, coins: 480, pace: 3, menu: 'market' },
    { seconds: 90, dishes: 20, pace: 3, menu: 'students' },
    { guests: 14, likes: 9, pace: 2, menu: 'salad' },
    { guests: 15, coins: 510, pace: 5, menu: 'deluxe', never: 'Burnt' },
    { seconds: 90, coins: 325, pace: 1, menu: 'pickles' },
    { guests: 14, dishes: 16, pace: 3, menu: 'meatless', never: 'Trash' },
    { guests: 14, coins: 650, pace: 3, menu: 'feast' },
    { guests: 14, likes: 9, pace: 1, menu: 'falafel' },
    { guests: 15, coins: 600, pace: 1, menu: 'families', never: 'Angry' },
    { guests: 16, dishes: 31, pace: 5, menu: 'feast', never: 'Burnt_Trash', hard: true },
];
