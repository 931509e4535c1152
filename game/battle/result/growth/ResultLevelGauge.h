#pragma once
#include "engine/text/TextGraphic.h"
#include "game/card/parts/ExpGauge.h"
#include "game/widgets/picture/ImageLoader.h"

// A face, a level and a bar of experience that runs through every level that was gained.
class ResultLevelGauge : public ComponentUiBase {
public:
  // Of the player or of a bond.
  template <class Record>
  void SetData(const std::string& iconAssetName, const Record& r) {
    SetGrowth(iconAssetName, {r.BeforeLv, r.AfterLv, r.MaxLv, r.BeforeExpPercent, r.AfterExpPercent});
  }
  int LevelsGained() const { return _growth.AfterLv - _growth.BeforeLv; }
  void SetExpGaugeAnimation();

  // Cut to one decimal, without a zero there.
  static std::string PercentText(float share);

private:
  struct Growth {
    int BeforeLv, AfterLv, MaxLv;
    float BeforeExpPercent, AfterExpPercent;
  };

  void SetGrowth(const std::string& iconAssetName, const Growth& growth);
  engine::Routine Run();
  void ShowPercent(int level);
  void SetColor(engine::Color color);

  engine::Ref<ImageLoader> _icon;
  engine::Ref<engine::TextGraphic> _levelText, _expPercentText;
  engine::Ref<ExpGauge> _expGauge;
  engine::Color _activeColor;
  Growth _growth{};
  bool _hasArrived = false;
  FIELDS_ON(ComponentUiBase, _icon, _levelText, _expPercentText, _expGauge, _activeColor)
};
