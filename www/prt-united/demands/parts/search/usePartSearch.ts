import { watch } from 'vue'
import { useDemandStore } from '../../store'
import { useTypedSearch } from '../../useTypedSearch'
import { partSearch, type PartSearchData } from '../adding/api'

interface FoundParts extends PartSearchData {
  /** Why nothing more was found. */
  failure?: string
}

export const isLongEnough = (text: string) => text.length > 1

/** Finds parts by name. The service may take its time: it is asked again while it expects more. */
export function usePartSearch() {
  const { carInfo } = useDemandStore()

  async function find(text: string, sofar?: FoundParts): Promise<FoundParts> {
    const { code, data, message } = await partSearch(text, carInfo, !sofar)
    if (code === 10000) return data ?? {}
    const epcPartSearchEx = { ...sofar?.epcPartSearchEx, isNext: false }
    return { ...sofar, epcPartSearchEx, failure: message || '接口异常，请稍后重试' }
  }

  const search = useTypedSearch(find, { accepts: isLongEnough })

  watch(
    () => search.found,
    (found, _before, onCleanup) => {
      const { isNext, nextSearchTime } = found?.epcPartSearchEx ?? {}
      if (!isNext || !nextSearchTime) return
      const timer = setTimeout(search.again, nextSearchTime)
      onCleanup(() => clearTimeout(timer))
    },
  )
  return search
}
