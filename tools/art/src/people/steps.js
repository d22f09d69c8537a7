// How people walk, run and sit, from the length of their legs.
const count = 8;
const degrees = Math.PI / 180;

const gaits = {
  walk: { ms: 860, swing: 25, bend: 52, arms: 24, elbow: -14, lean: 2, hop: 0 },
  run: { ms: 520, swing: 38, bend: 96, arms: 46, elbow: -78, lean: 9, hop: 22 },
};

// `narrow` is a skirt that allows only small steps.
export function steps({ hip, thigh, isNarrow }) {
  const share = isNarrow ? 0.5 : 1;
  const shin = -hip - thigh - 30;
  const views = { front: {}, side: {}, "three-quarter-back": {}, back: {} };
  for (const [name, gait] of Object.entries(gaits)) {
    const swing = gait.swing * share;
    const stride = 4 * (thigh + shin) * Math.sin(swing * degrees);
    const cycle = Array.from({ length: count }, (_, i) => i / count);
    const aside = cycle.map((t) => besides(t, { ...gait, swing, bend: gait.bend * share }));
    const ahead = cycle.map((t) => towards(t, gait, share));
    for (const view of ["side", "three-quarter-back"]) views[view][name] = { ms: gait.ms, stride, frames: aside };
    for (const view of ["front", "back"]) views[view][name] = { ms: gait.ms, frames: ahead };
  }
  const down = thigh * 0.94;
  const up = { turn: 0, dx: 0, dy: -down };
  const sitting = { "leg-left": -88, "shin-left": 88, "leg-right": -84, "shin-right": 84, "arm-left": -24, "hand-left": -46, "arm-right": -20, "hand-right": -50, skirt: up, cloak: up };
  const facing = { "leg-left": { turn: 7, dx: -6, dy: -down }, "leg-right": { turn: -7, dx: 6, dy: -down }, "arm-left": -6, "hand-left": -30, "arm-right": 6, "hand-right": 30, skirt: up, cloak: up };
  for (const view of ["side", "three-quarter-back"]) views[view].sit = { ms: 1000, frames: [{ bob: down, joints: sitting }] };
  for (const view of ["front", "back"]) views[view].sit = { ms: 1000, frames: [{ bob: down, joints: facing }] };
  return views;

  function besides(t, { swing, bend, arms, elbow, lean, hop }) {
    const joints = { body: lean, head: -lean };
    let reach = 0;
    for (const [side, at] of [["left", t], ["right", (t + 0.5) % 1]]) {
      // Half the time the foot stands and goes back with the ground, then it is lifted forward.
      const isDown = at < 0.5;
      const leg = isDown ? swing * (at * 4 - 1) : swing * Math.cos((at - 0.5) * 2 * Math.PI);
      const knee = isDown ? 5 + 9 * Math.sin(at * 2 * Math.PI) * (hop ? 2 : 1) : 5 + bend * Math.sin((at - 0.5) * 2 * Math.PI) ** 1.2;
      joints[`leg-${side}`] = leg - knee * 0.35;
      joints[`shin-${side}`] = knee;
      joints[`foot-${side}`] = isDown ? -(leg + knee * 0.65) : -(leg + knee * 0.65) * 0.45;
      if (isDown) {
        reach = thigh * Math.cos((leg - knee * 0.35) * degrees) + shin * Math.cos((leg + knee * 0.65) * degrees);
      }
      const opposite = Math.cos(at * 2 * Math.PI);
      joints[`arm-${side}`] = arms * opposite * share + 2;
      joints[`hand-${side}`] = elbow - 10 * (1 - opposite);
    }
    const flight = hop * Math.abs(Math.sin(t * 2 * Math.PI)) ** 2;
    return { bob: thigh + shin - reach - flight, joints };
  }

  function towards(t, { bend, arms, elbow, hop }, share) {
    const wave = Math.sin(t * 2 * Math.PI);
    const joints = { body: wave * 1.8, head: wave * -2 };
    for (const [side, out, at] of [["left", 1, t], ["right", -1, (t + 0.5) % 1]]) {
      const lift = at < 0.5 ? 0 : Math.sin((at - 0.5) * 2 * Math.PI);
      joints[`leg-${side}`] = { turn: out * lift * 2, dx: 0, dy: -lift * bend * 0.42 * (0.5 + share / 2) };
      joints[`foot-${side}`] = 0;
      const swing = Math.cos(at * 2 * Math.PI);
      joints[`arm-${side}`] = out * (5 + arms * 0.16 * swing);
      joints[`hand-${side}`] = out * (-8 + elbow * 0.5 * (1 + swing) * 0.5);
    }
    return { bob: -4 - (4 + hop) * Math.abs(wave), turn: wave * 1.2, joints };
  }
}
