#pragma once
#include <string>
#include <vector>

#include "game/widgets/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A row with a place, a picture, a name and its damage, on Prefab/raid/place_row: of a team or of a member.
class TeamRaidPlaceCellBase : public CorvaneCellViewBase {
protected:
  struct Line {
    int Rank = 0;
    std::string IconAssetName, Name;
    int Damage = 0;
    bool IsOwn = false;
  };

  void SetLine(const Line& line, engine::Action onTap);
  // The first places have icons, all others their number.
  void SetRank(int rank);
  static bool IsOwnUser(const std::string& userId);

  engine::Ref<ImageLoader> _icon;
  engine::Ref<SimpleButton> _button;

private:
  engine::Ref<engine::TextGraphic> _rankText, _nameText, _totalDamageText;
  std::vector<engine::Ref<engine::SceneObject>> _rankIcons;
  engine::Ref<engine::SceneObject> _caret;
  engine::SubscriptionSlot _tap;
  FIELDS_ON(CorvaneCellViewBase, _icon, _button, _rankText, _nameText, _totalDamageText, _rankIcons, _caret)
};
