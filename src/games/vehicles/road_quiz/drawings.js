// An avenue of plane trees after rain, seen as a crow sees it.
//
//   straight bend dirt-begins dirt   1920 × 864   pieces of the road, each goes on in the next; the bend swings out by 150
//   taxi              220 × 340   Limoo from above
//   card                        464 × 404   what an answer is drawn on
//   ID-right ID-wrong1 ID-wrong2  400 × 340   the answers, by the names of the questions in questions.tsv
//   ID-sign           190 × 190   what some ask about
//   goat monkey rabbit, -done  300 × 300   passengers
//   goat-needs monkey-needs    165 × 165   what helps them, beside their seat
//   pile              560 × 460   leaves
import {
  backdrop, banner, box, boxOutline, circle, colors, ellipse, fourTones, glow, gradient, group, icon, line, path, piece, portrait, shape, sprite, text,
} from "#art";
import { carStill } from "../common/cars/cast.js";

/**
 * The constants from here to high have to stand above cards and pictures: both tables are drawn
 * while the module loads, and a const read before its line throws. The functions at the end may
 * stand below, since function declarations are hoisted.
 */
const leaf = fourTones("#FFF0A0", "#FFC93A", "#E8952A", "#A85F24");
const slate = "#56607A";
const earth = "#B98255";
const ink = "#3E3350";
/**
 * Height of one road piece in drawing units, and the period of what repeats along the road. The
 * centre marks (every 216) and the brick joints (every 72) divide it evenly; another height needs
 * new steps, or they jump at the seams.
 */
const high = 864;

// What stands on a card: things of the icon set, people, Limoo.
/** A leaf of the plane tree. */
const plane = (x, y, size, { turn = 0, color = leaf } = {}) => group([
  shape("M0 -46L12 -22L40 -30L28 -4L44 16L14 18L0 40L-14 18L-44 16L-28 -4L-40 -30L-12 -22Z", { fill: color.base }),
  line("M0 -30V52M0 16L-26 -14M0 16L26 -14", 4, { color: color.deep }),
], { at: [x, y], turn, scale: size / 100 });
const i = (name, x, y, size, look) => icon(name, x, y, size, look);
/**
 * Everyone is placed at y 138, so people on one card share a level within the ground band. look is
 * spread last and overrides the defaults: { size: 0.5 } makes a bigger figure that is still glad.
 */
const who = (name, x, look) => portrait(x, 138, name, { size: 0.44, feeling: "glad", ...look });
/**
 * Size comes before y here, unlike in the icon helper above: limoo(-150, 0.24, 60) is a small car
 * at x -150, y 60, and limoo(0, 0.72) keeps the usual level of 128.
 */
const limoo = (x = 0, size = 0.5, y = 128, pose = {}) => carStill(x, y, "limoo", { size, pose });
const lamp = (x, lit, face) => [
  box(x - 6, 10, 12, 130, { fill: "#6B6580" }), box(x - 34, -130, 68, 150, { corner: 18, color: fourTones("#7F7896", "#565070", "#403A58", "#2C2742"), light: 4 }),
  ["red", "yellow", "green"].map((name, at) => circle(x, -102 + at * 47, 19, { fill: lit === name ? { red: "#FF4B4B", yellow: "#FFD23A", green: "#4FDC73" }[name] : "#7A7490" })),
  face,
];
/**
 * Six stripes 36 wide, their middles 60 apart, leave gaps of 24. From 104 down to 154 they lie
 * within the ground, which begins at 84. People and cars are listed after them and so stand on
 * top.
 */
const stripes = (y = 104) => [-150, -90, -30, 30, 90, 150].map((x) => box(x - 18, y, 36, 50, { fill: "#FFFFFF" }));
/**
 * Drawn around its own origin, then scaled and moved, so x and y name the middle of the strap. It
 * has to come after the person or thing it holds, or it would vanish behind them.
 */
