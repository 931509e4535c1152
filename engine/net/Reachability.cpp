/*
 * Finds the kind of network by asking the system for routes and interfaces. A kind chosen by a
 * test comes first. A numeric end point is then probed for a route, and the own address on that
 * route leads to an interface, whose name gives the kind. A host name is judged by the first
 * running interface instead. If the system refuses a socket or the list of interfaces, the answer
 * is Local rather than None.
 */
#include "engine/net/Reachability.h"

#include <arpa/inet.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <netdb.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cstring>
#include <memory>
#include <string>

#include "engine/app/App.h"
#include "engine/files/Config.h"

namespace engine {

namespace {

std::optional<NetworkKind> chosen;
// Keeps the choice of one test from reaching the next start of the app.
const App::OnShutdown resetReachability([] { chosen.reset(); });

using Interfaces = std::unique_ptr<ifaddrs, void (*)(ifaddrs*)>;
using Addresses = std::unique_ptr<addrinfo, void (*)(addrinfo*)>;

// Only the start of the name counts: "rmnet0" is Carrier, while "wlan0" and "lo" are Local.
NetworkKind KindOf(std::string_view interface) {
  for (std::string_view mobile : {"wwan", "ppp", "rmnet"}) {
    if (interface.starts_with(mobile)) return NetworkKind::Carrier;
  }
  return NetworkKind::Local;
}

// The kind of the first interface that fits.
template <class F>
NetworkKind FindInterface(F fits) {
  ifaddrs* list = nullptr;
  if (getifaddrs(&list) != 0) return NetworkKind::Local;
  // Frees the list on each way out; the result is a plain value that doesn't point into it.
  Interfaces all(list, freeifaddrs);
  for (const ifaddrs* one = list; one; one = one->ifa_next) {
    // An interface may have no address. The check comes first, so that `fits` may use ifa_addr
    // unasked.
    if (one->ifa_addr && fits(*one)) return KindOf(one->ifa_name);
  }
  return NetworkKind::None;
}

// Leaves out the port, which the system picks for the probe and which no interface has. Families
// other than these two never match.
bool IsSameAddress(const sockaddr& a, const sockaddr& b) {
  if (a.sa_family != b.sa_family) return false;
  if (a.sa_family == AF_INET) {
    return reinterpret_cast<const sockaddr_in&>(a).sin_addr.s_addr ==
           reinterpret_cast<const sockaddr_in&>(b).sin_addr.s_addr;
  }
  return a.sa_family == AF_INET6 && std::memcmp(&reinterpret_cast<const sockaddr_in6&>(a).sin6_addr,
                                                &reinterpret_cast<const sockaddr_in6&>(b).sin6_addr, 16) == 0;
}

// Connecting a datagram socket chooses the route and sends nothing.
NetworkKind RouteTo(const addrinfo& address) {
  int probe = socket(address.ai_family, SOCK_DGRAM | SOCK_CLOEXEC, 0);
  if (probe < 0) return NetworkKind::Local;
  sockaddr_storage own{};
  socklen_t size = sizeof(own);
  // After connect, getsockname tells the own address that the system picked for this route.
  bool hasRoute = connect(probe, address.ai_addr, address.ai_addrlen) == 0 &&
                  getsockname(probe, reinterpret_cast<sockaddr*>(&own), &size) == 0;
  close(probe);
  if (!hasRoute) return NetworkKind::None;
  NetworkKind kind = FindInterface(
      [&](const ifaddrs& one) { return IsSameAddress(*one.ifa_addr, reinterpret_cast<const sockaddr&>(own)); });
  // The route exists, so an address found on no interface must not turn into None.
  return kind == NetworkKind::None ? NetworkKind::Local : kind;
}

// "https://host:1234/path" → "host"
std::string HostOf(std::string_view url) {
  // The scheme goes first, or its slashes would be taken for the start of the path.
  if (size_t scheme = url.find("://"); scheme != url.npos) url.remove_prefix(scheme + 3);
  url = url.substr(0, url.find('/'));
  // Must come before the cut at a colon, which such an address contains itself: in "[::1]:80" the
  // bracket closes at 4, so 3 characters from 1 give "::1".
  if (url.starts_with('[')) return std::string(url.substr(1, url.find(']') - 1));
  return std::string(url.substr(0, url.find(':')));
}

}  // namespace

NetworkKind Reachability() {
  if (chosen) return *chosen;
  std::string host = HostOf(Config::Text("EndPoint"));
  // Only numeric addresses pass getaddrinfo below, so this one name is translated by hand.
  if (host == "localhost") host = "127.0.0.1";
  addrinfo hints{}, *found = nullptr;
  hints.ai_flags = AI_NUMERICHOST;
  hints.ai_socktype = SOCK_DGRAM;
  if (!host.empty() && getaddrinfo(host.c_str(), "9", &hints, &found) == 0) {
    Addresses addresses(found, freeaddrinfo);
    return RouteTo(*found);
  }
  // To look a name up would take seconds just when the net is gone; any network that runs may lead there.
  return FindInterface([](const ifaddrs& one) {
    bool hasAddress = one.ifa_addr->sa_family == AF_INET || one.ifa_addr->sa_family == AF_INET6;
    // Loopback runs even without any network, so it proves nothing here.
    return hasAddress && (one.ifa_flags & IFF_RUNNING) && !(one.ifa_flags & IFF_LOOPBACK);
  });
}

void SetReachability(std::optional<NetworkKind> kind) { chosen = kind; }

}  // namespace engine
