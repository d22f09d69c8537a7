// The seventh S: a Nowruz table cut out of coloured paper, sheet upon sheet, with spring before the window.
import { box, boxOutline, circle, circleOutline, ellipse, flowerOutline, fourTones, group, heartOutline, line, path, shape, text } from "#art";
import { doll } from "../dolls.js";
import { alive, printed, scattered } from "../printing.js";

const white = "#FFFFFF";
/**
 * Every doll below gets this as its last argument. It repeats the white edge of 5 and the shadow
 * of 5 that cut gives by default, so change both places together, or people and things will look
 * cut from different sheets.
 */
const paper = { edge: [white, 5], shadow: 5 };
const mint = "#BFE3D3";
const rose = "#F58CA0";
// Nobody wears shoes on the carpet: their feet are of the colour of their stockings.
const sara = { wears: "#E94F64", style: "bunches", trim: white, pattern: scattered(24, 3).map(([a, b]) => circle(a * 150 - 75, -b * 130 - 30, 6, { fill: "#FFD9A0" })), shoes: "#3F4E86" };
const nima = { tall: 0.78, wears: "#F7B538", legs: "#3C8DAD", skirt: false, style: "short", hair: "#5A3A2E", shoes: "#3C8DAD" };
const granny = { tall: 1.35, wears: "#8C6BC0", scarf: "#F3D9F2", skirt: true, shoes: "#3F4E86" };
const father = { tall: 1.6, wears: "#3C8DAD", legs: "#3D4A7A", skirt: false, hair: "#33262E", style: "short", shoes: "#3D4A7A" };
const mother = { tall: 1.5, wears: "#2FA08A", scarf: "#F58CA0", shoes: "#3F4E86" };

// A piece of paper: its white edge shows where it was cut.
const cut = (outline, fill, { width = 5, ...look } = {}) => group([shape(outline, { fill }), line(outline, width, { color: white })], { shadow: 5, ...look });
/**
 * The look goes on to cut as it is: width is taken out there for the white edge, and other keys,
 * such as shadow or clip, reach the group and win over its default shadow.
 */
const disc = (x, y, r, fill, look) => cut(circleOutline(x, y, r), fill, look);

/**
 * Functions, so that each use builds a drawing of its own. They are drawn round the origin, most
 * with their base near y 54, because thing() just scales and moves them. table() puts that origin
 * 66 below the cloth's edge: at size 0.98 the foot of the grass pot comes to 66 + 54 × 0.98, about
 * 119, near the plate's centre at 104.
 */
const things = {
  apple: () => [cut("M0 -48C-20 -66 -64 -56 -62 -8C-60 40 -26 56 0 46C26 56 60 40 62 -8C64 -56 20 -66 0 -48Z", "#E94F64"), line("M0 -50Q2 -72 14 -82", 8, { color: "#7A4A34" }), cut("M10 -66C22 -92 54 -90 62 -78C50 -58 26 -56 10 -66Z", "#58B368", { width: 3 }), ellipse(-30, -14, 9, 16, { fill: "#FFC2C2", turn: 14 })],
  coin: () => [disc(-24, 16, 40, "#E8A62A"), disc(24, 12, 44, "#FBC740"), line(circleOutline(24, 12, 30), 4, { color: "#E8A62A" }), shape(heartOutline(24, 14, 15), { fill: "#E8A62A" })],
  // The 15 blades fan out from ±63 at the root to ±84 at the tip, and i % 3 ends them at -74, -88
  // and -102 in turn. Their roots at y 6 lie below the pot's rim at 0, so the pot has to come
  // after them to hide the ends.
  grass: () => [Array.from({ length: 15 }, (_, i) => line(path`M${i * 9 - 63} 6Q${i * 10 - 70} -40 ${i * 12 - 84} ${-74 - (i % 3) * 14}`, 9, { color: ["#58B368", "#8CCB5E", "#3E9A5A"][i % 3] })), cut("M-78 0H78L62 54H-62Z", "#F58CA0"), line("M-68 22H68", 9, { color: white })],
  garlic: () => [cut("M0 -72C6 -40 62 -30 58 14C54 50 22 54 0 46C-22 54 -54 50 -58 14C-62 -30 -6 -40 0 -72Z", "#FBF1E4"), line("M0 -50C-26 -20 -24 20 -12 42M0 -50C26 -20 24 20 12 42", 4, { color: "#D8B9C4" })],
  sumac: () => [cut("M-56 -12Q0 -74 56 -12Z", "#A92F45"), cut("M-74 -14H74Q66 54 0 54T-74 -14Z", "#2F9DB5"), [-40, 0, 40].map((x) => shape("M0 -10L10 0L0 10L-10 0Z", { fill: "#FFE4A0", at: [x, 16] }))],
  vinegar: () => [cut("M-18 -92H18V-56Q44 -40 44 -10V54H-44V-10Q-44 -40 -18 -56Z", "#C9743F"), cut(boxOutline(-18, -112, 36, 24, 6), "#7A4A34", { width: 3 }), cut(boxOutline(-30, -16, 60, 40, 8), "#FFF3DC", { width: 3 }), circle(0, 4, 12, { fill: "#8E3B62" })],
  squirrel: () => squirrel(),
};
/**
 * The name has to be a key of things; with another one undefined is called, which throws a
 * TypeError.
 */
