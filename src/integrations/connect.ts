import { setHttpMetricFactory } from '@/core/api/httpPerf'
import { onSessionLost } from '@/core/api/sessionLost'
import { setReporter } from '@/core/reporter'
import { getState } from '@/core/state'
import { clearUserIds } from '@/integrations/clearUserIds'
import { sentry } from '@/integrations/monitoring/sentry'
import { perf } from '@/integrations/sdk/perf'
import { intercomLoginAnonymous } from '@/integrations/support-chat/intercom'

/** Gives the lower rooms what they need of the outside services. Call it once, before the first request. */
export function connectIntegrations(): void {
  setReporter(sentry)
  setHttpMetricFactory(perf.newHttpMetric)
  onSessionLost(() => {
    void intercomLoginAnonymous()
    // A visitor has no name to lose, and would count as a new one at every start.
    if (getState().authStore.userId) void clearUserIds()
  })
}
