// An old railway hall on an April forenoon; rain runs down its glass roof.
//
//   hall             1920 × 1080   goes on side by side without a seam; the floor's rails are at y 930
//   gate             1380 × 860    from 270 90 of it: through it one sees the garden
//   above below        16 × 16     for high windows
//   plate            1500 × 80     carries the car on the rails; its upper edge is at y -26
//   board             520 × 1100   hangs from the roof; things lie on its lower 520 × 600, whose middle is at y 230
//   crate             230 × 190    the front of the box for old parts
//   lever lever-foot  the lever turns about its foot
//   sign              300 × 210    link: of its chain; sign-parts -tyres -oil -petrol: 130 wide, what it shows
//   remote            230 × 360    its buttons: up at y -62, down at y 84
//   drill             280 × 200    its tip is the left end
//   hubcap            110 × 110    old, with a bolt in its middle
//   jack              560 × 300    its upper edge carries the car
//   filler            130 × 130   where oil goes in
//   can-NAME          200 × 240    in the car's colour, with its picture
//   gauge             470 × 190    lies on its side: its bar begins at x -205 and is 410 long; green from 64 to 90 %
//   dial needle       330 × 230    a half circle, green from 110 to 160 degrees of 180
import {
  archOutline,
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  copyOf,
  dropOutline,
  ellipse,
  flowerOutline,
  fourTones,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  path,
  piece,
  roundGradient,
  shape,
  sprite,
  tree,
} from "#art";
import { carStill, cast, partStill, toy } from "../../common/cars/cast.js";

const brick = fourTones("#E9A88C", "#C9745C", "#9C4E46", "#5E2C32");
const sage = fourTones("#D9E6C8", "#9DBA8B", "#6F9069", "#3E5A4A");
const cream = fourTones("#FFFDF4", "#F8EBD0", "#DCC6A2", "#A58A6C");
const iron = fourTones("#FFFFFF", "#DCE3E6", "#A2B0B8", "#5F6E7A");
const ink = "#43305F";
const white = "#FFFFFF";

/**
 * The drawing functions further down are hoisted and may be called here, but the tone sets above
 * are constants: they have to stand before this object, whose pictures are drawn as the module
 * loads.
 */
