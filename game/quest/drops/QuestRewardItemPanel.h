/*
 * Wraps one item list for drops: SetDefault empties it while they are awaited, and SetData fills
 * it.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Things that may drop, without their amounts.
class QuestRewardItemPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const ItemRecords& rewards);
  void SetDefault();

private:
  engine::Ref<ClientMoukoListPanel> _questSuccessReward;
  FIELDS_ON(SimplePanel, _questSuccessReward)
};
