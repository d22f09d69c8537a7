// The six cars of all vehicle games, seen from the side, looking right. Other drawings take them from here:
//
//   carStill(x, ground, "bibi", { size: 0.8, pose: { mouth: "open" } })   one that stands still
//   cast.bibi                                                           its colours, wheels and places
//
// Each is drawn around [0, 0], the middle of its body, and stands on y = 100.
import {

  box,
  circle,
  colors,
  contactShadow,
  ellipse,
  figure,
  fourTones,
  gradient,
  group,
  icon,
  line,
  mix,
  path,
  roundGradient,
  roundedPolygon,
  shape,
  still,
  text,
  tones,
} from "#art";

/** A figure is drawn in units of its own; 482 design pixels are 1100 of them. */
const units = 2.5;
/**
 * From the units of `cast` to design pixels, about 1.095. A car that is 210 high there is 230
 * pixels high.
 */
export const naturalSize = (482 / 1100) * units;

/**
 * Rubber, chrome, glass and white have the same values in the stacking game's cars.js. Changed in
 * one place only, the toys made here would no longer match the police car and the others in the
 * same tower.
 */
const rubber = fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547");
const chrome = fourTones("#FFFFFF", "#F1ECF4", "#D3CADD", "#A79FBE");
const glass = fourTones("#EAFBFF", "#A9E0F5", "#74BCE6", "#4B86C4");
const white = fourTones("#FFFFFF", "#FAF7FB", "#DAD3E6", "#A79FBE");
const pink = fourTones("#FFD0DD", "#FF9DB8", "#EE6E96", "#B24478");
const ink = "#43305F";
const { red, saffron, blue, green, turquoise, cream, wood } = colors;

