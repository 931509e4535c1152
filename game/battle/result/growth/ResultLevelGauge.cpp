/*
 * Shows a level with its experience bar and animates the growth from the old values to the new.
 * SetGrowth stores the numbers and displays the starting point; SetExpGaugeAnimation then launches
 * Run, which fills the bar once per level, so the data must be set first.
 */
#include "game/battle/result/growth/ResultLevelGauge.h"

#include "engine/ui/Image.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/item/CommonFlash.h"

REGISTER(ResultLevelGauge);

std::string ResultLevelGauge::PercentText(float share) {
  // Takes a share from 0 to 1 and counts in tenths of a percent: 0.4567 becomes 456 and reads
  // "45.6%", while 0.45 becomes 450 and reads "45%".
  int tenths = static_cast<int>(share * 1000 + 0.001f);  // 0.45 is a hair less as a float
  return std::to_string(tenths / 10) + (tenths % 10 ? "." + std::to_string(tenths % 10) : "") + "%";
}

void ResultLevelGauge::SetGrowth(const std::string& iconAssetName, const Growth& growth) {
  _growth = growth;
  InitializationUis({*this, _icon, _expGauge});
  _icon->Load(iconAssetName);
  _expGauge->SetLevelMax(growth.BeforeLv >= growth.MaxLv).Show();
  _expGauge->Body->SetNextValue(growth.BeforeExpPercent);
  _levelText->SetText(std::to_string(growth.BeforeLv));
  _expPercentText->SetText(PercentText(growth.BeforeExpPercent));
}

// Expects the level the bar is filling towards, not the one in the level text.
void ResultLevelGauge::ShowPercent(int level) {
  _expPercentText->SetText(level < _growth.MaxLv ? PercentText(_expGauge->Body->CurrentValue.Value()) : "--%");
}

void ResultLevelGauge::SetColor(engine::Color color) {
  _expPercentText->SetColor(color);
  _expGauge->Body->Image()->SetColor(color);
}

// Returns at once; a caller that has to wait must time it by itself, for instance from
// LevelsGained.
void ResultLevelGauge::SetExpGaugeAnimation() { engine::Start(*this, Run()); }

engine::Routine ResultLevelGauge::Run() {
  SimpleGauge& bar = *_expGauge->Body;
  SetColor(_activeColor);
  _expGauge->SetLevelMax(false).FadeInFlash();
  // From level 3 to 5 the bar fills to the end twice, at 3 and 4, and then to AfterExpPercent at
  // 5. Without a gained level there is just that last pass.
  for (int level = _growth.BeforeLv;; level++) {
    bool isLast = level >= _growth.AfterLv;
    int next = isLast ? level : level + 1;  // the way to the highest level has no percentage any more
    _levelText->SetText(std::to_string(level));
    // Cleared before the animation starts, because its callback sets the flag; clearing it later
    // could wipe out the arrival and leave the loop below waiting.
    _hasArrived = false;
    bar.SetNextValueWithAnimaiton(isLast ? _growth.AfterExpPercent : 1, {*this, [this] { _hasArrived = true; }});
    // The text is refreshed once more after the frame of arrival, so it ends on the bar's final
    // value.
    for (ShowPercent(next); !_hasArrived; ShowPercent(next)) co_await engine::NextFrame();
    if (isLast) break;
    _expGauge->PlayLevelUpAnimation();
    CommonFlash::PlayMiddle(*this, _icon->Transform());
    bar.SetNextValue(0);
  }
  // At the highest level there is nothing left to fill, so the bar rests empty beside "--%".
  if (_growth.AfterLv >= _growth.MaxLv) bar.SetNextValue(0);
  _expGauge->FadeOutFlash();
  SetColor(engine::Color::White());
}
