#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/performance/GachaDirection.h"

// A liquid for each result in part A, whose colour part C bursts in.
class GachaLiquidController : public ControllerBase {
public:
  struct Liquid {
    int Id = 0;
    engine::Ref<engine::SceneObject> Root, Spark, ScreenFlash;
    engine::Ref<engine::WorldSprite> LiquidSprite, SparkSprite;
    FIELDS(Id, Root, Spark, ScreenFlash, LiquidSprite, SparkSprite)
  };

  // The rare ones spark and flash.
  void BuildLiquid(const GachaDirectionList& directionList);
  void SetDirection(int directionIndex);

private:
  void BuildOneSerialLiquid(size_t directionCount);

  std::vector<Liquid> _liquidList;
  engine::Ref<engine::Transform> _oneSerialLocation;
  engine::Ref<engine::WorldSprite> _cBeginExplosion;
  engine::Ref<engine::Material> _liquidMaterial;
  FIELDS_ON(ControllerBase, _liquidList, _oneSerialLocation, _cBeginExplosion, _liquidMaterial)
};
