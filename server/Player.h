#pragma once
#include <map>
#include <string>

#include "engine/files/DateTime.h"
#include "engine/files/JsonValue.h"
#include "game/net/records/Account.h"
#include "game/net/records/CommonResponse.h"

namespace server {

// Of all times in answers and files; the client reads them in its own time zone, which is the server's.
inline constexpr const char* TimeFormat = "yyyy-MM-dd HH:mm:ss";

// All that is known of a player, as it stands in the player's file. A feature adds what it keeps; players from before
// then have what a new one starts with.
struct PlayerState {
  std::string UserId;    // 8 digits
  std::string UuidHash;  // of the installation's id, the player's only credential
  CorvaneServer::CommonHeaderResponse Header;
  CorvaneServer::SettingResponse Setting;
  std::map<std::string, bool> ReadGuides;          // by transition code
  std::map<std::string, bool> ReadDirectMessages;  // by number
  FIELDS(UserId, UuidHash, Header, Setting, ReadGuides, ReadDirectMessages)
};

class Player {
public:
  // The state counts as saved.
  Player(std::string file, PlayerState state);

  PlayerState State;
  std::string SessionId;

  // Writes the file when the state has changed. Throws std::runtime_error when that fails.
  void Save();
  // Back to the state of the last Save.
  void Restore();

  // Gives back the points that fell due. Whoever takes points from a full stamina sets RecoveredTime.
  void RecoverStamina(engine::DateTime now);
  // The parts that the client of this session does not know yet; absent when there are none.
  CorvaneServer::Rec<CorvaneServer::CommonHeaderResponse> TakeHeaderChanges();
  void BeginSession(std::string sessionId);

private:
  std::string _file;
  std::string _saved;
  engine::JsonValue _sentHeader;
};

}  // namespace server
