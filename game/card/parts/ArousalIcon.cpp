/*
 * Paints a row of icons from a stored count, which later calls build on: the preview starts from
 * it, and leaving the disabled state paints it again. A flash runs on a timer and hands over to
 * SetArousalCount, which also ends a flash in progress. A layout without colours gets no icons at
 * all.
 */
#include "game/card/parts/ArousalIcon.h"

#include "engine/ui/Image.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/EasingUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Card.h"
#include "game/core/define/Ui.h"

REGISTER(ArousalIcon);

void ArousalIcon::OnShow() {
  ShowIcons();
  OptionalParts::SetActive(_flashImage, false);
}

void ArousalIcon::ShowIcons() {
  for (auto& icon : _iconList) OptionalParts::SetActive(icon, true);
}

void ArousalIcon::HideIcons() {
  for (auto& icon : _iconList) OptionalParts::SetActive(icon, false);
}

// Steps count from 0 and colour 0 means not gained. With a count of 2 that is not the full row,
// steps 0 and 1 take colours 1 and 2, and step 2 takes colour 0.
engine::Color ArousalIcon::ColorOfStep(int step) const {
  using Define::Card::ArousalMax;
  int colorCount = std::ssize(_arousalIconColors);
  if (_arousalCount == ArousalMax && colorCount > ArousalMax) return _arousalIconColors[ArousalMax];
  return _arousalIconColors[step < _arousalCount && step + 1 < colorCount ? step + 1 : 0];
}

void ArousalIcon::SetArousalCount(int count) {
  _disposable.Clear();  // a flash would set its own at its end
  OptionalParts::SetActive(_flashImage, false);
  _arousalCount = count;
  if (count > Define::Card::ArousalMax) return LogUtility::LogError("覚醒段階が不正" + std::to_string(count));
  if (_arousalIconColors.empty()) return HideIcons();
  ShowIcons();
  for (int step = 0; step < std::ssize(_iconList); step++) {
    if (_iconList[step]) _iconList[step]->SetColor(ColorOfStep(step));
  }
}

void ArousalIcon::SetAfterArousalCount(int after) {
  if (after > Define::Card::ArousalMax) return LogUtility::LogError("限突段階が不正" + std::to_string(after));
  if (_arousalIconColors.empty()) return HideIcons();
  ShowIcons();
  // From a count of 1 to 3, steps 1 and 2 are marked. The stored count stays 1, so SetArousalCount
  // paints over the preview.
  for (int step = 0; step < std::ssize(_iconList); step++) {
    if (_iconList[step] && step >= _arousalCount && step < after) _iconList[step]->SetColor(_afterColor);
  }
}

void ArousalIcon::SetDisableState(bool isDisable) {
  // Painting again restores the alpha, since each colour brings its own.
  if (!isDisable) return SetArousalCount(_arousalCount);
  for (auto& icon : _iconList) {
    if (icon) icon->SetAlpha(Define::Ui::DisabledColor.A);
  }
}

void ArousalIcon::FlashAndSet(int count) {
  static constexpr float Seconds = 0.8f, FinalAlpha = 0.8f;
  _flashImage->SetColor({1, 1, 1, 0});
  _flashImage->SceneObject()->SetActive(true);
  auto brighten = [this](float elapsed) {
    // This easing overshoots its target shortly before it settles there.
    _flashImage->SetAlpha(EasingUtility::EaseOutBack(0, FinalAlpha, elapsed / Seconds));
  };
  _disposable.Subscribe(ObservableUtility::StopWatch(Seconds), *this, brighten, {},
                        [=, this] { SetArousalCount(count); });
}
