#pragma once
#include "game/quest/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

struct SoloRaidRankingCellData {
  int DataIndex = 0;  // the place, from 0
  engine::Rec<CorvaneServer::SoloRaidUserRankingResponse> RankingData;
};

// A player, the best score, and the dresses that made it.
class SoloRaidRankingCellView : public CorvaneCellViewBase {
public:
  void SetData(const SoloRaidRankingCellData& data);

private:
  void ShowUser(const engine::Rec<CorvaneServer::UserProfileResponse>& user);

  engine::Ref<ImageLoader> _userIcon;
  engine::Ref<engine::TextGraphic> _rankingText, _lvText, _nameText, _akaText, _scoreText;
  engine::Ref<engine::Image> _medalImage;
  std::vector<engine::Ref<engine::Sprite>> _medalSprites;  // by place; the last is for all further ones
  engine::Ref<SimpleButton> _userIconButton;
  std::vector<engine::Ref<QuestRecommendedThumbnailCell>> _dressCellList;
  engine::Ref<engine::SceneObject> _noUnitDataText;
  engine::SubscriptionSlot _clickUserIconDisposable;
  FIELDS_ON(CorvaneCellViewBase, _userIcon, _rankingText, _lvText, _nameText, _akaText, _scoreText, _medalImage,
            _medalSprites, _userIconButton, _dressCellList, _noUnitDataText)
};
