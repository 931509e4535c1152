/*
 * Matches the liquids placed on the stage with the drawn results by Id. BuildLiquid shows one per
 * result and dresses it by rarity; SetDirection later passes the colour of the current one to the
 * material and the explosion of part C.
 */
#include "game/gacha/performance/GachaLiquidController.h"

#include "engine/render/WorldSprite.h"

REGISTER(GachaLiquidController);

namespace {

void TurnToRainbow(engine::WorldSprite& spark) {
  constexpr float size = 0.4f;
  spark.Transform()->SetLocalScale({size, size, size});
  engine::PropertyBlock own;  // the material is that of all sparks
  own.SetFloat("_Blend", 1);
  spark.SetProperties(std::move(own));
}

}  // namespace

void GachaLiquidController::BuildLiquid(const GachaDirectionList& directionList) {
  for (Liquid& liquid : _liquidList) {
    auto direction = std::ranges::find(directionList, liquid.Id, &GachaDirection::Id);
    // The loop goes over the places, not the results: a place without a result is hidden, and a
    // result without a place is passed over.
    liquid.Root->SetActive(direction != directionList.end());
    if (direction == directionList.end()) continue;
    liquid.Spark->SetActive(direction->IsRare());
    liquid.ScreenFlash->SetActive(direction->IsRare());
    if (direction->Rarity == CorvaneServer::RarityKind::UR) TurnToRainbow(*liquid.SparkSprite);
  }
  BuildOneSerialLiquid(directionList.size());
}

void GachaLiquidController::BuildOneSerialLiquid(size_t directionCount) {
  // Needs at least one entry in _liquidList.
  engine::Ref<engine::Transform> first = _liquidList.front().Root->Transform();
  // A single result stands at the marked location; with any other count the first liquid sits at
  // its parent's origin.
  directionCount == 1 ? first->SetPosition(_oneSerialLocation->Position()) : first->SetLocalPosition({});
}

void GachaLiquidController::SetDirection(int directionIndex) {
  auto liquid = std::ranges::find(_liquidList, directionIndex, &Liquid::Id);
  if (liquid == _liquidList.end()) return;  // more results than places: the last colour stays
  _liquidMaterial->SetColor(liquid->LiquidSprite->Color());
  _cBeginExplosion->SetColor(liquid->LiquidSprite->Color());
}
