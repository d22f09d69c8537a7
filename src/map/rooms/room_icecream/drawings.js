// The ice-cream parlour on a sunny afternoon: rose and mint stripes, lamps like scoops, and a glass counter full of colours.
// The room is 2400 wide; its furniture stands from 760 on.
import {
  backdrop,
  box,
  boxOutline,
  bush,
  circle,
  cloud,
  colors,
  contactShadow,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  heartOutline,
  hill,
  icon,
  line,
  shape,
  sprite,
  starOutline,
  tree,
} from "#art";
import { furnish, giftBox } from "../furnish.js";
import { framed, garland, honey, pomegranate, steel, tiles, toy, turquoise, white, wood } from "../pieces.js";

/**
 * These palettes must stand above the furnish call, whose arguments already read them. That holds
 * for waffle too, which giantCone and machine use while that call is being prepared.
 */
const rose = fourTones("#FFE0EA", "#FFA9C4", "#EE7BA4", "#B44A7E");
const mint = fourTones("#E3FFF3", "#9FE8CF", "#5FC3AC", "#37867F");
const vanilla = fourTones("#FFFDEB", "#FFF0BC", "#F6D287", "#BF8E54");
const berry = fourTones("#E7C4FF", "#B983EE", "#8C55C9", "#5E3590");
const chocolate = fourTones("#C99578", "#955A47", "#6C3B37", "#45232A");
const waffle = fourTones("#FFDDA0", "#F2B562", "#CF8640", "#8C5430");

/**
 * Palettes go in as whole objects because the builders pick single tones from them: table reads
 * deep, giantCone base and machine edge. A plain colour string would leave those undefined.
 */
const { pictures, part } = furnish({
  room: "room_icecream",
  first: 301,
  shade: { silhouette: "#C2487E", opacity: 0.2 },
  lanes: { Floor: [-4.1, 10.7, -2.05], Wall: [-3.6, 10.4, 2.65], HybridCustom: [-3.6, 10.3, -3.95] },
  free: { Floor: [0.35, 0.12], Wall: [0.5, 0.35], HybridCustom: [1.6, 0.5] },
  pieces: {
    table: ["Floor", table(rose, "ice-cream"), table(mint, "shaved-ice"), table(vanilla, "cupcake")],
    cone: ["Floor", giantCone([rose]), giantCone([mint, vanilla]), giantCone([berry, rose, chocolate])],
    machine: ["Floor", machine(mint, rose), machine(rose, vanilla), machine(vanilla, mint)],
    music: ["Floor", musicBox(pomegranate, honey), musicBox(turquoise, rose), musicBox(berry, vanilla)],
    menu: ["Wall", menu(wood, ["ice-cream", "soft-ice-cream", "shaved-ice"]), menu(pomegranate, ["strawberry", "banana", "cherries"]), menu(turquoise, ["milkshake", "waffle", "doughnut"])],
    sign: ["Wall", sign(heartOutline(0, 4, 96), "#FF5D93"), sign(starOutline(0, 8, 110), "#FFB52E"), sign(coneOutline(), "#2FB9A9")],
    garland: ["Wall", garland([rose, vanilla, mint], "flag"), garland([berry, rose, honey], "lamp"), garland([honey, rose, mint], "star")],
    friend: ["HybridCustom", toy("penguin", 190), toy("snowman", 196), toy("seal", 190)],
    balloons: ["HybridCustom", balloons([rose, mint, honey]), balloons([berry, pomegranate, vanilla]), balloons([turquoise, honey, rose])],
  },
});

// The list is painted from back to front. Its repeats are fitted to the width: 20 stripes at a
// step of 120 and 40 scallops of 60 both make 2400. The skirting ends at 742, just where the floor
// begins, and the lamps come last so that nothing covers them.
pictures.room = backdrop(
  [
    box(0, 0, 2400, 740, { fill: gradient(["#FFF3F0", "#FFE3E6", "#FFD2DC"]) }),
    Array.from({ length: 20 }, (_, i) => box(i * 120, 0, 60, 700, { fill: "#FFB9CD", opacity: 0.34 })),
    glow(390, 200, 1100, { color: "#FFFBD8", strength: 0.8 }),
    window(60, 130, 640, 420),
    awning(),
    box(0, 560, 2400, 150, { fill: gradient(["#B9F2DF", "#84D9C4"]) }),
    Array.from({ length: 40 }, (_, i) => shape(`M${i * 60} 560h60v26q-30 34 -60 0Z`, { fill: i % 2 ? "#FFFFFF" : "#FFA9C4" })),
    box(0, 700, 2400, 42, { color: white, light: 7 }),
    box(0, 742, 2400, 340, { fill: gradient(["#FFF6EC", "#FFE4DA"]) }),
    tiles({ fill: "#F7A6BE", opacity: 0.62 }),
    box(0, 742, 2400, 24, { fill: "#8C3A66", opacity: 0.2, blur: 8 }),
    rug(),
    [[960, rose], [1330, mint], [1700, vanilla], [2070, berry]].map(([x, color]) => lamp(x, color)),
  ],
  { size: [2400, 1080] },
);
// This writes into the object furnish returned, and an entry of the same name, room included,
// would be replaced.
Object.assign(pictures, giftBox(rose, mint));
pictures.counter = sprite(580, 420, counter());

