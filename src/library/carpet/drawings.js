// The lost knot: everything is woven, with straight edges and bright wool, as the nomads make their carpets.
import { box, boxOutline, circle, ellipse, fourTones, group, line, path, shape, upon } from "#art";
import { doll } from "../dolls.js";
import { alive, printed, scattered } from "../printing.js";

const madder = "#B3263A";
const navy = "#22315F";
const ivory = "#F6E7C8";
const ochre = "#E2A033";
const green = "#3F8A68";
/**
 * Ties the story together: the thread that runs across the floor, the wool round the cat and the
 * eye the bird has at last are all of this colour. It is one of the flower colours in `ground` as
 * well.
 */
const sky = "#3FA7D6";
const brown = "#5B3328";
/**
 * The edge that `doll` gets, with the brown and the width of 4 that `flat` uses, so people and
 * woven shapes look alike.
 */
const wool = { edge: [brown, 4] };

// Nobody wears shoes on the carpet: their feet are of the colour of their stockings.
const golnar = { wears: ochre, style: "braids", hair: "#2E1D22", scarf: undefined, legs: navy, shoes: navy, trim: green, skin: "#F2BE92", pattern: scattered(26, 2).map(([a, b]) => shape("M0 -9L9 0L0 9L-9 0Z", { fill: madder, at: [a * 150 - 75, -b * 120 - 34] })) };
/**
 * The scattered numbers are used as fractions. x runs from -95 to 95 round the middle of the
 * figure, and y from -40 up to -210, since a doll stands on its origin and up is negative. The
 * spans are wider than those of `golnar` because granny is taller.
 */
const granny = { tall: 1.35, wears: navy, scarf: ivory, shoes: "#3F4E86", skin: "#E9B083", pattern: scattered(26, 5).map(([a, b]) => shape("M0 -9L9 0L0 9L-9 0Z", { fill: ochre, at: [a * 190 - 95, -b * 170 - 40] })) };

/**
 * `points` comes without its first M and its closing Z, because both are added here; it has to
 * begin with a pair of numbers and go on with L. The line follows the fill so that its whole width
 * shows, and `look` moves the two together.
 */
const flat = (points, fill, look) => group([shape(`M${points}Z`, { fill }), line(`M${points}Z`, 4, { color: brown })], look);
/**
 * The colours go from the outside in, each on a smaller diamond over the last: size 26 with three
 * colours gives 26, about 17 and about 9. Naming a colour twice widens its band. The title does
 * this with seven entries, where two of navy make a rim from 300 down to 214 and five of ochre
 * leave one calm field for the bird.
 */
const diamond = (x, y, size, colors) => colors.map((fill, i) => { const r = size * (1 - i / colors.length); return shape(path`M${x} ${y - r}L${x + r} ${y}L${x} ${y + r}L${x - r} ${y}Z`, { fill }); });

// Rows of knots: a fine weave over everything.
const weave = ([width, height]) => [
  line(Array.from({ length: Math.ceil(height / 8) }, (_, i) => `M0 ${i * 8 + 4}H${width}`).join(""), 1.6, { color: "#2A1220", opacity: 0.16 }),
  line(Array.from({ length: Math.ceil(width / 8) }, (_, i) => `M${i * 8 + 4} 0V${height}`).join(""), 1.6, { color: "#FFF6E0", opacity: 0.13 }),
];

