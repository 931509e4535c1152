/*
 * Keeps the filtered runes with their marks in RuneThumbnailDataList and draws them into the rows
 * of a scroller. ApplyAllFilter rebuilds the entries from the shared data; a tap goes to
 * CellViewSelected, which changes the pick, tells the listeners and lets Select move the highlight
 * and redraw. In the exchange _runeExchangeData is set and several runes can be picked. Elsewhere
 * it is empty, and a tap only highlights.
 */
#include "game/rune/grid/RuneGridScroller.h"

#include <span>

#include "game/framework/window/WindowBase.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/grid/RuneColumnCell.h"
#include "game/rune/grid/RuneRowCell.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(RuneGridScroller);

void RuneGridScroller::OnInitialization() {
  _runeListData = RuneUtility::ListData(RootWindow);
  _runeExchangeData = engine::As<RuneExchangeData>(_runeListData);
}

RuneRecords RuneGridScroller::LoadData() const { return _runeListData->RuneList.Value()->UserRuneList; }

void RuneGridScroller::ApplyAllFilter() {
  // Does nothing before initialisation or before the list has arrived.
  if (!_runeListData || !_runeListData->RuneList.Value().Has()) return;
  int selectedId = _runeListData->SelectingUserRuneId.Value();
  std::span<const int> pickedIds;
  if (_runeExchangeData) pickedIds = _runeExchangeData->SelectingExchangeUserRuneIdList;
  RuneThumbnailDataList.clear();
  for (const RuneRecord& rune : RunFilters(LoadData())) {
    bool isFree = !RuneUtility::IsWorn(rune);
    // Selection and picks are found again by id, since the entries are new each time. A rune that
    // has come to be worn loses its pick here.
    RuneThumbnailDataList.push_back({.Rune = rune,
                                     .IsSelected = rune->UserRuneId == selectedId,
                                     .MultipleSelected = isFree && std::ranges::count(pickedIds, rune->UserRuneId) > 0,
                                     .Enabled = isFree});
  }
  // If the filters dropped the selected rune, the selection goes too, so other parts do not go on
  // showing a rune that the grid lacks.
  if (std::ranges::none_of(RuneThumbnailDataList, &RuneListCellData::IsSelected))
    _runeListData->SelectingUserRuneId.Set(-1);
  // Sent once the list is complete, because GetMultipleSelectedRuneList reads the picks from these
  // entries.
  OnSelectRuneChangedSubject.Next();
  Scroller->ReloadData();  // an inactive list waits with that until it is seen
}

void RuneGridScroller::FillRow(engine::ListCell& row, int startingIndex) {
  // The last row may be short. With 5 cells per row and 12 entries, the row that starts at 10 ends
  // at 12, so it shows two cells and hides three.
  const int end = std::min(startingIndex + NumberOfCellsPerRow, EntryCount());
  for (int index = startingIndex; auto& cell : dynamic_cast<RuneRowCell&>(row).ColumnCells) {
    // Rows are filled again and again, but a cell is set up and subscribed only the first time.
    if (!cell->Initialized) Adopt(cell);
    cell->SetVisible(index < end);
    if (index >= end) continue;
    const RuneListCellData& entry = RuneThumbnailDataList[index];
    cell->SetData(index++, entry);
    if (_runeExchangeData) cell->SetDisabled(entry, _runeExchangeData->IsExchangeLimit.Value());
  }
}

void RuneGridScroller::Adopt(const engine::Ref<RuneColumnCell>& cell) {
  cell->SetParentAndRoot(*this);
  cell->Initialization();
  // The same cell shows other runes later, so the handler reads DataIndex at the tap and does not
  // keep the index of the first fill.
  cell->Toggle->OnClickAsObservable().Subscribe(*cell, [=, this] { CellViewSelected(cell->DataIndex); });
}

void RuneGridScroller::CellViewSelected(int dataIndex) {
  RuneListCellData& tapped = RuneThumbnailDataList.at(dataIndex);
  // Taking a pick back is always possible, while a new pick must pass CanPick. The tapped rune is
  // highlighted either way.
  tapped.MultipleSelected = !tapped.MultipleSelected && CanPick(tapped);
  // Goes out before Select redraws the cells, so a limit that a listener changes in answer is
  // already shown in that redraw.
  OnSelectRuneChangedSubject.Next();
  Select(tapped);
}

// Picks the runes of rarity R and below in the order of the grid, and highlights only the last one
// picked.
void RuneGridScroller::SelectUnderRareCellView() {
  const RuneListCellData* last = nullptr;
  for (RuneListCellData& entry : RuneThumbnailDataList) {
    if (entry.Rune->Rarity > CorvaneServer::RarityKind::R || !CanPick(entry)) continue;
    entry.MultipleSelected = true;
    // Sent after each pick and not once at the end, so a listener can raise the limit in between
    // and CanPick then turns down the rest.
    OnSelectRuneChangedSubject.Next();
    last = &entry;
  }
  if (last) Select(*last);
}

bool RuneGridScroller::CanPick(const RuneListCellData& entry) const {
  return _runeExchangeData && entry.Enabled && !_runeExchangeData->IsExchangeLimit.Value();
}

void RuneGridScroller::Select(const RuneListCellData& selected) {
  // Compares addresses, so the argument must be an element of this list; a copy would leave
  // nothing highlighted.
  for (RuneListCellData& entry : RuneThumbnailDataList) entry.IsSelected = &entry == &selected;
  _runeListData->SelectingUserRuneId.SetForced(selected.Rune->UserRuneId);
  // Refills the rows that exist now, without reloading the scroller. With 5 cells per row, row 2
  // starts at entry 10.
  for (auto& row : Scroller->SceneObject()->GetBelow<RuneRowCell>())
    FillRow(*row, row->DataIndex() * NumberOfCellsPerRow);
}

// Returns the picks in the order of the grid, not in the order of the taps.
RuneRecords RuneGridScroller::GetMultipleSelectedRuneList() const {
  RuneRecords runes;
  for (const RuneListCellData& entry : RuneThumbnailDataList) {
    if (entry.MultipleSelected) runes.push_back(entry.Rune);
  }
  return runes;
}
