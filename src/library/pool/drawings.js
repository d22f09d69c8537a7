// The fish and the moon: one night in a courtyard, painted with water, in every blue there is; only the fish is red.
import { box, circle, circleOutline, ellipse, fourTones, glow, gradient, group, line, onPaper, path, shape } from "#art";
import { alive, facingLeft, printed, scattered, stars } from "../printing.js";

/**
 * For pupils, closed eyes and the veil. The words are printed in another, light colour, the `ink`
 * given to printed() below, so changing this one leaves the text as it is.
 */
const ink = "#16204A";
const pale = "#EAF4FF";
const silver = "#FFF6D6";
/**
 * For water seen from above, in pool() and in the last opening; `depth` is for the pictures below
 * the surface.
 */
const water = ["#17306E", "#2A5AA0", "#5E9CCB"];
const depth = ["#3F7DB8", "#234C94", "#122A64"];

// A wash: colour that ran a little over its edge.
const wash = (outline, fill, look = {}) => [shape(outline, { fill, opacity: 0.55, blur: 9, ...look }), shape(outline, { fill, ...look })];

/**
 * Drawn around [0, 0] with a radius of 100 and then scaled, so glow and face grow along: a radius
 * of 150 scales by 1.5, and the glow of 330 reaches 495. Left out, `face` is calm; null leaves a
 * bare disc with its spots.
 */
function moon(x, y, radius, { face = "calm", opacity = 1 } = {}) {
  // All three pairs are built, then one is picked by name. Each eye is centred 32 from the middle,
  // so the moods can be swapped without moving mouth or cheeks.
  const eyes = { calm: [-1, 1].map((side) => ellipse(side * 32, -6, 8, 11, { fill: "#5A5A8E" })), asleep: line("M-44 -8q12 12 24 0M20 -8q12 12 24 0", 6, { color: "#5A5A8E" }), glad: line("M-44 -2q12 -16 24 0M20 -2q12 -16 24 0", 6, { color: "#5A5A8E" }) }[face];
  return group([
    glow(0, 0, 330, { color: "#FFF3C8", strength: 0.75 }), circle(0, 0, 104, { fill: silver, opacity: 0.5, blur: 8 }), circle(0, 0, 100, { fill: gradient(["#FFFDF0", "#FFEDB8"]) }),
    [[-50, -46, 16], [58, -30, 12], [40, 56, 18], [-60, 36, 10]].map(([a, b, r]) => circle(a, b, r, { fill: "#F2DDA0", opacity: 0.6 })),
    face && [eyes, line("M-16 24q16 14 32 0", 6, { color: "#5A5A8E" }), ellipse(-56, 20, 15, 9, { fill: "#F7B0A0", opacity: 0.6 }), ellipse(56, 20, 15, 9, { fill: "#F7B0A0", opacity: 0.6 })],
  ], { at: [x, y], scale: radius / 100, opacity });
}

/** The moon in the water: in slices that tremble; 0 is still, 1 is all in pieces. */
function reflected(x, y, radius, trembles, look = {}) {
  // With nine slices, number 4 is the middle one, and the `i - 4` below counts on that. Another
  // number of slices needs another middle there, or the moon drifts up or down as it trembles.
  const slices = 9;
  // The glow lies under the slices and stays whole however much they tremble. `look` comes after
  // `at` and `scale`, so a caller can replace even the slight flattening to 0.86.
  return group([
    glow(0, 0, radius * 2.6, { color: "#FFF3C8", strength: 0.5 }),
    Array.from({ length: slices }, (_, i) => {
      // Slices are counted from the upper edge: with a radius of 90 each is 20 high, and they
      // begin at -90, -70 and so on to 70.
      const top = -radius + (i * 2 * radius) / slices;
      // Even slices go left and odd ones right, by three amounts in turn, so that the edge looks
      // ragged and not like a zigzag. With a radius of 100 and 0.3 of trembling, the first four
      // move by -7.5, 13.5, -19.5 and 7.5.
      const shift = trembles * radius * 0.5 * (i % 2 ? 1 : -1) * (0.5 + (i % 3) * 0.4);
      // Trembling slices are a little lower than their share, which lets water show between them:
      // 17.3 instead of 20 for a radius of 90 at 0.5. Still ones are 0.8 higher, so that they
      // overlap and no seam shows.
      const height = (2 * radius) / slices + (trembles ? -radius * 0.06 * trembles : 0.8);
      // Each slice is the whole disc cut to a band, so the colours run on from one to the next.
      // The band is wider than the disc and trims it above and below only. Slices also spread from
      // the middle: at radius 100 and 0.3, the first moves up by 10.8 and the last down by as
      // much.
      return group(circle(0, 0, radius, { fill: gradient(["#FFFDF0", "#FFE9AE"]) }), { clip: path`M${-radius * 1.2} ${top}H${radius * 1.2}V${top + height}H${-radius * 1.2}Z`, at: [shift, trembles * (i - 4) * radius * 0.09] });
    }),
  ], { at: [x, y], scale: [1, 0.86], ...look });
}

