/*
 * Prepares the gacha window and turns its transition code into a first selection. That selection
 * is only a wish: it is stored before the banner list is requested, and GachaScreen keeps or
 * replaces it when the banners arrive.
 */
#include "game/gacha/GachaWindow.h"

#include "engine/math/Numbers.h"
#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaScreen.h"
#include "game/gacha/performance/GachaDirectionController.h"
#include "game/gacha/pickup/GachaOptionEffect.h"

REGISTER(GachaWindow);

void GachaWindow::OnInitialization() {
  _screen = GetScreen<GachaScreen>();
  PlayBgm(Define::Name::Bgm::GachaMenu);
  GenericUtility::SetParentInit(GachaDirectionController()->Transform(), nullptr);  // its stage is no part of a canvas
  SetReturn();
}

void GachaWindow::OnShow() { GetScreen<GachaScreen>()->Show(); }

void GachaWindow::OnClose() {
  // The effect exists only if OptionEffect() was called.
  if (_optionEffect) _optionEffect->Close();
}

void GachaWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // "gacha/3" has too few parts and "gacha/three/1" has no number, so both leave the selection
  // alone. Parts after the second are ignored.
  if (code && code->Params.size() >= 2) {
    if (auto kind = engine::ParseInt(code->Params[0])) GetData<GachaData>()->Select({*kind, code->Params[1]});
  }
  // Requested with or without a usable code, and after Select, so that the answer finds the
  // selection.
  GetController<GachaController>()->GetList();
}

void GachaWindow::Return() {
  Common::Window()
      .SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn)
      .Transit(TransitionCode("home"));
}

void GachaWindow::PlayBgm(const char* location) {
  // Without the sound master no music is played.
  if (auto music = Common::Master().Sound()) Common::Sound().PlayBgm(music->GetResourceName(location));
}

engine::Ref<::GachaDirectionController> GachaWindow::GachaDirectionController() {
  return GetController<::GachaDirectionController>("gacha_direction_controller");
}

engine::Ref<GachaOptionEffect> GachaWindow::OptionEffect() {
  // Made at the first call and shared by later ones.
  if (!_optionEffect) _optionEffect = AddCorvaneBehaviour(_optionEffectTemplate);
  return _optionEffect;
}
