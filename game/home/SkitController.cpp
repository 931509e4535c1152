/*
 * Finds the home window's data once at initialization; GetBirthdaySkit then puts the answer's skit
 * list there and returns the same call for the caller to follow.
 */
#include "game/home/SkitController.h"

#include "game/home/HomeData.h"
#include "game/home/HomeWindow.h"
#include "game/net/records/Home.h"

REGISTER(SkitController);

void SkitController::OnInitialization() {
  if (auto window = engine::As<HomeWindow>(RootWindow)) _homeData = window->HomeData();
}

ApiCall<CorvaneServer::BirthdayGetBirthdaySkitResponse> SkitController::GetBirthdaySkit() {
  return _skitApi.GetBirthdaySkit().OnAnswer(
      *this, [this](const auto& answer) { _homeData->BirthdaySkits = answer->BirthdaySkitList; });
}
