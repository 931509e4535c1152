#pragma once
#include <string>

// The end point of the game server. All copies share the stored one, which every read takes anew.
class ServerSwitch {
public:
  ServerSwitch();

  // Over http only when that of the build is: no answer leads a player away from the cipher.
  const std::string& IpEndPoint();
  void SetIpEndPoint(const std::string& ipEndPoint);
  // To that of the build.
  void ResetIpEndPoint();
  bool IsProd();
  // By the end point last read or set.
  bool IsReview() const;

private:
  std::string _ipEndPoint;
};
