#include "engine/testing/KeptPort.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <stdexcept>

namespace engine {

// A socket that is bound and never listens: a server that allows it (SO_REUSEADDR) takes the port beside it.
KeptPort::KeptPort() : _socket(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
  const int yes = 1;
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  auto* place = reinterpret_cast<sockaddr*>(&address);
  socklen_t size = sizeof(address);
  if (setsockopt(_socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes)) != 0 || bind(_socket, place, size) != 0 ||
      getsockname(_socket, place, &size) != 0) {
    close(_socket);
    throw std::runtime_error("no port is free");
  }
  _number = ntohs(address.sin_port);
}

KeptPort::~KeptPort() { close(_socket); }

}  // namespace engine
