#pragma once
#include <algorithm>
#include <iterator>
#include <vector>

// Searches in the short lists of a battle.
namespace RecordSearch {

// An absent record or a null pointer when there is none.
template <class T, class F>
T First(const std::vector<T>& list, F isWanted) {
  auto found = std::ranges::find_if(list, isWanted);
  return found == list.end() ? T() : *found;
}

template <class T>
T WithId(const std::vector<T>& list, int id) {
  return First(list, [id](const T& entry) { return entry->Id == id; });
}

template <class T, class F>
std::vector<T> All(const std::vector<T>& list, F isWanted) {
  std::vector<T> found;
  std::ranges::copy_if(list, std::back_inserter(found), isWanted);
  return found;
}

}  // namespace RecordSearch
