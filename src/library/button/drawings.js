// Mum's button: the first day at kindergarten, drawn with wax crayons on white paper as the children there draw.
import { box, boxOutline, circle, circleOutline, crayon, ellipse, fourTones, group, heartOutline, line, path, shape, starOutline } from "#art";
import { doll, faceOf } from "../dolls.js";
import { alive, printed, scattered } from "../printing.js";

/**
 * Also the pencil edge in `drawn` and the seam of the coat. The `ink` handed to `printed` repeats
 * this hex as plain text, so a change here has to be made there too, or the words and the outlines
 * no longer match.
 */
const pencil = "#4B3B6B";
const red = "#E8414B";
const yellow = "#FFC52E";
const blue = "#4A8FE0";
const green = "#55B356";
const orange = "#FF8B3D";
const violet = "#9A6FD6";
/**
 * Goes last into `doll`, so that figures get the same pencil edge, 5 wide, that `outlined` gives
 * to things by default. The tiny mother on the sheet of paper is called without it.
 */
const drawn = { edge: [pencil, 5] };

/**
 * One look shared by the title, the spreads, the end and the poster, so the child stays the same
 * from page to page.
 */
const parsa = { wears: blue, skirt: false, legs: "#E9A23B", shoes: red, hair: "#4A2F2A", style: "short", trim: yellow };
const friend = { wears: yellow, style: "bunches", hair: "#2E2230", legs: green, shoes: violet, trim: "#FFFFFF" };
/**
 * Of these looks only the two grown-ups set `tall`; the children leave it out and take what `doll`
 * does without it.
 */
const mother = { tall: 1.6, wears: green, scarf: orange, shoes: "#7A4A3A", trim: "#FFFFFF" };
const teacher = { tall: 1.6, wears: violet, scarf: "#F7A8C4", shoes: red, trim: yellow };

/**
 * The fill comes first and the line second, both from one outline, so the pencil lies over the
 * edge of the colour. Without a fill the `&&` hands `group` a falsy entry and only the line
 * remains. `look` belongs to the group, so a turn or a scale moves both together; as the fourth
 * argument it obliges the caller to write out the width as well.
 */
const outlined = (outline, fill, width = 5, look = {}) => group([fill && shape(outline, { fill }), line(outline, width, { color: pencil })], look);

/**
 * Drawn round its own middle with a radius of 100, so `size` reads as the radius in hundredths:
 * 0.56 gives about 56, and the 0.3 of the poster about 30. x and y are the centre, not a corner.
 */
function button(x, y, size) {
  // The thread runs from hole to hole, its ends on their centres at 22 and -22, and has to come
  // after them: drawn earlier, its ends would vanish under the dark circles.
  return group([
    outlined(circleOutline(0, 0, 100), red, 6),
    line(circleOutline(0, 0, 72), 7, { color: "#B92338" }),
    [[-22, -22], [22, -22], [-22, 22], [22, 22]].map(([a, b]) => circle(a, b, 11, { fill: "#7A1A2E" })),
    line("M-22 -22L22 22M22 -22L-22 22", 7, { color: "#FFFFFF" }),
  ], { at: [x, y], scale: size });
}

// A hand's quick hatching fills a large place.
const hatched = (x, y, width, height, color, step = 22) =>
  line(Array.from({ length: Math.ceil(width / step) }, (_, i) => path`${i ? "L" : "M"}${x + i * step} ${i % 2 ? y + height : y}`).join(""), step * 0.72, { color, opacity: 0.85 });

/**
 * Twelve rays at steps of 30 degrees close the circle. They reach from 82 to 124, clear of the
 * disc of 60, so the whole sun takes 124 times `size` on each side: at 0.5 in the window that is
 * 62, which keeps it inside its pane of 210 by 150.
 */
