const isPhone = (text: string) => /^[\d+][\d\s()*-]*$/.test(text)

/** The platform and our own addresses carry phone numbers in Base64, here and there as they are. */
export function plainPhone(text: string) {
  try {
    const plain = atob(text)
    // Some plain numbers are valid Base64 too, but of no text.
    return isPhone(plain) ? plain : text
  } catch {
    return text
  }
}
