// The fair's thirty levels, and ten that return once these are won. Upgrades (`tips`) come with a level, and stay.

export const paces = [
    { patience: 52, burns: 16, between: [5, 7] },
    { patience: 46, burns: 14, between: [4, 6] },
    { patience: 40, burns: 13, between: [3, 5] },
    { patience: 36, burns: 12, between: [3, 4] },
    { patience: 54, burns: 14, between: [1, 2] }, // a ride has ended: everybody comes at once, but they have time
    { patience: 66, burns: 18, between: [6, 8] }, // they stroll by
];

// "mustard", "ketchup" and "both" are corn dogs; "sprinkles" is an apple.
export const menus = {
    first: 'mustard, plain, mustard, plain mustard',
    thirsty: 'mustard slush, slush, plain, plain slush, slush slush',
    ketchup: 'ketchup, mustard slush, ketchup slush, plain, ketchup mustard',
    both: 'both, ketchup slush, both slush, plain, both mustard, slush',
    popcorn: 'popcorn, both slush, popcorn slush, ketchup, popcorn plain, mustard',
    cinema: 'popcorn, popcorn slush, slush, popcorn mustard, popcorn, slush popcorn',
    floss: 'floss, ketchup slush, floss popcorn, both, floss slush, mustard popcorn',
    children: 'floss, slush, floss slush, popcorn, popcorn slush, plain floss',
    apples: 'apple, both slush, apple floss, popcorn, apple slush, ketchup apple',
    orchard: 'apple, apple slush, floss, apple popcorn, mustard, apple',
    sprinkles: 'sprinkles, apple slush, sprinkles floss, both, sprinkles slush, popcorn mustard',
    sweets: 'sprinkles floss, apple popcorn, floss slush, sprinkles, popcorn slush, apple',
    picnic: 'both popcorn, sprinkles slush, ketchup floss, mustard apple, both slush, popcorn floss',
    parade: 'both popcorn slush, sprinkles floss, ketchup apple slush, mustard popcorn, both sprinkles, floss slush',
};

export const levels = [
    { guests: 8, coins: 140, pace: 1, menu: 'first', seated: { 2: 'mustard' }, shows: [3010, 4020, 3040, 4060] },
    { guests: 9, coins: 120, pace: 1, menu: 'thirsty', seated: { 2: 'slush' }, shows: [4210] },
    { seconds: 70, coins: 150, pace: 1, menu: 'thirsty', tips: '20_1' },
    { guests: 10, coins: 220, pace: 2, menu: 'ketchup', seated: { 2: 'ketchup' }, shows: [3010, 4020, 3060, 4070] },
    { guests: 10, likes: 6, pace: 1, menu: 'ketchup', tips: '30_1' },
    { guests: 11, coins: 230, pace: 2, menu: 'both', seated: { 2: 'both' }, shows: [3010, 4020, 3040, 3060, 4080] },

    { guests: 10, coins: 190, pace: 2, menu: 'popcorn', seated: { 2: 'popcorn' }, shows: [3070, 4310], tips: '50_1' },
    { seconds: 75, dishes: 13, pace: 2, menu: 'cinema', never: 'Burnt' },
    { guests: 12, coins: 230, pace: 5, menu: 'popcorn', seated: { 1: 'both', 2: 'popcorn', 3: 'slush' }, tips: '10_1' },
    { guests: 13, coins: 330, pace: 3, menu: 'popcorn', hard: true, tips: '70_1' },

    { guests: 11, coins: 250, pace: 2, menu: 'floss', seated: { 2: 'floss' }, shows: [3080, 4410] },
    { guests: 12, likes: 8, pace: 1, menu: 'floss', tips: '40_1' },
    { seconds: 80, dishes: 19, pace: 2, menu: 'children', tips: '80_1' },
    { guests: 12, coins: 320, pace: 3, menu: 'floss', never: 'Trash', tips: '60_1' },
    { guests: 14, coins: 310, pace: 3, menu: 'children', never: 'Burnt', hard: true, tips: '20_2' },

    {
        guests: 11, coins: 260, pace: 2, menu: 'apples',
        seated: { 4: 'apple' }, teaches: [{ at: 3090, says: 9417600 }, { at: 3100, until: 4510 }, 4510, 4530],
    },
    { guests: 12, dishes: 12, pace: 2, menu: 'orchard', tips: '30_2' },
    { guests: 13, coins: 400, pace: 5, menu: 'apples', tips: '90_1' },
    { guests: 13, likes: 8, pace: 2, menu: 'apples', never: 'Angry', tips: '50_2' },
    { guests: 14, coins: 475, pace: 3, menu: 'apples', hard: true, tips: '10_2' },
    { guests: 13, dishes: 14, pace: 3, menu: 'orchard', never: 'Burnt_Trash', ready: [[3110, 4530]], tips: '70_2' },

    { guests: 12, coins: 350, pace: 2, menu: 'sprinkles', seated: { 2: 'sprinkles' }, ready: [[3110, 4530]], shows: [3120, 4550] },
    { seconds: 90, dishes: 18, pace: 3, menu: 'sweets', tips: '100_1' },
    { guests: 13, likes: 9, pace: 1, menu: 'sprinkles', tips: '40_2' },
    { guests: 15, coins: 715, pace: 5, menu: 'picnic', hard: true, tips: '60_2' },
    { guests: 13, coins: 350, pace: 2, menu: 'sweets', never: 'Angry_Burnt', tips: '80_2' },
    { guests: 15, coins: 650, pace: 3, menu: 'picnic', never: 'Trash', tips: '90_2' },
    { guests: 14, dishes: 20, pace: 3, menu: 'picnic', seated: { 1: 'both', 3: 'floss' }, tips: '100_2' },
    { guests: 15, likes: 12, pace: 6, menu: 'parade' },
    { guests: 16, coins: 770, pace: 3, menu: 'parade', never: 'Burnt', hard: true, seated: { 2: 'both popcorn slush' } },

    // The endless ones.
    { guests: 14, coins: 570, pace: 3, menu: 'picnic' },
    { seconds: 90, dishes: 24, pace: 3, menu: 'children' },
    { guests: 14, likes: 9, pace: 2, menu: 'sprinkles' },
    { guests: 15, coins: 430, pace: 5, menu: 'sweets', never: 'Burnt' },
    { seconds: 90, coins: 415, pace: 3, menu: 'both' },
    { guests: 14, dishes: 17, pace: 3, menu: 'cinema', never: 'Trash' },
    { guests: 14, coins: 630, pace: 3, menu: 'parade' },
    { seconds: 100, likes: 11, pace: 1, menu: 'apples' },
    { guests: 15, coins: 570, pace: 2, menu: 'picnic', never: 'Angry' },
    { guests: 16, dishes: 31, pace: 5, menu: 'parade', never: 'Burnt_Trash', hard: true },
];
