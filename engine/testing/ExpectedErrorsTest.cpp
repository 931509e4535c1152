/*
 * Adds a listener to googletest that turns unannounced or missing errors into failures of the test
 * that ran, and tests the rules for announcing them.
 */
#include "engine/testing/ExpectedErrors.h"

#include <gtest/gtest.h>

#include "engine/files/Log.h"

namespace {

// Watches every test of the program. Each reads its own lines of the log only.
class ErrorWatch : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override { engine::Log::ClearLines(); }
  void OnTestEnd(const testing::TestInfo& test) override {
    std::string faults = engine::TakeErrorFaults(true);
    // The faults are taken before this check, so a skipped test leaves no expectations to the next
    // one.
    if (faults.empty() || test.result()->Skipped()) return;
    ADD_FAILURE_AT(test.file(), test.line()) << faults << "A test announces an error with engine::ExpectError(text).";
  }
};
// Runs before main as the initialiser of a global. The comma makes a bool of it, and googletest
// owns the listener from then on.
[[maybe_unused]] const bool areErrorsWatched =
    (testing::UnitTest::GetInstance()->listeners().Append(new ErrorWatch), true);

TEST(ExpectedErrorsTest, AnErrorIsAFaultUnlessItWasAnnouncedAndThenItMustCome) {
  engine::ExpectError("moon");
  engine::ExpectError("sun");
  engine::Log::SetFilter(engine::LogLevel::None);
  engine::Log::Error("the moon is an egg");
  engine::Log::Error("no stars");
  engine::Log::Warning("clouds");
  EXPECT_EQ(engine::TakeErrorFaults(false), "nobody expected: error no stars\n");
  engine::Log::Error("two moons");
  engine::Log::SetFilter(engine::LogLevel::Info);
  // The first call has used up "moon", so a second line with it is a fault.
  EXPECT_EQ(engine::TakeErrorFaults(true), "nobody expected: error two moons\nno error came that holds: sun\n");
}

}  // namespace
