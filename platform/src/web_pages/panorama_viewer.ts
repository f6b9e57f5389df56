import { webPage } from './web_page';

const style = `
  :root { background: #e9e4dc }
  body { overflow: auto hidden }
  img { display: block; height: 100vh }
  img[hidden] { display: none }
  canvas { position: fixed; inset: 0; width: 100%; height: 100%; outline: 0; touch-action: none; cursor: grab;
    animation: appear .5s }
  canvas:active { cursor: grabbing }
  @keyframes appear { from { opacity: 0 } }`;

/** Shows a room all around. Where its picture can't be turned, it lies flat and scrolls. */
export const panoramaViewer = (name: string, pictureUrl: string) =>
  webPage({
    title: name,
    style,
    content: `<img src="${pictureUrl}" alt="環景照片">`,
    script: turnAround,
  });

/** The room turns gently until it is touched, then follows the finger and the arrow keys, and glides on. */
function turnAround() {
  // Angles are in radians, times in milliseconds.
  const fieldOfView = 1.5; // of the longer side
  const steepest = 1.3;
  const drift = 0.00009;
  const keySpeed = 0.0013;
  const memory = 40; // for how fast the finger has moved
  const glide = 320; // until a third of the speed is left

  const picture = document.querySelector('img')!;
  const canvas = document.createElement('canvas');
  const gl = canvas.getContext('webgl2', { alpha: false })!;
  if (!gl) return;

  /** Readies the graphics, also when the phone has taken them away, and returns what draws a view. */
  const prepare = () => {
    const program = gl.createProgram();
    const add = (type: number, source: string) => {
      const shader = gl.createShader(type)!;
      gl.shaderSource(shader, `#version 300 es\n${source}`);
      gl.compileShader(shader);
      gl.attachShader(program, shader);
    };
    // One triangle covers the screen; each of its pixels looks along its own ray.
    add(
      gl.VERTEX_SHADER,
      `out vec2 place;
      void main() {
        place = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4. - 1.;
        gl_Position = vec4(place, 0, 1);
      }`,
    );
    add(
      gl.FRAGMENT_SHADER,
      `precision highp float;
      const float pi = 3.14159265;
      uniform sampler2D room;
      uniform vec2 gaze, reach;
      in vec2 place;
      out vec4 color;
      void main() {
        vec3 ray = normalize(vec3(place * reach, 1));
        float c = cos(gaze.y), s = sin(gaze.y);
        ray.yz = vec2(c * ray.y + s * ray.z, c * ray.z - s * ray.y);
        float turn = gaze.x + atan(ray.x, ray.z);
        color = texture(room, vec2(turn / (2. * pi) + .5, .5 - asin(ray.y) / pi));
      }`,
    );
    gl.linkProgram(program);
    gl.useProgram(program);

    // A drawing is the sharper the larger it is painted.
    const width = Math.min(6144, gl.getParameter(gl.MAX_TEXTURE_SIZE));
    const paper = new OffscreenCanvas(width, width / 2);
    paper.getContext('2d')!.drawImage(picture, 0, 0, width, width / 2);
    gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, paper);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);

    const [gazePlace, reachPlace] = ['gaze', 'reach'].map((name) => gl.getUniformLocation(program, name));
    return () => {
      gl.viewport(0, 0, canvas.width, canvas.height);
      gl.uniform2fv(gazePlace, gaze);
      gl.uniform2f(reachPlace, (innerWidth / 2) * pixel(), (innerHeight / 2) * pixel());
      gl.drawArrays(gl.TRIANGLES, 0, 3);
    };
  };
  let draw: () => void;

  /** How far a pixel in the middle of the screen reaches. */
  const pixel = () => (2 * Math.tan(fieldOfView / 2)) / Math.max(innerWidth, innerHeight);

  // Each to the right and up.
  const gaze = [-Math.PI / 4, -0.1]; // at the sofa
  const speed = [matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : drift, 0];
  const pull = [0, 0]; // by the finger, since the last frame
  let isTouched = false;
  let finger: PointerEvent | undefined;
  let isMoving = false;
  let lastFrame = 0;

  const move = (now: number) => {
    const time = Math.min(50, Math.max(1, now - lastFrame));
    lastFrame = now;
    for (const axis of [0, 1]) {
      if (finger) speed[axis] += (pull[axis] / time - speed[axis]) * (1 - Math.exp(-time / memory));
      else if (isTouched) speed[axis] *= Math.exp(-time / glide);
      gaze[axis] += finger ? pull[axis] : speed[axis] * time;
      pull[axis] = 0;
    }
    gaze[1] = Math.min(steepest, Math.max(-steepest, gaze[1]));
    draw();
    isMoving = Boolean(finger) || Math.hypot(...speed) > 0.00001;
    if (isMoving) requestAnimationFrame(move);
  };
  const wake = () => {
    if (!isMoving) requestAnimationFrame(move);
    isMoving = true;
  };
  const fit = () => {
    canvas.width = innerWidth * devicePixelRatio;
    canvas.height = innerHeight * devicePixelRatio;
    wake();
  };

  canvas.onpointerdown = (event) => {
    if (!event.isPrimary) return;
    canvas.setPointerCapture(event.pointerId);
    finger = event;
    isTouched = true;
    wake();
  };
  canvas.onpointermove = (event) => {
    if (!finger || !event.isPrimary) return;
    pull[0] += (finger.clientX - event.clientX) * pixel();
    pull[1] += (event.clientY - finger.clientY) * pixel();
    finger = event;
  };
  canvas.onlostpointercapture = () => {
    finger = undefined;
  };
  addEventListener('keydown', (event) => {
    const way = { ArrowLeft: [-1, 0], ArrowRight: [1, 0], ArrowUp: [0, 1], ArrowDown: [0, -1] }[event.key];
    if (!way) return;
    event.preventDefault();
    isTouched = true;
    for (const axis of [0, 1]) speed[axis] = way[axis] * keySpeed || speed[axis];
    wake();
  });
  canvas.addEventListener('webglcontextlost', (event) => event.preventDefault());
  canvas.addEventListener('webglcontextrestored', () => {
    draw = prepare();
    wake();
  });

  const start = () => {
    draw = prepare();
    document.body.append(canvas);
    addEventListener('resize', fit);
    fit();
    canvas.focus();
  };
  canvas.tabIndex = 0;
  canvas.role = 'application';
  canvas.ariaLabel = '環景照片，用方向鍵轉動';
  picture.hidden = true;
  picture.decode().then(start, () => {
    picture.hidden = false;
  });
}
