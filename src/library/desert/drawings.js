// The cloud that lost its way: a town of clay in the desert, wide saffron land and long blue shadows.
import { box, circle, circleOutline, ellipse, fourTones, glow, gradient, group, line, onPaper, path, shape } from "#art";
import { doll } from "../dolls.js";
import { alive, printed, scattered, stars } from "../printing.js";

/**
 * Read by name as `light`, `base` and `deep`: light for caps and sunny corners, deep for the faces
 * turned away. Towers, domes and houses share it, so the town changes colour as a whole.
 */
const clay = fourTones("#F8D9A0", "#E8B26C", "#CC8A4E", "#8A5236");
/**
 * The blue side of the dunes by daylight. Rain, evening and the green end pass a colour of their
 * own instead.
 */
const shade = "#8C6A8E";
const teal = "#2C9C98";
const skin = "#E3A877";
const boy = { wears: teal, skirt: false, legs: "#F3E3C0", shoes: "#8A5236", skin, hair: "#2F2028", style: "short", trim: "#FFE9B8" };
const girl = { wears: "#D8503F", style: "braids", hair: "#2F2028", legs: "#F3E3C0", shoes: "#8A5236", skin, trim: "#FFE9B8" };
/**
 * `tall` makes the difference in height here. The spreads draw this child at almost the same scale
 * as the others, 1.3 beside 1.35 or 1.4, so without it the three would be nearly equal.
 */
const small = { tall: 0.78, wears: "#F0B23A", style: "bob", hair: "#3E2A2A", legs: teal, shoes: "#8A5236", skin, trim: "#FFFFFF" };

const noon = ["#F7C873", "#FBE0A6", "#FDF0D0"];
const heat = ["#F2A35C", "#F8CC83", "#FBE5B8"];
/**
 * This sky and the one of the evening are darker than the others, so their spreads also set a
 * light `color` for the words, in place of the brown `ink`.
 */
const rainy = ["#5C7FA6", "#93B1C4", "#D9D5C0"];
const evening = ["#2F2F63", "#6B4A80", "#E08A78"];

// A dune: light on one side, blue on the other.
function dune(points, color, side) {
  // Exactly three points are read: the left foot, the crest and the right foot, in that order. The
  // curves and the shadow rely on x growing from one to the next.
  const [[x0, y0], [x1, y1], [x2, y2]] = points;
  // The second shape repeats the curve from the crest to the right foot with the same control
  // point, so the shadow lies exactly on the edge; alter that curve in both or a gap opens. For
  // 360,560 to 840,660 the control is 640,590. The shadow then returns lower down, from 840,720 to
  // 400,680. The body itself goes down to 940, below the page, so no foot of it shows.
  return [
    shape(path`M${x0} ${y0}Q${(x0 + x1) / 2} ${y1 + 8} ${x1} ${y1}Q${(x1 + x2) / 2 + 40} ${y1 + 30} ${x2} ${y2}V940H${x0}Z`, { fill: gradient(color) }),
    shape(path`M${x1} ${y1}Q${(x1 + x2) / 2 + 40} ${y1 + 30} ${x2} ${y2}V${y2 + 60}Q${(x1 + x2) / 2 - 60} ${y2 + 40} ${x1 + 40} ${y1 + 120}Q${x1 - 30} ${y1 + 60} ${x1} ${y1}Z`, { fill: side, opacity: 0.5 }),
  ];
}

// A windcatcher: a tower with slits that lead the wind down into the house.
function tower(x, ground, size, look = {}) {
  // The origin is the middle of the foot, and the cap ends 318 above it: a tower at 960 with size
  // 1.75 has its foot below the page and its top near 404, just under the cloud that sits on it.
  // The dark side is drawn first and the front beside it. `look` is spread last, so a caller can
  // add an opacity or even replace the place and the scale.
  return group([
    shape("M62 0V-300H92V0Z", { fill: clay.deep }),
    box(-62, -300, 124, 300, { fill: gradient([clay.light, clay.base], [0, 0], [1, 1]) }),
    [-36, -12, 12, 36].map((left) => [box(left - 7, -282, 14, 124, { corner: 7, fill: "#7A4A40" }), box(left - 7, -282, 5, 124, { corner: 3, fill: "#5B3440" })]),
    box(-74, -318, 176, 22, { corner: 6, fill: clay.light }), box(-70, -150, 134, 14, { fill: clay.deep, opacity: 0.5 }),
    [-54, -18, 18, 54].map((left) => shape("M0 -12L10 0L0 12L-10 0Z", { fill: teal, at: [left, -122] })),
  ], { at: [x, ground], scale: size, ...look });
}

