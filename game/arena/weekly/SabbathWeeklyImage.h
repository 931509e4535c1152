#pragma once
#include "engine/stream/Routine.h"
#include "game/arena/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

class SabbathWeeklyGlowImage;

// The lettering or the emblem: it grows when it is shown.
class SabbathWeeklyImage : public ComponentUiBase {
public:
  struct RankSprite {
    std::string RankCategory;
    std::vector<engine::Ref<engine::Sprite>> IconSprites;  // by stars
    FIELDS(RankCategory, IconSprites)
  };
  struct RankGlowSprite {
    std::string RankCategory;
    engine::Ref<engine::Sprite> Sprite;
    FIELDS(RankCategory, Sprite)
  };

  void OnInitialization() override;
  void OnShow() override;

  // What the tables lack for that rank is hidden.
  void SetSabbathRank(const engine::Rec<CorvaneServer::SabbathRankResponse>& rank);
  void StartGlow();
  // And goes.
  void OnShrinkImage();

private:
  int _scaleFrame = 1;
  engine::Ref<engine::Image> _image;
  engine::Ref<SabbathWeeklyGlowImage> _imageGlow;
  engine::Ref<engine::TextGraphic> _rankNameText;
  std::vector<RankSprite> _rankIconSprites;
  std::vector<RankGlowSprite> _rankGlowSprites;
  engine::Run _growing;

  FIELDS_ON(ComponentUiBase, _scaleFrame, _image, _imageGlow, _rankNameText, _rankIconSprites, _rankGlowSprites)
};
