#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/ConfiguredText.h"
#include "game/net/fwd.h"

// The environment of the build, "ScriptableObject/CorvaneSetting".
class CorvaneSetting : public engine::DataAsset {
public:
  enum class ConnectionKind {
    local,
    sbm,
    sb01,
    sb02,
    sb03,
    sb04,
    sb05,
    sb06,
    sb07,
    sb08,
    sb09,
    sb10,
    sb11,
    sb12,
    sb13,
    sb14,
    sb15,
    sb16,
    sb17,
    sb18,
    sb19,
    sb20,
    sb21,
    sb22,
    sb23,
    sb24,
    sb25,
    sb26,
    sb27,
    sb28,
    sb29,
    sb30,
    sb31,
    sb32,
    stg
  };

  // What follows the first part of a host's name.
  static constexpr Define::ConfiguredText ApiDomain{"ApiDomain"};
  // That of the settings, else the only one that they know.
  static std::string ProductionEndPoint();

  std::string IpEndPoint() const;
  void SetIpEndPoint(const std::string& ipEndPoint) { _ipEndPoint = ipEndPoint; }
  int DebugMyUserId() const { return _debugMyUserId; }
  void SetDebugMyUserId(int userId) { _debugMyUserId = userId; }
  ConnectionKind DebugConnectionKind() const { return _connectionKind; }
  void SetDebugConnectionKind(ConnectionKind kind) { _connectionKind = kind; }
  // These three have been switched off for good.
  bool IsLocalBattleTimeline() const { return false; }
  bool IsLocalCsv() const { return false; }
  bool IsVirtualSafeArea() const { return false; }
  bool IsCrypto(const std::string& connectionKind) const;
  std::string GetCryptoListText() const;
  // "prod", or the first part of a host's name.
  void SetServerEnvironment(const std::string& environment);

private:
  bool _isLocalBattleTimeline = false;
  bool _isLocalCsv = false;
  int _debugMyUserId = 0;
  ConnectionKind _connectionKind{};
  std::vector<std::string> _cryptoList;  // the connections whose bodies are enciphered
  bool _isVirtualSafeArea = false;
  std::string _ipEndPoint;  // an address or, in the asset, the name of the setting that holds it
  FIELDS(_isLocalBattleTimeline, _isLocalCsv, _debugMyUserId, _connectionKind, _cryptoList, _isVirtualSafeArea,
         _ipEndPoint)
};
ENUM_NAMES(CorvaneSetting::ConnectionKind, local, sbm, sb01, sb02, sb03, sb04, sb05, sb06, sb07, sb08, sb09, sb10, sb11,
           sb12, sb13, sb14, sb15, sb16, sb17, sb18, sb19, sb20, sb21, sb22, sb23, sb24, sb25, sb26, sb27, sb28, sb29,
           sb30, sb31, sb32, stg)