const sun = (x, y, size) => group([outlined(circleOutline(0, 0, 60), yellow), Array.from({ length: 12 }, (_, i) => line("M0 -82V-124", 11, { color: orange, turn: i * 30 })), faceOf(60, "smile")], { at: [x, y], scale: size });
const cloud = (x, y, size) => outlined("M-90 20C-130 20 -124 -30 -84 -28C-80 -74 -10 -80 4 -44C40 -70 90 -40 74 -10C110 -8 104 26 74 24Z", "#D7EBFF", 5, { at: [x, y], scale: size });
/**
 * Each band is 20 wide and its radius is 20 less than the one before, so the colours touch without
 * a gap and keep one centre. A radius of 330 gives 330, 310 and so on down to 230 for violet,
 * which leaves room for the house of 260 beneath. The radius must stay above 100, or the inner
 * arcs collapse.
 */
const rainbow = (x, y, radius) => [red, orange, yellow, green, blue, violet].map((color, i) => line(path`M${x - radius + i * 20} ${y}A${radius - i * 20} ${radius - i * 20} 0 0 1 ${x + radius - i * 20} ${y}`, 20, { color }));
/**
 * The origin is the foot of the stem, so a larger `size` grows upwards from the ground. Five
 * petals sit on a circle of 18 round the point 78 above it; sine for x and minus cosine for y put
 * the first one straight up, at -96. The yellow heart comes last, over their inner edges.
 */
const flower = (x, ground, color, size = 1) => group([line("M0 0V-64", 7, { color: green }), line("M0 -14q26 -20 30 -34M0 -10q-26 -16 -30 -30", 7, { color: green }), [0, 72, 144, 216, 288].map((turn) => circle(18 * Math.sin((turn * Math.PI) / 180), -78 - 18 * Math.cos((turn * Math.PI) / 180), 14, { fill: color })), circle(0, -78, 11, { fill: yellow })], { at: [x, ground], scale: size });
/**
 * `y` is the upper edge of the meadow, and the hatching goes 130 below it: from 800 down to 930.
 * Both parts start at -20 and run past `width`, so no bare strip shows at the sides. The `t`
 * mirrors the first curve, so the edge rises once and then dips.
 */
const grass = (width, y) => [hatched(-20, y, width + 60, 130, "#8FD16A", 30), line(path`M-20 ${y}q${width / 4} -18 ${width / 2} 0t${width / 2 + 40} 0`, 8, { color: green })];
const hearts = (places) => places.map(([x, y, size]) => outlined(heartOutline(0, 0, 30), "#FF8FA0", 4, { at: [x, y], scale: size }));

// Where the work is done: a table as children draw it.
const table = (x, y, width) => [line(path`M${x - width / 2 + 40} ${y}V${y + 190}M${x + width / 2 - 40} ${y}V${y + 190}`, 24, { color: "#C98A4B" }), outlined(boxOutline(x - width / 2, y - 22, width, 44, 16), "#F2B872")];

/**
 * x and y mark the middle of the lower edge, which makes stacking simple: the block is 104 high
 * and the tower steps by 106, so one standing at 850 ends at 746 and the next one stands at 744.
 * `sign` must be a key of `marks`; another word would give `shape` no outline.
 */
function block(x, y, color, sign) {
  const marks = { heart: heartOutline(0, 0, 26), star: starOutline(0, 2, 28), round: circleOutline(0, 0, 22) };
  return [outlined(boxOutline(x - 52, y - 104, 104, 104, 12), color), shape(marks[sign], { fill: "#FFFFFF", at: [x, y - 52] })];
}

/**
 * Reaches 40 past the page on the left, the right and the top, and down to 940. It is handed to
 * `printed` uncalled, because its width has to be filled in there.
 */
const paper = (width) => box(-40, -40, width + 80, 980, { fill: "#FFFEF9" });
/**
 * The tower picks from this list with `i % 6`, so its seventh and eighth blocks are red and yellow
 * again. A colour added here would give one more crayon on the table, but would not reach the
 * tower until that 6 is changed too.
 */
