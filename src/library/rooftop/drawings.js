// The cat on the bazaar's roof: dusk over domes without end, and out of every skylight a golden beam.
import { box, boxOutline, circle, circleOutline, ellipse, fourTones, glow, gradient, group, line, onPaper, path, shape } from "#art";
import { doll } from "../dolls.js";
import { alive, facingLeft, printed, stars } from "../printing.js";

/**
 * Plum draws the lines between bricks and the face on the cover's cloth; `deep` is darker and
 * makes shadows, unlit skylights and the shade behind words.
 */
const plum = "#3B2352";
const deep = "#251540";
/**
 * The domes take all four shades; the roof and the rim of the peephole pick single ones by name,
 * so this has to stay a set of tones and not one colour.
 */
const brick = fourTones("#E79A72", "#B9624F", "#84405A", "#4F2A52");
/**
 * Used see-through in the domes' beams and solid in stars and rugs, so a change here shows all
 * through the book.
 */
const gold = "#FFC65A";
/**
 * The cat's fur, and also the colour of a pot that is given none.
 */
const saffron = fourTones("#FFD98A", "#F7A93B", "#DD7A2A", "#8A4630");
/**
 * The same man in the shop and on the last page, so he is described once. His hat is measured in
 * `r` alone and fits whatever size it gets: for 50 it reaches 43 to each side and 45 up.
 */
const seller = { tall: 1.5, wears: "#2F8F8C", skirt: false, legs: "#3B2F55", shoes: "#5A2F35", beard: "#E9E2EE", hair: "#E9E2EE", style: "wreath", skin: "#E3A877", hat: (r, form) => form(path`M${-r * 0.86} 4Q${-r * 0.8} ${-r * 0.9} 0 ${-r * 0.9}T${r * 0.86} 4Z`, "#F3E5D0") };
const smith = { tall: 1.5, wears: "#8C4A3C", skirt: false, legs: "#3B2F55", shoes: "#3B2338", hair: "#2F2230", beard: "#2F2230", skin: "#D99A6B" };

/**
 * The title page and the first opening share this sky, so the story starts in the light of its
 * cover. `night` is kept for the end.
 */
const dusk = ["#2B1B52", "#6E3A78", "#D8647A", "#F9B46A"];
const night = ["#120E33", "#2A2260", "#4F3C86"];

