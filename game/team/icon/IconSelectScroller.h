#pragma once
#include "game/widgets/list/RowScroller.h"

// Lays icons into the slots of its rows. The slots keep no choice of their own, so scrolling cannot change it.
class IconSelectScroller : public RowScroller {
public:
  // The index of the icon that wears the ring.
  engine::Rx<int> Picked{-1};

  void SetData(std::vector<std::string> assetNames, int inUse);
  engine::Stream<int> OnTapAsObservable() const { return _onTapSubject; }

  int GetNumberOfCells(engine::ListView& list) override;

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  int SlotsInRow() const;

  std::vector<std::string> _assetNames;
  int _inUse = -1;
  engine::Subject<int> _onTapSubject;
  FIELDS_ON(RowScroller)
};
