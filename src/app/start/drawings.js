// Who is there? The people on the cards of the family entry.
//
//   children parents   420 × 380
import { circle, colors, contactShadow, icon, sprite } from "#art";

const { saffron, turquoise } = colors;

export default {
  children: people(["girl-medium", "boy-medium"], saffron, 178),
  parents: people(["woman-medium", "man-medium"], turquoise, 196),
};

function people([left, right], color, size) {
  return sprite(420, 380, [
    circle(0, 0, 172, { color, light: -10 }),
    contactShadow(4, 116, 130, 12),
    icon(right, 78, 18, size),
    icon(left, -72, 30, size),
  ]);
}
