// The sorting hall of the post office, midnight before a holiday: kraft brown, airmail red and blue, stamp green.
//
//   hall                1920 × 1080   rail above, sorting table from 880 down, the wall of stamps on the left
//   box open closed      270 × 250    stands on the table; things go in behind open-front
//   claw, claw-shut      190 × 180    hangs on its cable from the rail
//   stamp-WHO            200 × 220    who waits for a present; wish shows it beside the stamp
//   thing-NAME           150 × 150
import {
  backdrop, banner, box, boxOutline, circle, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, mascot, once, path, shape, sprite,
} from "#art";

/**
 * Four tones run from light to dark; single ones are taken by name, such as green.deep. These
 * constants must stand above things and pictures, which draw with them at once.
 */
const kraft = fourTones("#E9C08F", "#C99561", "#A06F48", "#6B4638");
const paper = fourTones("#FFF9EA", "#FBEBCB", "#E3C79C", "#A98662");
const red = "#E2504C";
const blue = "#3F6FC9";
const green = fourTones("#8FD6A8", "#3FA06F", "#2C7A5B", "#1D5447");
const steel = fourTones("#EAF0F8", "#AFBDD3", "#7687A8", "#46527A");
const brass = fourTones("#FFF3C4", "#F6C860", "#CF8E35", "#87552B");
const night = "#2B2850";

/**
 * Each key must be the Id of a Present, which looks for thing-ID. The lumps of sugar are given by
 * their middles, so half their size comes off: the one at -28, 26 starts at -55, 1.
 */
const things = {
  rattle: icon("maracas", 0, 0, 118),
  honey: icon("honey-pot", 0, 0, 118),
  ice: icon("ice", 0, 0, 118),
  "squeaky-ball": ball(),
  seeds: seeds(),
  sugar: [[-28, 26], [30, 26], [0, -22]].map(([x, y]) => box(x - 27, y - 25, 54, 50, { corner: 9, color: fourTones("#FFFFFF", "#FBF7FA", "#DDD3E4", "#A99CBC"), light: 7, shadow: 3 })),
};

// Added before the loop below turns all things into pictures. In a fan the turn also sets how far
// aside each piece goes: a spoon turned by -28 stands at -19.6.
Object.assign(things, {
  nails: [[-34, 8, -24], [-8, -6, -6], [20, 4, 10], [42, 10, 28]].map(([x, y, turn]) => group([shape("M-6 -44H6V34L0 54L-6 34Z", { color: steel, light: 4 }), ellipse(0, -46, 17, 7, { color: steel, light: 3 })], { at: [x, y], turn })),
  "bicycle-bell": [shape("M-56 18C-54 -38 -30 -54 0 -54S54 -38 56 18Z", { color: steel, light: 13 }), ellipse(0, 20, 60, 13, { color: steel, light: 4 }), box(-16, 28, 32, 22, { corner: 8, color: brass, light: 4 }), shape("M40 26Q78 22 74 -6Q68 -18 58 -6Q60 10 36 12Z", { color: colors.red, light: 4 }), ellipse(-22, -22, 9, 15, { fill: "#FFFFFF", opacity: 0.8, turn: 30 })],
  needles: [[-28, -1], [28, 1]].map(([turn, side]) => group([box(-4, -62, 8, 118, { corner: 4, color: brass, light: 3 }), circle(0, -64, 12, { color: colors.red, light: 4 })], { turn, at: [side * -4, 0] })).concat([circle(0, 26, 36, { color: colors.violet, light: 9 }), line("M-30 14Q0 -8 32 16M-34 30Q0 6 34 32M-24 48Q2 24 28 46", 5, { color: colors.violet.light, opacity: 0.9 })]),
  spoons: [-28, 0, 28].map((turn) => group([box(-5, -22, 10, 82, { corner: 5, color: steel, light: 3 }), ellipse(0, -38, 19, 27, { color: steel, light: -5 })], { turn, at: [turn * 0.7, 4] })),
  pencils: [[-26, colors.red], [-9, colors.saffron], [9, colors.green], [26, colors.blue]].map(([turn, color]) => group([box(-8, -34, 16, 84, { corner: 3, color, light: 4 }), shape("M-8 -34L0 -60L8 -34Z", { color: fourTones("#FFE3B8", "#F2C68E", "#C89660", "#8A6038"), light: 2 }), shape("M-3 -50L0 -60L3 -50Z", { fill: color.deep })], { turn, at: [turn * 1.1, 4] })),
  clock: icon("alarm-clock", 0, 0, 118),
});

/**
 * From the Who of a Present to the icon with its face. A new Who needs an entry here, or there is
 * no stamp-WHO for Stamp to show.
 */
