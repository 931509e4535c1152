#pragma once
#include <string>

// Somebody else on the same game server: an account of their own that sends real requests, without a game around it.
// What goes wrong on the way throws a PlayerFault.
class OtherPlayer {
public:
  // Logs in. The same name is the same account.
  OtherPlayer(std::string serverAddress, const std::string& name);

  const std::string& UserId() const { return _userId; }

  struct Answer {
    std::string Json;  // the whole envelope
    int ErrorCode;     // 0 unless the server has refused
  };
  Answer Post(const std::string& path, const std::string& json);

private:
  std::string _address;
  std::string _sessionId;
  std::string _userId;
};
