#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/services/booster/BoosterList.h"
#include "game/widgets/fwd.h"

// One booster with the time that it still runs.
class BoosterElementPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterResponse>& booster);
  // On a template: the owner's panels go, and it gets a copy for each booster.
  void ReplacePanels(CorvaneBehaviour& owner, std::vector<engine::Ref<BoosterElementPanel>>& panels,
                     const BoosterList::Boosters& boosters);

private:
  void Draw(const std::string& endDateTime);

  engine::Ref<ImageLoader> _icon;
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<engine::TextGraphic> _timeText;
  engine::SubscriptionSlot _timeDisposable;
  FIELDS_ON(SimplePanel, _icon, _nameText, _timeText)
};
