import DOMPurify from 'dompurify'

/**
 * A whole text with lists, tables and pictures, whoever wrote it: nothing in it runs, asks for input
 * or dresses the page. For lines and bold words alone there is `plainMarkup`.
 */
export const safeMarkup = (markup: string | null | undefined, { pictures = true } = {}) =>
  DOMPurify.sanitize(markup ?? '', {
    USE_PROFILES: { html: true },
    FORBID_TAGS: [
      'style',
      'form',
      'input',
      'button',
      'select',
      'textarea',
      ...(pictures ? [] : ['img', 'picture', 'video', 'audio']),
    ],
  })
