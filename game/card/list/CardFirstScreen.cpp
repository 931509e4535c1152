/*
 * Ties the six buttons of the card hub to their windows and loads its pictures. Bind gives each
 * button one transition code, which a click hands to CardNavigation::Enter. The screen is ready
 * once the background has loaded; the figures load beside it and are not waited for.
 */
#include "game/card/list/CardFirstScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/card/list/CardNavigation.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Card.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/WindowTitle.h"
#include "game/framework/window/TransitionCode.h"
#include "game/stage/picture/BackgroundImageLoader.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CardFirstScreen);

void CardFirstScreen::OnInitialization() {
  namespace Code = Define::TransitionCode::Root;
  _background->LoadAsObservable(Define::Window::WindowKind::Card).Subscribe(*this, [this] { SetIsReady(true); });
  for (const Figure& figure : _figures) figure.Picture->Load(figure.AssetName);
  Bind(CardListButton, Code::Card);
  Bind(DeckButton, Code::Deck);
  Bind(CardExchangeButton, Code::CardExchange);
  Bind(RuneExchangeButton, Code::RuneExchange);
  Bind(CardAlbumButton, Code::CardCatalog);
  Bind(RuneCraftButton, Code::RuneCraft);
  // The album is bound like the others, and only its visibility depends on the flag.
  CardAlbumButton->SceneObject()->SetActive(!Common::Data().IsReview);
}

// The click keeps the pointer and not a copy of the text, so the code must be a string that
// outlives the button, as the constants do.
void CardFirstScreen::Bind(const engine::Ref<FirstScreenButton>& entry, const char* transitionCode) {
  entry->Button->Initialization();
  entry->Button->OnEnabledClickAsObservable().Subscribe(*this,
                                                        [transitionCode] { CardNavigation::Enter(transitionCode); });
}

void CardFirstScreen::OnShow() {
  CardNavigation::ShowEdge(Define::WindowTitle::Card);
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::DressTop);
}