const faces = {
  carpenter: "man-construction-worker", cook: "man-cook", cyclist: "boy", grandmother: "old-woman", pupil: "girl", rooster: "rooster",
  baby: "baby", bear: "bear", snowman: "snowman",
  dog: "dog-face", sparrow: "bird", horse: "horse-face",
};

/**
 * Functions declared further down can already be called here. The two claws share one frame and
 * one head, so changing one for the other moves just the fingers.
 */
const pictures = {
  hall: backdrop(hall()),
  closed: sprite(300, 290, closedBox()),
  open: sprite(290, 330, openBox()),
  "open-front": sprite(300, 230, openFront()),
  claw: sprite(210, 200, claw(16)),
  "claw-shut": sprite(210, 200, claw(-4)),
  cable: sprite(24, 120, box(-5, -58, 10, 116, { color: steel, light: 2 })),
  trolley: sprite(170, 90, [box(-70, -26, 140, 46, { corner: 14, color: green, light: 7 }), [-44, 44].map((x) => circle(x, -24, 15, { color: steel, light: 4 }))]),
  wish: sprite(200, 190, [shape("M-80 0L-58 -16V16Z", { fill: "#FFFFFF" }), circle(8, 0, 74, { color: fourTones("#FFFFFF", "#FFFDF8", "#F1E2D2", "#C4A78E"), light: 5, shadow: 6 })]),
  ear: sprite(130, 130, [icon("ear", -14, 0, 84), [26, 44].map((r) => line(path`M${r} ${-r * 0.6}Q${r + 14} 0 ${r} ${r * 0.6}`, 7, { color: blue }))]),
  postmark: sprite(120, 120, group([line("M-44 0a44 44 0 1 0 88 0a44 44 0 1 0 -88 0Z", 7, { color: green.deep }), icon("sparkles", 0, 0, 52)], { turn: -14 })),
  lamp: sprite(190, 180, [glow(0, 24, 60, { color: "#FFE7A0", strength: 0.9 }), shape("M-62 26C-60 -20 -30 -40 0 -40S60 -20 62 26Z", { color: green, light: 8 }), ellipse(0, 28, 50, 9, { fill: "#FFF3C0" })]),
  mailbox: sprite(200, 250, [contactShadow(0, 92, 70, 12), icon("postbox", 0, 0, 180)]),
  halo: sprite(300, 300, [glow(0, 0, 140, { color: "#FFF0BE", strength: 0.95 })], { scale: 0.5 }),
  letter: sprite(130, 110, icon("envelope", 0, 0, 88, { shadow: 5 })),
  letters: sprite(210, 130, [contactShadow(0, 48, 84, 10), icon("envelope", -30, 6, 100, { turn: -12 }), icon("incoming-envelope", 40, 8, 96, { turn: 10 })]),
};

for (const [name, thing] of Object.entries(things)) pictures[`thing-${name}`] = sprite(190, 180, group(thing, { shadow: 5 }));
for (const [name, face] of Object.entries(faces)) pictures[`stamp-${name}`] = sprite(230, 260, stamp(face));

pictures.icon = sprite(150, 150, [copyOf(pictures.closed, 0, 20, 112), copyOf(pictures["claw-shut"], 0, -34, 76)]);
// Has to come after the loop over faces, which makes stamp-bear and stamp-baby.
pictures.banner = banner(
  [
    copyOf(pictures["stamp-bear"], 88, 110, 150), copyOf(pictures["stamp-baby"], 88, 284, 150),
    copyOf(pictures.closed, 300, 300, 210), copyOf(pictures.claw, 300, 130, 190),
    mascot(520, 380, 320, { pose: "waving", face: "laughing", outfit: "Green" }),
  ],
  { behind: copyOf(pictures.hall, 330, 160, 1000) },
);

export default pictures;

/**
 * Unlike the sprites, which are drawn round 0, 0, the hall counts from its upper left corner, 1920
 * across and 1080 down.
 */
