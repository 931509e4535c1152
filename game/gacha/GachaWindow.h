#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/gacha/fwd.h"

// Ready with the first machine: with its detail or, if it has pickups, when the first of them stands, before its
// background.
class GachaWindow : public WindowBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;
  // "gacha/2/1" begins with that kind and machine.
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;
  bool IsReady() const override { return WindowBase::IsReady() && _screen && _screen->IsReady(); }

  // Of a place in the music's table.
  static void PlayBgm(const char* location);

  engine::Ref<::GachaDirectionController> GachaDirectionController();
  engine::Ref<GachaOptionEffect> OptionEffect();

private:
  engine::Ref<GachaOptionEffect> _optionEffectTemplate, _optionEffect;
  engine::Ref<ScreenBase> _screen;
  FIELDS_ON(WindowBase, _optionEffectTemplate)
};
