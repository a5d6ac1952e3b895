/*
 * Runs a request when a page opens and reports it as one of three views, so that a value or a
 * message can be read only in the view that has it. A failed load is tried again when maintenance
 * ends.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { i18n } from '@/i18n/i18n'
import { errorPresentation } from '@/ui/feedback/errorPresentation'
import { useActionRunner, type Action } from '@/ui/feedback/useActionRunner'

type Loaded<Value> =
  { view: 'loading' } | { view: 'failed'; message: string } | { view: 'loaded'; value: Value }

/** Loads the one record of a page when it opens. For another record the caller takes another `key`. */
export function useLoaded<Value>(request: Action<Value>): Loaded<Value> {
  const run = useActionRunner()
  const [loaded, setLoaded] = useState<Loaded<Value>>({ view: 'loading' })

  function load() {
    const fail = (error: unknown) => setLoaded({ view: 'failed', message: failureText(error) })
    // A falsy answer changes nothing, so the view set by the failure handler stays.
    void run(request, fail).then((value) => value && setLoaded({ view: 'loaded', value }))
  }
  const open = useEffectEvent(load)
  // Runs once per mount, hence the new key for another record.
  useEffect(() => open(), [])
  // The failure stays in view during the retry, as the view is not set back to loading.
  useMaintenanceEnd(() => loaded.view === 'failed' && load())

  return loaded
}

function failureText(error: unknown): string {
  const presentation = errorPresentation(error)
  return presentation.kind === 'message' ? presentation.message : i18n.t('errors.unknown')
}
