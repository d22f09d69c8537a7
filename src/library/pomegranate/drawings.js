// One pomegranate for all: the longest night, dark blue outside and red and gold within, printed like a woodcut.
import { box, boxOutline, circle, circleOutline, ellipse, fourTones, glow, gradient, group, line, onPaper, path, shape } from "#art";
import { doll } from "../dolls.js";
import { alive, printed, scattered } from "../printing.js";

const night = "#14213F";
const blue = "#27407A";
const red = "#C7263F";
const wine = "#861B36";
const gold = "#F0B547";
const cream = "#FBEBCB";
const dark = "#1B1428";
const carved = { edge: [dark, 4] };

// Nobody wears shoes on the carpet: their feet are of the colour of their stockings. Outside they do.
const outside = { shoes: wine };
const girl = { wears: red, style: "braids", hair: "#2A1C26", legs: blue, shoes: blue, trim: gold, skin: "#F4C49A" };
const granny = { tall: 1.35, wears: "#37528F", scarf: cream, shoes: "#3F4E86", skin: "#EDB98D", pattern: scattered(26, 2).map(([a, b]) => circle(a * 190 - 95, -b * 170 - 40, 6, { fill: gold })) };
const neighbour = { tall: 1.55, wears: "#B5642B", skirt: false, legs: dark, beard: "#4A3436", hair: "#4A3436", shoes: dark, skin: "#E8B183" };
const aunt = { tall: 1.5, wears: "#2E7D74", scarf: gold, shoes: "#3F4E86", skin: "#F0BE93" };
const traveller = { tall: 1.5, wears: "#5B4A86", skirt: false, legs: dark, shoes: dark, skin: "#EDB98D", hat: (r, form) => [form(path`M${-r * 1.02} 0Q${-r} ${-r * 1.1} 0 ${-r * 1.1}T${r * 1.02} 0Z`, "#7B8FC4"), form(boxOutline(-r * 1.12, -10, r * 2.24, 26, 13), cream)] };

// Carved in wood: a dark line around a flat colour.
const cut = (outline, fill, width = 4, look = {}) => group([shape(outline, { fill }), line(outline, width, { color: dark })], look);

function pomegranate(x, y, size, open = false) {
  const seeds = scattered(60, 4).map(([a, b]) => [(a - 0.5) * 128, (b - 0.5) * 110]).filter(([a, b]) => (a / 66) ** 2 + (b / 56) ** 2 < 0.95);
  return group([
    cut("M-20 -84L-34 -122L-12 -108L0 -128L12 -108L34 -122L20 -84Z", red),
    cut("M0 -92C70 -92 100 -46 96 4C92 62 50 94 0 94S-92 62 -96 4C-100 -46 -70 -92 0 -92Z", gradient(["#E2405A", red, wine], [0.2, 0], [0.8, 1])),
    !open && [line("M-62 -40Q-50 -66 -24 -72", 9, { color: "#F58CA0" }), line("M-70 -12v14", 8, { color: "#F58CA0" })],
    open && [
      cut("M-74 8C-70 -52 -40 -66 0 -64S70 -52 74 8C70 50 40 66 0 66S-70 50 -74 8Z", cream),
      seeds.map(([a, b], i) => [ellipse(a, b, 9.5, 12, { fill: i % 3 ? red : "#E2405A", turn: i * 40 }), ellipse(a - 3, b - 4, 2.6, 3.6, { fill: "#FFC9CE" })]),
    ],
  ], { at: [x, y], scale: size });
}

const flakes = (width, count, from = 0, to = 900, seed = 3) => scattered(count, seed).map(([a, b, c]) => circle(a * width, from + b * (to - from), 3 + c * 6, { fill: "#FFFFFF", opacity: 0.9 }));
const rays = (x, y, radius, color = gold) => Array.from({ length: 28 }, (_, i) => line(path`M0 ${-radius}V${-radius - 26 - (i % 2) * 30}`, 7, { color, at: [x, y], turn: (i * 360) / 28 }));

function house(x, ground, width, height, lit = true) {
  return [
    cut(path`M${x - width / 2} ${ground}V${ground - height}Q${x} ${ground - height - 90} ${x + width / 2} ${ground - height}V${ground}Z`, blue),
    cut(path`M${x - width / 2 - 16} ${ground - height + 14}Q${x} ${ground - height - 110} ${x + width / 2 + 16} ${ground - height + 14}Q${x} ${ground - height - 54} ${x - width / 2 - 16} ${ground - height + 14}Z`, "#FFFFFF"),
    [-0.26, 0.26].map((part) => [lit && glow(x + part * width, ground - height * 0.55, 130, { color: "#FFC65A", strength: 0.6 }), cut(path`M${x + part * width - 30} ${ground - height * 0.36}V${ground - height * 0.6}a30 30 0 0 1 60 0V${ground - height * 0.36}Z`, lit ? gold : night)]),
  ];
}

