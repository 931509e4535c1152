/*
 * Serves the game over HTTP on the loopback address: actions, assets, pictures, pages and a
 * control entry for development. Web owns the world, the dispatcher that works on it and the Door
 * that accepts connections. Handlers run on the Door's threads, turn a request into a call of the
 * dispatcher or a file read, and apply the faults that the dispatcher asks for, such as delays and
 * cut connections. The constructor returns once requests are accepted, and the destructor wakes
 * delayed answers and cuts connections before it joins the thread.
 */
#include "server/GameServer.h"

#include <condition_variable>
#include <cstdio>
#include <stdexcept>
#include <thread>

#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/ParseError.h"
#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/net/InstallationSettings.h"
#include "server/Dispatcher.h"
#include "server/Door.h"
#include "server/core/World.h"

namespace server {

namespace {

constexpr const char* Host = "127.0.0.1";
constexpr size_t MostRequestsOnConnection = 100000;
constexpr int LongestIdle = 30;  // seconds; far longer than the game uses a connection again, for the slowest line
constexpr size_t LongestRequest = 1 << 20;  // each of 64 callers may send one at once; the game needs far less
constexpr const char* JsonType = "application/json";

// Loads the settings before it reads the key, in one call, so that the dispatcher can be built in
// the initializer list.
std::string ReadKey(const std::string& dataPath) {
  engine::Config::Load(InstallationSettings::Prepare(dataPath));
  return Corvane::Framework::ApiCrypto::SecretKeyHex;
}

}  // namespace

class GameServer::Web {
public:
  explicit Web(const GameServerOptions& options)
      : _assetPath(options.ContentPath + "/Assets"),
        _picturePath(options.ContentPath + "/Server/Pictures"),
        _addressFile(InstallationSettings::AddressFile(options.DataPath)),
        _world({.ContentPath = options.ContentPath + "/Server",
                .StoreFile = options.DataPath + "/world.db",
                .IsForDevelopment = options.IsForDevelopment}),
        _dispatcher(_world, ReadKey(options.DataPath)),
        _leavesDelays(options.LeavesDelaysToClient),
        _port(Bind(options.Port)),
        _address("http://" + std::string(Host) + ":" + std::to_string(_port)) {
    _world.Address = _address;
    // The library takes the first pattern that matches, in the order of registration, so the
    // general ones must come last of their method.
    _http.Get("/assets/(.+)", [this](auto& request, auto& response) { SendAsset(request, response); });
    _http.Get("/pictures/(.+\\.png)", [this](auto& request, auto& response) { SendPicture(request, response); });
    _http.Get("/.+", [this](auto& request, auto& response) { SendPage(request, response); });
    _http.Post("/control", [this](auto& request, auto& response) { TakeControl(request, response); });
    _http.Post("/.+", [this](auto& request, auto& response) { AnswerAction(request, response); });
    _thread = std::thread([this] { _http.listen_after_bind(); });
    while (!_http.is_running()) std::this_thread::yield();  // earlier a stop would be missed
    // Written last, so whoever finds the file can connect at once.
    engine::WriteText(_addressFile, _address);
  }

  ~Web() {
    std::remove(_addressFile.c_str());
    {
      // The lock keeps the flag from changing between a waiting answer's check and its sleep, in
      // which case it would miss the wake-up and hold up the end for its whole delay.
      std::lock_guard lock(_mutex);
      _isStopping = true;
    }
    _stopping.notify_all();
    _http.stop();
    _http.Cut();  // the library would wait until idle ones time out
    _thread.join();
  }

  const std::string& Address() const { return _address; }
  Dispatcher& Game() { return _dispatcher; }

private:
  int Bind(int port) {
    _http.set_tcp_nodelay(true);  // else an answer waits 40 ms for the client's acknowledgement
    _http.set_keep_alive_max_count(MostRequestsOnConnection);
    _http.set_keep_alive_timeout(LongestIdle);
    _http.set_payload_max_length(LongestRequest);
    // The library's own choice lets two servers share a port.
    _http.set_socket_options([](socket_t socket) {
      // Allows a restart on the same port while old connections still linger in the system.
      int yes = 1;
      setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    });
    port = _http.Bind(Host, port);
    // No thread runs yet at this point, so the constructor can be left without a join.
    if (port < 0) throw std::runtime_error("the port is taken");
    return port;
  }

  void AnswerAction(const httplib::Request& request, httplib::Response& response) {
    std::string sessionId = request.get_header_value(Define::Api::Header::SessionId);
    Dispatcher::Reply reply = _dispatcher.Answer(request.target.substr(1), sessionId, request.body);
    // The delay is either told to the client in a header or spent here, where it occupies a thread
    // of the server.
    if (_leavesDelays) {
      response.set_header(DelayHeader, engine::ToText(reply.Fault.Delay));
    } else if (reply.Fault.Delay > 0) {
      Wait(reply.Fault.Delay);
    }
    // The dispatcher has already answered, so the client loses the reply but not what the action
    // has done. The port picks out this one connection.
    if (reply.Fault.IsCut) _http.Cut(request.remote_port);
    response.set_header(Define::Api::Header::SessionId, reply.SessionId);
    response.set_content(reply.Body, JsonType);
  }

