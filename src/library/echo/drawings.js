// The cheeky mountain: torn from coloured paper, sheet upon sheet, each with the white edge that tearing leaves.
// The sky goes through one day, from a yellow morning to a violet night, and the mountain makes the face of whoever talks to it.
import { box, circle, circleOutline, ellipse, fourTones, glow, gradient, group, line, onPaper, path, shape } from "#art";
import { doll } from "../dolls.js";
import { alive, facingLeft, printed, scattered, stars } from "../printing.js";

const white = "#FFFDF6";
const ink = "#43306A";
/**
 * The third argument of `doll` for the big figures. The edge lies inside the scaled group, so it
 * grows with the figure: 5 becomes 7 at size 1.4. The tiny figure on the cliff therefore brings
 * its own edge and no shadow.
 */
const edge = { edge: [white, 5], shadow: 4 };
const skin = "#F3C49A";

/**
 * Without a skirt the hem is 46 to each side instead of 62.
 */
const arash = { wears: "#2F9DB5", legs: "#5B4A9A", shoes: "#D9503F", skirt: false, hair: "#35242C", style: "curls", trim: "#FFE08A", skin };
/**
 * The dots are made once, when the module loads, so she wears the same ones on every page. Numbers
 * from 0 to 1 become places from -70 to 70 across and from -30 to -160 up, about the height of a
 * child's trunk; `doll` cuts off what sticks out.
 */
const mina = { wears: "#F2A93B", legs: "#C2456B", shoes: "#3F7A6A", hair: "#4A2E2A", style: "braids", trim: white, skin, pattern: scattered(20, 5).map(([a, b]) => circle(a * 140 - 70, -b * 130 - 30, 7, { fill: "#E8574A" })) };
/**
 * The wreath leaves the crown bare with a tuft at each ear. `sleeve` sets the arms off from the
 * waistcoat colour of the body.
 */
const grandfather = { tall: 1.5, wears: "#8A5C44", legs: "#4E4468", shoes: "#5A3A34", skirt: false, hair: "#EFE9E2", style: "wreath", beard: "#F7F2EA", trim: white, skin, sleeve: "#FFF3DC" };

/** A line as a hand tears it. */
function torn(points, seed, rough) {
  // Each side is cut into steps of about 24, and each point is pushed by at most half of `rough`.
  // A side of 100 gives 4 steps, at 0, 25, 50 and 75; its end is left out because the next side
  // starts there, and the remainder leads the last side back to the first point. At least one step
  // is kept, so two equal points do not divide by zero. `sheet` tears twice, with another seed and
  // rougher for the white, so that the white rim varies in width.
  const way = points.flatMap(([x, y], i) => {
    const [a, b] = points[(i + 1) % points.length];
    const steps = Math.max(1, Math.round(Math.hypot(a - x, b - y) / 24));
    return scattered(steps, seed + i * 7).map(([p, q], j) => [x + ((a - x) * j) / steps + (p - 0.5) * rough, y + ((b - y) * j) / steps + (q - 0.5) * rough]);
  });
  return `M${way.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join("L")}Z`;
}

/** A sheet of paper: below its colour shows a little of its white heart. */
const sheet = (points, fill, seed = 1, look = {}) => group([shape(torn(points.map(([x, y]) => [x, y - 9]), seed + 3, 15), { fill: white, shadow: 6 }), shape(torn(points, seed, 7), { fill })], look);
/**
 * The tops are spread evenly from 40 before the page to 40 past it: five tops on 1600 lie 420
 * apart, at -40, 380, 800, 1220 and 1640. Then the outline goes down to 960 and back, so the torn
 * sides and bottom fall outside the page. It takes at least two tops, as their number less one is
 * the divisor.
 */
const land = (tops, fill, seed, width = 1600) => sheet([...tops.map((y, i) => [-40 + (i * (width + 80)) / (tops.length - 1), y]), [width + 40, 960], [-40, 960]], fill, seed);
/**
 * Ten points, 0.628 apart, go once around the ellipse, since ten times that is nearly two pi. The
 * tearing then hides the corners.
 */
const scrap = (x, y, rx, ry, fill, seed = 1) => sheet(Array.from({ length: 10 }, (_, i) => [x + Math.cos(i * 0.628) * rx, y + Math.sin(i * 0.628) * ry]), fill, seed);

