// The fishing game: a mountain lake at dawn, seen at the water's edge and below it.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   lake                960, 540     far and middle: sky, mountains, mist, the water and its ground
//   surface             960, 356     the water's skin, before the boat's keel
//   boat               1500, 350     Zumi sits in it; the rod's tip is at 1150, 150
//   lure-*             hangs on the line at 1150, 520; -pale shows only the sign
//   fish-*             anywhere between 470 and 1000; they look to the left
//   pad                drifts on the surface; reed stands at the edge
import {
  backdrop,
  banner,
  box,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fish,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  prop,
  shape,
  signs,
  sprite,
} from "#art";

/**
 * Calls make with 0 up to count - 1 and returns the results as a list.
 */
const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));
const orange = fourTones("#FFC48A", "#FF8F3C", "#E2622C", "#A23F32");
/**
 * Takes a centre and a size like the functions in signs, so it can serve as the sign for orange.
 * An SVG arc that ends where it starts draws nothing, so the circle is two half turns from its
 * leftmost point: round(30, -38, 38) starts at -8, -38, goes 76 to the right and 76 back.
 */
const round = (x, y, radius) => `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${radius * 2} 0a${radius} ${radius} 0 1 1 ${-radius * 2} 0Z`;

// Each colour has its sign on the fish's side, and the lure shows both.
const kinds = {
  blue: { color: colors.blue, fins: fourTones("#D6E4FF", "#A6C2FF", "#6E8FE8", "#3F56AE"), sign: signs.blue },
  green: { color: colors.green, fins: fourTones("#E9F7B0", "#C9E26A", "#8FB94A", "#56803E"), sign: signs.green },
  orange: { color: orange, fins: fourTones("#FFE9B8", "#FFCB74", "#F09A45", "#B0623A"), sign: round },
  purple: { color: colors.violet, fins: fourTones("#F3DCFF", "#D7A9F4", "#A870D2", "#6B3F9C"), sign: signs.violet },
  red: { color: colors.red, fins: fourTones("#FFD3C4", "#FFA48F", "#EC6D6C", "#A63F5C"), sign: signs.red },
  yellow: { color: colors.saffron, fins: fourTones("#FFFBD0", "#FFF08C", "#F3CE4E", "#B98A36"), sign: signs.saffron },
};

/**
 * Replaces a kind's own colour on its pale lure, so that the sign's outline alone tells the pale
 * lures apart.
 */
const faded = fourTones("#C3BBD2", "#9A90B2", "#766B92", "#544A70");
const water = fourTones("#C7B4E6", "#8E8FD0", "#5B6CB4", "#34498C");
/**
 * The hull takes all four tones, but the board lines read edge and the rod reads base and deep, so
 * this has to stay a set with those names.
 */
const plank = fourTones("#F2B98F", "#C97F62", "#985352", "#653A4C");

/**
 * The drawing functions further down are hoisted and can be called here, but the constants they
 * read must stand above, because this object is built while the module loads. In the lake, the sky
 * reaches down to 420 and the water starts at 360, so no gap opens between them. The mist lays its
 * 35 puffs in five rows of seven: number 8 lands in the second row and column, at -41.5, -20.
 */
