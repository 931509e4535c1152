#pragma once
#include <type_traits>
#include <utility>
#include <vector>

// A list turned into another one in a single pass: FasterQuery::Select(cards, toId).ToList().
namespace FasterQuery {

// Source and selector. Nothing runs before the list is asked for; the source is read then. L is a reference for a
// source that somebody else keeps.
template <class L, class F>
class SelectList {
public:
  SelectList(L&& source, F selector) : _source(std::forward<L>(source)), _selector(std::move(selector)) {}

  auto ToList() const {
    std::vector<std::decay_t<decltype(_selector(*std::begin(_source)))>> list;
    list.reserve(std::size(_source));
    for (auto& element : _source) list.push_back(_selector(element));
    return list;
  }
  // One after another, without a list.
  auto begin() const { return Element<decltype(std::begin(_source))>{std::begin(_source), &_selector}; }
  auto end() const { return Element<decltype(std::end(_source))>{std::end(_source), &_selector}; }

  // An array is a list here.
  auto ToArray() const { return ToList(); }

private:
  template <class At>
  struct Element {
    At Place;
    const F* Selector;
    decltype(auto) operator*() const { return (*Selector)(*Place); }
    Element& operator++() {
      ++Place;
      return *this;
    }
    bool operator==(const Element& other) const { return Place == other.Place; }
  };

  L _source;
  F _selector;
};

template <class L, class F>
SelectList<L, F> Select(L&& source, F selector) {
  return {std::forward<L>(source), std::move(selector)};
}

template <class L>
int Count(const L& source) {
  return static_cast<int>(std::size(source));
}

}  // namespace FasterQuery
