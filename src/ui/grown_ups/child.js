// A girl or a boy in a round window of radius 96.
import { circle, circleOutline, gradient, group, portrait } from "#art";

const grounds = { boy: ["#D8F3F2", "#A3DEDB"], girl: ["#FFEFCB", "#FFD596"] };

export const childFace = (who) => group(
  [circle(0, 0, 98, { fill: gradient(grounds[who]) }), portrait(0, 196, who, { size: 0.9, feeling: "glad", shadow: false })],
  { clip: circleOutline(0, 0, 96) },
);
