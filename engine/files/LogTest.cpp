/*
 * With the filter at errors only "c" is kept; shutdown puts it back to Info, so the warning "d"
 * passes again.
 */
#include "engine/files/Log.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

TEST(LogTest, DropsLinesBelowTheLevelUntilTheAppEnds) {
  ExpectError("[not found] c");
  App::Start({});
  // Lines of the start would spoil the comparison.
  Log::ClearLines();
  Log::SetFilter(LogLevel::Error);
  Log::Info("a");
  Log::Warning("b", "tag");
  Log::Error("c", "not found");
  App::Shutdown();
  Log::Warning("d", "tag");
  EXPECT_EQ(Log::Lines(), (std::vector<std::string>{"error [not found] c", "warning [tag] d"}));
}

}  // namespace
}  // namespace engine
