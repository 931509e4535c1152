/*
 * Shows a card's level, experience and parameters beside what a given amount of experience would
 * make of them. SetBaseCard makes base and result the same card; EstimateParameter then finds the
 * result in the level table, and ShowEstimate draws the difference. PlayExpGaugeAnimation moves
 * the current side up to ResultCardData level by level through FillGauge, and ends by making the
 * result the new base. SkipAllSequence sets a flag that both routines read as they go.
 */
#include "game/card/growth/level/LevelupCardParameterPanel.h"

#include "engine/math/Numbers.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/card/CardParameterUtility.h"
#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/card/parts/ActiveText.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/ExpGauge.h"
#include "game/core/LogUtility.h"
#include "game/core/RoundUtility.h"
#include "game/core/define/Basics.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(LevelupCardParameterPanel);

namespace {

std::string PercentText(float share) {
  // Rounds down, so that a share just short of 1 does not read as a full hundred.
  return engine::ToText(RoundUtility::ToRoundDown(share * 100, 1)) + Define::Percent;
}

}  // namespace

CardRecord LevelupCardParameterPanel::Estimate(const CardRecord& baseCard, const CardRecords& lvUpList, int itemExp) {
  int afterExp = baseCard->Lv->Exp + itemExp;
  CardRecord reached;
  for (const CardRecord& entry : lvUpList) {
    // The last fitting entry wins, so the list has to ascend by experience. With levels starting
    // at 0, 100 and 300, a card at 120 that gains 100 stands at 220 and gets the entry for 100.
    if (entry->Lv->Exp <= afterExp) reached = entry;
  }
  // No entry starts at or below this experience; the caller gets an absent record.
  if (!reached.Has()) return {};
  CardRecord result = engine::DeepCopy(reached);
  CorvaneServer::CardUserCardResponse& card = result.Edit();
  CorvaneServer::CommonLvResponse& level = card.Lv.Edit();
  // Within the same level the gain is added to what the card had in it; in a new level it is
  // counted from that level's start, 220 - 100 = 120. It must be computed before the next line
  // overwrites Exp, which still holds that start.
  level.ExpInLv = level.Lv == baseCard->Lv->Lv ? baseCard->Lv->ExpInLv + itemExp : afterExp - level.Exp;
  level.Exp = afterExp;
  // These belong to the player's card, not to the table entry that was copied.
  card.IsProtected = baseCard->IsProtected;
  card.InFavorite = baseCard->InFavorite;
  card.InUnit = baseCard->InUnit;
  return result;
}

void LevelupCardParameterPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardDetail, _afterLevelText, _afterExpGauge});
  _currentParameterHolder.Initialization();
}

void LevelupCardParameterPanel::SetBaseCard(const CardRecord& card) {
  // Equal cards mean no levels gained, so ShowEstimate(0) below draws the plain card.
  _baseCardData = ResultCardData = card;
  _cardDetail->SetData(card);
  _afterLevelText->SetDefaultText(std::to_string(card->Lv->Lv));
  _currentParameterHolder.SetParameter(card).SetColor(_defaultTextColor);
  ShowEstimate(0);
}

bool LevelupCardParameterPanel::EstimateParameter(const CardRecords& lvUpList, int itemExp) {
  CardRecord result = Estimate(_baseCardData, lvUpList, itemExp);
  if (!result.Has()) {
    LogUtility::LogError("ドレス強化テーブルが見つかりません。");
    // The previous ResultCardData stays, and the answer rests on the base card alone.
    return _baseCardData->Lv->Lv >= _baseCardData->Lv->MaxLv;
  }
  ResultCardData = result;
  ShowEstimate(itemExp);
  return result->Lv->Lv >= _baseCardData->Lv->MaxLv;
}

