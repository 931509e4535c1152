/*
 * Wraps the list widget: tells an added page from another list, reports when an end is reached,
 * and delays jumps until the cells are laid out. Rows are bare pointers compared by address, so a
 * grown list must pass the same objects again.
 */
#include "game/raid/lists/TeamRaidScroller.h"

#include <algorithm>

#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "game/core/define/TeamRaid.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(TeamRaidScroller);

namespace {

namespace RaidListConst = Define::TeamRaid::Const;

// Turns a state into events: only true passes, and repeats within the throttle time are dropped,
// so one pull does not ask for several pages.
engine::Stream<> ArrivalsOf(const engine::Stream<bool>& isThere) {
  return isThere.Distinct()
      .Where([](bool is) { return is; })
      .ThrottleFirst(static_cast<int>(RaidListConst::ScrollerThrottleTime * 1000))
      .Select([](bool) {});
}

}  // namespace

void TeamRaidScroller::SetRows(std::vector<const void*> rows, Filler fill) {
  // Looks for the old first row. From A, B to X, A, B it is found at 1: grown at the top. In A, B,
  // C it is at 0: reloaded from the top as before. Not found, or no old rows: another list. This
  // must be settled before rows is moved away.
  auto oldFirst = _rows.empty() ? rows.end() : std::ranges::find(rows, _rows.front());
  const bool isAnotherList = oldFirst == rows.end(), hasGrownAtTop = oldFirst != rows.begin();
  _rows = std::move(rows);
  _fill = std::move(fill);
  _emptyTextObject->SetActive(_rows.empty());
  if (isAnotherList) return Refresh();
  hasGrownAtTop ? Scroller->ReloadPrevDataWithNoResize() : Scroller->ReloadDataWithNoResize();
}

engine::Stream<> TeamRaidScroller::OnTopPullBackObservable() const {
  // The first arrival is skipped, since a list starts out at its top without being pulled there.
  return ArrivalsOf(Scroller->ScrollView()
                        ->VerticalScrollbar()
                        ->OnValue()
                        .Where([](float value) { return value > 0; })
                        .Select([this](float) { return Scroller->IsPullBack(RaidListConst::IsTopRange); }))
      .Skip(1);
}

engine::Stream<> TeamRaidScroller::OnBottomPullBackObservable() const {
  return ArrivalsOf(Scroller->ScrollView()->VerticalScrollbar()->OnValue().Select(
      [this](float) { return Scroller->IsBottom(RaidListConst::IsBottomRange); }));
}

// Fires once, on the second update after the call, so the scroller has had one update to place its
// cells.
engine::Stream<> TeamRaidScroller::WhenLaidOut() const { return engine::UpdateOf(*Scroller).Skip(1).First(); }

void TeamRaidScroller::SetInitPosition() {
  _jump.Subscribe(WhenLaidOut(), *this, [this] { Scroller->JumpToBottom(engine::ListTween::EaseInOutQuad, 0.1f); });
}

void TeamRaidScroller::JumpToSelectCellCenter(int selectCellIndex, engine::Callback done) {
  _jump.Subscribe(WhenLaidOut(), *this, [=, this] {
    constexpr float middle = 0.5f;
    // Both offsets at 0.5 put the middle of the cell on the middle of the view.
    Scroller->JumpToDataIndex(selectCellIndex, middle, middle, true, engine::ListTween::EaseInOutQuad, 1, done);
  });
}