const thing = (name, x, y, size = 1) => group(things[name](), { at: [x, y], scale: size });

/**
 * Parts are painted in list order, so the tail lies behind the body and the seam over it. The side
 * values -1 and 1 mirror ears and eyes, but the glint in both eyes moves by +2, as if lit from one
 * direction. The arms are a path of two strokes: a new pose should keep their starts near x ±26, y
 * 20, where the shoulders are, and move the ends.
 */
function squirrel(arms = "M-26 20L-58 -6M26 20L58 -6") {
  return [
    cut("M40 50C130 50 150 -40 110 -80C90 -104 52 -96 50 -66C50 -46 74 -46 74 -28C74 0 44 10 30 30Z", "#D9793A"),
    cut("M0 -30C50 -24 60 60 44 84H-44C-60 60 -50 -24 0 -30Z", "#E8924A"),
    ellipse(0, 40, 26, 36, { fill: "#FFE9CC" }),
    [-1, 1].map((side) => cut(path`M${side * 18} -84Q${side * 40} -126 ${side * 46} -78Z`, "#D9793A", { width: 4 })),
    disc(0, -56, 46, "#E8924A"),
    [-1, 1].map((side) => [circle(side * 17, -60, 7, { fill: "#3A2430" }), circle(side * 17 + 2, -62, 2.4, { fill: white }), ellipse(side * 30, -44, 9, 6, { fill: "#F07A6A", opacity: 0.6 })]),
    ellipse(0, -48, 7, 5, { fill: "#7A3A2E" }),
    line("M-9 -38q9 9 18 0", 4, { color: "#7A3A2E" }),
    line(arms, 18, { color: "#D9793A" }),
    // A toy: its seam shows.
    line("M0 -24V70", 3, { color: "#B95F2A", opacity: 0.5 }),
  ];
}

/**
 * Here x and y place the root of the twig, the point it turns and scales about. Blossoms 0, 3 and
 * 6 are white, the other six pink. The window's branch is rooted at -190, left of the clip edge at
 * -166, and so seems to grow in from outside.
 */
const branch = (x, y, size, turn = 0) =>
  group([
    line("M0 0C80 -20 150 -10 260 -60M120 -16C150 -60 190 -70 210 -110", 12, { color: "#8A5A44" }),
    [[60, -20], [110, -30], [160, -20], [214, -50], [262, -62], [150, -56], [186, -84], [212, -114], [30, 6]].map(([left, top], i) => [cut(flowerOutline(left, top, 24, 5), i % 3 ? "#F9B4C4" : white, { width: 2, shadow: 3 }), circle(left, top, 7, { fill: "#E94F64" })]),
  ], { at: [x, y], scale: size, turn });

