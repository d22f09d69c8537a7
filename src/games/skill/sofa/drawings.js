// The sofa game: a bright living room at noon, mustard and rose, and the largest sofa of all.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   room                960, 540     wall with windows and pictures, floor, rug
//   sofa                700, 520     stands on 800
//   cushion-*           250, 545, 840, 1135 against its back at 400, and 400, 700, 1000 on the seat at 604
//   hideout-*           300, 700, 1100, 984: what cushions hide behind
//   sponge             1420, 900     walks in and cleans
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
  cloud,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  heartOutline,
  line,
  mascot,
  once,
  shape,
  sprite,
  starOutline,
} from "#art";

/**
 * The tones run from light to dark, and drawings pick single ones by name, such as mustard.deep on
 * the sofa's seams. These palettes must stay above cushions and pictures: those are built while
 * the module loads, and a const can't be read before its line has run.
 */
const mustard = fourTones("#FFE08A", "#F2B53C", "#D0862A", "#925320");
const rose = fourTones("#FFD0CC", "#F48E92", "#D2606F", "#953C55");
const cream = fourTones("#FFFFFF", "#FFF6E8", "#F5DFC8", "#CFA88C");
const wood = fourTones("#EBB683", "#C98654", "#9A5C3E", "#68392E");
const pink = fourTones("#FFDCEB", "#FFA6C9", "#EC6FA2", "#B04178");

// Two clues for each: its form and its colour.
export const cushions = {
  heart: [heartOutline(0, 2, 96), colors.red],
  star: [starOutline(0, 8, 112), colors.violet],
  flower: [flowerOutline(0, 0, 98, 5), pink],
  round: [circleOutline(0, 0, 92), colors.turquoise],
  square: [boxOutline(-88, -84, 176, 168, 30), colors.blue],
  roll: [boxOutline(-112, -50, 224, 100, 50), colors.green],
  moon: ["M26 -98A98 98 0 1 0 88 52A104 104 0 0 1 26 -98Z", cream, [-28, 20]],
};

/**
 * The functions below can already be called here, since declarations are hoisted. Sprites are
 * drawn round 0, 0, but the room counts from its upper left corner. On the wall each second row of
 * flowers moves by 50, half the step of 100, so that the rows don't stand in columns.
 */
const pictures = {
  room: backdrop([
    box(0, 0, 1920, 800, { fill: gradient(["#FFE9DC", "#FFD9CF", "#FBC4BE"]) }),
    Array.from({ length: 20 }, (_, i) => Array.from({ length: 8 }, (_, j) => shape(flowerOutline(50 + i * 100 + (j % 2) * 50, 40 + j * 100, 12, 5), { fill: "#F5A9A6", opacity: 0.34 }))),
    glow(420, 120, 900, { color: "#FFF6C8", strength: 0.85 }),
    // Above the rods the wall goes on, in higher windows, too.
    once(window(150, 66, 420, 330)),
    once(window(830, 66, 420, 330)),
    once(frame(1420, 120, 210, 170, [circle(1525, 205, 44, { color: colors.saffron, light: 8 }), [0, 45, 90, 135].map((turn) => group(box(-68, -4, 136, 8, { corner: 4, fill: "#F2B53C" }), { at: [1525, 205], turn: turn + 20 }))])),
    once(frame(1690, 90, 150, 190, shape(heartOutline(1765, 184, 46), { color: rose, light: 8 }))),
    once(frame(1650, 330, 190, 140, [shape("M1650 470L1710 380L1760 430L1790 400L1840 470Z", { color: colors.green, light: 6 })])),
    box(-20, 768, 1960, 44, { corner: 8, color: cream, light: 7 }),
    box(0, 808, 1920, 300, { fill: gradient(["#D99A68", "#C17C50"]) }),
    Array.from({ length: 5 }, (_, i) => box(0, 850 + i * 54, 1920, 4, { fill: "#8A5138", opacity: 0.3 })),
    once(ellipse(720, 950, 720, 112, { color: rose, light: 10 })),
    once(ellipse(720, 946, 640, 90, { color: cream, light: 5 })),
    once(ellipse(720, 946, 560, 72, { color: rose, light: 5 })),
    lamp(1450, 806),
  ]),
  sofa: sprite(1420, 660, sofa()),
  sponge: sprite(220, 240, sponge()),
  feather: sprite(70, 70, [shape("M-24 22Q-26 -20 22 -26Q26 18 -24 22Z", { color: cream, light: 4 }), line("M-30 28Q-6 2 14 -16", 3, { color: "#D9B79C" })]),
  bubble: sprite(60, 60, [circle(0, 0, 22, { fill: "#FFFFFF", opacity: 0.5 }), line(circleOutline(0, 0, 21), 3, { color: "#FFFFFF" }), circle(-8, -8, 5, { fill: "#FFFFFF" })]),
  den: sprite(1000, 640, den()),
  "hideout-basket": sprite(300, 220, hideout(mustard, "basket")),
  "hideout-box": sprite(300, 220, hideout(colors.turquoise, "box")),
  "hideout-books": sprite(300, 220, books()),
};

