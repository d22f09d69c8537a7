// The felt hat: mountains, river, wood and village, all of wool, sewn on with white thread.
import { box, circle, circleOutline, ellipse, felt, group, heartOutline, line, path, shape } from "#art";
import { doll } from "../dolls.js";
import { alive, facingLeft, printed, scattered } from "../printing.js";

const cream = "#F6EBD6";
const brown = "#7A5138";
const thread = "#FFFBF0";
/**
 * A shadow but no edge: `doll` then veils the arms a little, which keeps them apart from the body.
 */
const soft = { shadow: 4 };
/**
 * The two bands are measured from the feet and lie within the trunk of somebody of tall 1.5,
 * between about -207 and -69; for another height they would have to move.
 */
const shepherd = { tall: 1.5, wears: "#3F7F8C", skirt: false, legs: "#5A4A78", shoes: brown, beard: "#6B4A3A", hair: "#6B4A3A", skin: "#EDB98D", trim: cream, pattern: [line("M-60 -150Q0 -120 60 -150M-60 -90Q0 -60 60 -90", 9, { color: "#F2B84B" })] };

// Small stitches along a way: `at` tells the place for 0 to 1.
const stitches = (at, count, width = 5, color = thread) => line(Array.from({ length: count }, (_, i) => path`M${at(i / count)}L${at((i + 0.5) / count)}`).join(""), width, { color });
/**
 * Gives a way for `stitches`: 0 is on the right, and 1 is back at the same place. The last stitch
 * ends half a step before 1, so it does not run into the first: with 18 stitches each covers 10
 * degrees and leaves 10 free.
 */
const around = (x, y, rx, ry) => (t) => [x + Math.cos(t * 2 * Math.PI) * rx, y + Math.sin(t * 2 * Math.PI) * ry];
/**
 * `look` comes last and so can change the shadow, as the hedgehog's spines do with 0 and the
 * fallen leaves with 3.
 */
const piece = (outline, fill, look = {}) => shape(outline, { fill, shadow: 6, ...look });

// A hill of felt with its seam.
function hill(y, rise, fill, width, shift = 0) {
  // The square keeps the wave between 0 and 1, so the ridge stays between y - rise and y: a hill
  // at 560 with a rise of 260 reaches up to 300. `shift` slides the humps sideways, so that hills
  // behind one another do not run in step.
  const at = (t) => [t * (width + 80) - 40, y - rise * Math.sin((t + shift) * Math.PI * 1.6) ** 2];
  // Forty short straight pieces, 42 wide on a spread, look like a curve.
  const ridge = Array.from({ length: 41 }, (_, i) => path`L${at(i / 40)}`).join("");
  // The outline closes below the page at 980. The seam uses the same wave 20 lower and so follows
  // any change of the ridge.
  return [piece(path`M-40 980${ridge}V980Z`, fill), stitches((t) => { const [a, b] = at(t); return [a, b + 20]; }, Math.round(width / 30))];
}

/** The shepherd's cap, round and without a brim, its edge turned up. Its opening is up when it has fallen over; [0, 0] is where it lies. */
function hat(x, y, size, { turn = 0, open = false, feather } = {}) {
  // Open, the dark inside comes first, then the front and its turned edge; closed, the edge goes
  // around the bottom, and only this one can wear a feather. `rolled` is a constant defined
  // further down, so no hat may be drawn while the module loads before that line.
  const drawing = open
    ? [ellipse(0, -70, 112, 30, { fill: "#5F3E2C" }), piece("M-112 -70C-112 40 -60 60 0 60S112 40 112 -70C80 -36 -80 -36 -112 -70Z", "#9A6C4A"), rolled(0, -70, 112, 0.9), line("M-84 20Q0 46 84 20", 12, { color: "#D9503F" })]
    : [piece("M-104 4C-110 -120 -66 -164 0 -164S110 -120 104 4Q0 34 -104 4Z", "#9A6C4A"), line("M-100 -46Q0 -18 100 -46", 12, { color: "#D9503F" }), piece("M-108 -30Q0 2 108 -30C114 -18 114 0 106 10Q0 40 -106 10C-114 0 -114 -18 -108 -30Z", "#B58A62"), stitches((t) => [-98 + t * 196, -8 + Math.sin(t * Math.PI) * 27], 11, 4), feather && group([piece("M0 0C-30 -40 -20 -110 20 -140C40 -90 36 -30 0 0Z", "#D9743A"), line("M2 -4Q6 -70 18 -124", 4, { color: cream })], { at: [66, -40], turn: 18 })];
  // It is turned about its own [0, 0] first and then scaled and set down, so a tilt does not shift
  // the place.
  return group(group(drawing, { turn }), { at: [x, y], scale: size });
}

