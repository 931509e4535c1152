#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// Who a card is: picture, name, rarity, role, element, limit breaks and marks, with the toggle that protects it.
class CardDetailNamePanel : public SimplePanel {
public:
  void OnInitialization() override;

  void SetData(const CardRecord& card);
  void SetDefaultUi();
  // While the toggle shows the protection, the mark does not.
  CardDetailNamePanel& SetEnableLockButton(bool isEnabled);
  // Without the marks, for good.
  void SetParameterSimple() { _isSimpleMode = true; }
  // Changes the record, which the list shares, and tells the server.
  void SendProtectApi();

private:
  void ShowMarks();
  void ShowProtection();

  engine::Ref<ImageLoader> _thumbnail;
  engine::Ref<RarityIcon> _thumbnailFrame;
  engine::Ref<engine::TextGraphic> _cardNameText, _characterNameText;
  engine::Ref<engine::Image> _rarityImage;
  std::vector<engine::Ref<engine::Sprite>> _raritySprites;  // from N on
  engine::Ref<engine::SceneObject> _inUnitIcon, _favoriteIcon, _protectIcon, _rSceneIcon;
  engine::Ref<ArousalIcon> _arousalIcon;
  engine::Ref<ToggleButton> _protectButton;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<RoleIcon> _roleIcon;
  CardRecord _cardData;
  bool _isEnabledLockButton = false;
  bool _isSimpleMode = false;
  FIELDS_ON(SimplePanel, _thumbnail, _thumbnailFrame, _cardNameText, _characterNameText, _rarityImage, _raritySprites,
            _inUnitIcon, _favoriteIcon, _protectIcon, _rSceneIcon, _arousalIcon, _protectButton, _elementIcon,
            _roleIcon)
};
