/*
 * Shows a row of enemy icons and the details of the chosen enemy. SetEnemyList rebuilds the icons
 * from a template, shows the first enemy and marks its icon; a click fills in the details and
 * records the index. MarkChosen goes by that index, so OnShow brings back the last choice.
 */
#include "game/quest/enemy/EnemyInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/net/records/Events.h"
#include "game/net/records/Quests.h"
#include "game/quest/enemy/EnemyIconHolder.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EnemyInfoPanel);

void EnemyInfoPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_elementIcon, _skillDetailPanel, _toggleGroup});
  _devider->SetActive(false);
}

void EnemyInfoPanel::OnShow() {
  _skillDetailPanel->Show();
  MarkChosen();
}

void EnemyInfoPanel::MarkChosen() {
  for (auto& holder : _holders) {
    bool isChosen = holder->IconIndex == _lastSelectedEnemyIndex;
    holder->Button()->SetState(isChosen ? ToggleButtonState::Selected : ToggleButtonState::Default);
  }
}

void EnemyInfoPanel::SetEnemyList(const std::vector<QuestEnemyRecord>& enemies) {
  // The member is emptied along with the closing, so that AddIcon numbers the new icons from 0.
  for (auto& holder : std::exchange(_holders, {})) holder->Close();
  _devider->SetActive(std::ssize(enemies) >= _scrollEnemyCount);
  for (auto& enemy : enemies) AddIcon(enemy);
  _iconRoot->SetAnchoredPosition({0, 0});
  _lastSelectedEnemyIndex = 0;
  // An empty list has no front, so the details are then left as they are.
  if (!enemies.empty()) SetEnemyData(enemies.front());
  MarkChosen();
}

void EnemyInfoPanel::AddIcon(const QuestEnemyRecord& enemy) {
  // Taken before the icon is added, so the index equals its position in _holders.
  int index = static_cast<int>(_holders.size());
  EnemyIconHolder& holder =
      *_holders.emplace_back(AddCorvaneBehaviour(_iconTemplate, engine::Ref<engine::Transform>(_iconRoot)));
  holder.IconIndex = index;
  holder.SetData(enemy);
  holder.SetToggleGroup(_toggleGroup);
  // The enemy and index are captured by value, as the caller's list may be gone by the time of a
  // click.
  holder.OnClickDisposable.Subscribe(holder.Button()->OnClickAsObservable(), holder, [this, enemy, index] {
    SetEnemyData(enemy);
    _lastSelectedEnemyIndex = index;
  });
}

void EnemyInfoPanel::SetEnemyData(const QuestEnemyRecord& enemy) {
  _enemyNameText->SetText(enemy->Name);
  _levelText->SetText(std::to_string(enemy->Lv));
  _enemyImage->Replace(enemy->ThumbnailAssetName);
  _elementIcon->SetElement(enemy->Element);
  _skillDetailPanel->SetSkill(enemy->SkillList);

  auto& bonus = enemy->NymphEventEnemyInfo;
  // Below 1 point the whole container is hidden, whatever is set inside it.
  _nymphInfoContainer->SetActive(bonus->BonusPoint >= 1);
  _nymphPointText->SetText(std::to_string(bonus->BonusPoint));
  _nymphPointNameText->SetText(bonus->BonusPointName);
  _nymphPointIconImageLoader->Load(bonus->BonusPointAssetName);
}
