#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// How many places are taken of how many, and where the layout has the plus button the way to more.
class SlotCountPanelBase : public SimplePanel {
public:
  void OnInitialization() override;

protected:
  virtual void FollowCount() = 0;
  virtual void OpenExtension() = 0;
  void ShowCount(int count, int limit);

private:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<SimpleButton> _plusButton;
  FIELDS_ON(SimplePanel, _text, _plusButton)
};