/** The red fish, looking right. */
function fish(x, y, size, { left = false, mood = "calm", turn = 0 } = {}) {
  // These shades are for the body; tail and fins have plain fills. Tail and back fin come before
  // the body, which hides where they join, and the lower fin comes after it. A mood without a case
  // of its own gets the open eye and the smile.
  const red = fourTones("#FF9A78", "#F2553D", "#C92F3F", "#8A1F3C");
  const drawing = group([
    shape("M-76 0C-130 -70 -196 -80 -220 -50C-190 -34 -180 -14 -176 4C-190 20 -196 44 -214 70C-170 84 -120 50 -76 14Z", { fill: gradient(["#FFB59A", "#F2553D"]), opacity: 0.92 }),
    line("M-100 -8Q-150 -40 -200 -46M-96 4H-170M-100 16Q-150 46 -196 62", 4, { color: "#FFD9C4", opacity: 0.8 }),
    shape("M-30 -58C-10 -112 50 -112 66 -60Z", { fill: "#F2553D" }),
    shape("M-90 4C-70 -60 10 -80 74 -58C120 -42 132 -10 126 6C116 44 60 74 0 66C-50 60 -80 34 -90 4Z", { color: red, light: 9 }),
    [[-40, -14], [-10, -26], [20, -14], [-22, 10], [8, 4], [-4, 30]].map(([a, b]) => line(path`M${a - 12} ${b}q12 16 24 0`, 4, { color: "#FFC0A4", opacity: 0.75 })),
    shape("M0 34C-20 66 -50 86 -70 76C-60 52 -40 34 -20 26Z", { fill: "#FF8A66" }),
    mood === "glad" ? line("M66 -14q14 -18 28 0", 7, { color: ink }) : mood === "asleep" ? line("M66 -14q14 14 28 0", 7, { color: ink }) : [circle(80, -14, mood === "scared" ? 20 : 17, { fill: "#FFFFFF" }), circle(84, -13, mood === "scared" ? 8 : 11, { fill: ink }), circle(88, -18, 4, { fill: "#FFFFFF" })],
    mood === "scared" ? ellipse(116, 20, 8, 11, { fill: "#8A1F3C" }) : line("M104 18q10 10 22 2", 6, { color: "#8A1F3C" }),
    ellipse(62, 18, 14, 9, { fill: "#FFC0A4", opacity: 0.8 }),
  ], { turn });
  // Mirrored before it is placed, so x, y and size mean the same both ways. The turn is already in
  // the drawing and is mirrored too: a nose raised to the right becomes one raised as far to the
  // left.
  return left ? group(facingLeft(drawing), { at: [x, y], scale: size }) : group(drawing, { at: [x, y], scale: size });
}

/**
 * [x, y] is the middle of the body, and the feet end 76 × size below it. To seat it on a leaf,
 * take that from the leaf's y: at 630 with size 1.05 the feet reach about 710, on a lily at 700.
 */
function frog(x, y, size, { left = false, mood = "calm", leaps = false } = {}) {
  const green = fourTones("#A8E6B8", "#5DBB94", "#348A84", "#1D5A6A");
  // Legs come first, so that the body covers their upper ends; a leap swaps them for two stretched
  // ones. "glad" closes the eyes, and every other mood leaves them open.
  const drawing = [
    leaps ? [line("M-50 10Q-110 20 -130 70Q-160 80 -180 110", 24, { color: green.base }), line("M50 20Q90 40 120 30L150 44", 20, { color: green.base })] : [ellipse(-66, 40, 40, 30, { color: green, light: 6 }), ellipse(66, 40, 40, 30, { color: green, light: 6 }), ellipse(-50, 66, 30, 10, { fill: green.deep }), ellipse(50, 66, 30, 10, { fill: green.deep })],
    ellipse(0, 16, 78, 56, { color: green, light: 10 }), ellipse(0, 38, 46, 30, { fill: "#E6FAD8", opacity: 0.9 }),
    [-36, 36].map((a) => [circle(a, -40, 26, { color: green, light: 5 }), mood === "glad" ? line(path`M${a - 13} -40q13 -16 26 0`, 6, { color: ink }) : [circle(a, -42, 17, { fill: "#FFFFFF" }), circle(a + 3, -41, 10, { fill: ink }), circle(a + 6, -45, 3.6, { fill: "#FFFFFF" })]]),
    line("M-32 10Q0 32 32 10", 7, { color: green.edge }), ellipse(-46, 8, 11, 7, { fill: "#F7A8A0", opacity: 0.6 }), ellipse(46, 8, 11, 7, { fill: "#F7A8A0", opacity: 0.6 }),
  ];
  // A sitting frog is alike on both sides but for its pupils and glints, which lie a little to the
  // right. They are what turns its gaze when it is mirrored.
  return left ? group(facingLeft(drawing), { at: [x, y], scale: size }) : group(drawing, { at: [x, y], scale: size });
}

