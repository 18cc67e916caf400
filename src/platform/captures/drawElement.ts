/**
 * Draws an element of the page on a canvas: a clone goes into an SVG together with the page's
 * styles. An SVG image loads no resources, so pictures are inlined as data URLs.
 */
export async function drawElement(element: HTMLElement): Promise<HTMLCanvasElement> {
  // Measured after transforms, which is why the clone drops its own: it would otherwise be applied
  // a second time.
  const { width, height } = element.getBoundingClientRect();
  const copy = element.cloneNode(true) as HTMLElement;
  Object.assign(copy.style, {
    position: "static",
    margin: "0",
    transform: "none",
    width: `${width}px`,
    height: `${height}px`,
  });
  // Has to finish before the markup is serialized, as the data URLs are written into the clone
  // itself.
  await embedPictures(copy);

  // Color and font are often inherited from ancestors that the clone leaves behind, so the wrapper
  // gets their computed values.
  const { color, font } = getComputedStyle(element);
  const page = document.createElement("div");
  page.setAttribute("xmlns", "http://www.w3.org/1999/xhtml");
  Object.assign(page.style, {
    color,
    font,
    display: "flex",
    width: `${width}px`,
    height: `${height}px`,
  });
  const style = document.createElement("style");
  style.textContent = pageStyles();
  page.append(style, copy);

  // An SVG image is parsed as strict XML, so the markup has to be well formed: one unclosed tag
  // would make the decoding fail.
  const markup = new XMLSerializer().serializeToString(page);
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
    `<foreignObject width="100%" height="100%">${markup}</foreignObject></svg>`;
  const picture = new Image();
  // Without the encoding, the # of a color would end the data URL's content there.
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(drawing)}`;
  await picture.decode();

  // At least two canvas pixels per CSS pixel: 300 by 200 becomes 600 by 400 at a ratio of 1, and
  // 900 by 600 at a ratio of 3.
  const scale = Math.max(2, devicePixelRatio);
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext("2d");
  if (!context) throw new Error("화면을 저장하지 못했습니다.");
  // A JPEG has no transparency: what the view leaves open is white, as on the phone.
  context.fillStyle = "#fff";
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas;
}

function pageStyles(): string {
  // Takes the sheets without an address, such as style elements. Reading the rules of a sheet from
  // another origin would throw.
  const sheets = [...document.styleSheets].filter(({ href }) => href === null);
  return sheets.flatMap(({ cssRules }) => [...cssRules].map(({ cssText }) => cssText)).join("\n");
}

/**
 * Changes the given tree in place, its pictures in parallel. The root is listed by itself, as
 * querySelectorAll finds only descendants.
 */
async function embedPictures(root: HTMLElement): Promise<void> {
  await Promise.all(
    [root, ...root.querySelectorAll<HTMLElement>("*")].map(async (element) => {
      if (element instanceof HTMLImageElement) {
        // The browser would prefer a srcset to the inlined src.
        element.removeAttribute("srcset");
        element.loading = "eager";
        if (element.src) element.src = await dataAddress(element.src);
      }
      // Sees inline styles only: url("a.png") gives a.png, while a gradient or an empty value
      // doesn't match and stays as it is.
      const [, background] = /^url\("?(.+?)"?\)$/.exec(element.style?.backgroundImage ?? "") ?? [];
      if (background) element.style.backgroundImage = `url("${await dataAddress(background)}")`;
    }),
  );
}

/** A picture that can't be read stays out. */
async function dataAddress(url: string): Promise<string> {
  if (url.startsWith("data:")) return url;
  const response = await fetch(url).catch(() => undefined);
  if (!response?.ok) return "data:,";
  const blob = await response.blob();
  return new Promise((resolve) => {
    const reader = new FileReader();
    // Runs after a failure too, when the result is null, so the promise resolves either way.
    reader.onloadend = () => resolve(typeof reader.result === "string" ? reader.result : "data:,");
    reader.readAsDataURL(blob);
  });
}