const skies = {
  morning: ["#FFD873", "#FFEBB0"], noon: ["#8FD3E8", "#D3F0EC"], cross: ["#F08A5D", "#F9C48C"], warm: ["#F7B2B0", "#FDE3C8"], evening: ["#8E6BC4", "#F3A0A4"], night: ["#241F5C", "#54469C"],
};
/**
 * It reaches 20 past the page at the sides and on top. Title and end are 800 wide, the spreads
 * 1600.
 */
const sky = (name, width = 1600) => [box(-20, -20, width + 40, 940, { fill: gradient(skies[name]) })];
/**
 * Three overlapping scraps with seeds of their own, so that no two are torn alike; another `seed`
 * gives another cloud.
 */
const cloud = (x, y, size, seed = 2) => [scrap(x - 60 * size, y + 8, 74 * size, 34 * size, white, seed), scrap(x + 20 * size, y - 14 * size, 86 * size, 44 * size, white, seed + 5), scrap(x + 92 * size, y + 10, 60 * size, 30 * size, white, seed + 9)];
/**
 * The pale halo lies underneath and is 1.3 times as wide as the disc.
 */
const sunAt = (x, y, r) => [scrap(x, y, r * 1.3, r * 1.3, "#FFF0B8", 4), scrap(x, y, r, r, "#FF9E4A", 8)];

/**
 * For each mood the slant of the brows and the mouth, drawn around its own middle. A positive
 * slant lowers the inner ends: 18 puts them 36 below the outer ones, which looks angry, while -8
 * raises them. Calm, cross and asleep are open lines; the others are closed outlines, to be
 * filled.
 */
const moods = {
  calm: [0, "M-34 0Q0 24 34 0"], talk: [0, "M-40 -8Q0 -30 40 -8Q44 50 0 52T-40 -8Z"], cross: [18, "M-40 20Q0 -14 40 20"], cheeky: [-8, "M-52 -6Q0 34 52 -6Z"], laugh: [0, "M-58 -12Q0 6 58 -12Q50 62 0 62T-58 -12Z"], asleep: [0, "M-16 4Q0 16 16 4"],
};

/** It stands on [x, ground]; of size 1 it is 640 high. */
function mountain(x, ground, size, mood, { paper = ["#8C7BD0", "#6A58B0"], look = [0, 0], seed = 11 } = {}) {
  // These moods are not those of `doll`: "smile", "wow" and "sad" are missing, and a name that is
  // missing throws here.
  const [frown, mouth] = moods[mood];
  // Closed eyes are arcs without pupils, so `look` does nothing then, and the brows are left out
  // as well.
  const closed = mood === "laugh" || mood === "asleep";
  // `look` moves pupil and glint but not the white. To stay inside the white, a pupil can go about
  // 17 sideways or 15 down, and less when it does both; the end page, with 14 down, is close to
  // that.
  const eye = (side) => closed
    ? line(path`M${side * 74 - 28} -306q28 ${mood === "laugh" ? -34 : 26} 56 0`, 13, { color: ink })
    : [ellipse(side * 74, -306, 36, 40, { fill: white }), circle(side * 74 + look[0], -300 + look[1], 19, { fill: ink }), circle(side * 74 + look[0] + 7, -308 + look[1], 6, { fill: white })];
  // Slope, snow, face. The snow repeats the two points of the summit, so a change of the peak has
  // to be made in both sheets. The mouth is filled first and then outlined; a new mood with an
  // open line must join the "none" cases, or its curve is filled. The foot goes 10 below the
  // ground, where the land drawn later covers it.
  return group([
    sheet([[-470, 10], [-330, -190], [-250, -240], [-130, -520], [-40, -640], [40, -636], [150, -500], [230, -290], [350, -180], [480, 10]], gradient(paper), seed),
    sheet([[-136, -506], [-40, -640], [40, -636], [154, -492], [96, -450], [52, -492], [4, -436], [-46, -484], [-92, -446]], "#F4F6FF", seed + 4),
    [-1, 1].map((side) => ellipse(side * 138, -226, 36, 24, { fill: "#F58A9C", opacity: 0.75 })),
    eye(-1), eye(1),
    !closed && [-1, 1].map((side) => line(path`M${side * 112} ${-372 - frown}L${side * 44} ${-372 + frown}`, 14, { color: ink })),
    shape(mouth, { fill: mood === "calm" || mood === "cross" || mood === "asleep" ? "none" : "#A5304F", at: [0, -200] }),
    line(mouth, 12, { color: ink, at: [0, -200] }),
    mood === "cheeky" && shape("M-20 8Q-26 62 4 62T24 6Z", { fill: "#FF7F92", at: [4, -200] }),
  ], { at: [x, ground], scale: size });
}

