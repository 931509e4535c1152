#pragma once
#include "game/card/filter/IFilter.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// A dropdown that thins out the grid of the dress stories, for its AddEpisodeFilter. No screen has one at present.
class EpisodeFilter : public ComponentUiBase, public IFilter<CardCellDataList> {
public:
  enum class GiftSortKind { All, Unread, LvMax, NotLvMax };

  void OnInitialization() override;
  void OnShow() override;

  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  CardCellDataList Execute(const CardCellDataList& cells) override;

private:
  bool Keeps(const CardThumbnailCellData& cell) const;

  engine::Ref<CorvaneDropdown> _dropdown;
  engine::Ref<engine::Sprite> _arrowSprite;
  engine::Subject<> _filterChanged;
  FIELDS_ON(ComponentUiBase, _dropdown, _arrowSprite)
};
