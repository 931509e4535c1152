/*
 * Declares a screen with two groups of buttons, regular and banner, each with its own prefab and
 * root. The menu decides how many of each there are.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"

class BackgroundImageLoader;
class OtherFirstScreenButton;

// Ready with its background; the buttons come when the server has named them.
class OtherFirstScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void SetButtonListData(const CorvaneServer::OtherFirstScreenResponse& data);

  engine::Ref<engine::Transform> _regularButtonRoot, _bannerButtonRoot;
  engine::Ref<OtherFirstScreenButton> _regularButtonPrefab, _bannerButtonPrefab;
  engine::Ref<BackgroundImageLoader> _background;
  // The buttons made from the latest menu, kept so that the next one can close them.
  std::vector<engine::Ref<OtherFirstScreenButton>> _buttons;
  FIELDS_ON(ScreenBase, _regularButtonRoot, _regularButtonPrefab, _bannerButtonRoot, _bannerButtonPrefab, _background)
};
