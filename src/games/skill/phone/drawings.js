// The phone game: grandmother's room on a rainy evening, a big old telephone, and a street behind the window.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   street              650, 335     seen through the window; cars stand on 572, people on 560
//   wall-PART           the wall around the window; see PhoneGame.xml
//   table               960, 980     before the wall; grandmother stands behind it
//   phone              1320, 676     its receiver lies at 1320, 300; keys 134 apart from 1186, 560
//   lamp               1640, 190
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  beside,
  once,
  persianNumber,
  piece,
  prop,
  shape,
  sprite,
  starOutline,
  text,
} from "#art";

const plum = fourTones("#9A5C93", "#7A4179", "#5A2C60", "#3E1D49");
const coral = fourTones("#FFA184", "#F2604F", "#C93A4A", "#8E2443");
/**
 * Besides serving as a whole palette, its base tone colors the trim of the valance and its deep
 * tone the rod of the lamp, so these two follow any change made here.
 */
const brass = fourTones("#FFE9A0", "#EDBE4E", "#C08A32", "#8A5A2C");
const ivory = fourTones("#FFFFFF", "#FFF4DE", "#EFD6B2", "#B88E72");
const white = fourTones("#FFFFFF", "#F6F7FF", "#CFD6EE", "#8E97C4");
const walnut = fourTones("#C98A5E", "#9C5E42", "#734036", "#4C2830");
const velvet = fourTones("#F08FA4", "#CF4F72", "#9C2F5C", "#6B1E49");

// The hole in the wall through which the street is seen.
const pane = boxOutline(210, 90, 880, 510, 26);

/**
 * The five wall pieces are cut from the same room drawing and have to meet without gaps: rows end
 * at 190 and 598, and 598 + 482 = 1080. Between left and middle (300 to 630) and between middle
 * and right (670 to 1000) nothing is cut, and there the street shows through. Whoever moves one
 * edge has to move its neighbour and the places in PhoneGame.xml with it.
 */
const pictures = {
  street: sprite(960, 600, street(), { bleeds: true }),
  "wall-top": piece([0, 0, 1920, 190], room(), { bleeds: true }),
  "wall-left": piece([0, 190, 300, 408], room(), { bleeds: true }),
  "wall-middle": piece([630, 190, 40, 408], room(), { bleeds: true }),
  "wall-right": piece([1000, 190, 920, 408], room(), { bleeds: true }),
  "wall-bottom": piece([0, 598, 1920, 482], room(), { bleeds: true }),
  table: sprite(1920, 220, table(), { bleeds: true }),
  lamp: sprite(300, 400, lamp(), { bleeds: true }),
  phone: sprite(620, 840, phone()),
  receiver: sprite(640, 230, receiver()),
  call: sprite(150, 160, button(colors.green, 0)),
  "hang-up": sprite(150, 160, button(colors.red, 135)),
  "car-115": sprite(380, 270, car(ambulance())),
  "car-125": sprite(380, 270, car(fireEngine())),
  "car-110": sprite(380, 270, car(policeCar())),
  flash: sprite(120, 120, glow(0, 0, 60, { color: "#FF6A6A", strength: 0.95 })),
  bin: sprite(130, 150, bin()),
  flame: sprite(130, 170, flame()),
  bicycle: prop("bicycle", 130),
  // It runs down the pane and leaves its way wet.
  drop: sprite(30, 80, [
    shape("M-3 -34Q0 -38 3 -34L7 12H-7Z", { fill: gradient([[0, "#CFE4FF", 0], [1, "#CFE4FF", 0.6]]) }),
    ellipse(0, 18, 9, 13, { fill: "#DCEBFF", opacity: 0.9, light: 3 }),
  ]),
  splash: sprite(40, 40, circle(0, 0, 15, { fill: "#D5F3FF", opacity: 0.9 })),
  rainbow: sprite(760, 410, rainbow()),
  heart: prop("red-heart", 70),
  tulip: prop("tulip", 70),
  egg: prop("egg", 80),
  chick: prop("hatching-chick", 110),
  tea: sprite(130, 140, group(tea(), { at: [0, -4] })),
};

