import { computed, inject, type Ref, ref, watch } from 'vue'
import { until } from '@vueuse/core'
import type { UploaderFileListItem as Picture } from 'vant'
import { useHostDialog } from '@shared/useHostDialog'
import { toast } from '../dialogs/toast'
import { pictureRoadsKey } from './pictureRoads'

const stored = (url: string): Picture => ({ url, isImage: true })

const isPicture = ({ type }: File) => type.includes('image')

/**
 * The pictures of a field, with those that are still on their way. `urls` has the addresses of the
 * stored ones, in the order in which the user sees them.
 */
export function usePictures(urls: Ref<string[]>, max: () => number) {
  const roads = inject(pictureRoadsKey)!
  const pickInHost = roads.hostPicker()

  const pictures = ref<Picture[]>([])
  const storedUrls = computed(() =>
    pictures.value.flatMap(({ url, status }) => (url && !status ? [url] : [])),
  )
  const isUploading = computed(() => pictures.value.some(({ status }) => status === 'uploading'))

  // The page has put other pictures in.
  watch(
    urls,
    (next) => {
      if (String(next) !== String(storedUrls.value)) pictures.value = next.map(stored)
    },
    { immediate: true, deep: true },
  )

  function set(next: Picture[]) {
    pictures.value = next
    if (String(urls.value) !== String(storedUrls.value)) urls.value = storedUrls.value
  }

  async function upload(picture: Picture) {
    Object.assign(picture, { status: 'uploading', message: '上传中' })
    const url = await roads.upload(picture.file!).catch(() => undefined)
    Object.assign(picture, url ? { url, status: '' } : { status: 'failed', message: '点击重试' })
    set(pictures.value)
  }

  return {
    pictures,
    set,
    /** Opens the host's picker. */
    pickInHost:
      pickInHost &&
      useHostDialog(async () => {
        const picked = await pickInHost(max() - pictures.value.length)
        // Hosts leave gaps where a picture failed, and may give a single one as such.
        const found = [picked].flat().flatMap((url) => (url ? stored(url) : []))
        set([...pictures.value, ...found].slice(0, max()))
      }),
    /** Some web views let the user choose any file. */
    async onlyPictures(chosen: File | File[]) {
      const files = [chosen].flat()
      if (!files.every(isPicture)) toast('请上传 jpg 格式图片')
      return files.filter(isPicture)
    },
    upload: (chosen: Picture | Picture[]) => void [chosen].flat().forEach(upload),
    /** Waits for the uploads under way; false when a picture isn't stored. */
    async settled() {
      await until(isUploading).toBe(false)
      return pictures.value.every(({ status }) => !status)
    },
  }
}
