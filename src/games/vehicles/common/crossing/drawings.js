// The six cars as they come towards us, to be stacked: 150 × 150 each, with flat roofs.
//
//   NAME NAME-back   150 × 150   from the front and from behind, where all are covered with leaves and only the form tells who it is
//   shine            240 × 240   behind a car whose stack is done
//   ghost            150 × 150   where a car will come to lie
import {
  box,
  boxOutline,
  circle,
  colors,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  path,
  roundGradient,
  shape,
  sprite,
  tones,
} from "#art";

/**
 * The loop that fills the pictures runs while this module loads and calls the drawing functions
 * further down. Those are hoisted, but these constants are not, so each has to stand above the
 * loop.
 */
const { red, saffron, blue, green, turquoise, cream, wood } = colors;
const pink = fourTones("#FFD0DD", "#FF9DB8", "#EE6E96", "#B24478");
/**
 * From behind this takes the place of a car's own colour, on the body and on big wheels; ornaments
 * on the roof keep theirs.
 */
const copper = fourTones("#F2B27A", "#D98248", "#B45A34", "#7A3A2C");
const glass = fourTones("#EAFBFF", "#A9E0F5", "#74BCE6", "#4B86C4");
const chrome = fourTones("#FFFFFF", "#F1ECF4", "#D3CADD", "#A79FBE");
const rubber = fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547");
const lamplight = fourTones("#FFFFF0", "#FFF3B0", "#FFD95A", "#E39A2E");
const ink = "#43305F";

// `form` is [half of its width, roof, corner]; `face` the height of its eyes.
const cars = {
  fandogh: { color: turquoise, form: [58, -50, 46], face: 16, top: hazelnut, cheeks: "#A9653F" },
  limoo: { color: saffron, form: [68, -54, 30], face: 20, top: taxiSign, belt: checks },
  pahlavoon: { color: blue, form: [70, -40, 16], face: 14, top: melons, moustache: true },
  bibi: { color: red, form: [66, -70, 20], face: 18, belt: stripe, glasses: true, top: () => [] },
  barfi: { color: pink, form: [66, -46, 24], face: 18, top: awning, lashes: true },
  nokhodi: { color: green, form: [42, -30, 20], face: 14, top: cab, bigWheels: true },
};

/**
 * Later entries lie over earlier ones: the small strong glow over the wide pale one, and the
 * ghost's rim over its filling. The rim is 6 wide on an edge at 66, so it reaches 69 and stays
 * within the 75 from middle to border.
 */
const pictures = {
  shine: sprite(240, 240, [glow(0, 0, 118, { color: "#FFF3B0", strength: 1 }), glow(0, 0, 90, { color: "#FFD95A", strength: 0.9 })]),
  ghost: sprite(150, 150, [
    shape(boxOutline(-66, -66, 132, 132, 34), { fill: "#FFFFFF", opacity: 0.34 }),
    line(boxOutline(-66, -66, 132, 132, 34), 6, { color: "#FFFFFF", opacity: 0.9 }),
  ]),
};
for (const name of Object.keys(cars)) {
  pictures[name] = sprite(156, 156, front(name));
  // Built from the same form as the front, so the outline matches when a car is turned round.
  pictures[`${name}-back`] = sprite(156, 156, front(name, { isBack: true }));
}

export default pictures;

/**
 * The name has to be a key of cars, or taking its entry apart throws. Any mouth but "open" gives
 * the smile.
 */