/** Saffron, looking right. mood: calm, glad, asleep, sneeze, scared; its tail curls up. */
function cat(x, y, size, mood = "calm", { left = false, sits = true, turn = 0, paws } = {}) {
  // Every mood has to have its eyes here, as there is nothing to fall back on. The calm pupils lie
  // 3 to the right, which gives the cat its direction; the scared ones are small and centred in
  // larger whites.
  const eyes = {
    calm: [-1, 1].map((side) => [ellipse(side * 26, 0, 13, 16, { fill: "#FFF6D8" }), ellipse(side * 26 + 3, 1, 7, 13, { fill: "#33203F" }), circle(side * 26 + 5, -5, 3, { fill: "#FFFFFF" })]),
    scared: [-1, 1].map((side) => [circle(side * 26, -2, 19, { fill: "#FFF6D8" }), circle(side * 26, -2, 8, { fill: "#33203F" })]),
    glad: line("M-40 4q14 -20 28 0M12 4q14 -20 28 0", 7, { color: "#5A2A2A" }),
    asleep: line("M-40 -2q14 14 28 0M12 -2q14 14 28 0", 6, { color: "#5A2A2A" }),
    sneeze: line("M-42 -10l24 10l-24 10M42 -10l-24 10l24 10", 7, { color: "#5A2A2A" }),
  }[mood];
  // Three moods have a mouth of their own. The others, calm and asleep, find nothing in the list
  // and get the small double curve after `??`.
  const mouth = { sneeze: ellipse(0, 44, 20, 17, { fill: "#8A2F45" }), scared: ellipse(0, 40, 10, 12, { fill: "#8A2F45" }), glad: shape("M-18 30Q0 38 18 30Q14 54 0 54T-18 30Z", { fill: "#8A2F45" }) }[mood] ?? line("M-14 30q7 10 14 0q7 10 14 0", 5, { color: "#5A2A2A" });
  // For the parts that are outlines; ellipses and the tail take the same saffron directly, so a
  // new colour for the cat belongs in `saffron` and not here.
  const fur = (outline, light = 5) => shape(outline, { color: saffron, light });
  // Drawn around its own middle, ears first so that the skull covers their roots. It is set 196 up
  // for a sitting cat: the chin then ends at -132, and the body, which begins at -152, runs 20
  // under it.
  const head = group([
    fur("M-66 -30L-70 -98L-16 -62Z"), fur("M66 -30L70 -98L16 -62Z"), shape("M-58 -46L-60 -80L-32 -60Z", { fill: "#F7A0A0" }), shape("M58 -46L60 -80L32 -60Z", { fill: "#F7A0A0" }),
    ellipse(0, 0, 78, 64, { color: saffron, light: 8 }),
    line("M0 -62V-34M-20 -58L-14 -36M20 -58L14 -36", 9, { color: saffron.deep }),
    ellipse(0, 30, 36, 24, { fill: "#FFF3DC" }), shape("M-9 12H9L0 22Z", { fill: "#D9536B" }),
    eyes, mouth, line("M-52 22L-98 12M-52 32L-98 36M52 22L98 12M52 32L98 36", 3.5, { color: "#FFFFFF" }),
  ], { at: [0, -196] });
  // Sitting, the paws rest at about y = 0, so [x, y] is the place it sits on. Otherwise the body
  // is stretched out in the air, and `paws` can replace its four legs with other paths; a sitting
  // cat ignores them.
  const body = sits
    ? [line("M60 -20C150 -10 170 -90 130 -130C104 -152 84 -126 104 -108", 30, { color: saffron.base }), fur("M-58 0C-80 -70 -50 -150 0 -152S80 -70 58 0Z", 9), ellipse(0, -60, 28, 56, { fill: "#FFF3DC", opacity: 0.9 }), [-26, 26].map((a) => ellipse(a, -8, 24, 15, { color: saffron, light: 4 }))]
    : [line("M70 -70C140 -110 150 -170 110 -200", 28, { color: saffron.base }), fur("M-70 -60C-70 -120 70 -120 78 -60C78 -20 -70 -20 -70 -60Z", 8), (paws ?? ["M-46 -50L-110 -20", "M-20 -40L-70 20", "M40 -40L80 20", "M60 -50L130 -20"]).map((way) => line(way, 27, { color: saffron.base }))];
  // The shadow belongs to a sitting cat, as one in the air has no ground under it. There the head
  // also moves from [0, -196] to [-56, -126], to the end of the body away from the tail. `turn`
  // turns all of it together.
  const whole = group([sits && ellipse(10, 2, 96, 12, { fill: deep, opacity: 0.35 }), body, sits ? head : group(head, { at: [-56, 70] })], { turn });
  // Mirroring comes before placing, so x and y stay the spot it sits on. The tail changes sides,
  // and the calm eyes look the other way.
  return left ? group(facingLeft(whole), { at: [x, y], scale: size }) : group(whole, { at: [x, y], scale: size });
}

/**
 * The spots are given in parts of the radius, so they keep their places at any size: for 90, the
 * first lies 27 left and 18 up, with a radius of 18.
 */
const moon = (x, y, r) => [glow(x, y, r * 4, { color: "#FFE9B0", strength: 0.7 }), circle(x, y, r, { fill: "#FFF3CF" }), [[-0.3, -0.2, 0.2], [0.3, 0.3, 0.16], [0.2, -0.4, 0.1]].map(([a, b, c]) => circle(x + a * r, y + b * r, c * r, { fill: "#F1DCA6" }))];