/** A bird of the carpet, looking left. `eye`: a colour, or none yet. */
function bird(x, y, size, { eye, wings = "folded", turn = 0 } = {}) {
  // Both wings are built and one is taken by name, so `wings` must be "folded" or "up"; another
  // word leaves the bird without a wing. The ivory dots further down are placed for the folded one
  // and are left out otherwise.
  const wing = { folded: flat("-10 -30L90 -70L150 -10L90 40L10 30", green), up: flat("-10 -20L60 -170L130 -190L150 -60L90 30", green) }[wings];
  // The order hides the joints: the tail goes under the body, the body under the head, and the
  // wing over them. Without `eye` the square on the head is filled with a duller wool and crossed
  // out, which is how the bird looks until the knot is found.
  return group([
    flat("110 10L240 -70L230 -20L260 0L230 20L240 70L110 40", navy), [[170, -10], [200, 10]].map(([a, b]) => shape("M0 -12L12 0L0 12L-12 0Z", { fill: ochre, at: [a, b] })),
    flat("-90 -70L-50 -100L20 -60L120 -50L150 10L80 80L-20 80L-70 20", madder),
    flat("-130 -130L-90 -170L-40 -160L-20 -110L-50 -60L-100 -60L-130 -90", madder),
    flat("-130 -118L-190 -100L-130 -88", ochre),
    flat("-90 -170L-100 -210L-80 -196L-70 -222L-58 -196L-40 -206L-50 -164", ochre),
    wing, [[40, -10], [80, -20], [70, 12]].map(([a, b]) => wings === "folded" && shape("M0 -11L11 0L0 11L-11 0Z", { fill: ivory, at: [a, b] })),
    line("M10 82V128H-14M50 82V128H26", 9, { color: ochre }),
    [-60, -20, 20, 60].map((a) => shape("M0 -9L9 0L0 9L-9 0Z", { fill: ivory, at: [a, 54] })),
    // Where the eye belongs.
    box(-100, -134, 34, 34, { fill: eye ? ivory : "#E9D3B0" }), eye ? [box(-94, -128, 22, 22, { fill: eye }), box(-92, -126, 7, 7, { fill: "#FFFFFF" })] : line("M-96 -130l26 26M-70 -130l-26 26", 3, { color: "#B79A78" }),
  ], { at: [x, y], scale: size, turn });
}

/**
 * Four tiers stand 44 apart but are 70 high, so each lower one covers the last 26 of the one above
 * and is wider by 16 on both sides. The trunk ends 70 below the origin, so `y` is not the ground:
 * a tree at 700 with size 1 has its foot at 770.
 */
const tree = (x, y, size, color = green) => group([box(-8, -20, 16, 90, { fill: brown }), [0, 1, 2, 3].map((i) => flat(`0 ${-190 + i * 44}L${40 + i * 16} ${-120 + i * 44}L${-40 - i * 16} ${-120 + i * 44}`, color)), [0, 1, 2].map((i) => shape("M0 -8L8 0L0 8L-8 0Z", { fill: ochre, at: [0, -130 + i * 44] }))], { at: [x, y], scale: size });
/**
 * It looks left like the bird. The legs come first so that the body covers their upper ends, and
 * the hooves are 110 below the origin before scaling.
 */
const deer = (x, y, size) => group([line("M-50 30V110M-20 34V110M50 34V110M76 26V110", 13, { color: ochre }), flat("-70 -20L-40 -40L80 -36L96 0L80 40L-60 40", ochre), flat("-70 -20L-100 -80L-130 -80L-140 -56L-100 -40L-70 30", ochre), line("M-104 -80V-130M-104 -104H-80V-126M-122 -80V-130M-122 -104H-146V-126", 7, { color: brown }), box(-126, -72, 9, 9, { fill: navy }), [-20, 20, 56].map((a) => shape("M0 -8L8 0L0 8L-8 0Z", { fill: ivory, at: [a, 0] }))], { at: [x, y], scale: size });
/**
 * Centred on its origin, unlike the tree. The leaves stand at 45 degrees between the petals, and
 * both start 8 from the middle, a gap that the ochre diamond of 10 covers. The petals reach 44,
 * which matters for the margin in `ground`.
 */
const flower = (x, y, size, color = madder) => group([[0, 90, 180, 270].map((turn) => shape("M0 -8L16 -26L0 -44L-16 -26Z", { fill: color, turn })), [45, 135, 225, 315].map((turn) => shape("M0 -8L8 -20L0 -32L-8 -20Z", { fill: green, turn })), shape("M0 -10L10 0L0 10L-10 0Z", { fill: ochre })], { at: [x, y], scale: size });

