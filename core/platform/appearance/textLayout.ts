/** Only a browser needs this. */
export function layTextsOutAsOnPhones() {}
