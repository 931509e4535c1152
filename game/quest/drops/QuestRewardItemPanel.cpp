/*
 * Turns reward records into a list of items with the amount text disabled. New data moves the list
 * back to its top, and an empty set of rewards hides it.
 */
#include "game/quest/drops/QuestRewardItemPanel.h"

#include "game/widgets/item/ClientMouko.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

REGISTER(QuestRewardItemPanel);

void QuestRewardItemPanel::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_questSuccessReward}); }

void QuestRewardItemPanel::SetData(const ItemRecords& rewards) {
  _questSuccessReward->SetMoukoList(ToMoukoList(rewards));
  _questSuccessReward->SetDisableAmountText(true);
  _questSuccessReward->SetVisible(!rewards.empty());
  _questSuccessReward->MoveTop();
}

void QuestRewardItemPanel::SetDefault() {
  _questSuccessReward->SetMoukoList({});
  _questSuccessReward->Show();
}
