/*
 * Writes a lottery prize into its cell, with its rank, name and number of winners.
 */
#include "game/services/lottery/LotteryRewardItem.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Campaigns.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(LotteryRewardItem);

void LotteryRewardItem::SetData(const CorvaneServer::LotteryRewardItemResponse& response) {
  // A number of 0 means no limit and shows an enlarged ∞, while 5 shows as 5名.
  bool isUnlimited = response.WinningNumber == 0;
  float size = isUnlimited ? _unlimitedSignSize : 1;
  _rankText->SetText(response.Rank);
  _nameText->SetText(response.Name);
  _winningNumberText->SetText(isUnlimited ? "∞" : std::to_string(response.WinningNumber) + "名");
  // Set for a limited prize too, since the cell may have shown the larger ∞ before.
  _winningNumberText->Transform()->SetLocalScale({size, size, size});
  SetMagnification(*_winningNumberText->SceneObject(), size);
}
