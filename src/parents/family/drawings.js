// Boy or girl, and what a child shall learn.
import { circle, contactShadow, gradient, group, mascotHead, prop, sprite } from "#art";
import { basket, envelope, lines } from "../../first_visit/balloon.js";
import { childFace } from "../../ui/grown_ups/child.js";

/**
 * boy and girl come from the same childFace and differ only in its argument, while balloon is put
 * together from the first visit's parts, so a change in either module shows here too. envelope and
 * basket are called; lines goes in as a value.
 */
export default {
  boy: sprite(200, 200, childFace("boy")),
  girl: sprite(200, 200, childFace("girl")),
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
