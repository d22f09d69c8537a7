// Boy or girl, and what a child shall learn.
import { circle, circleOutline, contactShadow, gradient, group, mascotHead, portrait, prop, sprite } from "#art";
import { basket, envelope, lines } from "../../first_visit/balloon.js";

export default {
  boy: child("boy", ["#D8F3F2", "#A3DEDB"]),
  girl: child("girl", ["#FFEFCB", "#FFD596"]),
  // While the family has chosen neither
  nobody: sprite(200, 200, [circle(0, 0, 96, { fill: gradient(["#FFE7B5", "#FFC978"]) }), mascotHead(0, 22, 118)], { bleeds: true }),
  balloon: sprite(320, 540, [contactShadow(0, 258, 84, 9), group([envelope(), lines, basket()])], { bleeds: true }),
  math: prop("abacus", 150),
  thinking: prop("puzzle-piece", 150),
  reading: prop("open-book", 150),
  art: prop("artist-palette", 150),
  science: prop("telescope", 150),
  life: prop("backpack", 150),
};

function child(who, ground) {
  const face = [circle(0, 0, 98, { fill: gradient(ground) }), portrait(0, 196, who, { size: 0.9, feeling: "glad", shadow: false })];
  return sprite(200, 200, group(face, { clip: circleOutline(0, 0, 96) }));
}
