/*
 * Checks what the log formatters add in a development build and that they add nothing once
 * switched off. Panel supplies methods whose names and line are known.
 */
#include "game/core/LogUtility.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Log.h"
#include "engine/testing/ExpectedErrors.h"

namespace Shop {

struct Panel {
  // Holds the number of the next line, so Open must stay directly below.
  static constexpr int LineOfOpen = __LINE__ + 1;
  std::string Open(const std::vector<int>&) { return LogUtility::GetFormattedMessage("x"); }
  std::string Close() {
    // The call sits in a lambda, yet the name expected is that of the method around it.
    return [] { return LogUtility::GetFormattedMessage("y"); }();
  }
};

}  // namespace Shop

namespace {

TEST(LogUtilityTest, DevelopmentBuildsNameTheMethod) {
  std::string opened = Shop::Panel().Open({});
  std::string closed = Shop::Panel().Close();
  if (engine::App::IsDevelopment()) {
    std::string place = ">Shop.Panel.Open(" + std::to_string(Shop::Panel::LineOfOpen) + ")";
    EXPECT_NE(opened.find(place + " : x</color>"), std::string::npos) << opened;
    EXPECT_NE(closed.find(">Shop.Panel.Close("), std::string::npos) << closed;
    // An empty text keeps the separator; a null one loses it.
    EXPECT_TRUE(LogUtility::GetFormattedMessage("").ends_with(") : </color>"));
    EXPECT_TRUE(LogUtility::GetFormattedMessage({}).ends_with(")</color>"));
    EXPECT_NE(LogUtility::GetFormattedTag("not found").find(">[not found]</color>"), std::string::npos);
  } else {
    EXPECT_EQ(opened, "x");
  }
}

TEST(LogUtilityTest, UndecoratedLinesGoOnUnchanged) {
  engine::ExpectError("text");
  // The switch is global, so it is set back below for the tests that follow.
  LogUtility::IsCorvaneFormat = false;
  // Lines logged earlier would spoil the exact comparison.
  engine::Log::ClearLines();
  LogUtility::LogWarning("text", "tag");
  LogUtility::LogError("text");
  LogUtility::IsCorvaneFormat = true;
  EXPECT_EQ(engine::Log::Lines(), (std::vector<std::string>{"warning [tag] text", "error text"}));
}

}  // namespace
