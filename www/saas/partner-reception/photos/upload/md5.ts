type Mix = (b: number, c: number, d: number) => number

/** The four rounds: how each mixes, which word it takes first and next, how far it turns. */
const rounds: [mix: Mix, first: number, step: number, turns: number[]][] = [
  [(b, c, d) => (b & c) | (~b & d), 0, 1, [7, 12, 17, 22]],
  [(b, c, d) => (d & b) | (~d & c), 1, 5, [5, 9, 14, 20]],
  [(b, c, d) => b ^ c ^ d, 5, 3, [4, 11, 16, 23]],
  [(b, c, d) => c ^ (b | ~d), 0, 7, [6, 10, 15, 21]],
]
const sines = Int32Array.from({ length: 64 }, (_, step) => Math.abs(Math.sin(step + 1)) * 2 ** 32)

/** The MD5 of bytes that come in pieces. All but the last are a multiple of 64 long. */
export function createMd5() {
  let state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476] as [number, number, number, number]
  let length = 0
  let rest = new Uint8Array()

  function addBlocks(bytes: Uint8Array) {
    const words = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
    for (let block = 0; block < bytes.length; block += 64) {
      let [a, b, c, d] = state
      rounds.forEach(([mix, first, step, turns], round) => {
        for (let turn = 0; turn < 16; turn++) {
          const word = words.getInt32(block + ((first + step * turn) % 16) * 4, true)
          const sum = (a + mix(b, c, d) + sines[round * 16 + turn]! + word) | 0
          const left = turns[turn % 4]!
          a = d
          d = c
          c = b
          b = (b + ((sum << left) | (sum >>> (32 - left)))) | 0
        }
      })
      state = [(state[0] + a) | 0, (state[1] + b) | 0, (state[2] + c) | 0, (state[3] + d) | 0]
    }
  }

  return {
    add(bytes: Uint8Array) {
      const whole = bytes.length - (bytes.length % 64)
      addBlocks(bytes.subarray(0, whole))
      rest = bytes.slice(whole)
      length += bytes.length
    },

    /** The digest, as hexadecimal text. */
    end() {
      const last = new Uint8Array(rest.length < 56 ? 64 : 128)
      last.set(rest)
      last[rest.length] = 0x80
      const view = new DataView(last.buffer)
      view.setUint32(last.length - 8, length * 8, true)
      view.setUint32(last.length - 4, length / 2 ** 29, true)
      addBlocks(last)
      state.forEach((word, place) => view.setInt32(place * 4, word, true))
      return Array.from(last.subarray(0, 16), (byte) => byte.toString(16).padStart(2, '0')).join('')
    },
  }
}
