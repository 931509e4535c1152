#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/quest/fwd.h"

class RecommendDeckListScroller;

// The enemies of a stage on one tab, the decks that the server proposes for it on the other.
class QuestEnemyInfoPopup : public PopUp {
public:
  void OnInitialization() override;
  // Always on the enemies' tab, with the one that was chosen last.
  void OnShow() override;

  void SetData(const QuestStageRecord& stage);
  void SetData(const std::vector<QuestEnemyRecord>& enemies);
  void SetEnemyData(const QuestEnemyRecord& enemy);
  // Without decks their tab is gone.
  QuestEnemyInfoPopup& SetRecommendDeckData(
      const std::vector<engine::Rec<CorvaneServer::QuestSelectorRecommendDeckResponse>>& decks);

private:
  static constexpr size_t ScrollEnemyCount = 8;  // from here on the row of icons scrolls

  void AddIcon(const QuestEnemyRecord& enemy);
  void ShowTab(bool isEnemyTab);

  engine::Ref<engine::TextGraphic> _enemyNameText, _levelText;
  engine::Ref<ImageLoader> _enemyImage;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<SkillDetailPanel> _skillDetailPanel;
  engine::Ref<engine::SceneObject> _nymphInfoContainer;
  engine::Ref<ImageLoader> _nymphPointIconImageLoader;
  engine::Ref<engine::TextGraphic> _nymphPointNameText, _nymphPointText;

  engine::Ref<EnemyIconHolder> _iconTemplate;
  engine::Ref<engine::RectTransform> _iconRoot;
  engine::Ref<ToggleButtonGroup> _toggleGroup, _tabGroup;
  engine::Ref<engine::SceneObject> _devider;
  std::vector<engine::Ref<EnemyIconHolder>> _holders;
  int _lastSelectedEnemyIndex = 0;

  engine::Ref<engine::SceneObject> _enemyInfoContainer, _recommendDeckContainer;
  engine::Ref<ToggleButton> _enemyInfoTabToggle, _recommendDeckTabToggle;
  engine::Ref<RecommendDeckListScroller> _recommendDeckListScroller;
  FIELDS_ON(PopUp, _enemyNameText, _levelText, _enemyImage, _elementIcon, _skillDetailPanel, _nymphInfoContainer,
            _nymphPointIconImageLoader, _nymphPointNameText, _nymphPointText, _iconTemplate, _iconRoot, _toggleGroup,
            _tabGroup, _devider, _enemyInfoContainer, _recommendDeckContainer, _enemyInfoTabToggle,
            _recommendDeckTabToggle, _recommendDeckListScroller)
};
