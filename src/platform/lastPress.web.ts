export const lastPress = { x: 0, y: 0 };

const record = ({ clientX, clientY }: PointerEvent) => {
  lastPress.x = clientX;
  lastPress.y = clientY;
};
addEventListener('pointerdown', record, true);

export const pressHandlers = {};
