#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// An entry of the menu whose lock, badge, ribbon and hint the server decides.
class HomeButton : public ComponentUiBase {
public:
  std::string DisableInfoText;  // why it is locked

  void OnInitialization() override;
  void OnShow() override;

  engine::Ref<SimpleButton> Button();
  engine::Ref<engine::SceneObject> Badge() const { return _badge; }
  void SetData(const CorvaneServer::CommonButtonResponse& data);

private:
  engine::Ref<SimpleButton> _button;  // none: the one beside it
  engine::Ref<engine::SceneObject> _banner, _badge, _guideObject;
  engine::Ref<engine::TextGraphic> _bannerText, _badgeText, _guideText;
  FIELDS_ON(ComponentUiBase, _button, _banner, _bannerText, _badge, _badgeText, _guideObject, _guideText)
};