// `window` is open: whoever drives is seen behind it. `door` goes around it. `rider` is the place of a driver's face.
export const cast = {
  fandogh: {
    color: turquoise,
    outline: roundedPolygon(
      [[-92, -108], [60, -108], [112, -18], [150, -4], [156, 66], [-156, 66], [-154, -10], [-126, -24]],
      [48, 50, 26, 30, 30, 30, 26, 22],
    ),
    paint: [stripe(-4, 9, "#FFF5E2")],
    panes: [[[-84, -86], [-22, -86], [-22, -16], [-112, -16]]],
    window: [[-6, -86], [48, -86], [90, -16], [-6, -16]],
    door: [[-14, -96], [54, -96], [102, -18], [62, 10], [52, 56], [-14, 56]],
    face: [-4, 32, 1.1],
    // Called once for each cheek with a `side` of -1 or 1, so that the freckles are mirrored. They
    // lie inside the face and are scaled with it.
    marks: (side) => [[side * 40, 6], [side * 47, 12], [side * 37, 15]].map(([x, y]) => circle(x, y, 2.2, { fill: "#A9653F", opacity: 0.75 })),
    lamp: [142, 26],
    tail: [-148, 26],
    wheels: [[-92, 64, 36, red], [92, 64, 36, red]],
    rider: [30, -46],
    top: { at: [-70, -100], loose: true, drawing: hazelnut() },
  },
  limoo: {
    color: saffron,
    outline: roundedPolygon(
      [[-116, -98], [98, -98], [146, -14], [200, 0], [204, 68], [-202, 68], [-202, -2], [-152, -14]],
      [38, 38, 26, 26, 26, 26, 26, 26],
    ),
    paint: [checks(-6)],
    panes: [[[-104, -78], [-20, -78], [-20, -14], [-134, -14]]],
    window: [[-2, -78], [86, -78], [122, -14], [-2, -14]],
    door: [[-12, -88], [94, -88], [136, -12], [88, 22], [78, 58], [-12, 58]],
    face: [2, 42, 1.05],
    lamp: [190, 30],
    tail: [-192, 30],
    wheels: [[-122, 66, 34, white], [128, 66, 34, white]],
    rider: [52, -42],
    top: { at: [-10, -104], drawing: taxiSign() },
  },
  pahlavoon: {
    color: blue,
    behind: [box(-202, -90, 232, 106, { corner: 6, fill: "#8B5A4B" }), melons(), rack()],
    outline: roundedPolygon(
      [[34, -102], [118, -102], [164, -12], [206, 0], [208, 68], [-206, 68], [-206, 8], [34, 8]],
      [28, 38, 26, 24, 26, 22, 10, 4],
    ),
    paint: [box(-220, 18, 234, 9, { fill: "#FFF5E2" })],
    panes: [],
    window: [[48, -82], [106, -82], [144, -12], [48, -12]],
    door: [[40, -92], [112, -92], [156, -10], [104, 18], [94, 58], [40, 58]],
    face: [26, 27, 1.05],
    moustache: true,
    lamp: [196, 32],
    tail: [-198, 40],
    wheels: [[-124, 66, 36, white], [140, 66, 36, white]],
    rider: [86, -42],
  },
  bibi: {
    color: red,
    outline: roundedPolygon([[-206, -110], [206, -110], [206, 70], [-206, 70]], 36),
    paint: [stripe(0, 12, "#FFF5E2")],
    panes: [-180, -112, -44].map((x) => [[x, -84], [x + 56, -84], [x + 56, -20], [x, -20]]),
    curtains: true,
    window: [[108, -86], [190, -86], [196, -14], [108, -14]],
    door: [[30, -94], [92, -94], [92, 62], [30, 62]],
    doorWindow: [[38, -84], [84, -84], [84, -14], [38, -14]],
    face: [-22, 38, 1.1],
    glasses: true,
    lamp: [194, 40],
    tail: [-200, 40],
    wheels: [[-128, 66, 34, saffron], [134, 66, 34, saffron]],
    rider: [150, -44],
  },
  barfi: {
    color: pink,
    outline: roundedPolygon(
      [[-194, -106], [106, -106], [166, -14], [198, 0], [200, 68], [-196, 68]],
      [34, 42, 26, 24, 26, 26],
    ),
    paint: [stripe(16, 60, gradient(["#FFFBF0", "#F8E2C8"]))],
    panes: [],
    over: [
      box(-166, -64, 190, 74, { corner: 10, color: tones("#7A4468"), light: -6 }),
      icon("soft-ice-cream", -128, -26, 66),
      icon("ice-cream", -72, -22, 58),
      icon("soft-ice-cream", -16, -26, 66),
      box(-176, 4, 210, 14, { corner: 7, color: cream, light: 3 }),
    ],
    window: [[50, -84], [100, -84], [142, -12], [50, -12]],
    door: [[42, -94], [106, -94], [156, -10], [100, 22], [90, 58], [42, 58]],
    face: [-8, 44, 0.95],
    lashes: true,
    lamp: [188, 38],
    tail: [-188, 38],
    wheels: [[-124, 66, 34, turquoise], [134, 66, 34, turquoise]],
    rider: [86, -42],
    awning: { at: [-71, -76], drawing: awning(-107, 0, 214) },
  },
  nokhodi: {
    color: green,
    behind: [
      box(-150, -116, 206, 26, { corner: 12, color: saffron, light: 5 }),
      box(-134, -94, 14, 100, { corner: 4, color: saffron, light: 3 }),
      box(26, -94, 14, 100, { corner: 4, color: saffron, light: 3 }),
    ],
    outline: roundedPolygon(
      [[-134, -6], [30, -6], [44, -34], [170, -26], [186, 0], [186, 56], [-134, 56]],
      [10, 4, 14, 28, 20, 18, 20],
    ),
    paint: [],
    panes: [],
    over: [[158, 170].map((x) => box(x - 4, 22, 7, 24, { corner: 3, fill: green.edge, opacity: 0.5 }))],
    window: [[-120, -90], [26, -90], [26, -4], [-120, -4]],
    isOpen: true,
    door: [[-12, -4], [34, -4], [34, 52], [-12, 52]],
    doorWindow: null,
    face: [106, 4, 0.95],
    lamp: [180, 4],
    wheels: [[-76, 32, 68, saffron], [132, 60, 40, saffron]],
    rider: [-40, -46],
    top: { at: [64, -30], loose: true, drawing: pipe() },
  },
};