// A dome of bricks; light comes out of its eye.
function dome(x, ground, r, lit = true) {
  // The beam comes first, so that the dome covers its foot, and the eye comes last, on top of the
  // bricks. Rows of bricks get narrower as on a circle: for a radius of 100, the uppermost starts
  // 73 up and 61 from the middle. The domes the cat sits on are unlit, as a beam would rise behind
  // it; their tops are 0.96 × r above the ground, 690 for a radius of 250 at 930.
  return [
    lit && shape(path`M${x - r * 0.14} ${ground - r * 0.92}L${x - r * 0.62} ${ground - r * 2.5}H${x + r * 0.62}L${x + r * 0.14} ${ground - r * 0.92}Z`, { fill: gradient([[0, gold, 0], [1, gold, 0.75]]) }),
    shape(path`M${x - r} ${ground}C${x - r} ${ground - r * 0.7} ${x - r * 0.5} ${ground - r * 0.96} ${x} ${ground - r * 0.96}S${x + r} ${ground - r * 0.7} ${x + r} ${ground}Z`, { color: brick, light: { depth: r * 0.09, tint: deep, shade: 0.5 } }),
    [0.3, 0.55, 0.78].map((part) => line(path`M${x - r * Math.sqrt(1 - part * part) * 0.98} ${ground - r * part * 0.94}Q${x} ${ground - r * part * 0.94 + r * 0.12} ${x + r * Math.sqrt(1 - part * part) * 0.98} ${ground - r * part * 0.94}`, 3, { color: plum, opacity: 0.35 })),
    ellipse(x, ground - r * 0.93, r * 0.2, r * 0.07, { fill: lit ? "#FFE9A8" : deep }), line(path`M${x - r * 0.2} ${ground - r * 0.93}a${r * 0.2} ${r * 0.07} 0 1 0 ${r * 0.4} 0a${r * 0.2} ${r * 0.07} 0 1 0 ${r * -0.4} 0Z`, 5, { color: brick.light }),
  ];
}

/**
 * Reaches 20 past the picture on all four sides, so no bare edge shows.
 */
const sky = (width, tones) => box(-20, -20, width + 40, 940, { fill: gradient(tones) });
/**
 * `top` is the height at both ends. The curve rises by half the 26 of its bending point, so a roof
 * at 620 is at 607 in the middle. It fills everything below, so what stands behind it has to be
 * drawn before it.
 */
const roof = (width, top) => shape(path`M-30 ${top}Q${width * 0.5} ${top - 26} ${width + 30} ${top}V940H-30Z`, { fill: gradient([brick.base, brick.edge]) });
/**
 * Stands on [x, ground] and is drawn upwards. The blue dome comes last, in front of its two
 * towers, and the whole is slightly see-through, so the sky tints it like something far off.
 */
const minarets = (x, ground, size) => group([[-90, 90].map((a) => [box(a - 13, -300, 26, 300, { fill: "#4B2B66" }), box(a - 20, -250, 40, 12, { fill: "#6E4482" }), shape("M-15 -300Q0 -346 15 -300Z", { fill: "#2F7F96", at: [a, 0] })]), shape("M-70 0V-90C-80 -150 -30 -180 0 -210C30 -180 80 -150 70 -90V0Z", { fill: "#2F7F96" })], { at: [x, ground], scale: size, opacity: 0.9 });

// What is seen through a hole in the roof: a warm round picture in the dark.
const peep = (x, y, r, content) => [
  box(-20, -20, 1640, 940, { fill: gradient([plum, deep]) }),
  Array.from({ length: 9 }, (_, i) => Array.from({ length: 15 }, (_, j) => box(j * 118 - (i % 2) * 59, i * 104, 112, 98, { corner: 8, fill: "#6B3A5E", opacity: 0.35 }))),
  glow(x, y, r * 1.5, { color: gold, strength: 0.9 }), circle(x, y, r + 26, { fill: brick.base }), circle(x, y, r + 8, { fill: brick.light }),
  group(content, { clip: circleOutline(x, y, r) }),
];

