#pragma once
#include <map>
#include <memory>
#include <string>

#include "server/FolderLock.h"
#include "server/Player.h"

namespace server {

std::string NewSessionId();

// Everybody who has ever logged in, a file each.
class Players {
public:
  // A newcomer starts with the given PlayerState, as JSON. Throws std::runtime_error when the folder cannot be used.
  Players(std::string folder, std::string newcomer);

  // The owner of the installation id, made at the first login. The player's older session ends.
  Player& LogIn(const std::string& uuid);
  // Null when the session is unknown or over.
  Player* FindBySession(const std::string& sessionId);

private:
  void LoadAll();
  Player& FindOrMake(const std::string& uuidHash);

  const std::string _folder;
  const std::string _newcomer;
  FolderLock _lock;
  int _lastUserId;
  std::map<std::string, std::unique_ptr<Player>> _byUuidHash;
};

}  // namespace server
