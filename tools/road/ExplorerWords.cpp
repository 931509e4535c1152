/*
 * Adds the road step that explores the game by a seed and a count of steps. ExploreStep reads
 * these two, lets further words change the settings, and only then starts exploring and prints
 * what was reached. "faults" and "slow" fill different settings, so they can be combined in either
 * order.
 */
#include <cstdio>
#include <sstream>

#include "engine/testing/Explorer.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/net/records/Errors.h"

namespace {

// Each waits for the next call, whichever it is.
std::vector<engine::Exploration::Mishap> ServerMishaps() {
  // Wraps members into a whole server step: "IsCut": true becomes server {"FaultList": [{"IsCut":
  // true}]}.
  auto fault = [](const std::string& members) { return R"(server {"FaultList": [{)" + members + "}]}"; };
  const std::string noFault = R"(server {"FaultList": []})";
  // Each mishap has the steps that bring it on and those that end it. Whatever the first list
  // switches on the second has to take back, or it would last into the rest of the exploration.
  std::vector<engine::Exploration::Mishap> mishaps{
      {{"network off"}, {"network on"}},
      {{"server stop"}, {"server start"}},
      {{fault(R"("Delay": 20)"), "network slow"}, {noFault, "pass 20", "network on"}},
  };
  for (std::string kind : {"IsCut", "IsBroken", "IsEmpty"})
    mishaps.push_back({{fault('"' + kind + "\": true")}, {noFault}});
  using enum CorvaneServer::ErrorCodeKind;
  // One for each way in which the game reacts to a refusal that any call may meet.
  for (auto code : {Critical, OutOfTerm, PartMaintenance}) {
    mishaps.push_back({{fault(R"("ErrorCode": )" + std::to_string(static_cast<int>(code)))}, {noFault}});
  }
  return mishaps;
}

void AddFaults(engine::Exploration& exploration) {
  exploration.Mishaps = ServerMishaps();
  exploration.RoughTap = "refused 10011";
  exploration.MishapErrors = {"Couldn't connect",
                              "no Base64 text",
                              "without its ",
                              "Server returned nothing",
                              "Send failed",
                              "Failure when receiving",
                              "Failed sending",
                              "Transferred a partial file",
                              "Request aborted",  // a download that stood still
                              "The music is not loaded"};
  // A battle names the call that has ended it.
  for (std::string call : {"GetBattleData", "ExecuteSkill", "GetConfirmRetry", "Retry", "Retire", "Draw"}) {
    // Gives texts such as "API Draw Error.", added to the list set above.
    exploration.MishapErrors.push_back("API " + call + " Error.");
  }
  exploration.MishapErrors.insert(exploration.MishapErrors.end(), {"GetBattleData is null.", "RetryData is null."});
}

void SlowDown(engine::Exploration& exploration) {
  // Uses the exploration's seed, so that the same seed brings the same delays again. It has to be
  // read before this runs.
  const std::string late = "answers late " + std::to_string(exploration.Seed);
  exploration.Impatience = {"pass 0.1", "tap in vain"};
  exploration.Preparation = {late};
  // Answers come at once while the state is checked and are delayed again after that. The last
  // step starts the delays anew from the same seed.
  exploration.Inspection = {"answers prompt", "see true state", late};
}

void ExploreStep(engine::Player& player, const std::string& text) {
  engine::Exploration exploration{.AfterDoubleTap = {"see true switches"}, .AfterQuitting = {"game restart"}};
  std::istringstream words(text);
  // Both numbers are required and come first, as in "explore 7 200 faults slow".
  if (!(words >> exploration.Seed >> exploration.Steps))
    throw engine::PlayerFault("explore needs a seed and a count of steps");
  for (std::string more; words >> more;) {
    if (more == "blind") {
      exploration.TakesPictures = false;
    } else if (more == "faults") {
      AddFaults(exploration);
    } else if (more == "slow") {
      SlowDown(exploration);
    } else {
      // Thrown before exploring begins, so a misspelt word never leads to a run with other
      // settings.
      throw engine::PlayerFault("explore knows no " + more);
    }
  }
  std::string reached;
  // Each name brings its own blank: a and b print as "reached: a b", and nothing as "reached:".
  for (const std::string& name : engine::Explore(player, exploration)) reached += " " + name;
  std::printf("reached:%s\n", reached.c_str());
}

const engine::RoadWords explorerWords{{"explore", ExploreStep}};

}  // namespace
