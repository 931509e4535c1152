/*
 * Compares the device facts with the same facts fetched another way, and checks that the report
 * has no empty value and does not contain the whole id.
 */
#include "engine/files/Device.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/app/App.h"
#include "engine/files/AppInfo.h"
#include "engine/files/DeviceFacts.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

TEST(DeviceTest, TellsOfThisMachine) {
  char host[256];
  gethostname(host, sizeof(host));
  EXPECT_EQ(Device::Name(), host);
  EXPECT_NE(Device::Model(), "");
  // The quotes are put back around the name, so this finds it only if OsText took off exactly that
  // pair.
  EXPECT_NE(ReadText("/etc/os-release")->find("\"" + Device::OsText() + "\""), std::string::npos);
  // An earlier test may have drawn.
  EXPECT_EQ(Device::GraphicsName().empty(), !detail::ReadGraphicsFacts().HasContext);

  std::string id = Device::Id();
  EXPECT_EQ(id, Device::Id());
  std::string machine = ReadText("/etc/machine-id").value_or("");
  // A file with nothing but a line break has size 1 and counts as no id.
  EXPECT_EQ(id.size(), machine.size() > 1 ? 32u : 0u);
  auto report = Device::Report();
  EXPECT_EQ(report["Processor count"], std::to_string(sysconf(_SC_NPROCESSORS_ONLN)));
  for (auto& [label, value] : report) {
    EXPECT_NE(value, "") << label;
    // Finding an empty id would succeed in any text, so a machine without one is excepted.
    EXPECT_TRUE(id.empty() || value.find(id) == std::string::npos) << label;
  }
  EXPECT_EQ(AppInfo::Identifier().find("dev") != std::string::npos, App::IsDevelopment());
}

}  // namespace
}  // namespace engine
