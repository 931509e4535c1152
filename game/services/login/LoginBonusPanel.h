/*
 * Joins SimplePanel, which shows and hides, with ILoginBonus, through which the controller plays
 * the board. The setters narrow their return type to LoginBonusPanel, so a chain keeps access to
 * the panel's own methods.
 */
#pragma once
#include "engine/text/TextGraphic.h"
#include "game/framework/component/SimplePanel.h"
#include "game/services/login/ILoginBonus.h"

class LoginBonusRewardAnimation;
class LoginBonusRewardItem;

// A board with a slot for each day. Its button leads on once the flash has landed on today's.
class LoginBonusPanel : public SimplePanel, public ILoginBonus {
public:
  using SimplePanel::Show;
  void OnInitialization() override;
  void Show() override { SimplePanel::Show(); }

  int SortingOrder() const override { return _sortingOrder; }
  LoginBonusPanel& SetFontAsset(const engine::Ref<engine::Font>& fontAsset);
  LoginBonusPanel& SetTitle(const std::string& title) override;
  // Call it after OnInitialization, which sets up the slots and clears their marks.
  LoginBonusPanel& SetRewards(const Rewards& rewardList, int todayCount) override;
  LoginBonusPanel& SetDescription(const std::string& description) override;
  LoginBonusPanel& SetSortingOrder(int order) override;
  void Play() override;
  void Stop();
  // Fires on a click of the button, not on Hide.
  engine::Stream<> OnHiddenAsObservable() const { return _onHidden; }

private:
  void EnableNextButton(bool isEnabled);

  engine::Ref<engine::Canvas> _canvas;
  engine::Ref<engine::TextGraphic> _titleText, _descriptionText;
  engine::Ref<engine::Button> _nextButton;
  // Index 0 is day 1.
  std::vector<engine::Ref<LoginBonusRewardItem>> _rewardItems;
  // One for the whole board, moved into today's slot by SetRewards.
  engine::Ref<LoginBonusRewardAnimation> _rewardAnimation;
  engine::Subject<> _onHidden;
  int _sortingOrder = 0;
  // Set by SetRewards; when false, Play skips the flash.
  bool _hasRewards = false;
  FIELDS_ON(SimplePanel, _canvas, _titleText, _descriptionText, _nextButton, _rewardItems, _rewardAnimation)
};
