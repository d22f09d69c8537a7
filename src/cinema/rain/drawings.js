// A song of the rain: a blue courtyard with a pool, wet tiles that shine, and yellow umbrellas.
import {
  backdrop, banner, box, circle, circleOutline, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, icon, leaves, line, mascot, prop, shape, sprite, tree,
} from "#art";

/**
 * The four colours in a set run from lightest to darkest, and a new set should keep that order.
 * Shapes take the whole set through `color`, while `fill` takes a plain colour or a gradient.
 */
const wall = fourTones("#A9C6D6", "#7FA3BC", "#5C7F9F", "#3B587A");
const tile = fourTones("#8BE0E0", "#3FB2C2", "#27839D", "#185A78");
const grey = fourTones("#DCE6F0", "#B4C4D8", "#8C9FBD", "#617497");
const brick = fourTones("#C9A9A4", "#A17F85", "#7A5E70", "#523F55");
/**
 * The frog's mouth repeats the fourth tone as a literal, "#2E6F47", so a change of shade here has
 * to be made there too.
 */
const frog = fourTones("#C4F08A", "#84CC55", "#4F9E4A", "#2E6F47");

/**
 * The lists run from back to front: the full-size sky box comes first and would hide everything if
 * it came last. The floor joints imitate depth by narrowing their spacing from 260 at the bottom
 * edge to 190 at y 800, so joint 0 runs from x -160 to 200 and joint 8 from 1920 to 1720. In the
 * rainbow each band's radii shrink by 44 while the stroke is 46 wide, so neighbours overlap a
 * little and no gap shows. The helpers below can be called here because function declarations are
 * hoisted, but the tone sets they read must stay above.
 */
const pictures = {
  yard: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#6F8DAE", "#9DB8CC", "#C9D9DE"]) }),
    box(0, 250, 1920, 560, { color: wall, light: 10 }),
    box(0, 226, 1920, 44, { corner: 10, color: grey, light: 5 }),
    Array.from({ length: 24 }, (_, i) => shape("M0 -14L13 0L0 14L-13 0Z", { color: i % 2 ? tile : colors.saffron, light: 2, at: [40 + i * 80, 300] })),
    [330, 960, 1590].map((x) => arch(x, 806)),
    tree(120, 800, 2.1, { color: leaves.autumn, fruit: colors.red }),
    box(0, 800, 1920, 280, { fill: gradient(["#8FA9BE", "#6C87A5", "#506A8C"]) }),
    Array.from({ length: 9 }, (_, i) => line(`M${i * 260 - 160} 1080L${i * 190 + 200} 800`, 4, { color: "#3F587A", opacity: 0.4 })),
    [850, 930, 1010].map((y) => line(`M0 ${y}H1920`, 4, { color: "#3F587A", opacity: 0.35 })),
    [[200, 900, 150], [760, 1030, 190], [1500, 880, 170], [1780, 1010, 140]].map(([x, y, r]) => [ellipse(x, y, r, r * 0.2, { fill: gradient(["#CFE6F2", "#7FA6C4"]) }), ellipse(x - r * 0.25, y - 5, r * 0.4, r * 0.06, { fill: "#FFFFFF", opacity: 0.6 })]),
    pool(),
  ]),
  cloud: sprite(620, 340, [shape([[-180, 20, 80], [-70, -20, 110], [60, -30, 120], [180, 14, 84], [0, 46, 90]].map(([x, y, r]) => circleOutline(x, y, r)).join(""), { color: grey, light: 18 })]),
  drop: sprite(26, 60, [line("M0 -22V20", 7, { color: "#E8F6FF", opacity: 0.85 })]),
  ring: sprite(110, 40, [ellipse(0, 0, 48, 14, { fill: "#FFFFFF", opacity: 0.5 }), ellipse(0, 1, 38, 9, { fill: "#8FB6D0", opacity: 0.8 })]),
  umbrella: sprite(420, 420, umbrella(colors.saffron, colors.red)),
  "umbrella-red": sprite(420, 420, umbrella(colors.red, colors.saffron)),
  frog: sprite(220, 190, [
    contactShadow(0, 76, 84, 9),
    ellipse(-62, 46, 36, 28, { color: frog, light: 6 }), ellipse(62, 46, 36, 28, { color: frog, light: 6 }),
    ellipse(0, 22, 74, 58, { color: frog, light: 12 }), ellipse(0, 42, 46, 34, { fill: "#F1FFD0", opacity: 0.85 }),
    [-34, 34].map((x) => [circle(x, -40, 24, { color: frog, light: 5 }), circle(x, -42, 15, { fill: "#FFFFFF" }), circle(x + 2, -41, 9, { fill: "#33304A" })]),
    line("M-34 8Q0 32 34 8", 7, { color: "#2E6F47" }),
  ]),
  boat: sprite(260, 220, [
    shape("M-110 10H110L70 70H-70Z", { color: fourTones("#FFFFFF", "#FFF3E0", "#EBCFB4", "#B38C7C"), light: 6 }),
    shape("M-62 10L0 -92L62 10Z", { color: colors.red, light: 6 }), line("M0 -92V10", 4, { color: "#FFFFFF", opacity: 0.6 }),
  ]),
  bolt: sprite(200, 320, [glow(0, 0, 96, { color: "#FFF3A0" }), shape("M20 -140L-50 20H-6L-30 140L56 -36H10L48 -140Z", { color: colors.saffron, light: 6 })]),
  splash: sprite(50, 50, [circle(0, 0, 15, { fill: "#DDF4FF", opacity: 0.9 })]),
  rainbow: sprite(1700, 760, ["#F2606B", "#FBA04E", "#FFDA5E", "#7CCB62", "#4BA8E0", "#9A74D8"].map((color, i) => line(`M${-780 + i * 44} 350A${780 - i * 44} ${690 - i * 44} 0 0 1 ${780 - i * 44} 350`, 46, { color, opacity: 0.78 }))),
  light: sprite(1920, 1080, [glow(300, -400, 1300, { color: "#FFE9A8", strength: 0.8 })], { bleeds: true }),
};
pictures.icon = prop("umbrella-with-rain-drops", 150);
// This has to follow the literal, because `pictures` cannot be read until its own initialiser has
// finished.
pictures.banner = banner([copyOf(pictures.frog, 190, 310, 170), copyOf(pictures.umbrella, 450, 170, 320), mascot(440, 386, 250, { face: "laughing" })], { behind: copyOf(pictures.yard, 320, 148, 900) });
export default pictures;

