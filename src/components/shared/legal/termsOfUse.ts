export const termsOfUse = `
1. TO COME

• Text
`;
