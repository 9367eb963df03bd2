// The star-chef show in the sushi bar.
export default {
    kitchen: 'RidurovOzaze_1_4',
    equipment: 2,
    menus: {
        nigiri: 'salmon, tuna tea, salmon tea, prawns, green_salmon, tea',
        grill: 'noodles prawns, prawns tea, noodles tea, tuna, salmon noodles, prawns',
        gala: 'maki noodles, green_tuna prawns, salmon tuna tea, maki tea, green_salmon noodles, maki prawns',
    },
    levels: [
        { guests: 9, coins: { from: 130, to: 160 }, pace: 2, menu: 'nigiri' },
        { guests: 10, likes: { from: 5, to: 7 }, pace: 2, menu: 'nigiri' },
        { seconds: 75, dishes: { from: 13, to: 16 }, pace: 3, menu: 'nigiri' },
        { guests: 11, coins: { from: 200, to: 250 }, pace: 3, menu: 'grill', never: 'any one' },
        { guests: 12, dishes: { from: 16, to: 19 }, pace: 3, menu: 'grill' },
        { seconds: 80, coins: { from: 200, to: 260 }, pace: 3, menu: 'grill' },
        { guests: 12, likes: { from: 7, to: 9 }, pace: 2, menu: 'gala', never: 'any one' },
        { seconds: 90, dishes: { from: 15, to: 18 }, pace: 3, menu: 'gala' },
        { guests: 13, coins: { from: 350, to: 450 }, pace: 3, menu: 'gala', never: 'any one' },
        { guests: 15, coins: { from: 420, to: 540 }, pace: 3, menu: 'gala', hard: true },
    ],
};
