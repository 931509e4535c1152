/*
 * Lets the player tick cards on either side and move them across. Ticks and the user's card counts
 * feed UpdateMoves, which judges both directions, sets the buttons and publishes each side's
 * limit; the grids read that limit before they accept another tick. A tap on a button uses the
 * last judgement, either to start MoveCards or to tell why nothing moves.
 */
#include "game/card/storage/CardContainerPopup.h"

#include "engine/text/Label.h"
#include "game/card/storage/CardContainerController.h"
#include "game/card/storage/CardContainerGroupData.h"
#include "game/card/storage/CardContainerThumbnailPanel.h"
#include "game/core/define/Card.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/CommonResponse.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CardContainerPopup);

// With room for 3, 2 ticks are possible and leave the limit off, 3 are possible and set it, and 4
// are not possible and count as a full target.
CardContainerPopup::Move CardContainerPopup::JudgeMove(int tickedCount, int targetCount, int targetLimit) {
  int room = targetLimit - targetCount;
  // Without the test for room above 0, no ticks into no room would pass as fitting, and the player
  // would be asked to tick cards instead of being told that the target is full.
  bool fits = room > 0 && tickedCount <= room;
  return {.IsPossible = fits && tickedCount > 0,
          .IsTargetFull = !fits,
          .IsLimit = tickedCount >= std::min(room, Define::CardContainer::Const::MaxSelectableCard)};
}

void CardContainerPopup::OnInitialization() {
  _data = RootWindow->GetData<CardContainerGroupData>();
  SetParentAndRootAndInitializationUis(*this, {_outContainerCardThumbnailPanel, _inContainerCardThumbnailPanel,
                                               _pushContainerButton, _pullContainerButton});
  _outContainerCardThumbnailPanel->SetSide(false);
  _inContainerCardThumbnailPanel->SetSide(true);
  _pushContainerButton->OnClickAsObservable().Subscribe(*this, [this] { TapMove(false); });
  _pullContainerButton->OnClickAsObservable().Subscribe(*this, [this] { TapMove(true); });

  // UpdateMoves writes to IsLimit but to none of these four sources, so it doesn't set itself off
  // again.
  auto update = [this] { UpdateMoves(); };
  _data->CardOutContainerData.MultiSelectingUserCardIdList.Subscribe(*this, update);
  _data->CardInContainerData.MultiSelectingUserCardIdList.Subscribe(*this, update);
  Common::Data().User().CardCount.Subscribe(*this, update);
  Common::Data().User().CardContainerCount.Subscribe(*this, update);
}

void CardContainerPopup::OnShow() {
  ShowUis(
      {_outContainerCardThumbnailPanel, _inContainerCardThumbnailPanel, _pushContainerButton, _pullContainerButton});
}

void CardContainerPopup::OnHide() { HideUis({_outContainerCardThumbnailPanel, _inContainerCardThumbnailPanel}); }

void CardContainerPopup::UpdateMoves() {
  auto &owned = _data->CardOutContainerData, &stored = _data->CardInContainerData;
  const UserDataHolder& user = Common::Data().User();
  // Each direction weighs the ticks of its source against the count and maximum of the other side.
  _push = JudgeMove(owned.TickedCount(), stored.Count(), user.CardContainerCount.Value()->MaxUserCardContainerCount);
  _pull = JudgeMove(stored.TickedCount(), owned.Count(), user.CardCount.Value()->MaxUserCardCount);
  _pushContainerButtonText->SetText(std::to_string(owned.TickedCount()));
  _pullContainerButtonText->SetText(std::to_string(stored.TickedCount()));
  _pushContainerButton->SetInteractable(_push.IsPossible);
  _pullContainerButton->SetInteractable(_pull.IsPossible);
  // The limit belongs to the side being ticked, though it stems from the room on the other.
  owned.IsLimit.SetForced(_push.IsLimit);
  stored.IsLimit.SetForced(_pull.IsLimit);
}

void CardContainerPopup::TapMove(bool isPull) {
  namespace Text = Define::CardContainer::DisableInfoText;
  const Move& move = isPull ? _pull : _push;
  if (move.IsPossible) {
    engine::Start(*this, MoveCards(isPull));
  } else if (move.IsTargetFull) {
    Common::PopUp().Info(isPull ? Text::AlreadyFullForPull : Text::AlreadyFullForPush).Show();
  } else {
    Common::PopUp().Info(isPull ? Text::SelectForPull : Text::SelectForPush).Show();
  }
}

// New lists put both grids back to their tops.
engine::Routine CardContainerPopup::MoveCards(bool isPull) {
  // Both buttons stay held until the routine ends, so that a second move can't start from them
  // meanwhile.
  Hold pushLock = Hold::Button(_pushContainerButton), pullLock = Hold::Button(_pullContainerButton);
  const std::array panels{_outContainerCardThumbnailPanel, _inContainerCardThumbnailPanel};
  // Taken before the request, because the answer reloads the grids.
  for (auto& panel : panels) panel->SavePosition();
  auto controller = RootWindow->GetController<CardContainerController>();
  // A copy, because the answer empties the tick list while the routine still runs.
  std::vector<int> ids = _data->Side(isPull).MultiSelectingUserCardIdList.Value();
  if (isPull) {
    co_await controller->ContainerPull(ids);
  } else {
    co_await controller->ContainerPush(ids);
  }
  for (auto& panel : panels) panel->JumpLastPosition();
}
