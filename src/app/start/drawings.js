// Who is there? The people on the cards of the family entry.
//
//   children parents   420 × 380
import { circle, circleOutline, colors, group, icon, sprite } from "#art";

const { saffron, turquoise } = colors;

export default {
  children: people(["girl-light", "boy-light"], saffron, 232, 44),
  parents: people(["woman-light", "man-light"], turquoise, 238, 40),
};

// They look in from below, as through a porthole.
function people([left, right], color, size, low) {
  const faces = [icon(right, 84, low - 14, size), icon(left, -74, low, size)];
  return sprite(420, 380, [
    circle(0, 0, 176, { color, light: -10 }),
    group(faces, { clip: circleOutline(0, 0, 176) }),
  ]);
}
