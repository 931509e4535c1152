#pragma once
#include "game/arena/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// What each row says of a player: face, name, level, epithet, rank and score. Prefab/arena/user_row has the parts.
class SabbathUserCellView : public CorvaneCellViewBase {
public:
  // White for a player. A clear npcColor stands for the usual one.
  static engine::Color NameColor(CorvaneServer::SabbathUserKind kind, engine::Color npcColor);

protected:
  // The computer's opponents have neither score nor epithet, and no profile to open.
  void ShowUser(const engine::Rec<CorvaneServer::UserProfileResponse>& user, CorvaneServer::SabbathUserKind kind);

private:
  void SetNpcUi(CorvaneServer::SabbathUserKind kind);

  engine::Ref<ImageLoader> _userIcon, _rankIcon;
  engine::Ref<engine::TextGraphic> _lvText, _nameText, _akaText, _scoreText;
  engine::Ref<engine::SceneObject> _akaContainer;
  engine::Ref<SimpleButton> _userIconButton;
  engine::Color _npcNameTextColor{0, 0, 0, 0};
  engine::SubscriptionSlot _clickUserIconDisposable;

  FIELDS_ON(CorvaneCellViewBase, _userIcon, _rankIcon, _lvText, _nameText, _akaText, _scoreText, _akaContainer,
            _userIconButton, _npcNameTextColor)
};