// Adds two pictures for each form, so heart gives cushion-heart and shade-heart. Only moon names a
// middle; for the others it is undefined, which lets cushion fall back to 0, 0.
for (const [name, [outline, color, middle]] of Object.entries(cushions)) {
  pictures[`cushion-${name}`] = sprite(270, 260, cushion(outline, color, middle));
  // Outline and sprite size are the cushion's own, so a cushion laid on the same point covers its
  // shade. The fill is the same brown for all: a shade gives away the form, not the colour.
  pictures[`shade-${name}`] = sprite(270, 260, [
    shape(outline, { fill: "#7A3A30", opacity: 0.5, light: { depth: -10, rim: 0.2, shade: 0.6 } }),
    line(outline, 6, { color: "#FFF3D6", opacity: 0.9 }),
  ]);
}

// The sofa is 1400 wide from arm to arm, so a tenth of it, 140, fits into 150.
pictures.icon = sprite(150, 150, group(sofa(), { scale: 0.1, at: [0, 0] }));
// Has to come after the loop, for the cushions it copies aren't in pictures before.
pictures.banner = banner(
  [copyOf(pictures.sofa, 250, 220, 470), copyOf(pictures["cushion-heart"], 150, 190, 110), copyOf(pictures["cushion-star"], 270, 186, 110, { turn: 10 }), copyOf(pictures["cushion-round"], 360, 300, 100), mascot(560, 388, 240, { face: "laughing" })],
  { behind: copyOf(pictures.room, 400, 170, 900) },
);

export default pictures;

/**
 * x and y are the corner of the glass; everything else reaches beyond it. With x = 150 and width =
 * 420 the rod goes from 70 to 650, so neighbours need 80 free on both sides. The curtains are
 * mirror images written out twice: change one and the other must follow. The rod comes last and
 * hides their upper edge. Within this module the name covers the browser's global window.
 */
function window(x, y, width, height) {
  // Serves as the glass and as the clip, so that the clouds end where the glass does.
  const pane = boxOutline(x, y, width, height, 26);
  return [
    shape(boxOutline(x - 22, y - 22, width + 44, height + 44, 38), { color: cream, light: 10, shadow: 10 }),
    shape(pane, { fill: gradient(["#7CCBF5", "#C4EBFF", "#F4FFF8"]), light: { depth: -10, rim: 0.3, shade: 0.3 } }),
    group([cloud(x + 120, y + 110, 0.7), cloud(x + 320, y + 190, 0.55)], { clip: pane }),
    box(x + width / 2 - 7, y, 14, height, { color: cream, light: 3 }),
    [0, 1].map((side) => shape(side ? `M${x + width + 60} ${y - 40}H${x + width - 50}Q${x + width - 10} ${y + 160} ${x + width + 8} ${y + height + 30}H${x + width + 62}Z` : `M${x - 60} ${y - 40}H${x + 50}Q${x + 10} ${y + 160} ${x - 8} ${y + height + 30}H${x - 62}Z`, { color: mustard, light: 12 })),
    box(x - 80, y - 48, width + 160, 20, { corner: 10, color: wood, light: 5 }),
  ];
}

/**
 * The drawing is only clipped, not moved: it has to be given in the room's coordinates. The sun at
 * 1525, 205 is the middle of a frame at 1420, 120 that measures 210 by 170. Whoever moves a frame
 * must move its drawing as well.
 */