/**
 * The leaf is slit from its middle to the right edge. The flower is one petal drawn five times,
 * fanned from -50 to 50 degrees around a point a little left of the slit.
 */
const lily = (x, y, size, flower = false) => group([shape("M0 0L90 -14C96 20 40 40 0 40S-96 24 -96 0S-40 -40 0 -40C40 -40 76 -30 88 -20Z", { fill: gradient(["#7CCBB0", "#2F8088"]) }), line("M0 0H-80M0 0L-50 -26M0 0L-50 26M0 0L30 34", 4, { color: "#BFEBD8", opacity: 0.6 }), flower && [-50, -25, 0, 25, 50].map((turn) => shape("M0 0C18 -20 14 -52 0 -66C-14 -52 -18 -20 0 0Z", { fill: gradient(["#FFFFFF", "#F2B8D0"]), turn, at: [-14, -10] }))], { at: [x, y], scale: size });
/**
 * Each line lies 22 below the last and loses a fifth of `wide` on both sides: for 120 and two
 * lines, they reach 120 and then 96 from the middle. Keep to five, since a sixth would have no
 * width left.
 */
const ripples = (x, y, wide, count, color = pale) => Array.from({ length: count }, (_, i) => line(path`M${x - wide * (1 - i * 0.2)} ${y + i * 22}Q${x} ${y + i * 22 + 16} ${x + wide * (1 - i * 0.2)} ${y + i * 22}`, 5, { color, opacity: 0.5 - i * 0.07 }));
/**
 * Each ring is two half ellipses, about a third as high as wide, as a circle looks on lying water.
 * Width and opacity fall with the place in the list, not with the radius, so give the smallest
 * first. Six is the most: a seventh would have an opacity below 0.
 */
const rings = (x, y, radii) => radii.map((r, i) => line(path`M${x - r} ${y}a${r} ${r * 0.34} 0 1 0 ${r * 2} 0a${r} ${r * 0.34} 0 1 0 ${r * -2} 0Z`, 7 - i, { color: pale, opacity: 0.75 - i * 0.13 }));
/**
 * The glint sits at the upper left and grows with the bubble, while the rim stays 3 wide: a radius
 * of 10 has a glint of 2.
 */
const bubbles = (places) => places.map(([x, y, r]) => [circle(x, y, r, { fill: "#CFE9FF", opacity: 0.3 }), line(circleOutline(x, y, r), 3, { color: pale, opacity: 0.8 }), circle(x - r * 0.3, y - r * 0.35, r * 0.2, { fill: "#FFFFFF" })]);