export const texts = { "IceCreamFurniture.xml": part };
export default pictures;

/**
 * Inside this module the name hides the browser's global window, so code here that needs the
 * global has to reach it as globalThis.
 */
function window(x, y, width, height) {
  // One outline serves as the sky's shape and as the clip, so hill, trees and bush end at the
  // rounded pane. The bars at one and two thirds are painted after the group and cross the view.
  const pane = boxOutline(x, y, width, height, 40);
  return [
    shape(boxOutline(x - 26, y - 26, width + 52, height + 52, 58), { color: white, light: 10, shadow: 8 }),
    shape(pane, { fill: gradient(["#7CCDF5", "#C9EEFF", "#F6FFF2"]) }),
    group(
      [
        cloud(x + 150, y + 120, 0.8),
        cloud(x + 470, y + 90, 0.6),
        hill([y + 300, y + 270, y + 290, y + 262], y + height + 10, { color: colors.green }),
        tree(x + 110, y + 390, 0.86, { color: rose }),
        tree(x + 520, y + 380, 0.78, { color: rose }),
        bush(x + 320, y + 410, 0.7, { flowers: "#FFFFFF" }),
      ],
      { clip: pane },
    ),
    [1, 2].map((i) => box(x + (width * i) / 3 - 7, y, 14, height, { color: white, light: 3 })),
  ];
}

function awning() {
  // Twelve stripes of 57 run from x 40 to 724. The bar, from 30 to 734, overhangs them by 10 at
  // both ends and covers their upper edge at y 66.
  const stripes = Array.from({ length: 12 }, (_, i) => shape(`M${40 + i * 57} 66h57v76q-28 36 -57 0Z`, { color: i % 2 ? white : pomegranate, light: 5 }));
  return group([stripes, box(30, 46, 704, 36, { corner: 16, color: pomegranate, light: 6 })], { shadow: 10 });
}

function rug() {
  // The remainders scatter the sprinkles without chance, so the picture is the same on every run.
  // For i = 5 the sprinkle lies at x 1320 and y 912 + 185 % 62 = 973, turned by 335 % 180 = 155.
  // It is drawn around 0, 0 so that at and turn can place it.
  return [ellipse(1558, 952, 700, 98, { fill: "#8C3A66", opacity: 0.3, blur: 10 }), ellipse(1555, 944, 700, 96, { color: mint, light: 7 }), ellipse(1555, 941, 620, 78, { fill: "#FFFDF0", opacity: 0.75 }), ellipse(1555, 941, 560, 66, { fill: "#FFB4CB", opacity: 0.8 }), Array.from({ length: 20 }, (_, i) => group(box(-14, -3.5, 28, 7, { corner: 3.5, fill: ["#FFE27A", "#7CD9C0", "#B983EE", "#FFFFFF"][i % 4] }), { at: [1060 + i * 52, 912 + ((i * 37) % 62)], turn: (i * 67) % 180 }))];
}

/** A scoop upside down that gives light. */
function lamp(x, color) {
  // The scoop is painted after the cone and covers its wide end from y 50 to 70; the glow comes
  // last and brightens both.
  return [box(x - 3, 0, 6, 30, { fill: "#8C5430" }), shape(`M${x - 30} 70L${x - 7} 22H${x + 7}L${x + 30} 70Z`, { color: waffle, light: 5 }), shape(`M${x - 46} 76Q${x - 44} 50 ${x} 50Q${x + 44} 50 ${x + 46} 76Q${x + 40} 118 ${x} 118Q${x - 40} 118 ${x - 46} 76Z`, { color, light: 9 }), glow(x, 96, 130, { color: "#FFF8CE", strength: 0.6 })];
}

