/*
 * Collects facts about the machine into one map of labels and texts. The graphics facts are read
 * once and handed to both graphics parts, so these describe the same context. Facts that cannot be
 * found out become "n/a", which keeps a failed query apart from a real value.
 */
#include <sys/sysinfo.h>
#include <sys/utsname.h>

#include <filesystem>
#include <thread>

#include "engine/app/App.h"
#include "engine/files/Device.h"
#include "engine/files/DeviceFacts.h"

namespace engine::Device {

namespace {

using Lines = OrderedMap<std::string, std::string>;

constexpr const char* Unknown = "n/a";

std::string OrUnknown(std::string text) { return text.empty() ? Unknown : text; }
std::string YesOrNo(bool is) { return is ? "yes" : "no"; }

std::string Battery(const std::string& fact) {
  std::error_code none;
  // With the error code a missing folder gives an empty loop instead of an exception. The first
  // supply that has the asked file wins; a mains adapter, which has no capacity, is passed over.
  for (auto& supply : std::filesystem::directory_iterator("/sys/class/power_supply", none)) {
    if (std::string value = detail::FirstLine(supply.path() / fact); !value.empty()) return value;
  }
  return Unknown;
}

std::string ProcessorFact(std::string_view key) {
  std::string value = detail::ValueIn("/proc/cpuinfo", key);
  // ValueIn leaves the separator in front: "cpu MHz\t\t: 2400.000" arrives as "\t\t: 2400.000" and
  // becomes "2400.000". An absent key gives an empty text, so npos.
  size_t from = value.find_first_not_of("\t: ");
  return from == value.npos ? Unknown : value.substr(from);
}

std::string MemorySize() {
  // The word struct is needed, because the function of the same name hides the type.
  struct sysinfo system;
  if (sysinfo(&system) != 0) return Unknown;
  // totalram counts units of mem_unit bytes. It is widened first, since the product may not fit 32
  // bits: 4194304 units of 4096 bytes are 2^34 bytes, shifted by 20 this is "16384 MB".
  return std::to_string((static_cast<uint64_t>(system.totalram) * system.mem_unit) >> 20) + " MB";
}

void AddDevice(Lines& lines) {
  std::string id = Id();
  lines["Battery level"] = Battery("capacity");
  lines["Battery status"] = Battery("status");
  lines["Device model"] = Model();
  lines["Device name"] = Name();
  lines["Device type"] = "Desktop";
  // Four characters are enough to compare two logs without giving the id away.
  lines["Device id"] = id.empty() ? Unknown : id.substr(0, 4) + "***";
}

void AddGraphics(Lines& lines, const detail::GraphicsFacts& graphics) {
  // Without a context the numbers are 0, which would read like a real limit.
  auto number = [&](int value) { return graphics.HasContext ? std::to_string(value) : Unknown; };
  lines["Graphics name"] = OrUnknown(graphics.Name);
  lines["Graphics type"] = graphics.HasContext ? "OpenGL" : Unknown;
  lines["Graphics vendor"] = OrUnknown(graphics.Vendor);
  lines["Graphics version"] = OrUnknown(graphics.Version);
  lines["Shader level"] = OrUnknown(graphics.ShaderVersion);
  lines["Largest cubemap"] = number(graphics.CubemapSize);
  lines["Largest texture"] = number(graphics.TextureSize);
  lines["Render targets"] = number(graphics.TargetCount);
  lines["Samples of a pixel"] = number(graphics.SampleCount);
}

void AddSystem(Lines& lines) {
  utsname system;
  lines["Operating system"] = OrUnknown(OsText());
  lines["Operating system family"] = uname(&system) == 0 ? system.sysname : Unknown;
  // The standard library may answer 0 here when it cannot tell the count.
  lines["Processor count"] = std::to_string(std::thread::hardware_concurrency());
  lines["Processor MHz"] = ProcessorFact("cpu MHz");
  lines["Processor type"] = ProcessorFact("model name");
  lines["System memory"] = MemorySize();
}

// Each kind of support with the version of the graphics library that brought it.
void AddGraphicsSupport(Lines& lines, const detail::GraphicsFacts& graphics) {
  // Versions are major * 10 + minor, as epoxy_gl_version gives them. With a 3.3 context, 33, "2D
  // array textures" (30) says yes and "Compute shaders" (43) says no. Extensions are not
  // considered.
  constexpr std::pair<const char*, int> kinds[] = {
      {"Copying textures", 30},
      {"Textures of any size", 20},
      {"2D array textures", 30},
      {"3D textures", 12},
      {"3D render textures", 30},
      {"Compute shaders", 43},
      {"Cubemap arrays", 40},
      {"Fences", 32},
      {"Instancing", 31},
      {"Reading back later", 21},
      {"Rendering to cubemaps", 30},
      {"Blending for each target", 40},
      {"32-bit indices", 10},
      {"Raw depth of shadows", 30},
      {"Mirroring textures once", 44},
  };
  for (auto& [label, version] : kinds) {
    lines[label] = graphics.HasContext ? YesOrNo(graphics.LibraryVersion >= version) : Unknown;
  }
}

}  // namespace

Lines Report() {
  Lines lines;
  detail::GraphicsFacts graphics = detail::ReadGraphicsFacts();
  AddDevice(lines);
  AddGraphics(lines, graphics);
  AddSystem(lines);
  AddGraphicsSupport(lines, graphics);
  lines["Audio"] = YesOrNo(App::Options().Sound != SoundMode::None);
  for (const char* sensor : {"Accelerometer", "Gyroscope", "Location service", "Vibration"}) lines[sensor] = "no";
  return lines;
}

}  // namespace engine::Device
