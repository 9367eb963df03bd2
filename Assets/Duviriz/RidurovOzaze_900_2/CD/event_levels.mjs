// A barbecue on deck: burgers, fries and milkshakes. Most blocks of five end with their hardest level.
export default {
    kitchen: 'RidurovOzaze_1_2',
    equipment: 2,
    levels: [
        { guests: 9, coins: 150, pace: 1, menu: 'lunch' },
        { guests: 10, likes: 7, pace: 1, menu: 'lunch' },
        { seconds: 70, coins: 175, pace: 2, menu: 'lunch' },
        { guests: 11, dishes: 14, pace: 2, menu: 'green' },
        { guests: 12, coins: 275, pace: 3, menu: 'green', never: 'Burnt' },

        { guests: 11, coins: 230, pace: 2, menu: 'green' },
        { seconds: 80, dishes: 12, pace: 2, menu: 'green' },
        { guests: 11, likes: 5, pace: 2, menu: 'green', never: 'Trash' },
        { guests: 12, coins: 300, pace: 3, menu: 'fries' },
        { seconds: 90, coins: 280, pace: 3, menu: 'fries' },

        { guests: 12, dishes: 15, pace: 2, menu: 'fries' },
        { guests: 12, coins: 270, pace: 2, menu: 'fries', never: 'Angry' },
        { seconds: 100, likes: 6, pace: 2, menu: 'fries' },
        { guests: 13, coins: 390, pace: 3, menu: 'beach' },
        { guests: 13, dishes: 22, pace: 3, menu: 'beach', never: 'Burnt' },

        { guests: 13, coins: 360, pace: 2, menu: 'beach' },
        { seconds: 100, dishes: 17, pace: 3, menu: 'beach' },
        { guests: 13, likes: 7, pace: 2, menu: 'fries', never: 'Trash' },
        { seconds: 110, coins: 350, pace: 3, menu: 'party' },
        { guests: 15, coins: 480, pace: 4, menu: 'party', hard: true },
    ],
};
