export const isEmail = (text: string) => /^[\w.-]+@(?:[a-z\d-]+\.)+[a-z\d]{2,6}$/i.test(text)
