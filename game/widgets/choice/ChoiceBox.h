#pragma once
#include "engine/math/Numbers.h"
#include "game/widgets/choice/ChoiceButton.h"
#include "game/widgets/choice/ChoiceList.h"
#include "game/widgets/fit/FollowScreen.h"

// One of several options, by its place in the list: a button shows it and opens the list. What combo boxes and
// dropdowns share.
template <class TSelf, class TItem>
class ChoiceBox : public ComponentUiBase {
public:
  std::vector<TItem> OptionList;

  using ComponentUiBase::Show;
  void Initialization() override {
    if (Initialized) return;
    ComponentUiBase::Initialization();
    Button().Initialization();
    List().Initialization();
    List().Hide();
    ShowChoice();
    Button().OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenList(); });
    List().OnCancelAsObservable().Subscribe(*this, [this] { Cancel(); });
    List().OnSelectAsObservable().Subscribe(*this, [this](int index) {
      CloseList();
      SetOriginValue(index);
    });
    // In a window of another size an open list would neither lie at its button nor cover the screen.
    FollowScreen(*this, [this] {
      if (List().IsLive()) CloseList();
    });
  }
  void Show() override {
    ComponentUiBase::Show();
    Button().Show();
  }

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
  void UpdateOptionList(std::vector<TItem> items) {
    SetOptionList(std::move(items));
    List().UpdateOptions();
  }

protected:
  virtual ChoiceButton& Button() const = 0;
  virtual ChoiceList& List() const = 0;
  virtual void OpenList() { List().Show(); }
  virtual void CloseList() { List().Hide(); }
  virtual void Cancel() { CloseList(); }

  void ShowChoice() {
    if (OptionList.empty()) return;
    const TItem& item = OptionList[OriginValue()];
    Button().ChangeView(item.ItemText, item.ItemSprite);
  }
  void Publish() { _onValueChanged.Next(_originValue); }

  int _originValue = 0;  // as it was set

private:
  TSelf& Self() { return static_cast<TSelf&>(*this); }

  int _startValue = 0;
  engine::Subject<int> _onValueChanged;
  FIELDS_ON(ComponentUiBase, OptionList, AS(OriginValue, _originValue), AS(StartValue, _startValue))
};