const belt = (x, y, size = 1) => group([line("M-44 -46L40 50", 15, { color: "#5B6FB8" }), box(24, 36, 30, 24, { corner: 5, color: colors.red, light: 2 })], { at: [x, y], scale: size });
/**
 * The height is fixed at 34 and size grows the seat around that point. At 1.25 the cushion's lower
 * edge comes to 34 + 106 × 1.25 = 166.5, a little past the card's edge at 160, where the clip in
 * picture cuts it off.
 */
const seat = (x, size = 1) => group([box(-62, -110, 124, 190, { corner: 34, color: colors.violet, light: 8 }), box(-78, 50, 156, 56, { corner: 24, color: colors.violet, light: 8 })], { at: [x, 34], scale: size });
const kerb = () => box(-190, 96, 380, 16, { fill: "#FFF3DC" });
/**
 * Covers the whole card, sky and ground of its pair included, so it must be the first thing after
 * the pair; whatever came before it would be hidden.
 */
const moon = () => [box(-210, -180, 420, 360, { fill: "#3F3C78" }), ellipse(0, 200, 260, 130, { fill: "#E8E2F2" }), i("star", -130, -110, 30), i("star", 120, -90, 24)];

/**
 * These four are pairs of sky and ground, the form in which picture expects the first entry of a
 * drawing. A card may also write its own pair, as the desert of camel does.
 */
const street = ["#CFEAF6", "#8E93A8"];
const park = ["#D3F0F8", "#94CF68"];
const room = ["#FFE9CF", "#E4B98C"];
const night = ["#4A4684", "#35335F"];

/**
 * Keyed by the names of the questions, with which TaxiRide builds the names of its pictures.
 * Position decides the meaning: the first drawing is the right answer, the next are wrong1 and
 * wrong2, so swapping two of them changes what counts as right. Each drawing is a pair of sky and
 * ground followed by its things, from back to front. A question that also stands in signs needs
 * three drawings.
 */