/**
 * `r` is half the width, and the crown stands 1.2 times `r` above the ground: 108 for a dome of
 * 90. The T mirrors the first curve at the crown, so the right half follows from the left. The
 * teal ball sits on that point and needs the same 1.2.
 */
const dome = (x, ground, r) => [
  shape(path`M${x - r} ${ground}Q${x - r} ${ground - r * 1.16} ${x} ${ground - r * 1.2}T${x + r} ${ground}Z`, { fill: gradient([clay.light, clay.base, clay.deep], [0, 0], [1, 0.7]) }),
  circle(x, ground - r * 1.2, r * 0.1, { fill: teal }),
];

/**
 * Without a door a house serves as a roof to stand on. The dolls are placed on the lower edge of
 * its cap, at `ground - high + 6`: 900 and 230 give 676, and 960 and 240 give 726, the very
 * numbers in those spreads. Move such a house and its dolls have to move with it.
 */
function house(x, ground, wide, high, door = true) {
  // The side wall is 44 wide and its top falls by 24, which gives the house depth. The door is 126
  // high whatever the house is, so `high` must stay above that; the lowest house in the town has
  // 130. The windows move with the width instead, at 0.34 of it to each side, and need about 150
  // to keep clear of the door.
  return [
    shape(path`M${x + wide / 2} ${ground}V${ground - high}L${x + wide / 2 + 44} ${ground - high + 24}V${ground}Z`, { fill: clay.deep }),
    box(x - wide / 2, ground - high, wide, high, { fill: gradient([clay.light, clay.base], [0, 0], [0.6, 1]) }),
    box(x - wide / 2 - 8, ground - high - 12, wide + 16, 18, { corner: 6, fill: clay.light }),
    door && shape(path`M${x - 36} ${ground}V${ground - 80}Q${x - 36} ${ground - 118} ${x} ${ground - 126}Q${x + 36} ${ground - 118} ${x + 36} ${ground - 80}V${ground}Z`, { fill: teal }),
    door && line(path`M${x} ${ground}V${ground - 118}`, 4, { color: "#1C6E70" }),
    [-0.34, 0.34].map((part) => shape(path`M${x + part * wide - 14} ${ground - high * 0.5}v-26q0 -16 14 -18q14 2 14 18v26Z`, { fill: "#6B4048" })),
  ];
}

/**
 * Each leaf starts at 0,0 of its own path, so it turns about the crown at -220. The outermost
 * turns, -100 and 108, go past the horizontal and let those leaves droop. The dates come last, or
 * the leaves would hide them.
 */
const palm = (x, ground, size) => group([
  line("M0 0Q16 -110 0 -220", 22, { color: "#8A5A40" }),
  Array.from({ length: 7 }, (_, i) => line(path`M-9 ${-20 - i * 28}h18`, 4, { color: "#6B4034" })),
  [-100, -66, -30, 10, 44, 78, 108].map((turn) => shape("M0 0C30 -40 30 -110 0 -150C-30 -110 -24 -40 0 0Z", { fill: gradient(["#6FAE5A", "#2F7D58"]), at: [0, -220], turn })),
  [[-16, -196], [14, -190], [0, -178], [-6, -204]].map(([a, b]) => ellipse(a, b, 9, 12, { fill: "#A8502E" })),
], { at: [x, ground], scale: size });

