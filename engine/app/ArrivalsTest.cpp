#include "engine/app/Arrivals.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/app/App.h"
#include "engine/app/Frame.h"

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
    EXPECT_EQ(frames, settles ? "abc abc abc abc " : "a ab abc abc ");
    App::Shutdown();
  }
}

}  // namespace
}  // namespace engine
