#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/HomeApi.h"
#include "game/home/fwd.h"

// Asks the server what home shows. Ready when that is in the window's data.
class HomeApiController : public ControllerBase {
public:
  using LineUp = std::vector<engine::Rec<CorvaneServer::HomeSceneCharacterResponse>>;

  void OnInitialization() override;
  // After whatever may have changed a badge or a lock.
  void GetInformationForButtons();
  // Gives the scene with those characters, and stores nothing.
  engine::Stream<engine::Rec<CorvaneServer::HomeSceneResponse>> SetCharacter(const LineUp& characters);
  // Asks until a talk has come that can be played.
  void GetSpeakAction();
  ApiCall<CorvaneServer::LoginBonusExecuteResponse> GetLoginBonus();

private:
  void GetInitializationInformation();
  void Store(const CorvaneServer::HomeResponse& home);
  void TakeSpeakAction(const CorvaneServer::HomeGetActionResponse& talk);
  void GetSpeakActionAfter(float seconds);

  HomeApi _homeApi;
  engine::Ref<HomeData> _homeData;
  engine::Ref<LoginBonusData> _loginBonusData;
  engine::SubscriptionSlot _speakRetry;
  FIELDS_ON(ControllerBase)
};
