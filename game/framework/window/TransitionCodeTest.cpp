/*
 * Runs a table of codes through the constructor and compares what each one yields with the row's
 * expected values.
 */
#include "game/framework/window/TransitionCode.h"

#include "engine/testing/ExpectedErrors.h"
#include "game/framework/FrameworkTest.h"

namespace {

using Define::Window::WindowKind;

TEST(TransitionCodeTest, NamesAPlace) {
  // The last three rows log this error, since their names are not in the table.
  engine::ExpectError("Undefined transition code");
  struct Case {
    std::string Code;
    WindowKind Kind;
    std::vector<std::string> Params = {};
    bool IsOverlay = false;
    bool HasTutorial = false;
    bool HasError = false;
  };
  // Fields left out of a row expect no parameters and no flags. "mission/" still has one
  // parameter, an empty one. "/quest" has an empty name, which is an error, whereas the wholly
  // empty code is a valid way to say home.
  for (const Case& c : std::vector<Case>{{"", WindowKind::Home},
                                         {"gacha/12/a", WindowKind::Gacha, {"12", "a"}},
                                         {"shop/1", WindowKind::Shop, {"1"}},
                                         {"shop/1/2", WindowKind::Shop, {"1", "2"}, true},
                                         {"mission/", WindowKind::Mission, {""}, true},
                                         {"tutorial/3", WindowKind::Home, {"3"}, false, true},
                                         {"Home", WindowKind::Home, {}, false, false, true},
                                         {"/quest", WindowKind::Home, {"quest"}, false, false, true},
                                         {"serialCode", WindowKind::Home, {}, false, false, true}}) {
    TransitionCode code(c.Code);
    // An empty code does not come back as it was given: Raw() shows what replaced it.
    EXPECT_EQ(code.Raw(), c.Code.empty() ? "home" : c.Code);
    EXPECT_EQ(code.WindowKind(), c.Kind) << c.Code;
    EXPECT_EQ(code.Params, c.Params) << c.Code;
    EXPECT_EQ(code.AddingWindow, c.IsOverlay) << c.Code;
    EXPECT_EQ(code.HasTutorial, c.HasTutorial) << c.Code;
    EXPECT_EQ(code.HasError, c.HasError) << c.Code;
    EXPECT_EQ(code.SceneName, "Home") << c.Code;
  }
}

}  // namespace
