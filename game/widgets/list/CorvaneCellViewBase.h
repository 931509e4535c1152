#pragma once
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

// The base of the lists' rows: every other one can have a shade, and one may hold an item.
class CorvaneCellViewBase : public engine::ListCell {
public:
  engine::Ref<::ClientMoukoCell> ClientMoukoCell;

  void SetMouko(const ClientMouko& mouko);
  void RefreshCellView() override { SetCellColorWithDataIndex(); }
  void SetCellColorWithDataIndex();

private:
  engine::Ref<engine::Image> _alternatedBackGround;
  bool _isAlternateColor = false;
  engine::Color _alternateWhite{1, 1, 1, 0.15f};
  FIELDS_ON(ListCell, ClientMoukoCell, _alternatedBackGround, _isAlternateColor, _alternateWhite)
};
