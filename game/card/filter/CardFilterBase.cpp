/*
 * Asks the subclass for a condition on each run and copies the entries that pass, in their order,
 * leaving the input as it was.
 */
#include "game/card/filter/CardFilterBase.h"

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

CardRecords CardFilterBase::Execute(const CardRecords& data) {
  // Built once per run, so the controls are read here and not again for each card.
  Condition passes = CurrentCondition();
  CardRecords result;
  std::ranges::copy_if(data, std::back_inserter(result), [&](const CardRecord& card) { return passes(*card); });
  return result;
}

CardCellDataList CardFilterBase::Execute(const CardCellDataList& data) {
  Condition passes = CurrentCondition();
  CardCellDataList result;
  std::ranges::copy_if(data, std::back_inserter(result),
                       [&](const CardCellData& cell) { return passes(*cell->UserCard); });
  return result;
}

void CardFilterBase::Watch(const engine::Ref<ToggleButton>& toggle) {
  toggle->Initialization();
  toggle->OnStateChangedAsObservable().Subscribe(*this, [this] { _filterChanged.Next(); });
}
