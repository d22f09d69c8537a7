// The name of the house, with Zumi looking over it.
//
//   logo   760 × 760   the board itself is 660 × 230
import {
  colors,
  gradient,
  group,
  mascotHead,
  slabEdge,
  slabFace,
  sprite,
  star,
  text,
  wideShine,
} from "#art";

export default { logo: sprite(760, 760, group(logo(), { at: [0, 50] })) };

function logo() {
  const board = { color: colors.turquoise, corner: 96, thickness: 24 };
  return [
    mascotHead(0, -52, 300, { face: "happy" }),
    group(
      [
        slabEdge(660, 230, { ...board, shadow: 14 }),
        slabFace(660, 230, board),
        wideShine(660, 230),
        letters(),
      ],
      { at: [0, 160] },
    ),
    star(-306, 66, 52, { turn: -14 }),
    star(300, 258, 34, { turn: 12 }),
  ];
}

function letters() {
  const name = (color, y) => text("ولوندرا", 0, 42 + y, 176, { color });
  return [
    group(name(colors.turquoise.edge, 9), { opacity: 0.75 }),
    group(name(gradient(["#FFFFFF", "#FFF3D6"]), 0), {
      color: colors.cream,
      light: { depth: 4, shade: 0.3 },
    }),
  ];
}