const cards = {
  "red-light": [[street, lamp(130, "red"), box(58, 118, 12, 40, { fill: "#FFFFFF" }), limoo(-62, 0.46)], [park, lamp(90, "red"), i("potted-plant", 90, 116, 66), limoo(-70, 0.4), i("droplet", 30, -30, 44), i("droplet", 46, 14, 34)], [street, lamp(130, "red"), i("strawberry", -30, -40, 170), limoo(-70, 0.34)]],
  belt: [[room, seat(-80, 0.95), seat(84, 0.95), who("mother", -80), who("girl", 84), belt(-80, 10), belt(84, 46, 0.76)], [room, seat(0, 1.2), i("watermelon", 0, 6, 170), belt(0, 10, 1.3)], [room, seat(0, 1.2), i("kite", 10, -40, 190), belt(0, 20, 1.2)]],
  "back-seat": [[room, seat(0, 1.25), who("girl", 0, { size: 0.5 }), belt(0, 50, 0.9)], [room, seat(0, 1.25), i("ice-cream", 0, 0, 190), i("sunglasses", 0, -40, 90)], [park, limoo(0, 0.72), i("elephant", -20, -50, 170)]],
  zebra: [[street, stripes(), who("father", -36), who("girl", 50), limoo(-150, 0.24, 60)], [park, i("zebra", 0, 10, 250)], [room, i("musical-keyboard", 0, 20, 230), i("musical-note", 120, -90, 60)]],
  siren: [[street, kerb(), i("ambulance", -20, -26, 190), limoo(90, 0.34, 150)], [street, i("ambulance", 100, 20, 150), limoo(-86, 0.34), i("teapot", -90, -40, 100), i("teacup-without-handle", 0, -10, 64)], [street, limoo(-30, 0.48), i("microphone", 120, 20, 120), i("musical-notes", 60, -90, 80), i("musical-note", -90, -90, 60)]],
  helmet: [[park, i("bicycle", 80, 60, 190), who("boy", -80, { size: 0.5 }), i("rescue-workers-helmet", -80, -42, 104)], [park, who("boy", 0, { size: 0.5 }), i("chicken", 0, -82, 120), i("egg", 84, 80, 60)], [park, who("boy", 0, { size: 0.5 }), i("cloud-with-rain", 0, -84, 140)]],
  ball: [[street, kerb(), who("father", 60), i("soccer-ball", 112, 20, 70), who("boy", -90)], [street, i("soccer-ball", 110, 80, 80), i("elephant", -60, -10, 220, { flip: true })], [street, i("soccer-ball", 0, -20, 150), line("M-30 50V118M30 50V118", 12, { color: ink }), i("running-shoe", -40, 120, 60), i("running-shoe", 24, 120, 60)]],
  hand: [[street, kerb(), who("mother", -30), who("girl", 56)], [park, i("sun", 120, -90, 90), i("snowman", -30, 10, 220), i("droplet", 90, 60, 50)], [room, i("octopus", 0, -10, 210), i("gloves", -130, 90, 80), i("gloves", 130, 90, 80), i("gloves", 130, -80, 70)]],
  "green-man": [[street, lamp(-140, "green"), kerb(), who("grandmother", -30), who("boy", 70)], [street, lamp(90, "green"), i("leafy-green", 0, 20, 150), limoo(-90, 0.34)], [street, lamp(70, "green"), i("frog", 70, -8, 110), who("boy", -80)]],
  yellow: [[street, lamp(130, "yellow"), limoo(-50, 0.46), i("snail", 70, 116, 60, { flip: true })], [street, lamp(90, "yellow"), i("tumbler-glass", 90, 70, 100), limoo(-80, 0.38)], [street, limoo(-30, 0.5), i("banana", 90, -50, 140)]],
  "bus-stop": [[street, kerb(), i("bus-stop", -130, 0, 110), box(-60, -130, 220, 20, { corner: 8, color: colors.red }), box(150, -116, 10, 220, { fill: "#7A7490" }), who("mother", 10), who("girl", 92)], [park, who("girl", 0), i("potted-plant", 0, 84, 130)], [street, moon(), who("girl", 0), i("luggage", 84, 90, 80)]],
  "stop-sign": [[street, i("stop-sign", 130, -40, 90), box(58, 118, 12, 40, { fill: "#FFFFFF" }), limoo(-62, 0.46), i("eyes", -60, -80, 80)], [night, i("stop-sign", 70, -20, 130), i("open-book", -50, 80, 110), i("zzz", 130, -100, 60)], [park, line("M-170 -70H170", 6, { color: ink }), i("socks", -100, -10, 110), i("socks", 10, -10, 110), i("socks", 116, -10, 110)]],
  walkers: [[street, stripes(), who("grandfather", -30), who("girl", 56)], [street, i("door", 0, -10, 190), i("running-shoe", -44, 110, 80), i("running-shoe", 50, 110, 80)], [street, i("tropical-fish", 0, -10, 190), i("running-shoe", -40, 104, 80), i("running-shoe", 44, 104, 80)]],
  camel: [[["#FFE6B8", "#EBC07A"], i("camel", 66, -10, 130), i("two-hump-camel", 140, 20, 110), limoo(-80, 0.36)], [["#FFE6B8", "#EBC07A"], ellipse(-50, -6, 40, 34, { color: colors.red, light: 6 }), ellipse(50, -6, 40, 34, { color: colors.red, light: 6 }), limoo(0, 0.6)], [["#FFE6B8", "#EBC07A"], i("camel", 0, -50, 180), limoo(0, 0.56)]],
  "in-bus": [[room, box(-190, -120, 380, 90, { fill: "#BFE6F6" }), box(52, -160, 18, 300, { corner: 8, color: colors.saffron, light: 4 }), who("girl", 6, { size: 0.5 })], [room, who("girl", -50, { size: 0.5 }), line("M-10 60C40 -120 70 120 110 -30S150 60 176 -90", 12, { color: "#FFD98A" }), i("spaghetti", 120, 96, 84)]],
  "hands-in": [[room, seat(0, 1.25), who("boy", 0, { size: 0.5 }), belt(0, 40, 0.9), i("teddy-bear", 4, 104, 76)], [room, who("boy", 0, { size: 0.46 }), i("custard", 0, 92, 150)]],
  door: [[street, kerb(), limoo(-70, 0.46), who("father", 84), i("door", 150, 40, 90)], [room, i("open-book", 10, 50, 210), i("dragon-face", 10, -70, 120), who("girl", -130, { size: 0.36 })]],
  night: [[night, i("crescent-moon", 130, -100, 64), who("father", -40), who("boy", 50), [-40, 50].map((x) => [box(x - 34, 84, 68, 18, { corner: 7, fill: "#E9FF6A" }), box(x - 34, 110, 68, 12, { corner: 5, fill: "#FFFFFF" })])], [night, i("crescent-moon", 130, -100, 64), who("boy", -30), i("leafy-green", -30, 86, 110), i("rabbit", 120, 70, 90)]],
  playing: [[park, i("deciduous-tree", -130, -20, 150), who("boy", -30), who("girl", 60), i("soccer-ball", 136, 112, 56), [-180, -100, -20, 60, 140].map((x) => box(x, 30, 10, 50, { corner: 4, fill: "#FFF3DC" }))], [room, i("steaming-bowl", 0, 30, 230), i("soccer-ball", 10, -20, 80)]],
  school: [[street, i("school", -110, -50, 150), kerb(), who("girl", 0), who("boy", 74), i("stop-sign", 150, 10, 74)], [room, i("teapot", -76, 30, 130), i("teapot", 80, 10, 130), i("dashing-away", 0, 70, 60)], [park, [-110, 0, 110].map((x) => [i("carrot", x, -10, 130), i("backpack", x + 24, 60, 64)])]],
  "no-horn": [[street, i("hospital", 96, -50, 150), i("zzz", 150, -130, 46), kerb(), limoo(-70, 0.42)], [street, i("hospital", 110, -60, 110), i("drum", 70, 70, 120), limoo(-84, 0.4), i("collision", 20, -60, 80)], [park, i("potted-plant", 70, 66, 130), i("postal-horn", 72, -30, 100), i("droplet", 0, 10, 40), limoo(-96, 0.36)]],
  bicycles: [[park, box(-190, 104, 380, 60, { fill: "#7C94D8" }), i("bicycle", -70, 50, 160), who("mother", -76, { size: 0.36 }), i("bicycle", 96, 70, 120), i("rescue-workers-helmet", -76, -42, 70)], [street, i("bathtub", 0, 10, 210), i("bubbles", 100, -80, 90), [-60, 60].map((x) => circle(x, 118, 22, { fill: ink }))], [park, [-120, 0, 120].map((x) => [i("duck", x, 10, 100), i("luggage", x + 30, 84, 56)])]],
  slippery: [[["#B9CBD8", "#6F88A4"], i("cloud-with-rain", -110, -100, 110), limoo(-90, 0.36), limoo(130, 0.2, 100), i("droplet", 20, 110, 30), i("droplet", 60, 124, 24)], [street, limoo(0, 0.56), shape("M0 40C-20 20 -60 24 -84 52C-50 66 -20 66 0 50C20 66 50 66 84 52C60 24 20 20 0 40Z", { color: fourTones("#A77A56", "#7B5138", "#57382A", "#3B261E"), light: 3 })], [night, i("sleepy-face", 60, 70, 110), i("zzz", 130, -30, 60), limoo(-76, 0.36), i("musical-notes", -70, -90, 70)]],
  tunnel: [[["#8FB98A", "#6B6580"], shape("M20 130V10A80 80 0 0 1 180 10V130Z", { fill: "#2B2540" }), shape("M-10 96L190 50V136Z", { fill: "#FFF2A8", opacity: 0.7 }), limoo(-84, 0.4)], [street, limoo(0, 0.5), i("television", -10, -68, 130)], [street, limoo(0, 0.5), box(-66, -130, 124, 120, { corner: 18, color: fourTones("#FFFFFF", "#EDF1F8", "#C2CCDE", "#8391AC"), light: 6 }), circle(-4, -62, 40, { fill: "#9FD4EC" }), i("socks", -4, -62, 54)]],
};

