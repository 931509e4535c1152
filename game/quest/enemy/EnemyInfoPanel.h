#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/quest/fwd.h"
#include "game/widgets/fwd.h"

class EnemyIconHolder;

// A row of enemies, and the chosen one with its skills: Prefab/quest/enemy_panel.
class EnemyInfoPanel : public SimplePanel {
public:
  void OnInitialization() override;
  // With the one that was chosen last.
  void OnShow() override;
  // The first is chosen.
  void SetEnemyList(const std::vector<QuestEnemyRecord>& enemies);
  void SetEnemyData(const QuestEnemyRecord& enemy);

private:
  void AddIcon(const QuestEnemyRecord& enemy);
  void MarkChosen();

  engine::Ref<engine::TextGraphic> _enemyNameText, _levelText;
  engine::Ref<ImageLoader> _enemyImage;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<SkillDetailPanel> _skillDetailPanel;
  engine::Ref<engine::SceneObject> _nymphInfoContainer;
  engine::Ref<ImageLoader> _nymphPointIconImageLoader;
  engine::Ref<engine::TextGraphic> _nymphPointNameText, _nymphPointText;
  engine::Ref<EnemyIconHolder> _iconTemplate;
  engine::Ref<engine::RectTransform> _iconRoot;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Ref<engine::SceneObject> _devider;
  int _scrollEnemyCount = 8;  // from here on the row of icons scrolls
  std::vector<engine::Ref<EnemyIconHolder>> _holders;
  int _lastSelectedEnemyIndex = 0;

  FIELDS_ON(SimplePanel, _enemyNameText, _levelText, _enemyImage, _elementIcon, _skillDetailPanel, _nymphInfoContainer,
            _nymphPointIconImageLoader, _nymphPointNameText, _nymphPointText, _iconTemplate, _iconRoot, _toggleGroup,
            _devider, _scrollEnemyCount)
};
