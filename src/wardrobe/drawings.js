// Zumi's dressing room at home, and the tailor's shop in the bazaar.
//
// In the room, [900, 1010] is where he stands, before the niche with the curtain; the glass of the mirror is 290 × 500
// around [1400, 715]; the jar stands on the stool at [1745, 880].
import {
  archOutline, backdrop, banner, box, boxOutline, circle, colors, contactShadow, copyOf, ellipse, flowerOutline, fourTones, glow, gradient, group, heartOutline, icon, leaves, line, mascot, onHanger, piece, prop, shape, sprite, starOutline, beside, once,
} from "#art";
import { roundGradient } from "../../tools/art/src/colors.js";

/**
 * The six sets here run from the lightest tone to the darkest, so keep that order. A whole set
 * goes in as color; where one flat tone is wanted, it is read by name, as in brass.base or
 * color.deep.
 */
const plum = fourTones("#8C5AA6", "#5E3A80", "#432A64", "#2C1B48");
const rose = fourTones("#FFC4CF", "#F58DA6", "#D9607F", "#9C3B62");
const velvet = fourTones("#FF8A8A", "#D93A55", "#A82248", "#6E1640");
const brass = fourTones("#FFF0A8", "#F2BE4A", "#C98A2C", "#8A5A24");
const brick = fourTones("#F6CE9C", "#DFA26C", "#BC774C", "#7E4C3C");
const teal = fourTones("#8FE6DA", "#3DB5AE", "#238A93", "#195F70");

/**
 * The list is painted from back to front: wall, floor, niche, mirror, stool, and the wardrobe
 * last, down to y = 408. The floor's lines fan out from the middle at x = 960: the one at 150 is
 * shifted by (150 - 960) * 0.16 = -129.6 and ends at 20.4. The carpet's 16 stars stand an eighth
 * of π apart, which makes one full turn; star 4 lies at [900, 1040].
 */
const room = backdrop([
  box(0, 0, 1920, 1080, { fill: gradient(["#FFE0D0", "#FFC9BE", "#F7AFB4"]) }),
  Array.from({ length: 13 * 5 }, (_, i) => {
    // Counts row by row, 13 flowers in each: i = 14 is column 1 of row 1.
    const [column, row] = [i % 13, Math.floor(i / 13)];
    // Odd rows are shifted by 77, about half of the 155 between two flowers, so that they stand in
    // the gaps of the row above. Column 1 of row 1 comes to [252, 552]. The rows run from y = 440,
    // just below the wardrobe, to 888, above the floor at 930.
    return group([shape(flowerOutline(0, 0, 17, 5), { fill: "#FFF4E6", opacity: 0.5 }), circle(0, 0, 5, { fill: "#F58DA6", opacity: 0.6 })], { at: [column * 155 + (row % 2) * 77 + 20, 440 + row * 112] });
  }),
  glow(120, 300, 900, { color: "#FFF6D8", strength: 0.8 }),
  // The floor, with a carpet under his feet.
  box(0, 930, 1920, 150, { fill: gradient(["#C98657", "#A5623F", "#7C4434"]) }),
  box(0, 924, 1920, 12, { color: colors.cream, light: 3 }),
  [150, 520, 890, 1260, 1640].map((x) => line(`M${x} 936L${x + (x - 960) * 0.16} 1080`, 4, { color: "#5E3126", opacity: 0.3 })),
  ellipse(900, 1008, 430, 58, { color: colors.turquoise, light: 5, shadow: 6 }),
  ellipse(900, 1005, 372, 46, { fill: "#FFF3DC" }), ellipse(900, 1005, 344, 41, { color: velvet }),
  Array.from({ length: 16 }, (_, i) => shape(starOutline(0, 0, 13), { fill: "#FFE08A", at: [900 + Math.cos((i * Math.PI) / 8) * 312, 1005 + Math.sin((i * Math.PI) / 8) * 35] })),
  // The fitting room.
  shape(archOutline(640, 450, 520, 520), { color: colors.wood, light: 8 }),
  shape(archOutline(668, 478, 464, 492), { fill: gradient(["#5A4A9C", "#8A70C4", "#B79BDC"]) }),
  [[740, 600], [1056, 570], [1076, 780], [724, 800], [820, 540], [985, 660]].map(([x, y], i) => shape(starOutline(x, y, 11 + (i % 3) * 5), { fill: "#FFF1A8", opacity: 0.7 })),
  glow(900, 760, 360, { color: "#FFF3DA", strength: 0.55 }),
  // A window in the morning, and Zumi's first shoes.
  once(group([
    box(-150, -170, 300, 320, { corner: 34, color: colors.cream, light: 7, shadow: 8 }),
    box(-124, -144, 248, 268, { corner: 18, fill: gradient(["#8FD8F4", "#D8F4E6", "#FFF3C4"]) }),
    group([ellipse(-60, 126, 150, 60, { color: leaves.fresh, light: 5 }), ellipse(90, 130, 120, 46, { color: leaves.lime, light: 5 }), circle(64, -82, 30, { fill: "#FFE27A" })], { clip: boxOutline(-124, -144, 248, 268, 18) }),
    box(-7, -144, 14, 268, { fill: "#FFF5E2" }), box(-124, -14, 248, 14, { fill: "#FFF5E2" }),
  ], { at: [330, 640] })),
  // The mirror's glass.
  ellipse(1400, 975, 190, 24, { fill: "#3B2A5E", opacity: 0.28, blur: 10 }),
  shape("M1300 990L1330 880H1470L1500 990H1462L1446 930H1354L1338 990Z", { color: colors.wood, light: 6 }),
  shape(mirrorGlass(), { fill: gradient(["#E8FAFF", "#B7DDF0", "#9FC4E4"], [0, 0], [0.6, 1]) }),
  group([box(1240, 880, 320, 100, { fill: "#B9775A", opacity: 0.75 })], { clip: mirrorGlass() }),
  // The stool for the jar.
  once(contactShadow(1745, 1012, 120, 18, { opacity: 0.4 })),
  once([[1672, -8], [1818, 8]].map(([x, lean]) => line(`M${x} 896L${x + lean} 1008`, 22, { color: colors.wood.base, light: 5 }))),
  once(box(1686, 942, 118, 15, { color: colors.wood, light: 3 })),
  once(box(1622, 874, 246, 34, { corner: 17, color: rose, light: 7, shadow: 5 })),
  // The wardrobe, wide open above, and its rail.
  beside(box(330, -40, 1650, 448, { color: colors.wood, light: 9, shadow: 14 }), box(330, -40, 1650, 412, { fill: gradient(["#2F2154", "#46327A", "#5D4696"]) })),
  once(box(214, -40, 1760, 448, { corner: 34, color: colors.wood, light: 9, shadow: 14 })),
  once(box(246, -40, 1730, 412, { corner: 20, fill: gradient(["#2F2154", "#46327A", "#5D4696"]) })),
  [[330, 330], [1790, 310], [1020, 336], [640, 90], [1500, 96]].map(([x, y]) => glow(x, y, 220, { color: "#B79BF0", strength: 0.3 })),
  beside(box(330, 356, 1650, 16, { fill: "#8E5436", opacity: 0.8 }), box(330, 82, 1650, 20, { color: brass, light: 5, shadow: 8 })),
  once(box(246, 356, 1730, 16, { fill: "#8E5436", opacity: 0.8 })),
  once(box(236, 82, 1740, 20, { corner: 10, color: brass, light: 5, shadow: 8 })),
  once(line("M240 87H1960", 4, { color: "#FFFBE0", opacity: 0.8 })),
]);

