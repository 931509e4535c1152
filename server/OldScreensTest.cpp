/*
 * Takes four offers across the moment when they end and checks which refusal their old requests
 * get. Until Home has been entered again the answer is OutOfTerm, since the screen could still
 * show the offer; after that the same request is InvalidRequest. Each row of the table is one test
 * with its own order, times and request.
 */
#include "game/net/records/Home.h"
#include "server/RulesTest.h"
#include "server/core/player/HomeButtons.h"

// What a screen still offers after midnight or the week's end is over, and not forged.
namespace server {
namespace {

struct OldOffer {
  const char *Name, *Order, *Before, *After, *Path, *Request;
};
// Two minutes apart, around five o'clock on a Monday, when the week changes. The dungeon row
// crosses midnight instead.
constexpr const char *Monday = "2030-01-07 04:59:00", *NewWeek = "2030-01-07 05:01:00";
constexpr const char* StartStage = "QuestSelector/InitializeStage";
constexpr OldOffer OldOffers[] = {
    {"dungeon", "{}", "2030-01-02 23:59:00", "2030-01-03 00:01:00", StartStage,
     R"({"DeckNumber": 1, "QuestKind": 2, "StageId": "3_1_1"})"},
    {"tower", R"({"ClearEvent": {"Kind": 6, "Stage": "1_1_3"}})", Monday, NewWeek, StartStage,
     R"({"DeckNumber": 1, "QuestKind": 6, "StageId": "1_1_4"})"},
    {"summit", R"({"ClearEvent": {"Kind": 6, "Stage": "1_1_25"}})", Monday, NewWeek, "Tower/ChangeDifficultyKind",
     R"({"QuestKind": 6, "QuestId": "6_1", "DifficultyKind": 2})"},
    {"box", R"({"PrizeBox": {"Number": 2}})", Monday, NewWeek, "BoxGachaEvent/ExecuteGacha",
     R"({"QuestId": "9_1", "BoxId": "2", "DrawCount": 1})"},
};

bool isHomeRefused = false;
// Makes Home fail on demand. It is registered for the whole test program, so the flag must be
// false again after use.
const OnHomeEntered homeProbe([](Call&, HomeResponse&) { Require(!isHomeRefused, "a probe"); });

class OldScreensTest : public RulesTest, public testing::WithParamInterface<OldOffer> {};

TEST_P(OldScreensTest, WhatIsOverIsToldSoUntilHomeIsVisited) {
  const OldOffer& offer = GetParam();
  auto code = [&] {
    return engine::Json::Read<Response>(SendText(offer.Path, offer.Request)).ErrorResponse->ErrorCode;
  };
  Begin("veteran");
  SetTime(offer.Before);
  Ask("Home");
  Control(offer.Order);
  EXPECT_EQ(code(), ErrorCodeKind{});
  SetTime(offer.After);
  EXPECT_EQ(code(), ErrorCodeKind::OutOfTerm);
  // Asked twice, because being told once must not use up the answer.
  EXPECT_EQ(code(), ErrorCodeKind::OutOfTerm);
  // Home, to which "period over" leads, would be asked for ever.
  isHomeRefused = true;
  // A visit that was refused does not count as one.
  EXPECT_EQ(CodeOf("Home"), ErrorCodeKind::InvalidRequest);
  isHomeRefused = false;
  Ask("Home");
  EXPECT_EQ(code(), ErrorCodeKind::InvalidRequest);
}
INSTANTIATE_TEST_SUITE_P(All, OldScreensTest, testing::ValuesIn(OldOffers),
                         [](const auto& offer) { return std::string(offer.param.Name); });

}  // namespace
}  // namespace server
