/*
 * Works out how long boosters still run, from end times given as text and the clock of
 * Common::Data().
 */
#include "game/services/booster/BoosterList.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

engine::TimeSpan BoosterList::RemainingTime(const std::string& endDateTime) {
  std::optional<engine::DateTime> end = engine::DateTime::Parse(endDateTime);
  // Text that can't be parsed counts as zero, thus as not running. An end five minutes ago gives
  // minus five minutes.
  return end ? *end - Common::Data().Now() : engine::TimeSpan();
}

engine::TimeSpan BoosterList::RemainingTimeOfKind(const std::string& boosterKind) {
  for (auto& booster : Common::Data().User().BoosterList.Value()->BoosterList) {
    // The first booster of the kind decides, and an ended one is lifted from its negative time to
    // zero.
    if (booster->BoosterKind == boosterKind) return std::max(RemainingTime(booster->EndDateTime), engine::TimeSpan());
  }
  return {};
}

BoosterList::Boosters BoosterList::Running(const Boosters& boosters) {
  Boosters running;
  for (auto& booster : boosters) {
    if (RemainingTime(booster->EndDateTime) > engine::TimeSpan()) running.push_back(booster);
  }
  return running;
}
