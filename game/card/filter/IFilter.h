#pragma once
#include "game/card/fwd.h"

// A step in the chain that a list runs over its entries: it drops some or puts them in another order.
template <class T>
class IFilter {
public:
  virtual ~IFilter() = default;

  // Its settings have changed, and the chain must run again.
  virtual engine::Stream<> FilterChangedAsObservable() const = 0;
  virtual T Execute(const T& data) = 0;
};
