#pragma once
#include <functional>
#include <string>

#include "engine/files/DateTime.h"
#include "server/core/Catalogue.h"
#include "server/core/Scenario.h"
#include "server/core/Store.h"

namespace server {

struct WorldOptions {
  std::string ContentPath;  // the built content/Server
  std::string StoreFile;
  bool IsForDevelopment = false;
  std::function<engine::DateTime()> DeviceClock = engine::DateTime::Now;
};

// All that actions run on. It is for one thread at a time.
class World {
public:
  // Throws std::runtime_error with the table that is wrong or the store that cannot be used.
  explicit World(const WorldOptions& options);

  const server::Catalogue Catalogue;
  server::Store Store;
  server::Scenario Scenario;
  const bool IsForDevelopment;
  std::string Address;  // where the client finds this server

  engine::DateTime Now();
  // What it showed, or will show, when the device's clock shows that.
  engine::DateTime TimeAt(engine::DateTime deviceTime);
  // The clock goes on from there. That is stored like any record, so it holds after a restart.
  void SetTime(engine::DateTime time);

  // What `change` did is in the file when this returns, or undone when this throws.
  void Transact(const std::function<void()>& change);

private:
  const std::function<engine::DateTime()> _deviceClock;
};

}  // namespace server
