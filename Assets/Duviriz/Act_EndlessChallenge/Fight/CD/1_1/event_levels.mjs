// The star-chef show in the crêperie.
export default {
    kitchen: 'RidurovOzaze_1_1',
    equipment: 2,
    menus: {
        breakfast: 'crepe, cream coffee, berries, crepe coffee, cream, coffee',
        brunch: 'berries coffee, cream crepe, both, cream coffee, crepe crepe, berries',
        premiere: 'both coffee, berries cream coffee, both crepe, cream cream, berries berries, cream coffee',
    },
    levels: [
        { guests: 9, coins: { from: 130, to: 160 }, pace: 2, menu: 'breakfast' },
        { guests: 10, likes: { from: 5, to: 7 }, pace: 2, menu: 'breakfast' },
        { seconds: 70, dishes: { from: 10, to: 13 }, pace: 2, menu: 'brunch' },
        { guests: 11, coins: { from: 200, to: 250 }, pace: 2, menu: 'brunch', never: 'any one' },
        { seconds: 80, coins: { from: 200, to: 260 }, pace: 3, menu: 'brunch' },
        { guests: 12, dishes: { from: 16, to: 19 }, pace: 3, menu: 'premiere', never: 'any one' },
        { guests: 12, likes: { from: 6, to: 8 }, pace: 2, menu: 'brunch' },
        { seconds: 90, dishes: { from: 16, to: 19 }, pace: 3, menu: 'premiere' },
        { guests: 13, coins: { from: 330, to: 420 }, pace: 3, menu: 'premiere', never: 'any one' },
        { guests: 15, coins: { from: 400, to: 510 }, pace: 3, menu: 'premiere', hard: true },
    ],
};
