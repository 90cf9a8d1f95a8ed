import { ATTRIBUTES } from './QuadMesh';
import { fragment, TEXTURE_SLOTS, vertex } from './quadShader';

/** The quad shader in one context. The driver builds it in the background, and only its first use waits for that. */
export class QuadProgram {
  /** Set when the driver has refused the shader. */
  isBroken = false;
  private readonly program: WebGLProgram;
  private viewSize: WebGLUniformLocation | null = null;

  constructor(private readonly gl: WebGL2RenderingContext) {
    this.program = gl.createProgram();
    this.attach(gl.VERTEX_SHADER, vertex);
    this.attach(gl.FRAGMENT_SHADER, fragment);
    for (const [location, { name }] of ATTRIBUTES.entries()) gl.bindAttribLocation(this.program, location, name);
    gl.linkProgram(this.program);
  }

  /** Readies the shader for a view of this many pixels. Answers whether it can draw. */
  use(width: number, height: number): boolean {
    this.viewSize ??= this.activate();
    this.gl.uniform2f(this.viewSize, width, height);
    return this.viewSize !== null;
  }

  private attach(stage: GLenum, source: string): void {
    const { gl } = this;
    const shader = gl.createShader(stage);
    if (!shader) return;
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(this.program, shader);
  }

  private activate(): WebGLUniformLocation | null {
    const { gl, program } = this;
    this.isBroken = !gl.getProgramParameter(program, gl.LINK_STATUS);
    if (this.isBroken) {
      console.warn('The shader did not build:', gl.getProgramInfoLog(program));
      return null;
    }
    gl.useProgram(program);
    gl.uniform1iv(gl.getUniformLocation(program, 'uTextures'), [...Array(TEXTURE_SLOTS).keys()]);
    return gl.getUniformLocation(program, 'uViewSize');
  }
}
