#pragma once
#include <map>

#include "game/data/UserStaminaData.h"

// What the player owns, as the header of each answer tells it.
class UserDataHolder {
public:
  template <class T>
  using Value = engine::Rx<engine::Rec<T>>;

  UserQuestStaminaData QuestStamina;
  UserPvpStaminaData PvpStamina;
  Value<CorvaneServer::CommonHeaderJewelResponse> Jewel;
  engine::Rx<int> Bell;
  engine::Rx<int> SabbathP;  // arena points
  Value<CorvaneServer::CommonHeaderUserResponse> Status;
  Value<CorvaneServer::CommonHeaderUserCardCountResponse> CardCount;
  Value<CorvaneServer::CommonHeaderUserCardContainerCountResponse> CardContainerCount;
  Value<CorvaneServer::CommonHeaderUserRuneCountResponse> RuneCount;
  Value<CorvaneServer::CommonHeaderCharacterMedalResponse> CharacterMedal;
  engine::Rx<std::string> GiftBadgeText;
  Value<CorvaneServer::CommonHeaderEventShopCurrencyResponse> EventScore;
  Value<CorvaneServer::CommonHeaderBoosterListResponse> BoosterList;
  Value<CorvaneServer::CommonHeaderQuestEventItemListResponse> QuestEventItemList;
  Value<CorvaneServer::CommonHeaderTeamRaidResponse> TeamRaid;
  engine::Rx<int> TeamP;
  Value<CorvaneServer::CommonHeaderEpisodeResponse> EpisodeReleaseKey;

  // Parts that are not marked as updated change nothing.
  void UpdateUserData(const engine::Rec<CorvaneServer::CommonHeaderResponse>& header);
  // How much of a currency the player can spend.
  int GetCurrentUserAmount(const std::string& consumeMoukoKind, const std::string& consumeMoukoId) const;
  // Currencies that no header tells: their own screens do.
  void SetCurrentExtUserAmount(const std::string& consumeMoukoKind, const std::string& consumeMoukoId, int afterAmount);
  engine::Stream<int> ExtUserAmountAsObservable(const std::string& consumeMoukoKind, const std::string& consumeMoukoId);
  // Absent when there is none.
  engine::Rec<CorvaneServer::CommonItemResponse> GetQuestEventItem(const std::string& moukoKind) const;

private:
  using Amounts = std::map<std::string, int>;  // by kind + id

  std::shared_ptr<Amounts> _extItemAmount = std::make_shared<Amounts>();  // streams of them may outlive the session
  engine::Subject<> _extItemAmountSubject;
};
