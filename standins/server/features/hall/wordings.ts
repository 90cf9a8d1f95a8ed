/** What the hall shows of the server's own words, in each language that a client may ask for. */
import type { LanguageCode } from '@/framework/language/languages';
import { type HttpRequest, languageOf } from '../../core/Router';

/**
 * Record asks for an entry in every language, so a language added to LanguageCode fails to compile
 * until its words are here. The lengths of the lists are not checked: keep the same lines in the
 * same order in each language.
 */
type Wordings = Record<LanguageCode, readonly string[]>;

/**
 * Reads the language from the request's headers on each call and hands back that language's whole
 * list, so choosing a line is left to the caller.
 */
export const wordsFor = (headers: HttpRequest['headers'], wordings: Wordings) => wordings[languageOf(headers)];

/**
 * The text goes in unescaped, so tags inside it keep their effect.
 */
export const golden = (markup: string) => `<color=#FFE066>${markup}</color>`;
/**
 * The fixed 'en' groups digits with commas whatever the language of the sentence around it: 2000
 * becomes 2,000, in gold after the coin picture.
 */
export const coins = (amount: number) => `<img src='coin'/> ${golden(amount.toLocaleString('en'))}`;

/**
 * Built once at load and shared by all languages, so the code and the amount cannot differ between
 * translations. They are words only: changing them here changes no reward.
 */
const [CODE, GIFT] = [golden('WELCOME'), coins(2000)];

/** The first is for those who have not had the gift. */
export const TIPS: Wordings = {
  en: [
    `Welcome! Enter the gift code ${CODE} in the settings for ${GIFT}`,
    `From level 5 on: ${golden('Gold Rush')}, where every capture pays`,
  ],
  ar: [
    `أهلًا! أدخل رمز الهدية ${CODE} في الإعدادات لتحصل على ${GIFT}`,
    `من المستوى 5: ${golden('حمّى الذهب')}، حيث تربح مع كل قطعة تأكلها`,
  ],
  hi: [
    `स्वागत है! सेटिंग्स में गिफ़्ट कोड ${CODE} डालें और पाएँ ${GIFT}`,
    `लेवल 5 से: ${golden('गोल्ड रश')}, जहाँ हर गोटी काटने पर कमाई है`,
  ],
  ur: [
    `خوش آمدید! ترتیبات میں گفٹ کوڈ ${CODE} لکھیں اور پائیں ${GIFT}`,
    `لیول 5 سے: ${golden('گولڈ رش')}، جہاں ہر گوٹی مارنے پر کمائی ہے`,
  ],
  id: [
    `Selamat datang! Masukkan kode hadiah ${CODE} di pengaturan untuk ${GIFT}`,
    `Mulai level 5: ${golden('Demam Emas')}, setiap bidak yang dimakan dibayar`,
  ],
  bn: [
    `স্বাগতম! সেটিংসে গিফট কোড ${CODE} দিন আর পান ${GIFT}`,
    `লেভেল 5 থেকে: ${golden('গোল্ড রাশ')}, যেখানে প্রতিটি গুটি কাটলেই আয়`,
  ],
  es: [
    `¡Hola! Escribe el código ${CODE} en los ajustes y recibe ${GIFT}`,
    `Desde el nivel 5: ${golden('Fiebre del oro')}, donde ganas con cada ficha que comes`,
  ],
  fr: [
    `Bienvenue ! Entrez le code ${CODE} dans les réglages pour recevoir ${GIFT}`,
    `Dès le niveau 5 : ${golden('Ruée vers l’or')}, où chaque prise rapporte`,
  ],
};

// biome-ignore format: one language a line
export const REASONS_TO_LEAVE: Wordings = {
  en: ['Too hard or frustrating', 'Boring or repetitive', 'Ran out of gold', 'Game feels unfair', 'Game crashed or lagged'],
  ar: ['صعبة جدًا', 'مملة', 'نفد الذهب', 'غير عادلة', 'تتعطل أو بطيئة'],
  hi: ['बहुत कठिन है', 'उबाऊ है', 'गोल्ड खत्म हो गया', 'निष्पक्ष नहीं लगता', 'क्रैश होता या अटकता है'],
  ur: ['بہت مشکل ہے', 'بورنگ ہے', 'گولڈ ختم ہو گیا', 'منصفانہ نہیں لگتا', 'کریش ہوتا یا اٹکتا ہے'],
  id: ['Terlalu sulit', 'Membosankan', 'Kehabisan emas', 'Terasa tidak adil', 'Macet atau lambat'],
  bn: ['খুব কঠিন', 'একঘেয়ে', 'গোল্ড শেষ', 'অন্যায্য মনে হয়', 'ক্র্যাশ বা ল্যাগ করে'],
  es: ['Muy difícil', 'Aburrido', 'Me quedé sin oro', 'Parece injusto', 'Falla o va lento'],
  fr: ['Trop difficile', 'Ennuyeux', 'À court d’or', 'Semble injuste', 'Plante ou rame'],
};
