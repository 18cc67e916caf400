/**
 * Builds an SVG path of 36 small arcs set round an ellipse that lies three units inside the box.
 */
const SCALLOPS = 36;

/** The edge of a bottle cap that fills a box. */
export function cap(width: number, height: number): string {
  const depth = 3;
  const points = Array.from({ length: SCALLOPS + 1 }, (_, index) => {
    const angle = (index / SCALLOPS) * 2 * Math.PI;
    const x = width / 2 + (width / 2 - depth) * Math.cos(angle);
    const y = height / 2 + (height / 2 - depth) * Math.sin(angle);
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  });
  // Width 100 gives 4.36, just over half the distance between two points, so on a square box each
  // arc is nearly a semicircle.
  const bulge = (Math.PI * width) / SCALLOPS / 2;
  return `M${points.join(`A${bulge.toFixed(2)} ${bulge.toFixed(2)} 0 0 1 `)}Z`;
}
