#include "server/Door.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <chrono>
#include <cstring>

namespace server {

namespace {

using Clock = std::chrono::steady_clock;

constexpr int ThreadCount = 64;  // each connection that a client keeps open holds one
constexpr size_t LongestHead = 64 << 10;
constexpr int Patience = 5;        // seconds without a byte
constexpr int LongestAnswer = 10;  // seconds to take it, while others wait

}  // namespace

// A connection, from the first request to the last.
class Door::Caller : public httplib::Stream {
public:
  Caller(Door& door, socket_t socket) : _door(door), _socket(socket) {
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getpeername(socket, reinterpret_cast<sockaddr*>(&address), &size);
    _port = ntohs(address.sin_port);
    std::lock_guard lock(_door._mutex);
    _door._callers.insert(this);
  }
  ~Caller() override {
    std::lock_guard lock(_door._mutex);
    _door._callers.erase(this);
    _door._count--;
    Cut();
    close(_socket);
  }

  // False when none comes.
  bool HasRequest(int seconds) {
    _restSince = Clock::now();
    bool isThere = _next < _end || Listen(seconds);
    _restSince = Clock::now();
    return isThere;
  }
  // From here on that many bytes are read; more would end the connection.
  void Allow(size_t bytes) { _allowed = bytes; }
  bool HasExceeded() const { return _hasExceeded; }

  // Under the door's lock.
  void Cut() {
    _isCut = true;
    shutdown(_socket, SHUT_RDWR);
  }
  bool IsCut() const { return _isCut; }
  bool IsListening() const { return _isListening; }
  Clock::time_point RestSince() const { return _restSince; }
  int Port() const { return _port; }

  ssize_t read(char* place, size_t size) override {
    _hasExceeded = _hasExceeded || _allowed == 0;
    if (_hasExceeded) return -1;
    if (_next == _end) {
      if (!Listen(Patience)) return -1;
      ssize_t count = recv(_socket, _buffer, sizeof(_buffer), 0);
      if (count <= 0) return count;
      _next = 0;
      _end = count;
    }
    size = std::min({size, _end - _next, _allowed});
    std::memcpy(place, _buffer + _next, size);
    _next += size;
    _allowed -= size;
    return static_cast<ssize_t>(size);
  }

  ssize_t write(const char* bytes, size_t size) override {
    const auto end = Clock::now() + std::chrono::seconds(LongestAnswer);
    for (size_t sent = 0; sent < size;) {
      if (!Wait(POLLOUT, Patience) || (Clock::now() > end && _door.IsFull())) return -1;
      ssize_t count = send(_socket, bytes + sent, size - sent, MSG_NOSIGNAL | MSG_DONTWAIT);
      if (count < 0 && errno != EAGAIN && errno != EINTR) return -1;
      sent += std::max<ssize_t>(count, 0);
    }
    return static_cast<ssize_t>(size);
  }

  bool is_readable() const override { return _next < _end || Wait(POLLIN, Patience); }
  bool is_writable() const override { return Wait(POLLOUT, Patience); }
  void get_remote_ip_and_port(std::string& ip, int& port) const override {
    ip = "127.0.0.1";
    port = _port;
  }
  void get_local_ip_and_port(std::string& ip, int& port) const override {
    ip = "127.0.0.1";
    port = 0;
  }
  socket_t socket() const override { return _socket; }

private:
  bool Listen(int seconds) {
    _isListening = true;
    _door.MakeRoom();
    bool isReady = Wait(POLLIN, seconds);
    _isListening = false;
    return isReady;
  }

  bool Wait(short event, int seconds) const {
    pollfd state{.fd = _socket, .events = event, .revents = 0};
    int count;
    while ((count = poll(&state, 1, seconds * 1000)) < 0 && errno == EINTR) continue;
    return count > 0;
  }

  Door& _door;
  const socket_t _socket;
  int _port = 0;
  char _buffer[16 << 10];
  size_t _next = 0, _end = 0;  // in the buffer
  size_t _allowed = 0;
  bool _hasExceeded = false;
  bool _isCut = false;
  std::atomic<bool> _isListening = false;
  std::atomic<Clock::time_point> _restSince = Clock::now();
};

class Door::Queue : public httplib::ThreadPool {
public:
  explicit Queue(Door& door) : ThreadPool(ThreadCount), _door(door) {}
  void enqueue(std::function<void()> serve) override {
    _door._count++;
    _door.MakeRoom();
    ThreadPool::enqueue(std::move(serve));
  }

private:
  Door& _door;
};

Door::Door() {
  new_task_queue = [this] { return new Queue(*this); };
}

int Door::Bind(const char* host, int port) {
  if (port == 0) {
    port = bind_to_any_port(host);
  } else if (!bind_to_port(host, port)) {
    port = -1;
  }
  // The library lets five wait to be accepted. A client that downloads opens more at once, and whoever finds no place
  // tries again after a second.
  if (port > 0) ::listen(svr_sock_, SOMAXCONN);
  return port;
}

bool Door::IsFull() const { return _count > ThreadCount; }

void Door::Cut(int clientPort) {
  std::lock_guard lock(_mutex);
  for (Caller* caller : _callers) {
    if (clientPort == 0 || caller->Port() == clientPort) caller->Cut();
  }
}

// The game takes up only connections that have rested for a short time: the one that has rested longest is missed
// least. One whose request comes byte by byte has rested since its first byte.
void Door::MakeRoom() {
  if (!IsFull()) return;
  std::lock_guard lock(_mutex);
  if (_count - std::ranges::count_if(_callers, &Caller::IsCut) <= ThreadCount) return;
  Caller* longest = nullptr;
  for (Caller* caller : _callers) {
    if (caller->IsCut() || !caller->IsListening()) continue;
    if (!longest || caller->RestSince() < longest->RestSince()) longest = caller;
  }
  if (longest) longest->Cut();
}

bool Door::process_and_close_socket(socket_t socket) {
  Caller caller(*this, socket);
  for (size_t rest = keep_alive_max_count_; rest > 0 && svr_sock_ != INVALID_SOCKET; rest--) {
    if (!caller.HasRequest(static_cast<int>(keep_alive_timeout_sec_))) break;
    caller.Allow(LongestHead);
    auto limit = [&](httplib::Request& request) {
      caller.Allow(payload_max_length_);
      request.headers.erase("Content-Encoding");  // what is packed could grow without end, and the game packs nothing
      if (request.ranges.size() > 1) request.ranges.clear();  // the whole is an answer, too
    };
    bool isLast = false;
    if (!process_request(caller, rest == 1, isLast, limit) || isLast || caller.HasExceeded()) break;
  }
  return true;
}

}  // namespace server
