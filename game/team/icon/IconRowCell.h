/*
 * Holds the slots of one row; their number decides how many icons fit.
 */
#pragma once
#include "game/team/icon/IconColumnCell.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

class IconRowCell : public CorvaneCellViewBase {
public:
  std::vector<engine::Ref<IconColumnCell>> IconCells;
  FIELDS_ON(CorvaneCellViewBase, IconCells)
};
