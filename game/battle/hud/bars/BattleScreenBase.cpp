/*
 * Gives battle screens their way to the battle's objects and slides their tagged parts between a
 * hidden and a shown place. The getters all go through the root window and give null when it is
 * not a battle window. A slide is looked up by tag, replaces the one still running on that part,
 * and reports its end first to the caller and then to the stream.
 */
#include "game/battle/hud/bars/BattleScreenBase.h"

#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/HudTween.h"

REGISTER(BattleScreenBase);

// The method hides the class of the same name here, hence the leading colons.
engine::Ref<BattleWindow> BattleScreenBase::BattleWindow() const { return engine::As<::BattleWindow>(RootWindow); }

engine::Ref<BattleController> BattleScreenBase::BattleController() const {
  return BattleWindow() ? BattleWindow()->BattleController() : nullptr;
}

engine::Ref<BattleStateController> BattleScreenBase::BattleStateController() const {
  return BattleWindow() ? BattleWindow()->BattleStateController() : nullptr;
}

engine::Ref<BattleQuery> BattleScreenBase::Query() const { return BattleWindow() ? BattleWindow()->Query() : nullptr; }

void BattleScreenBase::DisposeUiAnimation() {
  for (UiAnimation& entry : UiAnimationList) entry.Disposable.Dispose();
}

void BattleScreenBase::InitializationUiAnimation() {
  // A slide still running would move its part away from the start position again.
  DisposeUiAnimation();
  for (UiAnimation& entry : UiAnimationList) entry.RectTransform->SetAnchoredPosition(entry.StartPosition);
}

BattleScreenBase::UiAnimation* BattleScreenBase::FindUiAnimation(std::string_view tagName) {
  auto found = std::ranges::find_if(
      UiAnimationList, [=](const UiAnimation& entry) { return entry.Tag.find(tagName) != std::string::npos; });
  // Points into the list itself, so it holds only as long as the list is not resized.
  return found == UiAnimationList.end() ? nullptr : &*found;
}

BattleScreenBase::UiAnimation* BattleScreenBase::PlayUiAnimation(std::string_view tagName, bool isShow,
                                                                 engine::Callback callBack) {
  UiAnimation* entry = FindUiAnimation(tagName);
  if (!entry) return nullptr;
  engine::Ref<engine::RectTransform> part = entry->RectTransform;
  // Showing begins at the hidden place, but hiding begins wherever the part is now, so a hide in
  // the middle of a show does not jump.
  engine::Vec2 from = isShow ? entry->StartPosition : part->AnchoredPosition();
  engine::Vec2 to = isShow ? entry->EndPosition : entry->StartPosition;
  auto move = [=](float share) { part->SetAnchoredPosition(from * (1 - share) + to * share); };
  auto finish = [=, this] {
    callBack();
    _onUiAnimationCompleted.Next(isShow ? UiAnimationStatus::ShowAnimationCompleted
                                        : UiAnimationStatus::HideAnimationCompleted);
  };
  HudTween tween =
      isShow ? HudTween{entry->InDuration, entry->InEasingKind} : HudTween{entry->OutDuration, entry->OutEasingKind};
  entry->Disposable.Dispose();
  entry->Disposable = tween.Play(*this, move, finish);
  return entry;
}