/** Its parts from back to front, as figures have them. */
function partsOf(name) {
  const car = cast[name];
  const parts = [];
  // Turns a place in `cast`, where the ground is y = 100, into figure units, where the ground is
  // 0: [0, 100] becomes [0, 0], and the middle at [0, 40] becomes [0, -150].
  const place = ([x, y]) => [x * units, (y - 100) * units];
  const middle = place([0, 40]);
  // Shifts and scales a drawing the same way as `place` does its pivot, so callers can give both
  // in the units of `cast`. Without `at` the part gets the middle as its pivot, and without a
  // drawing it is only a joint. `moves` is spread last and adds what else the part needs: turn,
  // slide, grip or instead. The order of the calls is the order from back to front.
  const add = (part, parent, at, drawing, moves = {}) =>
    parts.push({
      name: part,
      parent,
      pivot: at ? place(at) : middle,
      // Straight edges lie between two pixels: on one they would get a dark rim when they are drawn smaller.
      drawing: drawing && group(drawing, { at: [0.6, -100 * units + 0.6], scale: units }),
      ...moves,
    });
  // For drawings made around their own [0, 0], such as a wheel or the taxi's sign: it puts that
  // point on the car, on the same place as the pivot.
  const put = (drawing, at) => group(drawing, { at });
  const isOpen = car.isOpen;
  const window = roundedPolygon(car.window, 13);
  const door = doorOutline(car);
  // There are three cases. Left out, the door's window is the car's own, as with limoo. Given as
  // corners, it is one of its own, as with bibi, whose driver sits in front of the door. Set to
  // null, as with nokhodi, the door has none.
  const doorWindow = car.doorWindow === undefined ? window : car.doorWindow && roundedPolygon(car.doorWindow, 12);
  // The body and the door are cut from the same painted shape, so stripes and checks run on across
  // a closed door.
  const painted = paintedBody(car);

  // Under the door lies a dark shape of the same outline, which shows when the door is open or
  // off. The window is a hole, so that a driver behind the car can be seen; a car that is open
  // anyway needs none. The body only gets the pane of that window if the door doesn't have it:
  // bibi's stays with the body, while limoo's goes with the door.
  add("body", null, [0, 60], [
    car.behind,
    group([painted, group(shape(door, { fill: mix(tones(car.color).edge, "#2F2547", 0.35) }), { clip: car.outline })], isOpen ? {} : { hole: window }),
    car.panes.map((corners) => pane(corners, car.curtains)),
    !isOpen && !doorWindow?.includes(window) && pane(car.window, false, true),
    car.over,
  ], { turn: [-9, 9], slide: [16, 40] });
  // Animations are the same for all: who has no such thing moves nothing.
  add("top", "body", car.top?.at, car.top && put(car.top.drawing, car.top.at), { turn: [-50, 50] });
  // It stands behind the roof.
  parts.unshift(parts.pop());
  // It turns on its first corner, the upper left one, and is held by its middle. The third
  // argument of `pane` makes the glass clear where the door shares the driver's window; bibi's own
  // door window has ordinary glass.
  add("door", "body", car.door[0], [
    group(group(painted, doorWindow ? { hole: doorWindow } : {}), { clip: door }),
    doorWindow && pane(car.doorWindow ?? car.window, false, !car.doorWindow),
    line(door, 2.5, { color: tones(car.color).edge, opacity: 0.45 }),
    handle(car.door),
  ], { turn: [-60, 60], slide: [40, 40], grip: place(placeOf(car, "door")) });
  // The hinge is at x = -71 and the cloth is 214 wide from -107, so it hangs evenly on both sides,
  // from -178 to 36.
  add("awning", "body", car.awning?.at, car.awning && put(car.awning.drawing, car.awning.at), { turn: [-14, 14] });
  // Mud and dents come after the door and so cover it too. Bumper, headlight, mirror, wheels and
  // face are added later and stay free of them.
  add("mood-dirty", "body", null, mud(name));
  add("mood-dented", "body", null, dents(name));
  const [lampX, lampY] = car.lamp;
  // For parts that a workshop handles: `grip` is the same middle that `placeOf` gives for them.
  const on = (part) => ({ turn: [-60, 60], grip: place(placeOf(car, part)) });
  add("bumper", "body", [lampX, lampY + 30], bumper(lampX, 58), on("bumper"));
  add("headlight", "body", car.lamp, lamp(lampX, lampY), on("headlight"));
  add("mirror", "body", mirrorAt(car), mirror(...mirrorAt(car), car.color), on("mirror"));
  // Nokhodi has no tail light, and then there is no such part at all.
  if (car.tail) add("tail-light", "body", car.tail, ellipse(...car.tail, 7, 13, { color: red, light: 2 }));
  // The wheels have no parent, so they stay on the ground while the body leans. Car.cs finds them
  // as "wheel-back" and "wheel-front", which is why the back one comes first in `wheels`. Each is
  // drawn around its hub and put on its pivot, so it turns in place.
  ["back", "front"].forEach((side, i) => {
    const [x, y, radius, hub] = car.wheels[i];
    add(`wheel-${side}`, null, [x, y], put(wheel(radius, hub), [x, y]), { turn: [-360, 360], slide: [60, 60] });
  });
  // Last of all, so that nothing on the car covers the face.
  addFace(add, car);
  return parts;
}