// The courtyard by night: an arcade, cypresses, and the pool with its eight corners.
function yard(width, { sky = ["#0E1844", "#26408A", "#5A7FC0"], top = 470 } = {}) {
  // The filled outline is closed, but the line over it is left open at the foot, so that no stroke
  // runs along the floor. An arch is always 160 wide: on 1600 the middles stand 192 apart, which
  // leaves 32 between them.
  const arch = (x) => [...wash(path`M${x - 80} ${top}V${top - 150}Q${x - 80} ${top - 236} ${x} ${top - 262}Q${x + 80} ${top - 236} ${x + 80} ${top - 150}V${top}Z`, "#1B2A66"), line(path`M${x - 80} ${top}V${top - 150}Q${x - 80} ${top - 236} ${x} ${top - 262}Q${x + 80} ${top - 236} ${x + 80} ${top - 150}V${top}`, 8, { color: "#7FA3DA", opacity: 0.8 })];
  // `h` is the height above the floor, and the girth stays the same for tall and short. Two of the
  // three stand behind the arcade, which is 290 high, so a tree of 400 shows about its upper 110
  // there.
  const cypress = (x, h) => wash(path`M${x} ${top - h}C${x + 34} ${top - h * 0.6} ${x + 40} ${top - 40} ${x} ${top}C${x - 40} ${top - 40} ${x - 34} ${top - h * 0.6} ${x} ${top - h}Z`, gradient(["#3A6A92", "#1C3A6C"]));
  // From back to front: sky, stars, trees, arcade, floor. All but the sky is measured from `top`,
  // where the floor begins, so a smaller `top` lifts the whole courtyard and makes room for a
  // larger pool.
  return [
    box(-20, -20, width + 40, 940, { fill: gradient(sky) }), stars(width, top - 60, width / 13, silver),
    cypress(width * 0.06, 400), cypress(width * 0.12, 330), cypress(width * 0.95, 380),
    ...wash(path`M-30 ${top - 290}H${width * 0.52}V${top + 20}H-30Z`, gradient(["#4468AE", "#2C4688"])), [0.09, 0.21, 0.33, 0.45].map((part) => arch(width * part)), line(path`M-20 ${top - 286}H${width * 0.52}`, 12, { color: "#8FB0E2" }),
    ...wash(path`M-30 ${top}H${width + 30}V940H-30Z`, gradient(["#6F8FC6", "#3A5A9E"])),
  ];
}

/**
 * x is the middle and y the upper edge; `wide` is half the width, but `tall` the full height.
 * pool(800, 560, 640, 270) reaches from 160 to 1440 and from 560 to 830.
 */
const pool = (x, y, wide, tall) => {
  // Cut off as far sideways as down: 81 for a height of 270, which leaves 108 of straight side
  // between two corners.
  const corner = tall * 0.3;
  // The same basin made larger by `grow` at the sides and below, but by half as much above, so the
  // near rim looks broader than the far one.
  const outline = (grow) => path`M${x - wide - grow + corner} ${y - grow * 0.5}H${x + wide + grow - corner}L${x + wide + grow} ${y + corner}V${y + tall - corner + grow}L${x + wide + grow - corner} ${y + tall + grow}H${x - wide - grow + corner}L${x - wide - grow} ${y + tall - corner + grow}V${y + corner}Z`;
  // Largest first: each smaller basin covers the middle of the one before and leaves a rim, 22 of
  // stone and 12 of blue at the sides.
  return [...wash(outline(34), "#BCD2F0"), shape(outline(12), { fill: "#3F6FB4" }), shape(outline(0), { fill: gradient(water) })];
};

// Below the surface: light falls in from above.
const under = (width) => [box(-20, -20, width + 40, 940, { fill: gradient(depth) }), [0.2, 0.36, 0.5, 0.7, 0.88].map((part, i) => shape(path`M${width * part} -20h${50 + i * 8}l-120 960h-150Z`, { fill: "#BFE0FF", opacity: 0.1, blur: 12 })), scattered(26, 5).map(([a, b, c]) => circle(a * width, b * 900, 3 + c * 7, { fill: pale, opacity: 0.18 })), ...wash(path`M-30 850Q${width * 0.3} 810 ${width * 0.6} 846T${width + 30} 830V940H-30Z`, "#0F2358"), [0.05, 0.12, 0.62, 0.92].map((part, i) => line(path`M${width * part} 880q-30 -70 6 -130t-4 -${100 + i * 24}`, 14, { color: "#3F9AA0", opacity: 0.75 }))];

/**
 * wordsOf() calls this with the box around its lines and draws it beneath them. For words at 1200
 * with the usual size and reach, that box is 636 wide from 882, and the shade 596 wide from 902.
 */
const veil = (x, y, width, height) => box(x + 20, y, width - 40, height, { corner: 60, fill: ink, opacity: 0.38, blur: 24 });

/**
 * The drawings are built before printed() runs, so alive() has noted its things by then. Rows in
 * lines.tsv are matched by number: 1 for the title, 2 to 7 for the openings in this order, 8 for
 * the end. Moving or adding an opening means renumbering them.
 */
