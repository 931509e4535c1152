/*
 * Connects an event's stage list and its drop button to the quest data and popups. The children
 * are initialised first, shown together later, and the list is filled through SetStageList.
 */
#include "game/event/EventQuestListScrollerPanel.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectPopupScreen.h"
#include "game/quest/drops/QuestDropDetailPopup.h"
#include "game/quest/lists/QuestStageListScroller.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(EventQuestListScrollerPanel);

void EventQuestListScrollerPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_stageListScroller, _dropDetailButton});
  _dropDetailButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().QuestDropDetailPopup()).Show(); });
}

void EventQuestListScrollerPanel::OnShow() { ShowUis({_stageListScroller, _dropDetailButton}); }

void EventQuestListScrollerPanel::SetStageList(const std::vector<QuestStageRecord>& stages) {
  // The kind is read at this moment, so CurrentQuestKind must already fit these stages; a later
  // change reaches the list only with another call.
  _stageListScroller->SetQuestKind(Data().CurrentQuestKind.Value()).SetStageData(stages);
}