const colours = [red, yellow, blue, green, orange, violet];

/**
 * A scene is a pair: the drawing, listed from back to front, and the place of its words.
 * `import.meta.url` is the address of this very module, so the call has to stay here; from a
 * shared helper it would name the helper instead.
 */
const book = printed(import.meta.url, {
  // White paper stays white: only what was drawn is of wax.
  ground: paper,
  press: (drawing, size) => crayon(drawing, size, { rough: 8, gaps: 0.72 }),
  ink: "#4B3B6B",
  cloth: [fourTones("#FFE27A", "#FFC52E", "#F09A22", "#A8601E"), button(0, 0, 0.44)],
  title: [
    [sun(130, 330, 0.9), hearts([[640, 330, 1], [700, 420, 0.7], [150, 560, 0.8]]), doll(400, 860, 1.7, parsa, { mood: "smile", hands: [[-34, -92], [34, -92]] }, drawn), alive("effects/chime", button(400, 706, 0.62)), flower(110, 860, red, 1.2), flower(690, 860, violet, 1.3), flower(610, 870, orange, 0.9)],
    { at: [400, 90], size: 80, reach: 640, weight: 800 },
  ],
  spreads: [
    [
      [alive("effects/chime", sun(110, 130, 0.8)), cloud(590, 120, 0.9), grass(1600, 800), rainbow(1210, 800, 330), outlined(boxOutline(1080, 540, 260, 262, 20), "#FFF1C4"), outlined("M1150 800V660Q1150 600 1210 600T1270 660V800Z", red), circle(1252, 716, 9, { fill: yellow }), flower(900, 836, red), flower(1500, 850, blue, 1.2), flower(60, 850, orange, 1.2), doll(420, 850, 1.45, mother, { mood: "smile", hands: [[-70, -130], [96, -90]], look: [4, 5] }, drawn), doll(600, 856, 1.45, parsa, { mood: "sad", hands: [[-48, -108], [-30, -70]], look: [-5, -3] }, drawn)],
      { at: [1210, 90], size: 36 },
    ],
    [
      [
        // The coat is very large, and a thread is all that is left of its button.
        outlined("M-60 940V420Q-40 180 180 160H330Q470 200 500 420L560 940Z", green, 7), line("M256 170V940", 7, { color: pencil }), [330, 760].map((y) => button(320, y, 0.5)), line("M306 530q16 30 -6 50t20 44M326 530q-10 26 14 40", 6, { color: red }), outlined("M180 160Q256 250 330 160L300 120H210Z", orange, 6),
        outlined("M470 520Q620 480 730 560Q780 590 760 640Q700 700 560 660L500 640Z", "#F7CDA4", 6), alive("effects/chime", button(690, 520, 0.78)), hearts([[830, 420, 1.1], [900, 350, 0.7], [560, 380, 0.8]]),
        alive("effects/pop", doll(1110, 860, 1.75, parsa, { mood: "wow", hands: [[-110, -150], [60, -90]], look: [-6, -2] }, drawn)),
      ],
      { at: [1200, 70], size: 34, reach: 610 },
    ],
    [
      [table(520, 640, 760), doll(500, 812, 1.6, parsa, { mood: "smile", hands: [[-84, -172], [40, -112]], look: [-4, 2] }, drawn), table(520, 640, 760), outlined(boxOutline(560, 540, 190, 90, 6), "#FFFFFF", 5, { turn: 0 }), group([doll(0, 0, 0.26, mother, { mood: "smile" })], { at: [650, 626] }), colours.map((color, i) => line(path`M${180 + i * 38} ${610 - (i % 2) * 8}l26 -26`, 14, { color })), alive("effects/chime", button(346, 520, 0.42)), hearts([[500, 250, 1.2], [590, 200, 0.8], [420, 190, 0.7]]), group([shape("M0 0h420v300h-420Z", { fill: "#E4F2FF" }), line(boxOutline(0, 0, 420, 300, 10), 14, { color: blue }), line("M210 0V300M0 150H420", 9, { color: blue }), sun(90, 74, 0.5)], { at: [1030, 420] })],
      { at: [1210, 100] },
    ],
    [
      [
        // Seen from below, as somebody sees it who looks under a table.
        outlined(boxOutline(60, 230, 1080, 70, 20), "#F2B872", 7), line("M120 300V880M1080 300V880", 44, { color: "#C98A4B" }), hatched(170, 320, 860, 520, "#E6DCF5", 34), alive("effects/drop-soft", doll(420, 830, 1.6, friend, { mood: "sad", hands: [[-36, -150], [36, -150]], turn: -6 }, drawn)), [[300, 560], [270, 620], [560, 570], [590, 640]].map(([x, y]) => shape("M0 -18C14 0 14 14 0 14S-14 0 0 -18Z", { fill: blue, at: [x, y], scale: 1.4 })),
        alive("effects/boing", doll(1320, 850, 1.5, parsa, { mood: "wow", hands: [[-90, -130], [60, -90]], look: [-7, 2], turn: -12 }, drawn)),
      ],
      { at: [1200, 50], size: 34 },
    ],
    [
      [hatched(40, 560, 1500, 260, "#FFF0B5", 36), doll(205, 840, 1.8, friend, { mood: "smile", hands: [[-60, -90], [110, -116]], look: [6, 0] }, drawn), doll(640, 840, 1.8, parsa, { mood: "smile", hands: [[-128, -120], [60, -90]], look: [-6, 0] }, drawn), alive("effects/star", button(406, 624, 0.56)), hearts([[410, 420, 1.5], [490, 330, 0.9], [330, 320, 1]]), flower(1010, 840, red, 1.6), alive("effects/pop", flower(1200, 850, blue, 2)), flower(1400, 840, violet, 1.7)],
      { at: [1220, 90], size: 36 },
    ],
    [
      [grass(1600, 820), [[0, 0], [1, 0], [0, 1], [0, 2], [0, 3], [0, 4], [0, 5], [0, 6]].map(([across, up], i) => alive("effects/drop", block(540 + across * 110 + (up % 2 ? 10 : -8), 850 - up * 106, colours[i % 6], ["heart", "star", "round"][i % 3]))), outlined("M480 110L540 20L602 110Z", red), alive("effects/boing", doll(230, 860, 1.4, friend, { mood: "laugh", hands: [[-60, -170], [96, -180]] }, drawn)), doll(990, 860, 1.4, parsa, { mood: "laugh", hands: [[-90, -190], [60, -180]] }, drawn), alive("effects/boing", doll(1330, 860, 1.42, teacher, { mood: "wow", hands: [[-60, -210], [60, -210]], look: [-7, -6], turn: -10 }, drawn))],
      { at: [1210, 80] },
    ],
  ],
  end: [
    [alive("effects/chime", sun(680, 330, 0.7)), grass(800, 800), doll(250, 850, 1.45, mother, { mood: "laugh", hands: [[-60, -150], [84, -100]], look: [5, 4] }, drawn), doll(430, 856, 1.45, parsa, { mood: "laugh", hands: [[-50, -112], [66, -170]] }, drawn), doll(660, 850, 1.2, friend, { mood: "laugh", hands: [[-60, -180], [60, -100]] }, drawn), button(560, 604, 0.26), hearts([[340, 400, 1], [410, 340, 0.6]])],
    { at: [400, 90] },
  ],
  poster: [group([doll(0, 0, 1, parsa, { mood: "laugh", hands: [[-70, -170], [34, -92]] }, drawn)], { at: [480, 380] }), button(516, 290, 0.3)],
});

/**
 * Read as soon as `printed` returns, so that call must give back the object itself and not a
 * promise.
 */
export default book.pictures;
export const { texts } = book;
