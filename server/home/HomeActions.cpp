/*
 * Answers the two requests for home. Both build the same answer: buttons, scene and the banners
 * that run for this player. Entering home goes further: it stores the running banners as seen and
 * passes the answer to OnHomeEntered, while fetching updates leaves the seen list alone.
 */
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Home.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/home/LineUp.h"

namespace server {

namespace {

struct HomeBannerRow {
  std::string Id, TransitionCode;
  bool IsAppeal = false;
  std::string Unlock;  // a row of unlocks.csv; empty: for everybody
  int FirstDays = 0;   // only for so many days after the player's start; 0: always

  bool IsRunning(Call& call) const {
    return IsInFirstDays(call, FirstDays) && (Unlock.empty() || IsUnlocked(call, Unlock));
  }
  FIELDS(Id, TransitionCode, IsAppeal, Unlock, FirstDays)
};
const Table<HomeBannerRow> homeBannerTable("home/banners");

struct SeenHomeBanners {
  std::vector<std::string> Ids;
  FIELDS(Ids)
};

bool IsNewBanner(Call& call, const HomeBannerRow& banner) {
  return banner.IsRunning(call) && std::ranges::count(call.Mine<SeenHomeBanners>().Ids, banner.Id) == 0;
}

void MarkBannersSeen(Call& call) {
  for (const HomeBannerRow& banner : call.Catalogue.All<HomeBannerRow>()) {
    // A banner that does not run yet is not stored, so it is still new when it unlocks later. The
    // same test keeps an Id from being stored twice.
    if (IsNewBanner(call, banner)) call.Edit<SeenHomeBanners>().Ids.push_back(banner.Id);
  }
}
// A settled player has already seen the banners that run at that time.
const SituationShare seenBannersShare({.Of = "settled", .Build = MarkBannersSeen});

HomeResponse DescribeHome(Call& call) {
  HomeResponse home{.Buttons = HomeButtonsOf(call), .Scene = HomeSceneOf(call)};
  for (const HomeBannerRow& banner : call.Catalogue.All<HomeBannerRow>()) {
    if (!banner.IsRunning(call)) continue;
    home.BannerList.emplace_back().Edit() = {"ui--banner--home--" + banner.Id, banner.TransitionCode, banner.IsAppeal,
                                             IsNewBanner(call, banner)};
  }
  return home;
}

HomeResponse EnterHome(Call& call) {
  HomeResponse home = DescribeHome(call);
  // Must follow DescribeHome: the answer of this entry still shows the banners as new, the next
  // one no longer does.
  MarkBannersSeen(call);
  OnHomeEntered::Run(call, home);
  return home;
}

const ActionTable homeActions{
    {Define::Api::HomeAction::Home, EnterHome},
    {Define::Api::HomeAction::FetchUpdates, DescribeHome},
};

}  // namespace

}  // namespace server
