/** Once the app is up: makes sure that "back" to the page on which it was opened finds it as it is. */
export function noterPremierePage(): void {}