function frame(x, y, width, height, drawing) {
  return [box(x - 14, y - 14, width + 28, height + 28, { corner: 14, color: wood, light: 7, shadow: 8 }), box(x, y, width, height, { corner: 6, fill: "#FFFBF2" }), group(drawing, { clip: boxOutline(x, y, width, height, 6) })];
}

/**
 * All heights are counted upwards from the ground. With ground = 806 the pole begins at 426 and
 * the shade ends at 436, so the shade, painted later, hides the pole's tip.
 */
function lamp(x, ground) {
  return [contactShadow(x, ground, 70, 12), box(x - 7, ground - 380, 14, 370, { corner: 6, color: wood, light: 4 }), ellipse(x, ground - 6, 62, 16, { color: wood, light: 5 }), glow(x, ground - 420, 170, { color: "#FFF2B0", strength: 0.7 }), shape(`M${x - 60} ${ground - 480}H${x + 60}L${x + 96} ${ground - 370}H${x - 96}Z`, { color: rose, light: 10 })];
}

/**
 * Painted from back to front: the base covers the tops of the legs, the seats lie over the base,
 * and the arms come last to close the outer ends. The feet end at 286, so with its middle at 520
 * the sofa reaches down to 806.
 */
function sofa() {
  // Three seats of 385 with gaps of 3 run from -580 to 581, just between the arms, whose inner
  // edges are at -580 and 580. Another width needs new starting points, too.
  const seat = (x, width) => box(x, 30, width, 130, { corner: 44, color: mustard, light: 20 });
  return [
    contactShadow(0, 284, 660, 20, { opacity: 0.5 }),
    [-560, -190, 190, 560].map((x) => shape(`M${x - 24} 210H${x + 24}L${x + 14} 286H${x - 14}Z`, { color: wood, light: 6 })),
    shape("M-600 180V-200Q-600 -290 -500 -292Q-320 -318 -210 -286Q0 -326 210 -286Q320 -318 500 -292Q600 -290 600 -200V180Z", { color: mustard, light: 26 }),
    [-205, 205].map((x) => box(x - 4, -270, 8, 300, { corner: 4, fill: mustard.deep, opacity: 0.6 })),
    [[-400, -150], [0, -160], [400, -150], [-400, -30], [0, -30], [400, -30]].map(([x, y]) => circle(x, y, 11, { color: rose, light: 4 })),
    box(-620, 120, 1240, 120, { corner: 30, color: fourTones("#F7C462", "#DE9B32", "#B56F26", "#7D451F"), light: 14 }),
    [seat(-580, 385), seat(-192, 385), seat(196, 385)],
    [-640, 640].map((x) => box(x - 60, -60, 120, 300, { corner: 56, color: mustard, light: 20 })),
  ];
}

/**
 * The seam is the outline at 0.84 of its size. Moving it by 0.16 of the middle, which is 1 - 0.84,
 * keeps that middle in place: for the moon -28 * 0.84 - 4.48 is -28 again. Change both numbers
 * together. The face sits round the same point, which puts the moon's into the body of its
 * crescent.
 */
function cushion(outline, color, [x0, y0] = [0, 0]) {
  return [
    shape(outline, { color, light: 24, shadow: 9 }),
    group(line(outline, 7, { color: color.light, opacity: 0.9 }), { at: [x0 * 0.16, y0 * 0.16], scale: 0.84 }),
    [-24, 24].map((x) => circle(x0 + x, y0 - 6, 6.5, { fill: "#3A2440" })),
    line(`M${x0 - 14} ${y0 + 14}q14 14 28 0`, 5, { color: "#3A2440" }),
  ];
}