// The name keeps the plain digit, as in key-7, while the face shows the Persian one. These ten
// have to exist before the banner below copies nine of them.
for (let digit = 0; digit < 10; digit++) pictures[`key-${digit}`] = sprite(150, 160, key(digit));
// Each card copies the car of its number out of pictures, so this loop can run only once the
// object above is complete; inside that object the name pictures could not be read yet. A new
// number needs its car entry first.
for (const number of [115, 125, 110]) {
  pictures[`card-${number}`] = sprite(270, 290, card(number));
  pictures[`number-${number}`] = sprite(200, 80, text(persianNumber(number), 0, 24, 78, { color: "#5A2C60" }));
}

pictures.icon = prop("telephone-receiver", 150);
// Drawn last, because it copies pictures made above. The keys fall into three columns: digit 5 has
// index 4, so it lies at 122 + 48 = 170 and 186 + 47 = 233, in the middle of the phone. The 0 is
// left out.
pictures.banner = banner(
  [
    copyOf(pictures.phone, 170, 226, 220),
    [1, 2, 3, 4, 5, 6, 7, 8, 9].map((digit, i) => copyOf(pictures[`key-${digit}`], 122 + (i % 3) * 48, 186 + Math.floor(i / 3) * 47, 53)),
    copyOf(pictures.receiver, 170, 84, 230),
    copyOf(pictures["car-125"], 372, 300, 210),
    mascot(552, 384, 250, { face: "laughing" }),
  ],
  { behind: [copyOf(pictures.street, 350, 121, 650), copyOf(backdrop(room()), 560, 260, 1300)] },
);

export default pictures;

/** Houses with lights in them, wet asphalt that mirrors them, and the last blue of the day. */
function street() {
  // Every house stands on the line y = 170 and grows upward from it. The windows are counted from
  // what fits: a house 200 wide and 330 high gets floor(170 / 62) = 2 columns and floor(290 / 84)
  // = 3 rows, six windows in all. The numbers in lit count them from 0, row by row from the top,
  // so another width or height can move the lights to other windows.
  const house = (x, width, height, color, lit) => {
    const top = 170 - height;
    const columns = Math.floor((width - 30) / 62);
    return [
      box(x, top, width, height, { color, light: 8 }),
      box(x - 8, top - 14, width + 16, 22, { corner: 8, color, light: 5 }),
      Array.from({ length: columns * Math.floor((height - 40) / 84) }, (_, i) => {
        // Window 3 of the first house is in column 1 and row 1: left is -480 + 24 + 62 = -394, up
        // is -160 + 34 + 84 = -42.
        const [left, up] = [x + 24 + (i % columns) * 62, top + 34 + Math.floor(i / columns) * 84];
        // A dark window leaves false where its glow would be; flat and filter below take that out
        // again.
        const isLit = lit.includes(i);
        return [
          isLit && glow(left + 20, up + 28, 60, { color: "#FFCF70", strength: 0.5 }),
          box(left, up, 40, 54, { corner: 12, fill: isLit ? gradient(["#FFF0B0", "#FFC25E"]) : "#3B4580", light: -3 }),
        ];
      }).flat().filter(Boolean),
    ];
  };
  // Just the two lighter tones differ from house to house. The shared dark ones keep the row
  // together as one evening.
  const dusk = (light, base) => fourTones(light, base, "#4A4A8C", "#343468");
  return [
    box(-480, -300, 960, 600, { fill: gradient(["#2E3E86", "#5D62B0", "#B58BB9"]) }),
    [[-300, -220, 190], [60, -250, 240], [330, -200, 180]].map(([x, y, width]) => ellipse(x, y, width, 46, { fill: "#394079", opacity: 0.75, blur: 16 })),
    house(-480, 200, 330, dusk("#8A86CC", "#6D6BB4"), [1, 3]),
    house(-270, 230, 260, dusk("#B58CC4", "#8F6CAE"), [0, 4]),
    house(-30, 180, 370, dusk("#7F93D2", "#6276BE"), [2, 5]),
    house(160, 320, 290, dusk("#A582C8", "#7E66B2"), [1, 6, 8]),
    box(-480, 168, 960, 62, { fill: gradient(["#9C93C4", "#7C74AE"]) }),
    box(-480, 222, 960, 14, { fill: "#C3BBE0" }),
    box(-480, 236, 960, 70, { fill: gradient(["#4C4A86", "#37356A"]) }),
    [[-390, 40], [-150, 60], [70, 46], [290, 70]].map(([x, width]) => ellipse(x, 262, width, 9, { fill: "#FFD58A", opacity: 0.35, blur: 5 })),
    // The street lamp.
    [glow(-420, -70, 150, { color: "#FFE3A0", strength: 0.8 }), box(-425, -66, 10, 240, { corner: 5, fill: "#38346A" }), ellipse(-420, -72, 26, 18, { fill: "#FFF3C4" })],
  ];
}

