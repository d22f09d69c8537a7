// Who is there? The people on the cards of the family entry.
//
//   children parents   420 × 380
import { circle, circleOutline, colors, group, icon, sprite } from "#art";

const { saffron, turquoise, red, blue, green, violet } = colors;

export default {
  children: people(["girl-light", "boy-light"], saffron, 208, [blue, red]),
  parents: people(["woman-light", "man-light"], turquoise, 212, [violet, green]),
};

// Two who stand close together, seen as through a porthole.
function people([left, right], color, size, [rightShirt, leftShirt]) {
  const figures = [
    circle(84, 152, 88, { color: rightShirt }),
    icon(right, 82, -12, size),
    circle(-72, 166, 92, { color: leftShirt }),
    icon(left, -72, 4, size),
  ];
  return sprite(420, 380, [
    circle(0, 0, 176, { color, light: -10 }),
    group(figures, { clip: circleOutline(0, 0, 176) }),
  ]);
}