/** A blanket over the back of the sofa, with a lamp inside. */
function den() {
  const cloth = fourTones("#9CD8E6", "#4FA3C4", "#33749E", "#204A70");
  // One closed path with the doorway left out. It clips the stars as well, so the lower one at x =
  // 0, which would hang in the doorway, isn't seen.
  const roof = "M-470 300Q-430 60 -330 -150Q-170 -250 0 -232Q170 -250 330 -150Q430 60 470 300H230Q210 -20 0 -60Q-210 -20 -230 300Z";
  // A little larger than the doorway, 240 against 230 at the foot and -66 against -60 at the top.
  // The cloth is laid over its edge, so no gap shows between them.
  const inside = "M-240 306Q-214 -24 0 -66Q214 -24 240 306Z";
  return [
    shape(inside, { fill: gradient(["#FFE9A0", "#FFC65E", "#D9823E"]), light: -14 }),
    glow(0, 60, 230, { color: "#FFFBE0", strength: 0.9 }),
    shape(roof, { color: cloth, light: 20 }),
    group([-420, -300, -170, 0, 170, 300, 420].map((x, i) => [shape(starOutline(x * 0.92, -150 + Math.abs(x) * 0.42, 24), { fill: "#FFF3C6" }), shape(starOutline(x * 0.9, 60 + Math.abs(x) * 0.26, 18), { fill: i % 2 ? "#FFD05E" : "#FFFFFF", opacity: 0.9 })]), { clip: roof }),
    line("M-330 -146Q-160 -60 0 -100T330 -146", 5, { color: "#FFF6DC" }),
    [-250, -150, -50, 50, 150, 250].map((x, i) => circle(x, -104 + Math.abs(x) * -0.06 + (i % 2) * 8, 13, { fill: ["#FFD95F", "#FF8FB0", "#8FE3C0"][i % 3] })),
  ];
}

/** A round bath sponge that keeps the room clean. */
function sponge() {
  // Eyes, cheeks and legs come in pairs from one x and its negative. The glints and the feet are
  // shifted the same way on both sides instead, by 4 to the right and 4 to the left.
  return [
    contactShadow(0, 96, 66, 9, { opacity: 0.4 }),
    [-28, 28].map((x) => [box(x - 7, 54, 14, 34, { corner: 6, color: rose }), ellipse(x - 4, 90, 20, 10, { color: colors.turquoise, light: 4 })]),
    shape(flowerOutline(0, -8, 86, 9), { color: pink, light: 18 }),
    [[-46, -44, 9], [40, -56, 12], [56, 0, 8], [-58, 10, 10], [26, 40, 9], [-22, 46, 7], [0, -68, 7]].map(([x, y, r]) => ellipse(x, y, r, r * 0.8, { fill: "#D85C92", opacity: 0.6 })),
    [-22, 22].map((x) => [ellipse(x, -16, 12, 16, { fill: "#3A2040" }), circle(x + 4, -22, 5, { fill: "#FFFFFF" }), ellipse(x * 1.9, 8, 11, 7, { fill: "#FF6E9C", opacity: 0.6 })]),
    line("M-16 14Q0 32 16 14", 6, { color: "#3A2040" }),
  ];
}

/**
 * Only "basket" is asked for; any other kind gets stars. The woven lines start at -140, outside
 * the body, and four waves of 70 take them to 140, so the clip cuts them off cleanly at both
 * sides. The rim comes last and covers the body's upper edge at -60.
 */
function hideout(color, kind) {
  const body = "M-130 -60H130L112 72Q108 88 90 88H-90Q-108 88 -112 72Z";
  return [
    contactShadow(0, 86, 120, 10, { opacity: 0.4 }),
    shape(body, { color, light: 14 }),
    group(kind === "basket" ? [-30, 4, 38, 72].map((y) => line(`M-140 ${y}q35 -14 70 0t70 0t70 0t70 0`, 8, { color: color.deep, opacity: 0.7 })) : [-80, 0, 80].map((x) => shape(starOutline(x, 20, 24), { fill: "#FFF3C6" })), { clip: body }),
    box(-140, -76, 280, 34, { corner: 17, color, light: 7 }),
  ];
}

/**
 * Listed from the lowest book up, each 46 above the last: 44 for the book and 2 of gap. A fourth
 * would begin at -96 and still fit, as the sprite ends at -110; a fifth wouldn't.
 */
function books() {
  return [
    contactShadow(0, 86, 130, 10, { opacity: 0.4 }),
    [[-130, 42, 260, colors.blue], [-116, -4, 236, colors.red], [-126, -50, 244, colors.green]].map(([x, y, width, color]) => [box(x, y, width, 44, { corner: 10, color, light: 7 }), box(x + width - 60, y + 8, 54, 28, { corner: 5, fill: "#FFFBEF" }), box(x + 26, y, 12, 44, { fill: "#FFE08A" })]),
  ];
}
