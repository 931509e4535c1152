/*
 * Fills one board, lets the flash land on today's slot and then offers the button that leads on.
 * SetRewards marks the earlier days and hands the animation to today's slot; Play shows that
 * animation, whose IsPlayed enables the button. A click hides the panel and sends _onHidden, on
 * which LoginBonusController goes on to the next board.
 */
#include "game/services/login/LoginBonusPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/net/records/Campaigns.h"
#include "game/services/login/LoginBonusRewardAnimation.h"
#include "game/services/login/LoginBonusRewardItem.h"
#include "game/stage/CameraManager.h"

REGISTER(LoginBonusPanel);

void LoginBonusPanel::OnInitialization() {
  _rewardAnimation->Initialization();
  _rewardAnimation->Hide();
  _rewardAnimation->IsPlayed.Subscribe(*this, [this](bool isPlayed) { EnableNextButton(isPlayed); });
  if (_canvas) _canvas->SetCamera(Common::Camera().GetCamera(Define::Name::Camera::Main));
  for (auto& item : _rewardItems) item->Initialization();
  _nextButton->OnClick().Subscribe(*this, [this] {
    Hide();
    _onHidden.Next();
  });
}

void LoginBonusPanel::EnableNextButton(bool isEnabled) {
  _nextButton->SetInteractable(isEnabled);
  _nextButton->SceneObject()->SetActive(isEnabled);
}

LoginBonusPanel& LoginBonusPanel::SetFontAsset(const engine::Ref<engine::Font>& fontAsset) {
  if (_titleText) _titleText->SetFont(fontAsset);
  return *this;
}

LoginBonusPanel& LoginBonusPanel::SetTitle(const std::string& title) {
  if (_titleText) _titleText->SetText(title);
  return *this;
}

LoginBonusPanel& LoginBonusPanel::SetDescription(const std::string& description) {
  if (_descriptionText) _descriptionText->SetText(description);
  return *this;
}

LoginBonusPanel& LoginBonusPanel::SetSortingOrder(int order) {
  // Without a canvas the order is not kept either, and SortingOrder goes on returning 0.
  if (!_canvas) return *this;
  _canvas->SetOrder(order);
  _sortingOrder = order;
  return *this;
}

// Rewards beyond the slots are not shown; a day beyond them lands on the last.
LoginBonusPanel& LoginBonusPanel::SetRewards(const Rewards& rewardList, int todayCount) {
  int shown = static_cast<int>(std::min(rewardList.size(), _rewardItems.size()));
  for (int i = 0; i < std::ssize(_rewardItems); i++) {
    _rewardItems[i]->SetVisible(i < shown);
    if (i >= shown) continue;
    _rewardItems[i]->SetData(*rewardList[i]);
    // Strictly earlier days: on day 3 of 5, slots 1 and 2 are marked now and the third when the
    // flash lands.
    _rewardItems[i]->SetItemState(i + 1 < todayCount);
  }
  _hasRewards = shown > 0;
  // The clamp needs shown to be at least 1, hence the condition. Day 0 goes to index 0, day 10 of
  // 7 to index 6.
  if (_hasRewards) _rewardItems[std::clamp(todayCount, 1, shown) - 1]->SetAnimation(_rewardAnimation);
  return *this;
}

// With no rewards no slot holds the flash, so the button comes at once.
void LoginBonusPanel::Play() { _hasRewards ? _rewardAnimation->Show() : EnableNextButton(true); }

// Hiding stops the animation's routine, so a flash cut short does not set IsPlayed.
void LoginBonusPanel::Stop() { _rewardAnimation->Hide(); }
