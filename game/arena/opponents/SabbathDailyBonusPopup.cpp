/*
 * Fills the daily bonus pop-up from the opponent list: a fixed first line for the score factor,
 * then a new cell for each reward.
 */
#include "game/arena/opponents/SabbathDailyBonusPopup.h"

#include "engine/math/Numbers.h"
#include "game/arena/opponents/SabbathDailyBonusCell.h"
#include "game/core/define/Battle.h"
#include "game/net/records/Arena.h"

REGISTER(SabbathDailyBonusPopup);

void SabbathDailyBonusPopup::OnInitialization() {
  _sabbathDailyBonusScoreCell->Initialization();
  _sabbathDailyBonusScoreCell->Show();
}

SabbathDailyBonusPopup& SabbathDailyBonusPopup::SetData(const OpponentListRecord& data) {
  namespace Text = Define::Battle::Const::Sabbath;
  // The order matters: an empty list returns before the mark is set and leaves the filling to a
  // later one. Once filled, further lists would only add the same cells again.
  if (data->DailyBonusRewardList.empty() || std::exchange(_isFilled, true)) return *this;
  _sabbathDailyBonusScoreCell->SetScoreCoefficient(
      Text::DailyBonusRewardFirst,
      engine::ToText(data->DailyBonusSabbathScoreCoefficient) + Text::ScoreCoefficientUnitText);
  for (const ItemRecord& item : data->DailyBonusRewardList) {
    AddCorvaneBehaviour(_sabbathDailyBonusCellPrefab, _cellRoot)->SetData(item);
  }
  return *this;
}
