#pragma once
#include <algorithm>
#include <cmath>
#include <iterator>
#include <limits>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/files/DateTime.h"
#include "engine/math/Random.h"
#include "engine/object/Clone.h"
#include "game/core/fwd.h"

namespace Corvane::Framework::GenericUtility {

using engine::DeepCopy;

namespace detail {

template <class S>
using ElementOf = std::decay_t<decltype(*std::begin(std::declval<const S&>()))>;

// An empty text, an absent record and a reference to nothing are missing; numbers never are.
template <class T>
bool IsPresent(const T& item) {
  if constexpr (requires { item.Has(); }) {
    return item.Has();
  } else if constexpr (std::is_same_v<T, std::string>) {
    return !item.empty();
  } else if constexpr (!std::is_arithmetic_v<T> && std::is_constructible_v<bool, const T&>) {
    return static_cast<bool>(item);
  } else {
    return true;
  }
}

// The last of the elements with the extreme value; -1 when none has a value that counts.
template <class S, class F, class C>
int FindExtreme(const S& sequence, F selector, std::invoke_result_t<F&, const ElementOf<S>&> extreme, C reaches) {
  int found = -1;
  int index = 0;
  for (auto& element : sequence) {
    auto value = selector(element);
    if (reaches(value, extreme)) {
      extreme = value;
      found = index;
    }
    index++;
  }
  return found;
}

template <class S>
ElementOf<S> ElementAt(const S& sequence, int index) {
  return index < 0 ? ElementOf<S>() : *std::next(std::begin(sequence), index);
}

}  // namespace detail

// Adds what the list does not hold yet.
template <class T>
bool AddUnique(std::vector<T>& list, const std::type_identity_t<T>& item) {
  if (std::find(list.begin(), list.end(), item) != list.end()) return false;
  list.push_back(item);
  return true;
}
// The same, but never a missing item.
template <class T>
bool AddUniqueSafe(std::vector<T>& list, const std::type_identity_t<T>& item) {
  return detail::IsPresent(item) && AddUnique(list, item);
}
template <class T, class S>
void AddRangeUnique(std::vector<T>& list, const S& sequence) {
  for (auto& item : sequence) AddUnique(list, item);
}
template <class T>
void AddSafe(std::vector<T>& list, const std::type_identity_t<T>& element) {
  if (detail::IsPresent(element)) list.push_back(element);
}
// Throws std::out_of_range when the list holds fewer.
template <class T>
void DropRight(std::vector<T>& list, int count) {
  if (count < 0 || count > static_cast<int>(list.size())) throw std::out_of_range("more than the list holds");
  list.resize(list.size() - count);
}

// Over a copy: the action may change the sequence.
template <class S, class F>
void ForEachWithIndex(const S& sequence, F action) {
  std::vector<detail::ElementOf<S>> copy(std::begin(sequence), std::end(sequence));
  for (size_t i = 0; i < copy.size(); i++) action(copy[i], static_cast<int>(i));
}

template <class C>
bool IsNullOrEmpty(const C& listOrText) {
  return std::empty(listOrText);
}

// Counts on from the other end on both sides. An empty value of an empty sequence.
template <class S>
detail::ElementOf<S> LoopElementAtOrDefault(const S& sequence, int index) {
  int count = static_cast<int>(std::size(sequence));
  if (count == 0) return {};
  index %= count;
  return detail::ElementAt(sequence, index < 0 ? index + count : index);
}

// Throws std::out_of_range for an empty sequence.
template <class S>
detail::ElementOf<S> RandomAt(const S& sequence) {
  int count = static_cast<int>(std::size(sequence));
  if (count == 0) throw std::out_of_range("nothing to choose from");
  return detail::ElementAt(sequence, engine::Random::Int(0, count));
}

// In place. Each element changes places with any other, so some orders come more often than others.
template <class T>
std::vector<T>& Shuffle(std::vector<T>& array) {
  int count = static_cast<int>(array.size());
  for (T& element : array) std::swap(element, array[engine::Random::Int(0, count)]);
  return array;
}

// The first of the nearest. Throws std::invalid_argument for an empty sequence.
template <class S>
detail::ElementOf<S> Nearest(const S& sequence, detail::ElementOf<S> target) {
  if (std::empty(sequence)) throw std::invalid_argument("Sequence was empty");
  auto distance = [&](auto x) { return std::abs(static_cast<double>(x) - static_cast<double>(target)); };
  return *std::min_element(std::begin(sequence), std::end(sequence),
                           [&](auto a, auto b) { return distance(a) < distance(b); });
}

// The selector gives a number for each element; the last of equal ones counts. Without any element the index forms
// throw std::invalid_argument, and the element forms give an empty value.
template <class S, class F>
int IndexOfMax(const S& sequence, F selector) {
  using V = std::invoke_result_t<F&, const detail::ElementOf<S>&>;
  if (std::empty(sequence)) throw std::invalid_argument("Sequence was empty");
  return detail::FindExtreme(sequence, selector, std::numeric_limits<V>::lowest(), std::greater_equal<V>());
}
template <class S, class F>
int IndexOfMin(const S& sequence, F selector) {
  using V = std::invoke_result_t<F&, const detail::ElementOf<S>&>;
  if (std::empty(sequence)) throw std::invalid_argument("Sequence was empty");
  return detail::FindExtreme(sequence, selector, std::numeric_limits<V>::max(), std::less_equal<V>());
}
template <class S, class F>
detail::ElementOf<S> MaxElement(const S& sequence, F selector) {
  return std::empty(sequence) ? detail::ElementOf<S>() : detail::ElementAt(sequence, IndexOfMax(sequence, selector));
}
template <class S, class F>
detail::ElementOf<S> MinElement(const S& sequence, F selector) {
  return std::empty(sequence) ? detail::ElementOf<S>() : detail::ElementAt(sequence, IndexOfMin(sequence, selector));
}

// DateTime::Min for what is no date.
engine::DateTime DateParseNullable(std::string_view text);
// Each backslash with an "n" behind it becomes a line break.
std::string ConvertToNewline(std::string_view input);

// Under the parent, without an offset, turn or scale of its own.
void SetParentInit(const engine::Ref<engine::Transform>& transform, const engine::Ref<engine::Transform>& parent);
// The same for a rectangle with stretched anchors, which then fills the parent.
void SetParentInitUgui(const engine::Ref<engine::RectTransform>& transform,
                       const engine::Ref<engine::RectTransform>& parent);

// From p1 to p2 on the ground, from the x axis toward z.
float GetAngle(engine::Vec3 p1, engine::Vec3 p2, bool toDegree = true);
// A point of the ground around the origin, more often near it.
engine::Vec3 GetRandomFlatSphere(float value);

// Calls the action when the object is a U and gives none then, so that one can ask for several classes in a row.
template <class U, class T, class F>
engine::Ref<T> DoAs(const engine::Ref<T>& object, F action) {
  engine::Ref<U> typed = engine::As<U>(object);
  if (!typed) return object;
  action(typed);
  return {};
}

}  // namespace Corvane::Framework::GenericUtility
