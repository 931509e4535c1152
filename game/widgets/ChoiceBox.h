#pragma once
#include "engine/math/Numbers.h"
#include "game/framework/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// One of several options, by its place in the list. What combo boxes and dropdowns share.
template <class TSelf, class TItem>
class ChoiceBox : public ComponentUiBase {
public:
  std::vector<TItem> OptionList;

  // The place of the option that is shown. One beyond the list is kept and told, but shows the last option.
  int OriginValue() const { return engine::Clamp(_originValue, 0, static_cast<int>(OptionList.size()) - 1); }
  virtual void SetOriginValue(int value) = 0;
  // The same, counted from the start value.
  int Value() const { return OriginValue() + _startValue; }
  void SetValue(int value) { SetOriginValue(value - _startValue); }
  TSelf& SetStartValue(int startValue) {
    _startValue = startValue;
    return Self();
  }
  engine::Stream<int> OnValueChangedAsObservable() const { return _onValueChanged; }

  // The open list takes these with the initialisation, or with UpdateOptionList.
  TSelf& SetOptionList(const std::vector<std::string>& texts) {
    OptionList.clear();
    for (auto& text : texts) OptionList.push_back({text});
    return Self();
  }
  TSelf& SetOptionList(std::vector<TItem> items) {
    OptionList = std::move(items);
    return Self();
  }

protected:
  void Publish() { _onValueChanged.Next(_originValue); }
  TSelf& Self() { return static_cast<TSelf&>(*this); }

  int _originValue = 0;  // as it was set

private:
  int _startValue = 0;
  engine::Subject<int> _onValueChanged;
  FIELDS_ON(ComponentUiBase, OptionList, AS(OriginValue, _originValue), AS(StartValue, _startValue))
};
