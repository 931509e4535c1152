/*
 * Keeps one cell for each reward item, starts them in a staggered row and reports the flash of the
 * last.
 */
#include "game/arena/weekly/SabbathWeeklyItemList.h"

#include "game/arena/weekly/SabbathWeeklyItemCommon.h"
#include "game/core/define/Mouko.h"

REGISTER(SabbathWeeklyItemList);

void SabbathWeeklyItemList::SetItemData(const ItemRecords& items) {
  // The old cells leave the list as they close, so new data replaces them.
  for (auto& cell : std::exchange(_sabbathWeeklyItemCommon, {})) cell->Close();
  for (const ItemRecord& item : items) {
    auto cell = _sabbathWeeklyItemCommon.emplace_back(AddCorvaneBehaviour(_moukoCellPrefab, _itemParent));
    cell->SetMouko(Define::ToMouko(item));
    cell->Show();
  }
}

void SabbathWeeklyItemList::ShowItems(engine::Callback finished) {
  Show();
  const int count = static_cast<int>(_sabbathWeeklyItemCommon.size());
  for (int i = 0; i < count; i++) {
    SabbathWeeklyItemCommon& cell = *_sabbathWeeklyItemCommon[i];
    cell.ShowWithDelayFrame(_delayFrameNextItem * i);
    engine::Stream<> flash = cell.SetEffectAnimation(count, _delayFrameNextItem, i);
    // Flash times rise with the index, so the last cell speaks for all.
    if (i == count - 1) flash.Subscribe(*this, [finished] { finished(); });
  }
}

void SabbathWeeklyItemList::OnShrinkItem() {
  // Each cell destroys its own object after shrinking, so the list lets go of them now.
  for (auto& cell : std::exchange(_sabbathWeeklyItemCommon, {})) cell->OnShrinkImage();
}
