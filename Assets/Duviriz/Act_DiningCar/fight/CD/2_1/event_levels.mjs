// The train reaches the warm coast: tacos and nachos.
export default {
    kitchen: 'RidurovOzaze_2_1',
    equipment: 2,
    levels: [
        { guests: 11, coins: 240, pace: 2, menu: 'market' },
        { guests: 11, likes: 7, pace: 2, menu: 'cheese' },
        { seconds: 80, dishes: 13, pace: 3, menu: 'routes', never: 'Burnt' },
        { guests: 12, dishes: 17, pace: 3, menu: 'supper', never: 'Trash' },
        { guests: 14, coins: 430, pace: 3, menu: 'coast', hard: true },
    ],
};
