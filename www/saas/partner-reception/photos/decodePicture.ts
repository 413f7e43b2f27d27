export async function decodePicture(file: Blob): Promise<HTMLImageElement> {
  const address = URL.createObjectURL(file)
  try {
    return await new Promise((resolve, reject) => {
      const picture = new Image()
      picture.onload = () => resolve(picture)
      picture.onerror = () => reject(new Error(`a picture of type ${file.type} can't be decoded`))
      picture.src = address
    })
  } finally {
    URL.revokeObjectURL(address)
  }
}
