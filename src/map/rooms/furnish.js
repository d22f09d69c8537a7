// Furniture of the town's rooms: bakes each piece in its looks and as a shade, and writes the part of the scene that
// follows from their sizes. Pieces on the floor and on the carpet are drawn with their foot at [0, 0], those on the wall
// around it.
import { box, circle, gradient, group, measure, shape, sprite } from "#art";

const unit = 108;
const soft = 16;
const round = (value) => String(Math.round(value * 1000) / 1000);
const orders = { Wall: 4, Floor: 10, HybridCustom: 20 };

/**
 * room: the folder's name. first: the number of its first piece; numbers stay for ever, they are stored.
 * pieces: { name: [lane, drawing, drawing…] }
 * shade: how a piece shows that is still to be won; it has to stand out from the wall.
 * free: how far the child may put a piece aside, per lane, as [x, y] in units.
 */
export function furnish({ room, first, pieces, lanes, free, shade = { silhouette: "#FFFFFF", opacity: 0.44 } }) {
  const pictures = {};
  const names = Object.keys(pieces);
  const uses = names.map((name, i) => {
    const [lane, ...looks] = pieces[name];
    const boxes = looks.map(measure);
    const [left, top, right, bottom] = [0, 1, 2, 3].map((side) => (side < 2 ? Math.min : Math.max)(...boxes.map((box) => box[side])));
    const half = Math.ceil(Math.max(-left, right)) + soft;
    const [up, down] = [Math.ceil(-top) + soft, Math.ceil(bottom) + soft];
    const framed = (drawing) => sprite(half * 2, up + down, group(drawing, { at: [0, (up - down) / 2] }));
    looks.forEach((look, number) => (pictures[`${name}-${number + 1}`] = framed(look)));
    pictures[`${name}-shade`] = framed(group(looks[0], shade));
    const [x, y] = free[lane];
    const values = {
      name,
      room,
      id: first + i,
      lane,
      looks: looks.map((_, number) => `${room}/${name}-${number + 1}`).join(" "),
      pivot: `0.5 ${round(down / (up + down))}`,
      width: round((right - left) / unit),
      height: round((bottom - top) / unit),
      middle: round(-(top + bottom) / 2 / unit),
      order: orders[lane],
      aside: `${x} ${y}`,
      back: `${-x} ${-y}`,
    };
    return `  <Use template="Furniture" ${Object.entries(values).map(([key, value]) => `${key}="${value}"`).join(" ")} />`;
  });
  const mappings = names.map((name, i) => `        <EnvironmentObjectMapping rewardId="${first + i}" environmentObject="${name}" />`);
  const ends = Object.entries(lanes).flatMap(([lane, [from, to, height]]) => [`  <Object name="${lane}From" at="${from} ${height}" />`, `  <Object name="${lane}To" at="${to} ${height}" />`]);
  const part = `<!-- Written by drawings.js: change it there. -->
<Part>
${ends.join("\n")}
${uses.join("\n")}
  <Object name="Lanes">
    <EnvironmentSwapManager interactables="${names.join(" ")}" floorPadding="0.3" wallPadding="0.7" hybridCustomPadding="0.8"
                            floorStartPoint="FloorFrom" floorEndPoint="FloorTo" wallStartPoint="WallFrom" wallEndPoint="WallTo"
                            hybridCustomStartPoint="HybridCustomFrom" hybridCustomEndPoint="HybridCustomTo"
                            Btn="Back" hide="118 200" Show="118 -112" />
    <EnvironmentInteractionInputManager />
  </Object>
  <Object name="Gifts">
    <RewardPanelManager slot="Slot" panel="GiftPanel" panelCanvasGroup="GiftPanel" boxAnimator="GiftBox" SFXunluck="effects/magic" Volume="0.8" starRewardPrefab="GiftStar"
                        allRewardPrefabs="${names.map((name) => `Gift.${name}`).join(" ")}">
      <environmentObjects>
${mappings.join("\n")}
      </environmentObjects>
    </RewardPanelManager>
  </Object>
</Part>
`;
  return { pictures, part };
}

/** A gift box in three parts: what lies in it shows between its back and its front. */
export function giftBox(color, ribbon) {
  const dots = [[-130, 10], [-96, 110], [-120, 190], [126, 30], [98, 128], [138, 200]].map(([x, y]) => circle(x, y, 13, { fill: color.light, opacity: 0.75 }));
  const bow = (side) => shape(`M0 -4C${side * 30} -74 ${side * 120} -96 ${side * 126} -52C${side * 130} -16 ${side * 50} 2 0 -4Z`, { color: ribbon, light: 9 });
  return {
    "box-back": sprite(480, 480, [box(-180, -56, 360, 270, { corner: 26, fill: gradient([color.edge, color.deep]) })]),
    "box-front": sprite(480, 480, [box(-180, -40, 360, 256, { corner: 30, color, light: 16 }), dots, box(-32, -40, 64, 256, { color: ribbon, light: 6 })]),
    "box-lid": sprite(480, 480, [
      box(-204, -104, 408, 84, { corner: 28, color, light: 12, shadow: 10 }),
      box(-34, -104, 68, 84, { corner: 6, color: ribbon, light: 6 }),
      group([bow(-1), bow(1), circle(0, -12, 24, { color: ribbon, light: 7 })], { at: [0, -100] }),
    ]),
  };
}
