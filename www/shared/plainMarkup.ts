import DOMPurify from 'dompurify'

/**
 * Markup of a backend or a caller, reduced to lines, paragraphs and bold words. Links stay on request,
 * but without their address: the page that shows them says what a tap does.
 */
export const plainMarkup = (text: string, { links = false } = {}) =>
  DOMPurify.sanitize(text, {
    ALLOWED_TAGS: ['br', 'b', 'p', 'span', 'div', ...(links ? ['a'] : [])],
    ALLOWED_ATTR: [],
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
  })
