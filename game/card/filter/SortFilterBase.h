#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

// The drop-down of sort orders above a list, which remembers its choice. A subclass is the IFilter of its entries.
class SortFilterBase : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  // As stored on the device: the place of the order among the labels.
  virtual int SortValue() const = 0;
  virtual void SetSortValue(int value) = 0;

protected:
  virtual std::vector<std::string> OptionLabels() const = 0;
  // For Execute: the chosen order, which is stored now. Of lists that share what is stored, the last one sorted counts.
  int TakeChoice();

  engine::Subject<> _filterChanged;

private:
  engine::Ref<CorvaneComboBox> _dropDown;
  engine::Ref<engine::Sprite> _optionSprite;
  FIELDS_ON(ComponentUiBase, _dropDown, _optionSprite)
};
