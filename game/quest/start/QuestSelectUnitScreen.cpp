/*
 * Prepares the deck choice before a battle and reports the screen ready once two loads are
 * through. SetTransitionParams looks up the chapter and starts OpenStage, which fetches the
 * stages, publishes the wanted one as CurrentStageData and waits for the decks. That publication
 * feeds the subscription that loads the background picture. Picture and decks each call
 * CountReadiness, in whichever order they finish; a failed request or a stage that is not open
 * reports ready directly instead.
 */
#include "game/quest/start/QuestSelectUnitScreen.h"

#include "engine/ui/Image.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckWorld.h"
#include "game/core/define/Path.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/quest/start/QuestUnitSelectPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestSelectUnitScreen);

void QuestSelectUnitScreen::OnInitialization() {
  Window().DeckData()->CurrentDeckScreenKind = DeckData::DeckScreenKind::BeforeBattle;
  Window().DeckController()->DeckWorld()->SetBackgroundPosition(Define::Ui::UnitBackGroundPosition);
  SetParentAndRootAndInitializationUis(*this, {_unitSelectPanel, _bgImage});
  _bgImage->Hide();
  // The same picture name twice running is dropped, so it is neither loaded nor counted again.
  QuestSelectData::Filled(Data().CurrentStageData)
      .Select([](const QuestStageRecord& stage) { return stage->SelectUnitBg2dAssetName; })
      .Distinct()
      .Subscribe(*this, [this](const std::string& assetName) { LoadBackground(assetName); });
}

void QuestSelectUnitScreen::OnShow() {
  _unitSelectPanel->Show();
  Common::MainCanvas()
      .Edge()
      ->SetMenu(true)
      .SetTitle(_title)
      .SetInformationButton(Define::GuidePass::Deck)
      .SetHeaderDefault()
      .ShowInformationButton()
      .Show();
}

void QuestSelectUnitScreen::LoadBackground(const std::string& assetName) {
  _bgImage->Load(assetName, {*this, [this] {
                               // The sprite goes to the deck's world before the count, so the
                               // screen is not uncovered ahead of its background.
                               Window().DeckController()->DeckWorld()->SetBackgroundSprite(_bgImage->Image()->Sprite());
                               CountReadiness();
                             }});
}

void QuestSelectUnitScreen::CountReadiness() {
  // The exchange gives back the old value: the first call gets false and just raises the flag, the
  // second gets true and reports ready.
  if (std::exchange(_isReadyPreLoad, true)) SetIsReady(true);
}

void QuestSelectUnitScreen::SetTransitionParams(const ITransitionParams& params) {
  // A cast to a reference: parameters of another type throw std::bad_cast here instead of giving a
  // null.
  auto& quest = dynamic_cast<const QuestSelectTransitionParams&>(params);
  FindChapter(quest.QuestKind, quest.ChapterId);
  engine::Start(*this, OpenStage(quest));
}

// The list of the screen before will do.
void QuestSelectUnitScreen::FindChapter(CorvaneServer::QuestKind kind, const std::string& chapterId) {
  Controller().GetChapterList(kind);
  // First takes a single list, so a later one does not set the chapter again. An id that the list
  // lacks leaves kind and chapter as they were.
  QuestSelectData::Filled(Data().QuestSelectorGetChapterListResponse)
      .First()
      .Subscribe(*this, [=, this](const auto& list) {
        for (auto& chapter : list->ChapterList) {
          if (chapter->ChapterId != chapterId) continue;
          // The kind goes first, so whoever reacts to the chapter already reads the kind that
          // belongs to it.
          Data().CurrentQuestKind.Set(kind);
          Data().CurrentChapterData.Set(chapter);
        }
      });
}

// The parameters are taken by value because the routine goes on after SetTransitionParams has
// returned, when the caller's reference may be gone.
engine::Routine QuestSelectUnitScreen::OpenStage(QuestSelectTransitionParams params) {
  auto uncover = [this] { SetIsReady(true); };  // the player has read why, and can go back
  co_await Controller().GetStageList(params.QuestKind, params.ChapterId).OnFailed(*this, uncover);
  QuestStageRecord stage = FindStage(params.StageId);
  if (!stage.Has()) {
    uncover();
    Common::PopUp().Info(NotReleasedStage, {*this, [this] { Window().LoadKindScreen(); }}).Show();
    co_return;
  }
  // Set before the wait for the decks, so the picture loads alongside them.
  Data().CurrentStageData.Set(stage);
  engine::Ref<DeckController> decks = Window().DeckController();
  co_await decks->GetDeckListWithUpdate({CorvaneServer::DeckKind::Default}, stage->DefaultDeckNumber)
      .OnFailed(*this, uncover);
  co_await decks->IsReadyAsObservable();
  CountReadiness();
}

QuestStageRecord QuestSelectUnitScreen::FindStage(const std::string& stageId) const {
  for (auto& stage : Data().QuestSelectorGetStageListResponse.Value()->StageList) {
    if (stage->StageId == stageId && stage->HasReleased) return stage;
  }
  // No released stage of the list has this id, so the solo raid's stage is compared, by id alone.
  // If that differs too, the empty record tells OpenStage that the stage is not open.
  QuestStageRecord raid = Data().GetSoloRaidStageInfoResponse.Value()->Stage;
  return raid->StageId == stageId ? raid : QuestStageRecord();
}
