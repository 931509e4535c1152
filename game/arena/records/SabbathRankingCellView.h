#pragma once
#include "game/arena/parts/SabbathUserCellView.h"

// A player with her place.
class SabbathRankingCellView : public SabbathUserCellView {
public:
  void SetData(const SabbathUserRecord& user, bool isMyData);

private:
  engine::Ref<engine::TextGraphic> _rankingText;
  engine::Ref<engine::Image> _medalImage;
  std::vector<engine::Ref<engine::Sprite>> _medalSprites;  // by place; the last is for all further ones
  engine::Color _myRankingColor;
  engine::Ref<engine::SceneObject> _myRowObject;

  FIELDS_ON(SabbathUserCellView, _rankingText, _medalImage, _medalSprites, _myRankingColor, _myRowObject)
};