// The little cloud. `mood` as people have them.
function cloud(x, y, size, mood = "smile", { color = ["#FFFFFF", "#F3F0FA", "#CFCBE6"], look = [0, 0] } = {}) {
  // Moves eyes, cheeks and mouth by the same amount, so the whole face looks somewhere while the
  // body stays in place.
  const [dx, dy] = look;
  // Centre and radius of each circle. They are joined into a single path further down, so the
  // colour runs once over the whole cloud; as separate shapes, each puff would show its own
  // shading and its own edge.
  const puffs = [[-120, 20, 62], [-66, -34, 74], [20, -58, 90], [104, -14, 70], [146, 28, 48], [-20, 30, 80], [70, 34, 70]];
  // `side` is -1 or 1 and sets the eye 36 from the middle. Closed eyes are one arc, starting 12 to
  // the left and 24 wide, bent upwards for laughing and downwards for sleep. Open eyes only grow
  // taller for "wow". The shift of `look` is already in these numbers, so they must not be moved
  // again.
  const eye = (side) => mood === "laugh" || mood === "asleep"
    ? line(path`M${side * 36 - 12 + dx} ${dy}q12 ${mood === "laugh" ? -16 : 12} 24 0`, 7, { color: "#3F355C" })
    : [ellipse(side * 36 + dx, dy, 9, mood === "wow" ? 14 : 11, { fill: "#3F355C" }), circle(side * 36 + dx + 3, dy - 4, 3, { fill: "#FFFFFF" })];
  // These outlines know nothing of `look`, which is why the mouth gets a group of its own with the
  // shift. A mood that is missing here leaves the cloud without a mouth.
  const mouth = { smile: line("M-14 24q14 13 28 0", 6, { color: "#3F355C" }), laugh: shape("M-24 20Q0 28 24 20Q20 52 0 52T-24 20Z", { fill: "#B8485E" }), sad: line("M-13 34q13 -14 26 0", 6, { color: "#3F355C" }), asleep: ellipse(0, 28, 6, 7, { fill: "#B8485E" }), wow: ellipse(0, 30, 9, 12, { fill: "#B8485E" }) }[mood];
  // The tear is there only when the cloud is sad, and it keeps its place when the face moves. A
  // new mood needs an entry in `mouth`, and one in `eye` if its eyes are to be closed.
  return group([
    shape(puffs.map(([a, b, r]) => circleOutline(a, b, r)).join(""), { fill: gradient(color), light: { depth: 12, shade: 0.24, tint: "#7A74B8" } }),
    ellipse(-66 + dx, 22 + dy, 17, 10, { fill: "#F7A0A8", opacity: 0.7 }), ellipse(66 + dx, 22 + dy, 17, 10, { fill: "#F7A0A8", opacity: 0.7 }),
    eye(-1), eye(1), group(mouth, { at: [dx, dy] }),
    mood === "sad" && shape("M52 18C62 34 62 46 52 46S42 34 52 18Z", { fill: "#6FB6EA" }),
  ], { at: [x, y], scale: size });
}

/**
 * Each drop starts between `from` and `to` and falls 20 to 42 further, slanting 6 to the left, so
 * the lowest can end below `to`. The rain takes two calls with different seeds, so the right half
 * does not repeat the left; that half starts at 270, lower than the line where the words begin.
 */
const drops = (width, count, from, to, seed = 4) => scattered(count, seed).map(([a, b, c]) => line(path`M${a * width} ${from + b * (to - from)}l-6 ${20 + c * 22}`, 5, { color: "#DDF0FF", opacity: 0.85 }));
/**
 * `top` is the height of the edge, which waves by about 20 and ends at `top` on the right. The
 * ripples lie between `top + 40` and 920, so `top` has to stay well above the bottom of the page.
 * There are 40 of them whatever the width, so they lie closer together on the narrow title.
 */
const sand = (width, top, colors = ["#F4C277", "#DE9550"]) => [shape(path`M-30 ${top + 20}Q${width * 0.3} ${top - 20} ${width * 0.6} ${top + 10}T${width + 30} ${top}V940H-30Z`, { fill: gradient(colors) }), scattered(40, 6).map(([a, b]) => ellipse(a * width, top + 40 + b * (880 - top), 16, 3, { fill: "#C27C42", opacity: 0.35 }))];
/**
 * The glow reaches five times the radius and goes under the disc. Put it after the sky and before
 * the dunes, so that they can cover its lower part.
 */
const ball = (x, y, r) => [glow(x, y, r * 5, { color: "#FFF3C0", strength: 0.9 }), circle(x, y, r, { fill: "#FFF6D0" })];

// The town between its dunes.
const town = (ground, x = 0) => group([
  tower(220, ground - 30, 0.7), dome(420, ground - 40, 90), house(640, ground - 16, 250, 140), tower(860, ground - 20, 0.86), dome(1050, ground - 30, 110), house(1290, ground, 260, 150), tower(1490, ground - 10, 0.66), house(120, ground, 220, 130),
], { at: [x, 0] });

/**
 * Each list is painted from back to front: sky, sun, dunes, town, sand and then the people, so an
 * entry moved forward covers what follows it in the distance. The title, the spreads and the end
 * begin with a box of sky that overlaps the page by 20, since no `ground` is given. The poster has
 * none and shows only the cloud with its drops.
 */