/** What was said, on its way: to the left or back to the right. */
const waves = (x, y, size, color = white, left = true) => [0, 1, 2].map((i) => line(left ? path`M${x - i * 44 * size} ${y - (34 + i * 20) * size}q${-30 * size} ${(34 + i * 20) * size} 0 ${(68 + i * 40) * size}` : path`M${x + i * 44 * size} ${y - (34 + i * 20) * size}q${30 * size} ${(34 + i * 20) * size} 0 ${(68 + i * 40) * size}`, 11 * size, { color, opacity: 1 - i * 0.2 }));

/**
 * [x, ground] is the middle of the doorstep. Walls, roof and door get different seeds, so their
 * edges do not repeat one another.
 */
function house(x, ground, size, fill, seed) {
  return group([
    sheet([[-90, 0], [-90, -130], [90, -130], [90, 0]], fill, seed), sheet([[-112, -126], [-112, -152], [112, -152], [112, -126]], "#8A5C44", seed + 2),
    sheet([[-26, 0], [-26, -78], [26, -78], [26, 0]], "#2F9DB5", seed + 4), [-58, 58].map((a) => [box(a - 18, -100, 36, 36, { corner: 6, fill: "#FFE08A" }), line(path`M${a} -100V-64M${a - 18} -82H${a + 18}`, 4, { color: "#8A5C44" })]),
  ], { at: [x, ground], scale: size });
}
/**
 * The two houses that stand higher up the slope come first, so that the nearer ones can cover
 * them.
 */
const village = (x, ground, size) => [house(x - 60, ground - 120 * size, size * 0.8, "#F7D9A8", 3), house(x + 130 * size, ground - 150 * size, size * 0.8, "#F2C08C", 5), house(x, ground, size, "#F9E3BC", 7), house(x + 220 * size, ground - 10, size * 0.9, "#F3CB98", 9)];
/**
 * The lowest tier comes first, and each further one sits 60 higher and is 32 narrower: 148, 116
 * and 84 wide.
 */
const fir = (x, ground, size, seed = 1) => group([line("M0 0V-40", 18, { color: "#7A4A3A" }), [0, 1, 2].map((i) => sheet([[-74 + i * 16, -30 - i * 60], [0, -150 - i * 60], [74 - i * 16, -30 - i * 60]], ["#2F8A6A", "#3F9E72", "#57B47C"][i], seed + i * 3))], { at: [x, ground], scale: size });

function lamb(x, ground, size, { left = false, hides = false } = {}) {
  // All the lilac circles come before the white ones, so the lilac shows only as a rim of 6 around
  // the whole fleece and not between its curls. The hooves are at 0, and the lamb looks to the
  // right. Hiding shuts the eyes and lets the ears hang over the sides of the face.
  const drawing = group([
    [-34, -14, 20, 40].map((a) => line(path`M${a} -30V0`, 13, { color: "#5A4A66" })),
    [[-40, -62, 34], [-6, -78, 38], [32, -66, 36], [0, -46, 40]].map(([a, b, r]) => circle(a, b, r + 4, { fill: "#E3D5EA" })), [[-40, -62, 32], [-6, -78, 36], [32, -66, 34], [0, -46, 38]].map(([a, b, r]) => circle(a, b, r, { fill: white })),
    ellipse(72, -92, 28, 32, { fill: "#5A4A66" }), circle(64, -122, 18, { fill: white }),
    hides ? [line("M58 -96q8 8 16 0M78 -96q8 8 16 0", 4, { color: white }), line("M46 -112Q40 -90 52 -74M96 -112Q106 -92 94 -74", 13, { color: "#443652" })] : [circle(66, -96, 5, { fill: white }), circle(84, -96, 5, { fill: white }), ellipse(44, -104, 18, 8, { fill: "#5A4A66", turn: -24 }), ellipse(100, -104, 18, 8, { fill: "#5A4A66", turn: 24 })],
    line("M70 -76q6 6 12 0", 4, { color: white }),
  ], {});
  // The flip is in the inner group, so the lamb turns about its own feet and stays at x.
  return left ? group(facingLeft(drawing), { at: [x, ground], scale: size }) : group(drawing, { at: [x, ground], scale: size });
}