// The room: a wall of pale sheets, a window, and spring in it.
function room(width, { window = 400, wall = "#FFE6C7", strip = "#FBD3A8", floor = "#F0A56B" } = {}) {
  // A window of null leaves it out and puts false into the list, so whoever draws the list must
  // pass over that; undefined means 400, and 0 is still a place. The wall strips run down to 680,
  // and the floor, cut later from 640, hides their ends. The carpet's teeth are 80 wide and start
  // at -40, hence the one extra: a width of 800 needs 11, the last from 760 to 840, or the right
  // edge stays bare.
  return [
    box(-20, -20, width + 40, 940, { fill: wall }),
    Array.from({ length: Math.ceil(width / 100) }, (_, i) => box(i * 100 + 30, -20, 40, 700, { fill: strip, opacity: 0.6 })),
    window !== null && group([
      cut(boxOutline(-170, -210, 340, 420, 150), "#9ADCF0"),
      group([circle(70, -90, 46, { fill: "#FFE27A" }), cut("M-200 120Q-80 20 40 110T220 90V240H-200Z", "#8CCB5E"), cut("M-200 180Q-60 100 80 170T220 160V260H-200Z", "#58B368"), branch(-190, 10, 0.9, -8)], { clip: boxOutline(-166, -206, 332, 412, 148) }),
      line("M0 -206V206M-166 20H166", 12, { color: white }),
      cut(boxOutline(-190, 196, 380, 34, 10), white),
    ], { at: [window, 300] }),
    cut(path`M-30 640H${width + 30}V940H-30Z`, floor),
    Array.from({ length: Math.ceil(width / 80) + 1 }, (_, i) => shape(path`M${i * 80 - 40} 646l40 44l40 -44Z`, { fill: "#E4566B", opacity: 0.7 })),
  ];
}

// The cloth with its seven places; `set` are the things on it from right to left.
function table(x, y, wide, set, size = 1) {
  // Seven places have six steps between their centres, and the remaining 1.4 leaves 0.7 of a step
  // at either end. With wide at 1240 a step is about 167.6, so the outer places lie 503 from the
  // middle and 117 from the cloth's edge.
  const step = wide / 7.4;
  return [
    cut(path`M${x - wide / 2 - 30} ${y}H${x + wide / 2 + 30}L${x + wide / 2 + 90} ${y + 210}H${x - wide / 2 - 90}Z`, "#2FA08A"),
    line(path`M${x - wide / 2 - 34} ${y + 24}H${x + wide / 2 + 34}M${x - wide / 2 - 78} ${y + 186}H${x + wide / 2 + 78}`, 8, { color: "#FFD97A" }),
    Array.from({ length: 7 }, (_, i) => {
      const place = x + (3 - i) * step;
      // A plate without a thing stays empty: six names leave set[6] undefined, and the leftmost
      // plate shows alone. The plate comes first in the pair so that the thing stands on it.
      return [ellipse(place, y + 104, step * 0.46, 40, { fill: "#1F7F70" }), set[i] && alive("effects/pop", thing(set[i], place, y + 66, size))];
    }),
  ];
}

/**
 * The first spread lays these and leaves the seventh place bare. The last spread writes the same
 * six out again behind the squirrel, which takes the rightmost place and moves the rest one to the
 * left, so a new order here has to be repeated there.
 */
const six = ["apple", "coin", "grass", "garlic", "sumac", "vinegar"];
const card = (x, y, width, height) => cut(boxOutline(x, y, width, height, 34), "#FFFDF6", { width: 4 });
/**
 * The coloured sign lies 4 to the left and 6 above the white one, which therefore shows along its
 * lower right like the thickness of the sheet.
 */
const letter = (x, y, size, color = "#E94F64") => group([text("س", 0, 0, size, { color: white, weight: 800 }), text("س", -4, -6, size, { color, weight: 800 })], { at: [x, y], shadow: 5 });

/**
 * Everything here is built when the module loads, so the constants it uses must stand above it.
 * Title, spreads and end each pair a list of drawings, from back to front, with the place of their
 * text; a room is 800 wide on title and end, 1600 on a spread. The order matters: Sara's legs come
 * before the vase that swallows them, and the tail before Nima, who stands in front of it. The 20
 * sunrays are 18 degrees apart to close the circle, and the odd ones are transparent, which leaves
 * 10.
 */
