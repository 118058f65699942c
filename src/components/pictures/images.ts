/** Stands for a category or product without a picture of its own. */
export const IconDefaultCategory: number = require('../../../assets/img/defaultCategory.png')