/**
 * A red triangle with a smaller white one on it leaves the border; what is passed in comes last,
 * on the white. Several drawings may be given, as slippery does with its car and its skid marks.
 */
const triangle = (...inside) => [shape("M0 -78L84 68H-84Z", { color: colors.red, light: 3 }), shape("M0 -48L58 52H-58Z", { fill: "#FFFFFF" }), inside];
/**
 * Turns coloured icons into one flat dark figure. Whatever shall keep a colour of its own stays
 * outside the call, like the red bar across the horn.
 */
const dark = (drawing) => group(drawing, { silhouette: "#2B2540" });
/**
 * The keys do two jobs: they give the sign pictures their names, and they decide which questions
 * get a third answer picture. TaxiRide goes by its own list of signs and then asks for wrong2 and
 * for the sign, so both lists must name the same questions. The drawings are centred on 0, 0 and
 * reach 86 at the most, which leaves 9 free in a sprite of 190.
 */
const signs = {
  "stop-sign": [shape("M-36 -86H36L86 -36V36L36 86H-36L-86 36V-36Z", { fill: "#FFFFFF" }), shape("M-32 -77H32L77 -32V32L32 77H-32L-77 32V-32Z", { fill: "#DF3B3B" }), text("ایست", 0, 16, 62, { color: "#FFFFFF" })],
  walkers: [box(-84, -84, 168, 168, { corner: 14, fill: "#2F6FD0" }), shape("M0 -70L72 62H-72Z", { fill: "#FFFFFF" }), dark(i("person-walking", 0, 16, 80))],
  camel: triangle(dark(i("camel", 0, 20, 66))),
  school: triangle(dark([i("person-running", -20, 20, 60), i("person-running", 22, 26, 46)])),
  "no-horn": [circle(0, 0, 84, { color: colors.red, light: 3 }), circle(0, 0, 62, { fill: "#FFFFFF" }), dark(i("postal-horn", 0, 2, 76)), line("M-46 46L46 -46", 15, { color: "#DF3B3B" })],
  bicycles: [circle(0, 0, 84, { fill: "#2F6FD0", light: 3 }), group(i("bicycle", 0, 2, 112), { silhouette: "#FFFFFF" })],
  slippery: triangle(dark(i("automobile", 0, 6, 62)), line("M-22 34q-8 8 0 14M20 34q-8 8 0 14", 6, { color: "#2B2540" })),
  tunnel: triangle(shape("M-34 48V20A34 34 0 0 1 34 20V48Z", { fill: "#2B2540" })),
};

