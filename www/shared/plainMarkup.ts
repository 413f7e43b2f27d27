import DOMPurify from 'dompurify'

/** Markup of a backend or a caller, reduced to lines, paragraphs and bold words. */
export const plainMarkup = (text: string) =>
  DOMPurify.sanitize(text, {
    ALLOWED_TAGS: ['br', 'b', 'p', 'span', 'div'],
    ALLOWED_ATTR: [],
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
  })