// The warm room: everybody sits around the low table with its quilt.
function room(width, { window = true } = {}) {
  return [
    box(-20, -20, width + 40, 940, { fill: gradient(["#5A1F35", "#8A2E3C"]) }),
    Array.from({ length: Math.ceil(width / 120) + 1 }, (_, i) => Array.from({ length: 5 }, (_, j) => shape("M0 -20L14 0L0 20L-14 0Z", { fill: "#A84A48", opacity: 0.55, at: [i * 120 + (j % 2) * 60, 70 + j * 110] }))),
    window && [cut(boxOutline(90, 90, 300, 290, 20), night), group(flakes(300, 26, 0, 280, 6), { at: [90, 96] }), line("M240 90V380M90 236H390", 10, { color: gold }), line(boxOutline(90, 90, 300, 290, 20), 12, { color: gold })],
    cut(path`M-30 660H${width + 30}V940H-30Z`, "#B5642B"),
    Array.from({ length: Math.ceil(width / 90) + 1 }, (_, i) => [shape("M0 -22L24 0L0 22L-24 0Z", { fill: gold, at: [i * 90, 700] }), shape("M0 -10L10 0L0 10L-10 0Z", { fill: wine, at: [i * 90, 700] })]),
  ];
}

const lamp = (x, y) => [glow(x, y, 330, { color: "#FFC65A", strength: 0.7 }), line(path`M${x} -20V${y - 60}`, 5, { color: dark }), cut("M-44 30Q-60 -40 0 -62T44 30Q0 50 -44 30Z", "#FFD97A", 4, { at: [x, y] }), cut("M-20 -56H20L12 -74H-12Z", gold, 4, { at: [x, y] })];

const korsi = (x, y, size) => group([
  cut("M-300 0H300L380 190Q0 230 -380 190Z", red),
  Array.from({ length: 9 }, (_, i) => [cut("M0 -30L34 0L0 30L-34 0Z", i % 2 ? gold : cream, 3, { at: [i * 76 - 304, 104] }), shape("M0 -12L13 0L0 12L-13 0Z", { fill: wine, at: [i * 76 - 304, 104] })]),
  cut("M-310 -24H310V14H-310Z", "#8A5A34"),
], { at: [x, y], scale: size });

const card = (x, y, width, height) => [cut(boxOutline(x, y, width, height, 12), cream, 5), line(boxOutline(x + 11, y + 11, width - 22, height - 22, 8), 3, { color: red })];