/** Tea in a little glass with a waist, on its saucer. */
function tea() {
  // The outline is narrowest at y = -14, 18 to each side, and both halves mirror each other. The
  // fill begins with see-through white at the rim, so that the glass looks empty above the tea,
  // whose surface is the ellipse at -36.
  const glass = "M-26 -50Q-22 -26 -18 -14Q-26 4 -24 30Q-22 40 0 40Q22 40 24 30Q26 4 18 -14Q22 -26 26 -50Z";
  return [
    ellipse(0, 40, 54, 15, { color: white, light: 5, shadow: 6 }),
    ellipse(0, 37, 36, 8, { fill: "#CFD6EE" }),
    shape(glass, { fill: gradient([[0, "#FFFFFF", 0.75], [0.2, "#F7B25C", 0.95], [1, "#B4501E", 1]]), light: 6 }),
    ellipse(0, -36, 21, 5, { fill: "#FFCB80" }),
    line("M-15 -42Q-12 -26 -10 -16", 4, { color: "#FFFFFF", opacity: 0.8 }),
  ];
}

/**
 * Unlike the sprites, which are drawn around their own middle, the room uses screen coordinates
 * from the upper left. That is what lets the wall pieces be cut out by plain rectangles.
 */
function room() {
  // One petal reaches from -34 to 12, past the middle. Turned four times by 90 degrees it makes a
  // flower, and where the see-through petals overlap the heart comes out denser.
  const petal = "M0 -34Q22 -12 0 12Q-22 -12 0 -34Z";
  const motif = (x, y) =>
    group([0, 90, 180, 270].map((turn) => group(shape(petal, { fill: "#D691C4", opacity: 0.22 }), { turn })), { at: [x, y] });
  // Stripes are 136 apart and 52 wide, so the motifs at +46 sit on their middle line. Fifteen
  // columns is an odd number, so i % 2 changes from one row to the next as well as from column to
  // column: the first column has motifs at 60, 270, 340 and 550. With an even number of columns
  // each column would be evenly spaced instead.
  const wallpaper = [
    box(0, 0, 1920, 1080, { fill: gradient(["#8D4F88", "#74396F", "#4F265A"], [0.9, 0], [0.1, 1]) }),
    Array.from({ length: 15 }, (_, i) => box(i * 136 + 20, 0, 52, 1080, { fill: "#FFFFFF", opacity: 0.045 })),
    Array.from({ length: 15 * 7 }, (_, i) => motif((i % 15) * 136 + 46, Math.floor(i / 15) * 140 + 60 + (i % 2) * 70)),
    glow(1640, 260, 900, { color: "#FFCB74", strength: 0.75 }),
    glow(1200, 900, 700, { color: "#FFB36A", strength: 0.25 }),
  ];
  // What comes later lies over what comes before: the frame on the wallpaper, the curtains on the
  // frame, then valance, trim and rod. All of it is symmetric about x = 650, the middle of the
  // pane (210 + 440); the curtains begin at 96 and 1204, the knobs sit at 58 and 1242. A shifted
  // window needs all these numbers shifted too.
  return [
    once(group(wallpaper, { hole: pane })),
    beside(wallpaper),
    once(frame()),
    once(curtain(96, 1)),
    once(curtain(1204, -1)),
    once(shape("M92 34H1208V104Q1150 168 1080 118Q1010 174 930 122Q850 176 770 122Q690 176 610 122Q530 176 450 122Q370 174 290 118Q190 168 92 104Z", { color: velvet, light: 12, shadow: 10 })),
    once(line("M92 100Q190 164 290 114Q370 170 450 118Q530 172 610 118Q690 172 770 118Q850 172 930 118Q1010 170 1080 114Q1150 164 1208 100", 9, { color: brass.base })),
    once(box(60, 20, 1180, 30, { corner: 15, color: brass, light: 7, shadow: 10 })),
    once([58, 1242].map((x) => circle(x, 35, 26, { color: brass, light: 7 }))),
  ];
}