/**
 * Measured from the feet for tall 1, whose head has its middle at about -186; a taller figure
 * needs higher hands. They mirror each other, so `left` changes nothing about them.
 */
const shouts = [[-52, -176], [52, -176]]; // Both hands beside the mouth.
/**
 * The same tops and the same seed each time: the range stays the same through the book and only
 * its colour follows the hour.
 */
const far = (width = 1600, fill = "#B9A9E4") => land([560, 470, 540, 430, 520, 470, 560], fill, 21, width);

/**
 * `sag` is the line on which everything rests: nothing at both page edges, 44 in the middle, so y
 * 770 becomes 814 there. The rope is a curve of its own, matched to the tops of the posts: in the
 * middle it hangs at y - 62 and they end at y - 64. Planks are 36 wide and 43 apart, which leaves
 * gaps of 7, and they cover the feet of the posts. The children on the bridge stand at 806 and
 * 808, so they must move with y.
 */
function bridge(y) {
  const posts = Array.from({ length: 11 }, (_, i) => 60 + i * 148);
  const sag = (x) => y + Math.sin((x / 1600) * Math.PI) * 44;
  return [
    posts.map((x) => line(path`M${x} ${sag(x) - 108}V${sag(x) + 6}`, 11, { color: "#A8683F" })),
    line(path`M-20 ${y - 112}Q800 ${y - 12} 1620 ${y - 112}`, 10, { color: "#F6D9A0" }),
    Array.from({ length: 38 }, (_, i) => sheet([[i * 43 - 14, sag(i * 43)], [i * 43 + 22, sag(i * 43)], [i * 43 + 22, sag(i * 43) + 34], [i * 43 - 14, sag(i * 43) + 34]], i % 2 ? "#D08E55" : "#B87544", 3 + i)),
  ];
}

/**
 * Each page is a pair: the drawing, from back to front, and the place and look of its text. The
 * order matters: land comes after the mountain to hide its foot, and figures come after the land.
 * The text stands away from the mountain, so where the mountain is on the right, at 1180, the text
 * moves to 400. Evening and night set the text in white, since the dark ink would sink into those
 * skies. `waves` runs left, from child to mountain, unless its last argument is false, and that
 * one can only be given together with a colour.
 */