  // A web page that the player has open could ask for anything once its own name leads to this machine.
  bool NamesThisServer(const httplib::Request& request) const {
    std::string host = request.get_header_value("Host"), port = ":" + std::to_string(_port);
    // The port must be there as well: with port 8080, "localhost:8080" passes and "localhost" does
    // not.
    return host == Host + port || host == "localhost" + port;
  }

  // The HTTP status, 0 for none. Such a page could also post a plain form.
  int ControlRefusal(const httplib::Request& request) const {
    // Comes first, so that outside development the path looks as if it did not exist.
    if (!_world.IsForDevelopment) return 404;
    if (!NamesThisServer(request)) return 403;
    // Compares the whole header, so even "application/json; charset=utf-8" gets 415.
    return request.get_header_value("Content-Type") == JsonType ? 0 : 415;
  }

  void TakeControl(const httplib::Request& request, httplib::Response& response) {
    if (int status = ControlRefusal(request)) {
      response.status = status;
      return;
    }
    try {
      response.set_content(_dispatcher.Control(request.body), JsonType);
    } catch (const engine::ParseError& e) {
      response.status = 400;
      response.set_content(e.what(), "text/plain");
    }
  }

  void SendPage(const httplib::Request& request, httplib::Response& response) {
    std::string query = request.target.substr(request.target.find('?') + 1);
    // A request under another host name gets the same 404 as an unknown page.
    auto page = NamesThisServer(request) ? _dispatcher.Page(request.path.substr(1), query) : std::nullopt;
    SendIfFound(page, "text/html; charset=utf-8", response);
  }

  void SendPicture(const httplib::Request& request, httplib::Response& response) const {
    // A path that SafePath turns down ends as 404, just like a missing file.
    auto path = engine::SafePath(_picturePath, request.matches[1].str());
    SendIfFound(path ? engine::ReadBytes(*path) : std::nullopt, "image/png", response);
  }

  static void SendIfFound(const std::optional<std::string>& content, const char* type, httplib::Response& response) {
    if (content) return response.set_content(*content, type);
    response.status = 404;
  }

  void SendAsset(const httplib::Request& request, httplib::Response& response) {
    auto path = engine::SafePath(_assetPath, request.matches[1].str());
    auto bytes = path ? engine::ReadBytes(*path) : std::nullopt;
    if (!bytes) {
      response.status = 404;
      return;
    }
    // Asked anew for each download, so a changed fault counts from the next file on.
    DownloadFaults faults = _dispatcher.Downloads();
    std::string name = path->substr(path->rfind('/') + 1);
    if (name == "index.csv") {
      for (const std::string& missing : faults.MissingList) RemoveRow(*bytes, missing);
    }
    // Goes by the bare file name, whatever folder it lies in.
    if (std::ranges::count(faults.CutList, name) > 0) _http.Cut(request.remote_port);
    response.set_header("Content-Type", "application/octet-stream");
    response.body = std::move(*bytes);  // a movie is large
  }

  static void RemoveRow(std::string& index, const std::string& name) {
    // The line break and the comma make the name match a whole first column, and never the first
    // line. Removing "a" from "h\na,1\nb,2" erases "\na,1" and leaves "h\nb,2". A last row without
    // a line break is erased up to the end.
    size_t start = index.find("\n" + name + ",");
    if (start != index.npos) index.erase(start, index.find('\n', start + 1) - start);
  }

  void Wait(float seconds) {
    std::unique_lock lock(_mutex);
    // Ends early when the server stops, and at once if it is stopping already.
    _stopping.wait_for(lock, std::chrono::duration<float>(seconds), [this] { return _isStopping; });
  }

  // Members are built in this order, and it matters: the dispatcher needs the world, the port
  // comes from binding the Door, and the address contains the port.
  const std::string _assetPath, _picturePath, _addressFile;
  World _world;
  Dispatcher _dispatcher;
  Door _http;
  const bool _leavesDelays;
  const int _port;
  const std::string _address;
  std::thread _thread;
  std::mutex _mutex;
  std::condition_variable _stopping;
  bool _isStopping = false;
};

GameServer::GameServer(const GameServerOptions& options) : _web(std::make_unique<Web>(options)) {}
// Stands here because the unique_ptr needs the complete Web to delete it.
GameServer::~GameServer() = default;
const std::string& GameServer::Address() const { return _web->Address(); }
// Goes straight to the dispatcher without the checks of the HTTP entry, so a ParseError reaches
// the caller.
std::string GameServer::Control(std::string_view json) { return _web->Game().Control(json); }

void GameServer::BeginSituation(const std::string& name) {
  // Written through Json, so a name with quotes still makes a valid command.
  Control(engine::Json::Write(engine::JsonValue::Object({{"Situation", name}})));
}

}  // namespace server
