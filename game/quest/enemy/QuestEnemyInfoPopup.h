#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/quest/fwd.h"

class RecommendDeckListScroller;

class EnemyInfoPanel;

// The enemies of a stage on one tab, the decks that the server proposes for it on the other.
class QuestEnemyInfoPopup : public PopUp {
public:
  void OnInitialization() override;
  // Always on the enemies' tab, with the one that was chosen last.
  void OnShow() override;

  void SetData(const QuestStageRecord& stage);
  // Without decks their tab is gone.
  QuestEnemyInfoPopup& SetRecommendDeckData(
      const std::vector<engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse>>& decks);

private:
  void ShowTab(bool isEnemyTab);

  engine::Ref<EnemyInfoPanel> _enemyPanel;
  engine::Ref<ToggleButtonGroup> _tabGroup;
  engine::Ref<engine::SceneObject> _recommendDeckContainer;
  engine::Ref<ToggleButton> _enemyInfoTabToggle, _recommendDeckTabToggle;
  engine::Ref<RecommendDeckListScroller> _recommendDeckListScroller;
  FIELDS_ON(PopUp, _enemyPanel, _tabGroup, _recommendDeckContainer, _enemyInfoTabToggle, _recommendDeckTabToggle,
            _recommendDeckListScroller)
};