/**
 * `x` is the middle of the arch and `ground` the y of its foot. The yard passes 806, six below the
 * top of the floor, so the floor painted later covers the foot.
 */
function arch(x, ground) {
  // For x 330 and ground 806, the outer outline (330 by 440) has sides at 165 and 495, straight up
  // to y 564, and its tip at 366. The control points sit at 0.88 of the height, not at full
  // height, which gives the crown a slight point.
  const outline = (w, h) => `M${x - w / 2} ${ground}V${ground - h * 0.55}Q${x - w / 2} ${ground - h * 0.88} ${x} ${ground - h}Q${x + w / 2} ${ground - h * 0.88} ${x + w / 2} ${ground - h * 0.55}V${ground}Z`;
  return [shape(outline(330, 440), { color: tile, light: 8 }), shape(outline(280, 400), { color: fourTones("#6C8FB0", "#486C92", "#315178", "#203A5C"), light: 8 }), icon("potted-plant", x, ground - 74, 150)];
}

/**
 * The coordinates are fixed places in the yard, so the pool must come after the floor in that
 * list.
 */
function pool() {
  // Each ripple is 100 wide and centred on its x: the one at 760 runs from 710 to 810, and `t`
  // mirrors the first curve, so a crest is followed by a trough.
  return [
    shape("M620 840H1300L1420 990H500Z", { color: grey, light: 8, shadow: 8 }),
    shape("M664 856H1256L1350 972H570Z", { fill: gradient(["#2F8FA8", "#55C0CC"]), light: { depth: -10, rim: 0.3, shade: 0.5 } }),
    [[760, 890], [960, 930], [1130, 888]].map(([x, y]) => line(`M${x - 50} ${y}q25 -9 50 0t50 0`, 5, { color: "#D9FBFF", opacity: 0.7 })),
  ];
}

/**
 * The two umbrellas differ only in swapped arguments. Everything must fit the 420 square around
 * the origin; the knob reaches up to -196 of the available -210.
 */
function umbrella(color, other) {
  // The stick comes first so that the canopy hides its upper end. The middle panel repeats the
  // canopy's hem points from -62 to 62, so the two hems must be changed together.
  return [
    line("M0 -120V150Q0 184 30 180Q52 172 46 146", 11, { color: "#8A5A46" }),
    shape("M-190 10C-180 -130 -80 -180 0 -180S180 -130 190 10Q158 -22 126 10Q94 -22 62 10Q30 -22 0 10Q-30 -22 -62 10Q-94 -22 -126 10Q-158 -22 -190 10Z", { color, light: 14 }),
    shape("M-62 10C-60 -100 -30 -160 0 -180C30 -160 60 -100 62 10Q30 -22 0 10Q-30 -22 -62 10Z", { color: other, light: 6, opacity: 0.9 }),
    circle(0, -186, 10, { color: other, light: 2 }),
  ];
}
