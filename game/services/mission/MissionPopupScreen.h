#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"

class MissionDetailPopup;
class MissionPopup;
class ResultMoukoListPopup;

// Each field names a template until the screen has made the popup from it.
class MissionPopupScreen : public ScreenBase {
public:
  engine::Ref<::MissionPopup> MissionPopup;
  engine::Ref<::MissionDetailPopup> MissionDetailPopup;
  engine::Ref<ResultMoukoListPopup> MissionReceiveResultPopup;

  void OnInitialization() override;
  // Of one mission or of all.
  void ShowRewards(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items);
  FIELDS_ON(ScreenBase, MissionPopup, MissionDetailPopup, MissionReceiveResultPopup)
};