// The near half of a cap's edge, seen from above; `x` and `y` are the middle of its opening.
const rolled = (x, y, r, size = 1) => group([piece(path`M${-r - 4} -6Q${-r * 0.8} 34 0 36T${r + 4} -6Q${r + 12} 20 ${r - 4} 34Q${r * 0.5} 66 0 68T${-r + 4} 34Q${-r - 12} 20 ${-r - 4} -6Z`, "#B58A62"), stitches((t) => [(t - 0.5) * 1.8 * r, 52 - (2 * t - 1) ** 2 * 24], 12, 4)], { at: [x, y], scale: [1, size] });

/**
 * The circles are joined into one outline, so the fleece is one piece with one shadow. The hooves
 * are 52 below y, times the size: a sheep at 800 stands on 852, level with the shepherd at 850.
 */
const sheep = (x, y, size) => group([[-36, -12, 20, 42].map((a) => line(`M${a} 10V52`, 13, { color: brown })), piece([[-50, -8, 36], [-16, -34, 42], [30, -30, 40], [56, 0, 32], [0, 6, 46]].map(([a, b, r]) => circleOutline(a, b, r)).join(""), "#FFFDF6"), ellipse(-76, -10, 28, 24, { fill: "#4A3A4E" }), circle(-84, -14, 5, { fill: "#FFFFFF" }), ellipse(-52, -28, 16, 8, { fill: "#4A3A4E", turn: 30 })], { at: [x, y], scale: size });
const wind = (places) => places.map(([x, y, size]) => group([line("M0 0H150Q210 -4 200 -44T150 -50", 14, { color: thread }), line("M20 34H190Q230 38 224 70", 11, { color: thread })], { at: [x, y], scale: size, opacity: 0.92 }));
/**
 * [x, y] is the foot of the trunk, and the crown is a single piece of four circles with its seam
 * inside.
 */
const tree = (x, y, size, fill = "#E08A3C") => group([line("M0 0V-120", 30, { color: brown }), piece([[-56, -170, 66], [0, -230, 84], [60, -170, 66], [0, -150, 70]].map(([a, b, r]) => circleOutline(a, b, r)).join(""), fill), stitches(around(0, -190, 92, 84), 20, 4)], { at: [x, y], scale: size });
/**
 * The top tier comes first, and each wider one below laps over it. The seam runs just above the
 * lower edge of the last.
 */
const fir = (x, y, size, fill = "#3F7A5A") => group([line("M0 0V-60", 26, { color: brown }), [0, 1, 2].map((i) => piece(path`M0 ${-260 + i * 60}L${64 + i * 20} ${-130 + i * 50}Q0 ${-110 + i * 50} ${-64 - i * 20} ${-130 + i * 50}Z`, fill)), stitches((t) => [-80 + t * 160, -42 - Math.abs(t - 0.5) * 30], 9, 4)], { at: [x, y], scale: size });
/**
 * One ray pointing up, turned twelve times by 30 degrees about the middle. Rays begin 10 outside
 * the disc and are 40 long.
 */
