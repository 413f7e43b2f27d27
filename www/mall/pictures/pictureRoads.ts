import type { InjectionKey } from 'vue'

/** Lets the user take or choose as many pictures as there is room for, and gives their addresses. */
export type HostPicker = (room: number) => Promise<(string | null)[] | string | null | undefined>

/** How pictures get into a mall, which names its roads in `startMall`. */
export interface PictureRoads {
  /** The host's picker, which uploads too; none where the page has to do both itself. */
  hostPicker: () => HostPicker | undefined
  /** Stores one picture and gives its address. */
  upload: (file: File) => Promise<string>
}

export const pictureRoadsKey: InjectionKey<PictureRoads> = Symbol('pictureRoads')
