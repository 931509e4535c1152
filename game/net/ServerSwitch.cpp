/*
 * Keeps the end point of the game server in the player's preferences and answers questions about
 * it. The member is a cache: IpEndPoint refreshes it from the store, SetIpEndPoint writes both,
 * and IsReview looks at the cache alone.
 */
#include "game/net/ServerSwitch.h"

#include "game/core/define/Api.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/CorvaneSetting.h"

namespace {

constexpr const char* Plain = "http://";

}  // namespace

ServerSwitch::ServerSwitch() : _ipEndPoint(Define::Api::IpEndPoint::Sb04) {}

const std::string& ServerSwitch::IpEndPoint() {
  const PlayerPrefsManager& preferences = Common::PlayerPrefs();
  // Read anew because another copy may have changed the store.
  _ipEndPoint = preferences.IpEndPoint();
  if (_ipEndPoint.starts_with(Plain) && !preferences.CorvaneSetting()->IpEndPoint().starts_with(Plain)) {
    _ipEndPoint.insert(4, "s");
  }
  return _ipEndPoint;
}

void ServerSwitch::SetIpEndPoint(const std::string& ipEndPoint) {
  _ipEndPoint = ipEndPoint;
  Common::PlayerPrefs().SetIpEndPoint(ipEndPoint);
}

void ServerSwitch::ResetIpEndPoint() { SetIpEndPoint(Common::PlayerPrefs().CorvaneSetting()->IpEndPoint()); }

bool ServerSwitch::IsProd() {
  std::string production = CorvaneSetting::ProductionEndPoint();
  // An empty production end point would be found in every string, so without the first test each
  // server would count as production.
  return !production.empty() && IpEndPoint().find(production) != std::string::npos;
}

// Before the first IpEndPoint or SetIpEndPoint this judges the default of the constructor, not the
// stored end point.
bool ServerSwitch::IsReview() const { return _ipEndPoint.find("review") != std::string::npos; }
