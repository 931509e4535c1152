/*
 * Finds the quest parts of a window through WindowBase. A class with this role must derive from
 * WindowBase too, or the reference cast throws std::bad_cast.
 */
#include "game/quest/IQuestSelectWindow.h"

#include "game/framework/window/WindowBase.h"
#include "game/quest/QuestSelectController.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectPopupScreen.h"

engine::Ref<QuestSelectData> IQuestSelectWindow::QuestSelectData() {
  // The leading :: is needed because the method hides the class of the same name.
  return dynamic_cast<WindowBase&>(*this).GetData<::QuestSelectData>();
}

engine::Ref<QuestSelectController> IQuestSelectWindow::QuestSelectController() {
  return dynamic_cast<WindowBase&>(*this).GetController<::QuestSelectController>();
}

engine::Ref<QuestSelectPopupScreen> IQuestSelectWindow::QuestSelectPopupScreen() {
  return dynamic_cast<WindowBase&>(*this).GetScreen<::QuestSelectPopupScreen>();
}

std::vector<SpecialEffectRecord> IQuestSelectWindow::SpecialEffectCardList() {
  // Expects the response to be there already.
  return QuestSelectData()->GetSpecialEffectCardListResponse.Value()->SpecialEffectCardList;
}
