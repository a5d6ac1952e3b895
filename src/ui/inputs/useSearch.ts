import { useState } from 'react'

import { searchList } from './searchList'

/** Filters lists by a query that lives as long as the screen. Fields are names or dotted paths, the best first. */
export function useSearch(fields: readonly string[]) {
  const [searchValue, onSearch] = useState('')
  return {
    searchValue,
    onSearch,
    filterSearch: <Item>(list: Item[]) => searchList(list, searchValue, fields),
  }
}