const book = printed(import.meta.url, {
  // Used for whole pictures and again for each living thing cut out of them, with the size of its
  // whole picture. Both need the same paper, or a thing would stand out from the place it hops
  // from.
  press: (drawing, size) => onPaper(drawing, size, { grain: 0.75, fine: 0.12 }),
  ink: "#F4F8FF",
  cloth: [fourTones("#CFE6F8", "#9CC6EA", "#6A9ACB", "#3A6296"), [circle(-14, -12, 26, { fill: "#FFF9E4" }), group(fish(0, 0, 0.24), { at: [14, 16] })]],
  title: [
    [under(800), reflected(420, 440, 190, 0.12), alive("effects/bubble", fish(330, 690, 1.35)), bubbles([[540, 640, 16], [570, 580, 10], [550, 540, 7]])],
    { at: [400, 80], size: 76, reach: 660, weight: 800 },
  ],
  spreads: [
    [
      [yard(1600), pool(800, 560, 640, 270), reflected(1010, 690, 108, 0.1), alive("effects/bubble", fish(560, 700, 0.95, { mood: "scared" })), lily(300, 760, 0.9), alive("effects/chime", lily(1310, 650, 0.8, true)), ripples(560, 770, 120, 2)],
      { at: [1200, 80] },
    ],
    [
      [under(1600), reflected(560, 330, 240, 0.3), fish(620, 660, 1.45, { turn: -18 }), bubbles([[840, 560, 18], [870, 500, 12], [850, 450, 8]])],
      { at: [1200, 90] },
    ],
    [
      [under(1600), reflected(640, 420, 230, 0.12), shape("M320 330C420 220 780 200 930 330C960 420 900 520 800 560C680 500 500 520 400 570C330 500 300 420 320 330Z", { fill: gradient(["#8FE0C0", "#3A9A98"]), opacity: 0.93 }), line("M330 350Q620 270 920 350M620 262V520M480 300L420 520M760 296L840 520", 8, { color: "#D5F7E4", opacity: 0.7 }), alive("effects/bubble", fish(1090, 480, 1.35, { left: true, mood: "glad" }))],
      { at: [1200, 90] },
    ],
    [
      [yard(1600, { top: 380 }), pool(800, 450, 720, 400), [[430, 620, 46, 20], [560, 560, -30, 34], [690, 640, 10, 26], [520, 700, 70, 18], [820, 580, -60, 24], [640, 750, 24, 30], [760, 710, -20, 16], [390, 730, 15, 22]].map(([x, y, turn, r]) => ellipse(x, y, r * 1.8, r * 0.6, { fill: silver, turn: turn * 0.3 })), rings(600, 660, [130, 220, 310, 400]), alive("effects/splash", frog(600, 470, 1.35, { leaps: true, mood: "glad" })), [[480, 560], [720, 556], [440, 500], [770, 490], [520, 520], [690, 510]].map(([x, y]) => shape("M0 -20C14 0 14 14 0 14S-14 0 0 -20Z", { fill: pale, at: [x, y] })), alive("effects/bubble", fish(1230, 690, 1.15, { left: true, mood: "scared" }))],
      { at: [1200, 80], behind: veil },
    ],
    [
      [yard(1600, { top: 380 }), pool(800, 450, 720, 400), reflected(560, 650, 128, 0), lily(980, 700, 1.25), alive("effects/boing", frog(980, 630, 1.05, { left: true })), alive("effects/bubble", fish(1230, 770, 0.95, { left: true })), lily(260, 790, 0.9, true)],
      { at: [1200, 80], behind: veil },
    ],
    [
      [yard(1600, { top: 620 }), alive("effects/chime", moon(560, 260, 150, { face: "glad" })), ...wash("M-30 690H1630V940H-30Z", gradient(water)), line("M-30 690H1630", 8, { color: pale, opacity: 0.6 }), fish(640, 690, 1.35, { left: true, mood: "glad", turn: -58 }), shape("M-30 780H1630V940H-30Z", { fill: "#3F74B4", opacity: 0.72 }), rings(660, 780, [130, 210, 290]), reflected(300, 850, 60, 0.2), lily(1290, 790, 1.3), alive("effects/boing", frog(1290, 716, 1.1, { left: true, mood: "glad" }))],
      { at: [1210, 90], behind: veil },
    ],
  ],
  end: [
    [yard(800, { top: 520 }), alive("effects/chime", moon(400, 340, 74, { face: "asleep" })), pool(400, 590, 330, 240), reflected(400, 700, 64, 0), fish(250, 760, 0.62, { mood: "asleep" }), lily(600, 770, 0.8), alive("effects/snore", frog(600, 724, 0.6, { mood: "glad" }))],
    { at: [400, 70], behind: veil },
  ],
  poster: [moon(520, 130, 62, { face: "glad" }), fish(500, 290, 0.9, { left: false })],
});

/**
 * Under their names: "1" to "14" for the pages, one "thing-…" for each living thing that keeps
 * clear of the fold, and cover, icon, banner, lining and table.
 */
export default book.pictures;
export const { texts } = book;
