/*
 * Offers four ways to thin the cards and tells its subscribers when the choice changes. The grid's
 * ApplyAllFilter then calls Execute, which reads the dropdown's current value for each cell and
 * returns a new list in the same order.
 */
#include "game/story/select/dress/EpisodeFilter.h"

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/choice/CorvaneDropdown.h"

REGISTER(EpisodeFilter);

void EpisodeFilter::OnInitialization() {
  std::vector<DropdownItem> options;  // in the order of GiftSortKind
  for (const char* label :
       {"獲得済みドレス", "未読エピソードありのドレス", "ドレスLVMAX達成済み", "ドレスLVMAX未達成"}) {
    options.push_back({label, _arrowSprite});
  }
  _dropdown->SetOptionList(std::move(options));
  _dropdown->OnValueChangedAsObservable().Subscribe(*this, [this] { _filterChanged.Next(); });
  _dropdown->Initialization();
  _dropdown->SetValue(static_cast<int>(GiftSortKind::All));
  AddTask({*this, [this] { Show(); }});
}

void EpisodeFilter::OnShow() { _dropdown->Show(); }

CardCellDataList EpisodeFilter::Execute(const CardCellDataList& cells) {
  CardCellDataList kept;
  std::ranges::copy_if(cells, std::back_inserter(kept), [this](const CardCellData& cell) { return Keeps(*cell); });
  return kept;
}

bool EpisodeFilter::Keeps(const CardThumbnailCellData& cell) const {
  const auto& level = cell.UserCard->Lv;
  // The dropdown's index is the enum value: index 2 is LvMax, which keeps a card at level 80 of 80
  // and drops one at 79 of 80.
  switch (static_cast<GiftSortKind>(_dropdown->Value())) {
    case GiftSortKind::Unread:
      return cell.Unread;
    case GiftSortKind::LvMax:
      return level->Lv == level->MaxLv;
    case GiftSortKind::NotLvMax:
      return level->Lv != level->MaxLv;
    default:
      return true;
  }
}