/**
 * Maps the name of a picture to its drawing. What is drawn singly stands here; the loops below add
 * the answers and signs, and then come icon and banner. A name used twice would silently replace
 * the earlier drawing.
 */
const pictures = {
  straight: land(false, false), bend: land(true, false), "dirt-begins": land(false, "begins"), dirt: land(false, true),
  taxi: sprite(220, 350, taxi()),
  card: sprite(464, 404, box(-220, -186, 440, 376, { corner: 52, color: colors.cream, light: 8, shadow: 6 })),
  goat: sprite(300, 300, [seat(0, 1.1), i("goat", 0, 0, 190)], { bleeds: true }),
  "goat-done": sprite(300, 300, [seat(0, 1.1), i("goat", 0, 0, 190), belt(0, 20, 1.3)], { bleeds: true }),
  "goat-needs": sprite(165, 165, [line("M-44 -62Q-50 6 4 30", 27, { color: "#5B6FB8" }), box(-14, 8, 58, 46, { corner: 9, color: colors.red, light: 3 })]),
  monkey: sprite(300, 300, [seat(0, 1.1), i("monkey", 0, -10, 180), i("banana", 70, 60, 90)], { bleeds: true }),
  "monkey-done": sprite(300, 300, [seat(0, 1.1), i("monkey", 0, -10, 180), i("wastebasket", 84, 70, 100)], { bleeds: true }),
  "monkey-needs": sprite(165, 165, i("wastebasket", 0, 0, 130)),
  rabbit: sprite(300, 300, [seat(0, 1.1), i("rabbit", 0, -66, 160)], { bleeds: true }),
  "rabbit-done": sprite(300, 300, [seat(0, 1.1), i("rabbit", 0, 20, 160), belt(0, 34, 1.1)], { bleeds: true }),
  pile: sprite(580, 480, pile(), { scale: 0.8 }),
  leaf: sprite(60, 60, plane(0, 0, 50)),
  puff: sprite(60, 60, circle(0, 0, 24, { fill: "#D6A878", opacity: 0.8 })),
  tracks: sprite(180, 460, [-62, 62].map((x) => box(x - 11, -220, 22, 440, { corner: 11, fill: gradient(["#2E3550", "#2E355000"]), opacity: 0.55 }))),
  brick: backdrop(box(0, 0, 16, 16, { fill: "#B96B4B" }), { size: [16, 16] }),
  crow: sprite(200, 150, crow()),
};
// The index becomes the name: belt has no sign and yields belt-right and belt-wrong1, camel has
// one and yields camel-wrong2 as well. These are the names TaxiRide.Ask puts together from its
// answers 0, 1 and 2. A picture of 380 × 320 in a sprite of 400 × 340 keeps a margin of 10 all
// round.
for (const [name, three] of Object.entries(cards)) {
  // Three are offered only with the signs.
  three.slice(0, name in signs ? 3 : 2).forEach((card, at) => { pictures[`${name}-${["right", "wrong1", "wrong2"][at]}`] = sprite(400, 340, picture(card), { scale: 0.72 }); });
}
// Ask loads this picture only for questions in the ride's list of signs, and hides the sign for
// the others.
for (const [name, sign] of Object.entries(signs)) {
  pictures[`${name}-sign`] = sprite(190, 190, sign);
}
// At 0.4 the body is about 67 × 122; turned by 20 degrees it stands about 137 high and so still
// fits into the 150.
pictures.icon = sprite(150, 150, group(taxi(), { scale: 0.4, turn: 20 }));
// The road runs from below the lower edge to above the upper one, so that its ends don't show. The
// leaves take their sizes in turns of three, 70, 86 and 102, and each is turned 50 degrees further
// than the one before.
pictures.banner = banner([group(taxi(), { at: [320, 210], scale: 0.95, turn: 24 }), [[90, 90], [180, 300], [500, 80], [560, 280], [440, 340], [70, 220]].map(([x, y], at) => plane(x, y, 70 + (at % 3) * 16, { turn: at * 50 }))], { behind: [box(0, 0, 640, 400, { fill: "#C77A55" }), line("M120 460L520 -60", 280, { color: slate }), line("M120 460L520 -60", 8, { color: "#FFF3DC", opacity: 0.4 })] });

