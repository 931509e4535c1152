/*
 * Lists a machine's pickups as thumbnails and presents the chosen one with its puppet, icons,
 * values and event effect. SetData() reads the detail held by GachaData, which must be there
 * already, rebuilds the cells and chooses the first. SetData(int) stores the choice in _pickup,
 * fills the widgets and starts the puppet's load. The window becomes ready when that load reports
 * back, or at once if there are no pickups.
 */
#include "game/gacha/pickup/GachaPuppetPanel.h"

#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/parts/RoleIcon.h"
#include "game/framework/Common.h"
#include "game/framework/window/UiManager.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaWindow.h"
#include "game/gacha/pickup/GachaCardDetailPanel.h"
#include "game/gacha/pickup/GachaOptionEffect.h"
#include "game/gacha/pickup/GachaSpecialEffectPanel.h"
#include "game/gacha/pickup/GachaThumbnailCell.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/item/RarityIcon.h"

REGISTER(GachaPuppetPanel);

void GachaPuppetPanel::OnInitialization() {
  _gachaData = RootWindow->GetData<GachaData>();
  SetParentAndRootAndInitializationUis(
      *this, {_puppetViewer, _toggleGroup, _cardDetailPanel, _cardDetailToggle, _rarityIcon, _elementIcon, _roleIcon,
              _voiceButton, _rScenePreviewButton, _specialEffectPanel});
  _puppetViewer->SetDragRotation(true).SetIsRotate(true);
  _cardDetailPanel->Hide();
  _cardDetailToggle->OnStateChangedAsObservable().Subscribe(
      *this, [this](ToggleButtonState state) { _cardDetailPanel->SetVisible(state != ToggleButtonState::Default); });
  // Top-level values arrive through this stream and not with the pickup, so they can reach the
  // detail panel after the rest of the card. The braces fill the parameter by position, so the
  // order of the values matters.
  _gachaData->CardMaxParameterData.Present().Subscribe(*this, [this](const CardRecord& card) {
    _cardDetailPanel->SetMaxParameter({card->Mhp, card->Atk, card->Def, card->Agi, card->Acc, card->Res});
  });
  // This handler and the next read _pickup at the moment of the tap, so one subscription serves
  // whichever pickup is shown. SetData must have chosen one by then.
  _voiceButton->OnClickAsObservable().Subscribe(*this, [this] {
    _puppetViewer->SpeakPuppet(_pickup->Card->Voice->CueSheetAssetName, _pickup->Card->Voice->CueName);
  });
  _rScenePreviewButton->OnClickAsObservable().Subscribe(
      *this, [this] { Common::Ui().ShowSingleGuideImage(_pickup->RSceneAssetName); });
}

void GachaPuppetPanel::OnShow() { ShowUis({_puppetViewer, _cardDetailToggle}); }

void GachaPuppetPanel::OnHide() { _puppetViewer->Hide(); }

void GachaPuppetPanel::SetData() {
  // The list is emptied before the old cells are closed, so it holds no closed cell while the new
  // ones are added.
  for (auto& cell : std::exchange(_thumbnailList, {})) cell->Close();
  for (int index = 0; auto& pickup : _gachaData->GachaDetail.Value()->PickUpCharacterList) {
    auto cell = AddCorvaneBehaviour(_thumbnailPrefab, _toggleGroup->Transform());
    cell->Toggle->SetGroup(_toggleGroup);
    // The first cell starts out selected, in step with the SetData(0) that ends this method.
    cell->SetData(index, NewCardCellData({.UserCard = pickup->Card, .Selected = index == 0, .HasVoice = true}));
    // The index is captured by value, so each cell keeps its own number while the loop counts on.
    cell->ButtonDisposable.Subscribe(cell->Toggle->OnClickAsObservable(), *cell, [this, index] { SetData(index); });
    _thumbnailList.push_back(cell);
    index++;
  }
  SetData(0);
}

void GachaPuppetPanel::SetData(int index) {
  auto detail = _gachaData->GachaDetail.Value();
  const auto& pickups = detail->PickUpCharacterList;
  // Readiness normally comes from the puppet's load, which does not start without a pickup. It is
  // set here so that the window does not wait for it.
  if (pickups.empty()) return RootWindow->SetIsReady(true);
  // With three pickups an index of 5 becomes 2 and -1 becomes 0. The test for an empty list has to
  // come first, as the upper bound would be -1.
  _pickup = pickups[engine::Clamp(index, 0, static_cast<int>(pickups.size()) - 1)];
  const CardRecord& card = _pickup->Card;
  _cardNameText->SetText(card->Name);
  _rarityIcon->SetRarity(card->Rarity);
  _elementIcon->SetElement(card->Element);
  _roleIcon->SetRole(card->Role);
  LoadPuppet(card);
  // The handlers of these two buttons use the names without a test, so a button is hidden when its
  // pickup has no name for it.
  _voiceButton->SetVisible(!card->Voice->CueName.empty());
  _rScenePreviewButton->SetVisible(!_pickup->RSceneAssetName.empty());
  _cardDetailPanel->SetData(card);
  RootWindow->GetController<GachaController>()->GetCardByMoukoWithMaxParameter(*card);

  const auto& effects = detail->SpecialEffectCardList;
  auto effect = std::ranges::find_if(effects, [&](auto& one) { return one->CardId == card->CardId; });
  // A card without an entry passes a default record, so that the panel is set again and does not
  // keep the effect of the card before.
  _specialEffectPanel->SetData(effect == effects.end() ? engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>()
                                                       : *effect);
}

void GachaPuppetPanel::LoadPuppet(const CardRecord& card) {
  auto present = [this](const PuppetViewer::Shown& puppet) {
    // Readiness is set before the puppet is tested, so a load that brings no puppet still lets the
    // window open.
    RootWindow->SetIsReady(true);
    ApplyOptionEffect();
    if (!puppet) return;
    puppet->PlayCardGachaIdle();
    engine::NextFrame().Subscribe(*this, [puppet] { puppet->SetDefaultEyeLookAt(); });
  };
  _puppetViewer->LoadPuppetWithoutMotion({.Character = card->CharacterKind,
                                          .CostumeId = card->Costume3dId,
                                          .View = PuppetViewer::ViewKind::Gacha,
                                          .CardId = std::to_string(card->CardId)},
                                         {*this, present});
}

void GachaPuppetPanel::ApplyOptionEffect() {
  const std::string& name = _gachaData->GachaDetail.Value()->GachaBgOptionPrefabAssetName;
  // The exchange stores the new name and compares the old one in a single step. Choosing another
  // pickup of the same machine finds the same name and leaves the effect running instead of
  // loading it again.
  if (std::exchange(_lastBgOptionPrefabName, name) == name) return;
  engine::As<GachaWindow>(RootWindow)->OptionEffect()->Set(name, _puppetViewer->WorldTransform());
}
