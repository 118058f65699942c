import type { ReviewBody } from '@/api/records/review'

type NonEmpty<Item> = readonly [Item, ...Item[]]

export const pick = <Item>(items: NonEmpty<Item>, number: number): Item => items[number % items.length] ?? items[0]

export const PEOPLE: NonEmpty<string> = [
  'Tonda_K',
  'lenkaM',
  'Radek78',
  'HanaZ',
  'pixelkarel',
  'Majka',
  'jiri.v',
  'Bětka',
  'Ondra22',
  'sovicka',
  'nejvetsi_fanousek_mechanickych_klavesnic',
]

/** What people write of things they bought, from the most content to the least. */
export const REVIEW_TEXTS: NonEmpty<ReviewBody> = [
  {
    title: 'Přesně to, co jsem čekal',
    reviewResultInStars: 5,
    pros: ['zpracování', 'rychlé dodání', 'poměr ceny a výkonu'],
    cons: [],
    content: 'Používám denně a zatím bez jediné výhrady. Koupil bych znovu.',
  },
  {
    title: 'Skvělý dárek',
    reviewResultInStars: 5,
    pros: ['vzhled', 'snadné ovládání'],
    cons: ['krátký kabel'],
    content: 'Kupovala jsem tatínkovi k narozeninám a má velkou radost. Zprovoznil si to úplně sám.',
  },
  {
    title: '',
    reviewResultInStars: 4.5,
    pros: ['tichý provoz'],
    cons: [],
    content: 'Doporučuji.',
  },
  {
    title: 'Dobrá volba',
    reviewResultInStars: 4,
    pros: ['kvalita', 'cena'],
    cons: ['návod jen v angličtině'],
    content: 'Za tu cenu jsem nic lepšího nenašel. Hvězdičku strhávám za návod, ve kterém se nedá nic najít.',
  },
  {
    title: 'Po půl roce',
    reviewResultInStars: 4,
    pros: ['spolehlivost'],
    cons: ['chytá otisky prstů'],
    content:
      'Píšu po půl roce používání. Všechno funguje jako první den, jen povrch je potřeba často otírat. Kdo na to není citlivý, bude spokojený.',
  },
  {
    title: 'Ujde',
    reviewResultInStars: 3,
    pros: ['design'],
    cons: ['slabší výdrž', 'hlučnost'],
    content: 'Čekal jsem o něco víc, ale na občasné použití stačí.',
  },
  {
    title: 'Musel jsem vrátit',
    reviewResultInStars: 1.5,
    pros: ['vrácení bez problémů'],
    cons: ['přišlo poškrábané'],
    content: 'Kus, který mi přišel, měl škrábance. Obchod ho bez řečí vyměnil za peníze.',
  },
]

/** Questions with the answers to them. */
export const THREAD_TEXTS: NonEmpty<{ title: string; content: string; replies: string[] }> = [
  {
    title: 'Délka záruky',
    content: 'Dobrý den, je záruka opravdu dva roky i při nákupu na firmu?',
    replies: ['Dobrý den, při nákupu na IČO je záruka jeden rok.', 'Díky, to jsem potřeboval vědět.'],
  },
  {
    title: 'Co je v balení?',
    content: 'Je v krabici i nabíječka, nebo ji musím dokoupit?',
    replies: ['U mě byl jen kabel.'],
  },
  {
    title: 'Zkušenosti po delší době',
    content: 'Má to někdo déle než rok? Jak jste spokojení?',
    replies: ['Rok a půl, všechno v pořádku.', 'Já měnil po roce baterii, jinak spokojenost.'],
  },
  { title: 'Kdy bude skladem?', content: 'Prosím o informaci, kdy čekáte další kusy.', replies: [] },
  {
    title: 'Hlučnost',
    content: 'Vadí vám ten zvuk v noci, nebo si na něj člověk zvykne?',
    replies: ['Zvykne.', 'Já ho na noc vypínám.'],
  },
  {
    title: 'Jaký je rozdíl oproti loňskému modelu?',
    content:
      'V popisu vypadají oba skoro stejně, ale cena se liší o tisícovku. Vyplatí se připlatit, nebo je to jen jiná krabice?',
    replies: ['Nový má delší výdrž a víc konektorů, jinak jsou shodné.'],
  },
  { title: 'Barva', content: 'Je ta modrá spíš do šeda, nebo opravdu modrá jako na fotce?', replies: [] },
  {
    title: 'Návod v češtině',
    content: 'Dá se někde stáhnout český návod?',
    replies: ['Najdete ho na stránkách výrobce v části podpora.', 'Děkuji, našla jsem.'],
  },
  {
    title: 'Dá se opravit mimo záruku?',
    content: 'Po třech letech mi odešel vypínač. Má smysl to nechat opravit?',
    replies: ['Záleží na ceně dílu, zkuste se zeptat v servisu.'],
  },
]

/** What people say to what others have written. */
export const REPLY_TEXTS: NonEmpty<string> = [
  'Přesně tak, mám stejnou zkušenost.',
  'To bych neřekl. U mě to po aktualizaci přestalo zlobit úplně a od té doby jsem o tom nevěděl.',
  'Děkuji za odpověď!',
  'A zkoušel jste to odpojit a znovu zapojit?',
  'Koukněte na https://forum.test/dlouhe-vlakno-o-vsem-co-se-muze-pokazit?strana=12, tam to řešili.',
  'Ne.',
  'Podle mě záleží na tom, k čemu to potřebujete. Na občasné použití doma to bohatě stačí, ale kdo s tím pracuje každý den, měl by sáhnout po vyšším modelu. Já jsem nakonec vrátil a připlatil si.',
  '<b>Pozor</b>, to platí jen pro starší verzi.',
]
