/*
 * Describes a row that shows one card with its rune and offers a button; the subscription to that
 * button is kept in the row, so it can be replaced there.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A row of the list of copies.
class CardCellWithSkill : public CorvaneCellViewBase {
public:
  engine::Ref<SimpleButton> ChangeButton;
  engine::SubscriptionSlot OnClickDisposable;  // for its list

  void SetData(const CardRecord& card);

private:
  engine::Ref<ImageLoader> _runeThumbnail;
  engine::Ref<engine::SceneObject> _runeEmpty;
  engine::Ref<CardDetailParameterPanel> _detailPanel;
  FIELDS_ON(CorvaneCellViewBase, ChangeButton, _runeThumbnail, _runeEmpty, _detailPanel)
};
