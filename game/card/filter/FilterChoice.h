#pragma once
#include <set>

#include "game/card/fwd.h"
#include "game/widgets/button/ToggleButton.h"

// The values whose toggles are on. None chosen means all.
template <class T>
class FilterChoice {
public:
  void Add(const engine::Ref<ToggleButton>& toggle, T value) {
    if (toggle && toggle->IsSelected()) _values.insert(value);
  }
  int Count() const { return static_cast<int>(_values.size()); }
  bool Allows(T value) const { return _values.empty() || _values.contains(value); }

private:
  std::set<T> _values;
};
