#pragma once
#include <algorithm>
#include <array>
#include <vector>

using SortKeys = std::array<int, 3>;

// Ascending; the keys of each entry are made once. Entries that are equal in all keep their order.
template <class T, class F>
std::vector<T> SortByKeys(const std::vector<T>& entries, F keysOf) {
  std::vector<std::pair<SortKeys, size_t>> order;  // the place breaks ties
  order.reserve(entries.size());
  for (const T& entry : entries) order.emplace_back(keysOf(entry), order.size());
  std::ranges::sort(order);
  std::vector<T> sorted;
  sorted.reserve(entries.size());
  for (auto& [keys, place] : order) sorted.push_back(entries[place]);
  return sorted;
}
