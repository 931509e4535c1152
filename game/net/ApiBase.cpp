#include "game/net/ApiBase.h"

#include "game/net/MockServer.h"

ApiBase::ApiBase() : _server(Server::Instance()), _mockServer(std::make_unique<::MockServer>()) {}
ApiBase::~ApiBase() = default;
