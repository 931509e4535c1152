/*
 * Fills grid rows of toggle buttons from a flat list of keywords and passes their taps on through
 * one subject. A row takes its entries in turn from its starting index, and each fill replaces
 * looks and subscriptions.
 */
#include "game/team/profile/AkaKeywordScroller.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Profiles.h"
#include "game/team/profile/AkaKeywordCellView.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(AkaKeywordScroller);
REGISTER(AkaKeywordCellView);

void AkaKeywordScroller::SetData(KeywordRecords keywords, const std::string& selectedKeywordId) {
  _dataList = std::move(keywords);
  _selectedKeywordId = selectedKeywordId;
  Scroller->ReloadData();
}

void AkaKeywordScroller::FillRow(engine::ListCell& row, int startingIndex) {
  using State = ToggleButton::ToggleButtonState;
  auto& view = dynamic_cast<AkaKeywordCellView&>(row);
  // Drops the subscriptions of the previous fill; otherwise a refilled row would also send the
  // keywords it showed before.
  view.Taps.Clear();
  int index = startingIndex;
  for (const auto& [button, text] : view.Places) {
    button->Initialization();
    button->SetVisible(index < EntryCount());
    // With 7 keywords, a row of three that starts at 6 fills its first place and hides the other
    // two.
    if (index >= EntryCount()) continue;
    const KeywordRecord& keyword = _dataList[index++];
    text->SetText(keyword->Text);
    button->SetState(keyword->KeywordId == _selectedKeywordId ? State::Selected : State::Default);
    // The capture copies the record handle, so a tap sends the keyword of this fill even after
    // _dataList has been replaced.
    view.Taps.Add(
        button->OnClickAsObservable().Subscribe(view, [this, keyword] { _onClickKeywordSubject.Next(keyword); }));
  }
}
