import { useState } from 'react'

/**
 * State that changes at a press, before its owner has answered, and takes over every new value of the owner.
 * A change that comes while `follow` is off is passed over for good.
 */
export function useFollowing<Value>(value: Value, follow = true) {
  const [shown, setShown] = useState(value)
  const [last, setLast] = useState(value)
  if (value !== last) {
    setLast(value)
    if (follow) setShown(value)
  }
  return [shown, setShown] as const
}
