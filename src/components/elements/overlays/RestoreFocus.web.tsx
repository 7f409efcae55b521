import { useEffect, useState } from 'react';

/** Per open layer: what had the focus before, and what takes it if that has gone. */
const layers: HTMLElement[][] = [];

function findStops() {
  const opener = document.activeElement;
  if (!(opener instanceof HTMLElement)) return [];
  // A layer that opens another one closes first.
  const outer = layers.at(-1);
  if (outer) return [opener, ...outer];
  // After a deletion, the next control stands in for the one that was pressed, but none of a hidden
  // page: if the layer closes its page, `keepFocus` finds the place on the page below.
  const stops = [
    ...document.querySelectorAll<HTMLElement>('[tabindex="0"], input, textarea'),
  ].filter(({ offsetParent }) => offsetParent);
  const index = Math.max(stops.indexOf(opener), 0);
  return [opener, ...stops.slice(index), ...stops.slice(0, index).reverse()];
}

/** Gives the focus back when it unmounts. */
export function RestoreFocus() {
  // Before the effects, in which a field with `autoFocus` takes the focus.
  const [stops] = useState(findStops);
  useEffect(() => {
    layers.push(stops);
    return () => {
      layers.splice(layers.indexOf(stops), 1);
      stops.find((stop) => stop.isConnected)?.focus();
    };
  }, [stops]);
  return null;
}
