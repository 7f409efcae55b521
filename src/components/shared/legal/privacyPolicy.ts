export const privacyPolicy = `
1. TO COME

• Text
`;
