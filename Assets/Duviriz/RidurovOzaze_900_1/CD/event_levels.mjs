// The yacht's galley: pizza and pasta for the guests on deck. Most blocks of five end with their hardest level.
export default {
    kitchen: 'RidurovOzaze_1_3',
    equipment: 2,
    levels: [
        { guests: 9, coins: 210, pace: 1, menu: 'basil' },
        { guests: 10, dishes: 13, pace: 2, menu: 'thirsty' },
        { seconds: 70, coins: 200, pace: 2, menu: 'tricolore' },
        { guests: 11, likes: 5, pace: 1, menu: 'tricolore' },
        { guests: 12, coins: 340, pace: 3, menu: 'tricolore', never: 'Burnt' },

        { guests: 11, coins: 280, pace: 2, menu: 'pasta' },
        { seconds: 80, dishes: 11, pace: 2, menu: 'spaghetti' },
        { guests: 12, coins: 350, pace: 7, menu: 'tricolore' },
        { guests: 12, likes: 8, pace: 1, menu: 'pasta', never: 'Trash' },
        { seconds: 90, coins: 310, pace: 2, menu: 'lunch' },

        { guests: 12, coins: 340, pace: 2, menu: 'olives' },
        { guests: 13, dishes: 19, pace: 3, menu: 'lunch' },
        { guests: 12, likes: 8, pace: 1, menu: 'olives', never: 'Angry' },
        { seconds: 90, dishes: 25, pace: 3, menu: 'siesta' },
        { guests: 13, coins: 450, pace: 3, menu: 'rustica', never: 'Burnt' },

        { guests: 13, coins: 380, pace: 2, menu: 'scampi' },
        { guests: 13, likes: 6, pace: 9, menu: 'pizzas' },
        { guests: 14, dishes: 20, pace: 3, menu: 'harbour' },
        { guests: 13, coins: 530, pace: 7, menu: 'catch', never: 'Trash' },
        { guests: 15, coins: 710, pace: 3, menu: 'festa', hard: true },
    ],
};