function counter() {
  const tub = (x, color) => [shape(`M${x - 38} 0Q${x - 34} -52 ${x} -52Q${x + 34} -52 ${x + 38} 0Z`, { color, light: 9 }), box(x - 42, -6, 84, 22, { corner: 8, color: steel, light: 4 })];
  // The pale glass lies behind the tubs, which keeps their colours strong, and the slanted
  // highlight lies over them. The last rail, from y 6 to 38, hides the lower edge of the pans,
  // which end at 16.
  return [
    contactShadow(0, 182, 256, 12),
    box(-252, 0, 504, 186, { corner: 24, color: rose, light: 12 }),
    Array.from({ length: 8 }, (_, i) => box(-224 + i * 58, 46, 38, 116, { corner: 14, color: i % 2 ? white : mint, light: 5 })),
    box(-246, -118, 492, 136, { corner: 24, fill: "#DDF6FF", opacity: 0.5 }),
    [[-186, berry], [-94, vanilla], [0, rose], [94, chocolate], [186, mint]].map(([x, color]) => tub(x, color)),
    shape("M-230 -104H-150L-196 6H-236Z", { fill: "#FFFFFF", opacity: 0.4 }),
    box(-266, -138, 532, 34, { corner: 16, color: white, light: 7 }),
    box(-266, 6, 532, 32, { corner: 15, color: white, light: 7 }),
  ];
}

function table(color, dish) {
  const stool = (x) => [box(x - 7, -84, 14, 80, { corner: 6, color: steel, light: 3 }), ellipse(x, -6, 38, 9, { color: steel, light: 3 }), box(x - 46, -112, 92, 36, { corner: 18, color, light: 8 })];
  // The deep ellipse 8 units below the coloured one shows as the thickness of the table top.
  return [contactShadow(4, -4, 180, 13), stool(-136), stool(136), box(-9, -150, 18, 142, { color: steel, light: 3 }), ellipse(0, -8, 64, 12, { color: steel, light: 4 }), ellipse(0, -158, 118, 24, { color: color.deep }), ellipse(0, -166, 118, 24, { color, light: 6 }), ellipse(0, -168, 96, 17, { fill: "#FFFFFF", opacity: 0.5 }), icon(dish, 0, -232, 146)];
}

/** Taller than a child; one, two or three scoops. */
function giantCone(scoops) {
  // Every pass adds a line and its mirror image: i = 0 runs from -120 to -40 and from 120 to 40.
  // Later ones reach x 200 while the cone is 78 wide on either side, so the net needs the clip.
  const net = Array.from({ length: 7 }, (_, i) => `M${-120 + i * 40} -190L${-40 + i * 40} 0M${120 - i * 40} -190L${40 - i * 40} 0`).join("");
  const cone = "M-78 -186H78L17 -22Q0 -6 -17 -22Z";
  const size = scoops.length === 1 ? 92 : scoops.length === 2 ? 80 : 68;
  const scoop = (color, i) => {
    // Three scoops make a pile, two below and one on top; one or two stand in a column at a step
    // of 84, so a second lies at y -306. The first colour is the lowest.
    const [x, y] = scoops.length === 3 ? [[-42, -222], [44, -222], [0, -290]][i] : [0, -222 - i * 84];
    return [circle(x, y, size, { color, light: 16 }), shape(`M${x - size} ${y + 14}Q${x - size * 0.7} ${y + size * 0.8} ${x - size * 0.4} ${y + 40}Q${x} ${y + size} ${x + size * 0.36} ${y + 40}Q${x + size * 0.7} ${y + size * 0.85} ${x + size} ${y + 14}Z`, { fill: color.base, opacity: 0.8 })];
  };
  // The cherry sits 8 above the radius of the highest scoop: -222 - 92 - 8 = -322 for one, -306 -
  // 80 - 8 = -394 for two. The fixed -366 for three is -290 - 68 - 8, so it must follow any change
  // of size or position there.
  return [contactShadow(4, -4, 88, 12), ellipse(0, -10, 74, 15, { color: white, light: 6 }), shape(cone, { color: waffle, light: 11 }), group(line(net, 5, { color: "#B56B34", opacity: 0.6 }), { clip: cone }), scoops.map(scoop), circle(scoops.length === 3 ? 0 : 4, scoops.length === 3 ? -366 : -222 - (scoops.length - 1) * 84 - size - 8, 20, { color: pomegranate, light: 6 })];
}

/**
 * The waffle cone and its ice are centred on x 40 to stand under the right-hand nozzle; moving the
 * nozzles means rewriting both paths.
 */