// The percentage counts each level gained as a further hundred.
void LevelupCardParameterPanel::ShowEstimate(int itemExp) {
  int gained = ResultCardData->Lv->Lv - _baseCardData->Lv->Lv;
  bool isMax = ResultCardData->Lv->Lv >= _baseCardData->Lv->MaxLv;
  float share = CardParameterUtility::GetExpGaugeValueInLv(ResultCardData);
  _cardDetail->ExpText()->SetText(itemExp == 0 ? CardText::ExpPercent(_baseCardData)
                                               : PercentText(share + static_cast<float>(gained)));
  // Once a level is gained, the current bar no longer fits the level shown, and the gauge of the
  // estimate stands alone.
  _cardDetail->ExpGauge()->SetVisible(gained == 0);
  _cardDetail->ExpGauge()->SetLevelMax(isMax);
  _afterExpGauge->SetVisible(itemExp != 0);
  _afterExpGauge->SetNextValue(share);
  _afterLevelText->SetText(std::to_string(ResultCardData->Lv->Lv));
  _afterParameterHolder.SetParameter(ResultCardData).SetColor(_afterTextColor).SetVisible(gained != 0);
}

engine::Routine LevelupCardParameterPanel::PlayExpGaugeAnimation() {
  constexpr float CountTimePerLevel = 0.2f;  // seconds
  ExpGauge& gauge = *_cardDetail->ExpGauge();
  int level = _baseCardData->Lv->Lv, finalLevel = ResultCardData->Lv->Lv;
  // A skip from an earlier run must not shorten this one.
  _isSkip = false;
  // The estimate may have hidden the gauge, or marked it as being at the highest level.
  gauge.SetLevelMax(false).Show();
  gauge.Body->SetNextValue(CardParameterUtility::GetExpGaugeValueInLv(_baseCardData));
  gauge.FadeInFlash();
  engine::Color barColor = gauge.Body->Image()->Color();
  gauge.Body->Image()->SetColor(_afterTextColor);
  _afterExpGauge->SetNextValue(0);
  _afterParameterHolder.SetVisible(false);
  _currentParameterHolder
      .SetValueWithCounter(_baseCardData, ResultCardData,
                           static_cast<float>(finalLevel - level + 1) * CountTimePerLevel)
      .SetColor(finalLevel > level ? _afterTextColor : _defaultTextColor);

  while (level < finalLevel) {
    co_await FillGauge(1, level + 1);
    gauge.PlayLevelUpAnimation();
    // After a skip the fill in progress is the last full one: the level jumps to the final one and
    // the loop ends.
    level = _isSkip ? finalLevel : level + 1;
    _cardDetail->CurrentLevelText()->SetText(std::to_string(level));
    gauge.Body->SetNextValue(0);
  }
  // At the highest level there is no next one to fill towards, so the bar stays empty.
  if (finalLevel < _baseCardData->Lv->MaxLv)
    co_await FillGauge(CardParameterUtility::GetExpGaugeValueInLv(ResultCardData), finalLevel);

  gauge.FadeOutFlash();
  gauge.Body->Image()->SetColor(barColor);
  // Passed as a copy, since SetBaseCard assigns to ResultCardData while it still reads its
  // parameter.
  SetBaseCard(CardRecord(ResultCardData));
}

engine::Routine LevelupCardParameterPanel::FillGauge(float value, int nextLevel) {
  engine::Ref<SimpleGauge> bar = _cardDetail->ExpGauge()->Body;
  // Set before the animation starts, so that a callback that came at once would not be overwritten
  // and leave the loop waiting.
  _isFilling = true;
  bar->SetNextValueWithAnimaiton(value, {*this, [this] { _isFilling = false; }});
  while (_isFilling) {
    // Read anew in each frame, so a skip during the fill changes the text at once when the final
    // level is the highest.
    bool isLast = (_isSkip ? ResultCardData->Lv->Lv : nextLevel) >= _baseCardData->Lv->MaxLv;
    _cardDetail->ExpText()->SetText(isLast ? "--%" : PercentText(bar->CurrentValue.Value()));
    co_await engine::NextFrame();
  }
}

void LevelupCardParameterPanel::SkipAllSequence() {
  _isSkip = true;
  // The numbers jump to their final values now, while the bar finishes its current fill and
  // PlayExpGaugeAnimation then takes the short way out.
  _currentParameterHolder.SetParameter(ResultCardData);
}
