/*
 * Brings up a scene of sample widgets: it initializes the parts, puts them into fixed states,
 * fills cells and lists with made-up items and then opens the first page. It is also the source of
 * three lists and tells them apart by their address. Two buttons stay live afterwards: one reveals
 * the item list anew, the other plays the animations, forwards and backwards in turn.
 */
#include "game/widgets/gallery/WidgetGallery.h"

#include "engine/stream/Routine.h"
#include "engine/text/Label.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/BadgeCountIcon.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/TabGroup.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/gauge/PointCounter.h"
#include "game/widgets/gauge/RateGauge.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/picture/CanvasAlphaFader.h"
#include "game/widgets/picture/FadeMask.h"
#include "game/widgets/picture/GraphicAlphaFader.h"
#include "game/widgets/picture/TextAlphaFader.h"
#include "game/widgets/text/ScalableText.h"

namespace {

// Name and flavour text are the same for all samples; only kind, asset and amount tell them apart.
ClientMouko Thing(const std::string& kind, const std::string& asset, int amount) {
  ClientMouko mouko;
  mouko.MoukoKind = kind;
  mouko.AssetName = asset;
  mouko.Amount = amount;
  mouko.Name = "星あかりの地図";
  mouko.FlavorText = "夜の森で道をてらしてくれる。月の出ない夜にも、帰り道がわかる。";
  return mouko;
}

// The level also decides the marks: 1 makes a card new, and 80, the highest level, makes it
// gifted. Levels between have neither.
ClientMouko Card(CorvaneServer::RarityKind rarity, int level) {
  ClientMouko mouko = Thing("card_101", "ui--mouko--card_101--104", 1);
  mouko.Rarity = rarity;
  mouko.Level = level;
  mouko.MaxLevel = 80;
  mouko.IsNew = level == 1;
  mouko.IsGifted = level == 80;
  return mouko;
}

}  // namespace

void WidgetGallery::OnInitialization() {
  // Comes before the samples are set, because ShowStates and ShowItems work on these same parts.
  for (auto& part : SceneObject()->GetBelow<CorvaneBehaviour>(true)) part->Initialization();
  ShowStates();
  ShowItems();
  // From here on the lists ask this object for their rows, so _rowTemplate has to be set by then.
  for (auto& list : {_longList, _shortList, _emptyList}) list->SetDelegate(*this);
  _playButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { PlayAnimations(); });
  _pages->Show();
  _pages->ActivateTabIndex(0);
}

void WidgetGallery::ShowStates() {
  for (auto& button : _disabledButtons) button->SetInteractable(false);
  // Writes the state itself, so the button looks pressed without a pointer on it.
  for (auto& button : _pressedButtons) button->Pointer.Set(SimpleButton::PointerState::Press);
  for (auto& sample : _toggles) sample.Toggle->SetState(sample.State);
  for (auto& sample : _counts) sample.Badge->SetBadgeCount(sample.Count);
  for (auto& sample : _entries) {
    // A sample may hold an entry, a menu button or both, and both then show the same data.
    if (sample.Entry) sample.Entry->SetData(sample.Data);
    if (sample.MenuButton) sample.MenuButton->SetData(sample.Data);
  }
}

void WidgetGallery::ShowItems() {
  using enum CorvaneServer::RarityKind;
  // The order counts: the cells at 1, 2 and 3 get the R, SR and UR cards and are changed further
  // below.
  std::vector<ClientMouko> things{Card(N, 1),
                                  Card(R, 30),
                                  Card(SR, 60),
                                  Card(UR, 80),
                                  Thing("item_101", "ui--mouko--item_101--1", 1500000),
                                  Thing("item_101", "ui--mouko--item_102--1", 3),
                                  Thing("stamp_101", "ui--mouko--item_103--1", 1),
                                  Thing("item_101", "", 99)};
  // With more cells than things it starts over: of 8 things, the cell at 8 shows the first again.
  for (size_t i = 0; i < _cells.size(); i++) _cells[i]->SetMouko(things[i % things.size()]);
  // The vector's at() throws when the index is out of range, so the scene must supply at least
  // four cells.
  _cells.at(1)->SetDisableAmountText(true);
  _cells.at(2)->SetDisableState(true);
  _cells.at(3)->SetSecret(true);
  for (auto& body : SceneObject()->GetBelow<ToolTipComponentBase>(true)) body->SetData(nullptr);
  _change.SetData("ui--mouko--item_101--1", 1204500, 1203000);
  _moukoList->SetMoukoList(things);
  _moukoList->ShowWithSecret();
  // The click comes after this method has returned, so the lambda keeps its own copy of the
  // things.
  _revealButton->OnEnabledClickAsObservable().Subscribe(*this, [this, things] {
    // The list is filled and covered again before each opening, so that every click starts from
    // the same state.
    _moukoList->SetMoukoList(things);
    _moukoList->ShowWithSecret();
    engine::Start(*_moukoList, _moukoList->PlayOpenAnimation({3}));
  });
}

int WidgetGallery::GetNumberOfCells(engine::ListView& list) {
  // 200 rows call for scrolling, 3 do not. The empty list, like any list not known here, gets 0.
  if (_longList.Get() == &list) return 200;
  return _shortList.Get() == &list ? 3 : 0;
}

// All rows are as high as the template, whatever the list or index.
float WidgetGallery::GetCellViewSize(engine::ListView&, int) { return _rowTemplate->RectTransform()->Rect().Height; }

engine::Ref<engine::ListCell> WidgetGallery::GetCellView(engine::ListView& list, int dataIndex, int) {
  engine::Ref<engine::ListCell> row = list.TakeCell(_rowTemplate);
  // Indices count from 0 and the labels from 1, so row 0 shows a 1. The template needs a label
  // below it.
  row->SceneObject()->GetBelow<engine::Label>().at(0)->SetText(std::to_string(dataIndex + 1) + "番目の手紙");
  return row;
}

// There and back in turn.
void WidgetGallery::PlayAnimations() {
  // Flipped before its use: the flag starts as false, so the first click plays forwards.
  _isForward = !_isForward;
  engine::SceneObject& all = *SceneObject();
  // Each gauge runs up to its own total, or back to 0.
  for (auto& gauge : _gauges) gauge->NextValue.Set(_isForward ? gauge->TotalValue.Value() : 0);
  for (auto& gauge : all.GetBelow<RateGauge>()) {
    // Only this side moves, between 70 and 30, while the other is set to 40 each time.
    gauge->SetAllyPoint(_isForward ? 70 : 30);
    gauge->SetEnemyPoint(40);
  }
  for (auto& text : all.GetBelow<ScalableText>()) {
    if (_isForward) {
      text->PlayCountUpAnimation();
    } else {
      text->PlayCountDownAnimation();
    }
  }
  // What follows does not look at the direction and is started the same way by each click.
  for (auto& counter : all.GetBelow<PointCounter>()) counter->StartCount(0, 123456, 1);
  for (auto& mask : all.GetBelow<FadeMask>()) mask->StartMask(-1);
  for (auto& fader : all.GetBelow<CanvasAlphaFader>()) fader->SetFadeEnabled(true, 1);
  for (auto& fader : all.GetBelow<GraphicAlphaFader>()) fader->SetFadeBounce(true, 1, 0.2f, 1);
  for (auto& fader : all.GetBelow<TextAlphaFader>())
    fader->SetFade(/*isLoop=*/true, /*isFadein=*/false, 0.6f, 0.2f, 1).Play();
}

REGISTER(WidgetGallery);