/**
 * [x, y] lies in the glass, not at the hook: the cord begins 200 × size higher. At 260 with size
 * 1.1 that is y = 40, still inside the picture.
 */
const lantern = (x, y, size) => group([line("M0 -200V-60", 4, { color: "#4A2A30" }), glow(0, 0, 130, { color: "#FFD98A", strength: 0.8 }), shape("M-30 -40H30L40 30L0 60L-40 30Z", { fill: "#FFD98A" }), line("M-30 -40H30L40 30L0 60L-40 30ZM0 -40V60", 5, { color: "#8A4630" })], { at: [x, y], scale: size });
/**
 * [x, y] is the middle of the opening, and the belly hangs 96 × size below it. The dark opening is
 * drawn first, and the front wall covers its lower half. `color` has to be a set of tones, as the
 * handles take their `deep`.
 */
const pot = (x, y, size, color = saffron) => group([ellipse(0, 0, 70, 24, { fill: "#5A2A22" }), shape("M-78 0Q-84 90 0 96T78 0Q0 30 -78 0Z", { color, light: 8 }), line("M-78 4q-34 10 -30 40M78 4q34 10 30 40", 9, { color: color.deep })], { at: [x, y], scale: size });
/**
 * [x, y] is the middle of the basket's rim, with the spice 92 × size above and the basket 74 ×
 * size below. The basket comes second and hides the heap's lower edge. `color` is a plain list of
 * four colours, unlike the set of tones a pot takes.
 */
const heap = (x, y, size, color) => group([shape("M-80 10C-60 -30 -24 -86 0 -92S60 -30 80 10Z", { color: fourTones(color[0], color[1], color[2], color[3]), light: 8 }), shape("M-92 0H92L74 74H-74Z", { fill: gradient(["#B98A5E", "#7A5238"]) }), line("M-92 6H92", 9, { color: "#D9B080" })], { at: [x, y], scale: size });
/**
 * Each is the rug, its diamonds and the dot in each diamond.
 */
const rugs = [["#C7384A", gold, "#26417F"], ["#2B6E8A", "#F3E5D0", "#C7384A"], ["#7A2F5E", gold, "#F3E5D0"], ["#D98A2E", "#7A2338", "#F3E5D0"]];
/**
 * x is the middle and y the upper edge of a roll 66 high. The colours repeat after four, so the
 * fifth roll looks like the first. Diamonds start 60 from the left end and follow every 70: a roll
 * of 820 has eleven, the last one 60 from the right end.
 */
const rolled = (x, y, width, i) => { const [a, b, c] = rugs[i % 4]; return [box(x - width / 2, y, width, 66, { corner: 30, color: a, light: 8 }), Array.from({ length: Math.floor(width / 70) }, (_, k) => [shape("M0 -20L18 0L0 20L-18 0Z", { fill: b, at: [x - width / 2 + 60 + k * 70, y + 33] }), circle(x - width / 2 + 60 + k * 70, y + 33, 6, { fill: c })])]; };
/**
 * Five rolls, from 820 wide at the bottom to 300 at the top. Each lies 62 above the last but is 66
 * high, so they overlap by 4 and no gap shows. The top is 318 × size above the ground: with 1.25
 * at 880 that is about 482, where the frightened cat lands at 500.
 */
const mountain = (x, ground, size) => group([[0, 1, 2, 3, 4].map((row) => rolled(0, -70 - row * 62, 820 - row * 130, row))], { at: [x, ground], scale: size });
/**
 * One arch for every 400 of width, rounded up so that no wall stays bare: four on 1600, each 360
 * wide with 40 between them. The line around an arch is left open at its foot, while the filled
 * shape is closed.
 */
