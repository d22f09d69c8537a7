// What Zumi eats, from slightly above. Each food is drawn on the middle of its plate: whole, or with a spoonful gone.
import { box, circle, colors, ellipse, fourTones, group, icon, line, shape } from "#art";

/**
 * Tones run from lightest to darkest, and the drawings below pick single ones as .light, .base,
 * .deep or .edge. Several foods share a palette, so a new tone here recolours all of them.
 */
const rice = fourTones("#FFFFFF", "#F8F3EC", "#DDD0D6", "#9F8DB0");
const saffron = fourTones("#FFE98F", "#FFCB3D", "#F2A02A", "#C4741E");
const crust = fourTones("#FFD873", "#F3A932", "#CF761F", "#93491C");
const herbs = fourTones("#9CC24A", "#5E9433", "#3C6D2B", "#234C25");
const meat = fourTones("#C98A60", "#99593B", "#733F2F", "#4A2426");
const tomato = fourTones("#FF9478", "#E94B36", "#BC2C33", "#861D34");
const clay = fourTones("#F2A777", "#D6774C", "#AD5539", "#75352F");
const blue = fourTones("#8FD6F2", "#3F9FD6", "#2A72B4", "#234C86");
const milk = fourTones("#FFFFFF", "#FFFBF0", "#EFE2D2", "#B9A3A4");
const dough = fourTones("#FFE08A", "#F5AE3A", "#D57F25", "#96521D");
/**
 * A plain colour string without tones, so it suits lines but has no .deep or .edge to ask for.
 */
const cinnamon = "#A3572E";

/** A name, what a spoonful of it looks like, and how it is drawn; the bowls sink in the middle instead of standing high. */
export const dishes = {
  CheloKabab: { bite: [rice, meat], draw: cheloKabab },
  GhormehSabzi: { bite: [rice, herbs], draw: ghormehSabzi },
  Ash: { bite: [herbs, milk], draw: ash },
  KofteFull: { bite: [meat, tomato], draw: kofte },
  Makoroni: { bite: [saffron, tomato], draw: macaroni },
  PoloMorh: { bite: [rice, dough], draw: poloMorgh },
  SibSorkh: { bite: [saffron, tomato], draw: fries },
  Tahdig: { bite: [crust, saffron], draw: tahdig },
};

/**
 * Same form as the dishes: bite is a pair for bite(), and draw takes isWhole. The palettes must
 * stay above these tables, which read them while the module loads; the draw functions may follow,
 * because function declarations are hoisted.
 */
export const desserts = {
  Zolbia: { bite: [dough, dough], draw: zolbia },
  SholeZarde: { bite: [saffron, fourTones("#D99A66", "#A3572E", "#7D3F26", "#552A20")], draw: sholeZard },
  IceCream: { bite: [fourTones("#FFF6BE", "#FFE27A", "#F3BE4C", "#BF8A3A"), herbs], draw: iceCream },
  Fereni: { bite: [milk, colors.red], draw: fereni },
  Mive: { bite: [tomato, tomato], draw: fruit },
};

/**
 * Takes the bite pair of a table entry: the first palette colours the mound, the second only the
 * small topping, which comes last so that it lies on top.
 */
export function bite([color, other]) {
  return [
    ellipse(0, 4, 25, 15, { color, light: 5 }),
    circle(-9, -4, 11, { color, light: 4 }),
    circle(6, -7, 13, { color, light: 4 }),
    ellipse(4, -13, 8, 5, { color: other, light: 2 }),
  ];
}

