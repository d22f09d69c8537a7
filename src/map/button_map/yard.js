// Ground of the town as a bird sees it: lawns between streets. Shared by the maps with buttons.
import {
  awning,
  block,
  box,
  bush,
  contactShadow,
  crossing,
  cypress,
  daisy,
  door,
  gradient,
  grass,
  groundShadow,
  group,
  icon,
  lawn,
  leaves,
  measure,
  onGround,
  onScreen,
  onWall,
  roadDashes,
  sprite,
  streetLamp,
  town,
  tree,
  windowPane,
} from "#art";

export const street = 620;

/** The middle of a lawn: so many steps to the right and down, each half as wide as a lawn. */
export const lawnAt = (right, down) => [((right + down) / 2) * street, ((down - right) / 2) * street];

/**
 * lawns: [right, down] of each. things: [x, y, drawing] in the town's own measure.
 * middle: where the lawn [0, 0] lies in the picture.
 */
export function groundOf({ size: [width, height], middle, lawns, things, paths = [], asphalt = ["#D8CBE6", "#C3B4D8", "#AFA0C8"] }) {
  const places = lawns.map(([right, down]) => lawnAt(right, down));
  const half = street / 2;
  const dashes = places.flatMap(([x, y]) => [roadDashes(x, y + half), roadDashes(x + half, y, { turn: 90 })]);
  const flowers = ([x, y]) =>
    Array.from({ length: 14 }, (_, i) => {
      const angle = i * 2.4 + x + y;
      const place = onScreen(x + 208 * Math.cos(angle), y + 208 * Math.sin(angle));
      return i % 3 ? grass(...place, 0.44) : daisy(...place, 7, { color: ["#FFFFFF", "#FFC7D6", "#FFE27A"][(i / 3) % 3] });
    });
  return [
    box(0, 0, width, height, { fill: gradient(asphalt, [0.1, 0], [0.7, 1]) }),
    group(
      [
        onGround([dashes, crossing(half - 92, half), crossing(92 - half, half), crossing(-half, 92 - half, { turn: 90 })]),
        onGround(places.map(([x, y]) => lawn(x, y, street - 104))),
        places.map(flowers),
        onGround(paths.map(([x, y, wide, deep]) => box(x, y, wide, deep, { corner: 14, fill: "#FFEFD0" }))),
        town(things),
      ],
      { at: middle },
    ),
  ];
}

/** Green at the corners of a lawn, so that a house stands in a garden. */
export function garden([right, down], kind = 0) {
  const [x, y] = lawnAt(right, down);
  const [one, two] = [
    [tree(0, 0, 0.62, { color: leaves.fresh }), cypress(0, 0, 0.56)],
    [tree(0, 0, 0.58, { color: leaves.lime }), tree(0, 0, 0.5, { color: leaves.dark })],
    [cypress(0, 0, 0.6), tree(0, 0, 0.6, { color: leaves.dark })],
  ][kind % 3];
  return [
    [x - 200, y - 150, one],
    [x + 190, y - 196, two],
    [x + 204, y + 60, bush(0, 0, 0.6, { flowers: kind % 2 ? "#FFC7D6" : "#FFFFFF" })],
    [x - 190, y + 196, kind % 2 ? bush(0, 0, 0.54, { flowers: "#FFE27A" }) : streetLamp()],
  ];
}

/** A little house that says on its roof what is played in it. */
export function hut(color, name, { size = 142, trim = color } = {}) {
  const body = { width: 230, depth: 200, height: 104, corner: 16 };
  const front = [windowPane(20, 34, 54, 44), door(98, 26, 52, 78, { color: trim }), windowPane(168, 34, 44, 44, { bar: false })];
  return [
    groundShadow(body),
    block(body, { color, hollow: 12 }),
    onWall(front, body, "left"),
    onWall([26, 110].map((x) => windowPane(x, 34, 60, 44, { shaded: true })), body, "right"),
    awning(body, "left", { color: trim }),
    group([contactShadow(size * 0.06, 0, size * 0.42, size * 0.12), icon(name, 0, -size * 0.46, size)], { at: onScreen(0, 0, 104) }),
  ];
}

/** Bakes huts so that their foot is known, and writes their part of the scene. One without a scene only answers, with its sound. */
export function settle({ from, huts, file, tint = "#FFFFFF" }) {
  const round = (value) => String(Math.round(value * 1000) / 1000);
  const pictures = {};
  const lines = huts.map(({ name, lawn, drawing, scene, needs = "", sound }) => {
    const [left, top, right, bottom] = measure(drawing).map(Math.round);
    const half = Math.max(-left, right) + 22;
    const [up, down] = [12 - top, bottom + 22];
    pictures[name] = sprite(half * 2, up + down, group(drawing, { at: [0, (up - down) / 2] }));
    const [x, y] = onScreen(...lawnAt(...lawn));
    const where = `name="${name}" from="${from}" at="${round(x / 108)} ${round(-y / 108)}" pivot="0.5 ${round(down / (up + down))}" order="${6 + lawn[1] * 3}"`;
    return scene
      ? `    <Use template="MapPlace" ${where} scene="${scene}" needs="${needs}" size="1.25" tint="${tint}" />`
      : `    <Use template="MapSight" ${where} sound="${sound}" />`;
  });
  const part = `<!-- Written by drawings.js: change it there. -->
<Part>
  <Object name="Places">
    <HopsInTurn />
${lines.join("\n")}
  </Object>
</Part>
`;
  return { pictures, texts: { [file]: part } };
}
