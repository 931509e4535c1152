/*
 * Declares the row for one friend; a single SetData call sets its pictures, texts and tap.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A friend, whose face opens the profile.
class InviteFriendCellView : public CorvaneCellViewBase {
public:
  void SetData(const engine::Rec<CorvaneServer::UserProfileResponse>& user);

private:
  engine::Ref<ImageLoader> _userIcon, _rankIcon;
  engine::Ref<engine::TextGraphic> _lvText, _nameText, _akaText, _scoreText;
  engine::Ref<SimpleButton> _userIconButton;
  // Belongs to the friend now shown, and is taken over by the next one when the cell is refilled.
  engine::SubscriptionSlot _clickUserIconDisposable;
  FIELDS_ON(CorvaneCellViewBase, _userIcon, _rankIcon, _lvText, _nameText, _akaText, _scoreText, _userIconButton)
};
