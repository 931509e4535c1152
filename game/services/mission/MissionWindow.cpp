/*
 * Opens the mission popup and closes the window when that popup hides. An opener may supply event
 * categories and name the current one before the window is shown; otherwise the popup has the
 * controller fetch them. If a reward was received, closing tells the opener how many badges are
 * left.
 */
#include "game/services/mission/MissionWindow.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/mission/MissionController.h"
#include "game/services/mission/MissionData.h"
#include "game/services/mission/MissionPopup.h"
#include "game/services/mission/MissionPopupScreen.h"

REGISTER(MissionWindow);

// However the popup goes: by the player, at any moment of its animation, or with all others after an error.
void MissionWindow::OnInitialization() {
  _closing.Subscribe(MissionPopupScreen()->MissionPopup->HideObservable(), *this, [this] { Close(); });
  SetIsReady(true);
}

void MissionWindow::OnShow() { Common::PopUp().Custom(MissionPopupScreen()->MissionPopup).Show(); }

// Loads the categories again, whereupon the popup requests the current missions too. In event mode
// the opener's list is just published again.
void MissionWindow::OnNewDay() { MissionController()->GetCategoryList(); }

void MissionWindow::Close() {
  // Unsubscribes first, so that the popup hiding during the close cannot call Close a second time.
  _closing.Clear();
  // Reported before the base class closes the window, and only after a receipt, since otherwise
  // the opener's count still holds.
  if (MissionData()->HasReceivedReward) _onClosedAfterReceived.Next(MissionData()->GetCurrentTotalBadgeCount());
  WindowBase::Close();
}

void MissionWindow::SetEventMissionData(const std::vector<Category>& missionCategoryList, bool isChallenge) {
  // Both flags are set before the list, so that an observer of the list already finds the right
  // mode.
  MissionData()->IsEventMode = true;
  MissionData()->IsChallenge = isChallenge;
  MissionData()->CategoryList.Set(
      engine::Rec<CorvaneServer::MissionGetMissionCategoryListResponse>::New({missionCategoryList}));
}

void MissionWindow::SetCurrentMissionCategory(const Category& category) {
  // If this is not called, or names a category the list does not hold, the popup takes the first
  // one.
  MissionData()->SetCurrentCategory(*category);
}

engine::Ref<::MissionData> MissionWindow::MissionData() { return GetData<::MissionData>(); }
engine::Ref<::MissionController> MissionWindow::MissionController() { return GetController<::MissionController>(); }
engine::Ref<::MissionPopupScreen> MissionWindow::MissionPopupScreen() { return GetScreen<::MissionPopupScreen>(); }
