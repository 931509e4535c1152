/*
 * Follows settings through one run of the app: set by hand before the start, read from the data
 * folder, loaded again and forgotten at shutdown. The sample file mixes line ends, blanks, an
 * empty value and a faulty line.
 */
#include "engine/files/Config.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

TEST(ConfigTest, ReadsTheSettingsOfTheDataFolder) {
  ExpectError("settings.txt:4");
  TestFolder folder;
  WriteText(folder.Path + "/settings.txt",
            "# a comment = no setting\r\n"
            "EndPoint = http://127.0.0.1:1234/?a=b\r\n"
            "\n"
            "the secret without a sign\n"
            "  BodyKey=00ff  \n"
            "Empty =");
  // Drops earlier lines, since the whole log is compared below.
  Log::ClearLines();
  Config::Set("Server", "chosen before the start");
  App::Start({.DataPath = folder.Path});
  EXPECT_EQ(Config::Text("EndPoint"), "http://127.0.0.1:1234/?a=b");
  EXPECT_EQ(Config::Text("BodyKey"), "00ff");
  EXPECT_EQ(Config::Text("Empty"), "");
  EXPECT_EQ(Config::Text("None"), "");
  EXPECT_EQ(Config::Text("Server"), "chosen before the start");
  // Blank and comment lines count too, which makes the faulty line number 4.
  EXPECT_EQ(Log::Lines(), std::vector{"error " + folder.Path + "/settings.txt:4: expected \"key = value\""});

  Config::Set("EndPoint", "other");
  // The file names EndPoint again, yet the value set by hand stays in front.
  EXPECT_TRUE(Config::Load(folder.Path + "/settings.txt"));
  EXPECT_EQ(Config::Text("EndPoint"), "other");
  App::Shutdown();
  EXPECT_EQ(Config::Text("EndPoint"), "");
}

}  // namespace
}  // namespace engine
