/*
 * Shows the window's runes as rows and streams the rune whose button is tapped. LoadData copies
 * the window's list, and ApplyAllFilter narrows that copy.
 */
#include "game/rune/grid/RuneListScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/rune/IRuneListData.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/grid/RuneListCell.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneListScroller);

void RuneListScroller::LoadData() {
  auto data = RuneUtility::ListData(RootWindow);
  // Until the window has a list, the runes already held stay as they are.
  if (!data || !data->RuneList.Value().Has()) return;
  _runes = data->RuneList.Value()->UserRuneList;
  _noRuneNotice->SetActive(_runes.empty());
  Refresh();
}

void RuneListScroller::ApplyAllFilter() {
  // Starts from the whole list again, since an earlier run of the filters has already removed
  // runes from _runes.
  LoadData();
  _runes = RunFilters(std::move(_runes));
  Refresh();
}

RuneListScroller& RuneListScroller::SetCellButtonText(const std::string& text) {
  _listButtonText = text;
  return *this;
}

void RuneListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& row = dynamic_cast<RuneListCell&>(cell);
  row.SetButtonText(_listButtonText).SetData(_runes[dataIndex]);
  // The rune itself is captured, as its index may name another one after the next load or filter.
  row.OnClickDisposable.Subscribe(row.ExecuteButton->OnClickAsObservable(), *this,
                                  [this, rune = _runes[dataIndex]] { _onClickExecuteButton.Next(rune); });
}