/** A heap of rice, and less of it after the first spoonful. */
function heap(isWhole, color = rice) {
  const whole = "M-92 34C-96 -6 -66 -62 -10 -66S88 -20 92 30C70 54 -66 56 -92 34Z";
  // Starts, ends and closes along the bottom exactly like the whole heap, so the rice keeps its
  // place on the plate and only its top caves in, down to y -16 near x 8.
  const less = "M-92 34C-96 -6 -72 -58 -34 -60C-14 -58 -16 -22 8 -16C36 -12 34 -34 58 -28C84 -18 90 8 92 30C70 54 -66 56 -92 34Z";
  // One set of grains serves both outlines, so each stroke has to fit under the lower one.
  const grains = "M-70 14l9 4M-52 -14l10 -3M-44 24l10 -4M-26 4l9 5M-8 30l10 2M8 4l8 -5M28 20l10 3M46 0l9 -5M60 24l9 -3M-60 -2l7 -6M22 36l10 -2";
  return [shape(isWhole ? whole : less, { color, light: 11 }), line(grains, 5, { color: color.deep, opacity: 0.7 })];
}

/**
 * Goes on after heap() and with the same isWhole. The whole patch reaches x 62 and would hang in
 * the air over the hollow, so the smaller one keeps to the peak left standing around x -34.
 */
function golden(isWhole) {
  return isWhole
    ? shape("M-62 -24C-50 -52 -34 -66 -10 -66C22 -66 46 -50 62 -26C44 -18 30 -34 14 -24C0 -14 -10 -34 -26 -24C-38 -16 -48 -28 -62 -24Z", { color: saffron, light: 4 })
    : shape("M-68 -26C-62 -48 -50 -60 -34 -60C-24 -58 -20 -46 -16 -34C-30 -22 -48 -36 -68 -26Z", { color: saffron, light: 3 });
}

/**
 * Paints from the back forward: wall, band, rim, dark hollow, then the contents. Nothing is
 * clipped, so contents must fit the hollow (82 by 26 around y -12) unless they are meant to rise
 * over the rim.
 */
function bowl(color, inside) {
  return [
    shape("M-92 -14C-90 40 -52 66 0 66S90 40 92 -14Z", { color, light: 10 }),
    line("M-78 22Q0 58 78 22", 6, { color: "#FFFFFF", opacity: 0.55 }),
    ellipse(0, -14, 94, 33, { color, light: 4 }),
    ellipse(0, -12, 82, 26, { fill: color.edge }),
    inside,
  ];
}

/** What lies in a bowl sinks with every spoonful. */
function filled(isWhole, color) {
  // The front edge stays at y 12 in both cases (-13 + 25 and -5 + 17), while the back edge drops
  // from -38 to -22. The dark hollow shows around the smaller surface, which makes it look deeper.
  return isWhole ? ellipse(0, -13, 81, 25, { color, light: { depth: 5, shade: 0.3 } }) : ellipse(0, -5, 66, 17, { color, light: { depth: 4, shade: 0.3 } });
}

function kabab(x, y, length, turn) {
  // About one rib for every 20 units, joined into a single path. A length of 158 gives round(7.9)
  // = 8 ribs, from x -67 to 73, inside a box that ends at 79.
  const ribs = Array.from({ length: Math.round(length / 20) }, (_, i) => `M${i * 20 - length / 2 + 12} -11q5 11 0 22`).join("");
  // Built around 0,0, so x and y place the middle of the skewer, not its end.
  return group([box(-length / 2, -15, length, 30, { corner: 14, color: meat, light: 6 }), line(ribs, 5, { color: meat.edge, opacity: 0.55 })], { at: [x, y], turn });
}

function grilledTomato(x, y) {
  return [circle(x, y, 20, { color: tomato, light: 5 }), ellipse(x - 2, y - 5, 9, 5, { fill: "#5B2A2A", opacity: 0.45 }), ellipse(x - 7, y - 10, 5, 3, { fill: "#FFFFFF", opacity: 0.7 })];
}

function cheloKabab(isWhole) {
  // The shorter kabab also moves left, so that it is eaten from the right: its left end is at -4 -
  // 79 = -83 when whole and at -34 - 46 = -80 afterwards.
  return [heap(isWhole), golden(isWhole), kabab(isWhole ? -4 : -34, 30, isWhole ? 158 : 92, -5), grilledTomato(66, 26)];
}

