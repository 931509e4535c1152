#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/gacha/fwd.h"
#include "game/puppet/assets/fwd.h"

// The pickups of a machine: thumbnails to choose from, and the chosen one turning in the machine's effect.
class GachaPuppetPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  // Those of the present detail, beginning with the first.
  void SetData();
  void SetData(int index);

private:
  void LoadPuppet(const CardRecord& card);
  void ApplyOptionEffect();

  engine::Ref<engine::TextGraphic> _cardNameText;
  engine::Ref<RarityIcon> _rarityIcon;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<RoleIcon> _roleIcon;
  engine::Ref<PuppetViewer> _puppetViewer;
  engine::Ref<GachaThumbnailCell> _thumbnailPrefab;
  engine::Ref<ToggleButtonGroup> _toggleGroup;  // the thumbnails go below it
  engine::Ref<GachaCardDetailPanel> _cardDetailPanel;
  engine::Ref<ToggleButton> _cardDetailToggle;
  engine::Ref<SimpleButton> _voiceButton, _rScenePreviewButton;
  engine::Ref<GachaSpecialEffectPanel> _specialEffectPanel;
  engine::Ref<GachaData> _gachaData;
  std::vector<engine::Ref<GachaThumbnailCell>> _thumbnailList;
  engine::Rec<CorvaneServer::GachaPickUpCharacterResponse> _pickup;  // the one shown
  std::string _lastBgOptionPrefabName;
  FIELDS_ON(SimplePanel, _cardNameText, _rarityIcon, _elementIcon, _roleIcon, _puppetViewer, _thumbnailPrefab,
            _toggleGroup, _cardDetailPanel, _cardDetailToggle, _voiceButton, _rScenePreviewButton, _specialEffectPanel)
};