/** The ground of a carpet with its border. */
function ground(width, fill, { border = navy, flowers = 14, seed = 1, height = 900 } = {}) {
  // The width of the border. The jewels are centred at 42, half of this, and that number is
  // written out below, so the two have to change together.
  const edge = 84;
  // Rounded to a whole number of jewels near a spacing of 74, so that none is cut at a corner:
  // 1600 gives 1540 / 74, about 20.8, and so 21.
  const across = Math.round((width - 60) / 74);
  const down = Math.round((height - 60) / 74);
  // The spacing is then stretched or squeezed to fill the side exactly, about 73.3 for the 21
  // jewels on a width of 1600. Across and down may differ a little; for a height of 900 it is
  // about 76.4.
  const step = [(width - 60) / across, (height - 60) / down];
  // Colours alternate by index, and opposite sides are drawn with the same index, so the border is
  // mirrored.
  const jewel = (x, y, i) => diamond(x, y, 26, i % 2 ? [madder, ivory, navy] : [ochre, madder, ivory]);
  // Flower centres keep 50 inside the field. At the largest scale, 0.85, a petal reaches about 37,
  // so none gets onto the border. The spread where the bird lacks its eye and the one where it has
  // it pass the same fill, seed and border; keep those calls alike, or the carpet changes between
  // them.
  return [
    box(-20, -20, width + 40, height + 40, { fill: border }),
    Array.from({ length: across }, (_, i) => [jewel(30 + step[0] * (i + 0.5), 42, i), jewel(30 + step[0] * (i + 0.5), height - 42, i)]),
    Array.from({ length: down }, (_, i) => [jewel(42, 30 + step[1] * (i + 0.5), i), jewel(width - 42, 30 + step[1] * (i + 0.5), i)]),
    box(edge, edge, width - edge * 2, height - edge * 2, { fill }),
    line(boxOutline(edge, edge, width - edge * 2, height - edge * 2), 9, { color: ivory }), line(boxOutline(edge + 13, edge + 13, width - edge * 2 - 26, height - edge * 2 - 26), 5, { color: ochre }),
    scattered(flowers, seed).map(([a, b, c], i) => flower(edge + 50 + a * (width - edge * 2 - 100), edge + 50 + b * (height - edge * 2 - 100), 0.45 + c * 0.4, [ochre, ivory, madder, sky][i % 4])),
  ];
}

// The loom with the half-finished carpet on it; `eye` is the bird's.
function loom(x, y, size, { eye, wings } = {}) {
  // The bare threads come first and run from -330 to -60, and the carpet, which begins at -150,
  // covers their lower part. What stays visible above it is the unfinished piece. Posts and beams
  // come last, over the edges. `eye` and `wings` go on to `bird` untouched, so a loom without them
  // shows the crossed-out eye.
  return group([
    line(Array.from({ length: 30 }, (_, i) => `M${-290 + i * 20} -330V-60`).join(""), 3, { color: "#FFF6E0" }),
    box(-310, -150, 620, 420, { fill: "#2C5A86" }), line(boxOutline(-310, -150, 620, 420), 16, { color: madder }), line(boxOutline(-286, -126, 572, 372), 7, { color: ochre }),
    [[-230, -60], [230, -60], [-230, 190], [230, 190], [0, 210]].map(([a, b], i) => flower(a, b, 0.7, [ivory, ochre][i % 2])), tree(-190, 160, 0.55), tree(206, 160, 0.55), bird(10, 70, 0.92, { eye, wings }),
    [-350, 324].map((a) => box(a, -400, 26, 720, { corner: 10, fill: "#8A5A3A" })), [-386, 268].map((b) => box(-380, b, 760, 34, { corner: 16, fill: "#A9713F" })),
  ], { at: [x, y], scale: size });
}

/**
 * The loose end runs out to 170 on the right while the ball itself is only 46 in radius, so leave
 * room on that side: at size 0.8 it goes 136 beyond the centre.
 */
const ball = (x, y, size, color) => group([circle(0, 0, 46, { fill: color }), line("M-34 -20Q0 -44 36 -18M-42 4Q0 -24 42 6M-34 26Q0 4 38 26M-10 -44Q-40 0 -8 44M16 -42Q44 0 14 42", 5, { color: brown, opacity: 0.32 }), line("M30 34Q70 60 110 40T170 50", 6, { color })], { at: [x, y], scale: size });
/**
 * The balls are drawn before the front of the basket, which begins at 0, so only their upper parts
 * look out. The slats end at 0.8 of their upper distance from the middle, to follow the slanting
 * sides.
 */