// One face for all, with what makes each its own.
function addFace(add, car) {
  const [x, y, size] = car.face;
  // Drawings of the face are made around [0, 0] at size 1, and this brings them to their place on
  // the car.
  const inFace = (drawing) => group(drawing, { at: [x, y], scale: size });
  // The same step for a pivot, which `inFace` doesn't reach. For limoo's face at [2, 42] and 1.05
  // the right eye at (24, -2) is at [27.2, 39.9]. Without the size the eye would turn and slide
  // around the wrong point.
  const spot = (dx, dy) => [x + dx * size, y + dy * size];
  const moves = { slide: [9, 6] };
  // Eyes and nose have no drawing of their own. The eyes carry both eyes, the lids and the
  // glasses, which therefore move together.
  add("eyes", "body", [x, y], undefined, moves);
  add("nose", "body", [x, y], undefined, { grip: [x * units, (y - 100) * units] });
  add("muzzle", "body", [x, y], inFace([-1, 1].map((side) => [
    ellipse(side * 43, 13, 10, 7, { fill: "#FF8AA4", opacity: 0.72 }),
    car.marks?.(side),
  ])), moves);
  // Each becomes a part called "mouth-" and its key, and a pose asks for it by the key, as in `{
  // mouth: "open" }`. A renamed mouth would no longer be found.
  const mouths = {
    smile: line("M-12 9Q0 22 12 9", 4.6, { color: ink }),
    open: [shape("M-14 8Q0 12 14 8C14 30 -14 30 -14 8Z", { fill: "#7A2B4B" }), ellipse(0, 23, 7, 4.5, { fill: "#FF7E92" })],
    round: [ellipse(0, 16, 7, 9, { fill: "#7A2B4B" }), ellipse(0, 21, 4.5, 3, { fill: "#FF7E92" })],
    sad: line("M-10 18Q0 8 10 18", 4.6, { color: ink }),
    wavy: line("M-14 14Q-9 7 -4 13T5 13T14 12", 4.4, { color: ink }),
  };
  // Makes room above the mouth: 13 under pahlavoon's moustache, 7 under bibi's glasses, nothing
  // for the others.
  const down = car.moustache ? 13 : car.glasses ? 7 : 0;
  for (const [mouth, drawing] of Object.entries(mouths)) add(`mouth-${mouth}`, "muzzle", [x, y], inFace(group(drawing, { at: [0, down] })));
  // It hangs on the muzzle and not on a mouth, so it stays whichever mouth shows, and it is added
  // after them to lie over their upper edge.
  if (car.moustache) {
    add("moustache", "muzzle", spot(0, 12), inFace(group(shape("M0 5C-6 -2 -18 -3 -24 6C-30 10 -35 6 -34 0C-42 12 -26 20 -14 16C-7 14 -2 11 0 8C2 11 7 14 14 16C26 20 42 12 34 0C35 6 30 10 24 6C18 -3 6 -2 0 5Z", { color: tones("#7B5138"), light: 2 }), { at: [0, 9], scale: 0.86 })), { turn: [-20, 20], slide: [3, 6] });
  }
  // `out` is -1 for the left eye and 1 for the right one, and mirrors the lashes. The dark disc
  // stays where it is; the pupil is only the two white glints on it, which slide by up to 5 and so
  // show where the car looks. They are placed alike in both eyes, as the light is.
  ["left", "right"].forEach((side, i) => {
    const out = i ? 1 : -1;
    const at = spot(out * 24, -2);
    add(`eye-${side}`, "eyes", at, inFace([
      ellipse(out * 24, -2, 12, 15, { fill: roundGradient(["#54407A", ink]) }),
      car.lashes && line(path`M${out * 33} -13l${out * 8} -6M${out * 35} -6l${out * 9} -2`, 3.4, { color: ink }),
    ]));
    add(`pupil-${side}`, `eye-${side}`, at, inFace([
      ellipse(out * 24 - 4, -8, 5, 5.6, { fill: "#FFFFFF" }),
      circle(out * 24 + 4, 4.5, 2.4, { fill: "#FFFFFF", opacity: 0.9 }),
    ]), { slide: [5, 5] });
  });
  // All lids are centred on the eyes at 24 to each side and are 26 wide, a little more than the
  // eye. A curve that hangs down is a closed eye, one that arches up is a laughing one, and the
  // half-closed one keeps only the lower half of the eye.
  const shut = {
    lids: [-1, 1].map((out) => line(path`M${out * 24 - 13} -2q13 10 26 0`, 4.6, { color: ink })),
    "lids-joy": [-1, 1].map((out) => line(path`M${out * 24 - 13} 4q13 -18 26 0`, 4.8, { color: ink })),
    "lids-half": [-1, 1].map((out) => [
      shape(path`M${out * 24 - 12} -2a12 14 0 0 0 24 0Z`, { fill: ink }),
      line(path`M${out * 24 - 13} -2h26`, 4.6, { color: ink }),
    ]),
  };
  for (const [lids, drawing] of Object.entries(shut)) add(lids, "eyes", [x, y], inFace(drawing), { instead: true });
  // The rings have a radius of 18 around 24, so they end 6 from the middle, where the bridge from
  // -5 to 5 joins them.
  if (car.glasses) {
    add("glasses", "eyes", [x, y], inFace([
      [-1, 1].map((out) => circle(out * 24, -3, 18, { fill: "#FFFFFF", opacity: 0.06 })),
      [-1, 1].map((out) => line(path`M${out * 24 - 18} -3a18 18 0 1 0 36 0a18 18 0 1 0 -36 0`, 3.6, { color: saffron.base })),
      line("M-5 -3Q0 -8 5 -3", 4, { color: saffron.base }),
    ]), { slide: [4, 8] });
  }
}

