#pragma once
#include "game/card/filter/IFilter.h"

// The role of a list, a component, that runs a chain of filters over entries of the type T.
template <class T>
class IFilterableScroller {
public:
  using Filter = engine::Ref<IFilter<std::vector<T>>>;

  std::vector<Filter> FilterList;

  virtual ~IFilterableScroller() = default;

  virtual void ApplyAllFilter() = 0;

  // At the end of the chain, which runs again at each of its changes.
  void AddFilter(const Filter& filter) {
    FilterList.push_back(filter);
    auto& owner = dynamic_cast<engine::Component&>(*this);
    _filterSubscriptions.Add(filter->FilterChangedAsObservable().Subscribe(owner, [this] { ApplyAllFilter(); }));
  }

  void RemoveAllFilter() {
    FilterList.clear();
    _filterSubscriptions.Clear();
  }

protected:
  std::vector<T> RunFilters(std::vector<T> entries) const {
    for (const Filter& filter : FilterList) entries = filter->Execute(entries);
    return entries;
  }

private:
  engine::Subscriptions _filterSubscriptions;
};
