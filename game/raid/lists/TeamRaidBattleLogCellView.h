#pragma once
#include "game/raid/fwd.h"
#include "game/widgets/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// Who has hit which boss for how much. A tap shows the battle.
class TeamRaidBattleLogCellView : public CorvaneCellViewBase {
public:
  void SetData(const engine::Rec<CorvaneServer::TeamRaidBattleLogResponse>& log,
               const engine::Ref<TeamRaidWindow>& window);

private:
  engine::Ref<engine::TextGraphic> _userNameText, _logText;
  engine::Ref<ImageLoader> _bossIcon;
  engine::Ref<SimpleButton> _button;
  engine::SubscriptionSlot _tap;
  FIELDS_ON(CorvaneCellViewBase, _userNameText, _logText, _bossIcon, _button)
};