const basket = (x, y, size) => group([[-60, 0, 60].map((a, i) => ball(a, -20, 0.9, [madder, ochre, green][i])), flat("-120 0L120 0L94 90L-94 90", "#C08A4E"), [-80, -40, 0, 40, 80].map((a) => line(`M${a} 6L${a * 0.8} 84`, 5, { color: brown, opacity: 0.4 }))], { at: [x, y], scale: size });
/**
 * The lid comes after the body and overlaps it by 10, which hides the seam. The feet end 106 below
 * the origin, so that is where the chest stands, not at `y`.
 */
const chest = (x, y, size) => group([flat("-170 -120L170 -120L170 80L-170 80", "#8A4A3A"), flat("-180 -150L180 -150L180 -110L-180 -110", "#A9623F"), [-100, 0, 100].map((a) => diamond(a, -20, 44, [ochre, navy, ivory])), [-150, 150].map((a) => box(a - 14, 80, 28, 26, { fill: brown }))], { at: [x, y], scale: size });

function cat(x, y, size, { tangled = false } = {}) {
  const grey = "#8E8AA8";
  // `side` is -1 or 1 and mirrors one eye into the other. The tangle is the last entry, so the
  // wool lies over the fur and the face; when `tangled` is false, `group` gets a plain false in
  // its place.
  return group([
    line("M90 -10L150 -20L160 -80L130 -110", 26, { color: grey }), flat("-80 0L-90 -80L-40 -130L50 -130L96 -70L90 0", grey),
    flat("-70 -120L-76 -210L-36 -184L36 -184L76 -210L70 -120L40 -88L-40 -88", grey), [-1, 1].map((side) => [box(side * 30 - 13, -158, 26, 26, { fill: ivory }), box(side * 30 - 5, -152, 12, 18, { fill: brown })]), shape("M-9 -122H9L0 -112Z", { fill: madder }), line("M-12 -104L0 -110L12 -104M-60 -118H-104M-60 -108L-102 -98M60 -118H104M60 -108L102 -98", 4, { color: brown }),
    [-40, 0, 40].map((a) => line(`M${a} -126V-104`, 8, { color: "#6B668A" })),
    tangled && line("M-96 -20Q0 -50 100 -24T-90 -60Q10 -90 96 -66T-70 -100Q20 -70 74 -110T-66 -170Q0 -210 60 -180M96 -66Q170 -90 158 -40T130 -110M-96 -20Q-180 10 -260 -6T-400 10", 8, { color: sky }),
  ], { at: [x, y], scale: size });
}

// Words have a field of plain wool.
const field = (x, y, width, height) => [box(x, y, width, height, { fill: ivory }), line(boxOutline(x, y, width, height), 8, { color: madder }), line(boxOutline(x + 13, y + 13, width - 26, height - 26), 4, { color: ochre })];
/**
 * The middle colour of the diamonds on the wall is the wall's own, so they look like hollow rings;
 * change both together. Counts are rounded up so that the pattern reaches the right side: on 1600
 * the last diamond of the floor is centred at 1595 and runs over the edge.
 */
const room = (width) => [box(-20, -20, width + 40, 940, { fill: "#E9CFA0" }), Array.from({ length: Math.ceil(width / 160) }, (_, i) => diamond(i * 160 + 80, 60, 34, [ochre, "#E9CFA0", madder])), line(`M0 110H${width}`, 9, { color: ochre }), box(-20, 700, width + 40, 240, { fill: madder }), line(`M0 716H${width}M0 884H${width}`, 8, { color: ivory }), Array.from({ length: Math.ceil(width / 110) }, (_, i) => diamond(i * 110 + 55, 800, 46, i % 2 ? [navy, ochre, madder] : [ivory, green, ivory]))];

/**
 * No `ground` is given here, so the title, the spreads and the end each begin with `ground` or
 * `room`, which reach 20 past the page. `field` is handed over uncalled, since the size of its
 * place is not known in this list.
 */
