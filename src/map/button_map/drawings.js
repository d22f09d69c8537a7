// The town from a balloon, on a golden morning: one lawn for each house, and the houses are buttons. They are the town's own
// pictures. The middle of lawn [0, 0] is the middle of the scene.
import { backdrop, box, circle, cloud, colors, contactShadow, ellipse, fourTones, glow, gradient, group, line, mascot, mascotHead, onScreen, shape, sprite, starOutline } from "#art";
import "../town/drawings.js";
import { standing } from "../town/scene.js";
import { garden, groundOf, lawnAt } from "./yard.js";

const size = [3600, 1300];
const middle = [1800, 690];
const houses = [
  ["FireStation", [-3, -1], "PhoneGame"],
  ["School", [-1, -1], "MenuMiniGames", "ShapesGame"],
  ["Hospital", [1, -1], "firstAidGame"],
  ["Cinema", [3, -1], "cinama"],
  ["Police", [-2, 0], "MapPolice"],
  ["Home", [0, 0], "Home"],
  ["IceCream", [2, 0], "IceCreamMap", "FreezerGame"],
  ["Garage", [-3, 1], "mapGarage"],
  ["Library", [-1, 1], "HomeLibrery 1"],
  ["Farm", [1, 1], "BasketGame"],
  ["Mosque", [3, 1], "mapGame"],
];
const rest = [[-2, -2], [0, -2], [2, -2], [-2, 2], [0, 2], [2, 2], [-4, 0], [4, 0], [-4, -2], [4, -2], [-4, 2], [4, 2]];

const red = colors.red;
const honey = fourTones("#FFE9A6", "#FFC652", "#E8963A", "#A55F2A");
const wicker = fourTones("#F3C78C", "#CF9355", "#9C6238", "#67392B");

export const texts = { "ButtonMapPlaces.xml": places() };
export default {
  ground: backdrop(
    [
      groundOf({
        size,
        middle,
        lawns: [...houses.map(([, lawn]) => lawn), ...rest],
        things: [...houses, ...rest.map((lawn) => ["", lawn])].flatMap(([, lawn], i) => garden(lawn, i)),
        paths: houses.map(([, lawn]) => [lawnAt(...lawn)[0] - 100, lawnAt(...lawn)[1] + 90, 70, 172]),
      }),
      glow(400, -100, 1900, { color: "#FFE9A0", strength: 0.42 }),
    ],
    { size, scale: 0.75 },
  ),
  balloon: sprite(340, 560, balloon(true)),
  moored: sprite(340, 620, [line("M0 250L0.5 300", 5, { color: "#8A5138" }), balloon(false)]),
  "seesaw-foot": sprite(140, 130, [contactShadow(0, 42, 46, 8), shape("M-40 40L-9 -30H9L40 40Z", { color: colors.blue, light: 7 })]),
  "seesaw-plank": sprite(310, 120, [box(-140, -9, 280, 20, { corner: 10, color: red, light: 5 }), [-112, 112].map((x) => [box(x - 4, -36, 8, 30, { corner: 4, color: honey }), circle(x, -36, 9, { color: honey, light: 3 })])]),
  "large-cloud": sprite(1600, 960, cloud(0, 190, 4.4), { scale: 0.5 }),
  shadow: sprite(420, 170, ellipse(0, 0, 170, 52, { fill: "#3B2A5E", opacity: 0.2, blur: 14 })),
  "card-1": card(["#8FD9F5", "#DFF7FF", "#FFF3C9"], { pose: "waving", face: "laughing" }, "#62BA49"),
  "card-2": card(["#2E2F82", "#6C5BC0", "#F0A8B8"], { outfit: "Sleep", face: "happy" }, "#4C3F8E"),
  "card-3": card(["#FFD0DC", "#FFEFD8", "#FFF9E2"], { outfit: "Chef", face: "laughing" }, "#F59CBC"),
};

function places() {
  const round = (value) => String(Math.round(value * 1000) / 1000);
  const lines = houses.map(([id, lawn, scene, otherwise = "ComingSoon"]) => {
    const [x, y] = onScreen(...lawnAt(...lawn));
    return `    <Use template="MapPlace" name="${id}" at="${round(x / 108)} ${round((-y - 16) / 108)}" pivot="0.5 ${round(standing[id])}" order="${6 + lawn[1] * 3}" scene="${scene}" otherwise="${otherwise}" />`;
  });
  // As garden() has set them up; they shine at night.
  const lamps = [...houses.map(([, lawn]) => lawn), ...rest]
    .filter((_, i) => i % 2 === 0)
    .map((lawn) => {
      const [right, down] = lawnAt(...lawn);
      const [x, y] = onScreen(right - 190, down + 196);
      return `    <Object name="lamp" at="${round(x / 108)} ${round(-y / 108)}" />`;
    });
  return `<!-- Written by drawings.js: change it there. -->
<Part>
  <Object name="Places">
    <HopsInTurn />
${lines.join("\n")}
  </Object>
  <Object name="Lamps">
${lamps.join("\n")}
  </Object>
</Part>
`;
}

/** In it Zumi looks down on his town; empty, it waits for him. */
function balloon(isFlying) {
  const skin = "M0 -250C-112 -250 -150 -170 -146 -96C-142 -30 -76 40 -40 92H40C76 40 142 -30 146 -96C150 -170 112 -250 0 -250Z";
  const stripe = (x, wide, color) => shape(`M0 -252C${x - wide} -250 ${(x - wide) * 1.3} -40 ${(x - wide) * 0.3} 94H${(x + wide) * 0.3}C${(x + wide) * 1.3} -40 ${x + wide} -250 0 -252Z`, { fill: color });
  return [
    shape(skin, { color: red, light: 18 }),
    group([stripe(-78, 18, "#FFF3D6"), stripe(0, 24, "#FFC83E"), stripe(78, 18, "#FFF3D6"), shape(starOutline(0, -110, 44), { color: honey, light: 6 })], { clip: skin }),
    line("M-38 90L-50 176M38 90L50 176", 5, { color: "#8A5138" }),
    isFlying && mascotHead(0, 152, 108, { face: "laughing" }),
    box(-64, 172, 128, 84, { corner: 22, color: wicker, light: 9 }),
    [196, 216, 236].map((y) => line(`M-58 ${y}q14 -7 29 0t29 0t29 0t29 0`, 4, { color: wicker.edge, opacity: 0.5 })),
    box(-70, 164, 140, 22, { corner: 10, color: wicker, light: 5 }),
  ];
}

/** A postcard that two balloons carry. */
function card(sky, look, ground) {
  const frame = [-330, -150, 660, 420];
  const float = (x, y, color) => [line(`M${x} ${y + 60}L${x * 0.86} -150`, 4, { color: "#A66A7E" }), ellipse(x, y, 58, 70, { color, light: 13 })];
  return sprite(760, 760, [
    float(-250, -290, colors.red),
    float(250, -290, colors.turquoise),
    box(...frame, { corner: 34, color: fourTones("#FFFFFF", "#FFF9EC", "#F3E0C4", "#C9A27C"), light: 9, shadow: 14 }),
    group([box(-300, -120, 600, 360, { fill: gradient(sky) }), cloud(-180, -40, 0.7), cloud(200, -70, 0.55), ellipse(0, 270, 460, 130, { fill: ground }), mascot(0, 226, 300, look)], { clip: "M-276 -120H276Q300 -120 300 -96V216Q300 240 276 240H-276Q-300 240 -300 216V-96Q-300 -120 -276 -120Z" }),
  ]);
}