const pictures = {
  hall: backdrop(hall(), { scale: 0.8 }),
  gate: piece([270, 90, 1380, 860], archway(), { bleeds: true, scale: 0.7 }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#BFD6D6" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#B59F84" }), { size: [16, 16] }),
  plate: sprite(1560, 140, plate(), { scale: 0.8 }),
  board: sprite(560, 1110, board()),
  crate: sprite(250, 220, crate()),
  "lever-foot": sprite(200, 150, leverFoot()),
  lever: sprite(110, 300, [box(-12, -80, 24, 210, { corner: 10, color: iron, light: 5 }), circle(0, -96, 42, { color: colors.red, light: 11 }), ellipse(-13, -112, 11, 8, { fill: white, opacity: 0.6 })]),
  sign: sprite(320, 230, sign()),
  link: sprite(34, 96, [line("M-8 -30V30a8 8 0 0 0 16 0V-30a8 8 0 0 0 -16 0Z", 7, { color: iron.deep, light: 2 })]),
  "sign-parts": sprite(140, 140, icon("hammer-and-wrench", 0, 0, 130)),
  "sign-tyres": sprite(140, 140, group(partStill("limoo", "wheel-back"), { scale: 1.65 })),
  "sign-oil": sprite(140, 140, icon("oil-drum", 0, 0, 130)),
  "sign-petrol": sprite(140, 140, icon("fuel-pump", 0, 0, 130)),
  remote: sprite(250, 400, remote()),
  "button-up": sprite(170, 150, arrow(colors.green, 1)),
  "button-down": sprite(170, 150, arrow(colors.saffron, -1)),
  drill: sprite(300, 220, drill()),
  hubcap: sprite(120, 120, hubcap()),
  jack: sprite(580, 64, jack()),
  pistons: sprite(460, 160, pistons()),
  gauge: sprite(500, 210, gauge()),
  "gauge-bar": sprite(420, 62, box(-205, -26, 410, 52, { corner: 14, fill: gradient(["#F6D65A", "#DCA21E"]) })),
  dial: sprite(400, 270, dial()),
  needle: sprite(40, 300, [shape("M-8 0L0 -132L8 0Z", { color: colors.red, light: 2 }), circle(0, 0, 17, { color: colors.red, light: 4 })]),
  pedal: sprite(220, 200, [box(-92, -62, 184, 140, { corner: 44, color: sage, light: 9, shadow: 7 }), box(-74, -76, 148, 118, { corner: 38, color: colors.green, light: 12 }), icon("fuel-pump", 0, -18, 74)]),
  cheese: sprite(180, 180, cheese()),
  donut: sprite(180, 180, icon("doughnut", 0, 0, 168)),
  filler: sprite(130, 130, [circle(0, 0, 56, { color: sage, light: 8, shadow: 4 }), circle(0, 0, 40, { fill: "#2F2036" }), shape(dropOutline(0, 3, 22), { fill: "#EBC838" })]),
  cat: sprite(170, 170, icon("cat", 0, 0, 164)),
  stack: sprite(240, 350, stack()),
  drums: sprite(300, 240, [contactShadow(0, 94, 130, 10), icon("oil-drum", -66, 10, 160), icon("oil-drum", 66, 16, 150)]),
  pump: sprite(230, 270, [contactShadow(0, 112, 84, 10), icon("fuel-pump", 0, 0, 226)]),
  bench: sprite(330, 250, bench()),
  rain: sprite(12, 90, line("M0 -36V36", 4, { color: white, opacity: 0.85 })),
};

// Adds a can for each name in cast, so a new car there gets its own without a change here; a car
// named bibi would get the key can-bibi.
for (const name of Object.keys(cast)) {
  pictures[`can-${name}`] = sprite(220, 290, can(name));
}

pictures.icon = sprite(150, 150, [circle(0, 0, 70, { color: sage, light: 7 }), group(partStill("bibi", "door"), { scale: 0.78, at: [-14, 2], turn: -10 }), icon("wrench", 34, 26, 70)]);
// Copies the finished hall, so it must follow the object above: inside the literal, pictures could
// not be read yet and the module would fail to load.
pictures.banner = banner(
  [
    carStill(372, 344, "bibi", { size: 0.92, pose: { mouth: "open" } }),
    group(partStill("bibi", "door"), { at: [176, 196], scale: 1.15, turn: -16 }),
    mascot(74, 386, 230, { outfit: "Blue", pose: "waving" }),
  ],
  { behind: copyOf(pictures.hall, 320, 148, 900) },
);

export default pictures;

/**
 * Draws a bay about the middle x of its window and clips the garden to the arch, so blossom and
 * rain may run over its edge. They are strewn by multiplying i by 0.618 and 0.7548 and keeping the
 * fraction, which spreads them out yet gives the same picture at each drawing: blossom 1 lies at x
 * + 28.3 and y 627.9.
 */
function hall() {
  const bay = (x) => {
    const window = archOutline(x - 130, 372, 260, 330);
    return [
      shape(archOutline(x - 158, 342, 316, 376), { color: cream, light: 7 }),
      group([
        box(x - 140, 360, 280, 350, { fill: gradient(["#CFE4E4", "#E6F0DA"]) }),
        ellipse(x - 60, 700, 130, 90, { fill: "#A9C98F" }),
        ellipse(x + 80, 706, 120, 70, { fill: "#BFD8A2" }),
        Array.from({ length: 9 }, (_, i) => circle(x - 120 + ((i * 0.618) % 1) * 240, 560 + ((i * 0.7548) % 1) * 90, 9, { fill: i % 2 ? "#FFE1E8" : "#FFFFFF" })),
        Array.from({ length: 12 }, (_, i) => line(path`M${x - 120 + ((i * 0.618) % 1) * 240} ${390 + ((i * 0.7548) % 1) * 250}v34`, 3, { color: white, opacity: 0.75 })),
      ], { clip: window }),
      line(path`M${x} 372V702M${x - 130} 520H${x + 130}`, 9, { color: cream.deep }),
      box(x - 166, 700, 332, 24, { corner: 9, color: cream, light: 5 }),
    ];
  };
  // Later shapes cover earlier ones, so wall, windows, pillars and floor follow from back to
  // front. The roof's struts start on the arch itself: 185 is its crown, 145 more its foot at 330.
  // Odd brick rows are shifted by 60, so brick 16 leaves the right edge half done, from 1863 to
  // 1977, and brick 0 goes on from -57 to 57 in the next hall.
  return [
    // The glass roof, with drops that run together.
    box(0, 0, 1920, 330, { fill: gradient(["#BFD6D6", "#D9E8E4", "#EDF3E8"]) }),
    Array.from({ length: 40 }, (_, i) => shape(dropOutline(((i * 0.618) % 1) * 1920, ((i * 0.7548) % 1) * 240 + 10, 9 + (i % 3) * 3), { fill: white, opacity: 0.55 })),
    Array.from({ length: 16 }, (_, i) => line(path`M${i * 120 + 60} -10V330`, 7, { color: sage.base, opacity: 0.8 })),
    line("M-10 96H1930", 9, { color: sage.deep }),
    [0, 960].map((x) => [
      line(path`M${x} 330Q${x + 480} 40 ${x + 960} 330`, 26, { color: sage.base, light: 7 }),
      line(path`M${x + 40} 330Q${x + 480} 120 ${x + 920} 330`, 10, { color: sage.deep }),
      [160, 320, 480, 640, 800].map((dx) => line(path`M${x + dx} ${185 + ((dx - 480) / 480) ** 2 * 145}v${34 + ((dx - 480) / 480) ** 2 * 30}`, 8, { color: sage.deep })),
    ]),
    box(0, 318, 1920, 480, { fill: gradient([brick.base, "#BE6A55"]) }),
    Array.from({ length: 13 }, (_, row) => Array.from({ length: 17 }, (_, i) => box(i * 120 - (row % 2) * 60 + 3, 322 + row * 37, 114, 31, { corner: 5, fill: (i * 3 + row * 5) % 7 ? "#CF7F66" : "#DC957A", opacity: 0.6 }))),
    box(0, 312, 1920, 20, { color: cream, light: 4 }),
    [240, 720, 1200, 1680].map(bay),
    [0, 480, 960, 1440, 1920].map((x) => [
      box(x - 20, 330, 40, 470, { fill: gradient([sage.deep, sage.light, sage.base, sage.deep], [0, 0], [1, 0]) }),
      box(x - 34, 326, 68, 26, { corner: 8, color: sage, light: 4 }),
      box(x - 32, 776, 64, 26, { corner: 8, color: sage, light: 4 }),
    ]),
    box(0, 796, 1920, 290, { fill: gradient(["#E6D6B8", "#D2BC9A", "#B59F84"]) }),
    Array.from({ length: 3 }, (_, row) => Array.from({ length: 12 }, (_, i) => box(i * 160 - (row % 2) * 80 + 3, 806 + row * 92, 154, 84, { corner: 8, fill: (i + row) % 3 ? "#EFE2C6" : "#DCC8A6", opacity: 0.55 }))),
    box(0, 790, 1920, 14, { fill: "#7A5648", opacity: 0.4, blur: 4 }),
    // Rails in the floor.
    [922, 986].map((y) => [box(0, y, 1920, 18, { fill: "#7C6A5E" }), box(0, y + 2, 1920, 8, { fill: gradient([iron.light, iron.deep]) })]),
  ];
}

/**
 * Works in the hall's own coordinates, with rails at the same 922 and 986, so that they run on
 * when the gate lies over the hall; move both pairs together.
 */
function archway() {
  const opening = archOutline(330, 150, 1260, 780);
  // The garden is clipped to the opening, then door leaves, rails and beam go over it. The
  // rainbow's bands share the middle 960: from one to the next the ends move in by 26 and the
  // radius shrinks by 26, from 430 to 1490 with 530 down to 560 to 1360 with 400. At 27 wide they
  // overlap by 1 and leave no gap.
  return [
    shape(archOutline(280, 100, 1360, 834), { color: cream, light: 12 }),
    group([
      box(300, 100, 1320, 860, { fill: gradient(["#8FD0F0", "#CDEBF4", "#FDF6DC"]) }),
      ["#F0604C", "#FFA63A", "#FFD95A", "#62BA49", "#4FA8E8", "#9A6FD0"].map((fill, i) => line(path`M${430 + i * 26} 940A${530 - i * 26} ${530 - i * 26} 0 0 1 ${1490 - i * 26} 940`, 27, { color: fill, opacity: 0.62 })),
      hill([700, 660, 700, 680, 650, 690], 960, { color: "#A6D07C" }),
      tree(480, 800, 2.5), tree(1440, 790, 2.3),
      hill([800, 780, 800, 790, 775, 800], 980, { color: "#84BE62" }),
      Array.from({ length: 34 }, (_, i) => shape(flowerOutline(360 + ((i * 0.618) % 1) * 1200, 830 + ((i * 0.7548) % 1) * 90, 13, 5), { fill: ["#FFFFFF", "#FF9DB8", "#FFD95A"][i % 3] })),
    ], { clip: opening }),
    [[330, 1], [1590, -1]].map(([x, side]) => shape(path`M${x} 934V430L${x - side * 150} 380V934Z`, { color: sage, light: 8 })),
    [922, 986].map((y) => [box(300, y, 1320, 18, { fill: "#7C6A5E" }), box(300, y + 2, 1320, 8, { fill: gradient([iron.light, iron.deep]) })]),
    // The beam from which old parts hang.
    box(420, 236, 1080, 30, { corner: 12, color: colors.wood, light: 7, shadow: 8 }),
  ];
}

function plate() {
  return [
    ellipse(0, 34, 740, 16, { fill: "#4A3A3A", opacity: 0.35, blur: 7 }),
    [-620, -310, 0, 310, 620].map((x) => circle(x, 18, 22, { color: iron, light: 5 })),
    box(-750, -28, 1500, 44, { corner: 16, color: sage, light: 8 }),
    Array.from({ length: 25 }, (_, i) => shape(path`M${i * 60 - 732} 10l24 -30h22l-24 30Z`, { fill: cream.light, opacity: 0.85 })),
  ];
}

/**
 * The dark field is laid twice in the same place: first its colour, then a shade that fades from
 * half strength at the top to nothing at 30 %. Change the measures of both boxes together.
 */
function board() {
  return [
    [-190, 190].map((x) => line(path`M${x} -545V-60`, 9, { color: iron.deep })),
    box(-262, -70, 524, 600, { corner: 46, color: sage, light: 11, shadow: 10 }),
    box(-236, -44, 472, 548, { corner: 34, fill: "#51705C" }),
    box(-236, -44, 472, 548, { corner: 34, fill: gradient([["0", "#1F3A30", 0.5], ["0.3", "#1F3A30", 0]]) }),
    [[-238, -46], [238, -46], [-238, 506], [238, 506]].map(([x, y]) => circle(x, y, 13, { color: iron, light: 4 })),
  ];
}

function crate() {
  return [
    contactShadow(0, 88, 104, 9),
    [-66, -14, 38].map((y, i) => box(-104, y, 208, 46, { corner: 8, color: i % 2 ? colors.wood : cream, light: 6 })),
    [-92, 66].map((x) => box(x, -72, 26, 164, { corner: 8, color: colors.wood, light: 5 })),
    circle(-22, 6, 8, { fill: ink }),
    circle(22, 6, 8, { fill: ink }),
    line("M-13 24Q0 36 13 24", 5, { color: ink }),
  ];
}

function leverFoot() {
  return [contactShadow(0, 54, 84, 9), box(-76, -8, 152, 62, { corner: 20, color: sage, light: 9 }), box(-17, -26, 34, 50, { corner: 12, fill: "#2F4438" })];
}

function sign() {
  return [
    circle(0, -92, 14, { color: iron, light: 4 }),
    box(-140, -90, 280, 184, { corner: 38, color: colors.wood, light: 9, shadow: 8 }),
    box(-120, -70, 240, 144, { corner: 26, fill: "#FFF6DF" }),
  ];
}

/**
 * Draws the case without its buttons, which are pictures of their own. On the dark field, from y
 * -140 to 160, a button 112 high takes -116 to -4 above and 30 to 142 below.
 */
function remote() {
  return [
    line("M0 -190V-150", 12, { color: iron.deep }),
    box(-104, -160, 208, 340, { corner: 48, color: colors.saffron, light: 12, shadow: 9 }),
    box(-84, -140, 168, 300, { corner: 36, fill: "#5A4338" }),
  ];
}

/**
 * A positive up leaves the arrow as drawn, else it is turned by 180 degrees. It reaches from -32
 * to 32, so turning it about 0 keeps it in the middle, and the button behind it is not turned.
 */
function arrow(color, up) {
  return [
    box(-68, -54, 136, 112, { corner: 34, color, light: 11 }),
    group(shape("M0 -32L34 8H13V32H-13V8H-34Z", { fill: white }), { turn: up > 0 ? 0 : 180 }),
  ];
}

/**
 * The bit starts at x -136, y -22, on the left and a little above the middle. TireDrailAllen.Tip
 * points to this end, so moving the bit here needs a new Tip there.
 */
function drill() {
  return [
    line("M-136 -22H-70", 13, { color: iron.base, light: 4 }),
    shape("M-76 -46H-34V2H-76L-92 -22Z", { color: iron, light: 5 }),
    shape("M-40 -66H84Q112 -66 112 -38V-6Q112 20 84 20H70L84 84Q86 96 72 96H34Q22 96 20 84L12 20H-40Z", { color: colors.red, light: 11, shadow: 6 }),
    box(14, 74, 78, 24, { corner: 10, fill: ink }),
    circle(28, -28, 8, { fill: ink }),
    circle(66, -28, 8, { fill: ink }),
    line("M37 -10Q47 0 57 -10", 5, { color: ink }),
  ];
}

function hubcap() {
  const rust = fourTones("#E0B090", "#A9714F", "#7A4B38", "#4A2C26");
  return [
    circle(0, 0, 50, { color: rust, light: 7 }),
    [[-28, -18], [20, 30], [30, -16]].map(([x, y], i) => ellipse(x, y, 9 + i * 2, 7, { fill: rust.edge, opacity: 0.4 })),
    shape("M-26 0L-13 -22H13L26 0L13 22H-13Z", { color: iron, light: 6 }),
    circle(0, 0, 8, { fill: iron.edge }),
  ];
}

function jack() {
  return box(-270, -21, 540, 42, { corner: 16, color: colors.saffron, light: 8 });
}

/**
 * A picture apart from the jack, because TyreStation squeezes the pistons to 0.02 of their height
 * and the platform must not flatten with them. The gradient runs from side to side, dark at both
 * edges, which makes the flat bars look round.
 */
function pistons() {
  return [-200, 200].map((x) => box(x - 24, -75, 48, 150, { corner: 4, fill: gradient([iron.edge, iron.light, iron.base, iron.edge], [0, 0], [1, 0]) }));
}

/**
 * Takes the colour from cast, so name must be a key there; for an unknown one the unpacking throws
 * while the module loads. The spout comes before the body, which hides its root.
 */
function can(name) {
  const { color } = cast[name];
  return [
    line("M-24 -104C-20 -134 58 -134 64 -104", 16, { color: iron.deep, light: 4 }),
    shape("M-78 -72L-108 -104L-92 -116L-46 -84Z", { color, light: 4 }),
    box(-82, -90, 168, 200, { corner: 28, color, light: 11, shadow: 6 }),
    box(-70, -52, 144, 112, { corner: 22, fill: "#FFF8E6" }),
    group(toy(name), { at: [3, 4], scale: 0.31 }),
    shape(dropOutline(3, 86, 15), { fill: "#FFF8E6" }),
  ];
}

/**
 * The green lies across the way of the bar, which starts at -205 and is 410 long: 64 % is -205 +
 * 262.4, about 57, and 90 % is 164, near the 165 where the green ends. Change bar and green
 * together.
 */
function gauge() {
  return [
    box(-236, -82, 472, 164, { corner: 50, color: sage, light: 10, shadow: 8 }),
    box(-212, -34, 424, 68, { corner: 20, fill: "#F6EEDC" }),
    box(57, -62, 108, 124, { corner: 16, fill: "#4FC06A" }),
    box(57, -34, 108, 68, { fill: "#BFF0C4" }),
    icon("beaming-face-with-smiling-eyes", 111, -64, 50),
  ];
}

function dial() {
  // Turns an angle into a point about the middle 0 90: 0 degrees lies left, 90 on top, 180 right.
  // So at(0, 150) is -150 90, and at(90, 150) is about 0 -60; the sine is taken away because y
  // grows downward.
  const at = (degrees, radius) => [-Math.cos((degrees * Math.PI) / 180) * radius, 90 - Math.sin((degrees * Math.PI) / 180) * radius];
  // Goes along the outer edge from a to b, steps in to radius 104 and returns from c to d with the
  // sweep reversed. The large-arc flag is 0, so a band must span less than 180 degrees.
  const arc = (from, to, fill) => {
    const [a, b, c, d] = [at(from, 150), at(to, 150), at(to, 104), at(from, 104)];
    return shape(path`M${a}A150 150 0 0 1 ${b}L${c}A104 104 0 0 0 ${d}Z`, { fill });
  };
  // Green runs from 108 to 162, so a needle at 110 or 160 still stands on it. The face sits at
  // 135, the middle of the green: at(135, 70) gives about 49.5 40.5, spread into the icon's x and
  // y.
  return [
    shape("M-182 90A182 182 0 0 1 182 90Q182 118 156 118H-156Q-182 118 -182 90Z", { color: sage, light: 10, shadow: 8 }),
    shape("M-162 90A162 162 0 0 1 162 90Q162 98 154 98H-154Q-162 98 -162 90Z", { fill: "#FFF8E8" }),
    arc(4, 108, "#C6D8F0"),
    arc(108, 162, "#4FC06A"),
    arc(162, 176, "#F0444B"),
    icon("beaming-face-with-smiling-eyes", ...at(135, 70), 50),
  ];
}

/**
 * The rind is a second circle of the same size, clear up to 0.9 of the radius and solid from 0.92,
 * so the yellow shows through within. The holes are drawn after both.
 */
function cheese() {
  const yellow = fourTones("#FFF0A0", "#FFD04A", "#E8A32E", "#A0661E");
  return [
    circle(0, 0, 82, { color: yellow, light: 11 }),
    circle(0, 0, 82, { fill: roundGradient([["0.9", "#E8763A", 0], ["0.92", "#E8763A", 1], ["1", "#C9542A", 1]]) }),
    [[-30, -26, 16], [26, -34, 11], [34, 18, 17], [-14, 30, 13], [-46, 16, 8]].map(([x, y, r]) => circle(x, y, r, { color: fourTones("#F6BE3A", "#E29A28", "#C07C20", "#8A5418"), light: -3 })),
  ];
}

function stack() {
  return [contactShadow(0, 154, 100, 10), [104, 34, -36, -106].map((y, i) => box(-94 + (i % 2) * 8, y, 184, 66, { corner: 31, color: fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547"), light: 9 }))];
}

/**
 * Legs first, then the top: it reaches from -30 to 4 and hides their upper ends, which start at
 * -10. The tools come last, to stand in front of it.
 */
function bench() {
  return [
    contactShadow(0, 100, 150, 10),
    [-130, 104].map((x) => box(x, -10, 26, 112, { corner: 8, color: colors.wood, light: 4 })),
    box(-156, -30, 312, 34, { corner: 12, color: colors.wood, light: 7 }),
    icon("toolbox", -70, -66, 100),
    icon("wrench", 34, -54, 66),
    icon("gear", 108, -56, 60),
  ];
}
