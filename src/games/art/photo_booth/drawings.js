// The old photographer's salon.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   salon               960, 540
//   canvas             1500, 440     a painted garden that hangs from two hooks
//   camera             1500, 700     with somebody under its cloth; tail behind it
//   curtain, frame-*    760, 470     the mirror: 780 × 780 of the child, and the frame around it
import {
  backdrop,
  banner,
  box,
  circle,
  cloud,
  colors,
  contactShadow,
  copyOf,
  cypress,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  shape,
  sprite,
  star,
} from "#art";

/**
 * These palettes list their tones from lightest to darkest. Fills take the palette whole as their
 * color, while lines are given a single tone of it, such as gold.base or wood.deep.
 */
const sepia = fourTones("#F6E3C3", "#E2C299", "#BE9468", "#805B42");
const peacock = fourTones("#5FC3CF", "#1D8CA0", "#14647F", "#12445E");
const plum = fourTones("#B47BA0", "#7F3F70", "#5B2A55", "#3A1B3C");
const gold = fourTones("#FFE9A8", "#E9BC5A", "#BE8636", "#7E5228");
const wood = fourTones("#C98F62", "#9A6040", "#6F4230", "#452A26");
const velvet = fourTones("#4A4456", "#2F2A3A", "#201C2A", "#14111C");

/**
 * Half the side of the mirror's opening, which is 780 wide. The frames follow this value, but the
 * curtain and the outline below spell out 780 and 390 themselves, so a change here has to be made
 * there too.
 */
const half = 390;
/**
 * Passes on only the number, from 0 to count - 1. Whatever make returns becomes one entry, so a
 * list stays nested, and the drawings below are lists within lists.
 */
const range = (count, make) => Array.from({ length: count }, (_, i) => make(i));

/** Things along the four sides of the mirror: place(x, y, turn of the side, number). */
const ring = (count, make, out = 30) =>
  range(4, (side) => range(count, (i) => {
    // Starts at a corner and stops one step short of the next, which is where the following side
    // starts, so no corner gets two things. With count 9 and out 30 it runs from -420 in steps of
    // 93.3 to about 327; the corner at 420 belongs to the next side.
    const along = -half - out + ((half + out) * 2 * i) / count;
    // Goes round clockwise: the top to the right, the right side down, the bottom to the left, the
    // left side up. For i = 0 and out 30 that gives (-420, -420), (420, -420), (420, 420) and
    // (-420, 420).
    const [x, y] = [[along, -half - out], [half + out, along], [-along, half + out], [-half - out, -along]][side];
    // The number runs on from side to side, and the total, 4 × count, is even. Things that
    // alternate by i % 2 therefore keep alternating past each corner, and the last differs from
    // the first.
    return make(x, y, side * 90, side * count + i);
  }));

/**
 * The inner square is drawn in the opposite direction to the outer one, which leaves it as a hole
 * for the mirror; drawn the same way round, it would be filled. The band grows outward only: wide
 * 40 reaches from 390 to 430. The gold line lies centred on the inner edge and covers 4.5 of it on
 * either side.
 */
const border = (color, wide = 56) => [
  shape(`M${-half - wide} ${-half - wide}H${half + wide}V${half + wide}H${-half - wide}ZM${-half} ${-half}V${half}H${half}V${-half}Z`, { color, light: 10, shadow: 8 }),
  line(`M${-half} ${-half}H${half}V${half}H${-half}Z`, 9, { color: gold.base, light: 3 }),
];

/**
 * Drawn around its own zero, so that the group can tilt fruit and crown together before they stand
 * at x, y.
 */
const pomegranate = (x, y, turn) => group([circle(0, 0, 32, { color: colors.red, light: 8 }), shape("M-12 -28L-17 -48L0 -39L17 -48L12 -28Z", { color: colors.red, light: 3 })], { at: [x, y], turn });
/**
 * The tip points up at -62 and the eye sits near it. The turn has to be that of the side, or the
 * feathers would all point the same way.
 */
const feather = (x, y, turn) =>
  group([shape("M0 50C-38 10 -32 -44 0 -62C32 -44 38 10 0 50Z", { color: colors.green, light: 5 }), ellipse(0, -16, 20, 24, { color: gold, light: 2 }), ellipse(0, -14, 13, 16, { color: peacock, light: 2 }), circle(0, -12, 6, { fill: "#2B1B4E" })], { at: [x, y], turn });