const book = printed(import.meta.url, {
  press: (drawing, size) => onPaper(drawing, size, { grain: 0.5, fine: 0.35 }),
  ink: "#3A1526",
  cloth: [fourTones("#F6C75E", "#E0A038", "#B97522", "#7A4614"), pomegranate(0, 6, 0.44)],
  title: [
    [box(-20, -20, 840, 940, { fill: gradient([night, blue]) }), flakes(800, 70), glow(400, 560, 420, { color: "#FFC65A", strength: 0.55 }), rays(400, 570, 270), alive("effects/pop", pomegranate(400, 570, 2.2)), cut("M-30 830Q400 770 830 830V930H-30Z", "#FFFFFF")],
    { at: [400, 80], size: 66, reach: 560, weight: 800, behind: card },
  ],
  spreads: [
    [
      [
        box(-20, -20, 1640, 940, { fill: gradient([night, blue]) }), shape("M250 104a66 66 0 1 0 62 90a58 58 0 0 1 -62 -90Z", { fill: cream }), flakes(1600, 110),
        cut("M-30 620Q300 540 700 610T1630 590V930H-30Z", "#8FA6D6"), house(1000, 640, 250, 170), house(1340, 660, 330, 200, false), house(420, 800, 560, 330),
        cut("M-30 800Q400 750 800 800T1630 780V930H-30Z", "#FFFFFF"), doll(900, 860, 1.2, { ...granny, ...outside }, { mood: "smile", hands: [[-44, -104], [44, -104]] }, carved), alive("effects/pop", pomegranate(900, 716, 0.46)),
      ],
      { at: [1190, 80], behind: card },
    ],
    [
      [
        room(1600, { window: false }), lamp(680, 170),
        // The door stands open, and the snow comes in with them.
        cut(path`M170 700V250Q170 110 350 110T530 250V700Z`, night), group(flakes(340, 40, 0, 560, 9), { at: [180, 130] }), line("M170 700V250Q170 110 350 110T530 250V700", 18, { color: gold }),
        doll(350, 760, 1.5, traveller, { mood: "wow", hands: [[-100, -150], [96, -190]] }, carved), flakes(300, 12, 480, 560, 5).map((flake) => group(flake, { at: [200, 0] })), cut("M-70 0Q-60 -46 0 -46T70 0Z", "#FFFFFF", 3, { at: [350, 348], scale: 0.7 }),
        doll(650, 850, 1.3, neighbour, { mood: "laugh" }, carved), alive("effects/pop", doll(960, 850, 1.3, aunt, { mood: "laugh", hands: [[-80, -130], [84, -210]] }, carved)), cut(boxOutline(1078, 770, 120, 86, 14), wine, 4), alive("effects/boing", doll(1330, 850, 1.25, girl, { mood: "wow", hands: [[-86, -150], [86, -150]] }, carved)),
      ],
      { at: [1190, 70], size: 36, behind: card },
    ],
    [
      [room(1600), lamp(800, 150), alive("effects/pop", doll(470, 880, 2.1, girl, { mood: "sad", hands: [[-40, -100], [96, -140]], look: [6, -2] }, carved)), doll(1130, 900, 1.75, granny, { mood: "smile", hands: [[-110, -170], [50, -120]], look: [-5, 3] }, carved), pomegranate(830, 560, 0.95)],
      { at: [1210, 56], size: 36, reach: 600, behind: card },
    ],
    [
      [box(-20, -20, 1640, 940, { fill: gradient(["#3A1230", wine]) }), glow(410, 500, 760, { color: "#FFB54A", strength: 0.9 }), rays(410, 500, 380), rays(410, 500, 500, "#E2405A"), alive("effects/star", pomegranate(410, 520, 3.15, true)), scattered(26, 7).map(([a, b, c], i) => ellipse(980 + a * 580, 380 + b * 470, 12 + c * 8, 16 + c * 10, { fill: i % 2 ? "#E2405A" : gold, turn: i * 33 }))],
      { at: [1200, 80], behind: card },
    ],
    [
      [
        room(1600, { window: false }), lamp(420, 150),
        doll(190, 720, 1.35, neighbour, { mood: "laugh", hands: [[-70, -150], [70, -130]] }, carved), doll(420, 700, 1.3, girl, { mood: "laugh", hands: [[-70, -150], [70, -150]] }, carved), doll(650, 720, 1.35, granny, { mood: "laugh" }, carved), doll(980, 720, 1.35, aunt, { mood: "smile", hands: [[-76, -160], [60, -120]] }, carved), doll(1220, 720, 1.35, traveller, { mood: "laugh" }, carved),
        korsi(720, 660, 1.75), pomegranate(720, 580, 0.62, true),
        [250, 480, 980, 1180].map((x, i) => [cut("M-50 0H50Q44 38 0 38T-50 0Z", "#2E7D74", 4, { at: [x, 610] }), Array.from({ length: 7 }, (_, j) => ellipse(x - 30 + j * 10, 602 - (j % 3) * 9 - (i % 2), 7, 9, { fill: red }))]),
      ],
      { at: [1190, 60], size: 35, reach: 610, behind: card },
    ],
    [
      [
        box(-20, -20, 1640, 940, { fill: gradient([night, "#3A5596"]) }), flakes(1600, 90), house(1330, 640, 420, 250),
        cut("M-30 620Q500 560 1000 620T1630 600V930H-30Z", "#FFFFFF"), group([ellipse(820, 740, 160, 34, { fill: "#C3D0EE" }), cut("M700 738Q820 690 940 738Q820 780 700 738Z", "#7A4A34", 4), glow(820, 726, 120, { color: "#FF6A7E", strength: 0.8 }), ellipse(820, 730, 15, 20, { fill: red, turn: 20 })], { at: [-200, 0] }),
        doll(340, 800, 1.75, { ...girl, ...outside }, { mood: "smile", hands: [[-40, -80], [130, -70]], look: [5, 6] }, carved), flakes(1600, 26, 300, 880, 12),
      ],
      { at: [1190, 60], behind: card },
    ],
  ],
  end: [
    [
      box(-20, -20, 840, 940, { fill: gradient(["#8FD0E8", "#E9F4D2"]) }), circle(650, 330, 62, { fill: gold }), rays(650, 330, 82),
      cut("M-30 700Q400 630 830 700V930H-30Z", "#7FB35A"), cut("M250 790Q400 730 550 790Q400 830 250 790Z", "#7A4A34"),
      line("M400 790C396 700 410 640 400 560M402 690C440 660 460 640 470 600M398 650C360 620 350 600 344 566", 12, { color: "#6B4A34" }),
      [[400, 540, 0], [474, 580, 50], [340, 546, -40], [440, 640, 80], [364, 610, -80], [424, 584, 30], [374, 690, -70]].map(([x, y, turn]) => cut("M0 0C18 -16 20 -44 0 -66C-20 -44 -18 -16 0 0Z", "#3E8A4A", 3, { at: [x, y], turn })),
      cut("M-14 0Q-22 -30 0 -40T14 0Z", "#E2405A", 3, { at: [478, 590] }),
      alive("effects/boing", doll(170, 850, 1.5, { ...girl, ...outside }, { mood: "laugh", hands: [[-70, -160], [96, -140]] }, carved)), alive("effects/pop", doll(660, 860, 1.3, { ...granny, ...outside }, { mood: "laugh", hands: [[-90, -140], [60, -120]] }, carved)),
    ],
    { at: [400, 70], behind: card },
  ],
  poster: [pomegranate(480, 226, 1.25, true)],
});

export default book.pictures;
export const { texts } = book;