const book = printed(import.meta.url, {
  ink: "#7A2F4A",
  cloth: [fourTones("#F79AAD", "#E96A84", "#C94468", "#8E2A4C"), [shape(flowerOutline(0, 0, 44, 5), { fill: white }), circle(0, 0, 13, { fill: "#FBC740" })]],
  title: [
    [room(800, { window: 400, wall: mint, strip: "#A9D6C4" }), letter(150, 640, 190, "#3C8DAD"), letter(680, 330, 120, "#F7B538"), alive("effects/boing", doll(400, 870, 1.5, sara, { mood: "wow", hands: [[-64, -200], [64, -200]], look: [0, -5] }, paper)), thing("apple", 140, 800, 1.1), thing("garlic", 660, 800, 1.1)],
    { at: [400, 60], size: 78, reach: 380, weight: 800, behind: card },
  ],
  spreads: [
    [
      [room(1600, { window: 330 }), branch(1310, 560, 0.8), doll(560, 760, 1.5, sara, { mood: "smile", hands: [[-120, -120], [110, -124]], look: [3, 5] }, paper), table(790, 650, 1240, six, 0.98)],
      { at: [1190, 70], behind: card },
    ],
    [
      [
        room(1600, { window: null, wall: "#D6EBF7", strip: "#BFDDF0" }),
        // Somebody looks very hard into a vase.
        group([line("M-30 -20V-120M34 -20V-140", 30, { color: sara.legs ?? "#3F4E86" }), cut("M-54 -118Q-52 -154 -28 -154T0 -118Z", "#7C3B3B"), cut("M10 -138Q12 -174 36 -174T64 -138Z", "#7C3B3B"), cut("M-80 14Q-70 -40 0 -44T80 14Z", "#E94F64")], { at: [330, 470], turn: 6 }),
        group([cut("M-110 0H110Q70 60 150 170Q180 330 60 380H-60Q-180 330 -150 170Q-70 60 -110 0Z", "#3C8DAD"), cut(boxOutline(-126, -20, 252, 44, 20), "#F7B538"), [0, 1, 2, 3, 4].map((i) => shape(flowerOutline(-112 + i * 56, 210, 26, 4), { fill: white }))], { at: [330, 470] }),
        cut("M820 900C900 690 1060 650 1420 690L1560 900Z", "#8C6BC0"), cut("M830 900C820 760 900 690 1020 668C980 740 930 830 980 900Z", "#E94F64"),
        alive("effects/boing", doll(1190, 850, 1.35, { ...sara }, { mood: "sad", hands: [[-150, -60], [86, -190]], look: [-4, 4] }, paper)),
        text("؟", 600, 420, 220, { color: "#F7B538" }), text("؟", 700, 620, 130, { color: "#E94F64" }),
      ],
      { at: [1190, 70], behind: card },
    ],
    [
      [
        room(1600, { window: null, wall: "#FFF0B8", strip: "#FBE08C" }),
        alive("effects/pop", group([doll(220, 850, 1.55, granny, { mood: "smile", hands: [[-60, -130], [106, -200]] }, paper), group(cut("M-70 30C-74 -20 -40 -30 -20 -10C10 20 60 0 74 26V44H-70Z", "#8C4A3A"), { at: [400, 516], scale: 1.1 })])),
        doll(640, 850, 1.25, sara, { mood: "wow", hands: [[-96, -170], [96, -170]] }, paper),
        alive("effects/boing", group([doll(1130, 850, 1.5, father, { mood: "laugh", hands: [[-112, -230], [60, -120]] }, paper), group(cut("M-60 -70C-70 20 -10 80 74 70C78 60 76 52 68 48C10 44 -24 0 -34 -74C-44 -82 -54 -80 -60 -70Z", "#FBC740"), { at: [930, 470], turn: 10 })])),
        [[400, 420], [930, 360]].map(([x, y]) => line(path`M${x - 26} ${y - 26}l52 52m0 -52l-52 52`, 14, { color: "#E94F64" })),
      ],
      { at: [1180, 60], size: 35, behind: card },
    ],
    [
      [
        room(1600, { window: 1320 }),
        [[860, 400], [900, 470], [860, 540]].map(([x, y]) => line(path`M${x} ${y}h150`, 14, { color: white })),
        // Only its tail shows yet.
        group(cut("M10 60C130 60 150 -40 110 -80C90 -104 52 -96 50 -66C50 -46 74 -46 74 -28C74 0 44 10 0 20Z", "#D9793A"), { at: [690, 640], scale: 1.9, turn: 14 }),
        group([doll(0, 0, 2.1, nima, { mood: "laugh", hands: [[-84, -120], [40, -66]] }, paper)], { at: [600, 830], turn: -9 }),
        alive("effects/boing", doll(220, 850, 1.3, sara, { mood: "wow", hands: [[-60, -110], [90, -150]], look: [6, 0] }, paper)),
      ],
      { at: [1190, 610], behind: card },
    ],
    [
      [
        box(-20, -20, 1640, 940, { fill: "#F7B538" }),
        Array.from({ length: 20 }, (_, i) => shape("M0 0L-110 -1400H110Z", { fill: "#FBD067", at: [560, 470], turn: i * 18, opacity: i % 2 ? 0 : 1 })),
        cut("M-30 800Q400 740 800 800T1630 790V930H-30Z", "#2FA08A"),
        doll(560, 880, 1.5, nima, { mood: "laugh", hands: [[-56, -216], [56, -216]] }, paper),
        group(squirrel("M-30 20L-78 -30M30 20L78 -30"), { at: [560, 370], scale: 2.1 }),
        alive("effects/applause", doll(180, 860, 1.3, sara, { mood: "laugh", hands: [[-12, -96], [18, -104]] }, paper)),
        alive("effects/applause", doll(1010, 860, 1.3, granny, { mood: "laugh", hands: [[-14, -128], [18, -134]] }, paper)),
        alive("effects/applause", doll(1250, 860, 1.3, father, { mood: "laugh", hands: [[-14, -150], [20, -158]] }, paper)),
        alive("effects/applause", doll(1470, 860, 1.3, mother, { mood: "laugh", hands: [[-14, -140], [18, -146]] }, paper)),
        letter(960, 330, 170), letter(290, 250, 130, "#3C8DAD"),
      ],
      { at: [1210, 70], behind: card },
    ],
    [
      [
        room(1600, { window: 330, wall: mint, strip: "#A9D6C4" }), branch(1300, 560, 0.9),
        doll(420, 740, 1.35, sara, { mood: "laugh", hands: [[-90, -150], [70, -120]] }, paper), doll(690, 740, 1.4, nima, { mood: "laugh", hands: [[-60, -130], [70, -130]] }, paper),
        doll(960, 730, 1.1, granny, { mood: "smile" }, paper), doll(1180, 730, 1.1, father, { mood: "smile" }, paper),
        table(790, 660, 1240, ["squirrel", "apple", "coin", "grass", "garlic", "sumac", "vinegar"], 0.95),
        scattered(34, 8).map(([a, b, c], i) => cut(flowerOutline(a * 1560 + 20, 40 + b * 560, 10 + c * 8, 5), [rose, white, "#FBC740"][i % 3], { width: 2, shadow: 3 })),
      ],
      { at: [1190, 60], behind: card },
    ],
  ],
  end: [
    [
      room(800, { window: null, wall: "#F9C3CE", strip: "#F7B1C0", floor: "#E96A84" }),
      branch(40, 460, 1), branch(560, 330, 0.8, -20),
      doll(400, 860, 1.9, nima, { mood: "laugh", hands: [[-46, -96], [46, -96]] }, paper),
      alive("effects/boing", group(squirrel("M-26 20L-52 34M26 20L52 34"), { at: [400, 766], scale: 0.8 })),
      alive("effects/bite", thing("apple", 130, 790)), thing("grass", 670, 790),
    ],
    { at: [400, 60], behind: card },
  ],
  poster: [group(squirrel("M-30 20L-70 -24M30 20L70 -24"), { at: [470, 230], scale: 1.35 })],
});

export default book.pictures;
export const { texts } = book;
