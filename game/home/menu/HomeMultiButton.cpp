/*
 * Opens and closes a column of entries below one toggle. A tap on the body opens it and starts one
 * timer per entry; a second tap, the hide button or the opening of the other multi button closes
 * it again. Both ways pass through SetOpen, which keeps the icon, the text and the marks in step
 * with _isOpen. The toggle's own look is corrected afterwards, because it flips by itself.
 */
#include "game/home/menu/HomeMultiButton.h"

#include "engine/ui/PointerEvent.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/home/menu/ButtonMark.h"
#include "game/home/menu/HomeButton.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(HomeMultiButton);

void HomeMultiButton::OnInitialization() {
  InitializationUis({_body, _hideButton});
  for (auto& entry : HomeButtons) entry->Initialization();
  FoldEntries();
  _hideButton->Hide();
  _body->OnClickAsObservable().Subscribe(*this, [this] { _isOpen ? HideIncludeButtons() : ShowIncludeButtons(); });
  _hideButton->OnClickAsObservable().Subscribe(*this, [this] { HideIncludeButtons(); });
  // The toggle flips itself also on a click that comes too soon to be told.
  engine::PointerExitOf(_body->SceneObject()).Subscribe(*this, [this] { ShowBodyState(); });
}

void HomeMultiButton::OnShow() { _body->Show(); }

void HomeMultiButton::ShowIncludeButtons() {
  if (_isOpen) return;
  // Closes the other column first; the call does nothing if that one is closed.
  _anotherMultiButton->HideIncludeButtons();
  // The order of the two moves matters: where both share a parent, this button ends up after the
  // hide button.
  _hideButton->Transform()->MoveLast();
  Transform()->MoveLast();
  float delay = 0;
  for (auto& entry : HomeButtons) {
    // Entries follow each other by 0.03 seconds: four of them start at 0, 0.03, 0.06 and 0.09.
    _disposableScale.Add(engine::Timer(delay).Subscribe(*this, [this, entry] { Unfold(entry); }));
    delay += ButtonOpenInterval;
  }
  SetOpen(true);
}

void HomeMultiButton::HideIncludeButtons() {
  if (!_isOpen) return;
  // Drops the timers still waiting, or their entries would appear in a closed column.
  _disposableScale.Clear();
  FoldEntries();
  SetOpen(false);
  ShowBodyState();
}

void HomeMultiButton::SetOpen(bool isOpen) {
  // Must be set first: SetGuideText and ShowBodyState read it.
  _isOpen = isOpen;
  // After a click the toggle has yet to flip itself.
  engine::NextFrame().Subscribe(*this, [this] { ShowBodyState(); });
  _hideButton->SetVisible(isOpen);
  _bodyIcon->SetActive(!isOpen);
  _fakeButtons->SetActive(!isOpen);
  MoveBodyText(isOpen ? _bodyTextOpenedPosition : _bodyTextDefaultPosition);
  // Applies the present text again, so the guide vanishes on opening and can return on closing.
  if (_guideText) SetGuideText(std::string(_guideText->Text()));
}

void HomeMultiButton::ShowBodyState() {
  using State = ToggleButton::ToggleButtonState;
  _body->SetState(_isOpen ? State::Selected : State::Default);
}

// Grows only in width, from _smallScale.x to 1. With 0.5 and half of the time gone, the ease-out
// gives 0.5 + 0.5 * 0.75 = 0.875. The last call passes the full time, so the entry ends at exactly
// 1.
void HomeMultiButton::Unfold(const engine::Ref<HomeButton>& entry) {
  entry->Show();
  auto widen = [this, entry](float elapsed) {
    entry->Transform()->SetLocalScale(
        {EasingUtility::EaseOutQuad(_smallScale.x, 1, elapsed / OpenAnimationTime), 1, 1});
  };
  ObservableUtility::StopWatch(OpenAnimationTime).Subscribe(*this, widen, {}, [widen] { widen(OpenAnimationTime); });
}

void HomeMultiButton::FoldEntries() {
  for (auto& entry : HomeButtons) {
    entry->Hide();
    entry->Transform()->SetLocalScale(_smallScale);
  }
}

// Starts from where the text stands now, so a change of mind halfway does not make it jump.
void HomeMultiButton::MoveBodyText(engine::Vec2 target) {
  auto move = [this, target, start = _bodyText->AnchoredPosition()](float elapsed) {
    _bodyText->SetAnchoredPosition(
        engine::Lerp(start, target, EasingUtility::EaseOutQuad(0, 1, elapsed / OpenAnimationTime)));
  };
  _bodyTextMove.Subscribe(ObservableUtility::StopWatch(OpenAnimationTime), *this, move, {},
                          [this, target] { _bodyText->SetAnchoredPosition(target); });
}

// Each text is the first one that is not empty, in the order of the records, so the banner and the
// guide may come from different entries. Banners "", "A" and "B" give "A"; an empty list gives
// empty texts.
void HomeMultiButton::SetData(const std::vector<engine::Rec<CorvaneServer::CommonButtonResponse>>& datas) {
  using Data = CorvaneServer::CommonButtonResponse;
  auto first = [&](std::string Data::*text) {
    auto found = std::ranges::find_if(datas, [&](auto& data) { return !((*data).*text).empty(); });
    return found == datas.end() ? "" : (**found).*text;
  };
  SetButtonMark(_badgeObject, _badgeText, first(&Data::BadgeText).empty() ? "" : "!");
  SetButtonMark(_bannerObject, _bannerText, first(&Data::BannerText));
  SetGuideText(first(&Data::GuideText));
}

void HomeMultiButton::SetGuideText(const std::string& text) {
  SetButtonMark(_guideObject, _guideText, text);
  // Has to follow SetButtonMark, so that new data cannot bring up the guide over an open column.
  if (_isOpen && _guideObject) _guideObject->SetActive(false);
}
