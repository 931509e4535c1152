#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class JewelToolTip;

// The player's jewels in the header, with the way to the shop where a screen wants it.
class JewelPanel : public SimplePanel {
public:
  void OnInitialization() override;
  // Hidden at first.
  void SetVisiblePlusButton(bool visible) { _plusButtonObject->SetActive(visible); }

private:
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderJewelResponse>& jewel);

  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ImageLoader> _icon;
  engine::Ref<JewelToolTip> _toolTip;
  engine::Ref<SimpleButton> _plusButton;
  engine::Ref<engine::SceneObject> _plusButtonObject;
  FIELDS_ON(SimplePanel, _text, _icon, _toolTip, _plusButton, _plusButtonObject)
};
