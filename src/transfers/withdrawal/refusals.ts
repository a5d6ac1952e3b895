export const REQUEST_EXPIRED = 'create_withdrawal_request_process_expired'

/** No refusal after all: the withdrawal is accepted and being prepared. */
export const BEING_PREPARED = 'prepare_withdrawal'