const pictures = {
  lake: backdrop([
    box(0, 0, 1920, 420, { fill: gradient(["#B8A6E0", "#E7B6D6", "#FFCFC4", "#FFE5C8"]) }),
    glow(560, 330, 620, { color: "#FFF4D6", strength: 0.9 }),
    hill([250, 120, 210, 60, 190, 90, 230, 140], 420, { color: fourTones("#CDB4DE", "#A992CB", "#8578B4", "#5F5890") }),
    [[813, 70, 1.1], [1395, 98, 0.8]].map(([x, y, size]) => shape("M-70 60Q-30 20 0 -10Q34 20 78 66Q40 50 20 66T-20 62T-70 60Z", { fill: "#FFF6F4", opacity: 0.9, at: [x, y], scale: size })),
    hill([330, 250, 300, 230, 290, 260, 310, 270], 420, { color: fourTones("#B59BC9", "#8F7CB6", "#6D639C", "#4A4676") }),
    [60, 150, 230, 1700, 1790, 1870].map((x, i) => pine(x, 372, 0.7 + (i % 3) * 0.18)),
    ellipse(500, 340, 620, 30, { fill: "#FFFFFF", opacity: 0.6, blur: 22 }),
    ellipse(1500, 352, 520, 24, { fill: "#FFFFFF", opacity: 0.5, blur: 20 }),
    box(0, 360, 1920, 720, { fill: gradient(["#E5B9DC", "#B49BD9", "#7D83C8", "#47609F", "#2D4A86"]) }),
    [[300, 30], [620, 14], [980, -2]].map(([x, turn]) => shape("M-46 0H46L130 760H-140Z", { fill: gradient([[0, "#FFF3E4", 0.34], [1, "#FFFFFF", 0]]), at: [x, 360], turn: turn * 0.6 })),
    hill([960, 900, 940, 880, 930, 900, 950], 1090, { color: water, opacity: 0.8 }),
    hill([1030, 990, 1016, 980, 1010, 1000, 990], 1090, { color: fourTones("#9C8CC2", "#6F6AA8", "#4D5190", "#32386E") }),
    [[180, 1010, 90, 56], [420, 1044, 130, 70], [820, 1020, 80, 44], [1310, 1036, 150, 84], [1700, 1010, 110, 64]].map(([x, y, w, h]) =>
      [contactShadow(x, y, w * 0.6, 10), ellipse(x, y - h / 2, w / 2, h / 2, { color: fourTones("#D9CBEA", "#AFA0D0", "#8078B0", "#54508A"), light: 9 })],
    ),
  ]),
  surface: sprite(2100, 90, surface(), { bleeds: true }),
  boat: sprite(760, 330, boat()),
  rod: sprite(420, 330, rod()),
  pad: sprite(260, 150, pad()),
  reed: sprite(330, 440, reed()),
  bowl: sprite(300, 200, bowl()),
  mist: sprite(212, 140, times(35, (i) => ellipse(-62 + (i % 7) * 20.5, -34 + Math.floor(i / 7) * 17 + (i % 2) * 5 - 3, 27 + (i % 4) * 3, 17 + (i % 3) * 4, { fill: i % 3 ? "#F6EEFA" : "#E6D9F0", opacity: 0.8, blur: 5 })), { bleeds: true }),
  rainbow: sprite(1500, 840, rainbow(), { scale: 0.7 }),
};

// Adds four pictures for each kind, named after its key, such as lure-red-pale. It has to run
// before the banner is made, which copies fish-red and fish-blue.
for (const [name, { color, fins, sign }] of Object.entries(kinds)) {
  // A function, so each call builds a new shape. At this centre and size the round sign of orange
  // reaches from -8 to 68 across and from -76 to 0 down.
  const marks = () => [shape(sign(30, -38, 38), { fill: "#FFFFFF", opacity: 0.92 })];
  pictures[`fish-${name}`] = sprite(400, 320, fish({ color, fins, marks }, "awake"));
  pictures[`fish-${name}-glad`] = sprite(400, 320, fish({ color, fins, marks }, "full"));
  pictures[`lure-${name}`] = sprite(170, 230, lure(color, sign));
  pictures[`lure-${name}-pale`] = sprite(170, 230, lure(faded, sign));
}

pictures.icon = prop("fishing-pole", 150);
pictures.banner = banner(
  [
    group(copyOf(pictures.boat, 0, 0, 330), { at: [450, 214] }),
    mascot(440, 206, 190, { face: "laughing" }),
    copyOf(pictures["fish-red"], 150, 290, 200),
    copyOf(pictures["fish-blue"], 330, 330, 140),
  ],
  { behind: copyOf(pictures.lake, 350, 210, 1000) },
);

export default pictures;

function pine(x, ground, size) {
  const color = fourTones("#8E84B8", "#6A6299", "#4B4779", "#34325C");
  // Drawn with its foot at 0, so that ground is where it stands whatever its size. Each tier is 80
  // high, starts 40 below the one above and is 12 wider to either side, so neighbours overlap by
  // half; the trunk ends 4 below the ground line.
  return group([box(-6, -20, 12, 24, { fill: "#4B3A5A" }), [0, 1, 2].map((i) => shape(`M0 ${-170 + i * 40}L${34 + i * 12} ${-90 + i * 40}H${-34 - i * 12}Z`, { color, light: 5 }))], { at: [x, ground], scale: size });
}