export function front(name, { isBack = false, mouth = "smile" } = {}) {
  // What isn't named here gathers in marks (cheeks, moustache, glasses, lashes) and goes on to the
  // face alone.
  const { color, form: [half, roof, corner], face, top, belt, bigWheels, ...marks } = cars[name];
  const paint = isBack ? copper : color;
  // The height is 58 - roof, so each body ends at 58 however high its roof is: a roof at -70 gives
  // 128, one at -30 gives 88.
  const body = boxOutline(-half, roof, half * 2, 58 - roof, corner);
  // The lower edge comes to face - 13, just where the eyes begin. With roof -50 and face 16 the
  // window runs from -39 to 3. The corner is capped at 20, as a body's 46 would be too round for
  // it.
  const window = boxOutline(-half + 13, roof + 11, half * 2 - 26, face - 24 - roof, Math.min(corner, 20));
  // Both sorts end at 74, so all cars stand on one level. Big wheels reach from 36 to 72 on each
  // side, well beyond the narrow body; the others keep 5 inside its edge.
  const wheels = bigWheels
    ? [-1, 1].map((side) => box(side * 54 - 18, -34, 36, 108, { corner: 15, color: isBack ? copper : saffron, light: 7 })).concat([-1, 1].map((side) => [-24, -2, 20, 42].map((y) => box(side * 54 - 18, y, 36, 9, { corner: 4, fill: rubber.base }))))
    : [-1, 1].map((side) => box(side * (half - 19) - 14, 42, 28, 32, { corner: 10, color: rubber, light: 4 }));
  // Drawn from back to front: the body hides the upper part of the small wheels and the foot of
  // whatever stands on the roof. Belts are wider than the car and are clipped to the body.
  // Conditions leave false or undefined in these nested lists.
  return [
    wheels,
    top(paint, isBack),
    group([shape(body, { color: paint }), !isBack && belt && group(belt(face), { clip: body })], { light: { depth: 12, rim: 0.75, shade: 0.3, tint: tones(paint).edge } }),
    !bigWheels && [
      shape(window, { color: glass, light: -4 }),
      group(shape(path`M${-half + 22} ${face}L${-half + 48} ${roof}H${-half + 66}L${-half + 40} ${face}Z`, { fill: "#FFFFFF", opacity: 0.5 }), { clip: window }),
    ],
    isBack ? behind(half, face) : faceOf(half, face, marks, mouth),
  ];
}

function faceOf(half, y, { cheeks, moustache, glasses, lashes }, mouth) {
  // On the narrow car, half 42, the blush reaches 16 + 15 + 8 = 39 and stays on the body; with 21
  // it would reach 44 and stick out.
  const apart = half < 50 ? 16 : 21;
  // The lamp's radius is 9 as well, so its rim just touches the side of the body.
  const lamp = half - 9;
  // The glints in the eyes aren't mirrored by side, so the light falls on both from the same
  // direction. A moustache pushes the smile down from 17 to 32 below the eyes and flattens it; the
  // open mouth stays put and covers part of the moustache.
  return [
    half > 50 && [-1, 1].map((side) => circle(side * lamp, y + 6, 9, { color: lamplight, light: 2 })),
    [-1, 1].map((side) => ellipse(side * (apart + 15), y + 17, 8, 5.5, { fill: "#FF8AA4", opacity: 0.75 })),
    cheeks && [-1, 1].map((side) => [[-5, 8], [1, 13], [7, 9]].map(([dx, dy]) => circle(side * (apart + 13) + dx, y + dy, 1.7, { fill: cheeks, opacity: 0.8 }))),
    [-1, 1].map((side) => [
      ellipse(side * apart, y, 11, 13.5, { fill: roundGradient(["#54407A", ink]) }),
      ellipse(side * apart - 3.5, y - 5, 4.4, 5, { fill: "#FFFFFF" }),
      circle(side * apart + 3.5, y + 5, 2, { fill: "#FFFFFF", opacity: 0.9 }),
      lashes && line(path`M${side * (apart + 8)} ${y - 10}l${side * 7} -6M${side * (apart + 11)} ${y - 3}l${side * 8} -4`, 3, { color: ink }),
    ]),
    glasses && [line(path`M${-apart - 16} ${y}a16 16 0 1 0 32 0a16 16 0 1 0 -32 0M${apart - 16} ${y}a16 16 0 1 0 32 0a16 16 0 1 0 -32 0M-5 ${y - 2}Q0 ${y - 6} 5 ${y - 2}`, 3.2, { color: saffron.base })],
    moustache && group(shape("M0 5C-6 -2 -18 -3 -24 6C-30 10 -35 6 -34 0C-42 12 -26 20 -14 16C-7 14 -2 11 0 8C2 11 7 14 14 16C26 20 42 12 34 0C35 6 30 10 24 6C18 -3 6 -2 0 5Z", { color: tones("#7B5138"), light: 2 }), { at: [0, y + 12], scale: 0.86 }),
    mouth === "open"
      ? [shape(path`M-13 ${y + 15}Q0 ${y + 19} 13 ${y + 15}C13 ${y + 36} -13 ${y + 36} -13 ${y + 15}Z`, { fill: "#7A2B4B" }), ellipse(0, y + 28, 6.5, 4, { fill: "#FF7E92" })]
      : line(path`M-10 ${y + (moustache ? 32 : 17)}q10 ${moustache ? 6 : 11} 20 0`, 4, { color: ink }),
  ];
}

