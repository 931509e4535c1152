/*
 * Declares a panel that takes one booster record and shows it with an icon, a name and a time.
 * Draw needs only the end time, so the time text can be renewed without the record.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// One booster with the time that it still runs.
class BoosterElementPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterResponse>& booster);

private:
  void Draw(const std::string& endDateTime);

  engine::Ref<ImageLoader> _icon;
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<engine::TextGraphic> _timeText;
  engine::SubscriptionSlot _timeDisposable;
  FIELDS_ON(SimplePanel, _icon, _nameText, _timeText)
};
