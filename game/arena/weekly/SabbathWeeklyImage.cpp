/*
 * Grows when shown, takes on the pictures of a rank, and shrinks away at the end. The rank yields
 * a category, which finds a row in each of two tables, and a star, which picks the icon within its
 * row.
 */
#include "game/arena/weekly/SabbathWeeklyImage.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/arena/weekly/SabbathWeeklyGlowImage.h"
#include "game/arena/weekly/SabbathWeeklyMotion.h"
#include "game/core/define/Sabbath.h"
#include "game/net/records/Arena.h"

REGISTER(SabbathWeeklyImage);

namespace {

void ShowAtNativeSize(engine::Image& image, const engine::Ref<engine::Sprite>& sprite) {
  // Switches on as well as off, so a later rank with a sprite brings the picture back.
  image.SceneObject()->SetActive(sprite != nullptr);
  if (!sprite) return;
  image.SetSprite(sprite);
  image.UseNativeSize();
}

}  // namespace

void SabbathWeeklyImage::OnInitialization() { _imageGlow->Initialization(); }

void SabbathWeeklyImage::OnShow() {
  _growing = engine::Start(*this, SabbathWeeklyMotion::Grow(*this, Transform(), _scaleFrame));
}

void SabbathWeeklyImage::SetSabbathRank(const engine::Rec<CorvaneServer::SabbathRankResponse>& rank) {
  const std::string category = Define::GetRankCategory(rank);
  const int star = Define::GetRankStar(rank);
  auto icons = std::ranges::find(_rankIconSprites, category, &RankSprite::RankCategory);
  auto glow = std::ranges::find(_rankGlowSprites, category, &RankGlowSprite::RankCategory);
  // Stars count from 1, the list from 0: of three icons star 3 takes index 2, while stars 0 and 4
  // find none.
  bool hasIcon = icons != _rankIconSprites.end() && star >= 1 && star <= std::ssize(icons->IconSprites);
  ShowAtNativeSize(*_image, hasIcon ? icons->IconSprites[star - 1] : nullptr);
  ShowAtNativeSize(*_imageGlow->Image(), glow != _rankGlowSprites.end() ? glow->Sprite : nullptr);
  _rankNameText->SetText(rank->RankName);
}

void SabbathWeeklyImage::StartGlow() { _imageGlow->SetGlow(); }

void SabbathWeeklyImage::OnShrinkImage() {
  // Growth sets the same scale and would work against the shrinking.
  _growing.Stop();
  engine::Start(*this, SabbathWeeklyMotion::ShrinkAway(*this, Transform(), _scaleFrame));
}
