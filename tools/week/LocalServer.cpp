#include "tools/week/LocalServer.h"

#include "engine/files/Paths.h"
#include "game/core/define/Api.h"
#include "game/net/records/Login.h"
#include "server/core/player/Players.h"

namespace {

constexpr const char* SecretKey = "00112233445566778899aabbccddeeff";

}  // namespace

LocalServer::LocalServer(int seed, engine::DateTime start)
    : _crypto(SecretKey),
      _now(start),
      _world({.ContentPath = engine::Paths::BuiltContent() + "/Server",
              .StoreFile = _folder.Path + "/world.db",
              .DeviceClock = [this] { return _now; }}),
      _dispatcher(_world, SecretKey) {
  _dispatcher.Control(R"({"Situation": "newcomer", "Seed": )" + std::to_string(seed) + R"(, "Time": ")" +
                      start.Format("yyyy-MM-dd HH:mm:ss") + "\"}");
  auto login = Post(Define::Api::MobileLoginAction::Login, server::MobileLoginRequest{.uuid = "week"});
  _userId = login.MobileLoginResponse->userId;
  _world.Transact([this] {
    server::Call her = Look();
    server::AwaitInstallation(her);  // of whoever opens a saved world
  });
}

void LocalServer::SaveWorld(const std::string& folder) const {
  std::filesystem::create_directories(folder);
  for (const char* file : {"world.db", "world.db-wal"}) {
    std::filesystem::copy_file(_folder.Path + "/" + file, folder + "/" + file,
                               std::filesystem::copy_options::overwrite_existing);
  }
}

server::Response LocalServer::PostText(const std::string& path, const std::string& request) {
  auto reply = _dispatcher.Answer(path, _sessionId, _crypto.Encrypt(request));
  _sessionId = reply.SessionId;
  return engine::Json::Read<server::Response>(_crypto.Decrypt(reply.Body).substr(_sessionId.size()));
}

bool IsRefused(const server::Response& answer) { return answer.ErrorResponse->ErrorCode != server::ErrorCodeKind{}; }
