/*
 * Fills a row of icons either at once or step by step in a routine, with Paint choosing the colour
 * in both cases. Its owner runs the routine, so the holder must live as long as that runs.
 */
#include "game/card/parts/ArousalIconHolder.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/ui/Image.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Card.h"

namespace {

bool CheckArousalCount(int count) {
  // Logs a count that is too high and lets the caller give up, so an animated call then never
  // reaches its callback.
  if (count > Define::Card::ArousalMax) LogUtility::LogError("覚醒段階が不正" + std::to_string(count));
  return count <= Define::Card::ArousalMax;
}

}  // namespace

bool ArousalIconHolder::Paint(int step, int count) {
  // A step without a colour of its own counts as not gained, even below the count, and so gets
  // neither flash nor pause.
  bool isGained = step < count && step + 1 < std::ssize(_arousalIconColors);
  if (_iconList[step] && !_arousalIconColors.empty())
    _iconList[step]->SetColor(_arousalIconColors[isGained ? step + 1 : 0]);
  return isGained;
}

void ArousalIconHolder::SetArousalCount(int count) {
  if (!CheckArousalCount(count)) return;
  if (_arousalIconColors.empty()) return HideIcons();
  for (int step = 0; step < std::ssize(_iconList); step++) {
    OptionalParts::SetActive(_iconList[step], true);
    Paint(step, count);
  }
}

void ArousalIconHolder::HideIcons() {
  for (auto& icon : _iconList) {
    if (icon) icon->SetSprite({});
    OptionalParts::SetActive(icon, false);
  }
}

void ArousalIconHolder::SetArousalCountWithAnimation(engine::Component& owner, int count, engine::Callback callback) {
  if (!CheckArousalCount(count)) return;
  // Stops a row that is still filling, or two routines would paint the same icons.
  _animation.Stop();
  _animation = engine::Start(owner, SetWithAnimation(owner, this, count, std::move(callback)));
}

engine::Routine ArousalIconHolder::SetWithAnimation(engine::Component&, ArousalIconHolder* self, int count,
                                                    engine::Callback callback) {
  for (int step = 0; step < std::ssize(self->_iconList); step++) {
    if (!self->Paint(step, count)) continue;
    if (step < std::ssize(self->_flashList)) {
      self->_flashList[step]->SceneObject()->SetActive(true);
      self->_flashList[step]->Play();
    }
    co_await engine::Seconds(Define::Card::ArousalFlashInterval);
  }
  // The last flash gets one more interval before all are switched off. A count of 2 thus takes
  // three intervals until the callback.
  co_await engine::Seconds(Define::Card::ArousalFlashInterval);
  for (auto& flash : self->_flashList) flash->SceneObject()->SetActive(false);
  callback();
}