/**
 * Painted from back to front like the room, but here the niche and the carpet are centred on x =
 * 820, not 900. The sixteen scallops of the awning are 120 wide and so fill 1920 exactly; the
 * wooden beam comes after them because it covers their upper edge at y = 360.
 */
const shop = backdrop([
  box(0, 0, 1920, 1080, { fill: gradient(["#F2C48C", "#E2A26A", "#C77F50"]) }),
  Array.from({ length: 19 * 16 }, (_, i) => {
    const [column, row] = [i % 16, Math.floor(i / 16)];
    // A brick of 122 × 45 in a grid of 130 × 52 leaves joints 8 and 7 wide. Odd rows move by 65,
    // half a step, as in a real wall: i = 20 is column 4 of row 1, at x = 525 and y = 55. Even
    // rows begin at -60, so the wall has no gap at the left edge.
    return box(column * 130 - 60 + (row % 2) * 65, row * 52 + 3, 122, 45, { corner: 8, fill: ["#F4CFA0", "#E9B981", "#D99F68"][(column * 7 + row * 3) % 3], opacity: 0.55 });
  }),
  // Arches of the bazaar, light falling in from above, and cloth in rolls.
  [[40, 420], [1460, 420]].map(([x, width]) => [
    shape(archOutline(x, 420, width, 520), { color: teal, light: 10 }),
    shape(archOutline(x + 28, 448, width - 56, 492), { fill: gradient(["#6E4436", "#8E5A44"]) }),
    [580, 700, 820].map((y, row) => [
      box(x + 28, y + 44, width - 56, 16, { color: colors.wood, light: 4 }),
      Array.from({ length: 6 }, (_, i) => {
        // Since 3 and 7 have no common divisor, the six rolls on one shelf get six different
        // colours. At x = 40 the top shelf starts with 40 % 7 = 5, blue, then 43 % 7 = 1, saffron.
        // The 7 is the length of the list: with fewer colours the index could miss, and color.deep
        // below would throw.
        const color = [colors.red, colors.saffron, colors.turquoise, colors.violet, colors.green, colors.blue, rose][(i * 3 + row * 2 + x) % 7];
        // Rolls 52 wide stand 57 apart. With a radius of 26 they reach down to y + 45, so they
        // rest on the board, whose top is at y + 44. Six of them end at x + 377, inside the
        // opening that ends at x + 392 for a width of 420.
        const [cx, cy] = [x + 66 + i * 57, y + 19];
        return [circle(cx, cy, 26, { color, light: 5 }), circle(cx, cy, 13, { fill: color.deep }), circle(cx, cy, 5, { fill: "#FFF3DC" })];
      }),
    ]),
  ]),
  [[300, 40], [960, -60], [1620, 40]].map(([x, y]) => glow(x, y, 620, { color: "#FFF3C4", strength: 0.55 })),
  box(0, 930, 1920, 150, { fill: gradient(["#E8C9A0", "#CFA27A", "#A47658"]) }),
  Array.from({ length: 11 }, (_, i) => line(`M${i * 192} 934L${i * 230 - 190} 1080`, 4, { color: "#7E4C3C", opacity: 0.35 })),
  line("M0 1000H1920", 4, { color: "#7E4C3C", opacity: 0.3 }),
  shape(archOutline(560, 450, 520, 520), { color: teal, light: 8 }),
  shape(archOutline(588, 478, 464, 492), { fill: gradient(["#FFDFA0", "#FBC37C", "#EFA070"]) }),
  Array.from({ length: 24 }, (_, i) => shape(flowerOutline(0, 0, 15, 4), { fill: "#FFF3DC", opacity: 0.5, at: [628 + (i % 6) * 78, 560 + Math.floor(i / 6) * 100] })),
  ellipse(820, 1008, 400, 54, { color: velvet, light: 5, shadow: 6 }), ellipse(820, 1005, 340, 42, { color: colors.saffron }), ellipse(820, 1004, 290, 33, { color: velvet }),
  once(contactShadow(1700, 1014, 150, 18, { opacity: 0.4 })),
  once(box(1578, 922, 244, 92, { corner: 16, color: colors.wood, light: 7 })),
  once([1640, 1700, 1760].map((x) => box(x - 2, 944, 4, 62, { fill: "#8E5436", opacity: 0.5 }))),
  once(box(1562, 910, 276, 30, { corner: 14, color: velvet, light: 6, shadow: 4 })),
  // The awning, and the rope on which the clothes hang.
  box(0, -20, 1920, 392, { fill: gradient(["#1F6E78", "#2C8C90", "#47A8A2"]) }),
  glow(960, 150, 900, { color: "#BFF3E4", strength: 0.35 }),
  line("M-20 92Q480 100 960 92T1940 92", 15, { color: "#E8CFA0", light: 4, shadow: 7 }),
  Array.from({ length: 16 }, (_, i) => shape("M0 0H120V44Q120 92 60 92T0 44Z", { color: i % 2 ? colors.cream : velvet, light: 6, at: [i * 120, 360], shadow: 5 })),
  box(0, 346, 1920, 26, { color: colors.wood, light: 5 }),
]);