export default pictures;

/**
 * The first entry must be the pair of colours, for it is taken apart here; all that follows is
 * drawn in the order given.
 */
function picture([[sky, ground], ...things]) {
  // The sky fills the card and the ground is laid over it from 84 down. The ground ends at 164,
  // beyond the edge at 160, and the clip trims it together with anything that sticks out, to
  // corners rounded by 34.
  return group([box(-190, -160, 380, 320, { fill: sky }), box(-190, 84, 380, 80, { fill: ground }), things], { clip: boxOutline(-190, -160, 380, 320, 34) });
}

/**
 * dirt has three values: false for a paved piece, "begins" for one that changes halfway, true for
 * dirt throughout. Nothing is random: places come from the index by multiplication and remainder,
 * so each run draws the same, and leaves and trees lie alike in all four pieces.
 */
function land(isBend, dirt) {
  // The squared sine is 0 at both ends and flat there, so a bend leaves and meets the neighbouring
  // pieces at x 960 without a kink. Of the 25 points, number 6 lies at 1035, 216 and number 12,
  // the widest, at 1110, 432.
  const swing = Array.from({ length: 25 }, (_, at) => [960 + (isBend ? 150 * Math.sin((Math.PI * at) / 24) ** 2 : 0), (high * at) / 24]);
  // Begins 30 above the piece and ends 30 below it, so that the ends of the broad strokes fall
  // outside and no gap shows at a seam.
  const way = path`M960 -30${swing.map(([x, y]) => path`L${x} ${y}`).join("")}L960 ${high + 30}`;
  // Where the asphalt has broken off.
  const broken = path`M600 ${high + 40}V${high / 2}${Array.from({ length: 19 }, (_, at) => path`L${690 + at * 30} ${high / 2 + ((at * 47) % 5) * 9 - 18}`).join("")}L1320 ${high / 2}V${high + 40}Z`;
  // The same way is stroked from broad to narrow, so all layers follow the bend together. The 520
  // under the 480 leaves a pale edge of 20 on either side.
  const paved = (along) => [line(along, 520, { color: "#F3DFC2" }), line(along, 480, { color: slate }), line(along, 300, { color: "#66718D" }), line(along, 90, { color: "#7A86A3", opacity: 0.5 })];
  // Slightly narrower than the paved road, so where the dirt begins the asphalt hides it
  // completely within its clip. That clip covers the lower half, up to a jagged edge between y 414
  // and 450; the taxi drives upwards, from asphalt onto dirt.
  const rough = (along) => [line(along, 510, { color: "#94623F" }), line(along, 470, { color: earth }), line(along, 250, { color: "#CB966A" })];
  // Upright boxes can't follow a curve, so a bend has none. The step of 216 carries over the seam:
  // after 684 comes 900, which is 36 in the next piece.
  const marks = isBend ? [] : [36, 252, 468, 684].map((y) => box(952, y, 16, 110, { corner: 8, fill: "#FFF3DC", opacity: 0.85 }));
  // Leaf 5, for example, lies at 125, 296 with size 33. The middles keep between 35 and 828 in
  // height, and the largest leaf, of 47, reaches about 25 from its middle, so none is cut at a
  // seam.
  const scattered = Array.from({ length: 46 }, (_, at) => [(at * 397) % 1880 + 20, (at * 211) % (high - 70) + 35, 26 + (at % 4) * 7, at * 47]);
  // Middle and size of each tree. With their shadows they stay between about 33 and 825 in height,
  // so no crown is cut where two pieces meet. To the side they must keep clear of the road, which
  // in the bend reaches out to 1370 at y 432.
  const crowns = [[150, 200, 170], [470, 610, 130], [1740, 230, 165], [1460, 650, 130], [110, 690, 120], [1800, 690, 110]];
  // Layers from the ground up: bricks, joints, road, holes, leaves, and the trees over all. Where
  // the dirt only begins, the holes are squeezed into the upper half; their middles come down to
  // about 400, just above the broken edge. On paved pieces dirt is false and no holes are made.
  return piece([0, 0, 1920, high], [
    box(-20, -20, 1960, high + 40, { fill: "#B96B4B" }),
    Array.from({ length: 12 }, (_, row) => box(0, row * 72, 1920, 4, { fill: "#A2593E", opacity: 0.6 })),
    dirt === true ? rough(way) : dirt ? [rough(way), group(paved(way), { clip: broken })] : [paved(way), marks],
    dirt && Array.from({ length: 22 }, (_, at) => ellipse(760 + ((at * 97) % 400), (dirt === true ? high - 50 : high / 2 - 40) * (((at * 37) % 100) / 100) + 24, 16 + (at % 3) * 7, 9 + (at % 3) * 4, { fill: "#7E5236", opacity: 0.7 })),
    scattered.map(([x, y, size, turn]) => plane(x, y, size, { turn })),
    crowns.map(([x, y, size]) => [
      ellipse(x + 16, y + 22, size, size * 0.94, { fill: "#5C3340", opacity: 0.3 }),
      [0, 1, 2, 3, 4, 5, 6].map((at) => circle(x + Math.cos(at * 0.9) * size * 0.5, y + Math.sin(at * 0.9) * size * 0.5, size * 0.48, { fill: [leaf.base, leaf.deep ?? "#E8952A", "#F2AE34"][at % 3] })),
      circle(x - size * 0.1, y - size * 0.14, size * 0.46, { fill: "#FFD95C" }),
    ]),
  ], { bleeds: true, scale: 0.6 });
}

