import { useState, useEffect, useEffectEvent, useRef } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { useError } from '@/ui/feedback/useError'

import {
  type StatementReportFile,
  prepareStatementReportFile,
  deleteStatementReportFile,
} from '../data/statements/statementFile'
import type { StatementReport } from '../data/statements/statementReport'
import { type StatementRequest, generateStatementReport } from '../data/statements/statementsActions'

/** Makes one statement at a time and holds its file. Leaving the screen ends the request and deletes the file. */
export function useStatementFile(onReady: (file: StatementReportFile) => void) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const isMounted = useIsMounted()
  const [busy, setBusy] = useState(false)
  const held = useRef<StatementReportFile>(null)
  const inFlight = useRef<{ abort: () => void }>(null)

  function hold(file: StatementReportFile | null) {
    void deleteStatementReportFile(held.current)
    held.current = file
  }

  const leave = useEffectEvent(() => {
    inFlight.current?.abort()
    hold(null)
  })
  useEffect(() => () => leave(), [])

  async function keep(report: StatementReport) {
    if (!isMounted()) return
    const file = await prepareStatementReportFile(report)
    if (!isMounted()) return deleteStatementReportFile(file)
    hold(file)
    onReady(file)
  }

  function fail(error: unknown) {
    if (!isMounted()) return
    hold(null)
    errorAlert(error)
  }

  async function generate(wanted: StatementRequest) {
    if (inFlight.current) return
    const request = dispatch(generateStatementReport(wanted))
    inFlight.current = request
    setBusy(true)
    await request.unwrap().then(keep).catch(fail)
    inFlight.current = null
    setBusy(false)
  }

  return { busy, generate, discard: () => hold(null) }
}
