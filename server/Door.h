#pragma once
#include <httplib.h>

#include <atomic>
#include <mutex>
#include <set>

namespace server {

// The library's web server with limits that hold for every form of request, and with a place for each newcomer: whoever
// keeps all threads waiting for a request gives one up.
class Door : public httplib::Server {
public:
  Door();

  // 0 takes a free port. Returns the port, or -1 for one that is taken.
  int Bind(const char* host, int port);
  // Ends the connection from that port of a client on this machine, or all of them for 0, in the middle of whatever it
  // carries.
  void Cut(int clientPort = 0);

private:
  class Caller;
  class Queue;

  bool process_and_close_socket(socket_t socket) override;
  bool IsFull() const;
  void MakeRoom();

  std::atomic<int> _count = 0;  // of connections, also of those that wait for a thread
  std::mutex _mutex;
  std::set<Caller*> _callers;
};

}  // namespace server