function machine(color, ice) {
  return [
    contactShadow(4, -4, 116, 12),
    box(-108, -354, 216, 350, { corner: 34, color, light: 13 }),
    box(-84, -328, 168, 82, { corner: 20, color: white, light: { depth: -5, rim: 0.4, shade: 0.3 } }),
    icon("soft-ice-cream", 0, -288, 76),
    box(-84, -176, 168, 118, { corner: 18, fill: color.edge, opacity: 0.75 }),
    [-40, 40].map((x) => [box(x - 15, -238, 30, 58, { corner: 10, color: steel, light: 5 }), box(x - 6, -262, 12, 36, { corner: 5, color: steel }), circle(x, -262, 13, { color: pomegranate, light: 4 })]),
    shape("M18 -92H62L46 -58H34Z", { color: waffle, light: 3 }),
    shape("M16 -92Q10 -118 30 -122Q24 -146 40 -160Q56 -146 50 -122Q70 -118 64 -92Z", { color: ice, light: 5 }),
    box(-96, -52, 192, 24, { corner: 11, color: steel, light: 5 }),
  ];
}

/** It plays while people eat. */
function musicBox(color, trim) {
  const body = "M-112 -8V-226Q-112 -342 0 -342Q112 -342 112 -226V-8Z";
  // The body's curve drawn smaller: inset 18 gives sides at -94 and 94 and a top at -324. The path
  // stays open and stops at y -120, so the lines have no lower edge.
  const arch = (inset) => `M${-112 + inset} -120V-226Q${-112 + inset} ${-342 + inset} 0 ${-342 + inset}Q${112 - inset} ${-342 + inset} ${112 - inset} -226V-120`;
  return [
    contactShadow(4, -4, 118, 12),
    shape(body, { color, light: 13 }),
    line(arch(18), 13, { color: trim.base }),
    line(arch(38), 9, { color: "#FFF6D0" }),
    box(-62, -248, 124, 96, { corner: 24, fill: "#4A2A5E", light: { depth: -8, rim: 0.3, shade: 0.5 } }),
    circle(0, -200, 36, { fill: "#2B1A3C" }),
    circle(0, -200, 13, { color: trim, light: 2 }),
    icon("musical-notes", 38, -262, 46),
    [-48, -16, 16, 48].map((x, i) => box(x - 11, -132, 22, 18, { corner: 6, color: [pomegranate, honey, mint, berry][i], light: 3 })),
    box(-80, -98, 160, 70, { corner: 18, fill: "#4A2A5E", opacity: 0.5 }),
    [-56, -28, 0, 28, 56].map((x) => box(x - 6, -90, 12, 54, { corner: 5, color: trim, light: 2 })),
  ];
}

function menu(frame, things) {
  // The layout is made for three things, at x -72, 0 and 72. A fourth would land at 144, outside
  // the board's 120, and its dot would have no colour. "milkshake" is swapped for the icon name
  // "cup-with-straw".
  return framed(frame, [box(-120, -84, 240, 168, { fill: "#3F5A58" }), things.map((name, i) => [icon(name === "milkshake" ? "cup-with-straw" : name, -72 + i * 72, -18, 66), circle(-72 + i * 72, 44, 15, { color: [rose, honey, mint][i], light: 3 })])]);
}

function coneOutline() {
  // The path is closed and lies around 0, 0, as sign needs, which both fills it and traces it.
  return "M-52 -4L0 116L52 -4Q86 -14 80 -52Q74 -84 46 -86Q34 -118 0 -118Q-34 -118 -46 -86Q-74 -84 -80 -52Q-86 -14 -52 -4Z";
}

/** A sign of light. */
function sign(outline, color) {
  // The same outline is laid down four times, from a faint fill and a wide pale line to a thin
  // white core, and so looks like a glowing tube. The widths must keep shrinking or the core is
  // covered.
  return [shape(outline, { fill: color, opacity: 0.16 }), line(outline, 26, { color, opacity: 0.22 }), line(outline, 14, { color }), line(outline, 5, { color: "#FFFFFF" })];
}

function balloons([a, b, c]) {
  // A string starts at the balloon's lowest point, y + 52, and bends towards the middle. All three
  // end at (0, -34), inside the box that is painted last and hides the ends.
  const one = (x, y, color) => [line(`M${x} ${y + 52}Q${x * 0.3} -90 0 -34`, 3, { color: "#A66A7E" }), ellipse(x, y, 42, 52, { color, light: 11 }), shape(`M${x - 8} ${y + 60}L${x} ${y + 49}L${x + 8} ${y + 60}Z`, { color })];
  return [contactShadow(3, -4, 44, 9), one(-46, -216, a), one(48, -224, b), one(0, -262, c), box(-26, -40, 52, 38, { corner: 13, color: a, light: 6 })];
}