const shop = (width) => [box(-20, -20, width + 40, 940, { fill: gradient(["#6B2F4E", "#B9624F"]) }), Array.from({ length: Math.ceil(width / 400) }, (_, i) => [shape(path`M${i * 400 + 20} 640V260Q${i * 400 + 20} 90 ${i * 400 + 200} 60Q${i * 400 + 380} 90 ${i * 400 + 380} 260V640Z`, { fill: "#4A2244", opacity: 0.6 }), line(path`M${i * 400 + 20} 640V260Q${i * 400 + 20} 90 ${i * 400 + 200} 60Q${i * 400 + 380} 90 ${i * 400 + 380} 260V640`, 12, { color: "#E79A72", opacity: 0.7 })]), box(-20, 700, width + 40, 240, { fill: gradient(["#9A5A4A", "#5F3148"]) })];
// Words on a dark picture stand in a soft shade of their own.
const veil = (x, y, width, height) => box(x + 20, y, width - 40, height, { corner: 90, fill: deep, opacity: 0.4, blur: 40 });
/**
 * Light falling in from above: 140 wide at the upper edge and 660 wide at `y`, where it ends. Its
 * colour stops run from strong to clear, the other way round from the beams that rise out of the
 * domes.
 */
const beam = (x, y) => shape(path`M${x - 70} -20H${x + 70}L${x + 330} ${y}H${x - 330}Z`, { fill: gradient([[0, "#FFE9B0", 0.65], [1, "#FFE9B0", 0]]) });

/**
 * Something alive inside a peephole is cut out by itself, without the round edge that clips the
 * rest, so it has to lie wholly within the circle. The small pot does: its outer handle is about
 * 344 from the middle of a hole of 370.
 */
