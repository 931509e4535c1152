/*
 * Prepares the choice of a deck before an event's battle. Initialisation starts two loads, the
 * decks and the stage's background, and the screen becomes ready when both have arrived, in either
 * order. The picture is loaded through a hidden image and handed to the deck world.
 */
#include "game/event/EventUnitScreen.h"

#include "engine/ui/Image.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Path.h"
#include "game/core/define/Ui.h"
#include "game/event/EventWindowBase.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Quests.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/start/QuestUnitSelectPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EventUnitScreen);

void EventUnitScreen::OnInitialization() {
  engine::Ref<DeckController> decks = Window().DeckController();
  Window().DeckData()->CurrentDeckScreenKind = DeckData::DeckScreenKind::BeforeBattle;
  decks->DeckWorld()->SetBackgroundPosition(Define::Ui::UnitBackGroundPosition);
  SetParentAndRootAndInitializationUis(*this, {_unitSelectPanel, _bgImage});
  // Serves as a loader only; its sprite is shown by the deck world.
  _bgImage->Hide();
  // After a failure the player has read why, and can go back.
  decks->GetDeckListWithUpdate({CorvaneServer::DeckKind::Default})
      .OnFailed(*this, [this] { SetIsReady(true); })
      .Subscribe(*this, [this, decks] { decks->IsReadyAsObservable().Subscribe(*this, [this] { CountReadiness(); }); });
  LoadBackground(Data().CurrentStageData.Value()->SelectUnitBg2dAssetName);
}

void EventUnitScreen::OnShow() {
  _unitSelectPanel->Show();
  EventWindowBase::ShowEdge("デッキ選択(クエスト)", Define::GuidePass::Deck);
}

void EventUnitScreen::LoadBackground(const std::string& assetName) {
  // A stage without a background still has to count, or the decks alone would never make the
  // screen ready.
  if (assetName.empty()) return CountReadiness();
  auto show = [this] {
    Window().DeckController()->DeckWorld()->SetBackgroundSprite(_bgImage->Image()->Sprite());
    CountReadiness();
  };
  _bgImage->Load(assetName, {*this, show});
}

void EventUnitScreen::CountReadiness() {
  // The first call finds false and leaves true behind; the second finds true and reports the
  // screen ready.
  if (std::exchange(_isReadyPreLoad, true)) SetIsReady(true);
}