/**
 * The rim is the pane grown by 30 on each side, 210 - 30 = 180 and 880 + 60 = 940, and the same
 * pane is cut out of it as out of the wallpaper, so the two holes match. The upright bar, 642 to
 * 658, has to stay inside the wall-middle piece, and the sill starts at 598, where wall-bottom
 * begins.
 */
function frame() {
  const wood = { color: ivory, light: 9 };
  const rim = boxOutline(180, 60, 940, 570, 40);
  return [
    group(shape(rim, { ...wood }), { hole: pane }),
    box(642, 90, 16, 510, { color: ivory, light: 5 }),
    box(160, 598, 980, 44, { corner: 18, color: ivory, light: 9, shadow: 14 }),
  ];
}

/**
 * Draws four folds from the outer edge inward; way is 1 for the left curtain and -1 for the right,
 * and it multiplies each sideways step, so one formula gives both. The folds start 44 apart at the
 * top and are gathered to 20 apart at y = 520. The last left one reaches 96 + 132 + 50 = 278 at
 * the top, still short of 300, where the wall piece ends.
 */
function curtain(outer, way) {
  const fold = (i) => {
    const x = outer + way * i * 44;
    return shape(`M${x} 60H${x + way * 50}Q${x + way * 60} 330 ${outer + way * (14 + i * 20)} 520L${outer + way * (i * 30 + 40)} 690H${outer + way * (i * 30 - 4)}L${outer + way * (i * 20 - 6)} 520Q${x - way * 6} 320 ${x} 60Z`, { color: velvet, light: 9 });
  };
  // A box is given by its left edge, which for the right curtain is the inner end, hence the
  // minimum: the bands run from 92 to 190 and from 1110 to 1208, mirrored about 650.
  return [
    [0, 1, 2, 3].map(fold),
    box(Math.min(outer, outer + way * 90) - 4, 500, 98, 30, { corner: 15, color: brass, light: 6, shadow: 5 }),
  ];
}

/**
 * The board is 20 wider than the picture on either side, so its ends stay out of view. The cloth
 * is centred on 360 because the table's middle is at 960 and the phone stands at 1320. Its 25
 * scallops sit on the edge of the same ellipse and are drawn before it, so that their outer halves
 * look out.
 */
function table() {
  return [
    box(-980, -92, 1960, 24, { fill: "#2E1238", opacity: 0.35, blur: 12 }),
    box(-980, -80, 1960, 200, { fill: gradient(["#C98A5E", "#9C5E42", "#6B3B36"]) }),
    [-50, -8, 40, 82].map((y) => line(`M-960 ${y}q480 -8 960 2t960 -2`, 4, { color: "#5B2F31", opacity: 0.28 })),
    box(-980, -84, 1960, 10, { fill: "#FFD9A6", opacity: 0.75 }),
    // A crocheted cloth under the telephone.
    once(ellipse(360, 24, 380, 66, { fill: "#3B1B38", opacity: 0.3, blur: 10 })),
    once(Array.from({ length: 25 }, (_, i) => circle(360 + Math.cos((i / 25) * Math.PI * 2) * 366, 14 + Math.sin((i / 25) * Math.PI * 2) * 60, 22, { color: ivory, light: 4 }))),
    once(ellipse(360, 14, 366, 60, { color: ivory, light: 6 })),
    once(ellipse(360, 14, 318, 46, { fill: "#EBCFA9", opacity: 0.5 })),
  ];
}

