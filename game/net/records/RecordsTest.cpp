/*
 * Checks that records survive the way to JSON and back with the exact keys, order and numbers
 * expected. Most tests fill a record, pass it to RoundTrip with the full text and then look at one
 * value in the copy. The last one inspects the field descriptions of Response and needs no JSON.
 */
#include <gtest/gtest.h>

#include "engine/files/Json.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"

namespace CorvaneServer {
namespace {

// Leaves absent Rec handles out of the text. Empty strings, empty lists and false are still
// written, as the expected texts show.
constexpr auto LeaveOut = engine::Absent::LeaveOut;

// The record is written as this text, and read back from it as the same record.
template <class T>
T RoundTrip(const T& record, const std::string& json) {
  EXPECT_EQ(engine::Json::Write(record, LeaveOut), json);
  T back = engine::Json::Read<T>(json);
  // Writing the copy again covers all described members at once, without comparing the records one
  // by one.
  EXPECT_EQ(engine::Json::Write(back, LeaveOut), json);
  return back;
}

TEST(RecordsTest, NestedRecordBearsTheNameOfItsType) {
  CommonIconButtonResponse button{.IconAssetName = "event_12"};
  // Edit() on an absent handle creates the record, which is then assigned as a whole.
  button.CommonButtonResponse.Edit() = {.StateKind = CommonButtonStateKind::Locked, .BadgeText = "3"};
  auto back =
      RoundTrip(button, R"({"CommonButtonResponse":{"StateKind":20,"BadgeText":"3","BannerText":"","GuideText":"",)"
                        R"("DisableInfoText":"","TransitionCode":""},"IconAssetName":"event_12","EndDateTime":""})");
  EXPECT_EQ(back.CommonButtonResponse->StateKind, CommonButtonStateKind::Locked);
}

TEST(RecordsTest, ListOfRecordsKeepsItsOrder) {
  DeckSaveRequest request{.DeckNumber = 2};
  for (int unit : {1, 2}) {
    DeckUnitItemRequest item{.UnitNumber = unit};
    // The card ids become 70 + 1 = 71 and 70 + 2 = 72, so swapped units would show up in the text.
    item.DeckUnitSlotList.push_back(Rec<DeckUnitSlotItemRequest>::New({.UnitSlotNumber = 1, .UserCardId = 70 + unit}));
    request.DeckUnitList.push_back(Rec<DeckUnitItemRequest>::New(item));
  }
  auto back = RoundTrip(request, R"({"DeckNumber":2,"DeckUnitList":[)"
                                 R"({"UnitNumber":1,"DeckUnitSlotList":[{"UnitSlotNumber":1,"UserCardId":71}]},)"
                                 R"({"UnitNumber":2,"DeckUnitSlotList":[{"UnitSlotNumber":1,"UserCardId":72}]}]})");
  EXPECT_EQ(back.DeckUnitList[1]->DeckUnitSlotList[0]->UserCardId, 72);
}

TEST(RecordsTest, EnumerationsTravelAsNumbers) {
  // The kinds are given as 3 and then 1, so a list that got sorted on the way would fail.
  auto back = RoundTrip(DeckGetDeckListRequest{.DeckKindList = {DeckKind::TeamRaid, DeckKind::Default}},
                        R"({"DeckKindList":[3,1]})");
  EXPECT_EQ(back.DeckKindList[0], DeckKind::TeamRaid);
}

TEST(RecordsTest, LoginKeepsTheNamesOfThePortal) {
  // Just read and not round-tripped, since the text leaves out most keys and writing would add
  // them.
  auto login = engine::Json::Read<MobileLoginResponse>(
      R"({"userId":"7","mobile":{"application":{"delvoVersion":12,"disableApiCrypto":true},)"
      R"("usersettinglist":{"soundVolume":{"value":0.5,"defaultValue":1}}}})");
  EXPECT_EQ(login.mobile->application->delvoVersion, 12);
  EXPECT_TRUE(login.mobile->application->disableApiCrypto);
  // 0.5 has an exact binary form, so plain equality holds.
  EXPECT_EQ(login.mobile->usersettinglist->soundVolume->value, 0.5f);
}

TEST(RecordsTest, EnvelopeHoldsOnlyWhatTheServerFilled) {
  Response answer;
  answer.CommonResponse.Edit().ServerTime = "2024-04-01 09:00:00";
  answer.ErrorResponse.Edit() = {.ErrorCode = ErrorCodeKind::OutOfTerm, .Message = "終了しました"};
  auto back =
      RoundTrip(answer, R"({"CommonResponse":{"ServerTime":"2024-04-01 09:00:00","MissionProgressList":[],)"
                        R"("RedirectTransitionCode":"","UnlockedContentsList":[],"ReviewGuidanceStart":false,)"
                        R"("IsUpdateTips":false},"ErrorResponse":{"ErrorCode":10004,"Message":"終了しました"}})");
  EXPECT_FALSE(back.GachaGetGachaDetailResponse.Has());
  // Goes through three handles that were not in the text. Each yields a default record, so the
  // chain ends in an empty string and not in a null access.
  EXPECT_EQ(back.GachaGetGachaDetailResponse->GahcaShopResponse->GachaShopButtonResponse->ShopId, "");
}

// The answer of an action is found by the name of its record.
TEST(RecordsTest, EveryMemberOfTheEnvelopeIsNamedLikeItsRecord) {
  for (auto& field : engine::DescribeRecord<Response>().Fields) {
    // Stops at the first member that is not a handle, because the next line asks for the element
    // type of one.
    ASSERT_EQ(field.Type->Kind, engine::ValueKind::Shared) << field.Name;
    EXPECT_EQ(field.Type->Element().Name, "CorvaneServer::" + field.Name);
  }
}

}  // namespace
}  // namespace CorvaneServer
