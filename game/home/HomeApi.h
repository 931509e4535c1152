/*
 * Lists the home requests as typed calls, where the template argument is the record that the
 * answer brings.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

class HomeApi : public ApiBase {
public:
  ApiCall<CorvaneServer::HomeResponse> GetInformation() const;
  // The same, but new banners stay new.
  ApiCall<CorvaneServer::HomeResponse> GetInformationFetchUpdate() const;
  // In the background.
  ApiCall<CorvaneServer::HomeGetActionResponse> GetAction() const;
  // Brings no scene back, so a caller that wants the new one has to ask for the information
  // afterwards.
  ApiCall<> SetCharacter(const CorvaneServer::HomeSetCharacterRequest& request) const;
  ApiCall<CorvaneServer::LoginBonusExecuteResponse> GetLoginBonus() const;
  ApiCall<> GetTeamInformation() const;
};
