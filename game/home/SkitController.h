#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/SkitApi.h"
#include "game/home/fwd.h"

class SkitController : public ControllerBase {
public:
  void OnInitialization() override;
  // The skit is in the window's data when the call answers.
  ApiCall<CorvaneServer::BirthdayGetBirthdaySkitResponse> GetBirthdaySkit();

private:
  SkitApi _skitApi;
  engine::Ref<HomeData> _homeData;
  FIELDS_ON(ControllerBase)
};