const book = printed(import.meta.url, {
  // The drawing is used twice: as it is, and again with `upon`, which gets the weave to lay over
  // it. `size` has to be a pair of width and height, because `weave` takes it apart that way to
  // count its threads, 200 columns for a width of 1600.
  press: (drawing, size) => [drawing, upon(drawing, weave(size), size)],
  ink: brown,
  cloth: [fourTones("#5E9C82", "#3F7F68", "#2A5E52", "#183F3A"), flower(0, 0, 1, ochre)],
  title: [
    [ground(800, madder, { flowers: 22, seed: 5 }), diamond(400, 550, 300, [navy, navy, ochre, ochre, ochre, ochre, ochre]), alive("effects/bird", bird(396, 570, 0.8))],
    { at: [400, 130], size: 62, reach: 400, weight: 800, behind: field },
  ],
  spreads: [
    [
      [room(1600), loom(430, 470, 1.02), doll(930, 860, 1.5, granny, { mood: "smile", hands: [[-150, -190], [-60, -130]], look: [-6, 0] }, wool), alive("effects/pop", doll(1220, 860, 1.35, golnar, { mood: "smile", hands: [[-50, -100], [50, -100]], look: [-6, -3] }, wool)), alive("effects/drop-soft", basket(1440, 800, 0.8))],
      { at: [1200, 150], behind: field },
    ],
    [
      [ground(1600, "#2C5A86", { seed: 3, border: madder }), tree(210, 700, 1), bird(560, 560, 2), alive("effects/boing", doll(1200, 800, 1.6, golnar, { mood: "wow", hands: [[-110, -170], [60, -90]], look: [-6, -3] }, wool))],
      { at: [1190, 140], size: 36, behind: field },
    ],
    [
      [room(1600), loom(400, 470, 0.98), doll(1030, 860, 1.55, golnar, { mood: "sad", hands: [[-110, -170], [110, -170]] }, wool), ball(850, 570, 0.8, madder), alive("effects/boing", ball(1210, 570, 0.8, ochre)), [[850, 480], [1210, 480]].map(([x, y]) => line(path`M${x - 22} ${y - 22}l44 44m0 -44l-44 44`, 12, { color: brown })), basket(1440, 810, 0.8)],
      { at: [1200, 150], behind: field },
    ],
    [
      [room(1600), chest(300, 780, 1.3), basket(980, 830, 1.3), doll(660, 870, 1.6, golnar, { mood: "sad", hands: [[-130, -90], [120, -80]], look: [0, 6] }, wool), [[130, 420, 1], [470, 330, 1.5], [860, 400, 1.1]].map(([x, y, size]) => group([line("M-24 -30Q-20 -66 8 -62T30 -20Q20 0 2 8V26", 15, { color: [sky, madder, green][Math.round(size) % 3] }), circle(2, 54, 10, { fill: brown })], { at: [x, y], scale: size })), line("M1600 850Q1480 800 1400 850T1240 860", 9, { color: sky })],
      { at: [1200, 150], behind: field },
    ],
    [
      [ground(1600, ochre, { seed: 8, flowers: 10, border: green }), cat(600, 740, 2.5, { tangled: true }), alive("effects/boing", doll(1200, 800, 1.5, golnar, { mood: "laugh", hands: [[-40, -180], [40, -180]], look: [-6, 0] }, wool))],
      { at: [1190, 140], behind: field },
    ],
    [
      [ground(1600, "#2C5A86", { seed: 3, border: madder }), tree(190, 780, 0.9), bird(560, 590, 2.05, { eye: sky }), [[200, 300], [330, 200], [130, 420]].map(([x, y]) => diamond(x, y, 24, [ochre, ivory])), alive("effects/boing", doll(1200, 800, 1.6, golnar, { mood: "laugh", hands: [[-110, -170], [70, -180]], look: [-6, -3] }, wool))],
      { at: [1190, 140], behind: field },
    ],
  ],
  end: [
    [ground(800, navy, { border: madder, flowers: 0 }), scattered(30, 3).map(([a, b, c]) => diamond(120 + a * 560, 330 + b * 440, 6 + c * 10, [ivory, ochre])), flat("150 690L650 690L600 770L100 770", madder), [200, 290, 380, 470, 560].map((x) => diamond(x, 730, 24, [ochre, ivory])), doll(330, 720, 1.1, golnar, { mood: "laugh", hands: [[-70, -170], [70, -170]] }, wool), alive("effects/bird", bird(540, 480, 0.75, { eye: sky, wings: "up" })), deer(180, 440, 0.5)],
    { at: [400, 140], behind: field },
  ],
  poster: [bird(490, 230, 0.95, { eye: sky, wings: "up" })],
});

export default book.pictures;
/**
 * Taken out of the same `book` as the pictures, so words and drawings come from one call and keep
 * the same order of spreads.
 */
export const { texts } = book;