const sun = (x, y, r, fill = "#F7B53C") => [Array.from({ length: 12 }, (_, i) => piece(path`M-12 ${-r - 10}L0 ${-r - 50}L12 ${-r - 10}Z`, "#F08A3C", { at: [x, y], turn: i * 30 })), piece(circleOutline(x, y, r), fill), stitches(around(x, y, r - 14, r - 14), 18, 4)];
/**
 * Five petals, 72 degrees apart and 16 from the middle, the first straight up.
 */
const flower = (x, y, fill, size = 1) => group([[0, 72, 144, 216, 288].map((turn) => circle(16 * Math.sin((turn * Math.PI) / 180), -16 * Math.cos((turn * Math.PI) / 180), 13, { fill })), circle(0, 0, 10, { fill: "#F7C94B" })], { at: [x, y], scale: size });
/**
 * The roof reaches 10 down over the walls, and its seam lies just above its lower edge.
 */
const house = (x, y, size, fill = "#F2D3A0", roof = "#C9543F") => group([piece("M-110 0V-130H110V0Z", fill), piece("M-140 -120L0 -220L140 -120Z", roof), piece("M-26 0V-70Q0 -96 26 -70V0Z", "#3F7F8C"), [-70, 70].map((a) => piece(path`M${a - 20} -60h40v-40h-40Z`, "#8FC6D6")), stitches((t) => [-110 + t * 220, -134], 14, 4)], { at: [x, y], scale: size });

/** The hen with the colour of henna, looking left. */
function hen(x, y, size, { mood = "calm", hush = false, sits = false } = {}) {
  const eye = mood === "glad" ? line("M-92 -150q10 -12 20 0", 6, { color: "#3A2430" }) : [circle(-82, -152, 10, { fill: "#3A2430" }), circle(-85, -156, 3.5, { fill: "#FFFFFF" })];
  // The comb, beak and eye come after the body, and the hushing wing comes last, across the breast
  // to the beak. The feet are 110 below y, so at size 1.2 a hen at 738 stands on 870. With `sits`
  // she has no legs and needs something drawn over her lower edge.
  return group([
    !sits && line("M-20 60V110H-44M24 60V110H0", 10, { color: "#F2A93C" }),
    piece("M70 -30C110 -90 150 -110 160 -90C176 -60 130 20 80 30Z", "#A8502E"),
    piece("M-110 -110C-110 -170 -30 -170 -26 -100C0 -60 50 -60 96 -40C110 30 60 70 0 70S-90 20 -80 -60Z", "#D9743A"),
    piece("M-10 -30C30 -40 70 -20 76 10C40 36 0 30 -10 -30Z", "#B85C30"), stitches((t) => [-2 + t * 66, -16 + Math.sin(t * 3) * 22], 6, 4),
    piece("M-92 -168C-100 -200 -76 -204 -72 -184C-66 -210 -44 -204 -46 -180C-36 -196 -20 -184 -30 -160Z", "#D93A3F"),
    piece("M-112 -140L-148 -126L-110 -116Z", "#F2B03C"), ellipse(-104, -98, 10, 18, { fill: "#D93A3F" }), eye, ellipse(-66, -126, 11, 7, { fill: "#F7A28A" }),
    hush && line("M-20 -20Q-90 -40 -134 -96", 24, { color: "#B85C30" }),
  ], { at: [x, y], scale: size });
}
/**
 * [x, y] is the middle of the ball, not the ground; any mood but "glad" gives open eyes.
 */
const chick = (x, y, size, mood = "calm") => group([piece(circleOutline(0, 0, 44), "#FFD34D"), line("M-6 -44q-10 -16 0 -26M6 -44q10 -12 6 -24", 6, { color: "#F2B03C" }), [-15, 15].map((a) => mood === "glad" ? line(path`M${a - 8} -6q8 -10 16 0`, 5, { color: "#3A2430" }) : circle(a, -6, 6, { fill: "#3A2430" })), shape("M-9 6L0 18L9 6Z", { fill: "#F08A3C" }), ellipse(-28, 8, 8, 5, { fill: "#F7A28A" }), ellipse(28, 8, 8, 5, { fill: "#F7A28A" })], { at: [x, y], scale: size });
/**
 * The pupils sit 3 to the left of the middle, so the frog glances that way.
 */
