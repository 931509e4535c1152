/*
 * Checks which addresses reach the recorder and in what form, and that a started program gets its
 * arguments unchanged.
 */
#include "engine/files/OpenUrl.h"

#include <gtest/gtest.h>

#include <thread>

#include "engine/app/App.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"
#include "engine/services/Recorder.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

TEST(OpenUrlTest, OpensWebPagesOnly) {
  ExpectError("no web page");
  App::Start({});
  for (const char* url : {"http://example.org/?a=\"1 2\"&b=あ", "HTTPS://example.org", "file:///etc/passwd",
                          "javascript:alert(1)", "-e https://example.org", "https://", "market://details?id=a", ""}) {
    OpenUrl(url);
  }
  // Quotes, the space and the three UTF-8 bytes of あ are escaped; the scheme keeps its capitals.
  EXPECT_EQ(Recorder::Calls("browser"), (std::vector<std::string>{"Open(http://example.org/?a=%221%202%22&b=%E3%81%82)",
                                                                  "Open(HTTPS://example.org)"}));
  App::Shutdown();
}

TEST(OpenUrlTest, StartsProgramsWithoutAShell) {
  TestFolder folder;
  // A shell would split this name and run id; the file has this exact name only without one.
  std::string made = folder.Path + "/$(id) ; 'x'";
  EXPECT_TRUE(detail::StartProgram({"touch", made}));
  // StartProgram does not wait, so the test looks every 5 ms, for about a minute at most.
  for (int i = 0; i < 12000 && !FileExists(made); i++) std::this_thread::sleep_for(std::chrono::milliseconds(5));
  EXPECT_TRUE(FileExists(made));
  EXPECT_FALSE(detail::StartProgram({"no-such-program"}));
}

}  // namespace
}  // namespace engine
