import DOMPurify from 'dompurify'

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

const escape = (text: string) => text.replace(/[&<>"]/g, (character) => escapes[character]!)

/**
 * Composes markup for a dialog. Its values are shown as the texts they are, whoever wrote them:
 *
 *     markup`<b>车型：</b>${car.carType}<br>`
 */
export const markup = (parts: TemplateStringsArray, ...values: unknown[]) =>
  String.raw({ raw: parts }, ...values.map((value) => escape(String(value ?? ''))))

/** Markup of a backend or a caller, reduced to lines, paragraphs and bold words. */
export const plainMarkup = (text: string) =>
  DOMPurify.sanitize(text, {
    ALLOWED_TAGS: ['br', 'b', 'p', 'span', 'div'],
    ALLOWED_ATTR: [],
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
  })