/**
 * Takes no turn: a rose stands upright on every side. The leaves come first, so that the petals
 * cover their inner ends.
 */
const rose = (x, y, i) => [shape("M-40 8Q-58 -18 -30 -24ZM40 8Q58 -18 30 -24Z", { color: colors.green, light: 3, at: [x, y] }), shape(flowerOutline(x, y, 36, 6), { color: i % 2 ? colors.red : fourTones("#FFD0DC", "#F78FB0", "#D85E8C", "#9C3A66"), light: 7 }), shape(flowerOutline(x, y, 18, 5), { color: i % 2 ? colors.red : fourTones("#FFE0E8", "#FBA8C0", "#E07098", "#A84470"), light: 4 })];
/**
 * The size 86 fits the ring it is used in: 10 to a side with out 41 gives steps of 862 / 10 =
 * 86.2, so the tiles lie almost edge to edge. Another count, out or half would open gaps or make
 * them overlap. Odd tiles swap the colors of ground and flower.
 */
const tile = (x, y, i) => [box(x - 43, y - 43, 86, 86, { corner: 4, color: i % 2 ? peacock : colors.cream, light: 4 }), shape(flowerOutline(x, y, 28, 4), { color: i % 2 ? colors.cream : peacock, light: 2 }), circle(x, y, 9, { color: gold })];
/**
 * Reaches 92 to either side of zero, so it can be tilted and scaled about its middle.
 */
const moustache = "M0 6C-20 30 -64 34 -92 -2C-70 8 -56 -2 -48 -12C-34 -28 -10 -22 0 -6C10 -22 34 -28 48 -12C56 -2 70 8 92 -2C64 34 20 30 0 6Z";

/**
 * Each border comes first and its ornaments lie on top. The carpet's lozenges, at 390 + 36, run
 * along the middle of its band of 74, and its fringe, at 390 + 82, crosses the outer edge. The
 * tilts of fruit and stars look random but are worked out from the number, so each drawing comes
 * out the same: fruit 0, 1 and 2 turn by -25, 12 and -1.
 */
const frames = {
  peacock: [border(peacock, 40), ring(9, (x, y, turn) => feather(x, y, turn))],
  roses: [border(gold, 34), ring(9, (x, y, turn, i) => rose(x, y, i))],
  tiles: [border(gold, 78), ring(10, (x, y, turn, i) => tile(x, y, i), 41)],
  carpet: [
    border(colors.red, 74),
    ring(18, (x, y, turn) => line("M-10 0H10", 4, { color: "#F6E7C8", at: [x, y], turn: turn + 90 }), 82),
    ring(12, (x, y, turn, i) => shape("M0 -22L22 0L0 22L-22 0Z", { color: i % 2 ? peacock : gold, light: 3, at: [x, y] }), 36),
  ],
  fruit: [border(wood, 40), ring(8, (x, y, turn, i) => pomegranate(x, y, (i * 37) % 50 - 25), 26)],
  clouds: [border(fourTones("#D8EEFB", "#9CCBEA", "#6FA3CF", "#4C75A4"), 46), ring(5, (x, y) => cloud(x, y, 0.42), 22)],
  stars: [border(fourTones("#5B5CA8", "#343574", "#23245A", "#15163E"), 60), ring(8, (x, y, turn, i) => star(x, y, i % 2 ? 34 : 22, { turn: (i * 31) % 40 - 20 }), 30)],
  moustache: [border(sepia, 60), ring(4, (x, y, turn, i) => shape(moustache, { color: velvet, light: 5, at: [x, y], turn: i % 2 ? 8 : -8, scale: 0.8 }), 28)],
};

/**
 * Later entries of a drawing cover earlier ones. The salon is measured from its upper left corner,
 * the sprites from their own middle. The canvas needs its clip because the hill runs 10 past the
 * cloth on both sides. In the camera, each fold of the bellows is 14 shorter and starts 7 lower
 * than the one before, so all stay centred on y = -10, the height of the lens.
 */
