export const lastPress = { x: 0, y: 0, at: 0 };

const record = ({ clientX, clientY }: PointerEvent) => {
  lastPress.x = clientX;
  lastPress.y = clientY;
  lastPress.at = Date.now();
};
addEventListener('pointerdown', record, true);

export const pressHandlers = {};

export function ignorePresses(isIgnored: (x: number, y: number) => boolean) {
  const check = (event: MouseEvent) => {
    // From the keyboard.
    if (event.detail === 0 || !isIgnored(event.clientX, event.clientY)) return;
    event.stopPropagation();
    event.preventDefault();
  };
  return {
    ref(view: unknown) {
      if (view instanceof HTMLElement) view.addEventListener('click', check, true);
    },
  };
}
