#pragma once
#include <string>

// A player's invitation, and the addresses that post it. Those of a service that the settings don't name have no host.
class InviteLink {
public:
  InviteLink() = default;
  // As the server sends it: escaped. One that cannot be unescaped is taken as it is.
  explicit InviteLink(const std::string& tracker);

  const std::string& Url() const { return _url; }
  // Whether the address leads anywhere.
  static bool HasHost(const std::string& address) { return address.find("://") != address.npos; }
  std::string TwitterAddress() const;
  std::string LineAddress() const;
  std::string FacebookAddress() const;

private:
  std::string _url;
};
