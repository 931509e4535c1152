/*
 * Turns each request of the home screen into a post to its own endpoint. The methods keep no state
 * and handle no answers: they return the call, and whoever asked subscribes to its result or its
 * failure.
 */
#include "game/home/HomeApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"
#include "game/net/records/Home.h"

ApiCall<CorvaneServer::HomeResponse> HomeApi::GetInformation() const {
  return Server().Post(Define::Api::HomeAction::Home);
}

ApiCall<CorvaneServer::HomeResponse> HomeApi::GetInformationFetchUpdate() const {
  return Server().Post(Define::Api::HomeAction::FetchUpdates);
}

ApiCall<CorvaneServer::HomeGetActionResponse> HomeApi::GetAction() const {
  // Marked as polling because this request is repeated without the player doing anything.
  return Server().SetPolling().Post(Define::Api::HomeAction::GetAction);
}

ApiCall<> HomeApi::SetCharacter(const CorvaneServer::HomeSetCharacterRequest& request) const {
  return Server().Post(Define::Api::HomeAction::SetCharacter, request);
}

ApiCall<CorvaneServer::LoginBonusExecuteResponse> HomeApi::GetLoginBonus() const {
  return Server().Post(Define::Api::HomeAction::ExecuteLoginBonus);
}

ApiCall<> HomeApi::GetTeamInformation() const {
  return Server().SetForceInteraction(true).Post(Define::Api::HomeAction::Team);
}
