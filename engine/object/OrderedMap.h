/*
 * Keeps the entries in a vector for walking and a hash map from key to index for lookup. Both must
 * change together, so that each key leads to its entry's place.
 */
#pragma once
#include <initializer_list>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine {

// A map that walks in insertion order.
template <class K, class V>
class OrderedMap {
public:
  using Entry = std::pair<K, V>;

  OrderedMap() = default;
  OrderedMap(std::initializer_list<Entry> entries) {
    for (auto& entry : entries) Set(entry.first, entry.second);
  }

  // A missing key is appended with a default value. The reference holds until the vector grows or
  // an entry is removed.
  V& operator[](const K& key) {
    if (V* found = Find(key)) return *found;
    _places[key] = _entries.size();
    return _entries.emplace_back(key, V{}).second;
  }
  void Set(const K& key, V value) { (*this)[key] = std::move(value); }
  V* Find(const K& key) {
    auto place = _places.find(key);
    return place == _places.end() ? nullptr : &_entries[place->second].second;
  }
  const V* Find(const K& key) const { return const_cast<OrderedMap*>(this)->Find(key); }
  bool Contains(const K& key) const { return _places.contains(key); }
  bool Remove(const K& key) {
    auto found = _places.find(key);
    if (found == _places.end()) return false;
    size_t place = found->second;
    _places.erase(found);
    _entries.erase(_entries.begin() + place);
    // Entries behind the gap have moved up by one: with a, b, c and a removed, b goes from 1 to 0
    // and c from 2 to 1.
    for (auto& entry : _places) {
      if (entry.second > place) entry.second--;
    }
    return true;
  }
  void Clear() {
    _entries.clear();
    _places.clear();
  }
  size_t Count() const { return _entries.size(); }
  bool IsEmpty() const { return _entries.empty(); }
  auto begin() { return _entries.begin(); }
  auto end() { return _entries.end(); }
  auto begin() const { return _entries.begin(); }
  auto end() const { return _entries.end(); }

private:
  std::vector<Entry> _entries;
  std::unordered_map<K, size_t> _places;
};

}  // namespace engine
