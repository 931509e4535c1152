/*
 * Fills a popup with two tabs and switches between their contents. SetData passes the stage's
 * enemies to the enemy panel, SetRecommendDeckData passes the decks to the scroller, and both
 * toggles report to ShowTab, which shows one side and hides the other.
 */
#include "game/quest/enemy/QuestEnemyInfoPopup.h"

#include "game/net/records/Quests.h"
#include "game/quest/enemy/EnemyInfoPanel.h"
#include "game/quest/enemy/RecommendDeckListScroller.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(QuestEnemyInfoPopup);

void QuestEnemyInfoPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_enemyPanel, _tabGroup, _enemyInfoTabToggle, _recommendDeckTabToggle, _recommendDeckListScroller});
  _enemyInfoTabToggle->OnChangedSelectedAsObservable().Subscribe(*this, [this] { ShowTab(true); });
  _recommendDeckTabToggle->OnChangedSelectedAsObservable().Subscribe(*this, [this] { ShowTab(false); });
}

void QuestEnemyInfoPopup::OnShow() {
  // The list is shown along with the popup, though its container belongs to the other tab; ShowTab
  // alone decides whether that container is active.
  _recommendDeckListScroller->Show();
  _enemyInfoTabToggle->SetState(ToggleButtonState::Selected);
  _recommendDeckTabToggle->SetState(ToggleButtonState::Default);
}

void QuestEnemyInfoPopup::ShowTab(bool isEnemyTab) {
  _enemyPanel->SetVisible(isEnemyTab);
  _recommendDeckContainer->SetActive(!isEnemyTab);
}

void QuestEnemyInfoPopup::SetData(const QuestStageRecord& stage) { _enemyPanel->SetEnemyList(stage->EnemyInfoList); }

QuestEnemyInfoPopup& QuestEnemyInfoPopup::SetRecommendDeckData(
    const std::vector<engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse>>& decks) {
  _recommendDeckListScroller->SetData(decks);
  // The scroller has taken the empty list too, so no decks of an earlier stage remain behind the
  // hidden tab.
  _recommendDeckTabToggle->SetVisible(!decks.empty());
  return *this;
}
