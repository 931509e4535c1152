/*
 * Checks through whole app frames how arrivals are spread and ordered, with callbacks and pool
 * jobs that sleep for set times.
 */
#include "engine/app/Arrivals.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/app/App.h"
#include "engine/app/Frame.h"
#include "engine/stream/Sources.h"

namespace engine {
namespace {

// A window asks for dozens of pictures in one frame.
TEST(ArrivalsTest, WhatArrivesAtOnceIsTakenOverSeveralFramesInItsOrder) {
  for (bool settles : {false, true}) {
    App::Start({.ManualClock = true});
    App::SetSettle(settles);
    std::string taken;
    for (char name : {'a', 'b', 'c'}) {
      detail::Arrive([&taken, name] {
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        taken += name;
      });
    }
    std::string frames;
    for (int i = 0; i < 4; i++) {
      App::Step();
      frames += taken + " ";
    }
    // Each callback sleeps 20 ms, more than the 10 ms an unsettled frame allows, so one runs per
    // step. A settling frame has no such limit and takes all three in the first.
    EXPECT_EQ(frames, settles ? "abc abc abc abc " : "a ab abc abc ");
    App::Shutdown();
  }
}

TEST(ArrivalsTest, WhatThreadsHaveDoneArrivesInTheOrderOfTheQuestions) {
  App::Start({.ManualClock = true});
  std::string taken;
  // The first question rests longest, so the threads tend to end in the opposite order.
  for (int rest : {20, 10, 0}) {
    detail::OnPoolThread([rest] { std::this_thread::sleep_for(std::chrono::milliseconds(rest)); },
                         [&taken, rest] { taken += std::to_string(rest) + " "; });
  }
  App::Step();
  EXPECT_EQ(taken, "20 10 0 ");
  App::Shutdown();
}

}  // namespace
}  // namespace engine