/**
 * The glass, the floor reflected in it and the frame in the mirror piece share this one outline,
 * so they stay aligned. It is in the room's coordinates; whoever moves it must also move the
 * piece's rectangle, the shine and the star. It has to stay a function declaration, because the
 * room above calls it while the module is still loading.
 */
function mirrorGlass() {
  return "M1255 620C1255 510 1320 455 1400 455S1545 510 1545 620V900Q1545 940 1505 940H1295Q1255 940 1255 900Z";
}

/** Half a curtain, hanging from its outer edge. */
function curtain(color) {
  // Seven folds, 37 apart, each a light strip and a dark one beside it. They reach down to y =
  // 550, past the straight edge at 548, and are clipped to the outline. The brass rings use the
  // same step of 37, so change both together.
  const folds = Array.from({ length: 7 }, (_, i) => [
    box(i * 37, 10, 20, 540, { fill: color.light, opacity: 0.35, blur: 7 }),
    box(i * 37 + 22, 10, 13, 540, { fill: color.edge, opacity: 0.45, blur: 6 }),
  ]);
  // The hem runs back from right to left in seven scallops: 7 × 37.4 = 261.8, and Z closes the
  // last 0.2. Another number of scallops needs another width, 262 divided by it. Without join(""),
  // the array would be put into the path with commas.
  const outline = `M0 10H262V548${Array.from({ length: 7 }, () => "q-18.7 22 -37.4 0").join("")}Z`;
  return [
    group([shape(outline, { color }), folds], { clip: outline }),
    box(2, 515, 258, 14, { color: brass, light: 3 }),
    Array.from({ length: 7 }, (_, i) => circle(20 + i * 37, 12, 11, { color: brass, light: 4 })),
  ];
}