export function car(name) {
  const { wheels, top, rider } = cast[name];
  const [x, y] = rider;
  const parts = partsOf(name);
  // Without a drawing, this marks only the place of the driver's face. Driver.cs puts Zumi there,
  // and Car.cs measures its units by it, so every car needs it, driven or not.
  parts.push({ name: "rider", parent: "body", pivot: [x * units, (y - 100) * units], grip: [x * units, (y - 100) * units] });
  // The figure's origin is on the ground between the wheels. `height` is 210 × 2.5 = 525 for all
  // cars. `foot` comes from the outer edge of the back wheel with a quarter more: for bibi (128 +
  // 34) × 1.25 × 2.5 = 506.25.
  const notes = { feet: [0, 0], height: 210 * units, foot: (Math.abs(wheels[0][0]) + wheels[0][2]) * 1.25 * units };
  return { ...figure({ side: parts }, notes), isLoose: top?.loose };
}

/** For banners and pages; `size: 1` is its size beside a Zumi of 482. */
export function carStill(x, ground, name, { size = 1, pose = {}, ...look } = {}) {
  const scale = (482 / 1100) * size;
  const { wheels } = cast[name];
  // The shadow follows the distance between the axles: for bibi 262 × 0.62 × 1.095, about 178 at
  // size 1.
  const wide = (wheels[1][0] - wheels[0][0]) * 0.62 * naturalSize * size;
  // The parts have the ground at y = 0, so `ground` is where the wheels touch. `look` is spread
  // last and may replace even `at`.
  return group([contactShadow(0, 0, wide, 13 * size), group(still(partsOf(name), pose), { scale })], { at: [x, ground], ...look });
}

/** One as a toy: around the middle of its body, on wheels at y = 100, with closed windows and nothing on its roof. */
export function toy(name) {
  // The scale and the shift undo what `add` in `partsOf` has done, so that the toy is back in the
  // units of `cast`: y = 100 went to 0 and returns to 100. The extra pane comes first and lies
  // behind the car, where it fills the hole of the driver's window.
  const parts = partsOf(name).filter((part) => part.name !== "top");
  return [pane(cast[name].window), group(still(parts), { at: [0, 100], scale: 1 / units })];
}

/** A single part, around [0, 0] and as large as on the car: door, mirror, headlight, bumper, wheel-back or wheel-front. */
export function partStill(name, part, { isDented = false } = {}) {
  const car = cast[name];
  // The part has to exist on this car. Nokhodi has no tail light, and taking one from it throws
  // here.
  const [x, y] = placeOf(car, part);
  const found = partsOf(name).find((known) => known.name === part);
  // The drawing still has its place on the car, so it is moved back by the part's middle. The 100
  // is there because the drawing has its ground at 0, while `placeOf` counts from the middle of
  // the body.
  const still = group(found.drawing, { at: [-x * naturalSize, (100 - y) * naturalSize], scale: 482 / 1100 });
  if (!isDented) return still;
  // Everything but the door gets its cracks from the table below and hangs 7 degrees askew. The
  // wheels have no entry there.
  if (part !== "door") return group([still, group(cracks[part], { scale: naturalSize })], { turn: 7 });
  const { edge } = tones(car.color);
  // Two bumps, each given by its distance from the door's middle and its half width.
  const bumps = [[-10, 22, 17], [16, 40, 12]].map(([right, down, wide]) => [
    ellipse(x + right, y + down, wide, wide * 0.7, { fill: edge, opacity: 0.5, blur: 4 }),
    line(path`M${x + right - wide} ${y + down}l${wide * 0.7} ${-wide * 0.5}l${wide * 0.5} ${wide * 0.7}l${wide * 0.8} ${-wide * 0.5}`, 3, { color: edge, opacity: 0.85 }),
  ]);
  // The bumps are in the units of `cast`, where y isn't shifted to the ground, so they are moved
  // by -y and not by 100 - y as the door is. The door's outline keeps them from running over its
  // edge.
  return [still, group(group(bumps, { clip: doorOutline(car) }), { at: [-x * naturalSize, -y * naturalSize], scale: naturalSize })];
}

/**
 * Each is drawn around the middle of its part in the units of `cast`, and `partStill` scales it to
 * fit.
 */
const cracks = {
  headlight: [line("M-9 -9L-1 -2L-5 5L3 13M-1 -2L8 -5", 2.4, { color: ink }), circle(8, 8, 3, { fill: ink, opacity: 0.5 })],
  mirror: line("M0 -15L5 -8L1 -3L7 3M5 -8L11 -10", 2.2, { color: ink }),
  "tail-light": [line("M-2 -11L3 -3L-3 2L2 10", 2.2, { color: ink })],
  bumper: [line("M-14 -7L-8 0L-13 7M2 -8L-1 -1L5 7", 2.6, { color: chrome.edge }), ellipse(-4, 2, 6, 4, { fill: chrome.edge, opacity: 0.5 })],
};

