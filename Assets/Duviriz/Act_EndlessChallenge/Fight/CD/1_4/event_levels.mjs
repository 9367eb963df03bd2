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
        { guests: 9, coins: 150, pace: 2, menu: 'nigiri' },
        { guests: 10, likes: 7, pace: 2, menu: 'nigiri' },
        { seconds: 75, dishes: 15, pace: 3, menu: 'nigiri' },
        { guests: 11, coins: 230, pace: 3, menu: 'grill', never: 'Burnt' },
        { guests: 12, dishes: 18, pace: 3, menu: 'grill' },
        { seconds: 80, coins: 240, pace: 3, menu: 'grill' },
        { guests: 12, likes: 9, pace: 2, menu: 'gala', never: 'Trash' },
        { seconds: 90, dishes: 17, pace: 3, menu: 'gala' },
        { guests: 13, coins: 410, pace: 3, menu: 'gala', never: 'Angry' },
        { guests: 15, coins: 490, pace: 3, menu: 'gala', hard: true },
    ],
};
