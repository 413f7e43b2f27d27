import { copyText } from '../utils/copyText'

/** For a button that tries out copying. */
export function copySample({ currentTarget }: MouseEvent) {
  const button = currentTarget as Element
  button.setAttribute('data-clipboard-text', '复制内容')
  void copyText(button)
}
