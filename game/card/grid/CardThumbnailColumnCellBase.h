#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/net/records/Kinds.h"

// One card as a thumbnail; Prefab/card/thumbnail has all its parts. A layout may leave out any but container and
// toggle.
class CardThumbnailColumnCellBase : public CorvaneBehaviour {
public:
  engine::Ref<engine::SceneObject> Container;  // the picture and its marks
  engine::Ref<ToggleButton> Toggle;
  engine::SubscriptionSlot ButtonDisposable;  // for whoever listens to its taps
  engine::Ref<::RarityIcon> RarityIcon;
  CardRecord UserCardData;
  int DataIndex = 0;      // in the grid's list
  CardCellData CellData;  // null in an empty cell

  // A subclass calls it first.
  void OnInitialization() override;

  // Shows the card: picture, rarity, elements, role, limit breaks and level. A subclass adds its marks.
  virtual void SetData(int dataIndex, const CardCellData& cellData);
  // A card of which no more is known.
  void SetSummary(int dataIndex, const CorvaneServer::CardUserCardNoDetailResponse& card);
  virtual void RefreshCellView() {}
  virtual void SetSelectedState(bool isSelected);
  virtual void LoadThumbnail();

  void SetRarity(CorvaneServer::RarityKind rarity);
  void SetMultiSelectedState(bool isSelected);
  // The first two.
  void SetSubElement(const std::vector<CorvaneServer::ElementKind>& elements);
  // The marks of protection, favourite and unit, and the limit breaks.
  void SetIcons(const CardRecord& card);
  // Greys it and says why.
  void SetGrayMask(bool isShown, const std::string& reason = "");

protected:
  engine::Ref<ArousalIcon> _arousalIcon;
  engine::Ref<engine::SceneObject> _grayMask;
  engine::Ref<engine::TextGraphic> _disabledText, _levelText;
  engine::Ref<engine::SceneObject> _protectIcon, _favoriteIcon, _inUnitIcon, _multiSelectIcon;
  engine::Ref<ImageLoader> _imageLoader;
  engine::Ref<ElementIcon> _elementIcon, _subElementIcon1, _subElementIcon2;
  engine::Ref<RoleIcon> _roleIcon;
  FIELDS_ON(CorvaneBehaviour, Container, Toggle, RarityIcon, _arousalIcon, _grayMask, _disabledText, _levelText,
            _protectIcon, _favoriteIcon, _inUnitIcon, _multiSelectIcon, _imageLoader, _elementIcon, _subElementIcon1,
            _subElementIcon2, _roleIcon)
};
