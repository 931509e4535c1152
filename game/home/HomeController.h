/*
 * Keeps the world of home and the routines of the arrival. StartWhenReady leads into
 * PlayHomeSequence, which awaits the other steps one by one, so they do not overlap.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/framework/component/Hold.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"

// Owns the world of home and leads the player through what is due on arriving. Ready with the world.
class HomeController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  // Null until OnInitialization has run under a HomeWindow.
  engine::Ref<::HomeWorldController> HomeWorldController() const { return _world; }

private:
  void LoadScene(const CorvaneServer::HomeSceneResponse& scene);
  engine::Routine StartWhenReady();
  engine::Routine PlayHomeSequence();
  engine::Routine PlayMessage(bool isGuide);
  engine::Routine TurnCamera(bool isToBoard);
  engine::Routine PlayLoginBonus();
  engine::Routine PlayBannerAppeal();
  void PlayFinishedHomeSequence();

  // The only field that is listed for configuration; OnInitialization fills the references below.
  engine::Ref<::HomeWorldController> _homeWorldControllerPrefab;
  engine::Ref<::HomeWorldController> _world;
  engine::Ref<HomeWindow> _homeWindow;
  engine::Ref<HomeScreen> _homeScreen;
  engine::Ref<HomeData> _homeData;
  engine::Ref<LoginBonusData> _loginBonusData;
  engine::Ref<HomeBackgroundController> _backgroundController;
  // Released at the end of the sequence or on closing, whichever comes first.
  Hold _toastsWait;
  FIELDS_ON(ControllerBase, _homeWorldControllerPrefab)
};