/**
 * The rod starts at -200, the upper edge of the picture, so that the lamp seems to hang from
 * above. The fringe follows the curved rim through a sine: the outer tassels begin at y = 70, the
 * middle one, i = 6, at 82.
 */
function lamp() {
  return [
    glow(0, 60, 150, { color: "#FFE29A", strength: 0.9 }),
    line("M0 -200V-110", 7, { color: brass.deep }),
    circle(0, -104, 16, { color: brass, light: 5 }),
    shape("M-56 -96Q0 -116 56 -96Q70 0 122 66Q0 96 -122 66Q-70 0 -56 -96Z", { fill: gradient(["#E79A54", "#FFD37E", "#FFF0BC"]), light: 10 }),
    [-72, -24, 24, 72].map((x) => line(`M${x * 0.46} -100Q${x * 0.7} 0 ${x * 1.1} ${78 - Math.abs(x) * 0.08}`, 3, { color: "#C46E3A", opacity: 0.5 })),
    Array.from({ length: 13 }, (_, i) => line(`M${-114 + i * 19} ${70 + Math.sin((i / 12) * Math.PI) * 12}v26`, 7, { color: "#CF4F72" })),
  ];
}

/**
 * The cradle comes before the body, which hides its foot and leaves 66 of its 100 height in sight.
 * The two dishes lie at 134 left and right of the middle, the same step as between the keys, and
 * have the radius of the round buttons, 62. If the key columns move, these have to move along.
 */
function phone() {
  const body = "M-196 -300H196Q232 -300 240 -260L262 300Q264 356 206 356H-206Q-264 356 -262 300L-240 -260Q-232 -300 -196 -300Z";
  return [
    contactShadow(8, 352, 270, 22, { opacity: 0.5 }),
    // The cradle that holds the receiver.
    [-150, 150].map((x) => box(x - 34, -366, 68, 100, { corner: 24, color: brass, light: 9 })),
    shape(body, { color: coral, light: 22 }),
    box(-212, -292, 424, 14, { corner: 7, fill: "#FFFFFF", opacity: 0.35, blur: 4 }),
    box(-214, -314 + 8, 428, 124, { corner: 32, color: brass, light: 7 }),
    box(-198, -290, 396, 92, { corner: 22, fill: gradient(["#D9F0C4", "#F2FBD8"]), light: -8 }),
    box(-214, -176, 428, 516, { corner: 52, color: ivory, light: { depth: -9, rim: 0.4, shade: 0.4 } }),
    // Where the two round buttons are let in.
    [-134, 134].map((x) => circle(x, 274, 62, { fill: "#D9B890", opacity: 0.7, light: -6 })),
  ];
}

/**
 * Handle and caps both end at y = 78. The caps run from 132 to 264 on either side, a little beyond
 * the ends of the handle, and are drawn last so that they cover its lower edge.
 */
function receiver() {
  return [
    shape("M-262 56Q-282 -64 -150 -74H150Q282 -64 262 56Q258 78 230 78H160Q136 78 136 54Q136 8 96 4H-96Q-136 8 -136 54Q-136 78 -160 78H-230Q-258 78 -262 56Z", { color: coral, light: 18, shadow: 10 }),
    box(-150, -56, 300, 14, { corner: 7, fill: "#FFFFFF", opacity: 0.5, blur: 3 }),
    [-198, 198].map((x) => box(x - 66, 52, 132, 26, { corner: 13, color: brass, light: 6 })),
  ];
}

/**
 * With a radius of 60 and keys 134 apart, 14 remain free between two neighbours; a larger circle
 * would soon make them touch.
 */
function key(digit) {
  return [
    circle(0, 0, 60, { color: fourTones("#FFFFFF", "#FFFBF2", "#F0D9BC", "#A5766A"), light: 10, shadow: 7 }),
    circle(0, -2, 46, { fill: "#FFFFFF", opacity: 0.6 }),
    text(persianNumber(digit), 0, 26, 78, { color: "#5A2C60" }),
  ];
}

/**
 * The number in turn works as a switch: 0 tilts the handset by 45 degrees as if lifted, and any
 * other value, such as the 135 of the red button, leaves it level.
 */
