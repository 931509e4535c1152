/*
 * Fills one line of the daily bonus in one of two ways: SetData shows an item with its cell,
 * SetScoreCoefficient a name with a text.
 */
#include "game/arena/opponents/SabbathDailyBonusCell.h"

#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(SabbathDailyBonusCell);

void SabbathDailyBonusCell::OnInitialization() {
  // The cell is optional in the layout, so each use of it is guarded.
  if (_rewardCell) _rewardCell->Initialization();
}

void SabbathDailyBonusCell::SetData(const ItemRecord& item) {
  _nameText->SetText(item->Name);
  if (_rewardCell) _rewardCell->SetMouko(Define::ToMouko(item));
}

void SabbathDailyBonusCell::SetScoreCoefficient(const std::string& rewardName, const std::string& scoreCofficient) {
  _nameText->SetText(rewardName);
  OptionalParts::SetText(_rewardText, scoreCofficient);
}
