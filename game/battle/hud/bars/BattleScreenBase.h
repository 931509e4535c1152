#pragma once
#include "game/battle/flow/fwd.h"
#include "game/core/EasingUtility.h"
#include "game/framework/window/ScreenBase.h"

// A screen of the battle whose parts slide in and out. The slides rest while the battle is paused and ignore its speed.
class BattleScreenBase : public ScreenBase {
public:
  enum class UiAnimationStatus { ShowAnimationCompleted, HideAnimationCompleted };

  struct UiAnimation {
    std::string Tag;
    engine::Ref<engine::RectTransform> RectTransform;
    engine::Vec2 StartPosition;  // hidden
    engine::Vec2 EndPosition;
    float InDuration = 0, OutDuration = 0;
    EasingUtility::EasingKind InEasingKind = EasingUtility::EasingKind::EaseOutSine;
    EasingUtility::EasingKind OutEasingKind = EasingUtility::EasingKind::EaseInSine;
    engine::Subscription Disposable;
    FIELDS(Tag, RectTransform, StartPosition, EndPosition, InDuration, OutDuration, InEasingKind, OutEasingKind)
  };

  // None outside of a battle window, and then so are the others.
  engine::Ref<::BattleWindow> BattleWindow() const;
  engine::Ref<::BattleController> BattleController() const;
  engine::Ref<::BattleStateController> BattleStateController() const;
  engine::Ref<BattleQuery> Query() const;

  engine::Stream<UiAnimationStatus> OnUiAnimationCompleted() const { return _onUiAnimationCompleted; }
  void DisposeUiAnimation();
  // Puts all parts away at once.
  void InitializationUiAnimation();
  // Slides the first part whose tag contains the name. Without one: null, and the callback never comes.
  UiAnimation* PlayUiAnimation(std::string_view tagName, bool isShow, engine::Callback callBack = {});

protected:
  UiAnimation* FindUiAnimation(std::string_view tagName);

private:
  std::vector<UiAnimation> UiAnimationList;
  engine::Subject<UiAnimationStatus> _onUiAnimationCompleted;
  FIELDS_ON(ScreenBase, UiAnimationList)
};
