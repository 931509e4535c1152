/*
 * LoginBonusController keeps its boards behind this interface, shows them together and plays the
 * one with the highest SortingOrder first. The setters return the board so that calls can be
 * chained.
 */
#pragma once
#include "game/net/records/fwd.h"

// One board of the login bonus.
class ILoginBonus {
public:
  using Rewards = std::vector<engine::Rec<CorvaneServer::LoginBonusItemResponse>>;

  virtual ~ILoginBonus() = default;
  virtual int SortingOrder() const = 0;
  virtual ILoginBonus& SetTitle(const std::string& title) = 0;
  // Days count from 1.
  virtual ILoginBonus& SetRewards(const Rewards& rewardList, int todayCount) = 0;
  virtual ILoginBonus& SetDescription(const std::string& description) = 0;
  virtual ILoginBonus& SetSortingOrder(int order) = 0;
  virtual void Play() = 0;
  virtual void Show() = 0;
};
