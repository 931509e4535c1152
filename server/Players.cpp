/*
 * Holds all players in memory, keyed by the hash of their installation id, and loads them from
 * their files at the start. A login finds or makes the player and gives out a new session id, by
 * which later requests find the same player. Session ids are not in the files, so they end with
 * the process.
 */
#include "server/Players.h"

#include <algorithm>
#include <filesystem>

#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/Log.h"
#include "engine/files/Sha256.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "game/net/ApiCrypto.h"

namespace server {

namespace {

namespace fs = std::filesystem;

constexpr int FirstUserId = 10000001;  // the title shows ids of 8 digits only

}  // namespace

std::string NewSessionId() { return ApiCrypto::BytesToHex(engine::Random::SecureBytes(16)); }

// The lock is taken before LoadAll, which deletes ".new" files that another running server might
// be writing.
Players::Players(std::string folder, std::string newcomer)
    : _folder(std::move(folder)), _newcomer(std::move(newcomer)), _lock(_folder), _lastUserId(FirstUserId - 1) {
  LoadAll();
}

void Players::LoadAll() {
  for (auto& entry : fs::directory_iterator(_folder)) {
    const fs::path& file = entry.path();
    // What a killed server was just writing.
    if (file.extension() == ".new") fs::remove(file);
    if (file.extension() != ".json") continue;
    // Counted before the file is read, so even a player that is left out keeps the number. After
    // 10000007.json the next newcomer gets 10000008.
    _lastUserId = std::max(_lastUserId, engine::ParseInt(file.stem().string()).value_or(0));
    try {
      auto state = engine::Json::Read<PlayerState>(_newcomer);
      // Laid over a newcomer's state, so fields that the file lacks keep a newcomer's values.
      engine::Json::ReadInto(state, engine::ReadText(file).value_or(""));
      // Copied first, as state is moved away in the next statement.
      std::string uuidHash = state.UuidHash;
      _byUuidHash[uuidHash] = std::make_unique<Player>(file, std::move(state));
    } catch (const std::exception& e) {
      engine::Log::Error("the player in " + file.string() + " is left out: " + e.what());
    }
  }
}

Player& Players::LogIn(const std::string& uuid) {
  Player& player = FindOrMake(engine::Sha256(uuid));
  player.BeginSession(NewSessionId());
  return player;
}

Player& Players::FindOrMake(const std::string& uuidHash) {
  if (auto known = _byUuidHash.find(uuidHash); known != _byUuidHash.end()) return *known->second;
  std::string userId = std::to_string(++_lastUserId);
  auto player = std::make_unique<Player>(_folder + "/" + userId + ".json", engine::Json::Read<PlayerState>(_newcomer));
  player->State.UserId = userId;
  player->State.UuidHash = uuidHash;
  // The ids were set after construction, so the state differs from the one counted as saved and is
  // written. If that throws, the player is not in the map.
  player->Save();
  return *_byUuidHash.emplace(uuidHash, std::move(player)).first->second;
}

Player* Players::FindBySession(const std::string& sessionId) {
  // Players who have not logged in since the start have an empty id and would match.
  if (sessionId.empty()) return nullptr;
  for (auto& [uuidHash, player] : _byUuidHash) {
    if (player->SessionId == sessionId) return player.get();
  }
  return nullptr;
}

}  // namespace server
