import { onNewPhone } from '@/device/preview/lifetime'

export interface TestRequest {
  method: string
  /** "/api/account/login" */
  path: string
  query: { [name: string]: string }
  /** Names in lower case. */
  headers: { [name: string]: string }
  /** The JSON that was sent, or the text. */
  body: unknown
}

export interface TestAnswer {
  /** 200 when absent. */
  status?: number
  headers?: { [name: string]: string }
  body?: unknown
}

type Answerer = (request: TestRequest) => TestAnswer | Promise<TestAnswer>

let answerer: Answerer | undefined

/**
 * In Jest: the function answers every request of the app, until `phone.reset()`. What it throws is what the request
 * fails with; without a function there is no connection.
 */
export function answerRequests(answer: Answerer): void {
  answerer = answer
}

export async function answerRequest(request: TestRequest): Promise<TestAnswer> {
  if (!answerer) throw new Error('Network Error')
  return answerer(request)
}

onNewPhone(() => {
  answerer = undefined
})
