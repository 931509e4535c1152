#include "tools/week/WeekPlayer.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

// How fast and with what joy is for the table of week_player to tell.
TEST(WeekPlayerTest, ANewPlayerGetsThroughTheFirstChapters) {
  WeekPlayer player(1);
  std::vector<std::string> places = player.PlayEvening().News;
  for (const std::string& place : player.PlayEvening().News) places.push_back(place);
  for (const char* place : {"Normal 1", "Normal 2", "Normal 3"}) {
    EXPECT_NE(std::ranges::find(places, place), places.end()) << place << " stays closed for two evenings";
  }
}

}  // namespace
