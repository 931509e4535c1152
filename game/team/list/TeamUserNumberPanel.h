/*
 * Declares a small panel for a count of users and its maximum; it keeps the texts, not the
 * numbers.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

class TeamUserNumberPanel : public SimplePanel {
public:
  void SetData(int userNumber, int maxUserNumber);

private:
  engine::Ref<engine::TextGraphic> _userNumberText, _maxUserNumberText;
  FIELDS_ON(SimplePanel, _userNumberText, _maxUserNumberText)
};
