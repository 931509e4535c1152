/*
 * Opens the tables and the store, brings old records up to date, and keeps the game's clock as a
 * stored distance from the device's clock.
 */
#include "server/core/World.h"

#include "server/core/Conversion.h"

namespace server {

namespace {

struct ClockSetting {
  int64_t MicrosecondsAhead = 0;  // of the device
  FIELDS(MicrosecondsAhead)
};

}  // namespace

World::World(const WorldOptions& options)
    : Catalogue(options.ContentPath),
      Store(options.StoreFile),
      IsForDevelopment(options.IsForDevelopment),
      _deviceClock(options.DeviceClock) {
  // Runs in the body, when the catalogue and the store are already constructed.
  Conversion::RunAll(*this);
}

engine::DateTime World::Now() { return TimeAt(_deviceClock()); }

engine::DateTime World::TimeAt(engine::DateTime deviceTime) {
  using engine::TimeSpan;
  const ClockSetting* setting = Store.Find<ClockSetting>("");
  engine::DateTime time = deviceTime + TimeSpan::FromMicroseconds(setting ? setting->MicrosecondsAhead : 0);
  // Cuts the fraction, so 12:00:05.7 becomes 12:00:05.
  return time - TimeSpan::FromMicroseconds(time.TimeOfDay().TotalMicroseconds() % 1000000);
}

void World::SetTime(engine::DateTime time) {
  Store.Edit<ClockSetting>().MicrosecondsAhead = (time - _deviceClock()).TotalMicroseconds();
}

void World::Transact(const std::function<void()>& change) {
  try {
    change();
    // Inside the try, so a commit that throws is rolled back as well.
    Store.Commit();
  } catch (...) {
    Store.RollBack();
    throw;
  }
}

}  // namespace server