const book = printed(import.meta.url, {
  press: (drawing, size) => onPaper(drawing, size, { grain: 0.5, fine: 0.05 }),
  ink,
  cloth: [fourTones("#FFB393", "#F2785C", "#C94E4C", "#8A2F42"), [shape("M-46 34L-8 -40L10 -14L24 -34L50 34Z", { fill: white }), line("M-60 -20q-14 20 0 40M62 -20q14 20 0 40", 6, { color: "#FFE08A" })]],
  title: [
    [sky("morning", 800), sunAt(660, 330, 56), far(800), alive("effects/boing", mountain(400, 780, 0.82, "cheeky")), land([760, 730, 760, 740], "#7CBF6A", 31, 800), alive("effects/pop", doll(600, 880, 0.8, arash, { mood: "wow", hands: shouts, left: true, look: [4, -6] }, edge))],
    { at: [400, 74], size: 84, reach: 660, weight: 800 },
  ],
  spreads: [
    [
      [sky("morning"), sunAt(720, 150, 56), far(), alive("effects/boing", mountain(330, 800, 0.86, "calm", { look: [12, 8] })), land([740, 700, 690, 640, 660], "#9CCB6A", 31), village(1270, 690, 0.9), land([800, 770, 790, 760, 780], "#6FB05E", 37), fir(1540, 850, 0.9, 2), alive("effects/pop", doll(930, 866, 1.15, arash, { mood: "wow", hands: shouts, left: true, look: [4, -6] }, edge)), waves(800, 610, 0.9)],
      { at: [1190, 70] },
    ],
    [
      [sky("noon"), cloud(150, 130, 0.9), far(1600, "#A9C6E8"), alive("effects/boing", mountain(430, 860, 1.16, "talk", { look: [12, 6] })), land([850, 820, 800, 770, 780], "#7CC07A", 33), waves(800, 560, 1.1, white, false), fir(1500, 840, 1, 4), alive("effects/pop", doll(1110, 860, 1.4, arash, { mood: "laugh", hands: [[-70, -190], [70, -190]] }, edge))],
      { at: [1200, 60] },
    ],
    [
      [sky("cross"), far(1600, "#E0A08C"), alive("effects/boing", mountain(420, 860, 1.1, "cheeky", { look: [12, 4], paper: ["#A06FB8", "#7A4E9C"] })), land([860, 830, 800, 780, 790], "#C9A24E", 35), waves(790, 520, 1, "#FFE9C0", false), alive("effects/pop", doll(1090, 864, 1.45, arash, { mood: "sad", hands: [[-64, -96], [64, -96]] }, edge)), alive("animals/sheep", lamb(1400, 850, 1.1, { left: true }))],
      { at: [1200, 60] },
    ],
    [
      [sky("cross"), far(1600, "#D98A7C"), sheet([[-40, 500], [120, 430], [260, 620], [300, 900], [-40, 900]], "#C97A8C", 12), doll(96, 470, 0.34, mina, { mood: "wow", hands: shouts }, { edge: [white, 4] }), waves(170, 400, 0.5, "#FFE08A", false), alive("effects/boing", mountain(540, 880, 1.02, "cross", { look: [12, 4], paper: ["#B0628C", "#84416F"] })), land([880, 840, 810, 790, 800], "#C08A44", 35), [[1010, 864], [1190, 868]].map(([x, y]) => line(path`M${x - 30} ${y}l-24 -18M${x + 20} ${y}l24 -18`, 8, { color: white })), alive("effects/pop", doll(1100, 868, 1.4, arash, { mood: "wow", hands: [[-90, -60], [90, -60]], left: true }, edge)), alive("animals/sheep", lamb(1420, 856, 1.1, { left: true, hides: true }))],
      { at: [1200, 50] },
    ],
    [
      [sky("warm"), far(1600, "#DDB2D0"), mountain(90, 700, 0.5, "calm", { look: [12, 4] }), land([700, 690, 680, 690, 700], "#A9CF74", 31), house(330, 780, 1.5, "#F9E3BC", 7), land([800, 790, 800, 780, 790], "#7BB763", 37), group([line("M0 0Q-14 -200 10 -360", 44, { color: "#8A5C44" }), [[-120, -400, 120, 80], [60, -450, 140, 90], [140, -350, 110, 70], [-20, -340, 130, 74]].map(([a, b, rx, ry], i) => scrap(a, b, rx, ry, ["#4FA06A", "#6BBB74", "#3F8F66", "#86CB7C"][i], 3 + i * 4))], { at: [1480, 860] }), alive("effects/pop", doll(640, 866, 1.3, grandfather, { mood: "smile", hands: [[-70, -150], [96, -210]] }, edge)), alive("effects/pop", doll(930, 870, 1.3, arash, { mood: "sad", hands: [[-90, -150], [56, -90]], left: true }, edge)), alive("effects/pour", group([sheet([[-40, 0], [-50, -90], [-24, -140], [24, -140], [50, -90], [40, 0]], "#E8A62A", 5), circle(0, -158, 20, { fill: "#D9503F" }), line("M46 -60q26 4 20 26", 11, { color: "#C98420" }), sheet([[-70, 4], [-60, 60], [60, 60], [70, 4]], "#A8683F", 8)], { at: [1190, 810] }))],
      { at: [1190, 60] },
    ],
    [
      [sky("warm"), sunAt(90, 150, 50), far(1600, "#DDB2D0"), alive("effects/boing", mountain(420, 860, 1.12, "calm", { look: [12, 6], paper: ["#B58AD8", "#8C66BC"] })), land([860, 830, 800, 780, 790], "#8CC56C", 35), waves(800, 540, 1, "#FFF3C8", false), alive("effects/pop", doll(1090, 864, 1.4, arash, { mood: "smile", hands: [[-84, -170], [20, -120]] }, edge)), alive("animals/sheep", lamb(1400, 850, 1.1, { left: true }))],
      { at: [1200, 70] },
    ],
    [
      [sky("warm"), cloud(480, 150, 0.8), far(1600, "#DDB2D0"), sheet([[-40, 620], [150, 540], [330, 640], [420, 900], [-40, 900]], "#E8B25E", 12), alive("effects/pop", doll(170, 640, 0.95, mina, { mood: "laugh", hands: [[-50, -110], [74, -200]] }, edge)), waves(280, 440, 0.9, "#FFE08A", false), alive("effects/boing", mountain(610, 880, 0.78, "laugh")), land([880, 860, 820, 780, 790], "#8CC56C", 35), alive("effects/pop", doll(1150, 864, 1.35, arash, { mood: "wow", hands: [[-90, -150], [60, -170]], look: [-6, -4] }, edge))],
      { at: [1200, 70] },
    ],
    [
      [sky("noon"), cloud(880, 150, 0.8, 6), far(1600, "#A9C6E8"), alive("effects/boing", mountain(1180, 880, 0.94, "cross", { look: [-12, 6], paper: ["#7C92D8", "#5668B4"] })), land([790, 780, 800, 840, 880], "#E8C25E", 35), fir(110, 850, 1, 6), house(330, 720, 0.8, "#F2C08C", 5), land([830, 830, 840, 880, 920], "#D9A84A", 39), alive("effects/pop", doll(520, 874, 1.4, mina, { mood: "wow", hands: [[-90, -60], [90, -60]], look: [6, -4] }, edge)), waves(680, 600, 0.9, white, false), alive("animals/sheep", lamb(260, 880, 1.1, { hides: true }))],
      { at: [400, 70] },
    ],
    [
      [sky("warm"), far(1600, "#DDB2D0"), alive("effects/boing", mountain(330, 760, 0.78, "laugh", { paper: ["#B58AD8", "#8C66BC"] })), land([620, 700, 840, 880, 840, 700, 620], "#8CC56C", 35), sheet([[-40, 870], [400, 850], [900, 872], [1640, 850], [1640, 960], [-40, 960]], "#4FB0CC", 41), [200, 560, 1040, 1400].map((x) => line(path`M${x} 886q24 -10 48 0t48 0`, 7, { color: white, opacity: 0.8 })), bridge(770), alive("effects/pop", doll(660, 806, 1.25, mina, { mood: "laugh", hands: [[-60, -100], [90, -160]] }, edge)), alive("effects/pop", doll(950, 808, 1.25, arash, { mood: "laugh", hands: [[-90, -160], [60, -100]] }, edge))],
      { at: [1200, 70] },
    ],
    [
      [sky("evening"), sunAt(1520, 470, 50), far(1600, "#9A7CC8"), alive("effects/boing", mountain(400, 850, 1.06, "talk", { look: [12, 8], paper: ["#8E6BC4", "#6A4BA0"] })), land([850, 820, 790, 780, 800], "#5E9C74", 35), alive("effects/pop", doll(960, 866, 1.3, arash, { mood: "laugh", hands: [[-80, -180], [80, -190]] }, edge)), alive("effects/pop", doll(1200, 866, 1.3, mina, { mood: "laugh", hands: [[-80, -190], [80, -180]] }, edge)), alive("animals/sheep", lamb(1440, 860, 1.1, { left: true }))],
      { at: [1190, 70], color: white },
    ],
  ],
  end: [
    [sky("night", 800), stars(800, 460, 60, "#FFE9B8"), glow(660, 360, 150, { color: "#FFF3C8", strength: 0.8 }), scrap(660, 360, 44, 44, "#FFF6D8", 5), land([600, 540, 590, 560], "#5B4A9A", 21, 800), alive("effects/boing", mountain(390, 800, 0.74, "calm", { look: [4, 14], paper: ["#7C6BC8", "#54429A"] })), land([770, 740, 760, 750], "#3A4F86", 31, 800), house(150, 850, 0.8, "#C9A0B8", 3), house(640, 856, 0.8, "#B88CB4", 5)],
    { at: [400, 60], color: white },
  ],
  poster: [mountain(500, 384, 0.5, "cheeky")],
});

/**
 * The book is put together once, on the first import, and both exports come from that same one.
 */
export default book.pictures;
export const { texts } = book;
