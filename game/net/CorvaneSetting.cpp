/*
 * Works out which address the client talks to and which connections encipher their bodies. The
 * address is kept either whole or as the name of a setting, which is then looked up at each call.
 */
#include "game/net/CorvaneSetting.h"

#include <algorithm>

#include "engine/files/Config.h"

REGISTER(CorvaneSetting);

std::string CorvaneSetting::ProductionEndPoint() {
  std::string endPoint = engine::Config::Text("ProductionEndPoint");
  return endPoint.empty() ? engine::Config::Text("EndPoint") : endPoint;
}

std::string CorvaneSetting::IpEndPoint() const {
  // Only a whole address contains "://"; anything else is taken for a setting's name.
  return _ipEndPoint.find("://") == std::string::npos ? engine::Config::Text(_ipEndPoint) : _ipEndPoint;
}

bool CorvaneSetting::IsCrypto(const std::string& connectionKind) const {
  return std::find(_cryptoList.begin(), _cryptoList.end(), connectionKind) != _cryptoList.end();
}

std::string CorvaneSetting::GetCryptoListText() const {
  std::string text;
  for (const std::string& connection : _cryptoList) text += (text.empty() ? "" : ", ") + connection;
  return text;
}

void CorvaneSetting::SetServerEnvironment(const std::string& environment) {
  // Nothing is put between the environment and ApiDomain, so the setting must bring its own
  // separator.
  _ipEndPoint = environment == "prod" ? ProductionEndPoint() : "https://" + environment + std::string(ApiDomain);
}