function hall() {
  const holes = [];
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 7; column++) {
      // The seventh column ends at 430 + 816 + 120 = 1366 and the fourth row at 752, which leaves
      // 22 to each edge of the shelf; one more of either needs a larger shelf.
      const [x, y] = [430 + column * 136, 226 + row * 136];
      holes.push(box(x, y, 120, 118, { corner: 8, fill: gradient(["#4A3140", "#6E4A48"]) }));
      // Reckoned from the place instead of by chance, so the hall looks the same each time it is
      // drawn: from 30 to 79, and 57 in column 2, row 1.
      const tall = 30 + ((column * 37 + row * 53) % 50);
      // Three to five letters, each 5 taller than the one before, on one floor at y + 114. Even 79
      // + 20 stays below the 118 of the hole.
      for (let letter = 0; letter < 3 + ((column + row) % 3); letter++) {
        holes.push(box(x + 14 + letter * 18, y + 114 - tall - letter * 5, 13, tall + letter * 5, { corner: 2, fill: ["#E8D3AE", "#C7A47E", "#D9B9A0", "#B9C0CF"][(letter + column) % 4] }));
      }
    }
  }
  // Scattered without chance: 83 and 340 share no factor, so no two of the 16 stars have the same
  // x.
  const stars = Array.from({ length: 16 }, (_, i) => circle(1490 + ((i * 83) % 340), 150 + ((i * 59) % 270), 2 + (i % 3), { fill: "#FFF6D0" }));
  // Painted from back to front. The houses reach down to 506 while the pane ends at 424, so the
  // clip has to cut them. Rail and table run from -60 to 1980, which keeps their ends out of
  // sight.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#6D4A4C", "#A87755", "#C08C60"]) }),
    Array.from({ length: 13 }, (_, i) => box(i * 160 - 2, 0, 4, 900, { fill: "#5A3A44", opacity: 0.25 })),
    once([
      box(408, 204, 980, 570, { corner: 18, color: kraft, light: 10, shadow: 12 }), holes,
      box(1462, 118, 396, 330, { corner: 26, color: paper, light: 9, shadow: 10 }),
      group([box(1486, 142, 348, 282, { fill: gradient(["#1D2150", "#3D4587", "#6C6AA8"]) }), stars, glow(1740, 216, 120, { color: "#FFF0B8", strength: 0.8 }), shape("M1742.6 174.1A42 42 0 1 1 1705.8 240.3A38 38 0 0 0 1742.6 174.1Z", { fill: "#FFF4CC" }),
        [1500, 1580, 1650, 1730, 1790].map((x, i) => box(x, 350 + (i % 3) * 18, 66, 120, { fill: "#20234E" })), [1520, 1604, 1670, 1752].map((x) => box(x, 392, 14, 16, { fill: "#FFD774" }))], { clip: boxOutline(1486, 142, 348, 282, 14) }),
      box(1652, 140, 14, 286, { color: paper, light: 3 }),
      box(36, 200, 330, 664, { corner: 24, color: green, light: 10, shadow: 12 }), box(58, 222, 286, 620, { corner: 14, fill: "#245C4B" }),
    ]),
    glow(900, 60, 800, { color: "#FFD58A", strength: 0.45 }),
    box(-60, 62, 2040, 30, { color: steel, light: 7, shadow: 9 }),
    box(-60, 878, 2040, 260, { color: kraft, light: 12 }),
    box(-60, 878, 2040, 26, { fill: "#F3D3A4", opacity: 0.7 }),
    airmail(-20, 1000, 1960, 30),
  ];
}

// The red and blue edge of a letter that flies.
function airmail(x, y, width, height) {
  // Marks 18 wide, one every 36, blue first, then red by turns. Rounding up can overshoot: at a
  // width of 1960 the 55th starts at 1944 and leans out to 1980, so they are clipped below.
  const marks = Array.from({ length: Math.ceil(width / 36) }, (_, i) => shape(path`M${x + i * 36} ${y + height}l${height * 0.6} ${-height}h18l${-height * 0.6} ${height}Z`, { fill: i % 2 ? red : blue }));
  return [box(x, y, width, height, { fill: "#FFF6E4" }), group(marks, { clip: boxOutline(x, y, width, height) })];
}

/**
 * The lid overlaps the body by 26. The floor at 112 lies 33 above the lower edge of its frame, as
 * the 82 of openFront does in its own; change them together.
 */
function closedBox() {
  return [
    contactShadow(4, 112, 124, 14, { opacity: 0.5 }),
    box(-118, -70, 236, 182, { corner: 14, color: kraft, light: 12 }),
    airmail(-106, 78, 212, 18),
    box(-128, -100, 256, 56, { corner: 14, color: kraft, light: 9, shadow: 5 }),
    box(-15, -100, 30, 178, { fill: green.base, opacity: 0.95 }),
    [-1, 1].map((side) => ellipse(side * 30, -108, 30, 17, { color: green, light: 6, turn: side * 20 })), circle(0, -104, 12, { color: green, light: 4 }),
    [-46, 46].map((x) => [circle(x, 8, 13, { fill: "#FFFFFF" }), circle(x, 10, 8, { fill: "#3A2437" }), circle(x + 3, 6, 3, { fill: "#FFFFFF" })]),
    line("M-62 44Q-48 56 -34 44M34 44Q48 56 62 44", 5, { color: "#E88A6C", opacity: 0.6 }),
  ];
}