// Its face looks up at us from the bonnet.
function taxi() {
  // The nose points up, towards negative y, which is the angle 0 that TaxiRide gives it on a
  // straight road. Shadow and wheels come before the body, which covers the inner part of each
  // wheel and lets 13 stick out.
  const glass = "#BFE9F8";
  return [
    ellipse(8, 14, 92, 152, { fill: "#2B2540", opacity: 0.3 }),
    [[-84, -92], [84, -92], [-84, 92], [84, 92]].map(([x, y]) => box(x - 13, y - 30, 26, 60, { corner: 10, fill: "#3A3050" })),
    box(-84, -152, 168, 304, { corner: 56, color: colors.saffron, light: 12 }),
    box(-66, -66, 132, 50, { corner: 20, fill: glass }), box(-60, 86, 120, 32, { corner: 14, fill: glass }),
    box(-62, -10, 124, 92, { corner: 22, color: colors.saffron, light: 7 }),
    Array.from({ length: 8 }, (_, at) => [-78, 66].map((x) => box(x + (at % 2) * 6, -8 + at * 11, 6, 11, { fill: ink }))),
    box(-34, 14, 68, 34, { corner: 10, fill: "#FFFDF2" }), text("تاکسی", 0, 39, 22, { fill: ink }),
    [-28, 28].map((x) => [circle(x, -42, 21, { fill: "#FFFFFF" }), circle(x, -48, 11, { fill: ink }), circle(x + 4, -53, 4, { fill: "#FFFFFF" })]),
    line("M-26 -96Q0 -74 26 -96", 7, { color: ink }), [-48, 48].map((x) => circle(x, -94, 11, { fill: "#FF9A6A", opacity: 0.7 })),
    [-52, 52].map((x) => ellipse(x, -138, 17, 9, { fill: "#FFF6C4" })), [-52, 52].map((x) => ellipse(x, 142, 17, 7, { fill: "#E8473F" })),
  ];
}