// From behind all wear the same leaves.
function behind(half, y) {
  // Blade and vein are drawn around the leaf's own middle and grouped, so they turn together
  // before being set in place.
  const leaf = (x, top, turn, fill) => group([shape("M0 -13C10 -10 12 4 0 14C-12 4 -10 -10 0 -13Z", { fill }), line("M0 -8V17", 2, { color: "#7A3A2C", opacity: 0.6 })], { at: [x, top], turn });
  // Leaves spread with the width of the car: an x of 28 becomes 19.6 where half is 42, and 32.7
  // where it is 70. Their heights stay the same.
  return [
    half > 50 && [-1, 1].map((side) => circle(side * (half - 11), y + 4, 8, { color: red, light: 2 })),
    box(-22, y + 22, 44, 16, { corner: 5, color: cream, light: 2 }),
    [[-26, 4, -30, "#F6C46A"], [4, -2, 20, "#E06A3C"], [28, 6, 60, "#F0A24E"], [-8, 14, -70, "#C94F3A"]].map(([x, dy, turn, fill]) => leaf((x * half) / 60, y + dy, turn, fill)),
  ];
}

function stripe(y) {
  return box(-80, y + 28, 160, 12, { fill: "#FFF5E2" });
}

function checks(y) {
  // Of the two squares in a column the one with i + row odd is kept, so neighbouring columns
  // alternate and the paint shows in between.
  return Array.from({ length: 16 }, (_, i) => [0, 1].filter((row) => (i + row) % 2).map((row) => box(i * 10 - 80, y + 28 + row * 10, 10, 10, { fill: ink })));
}

function hazelnut() {
  const nut = fourTones("#E9B67C", "#C98645", "#A0602E", "#6E3F22");
  // The nut reaches down to -45, below its car's roof at -50, so it seems to sit in the roof. The
  // cap comes last, to cover the top of the nut.
  return [circle(0, -58, 13, { color: nut, light: 4 }), shape("M-15 -60C-15 -76 15 -76 15 -60Q0 -66 -15 -60Z", { color: tones("#8BBF5A"), light: 2 })];
}

function taxiSign(paint, isBack) {
  return [box(-26, -72, 52, 24, { corner: 8, color: cream, light: 4 }), !isBack && [-12, 0, 12].map((x) => circle(x, -61, 4, { fill: ink }))];
}

function melons() {
  const dark = tones("#3F9A52");
  const melon = (x) => group([circle(0, 0, 17, { color: dark, light: 4 }), line("M-8 -13Q-13 0 -8 13M0 -16V16M8 -13Q13 0 8 13", 2.6, { color: "#2B6E47", opacity: 0.6 })], { at: [x, -54] });
  // The crate comes after the melons and hides their lower part. Its 140 is the full width of the
  // one car that carries it, so a change of that form needs one here too.
  return [[-38, 0, 38].map(melon), box(-70, -48, 140, 11, { corner: 5, color: wood, light: 3 })];
}

function awning() {
  // Six strips of 22 make 132, twice that car's half of 66, and their scallops hang down just over
  // the edge of its roof.
  return Array.from({ length: 6 }, (_, i) => shape("M0 0H22V20Q11 31 0 20Z", { fill: gradient(i % 2 ? ["#FFFFFF", "#FFF0DC"] : [turquoise.light, turquoise.base]), at: [i * 22 - 66, -70] }));
}

function cab(paint) {
  // The posts end at -22, 8 below the top of the body, which is drawn later and hides their feet.
  return [
    box(-46, -72, 92, 15, { corner: 7, color: saffron, light: 4 }),
    [-38, 30].map((x) => box(x, -62, 8, 40, { corner: 3, color: chrome, light: 2 })),
    icon("seedling", 0, -46, 34),
  ];
}