/**
 * Just what lies behind a thing in the box. The inside is 228 wide against the 236 of openFront,
 * whose edges therefore cover it.
 */
function openBox() {
  return [
    shape("M-112 -10L-140 -74L-34 -66L-20 -10ZM112 -10L140 -74L34 -66L20 -10Z", { color: kraft, light: 7 }),
    box(-114, -20, 228, 90, { corner: 10, fill: gradient(["#4B2F38", "#7B5143"]) }),
    glow(0, -4, 90, { color: "#FFD98C", strength: 0.55 }),
  ];
}

/**
 * As wide as the closed body, with the same eyes, but the pupils sit 3 above their middle instead
 * of 2 below: the box looks up.
 */
function openFront() {
  return [
    contactShadow(4, 82, 124, 14, { opacity: 0.5 }),
    box(-118, -72, 236, 154, { corner: 14, color: kraft, light: 12 }),
    airmail(-106, 48, 212, 18),
    [-46, 46].map((x) => [circle(x, -22, 13, { fill: "#FFFFFF" }), circle(x, -25, 8, { fill: "#3A2437" }), circle(x + 3, -28, 3, { fill: "#FFFFFF" })]),
    ellipse(0, 8, 15, 12, { fill: "#5A2B36" }),
  ];
}

/**
 * A larger spread turns the fingers further apart: 16 gives the left one 16 and the right one -16,
 * while -4 turns them the other way and closes them.
 */
function claw(spread) {
  const finger = (side) => path`M${side * 4} -40C${side * 36} -24 ${side * 66} 6 ${side * 62} 38C${side * 58} 60 ${side * 38} 72 ${side * 16} 78L${side * 22} 60C${side * 38} 50 ${side * 42} 32 ${side * 38} 20C${side * 32} 0 ${side * 10} -14 ${side * -8} -24Z`;
  return [
    [-1, 1].map((side) => shape(finger(side), { color: steel, light: 7, turn: side * -spread })),
    circle(0, -42, 40, { color: green, light: 10 }),
    [-14, 14].map((x) => [circle(x, -46, 11, { fill: "#FFFFFF" }), circle(x, -43, 6, { fill: night })]),
    line("M-12 -24Q0 -16 12 -24", 5, { color: night }),
    circle(0, -82, 11, { color: brass, light: 3 }),
  ];
}

function stamp(face) {
  const edge = [];
  for (let i = 0; i < 8; i++) edge.push([-91 + i * 26, -102], [-91 + i * 26, 102]);
  // Runs from 1 to 7, for the rows at top and bottom already hold the corners.
  for (let i = 1; i < 8; i++) edge.push([-91, -102 + i * 25.5], [91, -102 + i * 25.5]);
  // Teeth in the colour of the paper melt into it and leave a perforated rim; the group gives them
  // one shadow together.
  return [
    group([box(-92, -103, 184, 206, { fill: "#FFF8E8" }), edge.map(([x, y]) => circle(x, y, 9, { fill: "#FFF8E8" }))], { shadow: 6 }),
    box(-74, -84, 148, 168, { corner: 8, fill: gradient(["#BFE3E8", "#F6DCA8"]) }),
    icon(face, 0, 4, 130),
  ];
}

function ball() {
  // The band runs from -60 to 60, past the ball's radius of 54, so it is clipped to the ball.
  return [circle(0, 0, 54, { color: colors.red, light: 12 }), group([line("M-60 -8Q0 26 60 -8", 17, { color: "#FFF1C9" })], { clip: "M-54 0a54 54 0 1 0 108 0a54 54 0 1 0 -108 0Z" }), circle(22, -28, 8, { fill: "#FFFFFF", opacity: 0.8 })];
}

function seeds() {
  // Cut to a heap: a grain stays if it lies below a slope that falls from -30 in the middle. The
  // first, at -42, -26, would have to be below -9 and goes; the second, at -5, -3, stays.
  const grains = Array.from({ length: 46 }, (_, i) => [((i * 37) % 84) - 42, -26 + ((i * 23) % 34)]).filter(([x, y]) => y > -30 + Math.abs(x) * 0.5);
  return [
    shape("M-58 0C-40 -44 40 -44 58 0Z", { color: brass, light: 5 }), grains.map(([x, y]) => ellipse(x, y, 6, 4.5, { color: brass.edge })),
    shape("M-62 -2H62C60 36 36 54 0 54S-60 36 -62 -2Z", { color: colors.blue, light: 10 }),
  ];
}