const book = printed(import.meta.url, {
  // The title's drawing goes through here more than once, for its page and for the cover, so the
  // result must depend on drawing and size alone.
  press: (drawing, size) => onPaper(drawing, size, { grain: 0.4, fine: 0.7 }),
  ink: "#FFF0CC",
  cloth: [fourTones("#9A6AC0", "#6B3F8E", "#4A2A6C", "#2B1748"), [shape("M-30 -8L-34 -42L-8 -26H8L34 -42L30 -8Q40 30 0 34T-30 -8Z", { fill: gold }), circle(-12, -2, 5, { fill: plum }), circle(12, -2, 5, { fill: plum }), line("M-6 12q3 5 6 0q3 5 6 0", 3, { color: plum })]],
  title: [
    [sky(800, dusk), stars(800, 300, 60, gold), moon(620, 330, 56), minarets(170, 640, 0.9), dome(640, 700, 130), dome(130, 740, 120), roof(800, 720), dome(390, 930, 250, false), alive("animals/cat", cat(390, 700, 1.35, "calm"))],
    { at: [400, 70], size: 70, reach: 660, weight: 800 },
  ],
  spreads: [
    [
      [sky(1600, dusk), stars(1600, 340, 80, gold), minarets(1260, 590, 0.74), [[130, 620, 110], [420, 600, 140], [760, 620, 120], [1060, 610, 130], [1440, 630, 140]].map(([x, y, r]) => dome(x, y, r)), roof(1600, 620), [[60, 930, 200], [950, 940, 220], [1400, 934, 200]].map(([x, y, r]) => dome(x, y, r)), dome(470, 936, 240, false), alive("animals/cat", cat(470, 716, 1.1, "calm"))],
      { at: [1190, 80] },
    ],
    [
      [peep(560, 460, 370, [box(100, 60, 940, 800, { fill: gradient(["#FFD58A", "#D9793A"]) }), box(100, 660, 940, 200, { fill: "#8A4A3C" }), doll(430, 770, 1.55, smith, { mood: "smile", hands: [[-50, -110], [130, -200]], look: [5, 4] }), line("M640 430L590 500", 14, { color: "#6B3F3A" }), box(606, 400, 70, 40, { corner: 8, fill: "#8E93AC", turn: 36 }), pot(700, 620, 1.25), [[800, 520], [840, 600], [640, 540]].map(([x, y]) => line(path`M${x} ${y}l22 -18M${x + 6} ${y + 20}h28`, 7, { color: "#FFFFFF" })), alive("effects/bell", pot(300, 300, 0.5)), pot(760, 290, 0.5)]), alive("animals/cat", cat(1270, 850, 1.5, "calm", { left: true }))],
      { at: [1200, 80] },
    ],
    [
      [peep(560, 460, 370, [box(100, 60, 940, 800, { fill: gradient(["#F7C27A", "#C7603F"]) }), heap(350, 500, 1.25, ["#FFD98A", "#F2A92E", "#D07A22", "#8A4630"]), heap(600, 470, 1.25, ["#F08A72", "#C7384A", "#922742", "#5F1A34"]), heap(800, 560, 1.2, ["#E0B08A", "#A8623C", "#7A4028", "#4A2A22"]), alive("effects/pop", heap(530, 655, 1.3, ["#CBE08A", "#8FB04E", "#5F8440", "#3A5A34"])), [[420, 320], [600, 260], [740, 340]].map(([x, y]) => line(path`M${x} ${y}q-26 -30 0 -60t0 -60`, 9, { color: "#FFF3DC", opacity: 0.7 }))]), alive("effects/pop", cat(1270, 850, 1.5, "sneeze", { left: true })), [[1010, 520], [980, 580], [1020, 640], [940, 540], [950, 630]].map(([x, y], i) => circle(x, y, 9 + (i % 3) * 5, { fill: "#F08A72" }))],
      { at: [1200, 80] },
    ],
    [
      [sky(1600, ["#4A2244", "#8A4052", "#D9795A"]), beam(520, 900), Array.from({ length: 7 }, (_, i) => line(path`M${250 + i * 90} ${60 + (i % 3) * 70}v${120 + (i % 2) * 90}`, 8, { color: "#FFF3DC", opacity: 0.5 })), lantern(140, 260, 1.1), lantern(900, 330, 0.9), lantern(1450, 380, 1), cat(560, 560, 1.9, "scared", { sits: false, turn: -16 }), [[160, 640], [930, 700], [330, 800]].map(([x, y], i) => pot(x, y, 0.6 - i * 0.08))],
      { at: [1190, 80] },
    ],
    [
      [shop(1600), beam(560, 820), mountain(560, 880, 1.25), alive("animals/cat", cat(560, 500, 1.35, "scared", { left: true })), [[330, 470], [790, 480], [400, 390], [730, 400]].map(([x, y], i) => ellipse(x, y, 34 + (i % 2) * 10, 22, { fill: "#FFF3DC", opacity: 0.6 })), lantern(1500, 420, 0.9), mountain(1420, 900, 0.5)],
      { at: [1190, 80], behind: veil },
    ],
    [
      [shop(1600), lantern(800, 250, 1), mountain(1330, 860, 0.72), doll(480, 870, 2.1, seller, { mood: "laugh", hands: [[-70, -130], [130, -110]], look: [6, 4] }), alive("animals/cat", cat(1030, 870, 1.35, "glad")), ellipse(700, 860, 84, 18, { fill: "#2B6E8A" }), ellipse(700, 852, 66, 11, { fill: "#FFFFFF" })],
      { at: [1200, 80], behind: veil },
    ],
  ],
  end: [
    [sky(800, night), stars(800, 480, 90, gold), moon(580, 360, 90), roof(800, 700), dome(150, 760, 120), dome(700, 780, 110), doll(300, 850, 1.35, seller, { mood: "smile", hands: [[-50, -130], [60, -120]], look: [5, -6] }), alive("animals/cat", cat(520, 850, 1.05, "glad"))],
    { at: [400, 80] },
  ],
  poster: [cat(490, 380, 1.15, "glad")],
});

/**
 * The pictures are made once, while this module loads; whoever imports it gets them finished.
 */
export default book.pictures;
/**
 * Holds things.tsv, the list of where each living thing sits and how it sounds. It is worked out
 * from the drawings above, so moving one of them moves its row too.
 */
export const { texts } = book;
