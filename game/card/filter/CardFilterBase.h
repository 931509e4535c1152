#pragma once
#include <functional>

#include "game/card/filter/IFilter.h"
#include "game/framework/component/ComponentUiBase.h"

// A filter that lets some cards through, whether a list gives it cards or their cells.
class CardFilterBase : public ComponentUiBase, public IFilter<CardRecords>, public IFilter<CardCellDataList> {
public:
  using Condition = std::function<bool(const CorvaneServer::CardUserCardResponse&)>;

  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  CardRecords Execute(const CardRecords& data) override;
  CardCellDataList Execute(const CardCellDataList& data) override;

protected:
  // By its controls as they stand now.
  virtual Condition CurrentCondition() const = 0;
  // Each change of the toggle is a change of the filter.
  void Watch(const engine::Ref<ToggleButton>& toggle);

  engine::Subject<> _filterChanged;
  FIELDS_ON(ComponentUiBase)
};
