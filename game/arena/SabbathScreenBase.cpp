/*
 * Gives the arena's screens their frame, background and readiness. SetStage chains three steps:
 * the image loads, its sprite goes to the stage, and the stage's readiness becomes the screen's
 * own.
 */
#include "game/arena/SabbathScreenBase.h"

#include "engine/ui/Image.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Path.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/widgets/picture/ImageLoader.h"

void SabbathScreenBase::OnShow() {
  EdgeWindow& edge = *Common::MainCanvas().Edge();
  edge.SetMenu(true).SetTitle(_title).SetInformationButton(Define::GuidePass::Sabbath).SetHeader({}).Show();
}

void SabbathScreenBase::LoadBackground(const std::string& assetName, engine::Callback loaded) {
  // Without a name `loaded` runs at once, so SetStage goes on with the sprite that the image
  // already has.
  assetName.empty() ? loaded() : _bgImage->Load(assetName, std::move(loaded));
}

void SabbathScreenBase::SetStage(DeckWorldController& stage, const std::string& assetName) {
  // `stage` is captured by reference and has to outlive the loading. Its readiness is subscribed
  // to only afterwards, so the screen is not ready before its background.
  LoadBackground(assetName, {*this, [this, &stage] {
                               stage.DeckWorld()->SetBackgroundSprite(_bgImage->Image()->Sprite());
                               stage.IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
                             }});
}

DeckData& SabbathScreenBase::ResetDeckData() {
  Window().DeckController()->DeckWorld()->SetBackgroundPosition(Define::Ui::UnitBackGroundPosition);
  // The readiness of an earlier deck must not count for the next.
  Window().DeckController()->SetIsReady(false);
  DeckData& decks = *Window().DeckData();
  decks.DeckGetDeckListResponse.Set({});
  decks.EditData.HasEdited.Set(false);
  decks.RefreshEditData();
  return decks;
}