/** The middle of a part that workshops take off. */
function placeOf(car, part) {
  // The entries for the wheels and the lamp are the lists from `cast` themselves. Wheels have
  // radius and hub as well, so callers take only the first two values. What isn't listed, or what
  // the car lacks, comes back undefined.
  return {
    door: [average(car.door, 0), average(car.door, 1)],
    mirror: mirrorAt(car),
    headlight: car.lamp,
    bumper: [car.lamp[0], 58],
    "tail-light": car.tail,
    "wheel-back": car.wheels[0],
    "wheel-front": car.wheels[1],
  }[part];
}

/**
 * Used for the dark opening in the body, for the door itself and for the bumps on it, so the three
 * always fit. The radii go by the order of the corners, starting at the upper left.
 */
function doorOutline({ door }) {
  return roundedPolygon(door, [16, 20, 12, 10, 12, 12]);
}

/** What cars have inside and workshops put in. */
export const inside = {
  "steering-wheel": [
    line("M-46 0a46 46 0 1 0 92 0a46 46 0 1 0 -92 0", 15, { color: rubber.base, light: 4 }),
    line("M-42 6H42M0 6V42", 11, { color: rubber.light, light: 3 }),
    circle(0, 6, 15, { color: red, light: 4 }),
  ],
  horn: [
    shape("M-14 -16C16 -20 34 -34 52 -46V46C34 34 16 20 -14 16Z", { color: saffron, light: 6 }),
    ellipse(52, 0, 12, 46, { color: fourTones("#FFE9A6", "#F0A93A", "#C97B2A", "#8A5524"), light: 4 }),
    ellipse(-38, 0, 26, 30, { color: rubber, light: 6 }),
  ],
};

/** Mud that covers it all but the face, to be washed off; it lies around the middle of the body. In `color` it is other dirt. */
export function mudOn(name, { color, size = 1 } = {}) {
  // Without `color` undefined is passed on, and `mud` then takes its own brown.
  return group(mud(name, true, color), { scale: naturalSize * size });
}

/**
 * The mean of the corners, not of the area: more corners on one side draw it there. Limoo's door
 * gets 372 / 6 = 62 for x and -50 / 6, about -8.3, for y.
 */
function average(corners, i) {
  return corners.reduce((sum, corner) => sum + corner[i], 0) / corners.length;
}

// Whatever is painted on it ends at its edge.
function paintedBody({ outline, color, paint, behind }) {
  // The gloss lies along a roof at about y = -96. Cars with something `behind` them, pahlavoon and
  // nokhodi, have no roof of that kind in their outline and go without.
  return [
    group([shape(outline, { color }), group(paint, { clip: outline })], {
      light: { depth: 13, rim: 0.75, shade: 0.32, tint: tones(color).edge },
    }),
    !behind && group(ellipse(-20, -96, 90, 9, { fill: "#FFFFFF", opacity: 0.4, blur: 6 }), { clip: outline }),
  ];
}

function pane(corners, hasCurtains, isOpen) {
  // The first corner has to be the upper left one: gleam and curtains are measured from it. The
  // curtains are made for bibi's windows, which are 56 wide, and reach 2 to 4 beyond them, where
  // the clip cuts them.
  const outline = roundedPolygon(corners, 12);
  const [x, y] = corners[0];
  const gleam = path`M${x + 8} ${y + 66}L${x + 34} ${y - 4}H${x + 52}L${x + 26} ${y + 66}Z`;
  const curtain = "#FFF5E2";
  // Open means nearly clear, with a thin frame, so that the driver behind it shows; otherwise the
  // glass is painted and hides what is behind.
  return [
    shape(outline, isOpen ? { fill: "#CDF1FF", opacity: 0.14 } : { color: glass, light: -5 }),
    hasCurtains && group([
      shape(path`M${x} ${y}H${x + 22}Q${x + 20} ${y + 40} ${x - 2} ${y + 62}Z`, { fill: curtain }),
      shape(path`M${x + 58} ${y}H${x + 34}Q${x + 36} ${y + 40} ${x + 60} ${y + 62}Z`, { fill: curtain }),
      [x + 4, x + 18, x + 38, x + 52].map((at) => circle(at, y + 12, 3, { fill: "#F0444B", opacity: 0.7 })),
    ], { clip: outline }),
    group(shape(gleam, { fill: "#FFFFFF", opacity: isOpen ? 0.2 : 0.5 }), { clip: outline }),
    isOpen && line(outline, 3.5, { color: "#4B3A6B", opacity: 0.35 }),
  ];
}