function ghormehSabzi(isWhole) {
  // Both outlines share their ends and bottom edge; only the top sinks. That lets the beans and
  // the first piece of meat stay where they are.
  const stew = isWhole
    ? "M-60 40C-54 18 -30 22 -12 12C6 2 18 -20 46 -22C82 -20 100 14 88 38C70 60 -46 62 -60 40Z"
    : "M-60 40C-54 22 -34 26 -14 22C4 20 14 22 34 14C58 6 88 16 88 38C70 60 -46 62 -60 40Z";
  const bean = (x, y, turn) => ellipse(x, y, 11, 7, { color: fourTones("#C2584E", "#96303A", "#6B2032", "#451528"), light: 2, turn });
  // The second piece of meat goes with the spoonful, as it would stick out above the sunken stew.
  // It then leaves false in the list, which the drawings here count on being skipped, just as they
  // count on nested lists being accepted.
  return [
    heap(isWhole),
    golden(isWhole),
    shape(stew, { color: herbs, light: { depth: 7, rim: 0.4 } }),
    line("M-40 40l8 3M-12 32l8 -4M14 46l9 2M40 32l8 -4M66 24l6 5M-26 50l8 1M56 46l9 -3", 5, { color: herbs.light }),
    bean(-28, 36, 20),
    bean(28, 40, -24),
    bean(60, 34, 40),
    box(6, 14, 26, 20, { corner: 7, color: meat, light: 4 }),
    isWhole && box(40, -4, 24, 19, { corner: 7, color: meat, light: 4 }),
  ];
}

function ash(isWhole) {
  // After a spoonful the swirl and the crumbs are shorter and lower, to stay on the surface that
  // filled() has shrunk to a half-width of 66.
  return bowl(clay, [
    filled(isWhole, herbs),
    line(isWhole ? "M-52 -14Q-36 -28 -12 -20T34 -22Q58 -14 38 -6T-8 -4" : "M-30 -6Q-8 -14 12 -6T36 -4", 8, { color: milk.base, light: 2 }),
    line(isWhole ? "M-38 -4l10 4M12 -14l10 4M52 -14l8 3" : "M-14 0l9 2M22 -10l8 2", 6, { color: crust.deep }),
  ]);
}

function kofte(isWhole) {
  // The whole ball tops out at -26 - 42 = -68, well above the back rim at -47, so it has to be
  // painted after the bowl. The herb specks at the end fit both surfaces and never move.
  return bowl(blue, [
    filled(isWhole, tomato),
    isWhole
      ? [circle(0, -26, 42, { color: meat, light: 10 }), line("M-22 -44l6 4M4 -56l7 3M20 -34l6 4M-10 -24l7 3M-28 -22l5 4", 6, { color: saffron.base })]
      : shape("M-36 -4C-40 -34 -26 -48 -8 -42C-14 -26 4 -16 22 -20C34 -10 30 4 14 6C-6 10 -30 8 -36 -4Z", { color: meat, light: 6 }),
    line("M44 -12l9 3M-56 -10l8 2", 6, { color: herbs.light }),
  ]);
}

function macaroni(isWhole) {
  // Each T mirrors the control point before it, so moving one Q bends the rest of its strand: -70
  // -30 mirrored at -20 -40 gives 30 -50. The third strand, along the bottom, is the same in both
  // cases.
  const strands = isWhole
    ? "M-80 24Q-70 -30 -20 -40T60 -20T78 26M-66 36Q-40 -16 6 -22T70 34M-84 30Q-40 46 0 40T84 28M-50 -14Q-20 -58 20 -46T66 0M-30 30Q-10 -6 30 4T56 40"
    : "M-80 24Q-74 -14 -40 -24T-4 8T40 10T78 26M-66 36Q-40 4 -14 16T70 34M-84 30Q-40 46 0 40T84 28M-30 34Q-10 16 30 22T56 40";
  return [
    shape(isWhole ? "M-90 34C-92 -6 -58 -56 -4 -56S88 -10 90 32C64 52 -64 52 -90 34Z" : "M-90 34C-92 0 -66 -34 -40 -34C-16 -30 -12 2 12 8C50 4 86 10 90 32C64 52 -64 52 -90 34Z", { color: saffron, light: 9 }),
    line(strands, 8, { color: "#FFE48E", light: 2 }),
    isWhole && shape("M-44 -34C-30 -60 32 -62 46 -32C58 -10 40 -14 28 -2C16 8 8 -8 -8 0C-26 6 -58 -8 -44 -34Z", { color: tomato, light: 6 }),
    !isWhole && shape("M-70 0C-66 -24 -46 -30 -36 -20C-30 -6 -40 6 -54 6Z", { color: tomato, light: 4 }),
    circle(isWhole ? -10 : 34, isWhole ? -36 : 20, 12, { color: meat, light: 4 }),
    circle(isWhole ? 20 : -14, isWhole ? -26 : 26, 11, { color: meat, light: 4 }),
  ];
}

