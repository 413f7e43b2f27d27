/** `map` is the platform's name of the state. */
export const ARRIVE_STATUS = [
  { label: '排队中', value: 'QUEUING', map: 'InTheLine' },
  { label: '已在店', value: 'IN_STORE', map: 'Working' },
  { label: '已消费离店', value: 'CONSUME_LEAVE', map: 'Finished' },
  { label: '未消费离店', value: 'NOT_CONSUME_LEAVE', map: 'ClosedLeave' },
]
