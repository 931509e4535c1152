/*
 * Walks the open descriptors of this process, compares the ports at both ends of each IPv4
 * connection and shuts down those that match.
 */
#include "server/Connections.h"

#include <netinet/in.h>
#include <sys/socket.h>

#include <filesystem>

#include "engine/math/Numbers.h"

namespace server::Connections {

namespace {

// 0 for what is no connection of this kind.
int PortOf(int file, int (*ask)(int, sockaddr*, socklen_t*)) {
  sockaddr_in address{};
  socklen_t size = sizeof(address);
  // Ordinary files and listening sockets have no peer, so the call fails for them and the result
  // is 0.
  bool isKnown = ask(file, reinterpret_cast<sockaddr*>(&address), &size) == 0 && address.sin_family == AF_INET;
  return isKnown ? ntohs(address.sin_port) : 0;
}

}  // namespace

void Cut(int serverPort, int clientPort) {
  std::error_code ignored;
  for (auto& entry : std::filesystem::directory_iterator("/proc/self/fd", ignored)) {
    int file = engine::ParseInt(entry.path().filename().string()).value_or(-1);
    int peer = PortOf(file, getpeername);
    if (peer == 0 || PortOf(file, getsockname) != serverPort) continue;
    // Shut down but not closed: the descriptor still belongs to the library, and its number must
    // not be reused under it.
    if (clientPort == 0 || clientPort == peer) shutdown(file, SHUT_RDWR);
  }
}

}  // namespace server::Connections