function poloMorgh(isWhole) {
  const berries = [[-56, -8], [-30, -34], [-4, -46], [26, -36], [50, -12], [-44, 14], [62, 12], [-8, -18]];
  // Filtering comes first, while the berries are still x and y pairs. The spoonful takes those
  // from x -20 to 48, where the rice has sunk, leaving five of eight.
  return [heap(isWhole), golden(isWhole), berries.filter(([x]) => isWhole || x < -20 || x > 48).map(([x, y]) => circle(x, y, 6.5, { color: tomato, light: 2 })), icon("poultry-leg", isWhole ? 18 : 40, 18, isWhole ? 104 : 76)];
}

function fries(isWhole) {
  // Each entry is x, y and turn, and later fries lie over earlier ones. The filter below removes
  // five from the upper part of the pile by index, so add new ones at the end or correct its
  // numbers.
  const all = [[-62, 14, -62], [-40, 24, 84], [-24, -4, -30], [-6, 20, 66], [8, -16, 8], [24, 14, -50], [40, -2, 34], [58, 22, 78], [-46, -14, 20], [-8, -34, -64], [28, -34, 56], [0, 34, 90], [-66, 34, 70], [70, 36, -70]];
  return [
    all.filter((_, i) => isWhole || ![4, 6, 9, 10, 8].includes(i)).map(([x, y, turn]) => group(box(-42, -9, 84, 18, { corner: 6, color: saffron, light: 4 }), { at: [x, y], turn })),
    shape("M40 30C44 12 78 12 86 30C84 46 46 48 40 30Z", { color: tomato, light: 5 }),
  ];
}

/** The golden crust from the bottom of the pot, turned out like a cake. */
function tahdig(isWhole) {
  // The missing slice, drawn past the cake's top and right edge (96 against 88) so that no sliver
  // remains there. It is only used when the cake is not whole.
  const round = isWhole ? "" : "M4 -70L96 -70L96 6L14 -8Z";
  const look = isWhole ? {} : { hole: round };
  // One group holds all the layers, so the hole cuts crust, pattern and berries together; the
  // berry at 26 -20 disappears with the slice.
  return group(
    [
      shape("M-88 -12V22C-80 50 80 50 88 22V-12Z", { color: crust, light: 9 }),
      ellipse(0, -12, 88, 32, { color: saffron, light: { depth: 5, shade: 0.4 } }),
      line("M-60 -16q20 10 40 0t40 0t40 0M-44 -28q18 8 36 0t36 0M-40 2q20 8 40 0t40 0", 6, { color: crust.deep, opacity: 0.6 }),
      [[-30, -12], [26, -20], [4, 6]].map(([x, y]) => circle(x, y, 6, { color: tomato, light: 2 })),
    ],
    look,
  );
}

