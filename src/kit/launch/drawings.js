// The panel that waits for a game. Everything is white and lets the panel's
// colour through.
//
//   ground     1920 × 420   at the foot of the view; Zumi stands 170 above it
//   missing     420 × 300   the box that did not arrive
import {
  contactShadow,
  gradient,
  group,
  hillOutline,
  icon,
  shape,
  sprite,
} from "#art";

const still = { bleeds: true };

export default {
  ground: sprite(1920, 420, ground(), still),
  missing: sprite(420, 300, [
    contactShadow(6, 118, 150, 16),
    icon("package", 0, 20, 220),
    icon("magnifying-glass-tilted-left", 118, 58, 120, { turn: 8 }),
  ]),
};

function ground() {
  const hill = (heights, opacity) =>
    shape(hillOutline(heights, 240, -1200, 1200), {
      fill: gradient(["#FFFFFF", "#FFFFFF"]),
      opacity,
    });
  return group([
    hill([-60, -150, -120, -40, -90, -170, -110], 0.14),
    hill([30, -20, 20, 50, 10, -10, 30], 0.2),
  ]);
}