function button(color, turn) {
  const handset = "M-34 14Q-38 -20 0 -20T34 14Q33 21 25 21H16Q9 21 9 14Q9 3 0 3T-9 14Q-9 21 -16 21H-25Q-33 21 -34 14Z";
  return [
    circle(0, 0, 62, { color, light: 12, shadow: 7 }),
    group(shape(handset, { fill: "#FFFFFF" }), { turn: turn === 0 ? -45 : 0, scale: 1.15, at: [0, 2] }),
  ];
}

/** A car of those who help, driving to the left; its wheels stand 100 below the middle. */
function car({ body, paint, glass, lamps = [], parts = [], wheels = [-96, 100] }) {
  // Tyre and hub share one middle at y = 70. A vehicle that gives no wheels of its own gets them
  // at -96 and 100, so its body has to reach over both.
  const wheel = (x) => [
    circle(x, 70, 34, { color: fourTones("#6D6394", "#473C6C", "#332955", "#221A40"), light: 4 }),
    circle(x, 70, 17, { color: colors.stone, light: 3 }),
  ];
  // The first paint has to be a palette, since it colors the whole body; the others are laid on it
  // and clipped to its outline, which is why the stripes may be wider than the car. Parts and
  // lamps come after the glass, and the wheels last, over the lower edge. A lamp's point is the
  // middle of its foot: one at -20, -98 spans -40 to 0 and rises to -126.
  return [
    contactShadow(0, 102, 170, 10, { opacity: 0.45 }),
    group([shape(body, { color: paint[0] }), group(paint.slice(1), { clip: body })], { color: paint[0], light: 9 }),
    shape(glass, { fill: gradient(["#E3F8FF", "#8CCFF0", "#5AA4DA"], [0, 0], [0.7, 1]), light: -3 }),
    ellipse(-160, 34, 9, 14, { fill: "#FFF2A8", light: 3 }),
    parts,
    lamps.map(([x, y, color]) => shape(`M${x - 20} ${y}V${y - 12}Q${x - 20} ${y - 28} ${x} ${y - 28}T${x + 20} ${y - 12}V${y}Z`, { color, light: 4 })),
    wheels.map(wheel),
  ];
}

function ambulance() {
  // Each bar goes right through the middle, so three of them, turned by 0, 60 and 120 degrees,
  // give a star with six arms. It is built around 0, 0 and then moved as a whole onto the white
  // disc.
  const arm = (turn) => group(box(-7, -30, 14, 60, { corner: 4, fill: "#3F74E8" }), { turn });
  return {
    body: "M-170 72V24Q-168 8 -150 4L-124 -54Q-116 -70 -98 -70H-50V-92Q-50 -100 -40 -100H154Q170 -100 170 -84V72Z",
    paint: [white, box(-180, 22, 360, 22, { fill: "#F0444B" })],
    glass: "M-136 4L-110 -50Q-106 -58 -98 -58H-64V4Z",
    parts: [circle(70, -40, 42, { fill: "#FFFFFF" }), group([arm(0), arm(60), arm(120)], { at: [70, -40] })],
    lamps: [[-20, -98, colors.red], [20, -98, colors.blue]],
  };
}

function fireEngine() {
  // The shutters are 54 wide and start 66 apart, which leaves 12 between them; the last ends at
  // 144, inside the body's right edge at 172. The four slats step by 17 and end at y = 17, above
  // the shutter's foot at 28.
  const shutter = (x) => [box(x, -46, 54, 74, { corner: 8, color: colors.stone, light: -3 }), [0, 1, 2, 3].map((i) => box(x + 4, -38 + i * 17, 46, 4, { fill: "#A89DAC" }))];
  // The body is higher over the cab, -82 against -64 behind it. Both lamps stand on that cab, and
  // the ladder begins at -60, to the right of them.
  return {
    body: "M-172 72V-58Q-172 -82 -148 -82H-66V-64H158Q172 -64 172 -50V72Z",
    paint: [colors.red, box(-180, 36, 360, 16, { fill: "#FFF3D8" })],
    glass: "M-160 -6V-52Q-160 -66 -146 -66H-82V-6Z",
    parts: [
      [-42, 24, 90].map(shutter),
      line("M-60 -88H170M-60 -108H170", 8, { color: "#FFE9C4" }),
      [-40, -6, 28, 62, 96, 130, 160].map((x) => line(`M${x} -108V-88`, 7, { color: "#FFE9C4" })),
    ],
    lamps: [[-130, -80, colors.blue], [-92, -80, colors.red]],
  };
}

