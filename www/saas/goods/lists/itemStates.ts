const valid = { label: '有效', color: 'var(--done)' }
const invalid = { label: '无效', color: 'var(--text-hint)' }
const downloaded = { label: '已下载', color: 'var(--text-hint)' }
const onOffer = { label: '下载', color: 'var(--accent)' }

/** Whether the shop works with its goods or service. */
export const validity = (status: number | string) => (String(status) === '0' ? valid : invalid)

/** Whether the shop has taken something over from the cloud. */
export const download = (isDownload?: boolean) => (isDownload ? downloaded : onOffer)
