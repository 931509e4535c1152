/*
 * Binds one debug entry to the controls of its row. SetEntry wires clicks and slider moves to the
 * entry's functions, and OnUpdate then polls the value and writes it into the text, the on-object
 * and the slider. A button entry has no Get, so its layout must have neither _onObject nor
 * _slider.
 */
#include "game/debug/panel/DebugEntryView.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "game/framework/component/Hold.h"

REGISTER(DebugEntryView);

void DebugEntryView::SetEntry(DebugEntry entry) {
  _entry = std::move(entry);
  SceneObject()->SetName(_entry.Name);
  _nameText->SetText(_entry.Name);
  switch (_entry.Kind) {
    case DebugEntry::EntryKind::Button:
      _button->OnClick().Subscribe(*this, [this] { _entry.Press(); });
      break;
    case DebugEntry::EntryKind::Switch:
      _button->OnClick().Subscribe(*this, [this] { _entry.Set(_entry.Get() == 0); });
      break;
    case DebugEntry::EntryKind::Number:
      _minusButton->OnClick().Subscribe(*this, [this] { SetNumber(_entry.Get() - _entry.Numbers.Increment); });
      _plusButton->OnClick().Subscribe(*this, [this] { SetNumber(_entry.Get() + _entry.Numbers.Increment); });
      _slider->OnValue().Subscribe(*this, [this](float share) {
        if (!_isFollowing) SetNumber(std::lerp(_entry.Numbers.Min, _entry.Numbers.Max, share));
      });
  }
  OnUpdate();
}

// Rounds to the nearest multiple of the increment, counted from 0 and not from Min, then clamps:
// with steps of 0.1, 0.34 becomes 0.3.
void DebugEntryView::SetNumber(double value) {
  const DebugEntry::Range& range = _entry.Numbers;
  _entry.Set(std::clamp(std::round(value / range.Increment) * range.Increment, range.Min, range.Max));
}

void DebugEntryView::OnUpdate() {
  if (_onObject) _onObject->SetActive(_entry.Get() != 0);
  if (!_slider) return;
  const DebugEntry::Range& range = _entry.Numbers;
  double value = _entry.Get();
  char number[32];
  std::snprintf(number, sizeof(number), "%g", value);
  _valueText->SetText(range.Names.empty() ? number : range.Names.at(static_cast<size_t>(value)));
  // Without the flag, moving the slider here would come back through OnValue and SetNumber, and
  // round a value that the game has set.
  Hold following = Hold::Flag(*this, _isFollowing);
  _slider->SetValue(static_cast<float>((value - range.Min) / (range.Max - range.Min)));
}
