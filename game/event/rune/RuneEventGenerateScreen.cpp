/*
 * Sets up the screen on which runes are generated and decides when it can be seen. Initialization
 * clears the shared data, initializes the parts, subscribes to the response and only then asks the
 * server for it. When the response comes, SetData gives it to the images and panels, and the
 * screen is ready once the creature's load has called back. A failed request also makes it ready.
 */
#include "game/event/rune/RuneEventGenerateScreen.h"

#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/event/rune/RuneEventController.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventDirectionController.h"
#include "game/event/rune/RuneEventGeneratePanel.h"
#include "game/event/rune/RuneEventGenerateResultPanel.h"
#include "game/event/rune/RuneEventMitsuawabiPanel.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RuneEventGenerateScreen);

void RuneEventGenerateScreen::OnInitialization() {
  // Nothing of an earlier visit counts: its amounts are old, and its show may have been left.
  RuneEventData& data = *Window().RuneEventData();
  data.GenerateInfoResponse.Set({});
  data.ResetSelectedFragment();
  data.ClearGenerateResult();
  data.IsPlayingGenerateAnimation = false;
  SetParentAndRootAndInitializationUis(*this, {GeneratePanel, MitsuawabiPanel, ResultPanel, BlackFadePanel,
                                               FrontFadePanel, GeneratorFrontImage, _bgImage});
  // Subscribed after the response was emptied above, because SetData reads the record without
  // asking whether it is there.
  data.GenerateInfoResponse.Changes().Subscribe(*this, [this](const auto& info) { SetData(info); });
  // After a failure the player has read why, and can go back.
  Window().RuneEventController()->GetRuneEventGenerateInfo().OnFailed(*this, [this] { SetIsReady(true); });
}

void RuneEventGenerateScreen::SetData(const engine::Rec<CorvaneServer::RuneEventGetRuneGenerateInfoResponse>& info) {
  _bgImage->Load(info->BgAssetName);
  GeneratorFrontImage->Load(info->FrontAssetName);
  GeneratePanel->SetData(*info);
  // The direction's state is reset before the screen is ready, so the player does not see its
  // parts in a wrong state.
  auto begin = [this] {
    Window().RuneEventDirectionController()->ResetState();
    SetIsReady(true);
  };
  // A later response still renews the images and the panel, but this call then does nothing: begin
  // runs for the first load alone.
  MitsuawabiPanel->Load(info->GeneratorAssetName, {*this, begin});
}

void RuneEventGenerateScreen::OnShow() {
  ShowUis({GeneratePanel, MitsuawabiPanel, BlackFadePanel, FrontFadePanel});
  // The result stays hidden until its PlayResult shows it.
  ResultPanel->Hide();
  ShowEdge();
}

void RuneEventGenerateScreen::ShowEdge() {
  using enum CommonHeaderScreen::ComponentKind;
  EventWindowBase::ShowEdge(Define::WindowTitle::RuneEventGenerate, Define::GuidePass::RuneEvent, {Bell, Card, Rune});
}