const frog = (x, y, size) => group([piece("M-70 20C-70 -40 70 -40 70 20C70 60 -70 60 -70 20Z", "#7CC25A"), [-32, 32].map((a) => [piece(circleOutline(a, -34, 24), "#7CC25A"), circle(a, -36, 15, { fill: "#FFFFFF" }), circle(a - 3, -35, 9, { fill: "#3A2430" })]), line("M-34 10Q0 34 34 10", 8, { color: "#3A6A3C" })], { at: [x, y], scale: size });
/**
 * Seventeen spines go from the left over the back to the right, each turned outwards: the first
 * lies flat at [-78, 10], the ninth stands upright at [10, -64]. The body comes afterwards and
 * covers their roots.
 */
const hedgehog = (x, y, size) => group([Array.from({ length: 17 }, (_, i) => piece("M-10 0L0 -40L10 0Z", "#6B4A3A", { at: [10 + 88 * Math.cos((i / 16) * Math.PI + Math.PI), 10 + 74 * Math.sin((i / 16) * Math.PI + Math.PI)], turn: (i / 16) * 180 - 90, shadow: 0 })), piece("M-78 20C-80 -60 100 -70 100 24C100 50 -70 50 -78 20Z", "#8A6248"), piece("M-120 26C-100 -20 -30 -40 -20 20C-30 50 -100 50 -120 26Z", "#F0CFA4"), circle(-118, 22, 9, { fill: "#3A2430" }), line("M-76 8q10 12 20 0", 6, { color: "#3A2430" }), ellipse(-58, 28, 10, 6, { fill: "#F7A28A" })], { at: [x, y], scale: size });

const sky = (width, fill) => box(-60, -60, width + 120, 1020, { fill });
/**
 * Lies behind the text and is given its place and measures.
 */
const patch = (x, y, width, height) => {
  const [w, h] = [width / 2, height / 2];
  // A quarter of the way belongs to each side: 0.3 is the right side, a fifth of the way down. The
  // way must stay below 1, since 1 would ask for a fifth side; `stitches` ends half a step
  // earlier. The number of stitches is doubled to be even, so every corner falls on the beginning
  // or end of a stitch and none cuts across it. A patch of 400 by 200 gets 46.
  return [shape(path`M${x + 20} ${y}H${x + width - 20}Q${x + width} ${y} ${x + width} ${y + 20}V${y + height - 20}Q${x + width} ${y + height} ${x + width - 20} ${y + height}H${x + 20}Q${x} ${y + height} ${x} ${y + height - 20}V${y + 20}Q${x} ${y} ${x + 20} ${y}Z`, { fill: cream, shadow: 6 }), stitches((t) => { const s = (t * 4) % 1; const side = Math.floor(t * 4); return [[x + 12 + s * (width - 24), y + 12], [x + width - 12, y + 12 + s * (height - 24)], [x + width - 12 - s * (width - 24), y + height - 12], [x + 12, y + height - 12 - s * (height - 24)]][side]; }, Math.round((w + h) / 13) * 2, 4, "#D9743A")];
};

/**
 * Whoever sits in the cap needs it in two parts: the whole cap first, then the guest, then a front
 * piece. On the hen's first page that front is the open cap's own outline worked out for [600,
 * 850] at size 1.8: -112 becomes 398, and -70 becomes 724. If the cap moves, those numbers must be
 * worked out again. Where cap and guests are in one group, its `at` moves them together. The
 * sixteen rays are 22.5 degrees apart and fill the circle. At the end the shepherd is copied to
 * get his cap, so he stays bareheaded before; `doll` calls that function and sets it on his head.
 */
