import type { IconName } from '../blocks/iconSet'

/** Something that a page offers to do with its record. */
export interface Action<Key extends string = string> {
  key: Key
  text: string
  /** Shown behind "更多" only. */
  icon?: IconName
  /** Outlined: beside the one that comes next by rights. */
  plain?: boolean
  disabled?: boolean
  /** Grey, but it can be tapped: the page then says why it can't be done. */
  looksDisabled?: boolean
  loading?: boolean
  /** In red, for what can't be undone. */
  danger?: boolean
}

/** What a record's states allow. One pure function of these states makes it for `action-bar`. */
export interface Actions<Key extends string = string> {
  buttons: Action<Key>[]
  /** Behind "更多". */
  more?: Action<Key>[]
}
