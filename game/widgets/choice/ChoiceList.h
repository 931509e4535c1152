#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// The open list of a combo box or a dropdown: a row for each option over everything else, and behind them a blocker on
// which a tap cancels. So does the back key.
class ChoiceList : public ComponentUiBase {
public:
  void Initialization() override;
  void OnShow() override;

  engine::Stream<> OnCancelAsObservable() const { return _onCancel; }
  // With the place of the option.
  engine::Stream<int> OnSelectAsObservable() const { return _onSelect; }
  // Builds the rows anew.
  void UpdateOptions();

protected:
  virtual int OptionCount() const = 0;
  virtual const std::string& OptionText(int index) const = 0;
  virtual engine::Stream<> ClicksOf(const ToggleButton& row) const = 0;
  // Shows which option is chosen.
  virtual void SetRowStates() = 0;
  // Before the rows are shown.
  virtual void SetViewportPosition() {}

  engine::Canvas& ScreenCanvas() const;
  float ItemHeight() const;

  engine::Ref<engine::RectTransform> _viewportRectTransform;
  std::vector<engine::Ref<ToggleButton>> _rows;

private:
  void CreateRows();
  void SetBlocker();

  engine::Ref<engine::Transform> _contentRectTransform;
  engine::Ref<ToggleButtonGroup> _group;
  engine::Ref<engine::Canvas> _contentCanvas;
  engine::Ref<ToggleButton> _templeteItem;
  engine::Ref<engine::TextGraphic> _templeteitemText;
  engine::Ref<engine::RectTransform> _blockerRectTransform;
  engine::Ref<engine::Canvas> _blockerCanvas;
  engine::Ref<engine::Button> _blockerButton;
  engine::Subject<> _onCancel;
  engine::Subject<int> _onSelect;
  engine::SubscriptionSlot _blockButtonDisposer;
  FIELDS_ON(ComponentUiBase, _viewportRectTransform, _contentRectTransform, _group, _contentCanvas, _templeteItem,
            _templeteitemText, _blockerRectTransform, _blockerCanvas, _blockerButton)
};