// It turns: light and shade are the same on all sides, and one sees the spokes go round.
function wheel(radius, hub) {
  const disc = radius * 0.6;
  const { light, base, deep } = tones(hub);
  // Only nokhodi's back wheel, with a radius of 68, is larger than 50. It gets 8 bolts and 24
  // treads, the others 5 and 15.
  const count = radius > 50 ? 8 : 5;
  // `share` is a part of the full turn: 0 is to the right, and 0.25 is straight down, because y
  // grows downwards.
  const around = (share, distance) => [Math.cos(share * 2 * Math.PI) * distance, Math.sin(share * 2 * Math.PI) * distance];
  return [
    circle(0, 0, radius, { fill: roundGradient([[0, rubber.deep], [0.8, rubber.base], [0.93, rubber.light], [1, rubber.edge]]) }),
    Array.from({ length: count * 3 }, (_, i) => {
      // The treads stay inside the tyre, between 0.88 and 0.99 of its radius, so the wheel keeps a
      // round edge and its size.
      const [from, to] = [around(i / count / 3, radius * 0.88), around(i / count / 3, radius * 0.99)];
      return line(path`M${from}L${to}`, radius * 0.07, { color: rubber.edge, opacity: 0.6 });
    }),
    circle(0, 0, disc, { fill: roundGradient([[0, chrome.light], [0.75, chrome.base], [1, chrome.edge]]) }),
    Array.from({ length: count }, (_, i) => circle(...around(i / count, disc * 0.68), disc * 0.17, { fill: rubber.deep, opacity: 0.55 })),
    circle(0, 0, disc * 0.42, { fill: roundGradient([[0, light], [0.7, base], [1, deep]]) }),
    circle(...around(0.07, disc * 0.22), disc * 0.1, { fill: "#FFFFFF", opacity: 0.7 }),
  ];
}

function handle(door) {
  const left = Math.min(...door.map(([x]) => x));
  return box(left + 7, -4, 18, 6, { corner: 3, color: chrome, light: 1.5 });
}

function lamp(x, y) {
  return [
    ellipse(x, y, 13, 17, { color: chrome, light: 2 }),
    ellipse(x + 1, y, 10, 14, { color: fourTones("#FFFFF0", "#FFF3B0", "#FFD95A", "#E39A2E"), light: 2 }),
  ];
}

function bumper(x, y) {
  // Measured from the lamp's middle, from 26 behind it to 16 before it. Limoo's goes from 164 to
  // 206 and so sticks out 2 beyond the body.
  return box(x - 26, y - 8, 42, 17, { corner: 8, color: chrome, light: 3 });
}

function mirrorAt({ window }) {
  // The third corner of a window has to be the lower right one, so windows are listed clockwise
  // from the upper left. Limoo's [122, -14] gives [128, -20].
  const [right, bottom] = window[2];
  return [right + 6, bottom - 6];
}

function mirror(x, y, color) {
  return [line(path`M${x - 8} ${y + 6}L${x} ${y}`, 5, { color: chrome.edge }), ellipse(x + 5, y - 7, 9, 13, { color, light: 3 })];
}

function stripe(y, height, fill) {
  // Longer than any car, so it has to go into `paint`, where the outline cuts it.
  return box(-230, y, 460, height, { fill });
}

function checks(y) {
  const size = 12;
  // 36 columns of 12 go from -210 to 222, past both ends of limoo. In each column one of two rows
  // is dark: the lower one in the first, the upper one in the second, and so on.
  return Array.from({ length: 36 }, (_, i) =>
    [0, 1].filter((row) => (i + row) % 2).map((row) => box(i * size - 210, y + row * size, size, size, { fill: ink })),
  );
}

function hazelnut() {
  // The stalk starts 8 below the hinge. Since the part is moved behind the body, the roof hides
  // that end, also while the nut swings.
  const nut = fourTones("#E9B67C", "#C98645", "#A0602E", "#6E3F22");
  return [
    line("M0 8L-6 -40", 4, { color: chrome.edge }),
    circle(-7, -50, 13, { color: nut, light: 4 }),
    shape("M-20 -52C-20 -68 6 -68 6 -52Q-7 -58 -20 -52Z", { color: tones("#8BBF5A"), light: 2 }),
  ];
}

function taxiSign() {
  // The box ends 6 below its origin. At y = -104 on limoo that is -98, exactly the height of the
  // roof.
  return [
    box(-34, -24, 68, 30, { corner: 9, color: cream, light: 4 }),
    text("تاکسی", 0, -2, 20, { color: ink }),
  ];
}

function pipe() {
  return [
    box(-8, -58, 16, 64, { corner: 7, color: chrome, light: 3 }),
    box(-11, -64, 22, 10, { corner: 5, color: saffron, light: 2 }),
  ];
}

function melons() {
  const dark = tones("#3F9A52");
  // The lower row comes first, so the upper melons lie over it. The rack is drawn after them and
  // holds them in.
  const places = [[-176, -28], [-128, -34], [-78, -30], [-28, -36], [12, -28], [-152, -62], [-102, -66], [-52, -64], [-6, -66]];
  return places.map(([x, y]) =>
    group([
      circle(0, 0, 28, { color: dark, light: 6 }),
      line("M-12 -22Q-20 0 -12 22M0 -26V26M12 -22Q20 0 12 22", 4, { color: "#2B6E47", opacity: 0.6 }),
    ], { at: [x, y] }),
  );
}

