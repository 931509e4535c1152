#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/home/PanelSlide.h"
#include "game/widgets/fwd.h"

class RoomData;

// The drawer with the tabs of characters, cards and backgrounds.
class RoomFunctionPanel : public SimplePanel {
public:
  using SimplePanel::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // It slides out, and comes back as it was.
  void Hide() override;
  void MoveWithAnimation(float targetX, engine::Callback callback = {});

private:
  void SetOpened(bool isOpened);

  engine::Ref<TabGroup> _tab;
  engine::Ref<SimpleButton> _showButton, _hideButton;
  PanelSlide _slide;
  float _animationTime = 0.2f;
  float _shownPositionX = -315, _hidePositionX = 120;
  engine::Ref<RoomData> _roomData;

  FIELDS_ON(SimplePanel, _tab, _showButton, _hideButton, _animationTime, _shownPositionX, _hidePositionX)
};
