/*
 * Watches the player's count of draws, raises a flag in the answer's common part when it reaches a
 * hundred, and stores the answer the player then gives.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Account.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"

namespace server {

namespace {

constexpr int DrawsBeforeReview = 100;

struct ReviewGuidance {
  ReviewGuidanceAnswerKind Answer{};
  FIELDS(Answer)
};

// With the one action that takes the count there.
const OnCount reviewOffer([](Call& call, const std::string& counter, int amount) {
  if (counter != Counter::Draw) return;
  int draws = CountOf(call, counter);
  // The count already holds the new amount: ten draws after 95 give 105 now and 95 before, which
  // crosses the line, while one more gives 106 and 105.
  if (draws >= DrawsBeforeReview && draws - amount < DrawsBeforeReview) call.Common.ReviewGuidanceStart = true;
});

void AnswerReviewGuidance(Call& call, const ReviewGuidanceAnswerRequest& request) {
  // A request can carry a number that the enum has no name for.
  Require(!engine::NameOf(request.Answer).empty(), "there is no such answer");
  call.Edit<ReviewGuidance>().Answer = request.Answer;
}

const ActionTable reviewActions{{Define::Api::ReviewGuidanceAction::Answer, AnswerReviewGuidance}};

}  // namespace

}  // namespace server
