/*
 * Shows one enemy's picture on a toggle button. Without a thumbnail name the button is hidden; the
 * owner hands in the toggle group that the button joins.
 */
#include "game/quest/enemy/EnemyIconHolder.h"

#include "game/net/records/Quests.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EnemyIconHolder);

void EnemyIconHolder::OnInitialization() { InitializationUis({_button, _enemyIcon}); }

void EnemyIconHolder::SetData(const QuestEnemyRecord& enemy) {
  _enemyIcon->SetAnimation(false).Load(enemy->ThumbnailAssetName);
  _button->SetVisible(!enemy->ThumbnailAssetName.empty());
}

void EnemyIconHolder::SetToggleGroup(const engine::Ref<ToggleButtonGroup>& group) { _button->SetGroup(group); }
