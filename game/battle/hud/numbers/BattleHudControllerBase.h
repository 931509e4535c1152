#pragma once
#include "game/battle/flow/session/BattleControllerBase.h"
#include "game/battle/hud/numbers/BattleHudAnimationSetting.h"
#include "game/core/define/Battle.h"

class BattleHudComponentBase;
class BattleHudFontSetting;

// Animates floating pieces by their profiles, as fast as the battle runs.
class BattleHudControllerBase : public BattleControllerBase {
public:
  using AnimationParam = BattleHudAnimationSetting::AnimationParam;
  using Piece = engine::Ref<BattleHudComponentBase>;

  engine::Vec2 OffsetPos;  // from a unit's HUD to the middle of its numbers
  engine::Rx<bool> Visible{true};

  void OnInitialization() override;
  void NotifyChangeSpeed(float speed) override { Speed = speed; }

  // Puts it to the origin of its parent, upright and at its full size.
  static engine::Transform& InitTransform(engine::Transform& transform);
  // How long a piece is kept: the sum of all its delays and durations.
  static float GetAnimationTotalDuration(const AnimationParam& profile);
  // When its last animation ends.
  static float GetAnimationMaxDuration(const AnimationParam& profile);

protected:
  struct HudAnimation {
    Define::Battle::Hud::HudAnimationKind AnimationKind{};
    EasingUtility::EasingKind EasingKind{};
    float Duration = 0;
    float FromValue = 0, ToValue = 0;
    int Option = 0;  // the axis of a spin
    engine::Vec2 FromPosition;
    float LeftTime = 0;
    bool IsActive = true;
    Piece HudComponent;
  };

  std::vector<HudAnimation> AnimationProcessList;
  // None when they could not be loaded.
  engine::Ref<BattleHudAnimationSetting> AnimationParameter;
  engine::Ref<BattleHudFontSetting> FontParameter;

  // After a failure the controller is disabled.
  bool LoadSettingFile();
  // Each after its own delay. The piece appears with the first.
  void StartAnimations(const AnimationParam& profile, const Piece& piece);
  void StopAnimations(const Piece& piece);

private:
  void SetMoveAnimation(const AnimationParam& profile, const Piece& piece);
  void StartAfter(float delay, const Piece& piece, HudAnimation animation);
  void ExecuteProcessList();
  static void Apply(const HudAnimation& animation, float value);
  FIELDS_ON(BattleControllerBase, OffsetPos)
};
