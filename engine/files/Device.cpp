/*
 * Answers single questions about the machine from uname and small system files; what cannot be
 * found out comes back as an empty text or 0 rather than as an error.
 */
#include "engine/files/Device.h"

#include <sys/utsname.h>
#include <unistd.h>

#include "engine/files/AppInfo.h"
#include "engine/files/DeviceFacts.h"
#include "engine/files/Sha256.h"

namespace engine::Device {

std::string Name() {
  utsname system;
  return uname(&system) == 0 ? system.nodename : "";
}

std::string Model() {
  // PC firmware fills the first path, a device tree the second. Without either, the processor
  // architecture, such as x86_64, has to do.
  for (const char* path : {"/sys/class/dmi/id/product_name", "/proc/device-tree/model"}) {
    if (std::string model = detail::FirstLine(path); !model.empty()) return model;
  }
  utsname system;
  return uname(&system) == 0 ? system.machine : "";
}

std::string OsText() {
  std::string name = detail::ValueIn("/etc/os-release", "PRETTY_NAME=");
  return name.size() > 2 && name.front() == '"' ? name.substr(1, name.size() - 2) : name;
}

int OsVersion() {
  std::string version = detail::ValueIn("/etc/os-release", "VERSION_ID=");
  // A leading quote moves the pointer on by 1, so "22.04" in quotes gives 22; an absent value
  // gives 0.
  return std::atoi(version.c_str() + version.starts_with('"'));
}

std::string Id() {
  // The system asks programs not to show its own id to others.
  std::string machine = detail::FirstLine("/etc/machine-id");
  // Hashed together with the program's identifier, so that another identifier gives another id on
  // the same machine.
  return machine.empty() ? "" : Sha256(AppInfo::Identifier() + machine).substr(0, 32);
}

std::string GraphicsName() { return detail::ReadGraphicsFacts().Name; }

}  // namespace engine::Device
