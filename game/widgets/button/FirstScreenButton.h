#pragma once
#include "engine/object/Component.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The way into a part of a feature, as the server offers it on the feature's first screen. The screen says why it is
// closed when it is tapped all the same.
class FirstScreenButton : public engine::Component {
public:
  engine::Ref<SimpleButton> Button;
  std::string DisableInfoText;

  void SetData(const engine::Rec<CorvaneServer::CommonButtonResponse>& data);

private:
  engine::Ref<engine::SceneObject> _badgeObject;
  engine::Ref<engine::TextGraphic> _badgeText;
  engine::Ref<engine::SceneObject> _bannerObject;
  engine::Ref<engine::TextGraphic> _bannerText;
  engine::Ref<engine::SceneObject> _guideObject;
  engine::Ref<engine::TextGraphic> _guideText;
  FIELDS(Button, _badgeObject, _badgeText, _bannerObject, _bannerText, _guideObject, _guideText)
};
