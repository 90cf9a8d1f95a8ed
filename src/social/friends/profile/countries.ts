/** The game's countries and regions. The asset build and the stand-in read this too, so it imports nothing. */

export interface Country {
  /** What the server stores, and the name of the flag. */
  countryCode: string;
  /** The language key of the name. */
  KeyCode: string;
}

/** In the picker's order. "UK" stands for the whole world, and "CW" for two places. */
const CODES = `
  UK US IN PK SA EG DZ AE GB ID BR AF AL AD AO AG AR AM AU AT
  AZ BS BH BD BB BY BE BZ BJ BT BO BA BW BN BG BF BI CV KH CM
  CA CF TD CL CN CO KM CD CG CR HR CU CY CZ DK DJ DM DO TL EC
  SV GQ ER EE SZ ET FJ FI FR GA GM GE DE GH GR GD GT GN GW GY
  HT HN HU IS IR IQ IE IL IT JM JP JO KZ KE KI KP KR KW KG LA
  LV LB LS LR LY LI LT LU MG MW MY MV ML MT MH MR MU MX FM MD
  MC MN ME MA MZ MM NA NR NP NL NZ NI NE NG NO OM PW PS PA PG
  PY PE PH PL PT QA RO RU RW KN LC VC WS SM ST SN RS SC SL SG
  SK SI SB SO ZA SS ES LK SD SR SE CH SY TJ TZ TH TG TO TT TN
  TR TM TV UG UA UY UZ VU VA VE VN YE ZM ZW GI GF GL PR VI VG
  KY BM PF NC CK CW MQ WF PM GU MP AS AW CW SX BL AI MS FK GS
  SH AC TC IO TF CX CC NU TK PC HM NF AQ`;

/** No name has this number. */
const UNUSED_NUMBER = 61;

export const countryArray: readonly Country[] = CODES.trim()
  .split(/\s+/)
  .map((countryCode, index) => {
    const row = index + 1;
    return { countryCode, KeyCode: `country_${row < UNUSED_NUMBER ? row : row + 1}` };
  });

/** The first row with this code, or -1. */
export const countryRowOf = (code: string): number => countryArray.findIndex(({ countryCode }) => countryCode === code);