const pictures = {
  salon: backdrop([
    box(0, 0, 1920, 880, { fill: gradient(["#EBD3AC", "#D9B388"]) }),
    range(24, (i) => box(i * 82, 0, 34, 760, { fill: "#C99E70", opacity: 0.28 })),
    range(11, (i) => range(5, (j) => shape(flowerOutline(58 + i * 164 + (j % 2) * 82, 70 + j * 150, 15, 4), { fill: "#A8744E", opacity: 0.35 }))),
    box(-20, 730, 1960, 160, { color: plum, light: 10 }),
    range(9, (i) => box(30 + i * 214, 762, 178, 96, { corner: 8, color: plum, light: -6 })),
    box(-20, 716, 1960, 26, { corner: 10, color: gold, light: 5 }),
    box(-20, 884, 1960, 210, { fill: gradient(["#9A6444", "#75452F"]) }),
    range(11, (i) => line(`M${i * 200 - 30} 1090L${i * 188 + 30} 888`, 4, { color: "#4E2C22", opacity: 0.45 })),
    ellipse(1500, 1010, 400, 56, { color: peacock, light: 6 }),
    ellipse(1500, 1006, 352, 44, { color: gold, opacity: 0.6 }),
    ellipse(1500, 1006, 338, 40, { color: peacock }),
  ]),
  // A painted garden.
  canvas: sprite(760, 690, [
    line("M-300 -320V-270M300 -320V-270", 8, { color: gold.deep }),
    box(-350, -280, 700, 590, { corner: 6, fill: gradient(["#F5C98B", "#F7E1B4", "#B9D6C3"]), shadow: 12 }),
    group([
      hill([60, 20, 70, 30, 80], 310, { left: -360, right: 360, color: fourTones("#A9CDA0", "#7DAE8C", "#5E8E84", "#466C74") }),
      cypress(-230, 220, 1.1),
      cypress(240, 210, 1),
      box(-130, 40, 26, 190, { corner: 6, color: colors.cream, light: 6 }),
      box(104, 40, 26, 190, { corner: 6, color: colors.cream, light: 6 }),
      shape("M-150 44C-150 -80 150 -80 150 44H118C118 -40 -118 -40 -118 44Z", { color: colors.cream, light: 7 }),
      ellipse(0, 250, 210, 34, { color: peacock, light: -4 }),
    ], { clip: "M-350 -280H350V310H-350Z" }),
    box(-366, -296, 732, 30, { corner: 14, color: wood, light: 6 }),
    box(-366, 296, 732, 30, { corner: 14, color: wood, light: 6 }),
  ]),
  camera: sprite(540, 740, [
    contactShadow(10, 330, 190, 18),
    [[-30, 120, -150, 336], [30, 120, 150, 336], [0, 120, 10, 346]].map(([x, y, toX, toY]) => line(`M${x} ${y}L${toX} ${toY}`, 20, { color: wood.base, light: 5 })),
    shape("M-60 -120C40 -170 170 -140 200 -60C224 20 214 130 196 206C150 190 60 214 10 190C-20 120 -60 60 -60 -120Z", { color: velvet, light: 12 }),
    line("M60 -120C90 -20 84 90 70 190M130 -120C160 -20 160 90 140 196", 7, { color: velvet.light, opacity: 0.6 }),
    box(-120, -110, 150, 200, { corner: 10, color: wood, light: 10 }),
    range(4, (i) => box(-154 - i * 10, -92 + i * 7, 18, 164 - i * 14, { corner: 6, color: plum, light: 4 })),
    box(-214, -70, 34, 120, { corner: 8, color: wood, light: 6 }),
    circle(-210, -10, 44, { color: gold, light: 7 }),
    circle(-212, -10, 30, { fill: "#1C2B4A", light: { depth: -6 } }),
    circle(-222, -20, 8, { fill: "#FFFFFF", opacity: 0.85 }),
  ]),
  tail: sprite(190, 130, [line("M-70 34C-20 44 20 20 50 -24", 34, { color: "#F0AF6A", light: 8 }), line("M38 -8Q48 -18 54 -34", 33, { color: "#4A2E2E" })]),
  ball: sprite(230, 290, [line("M-10 -120C-40 -70 40 -60 6 -16", 12, { color: velvet.base, light: 3 }), ellipse(0, 46, 78, 66, { color: colors.red, light: 12, shadow: 8 }), ellipse(-24, 18, 24, 12, { fill: "#FFFFFF", opacity: 0.5, turn: -24 })]),
  curtain: sprite(780, 780, [box(-390, -390, 780, 780, { fill: gradient(["#8A4478", "#5B2A55"]) }), range(13, (i) => box(-390 + i * 60, -390, 26, 780, { fill: i % 2 ? "#3F1C40" : "#B47BA0", opacity: 0.4, blur: 7 })), box(-390, 320, 780, 34, { color: gold, light: 4 })], { bleeds: true, scale: 0.5 }),
  outline: sprite(780, 780, [line("M-250 400C-250 250 -170 190 -90 170C-170 110 -180 -20 -150 -100C-110 -210 110 -210 150 -100C180 -20 170 110 90 170C170 190 250 250 250 400", 26, { color: "#FFF2A8", blur: 9 }), line("M-250 400C-250 250 -170 190 -90 170C-170 110 -180 -20 -150 -100C-110 -210 110 -210 150 -100C180 -20 170 110 90 170C170 190 250 250 250 400", 8, { color: "#FFFFFF" })], { bleeds: true, scale: 0.5 }),
  card: sprite(230, 250, box(-104, -112, 208, 222, { corner: 6, color: colors.cream, light: 4, shadow: 8 })),
  panel: sprite(530, 1180, [[-206, 206].map((x) => [contactShadow(x, 560, 40, 9), box(x - 15, 270, 30, 284, { corner: 8, color: wood, light: 6 }), circle(x, 548, 22, { color: gold, light: 5 })]), box(-236, -296, 472, 592, { corner: 16, color: wood, light: 12, shadow: 14 }), box(-208, -268, 416, 416, { fill: "#2B1B2E" }), [-120, 0, 120].map((x) => shape(flowerOutline(x, 220, 34, 6), { color: gold, light: 5 }))]),
  door: sprite(270, 520, [box(-112, -236, 224, 472, { corner: 12, color: gold, light: 6 }), box(-96, -220, 192, 456, { corner: 8, color: peacock, light: 9 }), [-190, 30].map((y) => box(-66, y, 132, 176, { corner: 8, color: peacock, light: -6 })), circle(66, 8, 13, { color: gold, light: 4 })]),
  gramophone: sprite(290, 330, [
    contactShadow(6, 132, 108, 15),
    box(-92, 40, 184, 92, { corner: 10, color: wood, light: 9 }),
    ellipse(0, 38, 70, 16, { fill: "#241C2E", light: 2 }),
    line("M58 30C80 -20 40 -30 30 -50", 15, { color: gold.deep, light: 4 }),
    shape("M40 -34C10 -50 -60 -66 -110 -40C-140 -90 -90 -150 -20 -144C20 -140 60 -90 52 -34Z", { color: gold, light: 12 }),
    ellipse(-62, -92, 34, 64, { fill: "#8A5628", turn: 40 }),
  ]),
  frames: sprite(110, 110, [line("M-34 -26H22V30H-34Z", 9, { color: "#FFFFFF" }), line("M-20 -12V-38H36V16H24", 9, { color: gold.light })]),
  moth: sprite(230, 170, [[-1, 1].map((side) => [shape(`M0 -10C${side * 40} -80 ${side * 110} -70 ${side * 100} -10C${side * 90} 20 ${side * 40} 20 0 10Z`, { color: sepia, light: 6 }), shape(`M0 6C${side * 40} 10 ${side * 80} 40 ${side * 50} 66C${side * 20} 70 0 40 0 20Z`, { color: sepia, light: 5 }), circle(side * 64, -26, 12, { color: plum })]), ellipse(0, 4, 12, 38, { color: wood, light: 4 }), line("M-4 -30Q-16 -54 -30 -56M4 -30Q16 -54 30 -56", 4, { color: wood.deep })]),
};

// The prefix keeps these apart from the small picture that is itself called frames.
for (const [name, drawing] of Object.entries(frames)) {
  // One size for every frame keeps their openings in the same place. It leaves 505 from the middle
  // to the edge; feather tips and carpet fringe reach 482, so a wider ornament needs a larger
  // sprite.
  pictures[`frame-${name}`] = sprite(1010, 1010, drawing, { scale: 0.6 });
}

pictures.icon = sprite(150, 150, icon("camera", 0, 0, 134));
// Has to come after the list is complete, since it copies canvas, camera and salon out of it;
// inside the list itself, pictures could not be read yet.
pictures.banner = banner(
  [
    copyOf(pictures.canvas, 450, 150, 330),
    copyOf(pictures.camera, 190, 210, 220),
    mascot(470, 388, 270, { outfit: "Gentelman", pose: "waving" }),
  ],
  { behind: copyOf(pictures.salon, 330, 148, 900) },
);

export default pictures;