const book = printed(import.meta.url, {
  press: (drawing, size) => felt(drawing, size, { fuzz: 6 }),
  ink: "#5A3A2E",
  cloth: [{ light: "#F2A07E", base: "#DD6A4A", deep: "#B8452F", edge: "#7A2A22" }, hat(0, 34, 0.3)],
  title: [
    [sky(800, "#A9D9E0"), sun(650, 360, 54), hill(640, 130, "#8FC08A", 800), hill(760, 60, "#5FA06A", 800, 0.4), alive("effects/boing", hat(400, 760, 1.7)), flower(110, 820, "#D9503F"), flower(690, 830, "#FFFFFF"), flower(590, 866, "#E58AB0")],
    { at: [400, 90], size: 72, reach: 430, weight: 800, behind: patch },
  ],
  spreads: [
    [
      [sky(1600, "#A9D9E0"), hill(560, 260, "#9FB4D0", 1600, 0.1), hill(700, 150, "#8FC08A", 1600, 0.6), hill(830, 50, "#5FA06A", 1600), wind([[640, 210, 1.1], [420, 420, 0.9], [60, 150, 0.8]]), doll(1210, 850, 1.35, shepherd, { mood: "wow", hands: [[-130, -230], [90, -230]], look: [-6, -3] }, soft), alive("animals/sheep", sheep(980, 800, 1)), alive("animals/sheep", sheep(1460, 790, 1.15)), alive("effects/swoosh", hat(420, 640, 1.1, { turn: -28 })), [[620, 560], [560, 640], [700, 500]].map(([x, y]) => line(path`M${x} ${y}q30 -16 50 -40`, 10, { color: thread }))],
      { at: [1190, 80], behind: patch },
    ],
    [
      [sky(1600, "#BFE3D3"), hill(480, 120, "#8FC08A", 1600, 0.3), fir(130, 560, 0.9), fir(1480, 560, 1), fir(1330, 540, 0.7), piece("M-60 620Q400 560 800 620T1660 600V980H-60Z", "#5FAFD0"), [680, 760, 840].map((y, i) => stitches((t) => [t * 1600, y + Math.sin(t * 20 + i) * 12], 50, 7)), hat(560, 760, 1.75, { open: true }), alive("effects/splash", frog(560, 610, 1.5)), line("M720 660V420", 14, { color: brown }), piece("M730 430L890 500L730 560Z", "#F7C94B"), flower(1180, 780, "#FFFFFF", 1.6), piece(circleOutline(1300, 840, 60), "#7CC25A")],
      { at: [1190, 80], behind: patch },
    ],
    [
      [sky(1600, "#F6D9A8"), hill(520, 80, "#D9A25A", 1600, 0.2), tree(140, 700, 1.35), tree(420, 640, 0.9, "#D9503F"), tree(1480, 720, 1.3, "#F2B84B"), tree(960, 640, 0.8, "#B8742E"), hill(760, 40, "#B98A4E", 1600), hat(480, 830, 1.9, { open: true }), alive("effects/snore", group([hedgehog(500, 660, 1.25), piece("M450 690Q560 640 670 686Q690 740 656 764Q560 724 452 760Z", "#E08A3C")])), scattered(24, 9).map(([a, b, c], i) => piece("M0 -16C14 -10 14 8 0 16C-14 8 -14 -10 0 -16Z", ["#D9503F", "#F2B84B", "#E08A3C"][i % 3], { at: [a * 1560 + 20, 330 + b * 540], turn: c * 360, shadow: 3 }))],
      { at: [1190, 80], behind: patch },
    ],
    [
      [sky(1600, "#BFE0EE"), alive("effects/chime", sun(140, 150, 50)), hill(560, 90, "#A9CF8A", 1600, 0.5), house(330, 640, 1), alive("effects/door", house(1330, 660, 1.15, "#F7E6C4", "#3F7F8C")), house(1020, 600, 0.7), hill(740, 40, "#7CB56A", 1600, 0.1), hat(600, 850, 1.8, { open: true }), hen(620, 660, 1.55, { mood: "glad", sits: true }), piece("M398 724C398 922 492 958 600 958S802 922 802 724C744 785 456 785 398 724Z", "#9A6C4A"), line("M450 880Q600 930 750 880", 22, { color: "#D9503F" }), flower(140, 830, "#E58AB0", 1.4), flower(1180, 830, "#FFFFFF", 1.3), flower(1460, 850, "#D9503F", 1.4)],
      { at: [1190, 80], size: 36, behind: patch },
    ],
    [
      [sky(1600, "#C9D3EA"), hill(620, 60, "#B9CBA0", 1600, 0.5), house(1400, 660, 0.9), hill(760, 40, "#8FB07A", 1600, 0.1), wind([[60, 130, 0.8]]), alive("effects/boing", doll(330, 880, 1.85, shepherd, { mood: "sad", hands: [[-50, -290], [60, -290]], look: [6, 5] }, soft)), alive("animals/hen", group([hen(930, 700, 1.35, { sits: true, hush: true }), piece("M760 750C760 900 830 930 920 930S1080 900 1080 750C1030 800 810 800 760 750Z", "#9A6C4A"), line("M800 870Q920 906 1040 870", 18, { color: "#D9503F" })], { at: [150, 0] }))],
      { at: [1190, 80], behind: patch },
    ],
    [
      [sky(1600, "#FBE3A4"), Array.from({ length: 16 }, (_, i) => shape("M0 0L-90 -1300H90Z", { fill: "#F9D27A", at: [600, 560], turn: i * 22.5 })), hill(800, 30, "#8FC08A", 1600), alive("animals/sparrow", group([ellipse(600, 586, 250, 60, { fill: "#5F3E2C" }), chick(430, 520, 1.9), chick(610, 470, 2.1, "glad"), chick(790, 530, 1.8), piece("M340 580C340 850 460 890 600 890S860 850 860 580C780 660 420 660 340 580Z", "#9A6C4A"), rolled(600, 590, 256, 1.7), line("M400 800Q600 870 800 800", 28, { color: "#D9503F" }), [[330, 820, -20], [880, 830, 30], [950, 860, 80]].map(([x, y, turn]) => piece("M-50 0L-34 -24L-14 -6L6 -28L26 -6L44 -22L52 0Q40 50 0 50T-50 0Z", cream, { at: [x, y], turn }))], { at: [-190, 0] })), alive("animals/hen", hen(1330, 738, 1.2, { mood: "glad" }))],
      { at: [1190, 80], behind: patch },
    ],
  ],
  end: [
    [sky(800, "#F7CFA8"), sun(680, 390, 46), hill(620, 90, "#A9CF8A", 800, 0.2), hill(760, 40, "#7CB56A", 800), alive("effects/pop", doll(250, 860, 1.5, { ...shepherd, hat: () => hat(0, -6, 0.52, { feather: true }) }, { mood: "laugh", hands: [[-60, -130], [90, -220]] }, soft)), hen(590, 690, 0.95, { mood: "glad", sits: true }), chick(480, 720, 0.7, "glad"), chick(690, 720, 0.7, "glad"), piece("M430 740C430 860 490 880 580 880S730 860 730 740C690 780 470 780 430 740Z", "#9A6C4A"), line("M470 836Q580 866 690 836", 14, { color: "#D9503F" }), shape(heartOutline(430, 400, 26), { fill: "#D9503F" })],
    { at: [400, 80], behind: patch },
  ],
  poster: [chick(440, 190, 0.9, "glad"), chick(540, 180, 0.9), hat(490, 316, 1.05, { open: true })],
});

/**
 * These exist only after the whole book above has been drawn, so an error in any page makes the
 * import fail.
 */
export default book.pictures;
export const { texts } = book;
