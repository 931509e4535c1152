#pragma once
#include <httplib.h>

#include <string>
#include <thread>

#include "engine/app/App.h"

namespace engine {

// An http server on a free port of this machine.
class TestServer {
public:
  TestServer() {
    Http.set_tcp_nodelay(true);
    Http.set_keep_alive_max_count(100000);
    _port = Http.bind_to_any_port("127.0.0.1");
    _thread = std::thread([this] { Http.listen_after_bind(); });
    while (!Http.is_running()) std::this_thread::yield();
  }
  ~TestServer() {
    App::Shutdown();  // closes the client's connections, for which the server would wait
    Http.stop();
    _thread.join();
  }
  std::string Url(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(_port) + path; }

  httplib::Server Http;

private:
  int _port;
  std::thread _thread;
};

}  // namespace engine