function surface() {
  // Used twice, closed for the fill and open for the bright line, so the line follows the top of
  // the fill exactly. It runs from -1050 to 1050, the full 2100 of the sprite.
  const edge = "M-1050 -8Q-880 8 -700 -6T-350 -2T0 -8T350 -2T700 -8T1050 -4";
  return [shape(`${edge}V34H-1050Z`, { fill: gradient([[0, "#FFE3EC", 0.75], [1, "#C6A9DF", 0]]) }), line(edge, 8, { color: "#FFFFFF", opacity: 0.85 })];
}

function boat() {
  const hull = "M-330 -30H330C320 60 250 116 170 116H-170C-250 116 -320 60 -330 -30Z";
  // The hull's path also clips the board lines, which start and end at 340, beyond its sides at
  // 330. Each line sags by half its control point's 18, so the first one runs from -2 down to 7 in
  // the middle.
  return [
    shape(hull, { color: plank, light: 15 }),
    group([[-2, 0], [30, 1], [62, 2], [94, 3]].map(([y]) => line(`M-340 ${y}Q0 ${y + 18} 340 ${y}`, 6, { color: plank.edge, opacity: 0.35 })), { clip: hull }),
    box(-350, -50, 700, 34, { corner: 17, color: colors.cream, light: 6 }),
    circle(230, 34, 34, { color: colors.cream, light: 5 }),
    circle(230, 34, 18, { color: colors.turquoise, light: 4 }),
  ];
}

function rod() {
  // The tip lies about 180 left of and 130 above the middle. If the curve's end changes, the small
  // circle on it has to move along, and the grip must keep starting at 190, 140 to cover the lower
  // end.
  return [
    line("M190 140Q60 30 -180 -130", 13, { color: plank.base, light: 4 }),
    line("M190 140L130 96", 24, { color: plank.deep, light: 5 }),
    circle(112, 100, 20, { color: colors.turquoise, light: 5 }),
    circle(-182, -130, 8, { color: colors.saffron, light: 2 }),
  ];
}

function lure(color, sign) {
  // The colour goes to the sign alone; float, eyelet and hook look the same on every lure. The
  // eyelet ends at -70, just inside the float, whose top is at -74.
  return [
    line("M0 -104V-70M-4 -104L4 -104", 7, { color: "#FFFFFF" }),
    circle(0, -2, 72, { color: colors.cream, light: 9, shadow: 8 }),
    shape(sign(0, 0, 48), { color, light: 7 }),
    line("M-6 72q0 34 26 30q18 -4 12 -22", 8, { color: "#E9E4F4", light: 2 }),
  ];
}

function pad() {
  // The outline begins and closes at the centre, which leaves the notch of a lily leaf between its
  // last point and its first.
  return [
    shape("M0 0L-104 -14C-124 30 -40 46 10 44C80 42 128 16 112 -6C96 -34 20 -44 -40 -36Z", { color: colors.green, light: 7 }),
    group(icon("lotus", 0, 0, 92), { at: [22, -18] }),
  ];
}

function reed() {
  // Each reed is drawn upwards from 0 and then set down at 200, so it leans from its foot. The
  // head starts 20 above the stem's end and covers the upper 76 of it.
  return [
    [[-40, 300, -8], [0, 350, 3], [38, 270, 10]].map(([x, height, turn]) => [
      group([box(-5, -height, 10, height, { corner: 5, color: fourTones("#B9C69A", "#84946C", "#5F7060", "#424E56"), light: 3 }), box(-15, -height - 20, 30, 96, { corner: 15, color: fourTones("#C9976F", "#98644F", "#6E4348", "#4A2E3E"), light: 6 })], { at: [x, 200], turn }),
    ]),
  ];
}

function bowl() {
  return [
    ellipse(0, 20, 122, 72, { fill: gradient([[0, "#FFFFFF", 0.5], [1, "#BFE3FF", 0.35]]), light: 11 }),
    ellipse(0, -36, 92, 17, { fill: "#FFFFFF", opacity: 0.6 }),
    ellipse(-62, 6, 14, 30, { fill: "#FFFFFF", opacity: 0.8, blur: 3, turn: 24 }),
  ];
}

function rainbow() {
  const bands = [colors.red, orange, colors.saffron, colors.green, colors.blue, colors.violet];
  return bands.map((color, i) => {
    // The radii go from 690 down to 470 in steps of 44, while the bands are 45 wide, so neighbours
    // overlap by 1 and no gap shows. The outermost arc peaks at 390 - 690 = -300.
    const r = 690 - i * 44;
    return line(`M${-r} 390A${r} ${r} 0 0 1 ${r} 390`, 45, { color: color.base, opacity: 0.62 });
  });
}