function pile() {
  // The filled ellipse closes the gaps between the leaves that are strewn on it.
  return [
    ellipse(0, 40, 250, 170, { fill: "#5C3340", opacity: 0.3 }), ellipse(0, 10, 240, 170, { color: leaf, light: 16 }),
    Array.from({ length: 70 }, (_, at) => {
      // The root spreads the leaves evenly over the area; without it they would crowd in the
      // middle. Leaf 34 lies at 0.71 of the way out, so half of all lie within that, and the last
      // one lies at 1, on the rim.
      const far = Math.sqrt((at + 1) / 70);
      // A turn of 2.4 radians, about 137.5 degrees, from one leaf to the next keeps them from
      // forming spokes. The later ones lie further out and over the earlier, and 220 by 158
      // flattens the circle to the shape of the ellipse below.
      return plane(Math.cos(at * 2.4) * 220 * far, 8 + Math.sin(at * 2.4) * 158 * far, 62, { turn: at * 53 });
    }),
  ];
}

/**
 * Seen from above with the beak up, the way the taxi drives. The two wings mirror each other in x
 * and come first, so that body and head cover where they join; their tips at 94 leave 6 on either
 * side of the sprite.
 */
function crow() {
  const black = fourTones("#7A7496", "#4A4464", "#332E4C", "#201C36");
  return [
    shape("M-8 -14C-40 -60 -80 -50 -94 -20C-70 -24 -50 0 -10 20Z", { color: black, light: 4 }), shape("M8 -14C40 -60 80 -50 94 -20C70 -24 50 0 10 20Z", { color: black, light: 4 }),
    ellipse(0, 6, 20, 44, { color: black, light: 5 }), circle(0, -40, 18, { color: black, light: 4 }), shape("M-7 -54L0 -72L7 -54Z", { color: colors.saffron }),
  ];
}
