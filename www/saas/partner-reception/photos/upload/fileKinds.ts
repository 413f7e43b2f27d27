const pictures = 'gif jpg jpeg png bmp webp svg tif psd'

const media = `g2 3gp a64 ac3 adts adx aiff alaw amr asf asf_stream ass ast au avi avm2 bit caf
  cavsvideo crc data daud dirac dnxhd dts dv dvd eac3 f32be f32le f4v f64be f64le ffm ffmetadata
  filmstrip flac flv framecrc framemd5 g722 g723_1 gxf h261 h263 h264 hls ico ilbc image2 image2pipe
  ipod ircam ismv ivf jacosub latm m4v matroska md5 microdvd mjpeg mkvtimestamp_v2 mlp mmf mov mp2 mp3
  mp4 mpeg mpeg1video mpeg2video mpegts mpjpeg mulaw mxf mxf_d10 null nut ogg oma psp rawvideo rm roq
  rso rtp rtsp s16be s16le s24be s24le s32be s32le s8 sap segment smjpeg smoothstreaming sox spdif srt
  stream_segment ssegment svcd swf tee truehd u16be u16le u24be u24le u32be u32le u8 vc1 vc1test vcd
  vob voc w64 wav webm webvtt wtv wv yuv4mpegpipe m3u8 rmvb`

const documents = 'doc txt docx pages epub pdf csv xls xlsx'

/** The storage's code for a kind of file is its place here. */
const kinds = [documents, pictures, media].map((names) => names.split(/\s+/))

/** The last extension of a file's name, with its dot. */
export const extensionOf = (name: string) => /\.[^.]+$/.exec(name)?.[0]

export function fileKind(name: string) {
  const extension = extensionOf(name)?.slice(1).toLowerCase()
  const kind = kinds.findIndex((names) => names.includes(extension ?? ''))
  return kind < 0 ? undefined : kind
}