function zolbia(isWhole) {
  const curl = (x, y, size) => group(line("M-30 0C-30 -24 30 -24 30 0S-18 22 -18 2S18 -14 16 2S-4 12 -4 4M-30 0C-40 16 -8 32 6 26", 11, { color: dough.base, light: 4 }), { at: [x, y], scale: size });
  const stick = (x, y, turn) => group([box(-24, -11, 48, 22, { corner: 10, color: fourTones("#F0B05A", "#C9742B", "#99501F", "#66351C"), light: 5 }), line("M-14 -6H14", 3, { color: "#FFFFFF", opacity: 0.5 })], { at: [x, y], turn });
  // What remains keeps its place and order, so nothing jumps after the spoonful: two of three
  // curls and one of three sticks.
  return [curl(-44, 14, 1), isWhole && curl(30, 4, 1.05), curl(-8, 32, 0.9), isWhole && stick(-2, -22, -12), stick(54, 34, 24), isWhole && stick(-42, -16, 34)];
}

function sholeZard(isWhole) {
  // The star's upright arm is 38 long against 100 across, because the surface is seen at a slant.
  // Afterwards a small cross on the left is all that is left of it.
  return bowl(blue, [
    filled(isWhole, saffron),
    isWhole && [line("M-50 -14H50M0 -32V6M-34 -25L34 -2M34 -25L-34 -2", 4, { color: cinnamon, opacity: 0.8 }), [[-60, -13], [60, -13]].map(([x, y]) => ellipse(x, y, 6, 4, { color: herbs, light: 1 }))],
    !isWhole && line("M-40 -6H-6M-24 -12V0", 4, { color: cinnamon, opacity: 0.8 }),
  ]);
}

function iceCream(isWhole) {
  const yellow = fourTones("#FFF8C8", "#FFE680", "#F4C24E", "#BF8A3A");
  const pistachios = (places) => places.map(([x, y]) => ellipse(x, y, 6, 4, { color: herbs, light: 1, turn: 30 }));
  // The wafer comes first, to stand behind the scoops, and the cup after them, to hide their
  // undersides: the left scoop reaches down to y 9, the cup begins at -16. The two pistachios that
  // stay both lie on that scoop.
  return [
    isWhole && group(box(-12, -62, 24, 70, { corner: 5, color: dough, light: 4 }), { at: [52, -34], turn: 24 }),
    isWhole && circle(2, -58, 36, { color: yellow, light: 9 }),
    circle(-34, -28, 37, { color: yellow, light: 9 }),
    isWhole && circle(36, -28, 36, { color: yellow, light: 9 }),
    isWhole ? pistachios([[-10, -66], [10, -78], [-44, -38], [34, -38], [50, -24], [-24, -20]]) : pistachios([[-44, -38], [-24, -20]]),
    shape("M-84 -16C-80 34 -34 44 -10 46V60H-34C-44 72 44 72 34 60H10V46C34 44 80 34 84 -16Z", { color: fourTones("#FFD0DC", "#F58FAE", "#D95F8D", "#9A3F74"), light: 9 }),
    line("M-62 6Q-50 30 -20 34", 6, { color: "#FFFFFF", opacity: 0.6 }),
  ];
}

function fereni(isWhole) {
  const petal = (x, y, turn) => ellipse(x, y, 10, 5, { color: fourTones("#FFB8C8", "#F2708F", "#CE4A78", "#933A66"), light: 2, turn });
  // The three extra petals go with the spoonful; the one at 2 -20 would reach over the back edge
  // of the lowered milk.
  return bowl(fourTones("#8FE3D2", "#2FB3A6", "#1C8688", "#175D6C"), [filled(isWhole, milk), petal(isWhole ? -8 : -14, -10, 30), petal(14, -14, -40), isWhole && [petal(2, -20, 80), petal(-40, -16, 10), petal(46, -8, -10)]]);
}

function fruit(isWhole) {
  // Three overlapping round bites down the right side. An arc that ends where it starts draws
  // nothing, so each stops 0.1 short of closing and Z does the rest. M is the lowest point of its
  // circle: the first, of radius 30, is centred on 46 -100.
  return group(icon("red-apple", 0, -22, 150), isWhole ? {} : { hole: "M46 -70a30 30 0 1 1 0.1 0ZM60 -26a28 28 0 1 1 0.1 0ZM44 14a26 26 0 1 1 0.1 0Z" });
}