function rack() {
  return [
    [-204, -126, -48, 14].map((x) => box(x, -96, 16, 110, { corner: 6, color: wood, light: 3 })),
    box(-206, -96, 238, 18, { corner: 7, color: wood, light: 4 }),
    box(-206, -44, 238, 14, { corner: 6, color: wood, light: 3 }),
  ];
}

function awning(x, y, width) {
  // Eight strips, beginning with a turquoise one. Each hem hangs down to 33 in its middle, because
  // the curve only goes halfway to its control point at 40.
  const strip = width / 8;
  return Array.from({ length: 8 }, (_, i) =>
    shape(`M0 0H${strip}V26Q${strip / 2} 40 0 26Z`, {
      fill: gradient(i % 2 ? ["#FFFFFF", "#FFF0DC"] : [turquoise.light, turquoise.base]),
      at: [x + i * strip, y],
    }),
  );
}

// Splashed from below; thick mud goes up to the roof.
function mud(name, isThick = false, brown = fourTones("#B98A5E", "#94673F", "#74492C", "#55331F")) {
  const { outline, face: [x, y, size] } = cast[name];
  // An oval around the face, 60 wide to each side and 30 high each way before scaling. It is a
  // hole in all the mud, so the eyes and mouth stay free.
  const clear = path`M${x - 60 * size} ${y}a${60 * size} ${30 * size} 0 1 0 ${120 * size} 0a${60 * size} ${30 * size} 0 1 0 ${-120 * size} 0`;
  // The places look random but follow from `i` alone, so the picture is the same each time it is
  // drawn. Splash 1 of the thin mud is at 137 - 210 = -73 and 15 above the lowest line, with a
  // radius of 13 + 9 - 0.9 = 21.1. Thin mud stays below y = -8, apart from the splashes' own size;
  // thick mud rises to about -103.
  const splash = (i) => {
    const [left, up] = [((i * 137) % 420) - 210, ((i * 89) % (isThick ? 170 : 74))];
    const radius = 13 + ((i * 53) % 22) + (isThick ? 8 : 0) - up * 0.06;
    return ellipse(left, 66 - up, radius * 1.25, radius, { fill: brown.base });
  };
  const drops = Array.from({ length: 14 }, (_, i) => circle(((i * 173) % 400) - 200, ((i * 67) % 130) - 80, 3 + (i % 4) * 1.6, { fill: brown.base }));
  const spots = Array.from({ length: 22 }, (_, i) => ellipse(((i * 229) % 400) - 200, 62 - ((i * 31) % (isThick ? 150 : 40)), 5 + (i % 3) * 3, 4 + (i % 3) * 2, { fill: brown.deep, opacity: 0.6 }));
  // One light for the whole group makes the splashes run together into one layer, and the outline
  // keeps it on the body.
  return group(
    group([Array.from({ length: isThick ? 46 : 26 }, (_, i) => splash(i)), drops, spots], { light: { depth: 5, shade: 0.35, rim: 0.4, tint: brown.edge } }),
    { clip: outline, hole: clear },
  );
}

function dents(name) {
  const { outline, color, face: [x], lamp: [right] } = cast[name];
  const { edge, light } = tones(color);
  // From the back to the front: a blurred hollow, a jagged crease, and a light line along the
  // lower rim that makes it look pressed in.
  const dent = (at, y, wide) => [
    ellipse(at, y, wide, wide * 0.62, { fill: edge, opacity: 0.42, blur: 4 }),
    line(path`M${at - wide * 0.7} ${y - 2}l${wide * 0.5} ${wide * 0.3}l${wide * 0.3} ${-wide * 0.4}l${wide * 0.5} ${wide * 0.34}`, 3, { color: edge, opacity: 0.8 }),
    line(path`M${at - wide * 0.6} ${y + wide * 0.5}q${wide * 0.6} ${wide * 0.2} ${wide * 1.2} 0`, 3, { color: light, opacity: 0.7 }),
  ];
  // The plaster sits 76 to the left of the face, for bibi at -98, and would change to the right
  // side if that went beyond -150.
  const plaster = group([
    box(-19, -7, 38, 14, { corner: 7, color: tones("#F3C9A0"), light: 2 }),
    box(-7, -7, 14, 14, { fill: "#FBE3C8" }),
  ], { at: [x - 76 < -150 ? x + 78 : x - 76, 6], turn: -24 });
  // Two of the dents go by the lamp and so stay near the front of any car: for limoo at 146 and
  // 120. The plaster is outside the clipped group, so the outline doesn't cut it.
  return [
    group([dent(right - 44, 20, 22), dent(-150, 16, 20), dent(right - 70, -60, 16), line(path`M${x - 70} 54l60 -10M${x - 62} 62l40 -7`, 2.6, { color: light })], { clip: outline }),
    plaster,
  ];
}

