#pragma once
#include "game/framework/component/DataBase.h"
#include "game/home/ProgressStatus.h"
#include "game/net/records/fwd.h"

// What one visit of home knows.
class HomeData : public DataBase {
public:
  using BannerList = std::vector<engine::Rec<CorvaneServer::HomeBannerResponse>>;
  using Line = engine::Rec<CorvaneServer::HomeSceneActionResponse>;

  engine::Ref<::ProgressStatus> ProgressStatus;
  std::vector<engine::Rec<CorvaneServer::CommonSkitResponse>> BirthdaySkits;
  engine::Rx<engine::Rec<CorvaneServer::HomeSceneResponse>> Scene;
  BannerList AllBanners;
  BannerList AppealBanners;        // new ones, which the player is shown on arriving
  engine::Rx<BannerList> Banners;  // on the board
  // The lines of the present talk that are still to come. They leave it without notice.
  engine::Rx<std::vector<Line>> Sequence;
  engine::Rx<Line> CurrentSequence;
  engine::Rx<engine::Rec<CorvaneServer::SabbathWeeklyRewardResponse>> SabbathWeeklyReward;
  std::vector<int> PositionList;  // where characters stand, ascending
  int SequenceCount = 0;          // of the whole talk
  engine::Subject<bool> LastSequenceEnded;
  engine::Rx<bool> IsFinishedBannerApeal;
  engine::Rx<engine::Rec<CorvaneServer::CharacterSelectionGetDataResponse>> CharacterSelectionGetDataResponse;
  engine::Rx<engine::Rec<CorvaneServer::CharacterSelectionGetEpisodeResponse>> CharacterSelectionGetEpisodeResponse;

  bool HasPlayGuide() const;
  bool HasBirthdaySkit() const { return !BirthdaySkits.empty(); }
  bool HasBannerApeal() const { return !AppealBanners.empty(); }
  // The first line of a longer talk is being spoken.
  bool IsFirstSequence() const;

  FIELDS_ON(DataBase, ProgressStatus)
};
