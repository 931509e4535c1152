#pragma once
#include <algorithm>
#include <vector>

#include "engine/object/Ref.h"

namespace engine::detail {

// The live components of a class, in the order in which they became live, for those who step them all.
template <class T>
class LiveList {
public:
  void Add(T& component) { _components.push_back(&component); }
  void Remove(T& component) { std::erase(_components, &component); }
  // The call may end any of them.
  template <class F>
  void ForEach(F call) const {
    std::vector<Ref<T>> all(_components.begin(), _components.end());
    for (auto& component : all) {
      if (component && component->IsLive()) call(*component);
    }
  }

private:
  std::vector<T*> _components;
};

}  // namespace engine::detail