function policeCar() {
  // The glass is one path with two closed windows; between 2 and 16 the body shows through as the
  // pillar. The lamps are 40 apart and each 40 wide, so they meet at 14 as a single bar.
  return {
    body: "M-172 72V30Q-172 6 -148 2L-96 -6L-58 -58Q-48 -72 -30 -72H60Q80 -72 90 -58L122 -8L154 -2Q172 2 172 22V72Z",
    paint: [white, box(-180, 22, 360, 24, { fill: "#2F9E5B" })],
    glass: "M-76 -8L-44 -52Q-38 -60 -28 -60H2V-8ZM16 -60H54Q66 -60 72 -52L100 -8H16Z",
    parts: [circle(8, 34, 27, { color: colors.cream, light: 4 }), shape(starOutline(8, 36, 21), { color: colors.saffron, light: 3 })],
    lamps: [[-6, -71, colors.red], [34, -71, colors.blue]],
  };
}

function bin() {
  // The grooves lean with the sides: one that starts 16 from the middle ends at 16 × 0.8 = 12.8,
  // since the bin itself narrows from 42 to about 32.
  return [
    contactShadow(3, 56, 46, 7),
    shape("M-42 -34H42L32 50Q30 58 20 58H-20Q-30 58 -32 50Z", { color: colors.green, light: 9 }),
    [-16, 0, 16].map((x) => line(`M${x} -18L${x * 0.8} 42`, 5, { color: "#28744A", opacity: 0.5 })),
    box(-50, -48, 100, 20, { corner: 10, color: colors.green, light: 5 }),
  ];
}

function flame() {
  // Three layers from red to pale yellow, each smaller and drawn over the one before. Their lower
  // ends lie close together, at 78, 74 and 72, so the fire burns from one foot and the layers
  // differ mainly in height.
  return [
    glow(0, 20, 62, { color: "#FFB347", strength: 0.9 }),
    shape("M0 -78C10 -44 48 -30 48 24C48 60 26 78 0 78S-48 60 -48 24C-48 0 -30 -12 -28 -34C-14 -26 -6 -44 0 -78Z", { fill: gradient(["#FF7A3C", "#F0444B"]), light: 8 }),
    shape("M2 -26C10 -4 30 8 30 38C30 62 16 74 0 74S-30 62 -30 38C-30 18 -8 4 2 -26Z", { fill: gradient(["#FFE066", "#FFA62B"]) }),
    ellipse(0, 54, 15, 18, { fill: "#FFF9D0" }),
  ];
}

function rainbow() {
  const bands = ["#FF8A8A", "#FFC078", "#FFF08A", "#9BEBA0", "#8EC5FF", "#C9A0FF"];
  return group(bands.map((color, i) => line(`M${-350 + i * 24} 180A${350 - i * 24} ${340 - i * 24} 0 0 1 ${350 - i * 24} 180`, 25, { color })), { opacity: 0.75 });
}

/** Who comes, in a frame; the number is laid on it by the app. */
function card(number) {
  // The evening sky fills the upper part down to y = 16. Below it, 86 remain free up to 102, room
  // for the number picture, which is 80 high. The car is copied at 190, half its own width, to fit
  // the 196 inside the frame.
  return [
    contactShadow(4, 118, 112, 10, { opacity: 0.4 }),
    box(-112, -116, 224, 232, { corner: 26, color: brass, light: 8 }),
    box(-98, -102, 196, 204, { corner: 16, color: ivory, light: -4 }),
    box(-98, -102, 196, 118, { corner: 16, fill: gradient(["#7C8AD8", "#C3A4D8"]) }),
    copyOf(pictures[`car-${number}`], 0, -40, 190),
  ];
}
