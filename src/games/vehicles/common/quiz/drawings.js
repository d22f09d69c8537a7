// What the quizzes of the races are made of.
//
//   answer answer-right answer-wrong 232 × 232   a round float: neutral, right, wrong
//   dot                               28 × 28    as many as the number says
//   star                             140 × 140   to be counted
import { circle, colors, fourTones, glow, group, shape, sprite, starOutline } from "#art";

const gold = fourTones("#FFF6C4", "#FFD04A", "#F7A02A", "#C26A1C");

export default {
  answer: sprite(232, 232, float(colors.cream)),
  "answer-right": sprite(232, 232, float(colors.green)),
  "answer-wrong": sprite(232, 232, float(colors.blue)),
  dot: sprite(28, 28, circle(0, 0, 11, { color: colors.violet, light: 3 })),
  star: sprite(140, 140, [glow(0, 0, 68, { color: "#FFE28A", strength: 0.5 }), shape(starOutline(0, 2, 62), { color: gold, light: 7, shadow: 4 })]),
};

function float(color) {
  return group([
    circle(0, 5, 98, { fill: color.edge, shadow: 4 }),
    circle(0, -5, 98, { color, light: 9 }),
    circle(0, -5, 82, { fill: color === colors.cream ? "#FFFDF6" : color.light, opacity: 0.75 }),
  ]);
}