const book = printed(import.meta.url, {
  press: (drawing, size) => onPaper(drawing, size, { grain: 0.42, fine: 0.55 }),
  ink: "#6B3430",
  cloth: [fourTones("#5FC7BE", "#2C9C98", "#1D767C", "#11505A"), [shape("M-40 24a26 26 0 0 1 2 -50a36 36 0 0 1 66 -4a26 26 0 0 1 16 54Z", { fill: "#FFF4E0" }), [-22, 4, 28].map((x) => line(path`M${x} 34l-4 16`, 6, { color: "#F7C873" }))]],
  title: [
    [box(-20, -20, 840, 940, { fill: gradient(noon) }), ball(650, 330, 50), dune([[-20, 640], [360, 560], [840, 660]], ["#F4C277", "#E3A058"], shade), tower(170, 740, 1.05), dome(560, 740, 110), house(400, 760, 220, 130), sand(800, 740), alive("effects/boing", cloud(440, 420, 1.35, "smile"))],
    { at: [400, 80], size: 68, reach: 640, weight: 800 },
  ],
  spreads: [
    [
      [box(-20, -20, 1640, 940, { fill: gradient(heat) }), ball(330, 190, 66), dune([[-20, 560], [520, 420], [1240, 580]], ["#F4C277", "#E3A058"], shade), dune([[760, 580], [1280, 470], [1660, 580]], ["#F0B566", "#DB9248"], shade), town(700), sand(1600, 690), palm(80, 820, 0.9), palm(1540, 800, 0.75), alive("effects/pop", doll(330, 850, 1.2, boy, { mood: "smile", hands: [[-60, -90], [50, -170]] })), doll(510, 866, 1.2, girl, { mood: "wow", look: [2, -5] }), doll(680, 850, 1.2, small, { mood: "smile" })],
      { at: [1190, 90] },
    ],
    [
      [box(-20, -20, 1640, 940, { fill: gradient(heat) }), ball(1280, 470, 90), [0, 1, 2].map((i) => line(path`M${1060 - i * 30} ${620 + i * 34}q40 -16 80 0t80 0t80 0t80 0`, 6, { color: "#FFF3D0", opacity: 0.7 })), dune([[-20, 700], [700, 600], [1660, 740]], ["#F4C277", "#DE9550"], shade), dune([[-20, 800], [300, 720], [1100, 860]], ["#EFB062", "#D68B45"], shade), ellipse(500, 800, 250, 26, { fill: shade, opacity: 0.4 }), cloud(480, 400, 2.1, "sad", { look: [4, 6] }), line("M170 470q-60 20 -100 60M200 330q-60 -10 -110 10", 8, { color: "#FFFFFF", opacity: 0.7 })],
      { at: [1190, 90] },
    ],
    [
      [box(-20, -20, 1640, 940, { fill: gradient(noon) }), dune([[-20, 640], [600, 540], [1660, 660]], ["#F4C277", "#E3A058"], shade), tower(420, 960, 1.75), alive("effects/boing", cloud(420, 300, 1.35, "smile")), [[260, 520], [600, 500], [230, 640], [640, 640]].map(([x, y], i) => line(path`M${x} ${y}q${i % 2 ? 30 : -30} -30 0 -60t0 -50`, 7, { color: "#FFFFFF", opacity: 0.9 })), house(1180, 900, 640, 230, false), doll(950, 676, 1.35, boy, { mood: "laugh", hands: [[-100, -200], [60, -110]], left: false }), alive("effects/pop", doll(1180, 676, 1.35, girl, { mood: "laugh", hands: [[-96, -180], [70, -180]] })), alive("effects/boing", doll(1390, 676, 1.3, small, { mood: "wow", hands: [[-70, -150], [50, -80]], look: [-5, -4] }))],
      { at: [1190, 70] },
    ],
    [
      [box(-20, -20, 1640, 940, { fill: gradient(noon) }), house(800, 960, 1700, 240, false), cloud(560, 400, 2.3, "laugh"), doll(170, 726, 1.4, boy, { mood: "laugh", hands: [[-50, -110], [130, -150]] }), group([line("M0 60Q10 0 0 -70", 5, { color: "#8A6A5A" }), shape("M0 -110C34 -70 30 0 6 40C-26 10 -34 -60 0 -110Z", { fill: gradient(["#FFFFFF", "#C9CFE0"]) }), line("M0 40V-96", 3, { color: "#9AA2BC" })], { at: [366, 490], turn: 50 }), doll(1010, 726, 1.4, girl, { mood: "laugh", hands: [[-130, -150], [60, -90]] }), ellipse(820, 500, 44, 12, { fill: teal }), [[796, 488], [820, 482], [844, 488]].map(([x, y]) => ellipse(x, y, 14, 10, { fill: "#8A3E26" })), doll(1350, 726, 1.3, small, { mood: "laugh", hands: [[-40, -170], [40, -170]] })],
      { at: [1210, 70] },
    ],
    [
      [box(-20, -20, 1640, 940, { fill: gradient(rainy) }), dune([[-20, 620], [600, 540], [1660, 640]], ["#D9B078", "#B98656"], "#5A5A8C"), town(720), sand(1600, 720, ["#C9955E", "#A8714A"]), cloud(430, 250, 2, "laugh", { color: ["#E8ECF8", "#B9C4E0", "#8794C0"] }), drops(790, 60, 60, 860), group(drops(780, 50, 270, 860, 9), { at: [810, 0] }), [[300, 850, 130], [1180, 860, 170], [760, 800, 90]].map(([x, y, r]) => [ellipse(x, y, r, r * 0.17, { fill: "#8FC3DC" }), ellipse(x - r * 0.2, y - 3, r * 0.4, r * 0.05, { fill: "#FFFFFF", opacity: 0.8 })]), alive("effects/splash", doll(560, 850, 1.4, boy, { mood: "laugh", hands: [[-70, -190], [80, -180]], turn: -8 })), alive("effects/splash", doll(1010, 860, 1.4, girl, { mood: "laugh", hands: [[-80, -170], [70, -200]], turn: 8 })), alive("effects/splash", doll(1330, 850, 1.35, small, { mood: "laugh", hands: [[-56, -170], [56, -170]] }))],
      { at: [1190, 80], color: "#FFFFFF" },
    ],
    [
      [box(-20, -20, 1640, 940, { fill: gradient(evening) }), stars(1600, 420, 90, "#FFE9B8"), box(-20, 620, 1640, 320, { fill: gradient(["#3F7FA8", "#2A4C86"]) }), [680, 740, 800, 860].map((y, i) => line(path`M${1000 + i * 20} ${y}q30 -14 60 0t60 0M${1300 - i * 30} ${y + 20}q30 -14 60 0t60 0`, 6, { color: "#BFE3F2", opacity: 0.7 })), dune([[-20, 700], [400, 590], [1060, 940]], ["#9A5A70", "#6B3F66"], "#2F2F63"), alive("effects/snore", cloud(450, 380, 1.3, "asleep", { color: ["#FFFFFF", "#E9D8F0", "#B79AC8"] })), [[40, 300], [10, 380], [60, 470]].map(([x, y]) => line(path`M${x} ${y}h170q60 -4 54 -40t-44 -8`, 8, { color: "#E8D9F5", opacity: 0.75 })), tower(160, 800, 0.62, { opacity: 0.9 }), dome(300, 800, 60)],
      { at: [1190, 90], color: "#FFF3DC" },
    ],
  ],
  end: [
    [box(-20, -20, 840, 940, { fill: gradient(["#8CC4DC", "#D5EAE0", "#F7E6BC"]) }), cloud(400, 380, 1.15, "laugh"), alive("effects/pop", cloud(160, 310, 0.6, "smile")), alive("effects/boing", cloud(660, 320, 0.66, "wow")), alive("effects/pop", cloud(150, 460, 0.5, "laugh")), alive("effects/boing", cloud(690, 470, 0.5, "smile")), drops(800, 40, 460, 700), dune([[-20, 660], [400, 600], [840, 680]], ["#B9C77A", "#8FAE5C"], "#4A8A5C"), tower(130, 780, 0.6), dome(670, 780, 66), shape("M-20 760Q400 720 840 770V940H-20Z", { fill: gradient(["#9CC46A", "#5F9E54"]) }), scattered(26, 4).map(([a, b], i) => [line(path`M${a * 800} ${800 + b * 90}v-22`, 4, { color: "#3F7A44" }), circle(a * 800, 776 + b * 90, 9, { fill: ["#D8503F", "#FFFFFF", "#F0B23A"][i % 3] })]), doll(300, 880, 1.1, boy, { mood: "laugh", hands: [[-60, -180], [60, -180]] }), doll(500, 880, 1.1, girl, { mood: "laugh", hands: [[-60, -180], [60, -180]] })],
    { at: [400, 80] },
  ],
  poster: [cloud(486, 200, 0.72, "smile"), [430, 470, 510, 550].map((x) => line(path`M${x} 270l-8 30`, 8, { color: "#FFF3DC" }))],
});

export default book.pictures;
/**
 * Runs when the module loads, so the whole book is put together on import, before anyone asks for
 * a page.
 */
export const { texts } = book;