/**
 * A const, unlike the two functions above, so it must stay before the export, which calls it at
 * once.
 */
const hanging = (outfit, x, y, scale = 0.62) => group(onHanger(outfit), { at: [x, y], scale });

/**
 * The keys name the pictures. Sprites are drawn around [0, 0], so their shapes must stay within
 * half the size on each side: the rod's knobs reach 302 of 310. The mirror piece keeps the room's
 * coordinates instead, to fit over the glass painted there. The curtains' size of 262 is the width
 * of their outline, and 580 leaves space for the hem. Dusk is a twentieth of 1920 × 1080 and has
 * the same proportions.
 */
export default {
  room,
  shop,
  curtain: backdrop(curtain(velvet), { size: [262, 580] }),
  "curtain-shop": backdrop(curtain(colors.turquoise), { size: [262, 580] }),
  rod: sprite(620, 50, [box(-285, -9, 570, 18, { corner: 9, color: brass, light: 5, shadow: 5 }), [-285, 285].map((x) => circle(x, 0, 17, { color: brass, light: 6 }))]),
  mirror: piece([1220, 420, 360, 556], [
    group(line(mirrorGlass(), 34, { color: brass.base, light: 8 }), { shadow: 6 }),
    shape("M1290 600L1350 500L1392 484L1290 700Z M1290 742L1420 478L1440 478L1290 790Z", { fill: "#FFFFFF", opacity: 0.3 }),
    shape(starOutline(1400, 452, 34), { color: colors.saffron, light: 6, shadow: 3 }),
  ]),
  tag: sprite(240, 120, [
    shape("M-92 -42H92Q106 -42 106 -28V28Q106 42 92 42H-92Q-106 42 -106 28V-28Q-106 -42 -92 -42Z", { color: colors.cream, light: 5, shadow: 4 }),
  ]),
  board: sprite(440, 420, [
    box(-196, -130, 392, 300, { corner: 46, color: colors.green, light: 9, shadow: 8 }),
    box(-170, -104, 340, 178, { corner: 30, color: colors.cream, light: { depth: -6, shade: 0.3 } }),
    shape(heartOutline(0, 124, 33), { color: colors.red, light: 5, shadow: 2 }),
  ]),
  badge: sprite(64, 64, circle(0, 0, 25, { color: plum, light: 4, shadow: 2 })),
  "number-sign": sprite(260, 190, [[-70, 70].map((x) => box(x - 4, -92, 8, 50, { fill: brass.deep })), box(-116, -54, 232, 104, { corner: 34, color: plum, light: 7, shadow: 5 }), box(-98, -38, 196, 72, { corner: 24, fill: "#FFF5E2" })]),
  dusk: backdrop(box(0, 0, 96, 54, { fill: roundGradient([[0, "#4A3A80", 0.62], [1, "#241A48", 0.86]], [0.43, 0.55], 0.75) }), { size: [96, 54] }),
  parcel: prop("wrapped-gift", 420),
  key: prop("locked-with-key", 90),
  bazaar: sprite(220, 220, [
    contactShadow(0, 92, 84, 10),
    box(-76, -30, 152, 118, { corner: 12, color: brick, light: 5 }),
    shape(archOutline(-40, 2, 80, 86), { fill: "#5E3A44" }),
    hanging("Orange", 0, 44, 0.2),
    Array.from({ length: 5 }, (_, i) => shape("M0 0H36V26Q36 46 18 46T0 26Z", { color: i % 2 ? colors.cream : colors.red, light: 4, at: [-90 + i * 36, -66] })),
    box(-94, -84, 188, 24, { corner: 10, color: colors.wood, light: 4 }),
  ]),
  closet: sprite(220, 220, [
    contactShadow(0, 90, 80, 10),
    box(-80, -96, 160, 184, { corner: 20, color: colors.wood, light: 7 }),
    box(-60, -74, 120, 140, { corner: 10, fill: "#46327A" }),
    box(-60, -56, 120, 7, { fill: brass.base }),
    hanging("Hero", -24, -4, 0.24), hanging("Orange", 26, -4, 0.24),
  ]),
  "Prow-icon": prop("t-shirt", 150),
  "ShirtShop-icon": prop("sewing-needle", 150),
  "Prow-banner": banner([hanging("Firefighter", 110, 130, 0.62), hanging("Chador", 540, 130, 0.62), mascot(324, 388, 320, { pose: "jumping", outfit: "Dino" })], { behind: copyOf(room, 330, 130, 1150) }),
  "ShirtShop-banner": banner([hanging("Singer", 110, 130, 0.62), hanging("SpaceMan", 540, 130, 0.62), mascot(324, 388, 320, { pose: "waving", outfit: "Shepherd" })], { behind: copyOf(shop, 380, 130, 1150) }),
};
