// Zumi sleeps under the moon.
import { contactShadow, glow, icon, mascot, sprite, star } from "#art";

export default {
  zumi: sprite(900, 620, [
    glow(190, -130, 176, { color: "#FFE9A8", strength: 0.5 }),
    icon("crescent-moon", 190, -130, 160),
    [[-320, -220, 14], [-180, -120, 9], [-40, -250, 11], [360, -40, 10], [-380, -40, 8]].map(([x, y, r]) => star(x, y, r)),
    contactShadow(-40, 282, 130, 14),
    mascot(-40, 290, 420, { pose: "sleeping" }),
  ], { bleeds: true }),
};
