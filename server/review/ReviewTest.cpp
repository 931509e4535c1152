/*
 * Counts draws in steps to see that the review flag comes up at the crossing of a hundred and at
 * no other step, and that an unknown answer is refused.
 */
#include "game/net/records/Account.h"
#include "server/RulesTest.h"
#include "server/core/player/Counters.h"

namespace server {
namespace {

using ReviewRulesTest = RulesTest;

TEST_F(ReviewRulesTest, OnlyTheHundredthDrawBringsTheQuestion) {
  Begin("settled");
  Count(Player(), Counter::Win, 100);
  // Added up, the steps make 95, 105, 106 and 206.
  for (auto [draws, asks] : {std::pair(95, false), {10, true}, {1, false}, {100, false}}) {
    Count(Player(), Counter::Draw, draws);
    // The exchange lowers the flag again, so that each step is judged alone.
    EXPECT_EQ(std::exchange(Player().Common.ReviewGuidanceStart, false), asks) << draws;
  }
  Ask("ReviewGuidance/Answer", ReviewGuidanceAnswerRequest{ReviewGuidanceAnswerKind::NotFun});
  EXPECT_EQ(CodeOf("ReviewGuidance/Answer", ReviewGuidanceAnswerRequest{ReviewGuidanceAnswerKind(9)}),
            ErrorCodeKind::InvalidRequest);
}

}  // namespace
}  // namespace server
