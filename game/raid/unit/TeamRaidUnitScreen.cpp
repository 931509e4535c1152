/*
 * Prepares the deck screen for a raid stage. Initialization marks the shared deck data as the
 * raid's and starts Load, which fetches the stage, begins to load its picture and then gets the
 * decks. The sprite goes on to the deck's world, and the screen is held back until the decks and
 * the picture have come.
 */
#include "game/raid/unit/TeamRaidUnitScreen.h"

#include "engine/ui/Image.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Deck.h"
#include "game/core/define/Ui.h"
#include "game/framework/component/Hold.h"
#include "game/net/records/Quests.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/raid/unit/TeamRaidUnitSelectPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamRaidUnitScreen);

void TeamRaidUnitScreen::OnInitialization() {
  Window().DeckData()->IsTeamRaidDeck = true;
  Window().DeckData()->CurrentDeckScreenKind = DeckData::DeckScreenKind::BeforeBattle;
  SetParentAndRootAndInitializationUis(*this, {_unitSelectPanel, _bgImage});
  _bgImage->Hide();
  Controller().GetLimitedCardIdList();
  engine::Start(*this, Load());
}

engine::Routine TeamRaidUnitScreen::Load() {
  // Lives as long as the routine, so the screen becomes ready at its end and not at one of the
  // steps.
  Hold ready = ReadyAtEnd(*this);
  auto detail = co_await Controller().GetStageDetail(Data().CurrentQuestId, Data().CurrentStageId);
  const QuestStageRecord stage = detail->Detail->Stage;
  engine::Ref<DeckController> decks = Window().DeckController();
  decks->DeckWorld()->SetBackgroundPosition(Define::Ui::UnitBackGroundPosition);

  engine::ResultSubject<bool> picture;
  // Without a picture name there is nothing to wait for, so the wait at the end is answered
  // beforehand.
  if (stage->SelectUnitBg2dAssetName.empty()) picture.Set(true);
  _bgImage->Load(stage->SelectUnitBg2dAssetName,
                 {*this, [=, this]() mutable {
                    decks->DeckWorld()->SetBackgroundSprite(_bgImage->Image()->Sprite());
                    picture.Set(true);
                  }});
  const DeckController::DeckKindList kinds{CorvaneServer::DeckKind::Default, CorvaneServer::DeckKind::TeamRaid};
  // A stage with deck number 3 opens deck 3. A number of 0 means that it names none, and the
  // raid's own default is taken.
  co_await decks->GetDeckListWithUpdate(
      kinds, stage->DefaultDeckNumber != 0 ? stage->DefaultDeckNumber : Define::Deck::TeamRaidDeckNumber);
  co_await decks->IsReadyAsObservable();
  // The picture has been loading since before the decks were asked for, so only the rest of its
  // time is spent here.
  co_await picture.AsStream();
}

void TeamRaidUnitScreen::OnShow() {
  _unitSelectPanel->Show();
  TeamRaidWindow::ShowEdge("デッキ選択(darirevu)");
}
