/*
 * Keeps a copy of the device's id. GetId fills it before it returns its stream, so DeviceId can
 * answer at once afterwards.
 */
#include "game/boot/DeviceIdUtility.h"

#include "engine/app/App.h"
#include "engine/files/Device.h"
#include "engine/stream/Sources.h"

namespace DeviceIdUtility {

namespace {

std::string deviceId;
const engine::App::OnShutdown resetDeviceId([] { deviceId.clear(); });

}  // namespace

engine::Stream<> GetId() {
  deviceId = engine::Device::Id();
  return engine::Just();
}

const std::string& DeviceId() { return deviceId; }

}  // namespace DeviceIdUtility
