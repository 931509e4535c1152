#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The player's episode keys in the header.
class EpisodeReleaseKeyPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  void SetKey(const CorvaneServer::CommonItemResponse& key);

  engine::Ref<engine::TextGraphic> _text;  // the panel stays hidden without one
  engine::Ref<ImageLoader> _icon;
  engine::Ref<CommonToolTip> _commonToolTip;
  FIELDS_ON(SimplePanel, _text, _icon, _commonToolTip)
};
