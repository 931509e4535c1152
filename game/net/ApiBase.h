#pragma once
#include <memory>

#include "game/net/Server.h"

// The base of every feature's API facade: one function for each call, which returns the ApiCall of its record.
class ApiBase {
public:
  ApiBase();
  ~ApiBase();

  ::Server& Server() const { return _server; }
  // Answers from local files.
  ::MockServer& MockServer() const { return *_mockServer; }

private:
  ::Server& _server;
  std::unique_ptr<::MockServer> _mockServer;
};
