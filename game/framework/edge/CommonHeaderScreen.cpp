/*
 * Builds the row of header panels from a list of kinds and slides the whole strip in and out.
 * SetPanelKindList replaces the panels, and OnShow falls back to the default list if none was ever
 * set. Show and Hide move the strip through one subscription slot, so a new slide takes the place
 * of a running one. The Force calls empty that slot and act at once.
 */
#include "game/framework/edge/CommonHeaderScreen.h"

#include "engine/ui/Canvas.h"
#include "game/framework/component/SimplePanel.h"
#include "game/framework/edge/EdgeSlide.h"
#include "game/services/booster/BoosterPanel.h"
#include "game/shop/JewelPanel.h"

REGISTER(CommonHeaderScreen);

// Place adds the wanted height to the 0 here, so heights do not depend on where the layout put the
// strip.
void CommonHeaderScreen::OnInitialization() { _defaultPosition = {RectTransform()->AnchoredPosition().x, 0}; }

CommonHeaderScreen& CommonHeaderScreen::SetPanelKindList(const std::vector<ComponentKind>& kindList) {
  // Set for an empty list too, or OnShow would fill a header that was asked to have no panels.
  _hasPanelList = true;
  for (auto& panel : std::exchange(_panelList, {})) {
    if (panel) panel->Close();
  }
  for (ComponentKind kind : kindList) {
    if (auto panel = GeneratePanelWithKind(kind)) _panelList.push_back(panel);
  }
  return *this;
}

CommonHeaderScreen& CommonHeaderScreen::SetDefault() {
  using enum ComponentKind;
  return SetPanelKindList({Booster, QuestStamina, PvpStamina, Jewel, UserStatus});
}

engine::Ref<SimplePanel> CommonHeaderScreen::GeneratePanelWithKind(ComponentKind kind) {
  // In the order of the kinds.
  const engine::Ref<SimplePanel>* templates[] = {&_bellPanelPrefab,
                                                 &_cardCountPanelPrefab,
                                                 &_cardContainerCountPanelPrefab,
                                                 &_jewelPanelPrefab,
                                                 &_pvpStaminaPanelPrefab,
                                                 &_pvpPtPanelPrefab,
                                                 &_questStaminaPanelPrefab,
                                                 &_runePanelPrefab,
                                                 &_statusPanelPrefab,
                                                 &_eventScorePanelPrefab,
                                                 &_boosterPanelPrefab,
                                                 &_teamRaidStaminaPanelPrefab,
                                                 &_teamPtPanelPrefab,
                                                 &_boxGachaItemGachaTicketPanelPrefab,
                                                 &_boxGachaBossTicketPanelPrefab,
                                                 &_episodeReleaseKeyPanelPrefab};
  // The number of the kind is the index, so Jewel, 3, takes the fourth entry. A new kind needs its
  // entry at the same place in the table; the fields in the class stand in another order.
  auto index = static_cast<size_t>(kind);
  if (index >= std::size(templates)) return {};
  engine::Ref<SimplePanel> source = *templates[index];
  if (!source) {
    std::string name = TemplateUtility::FileNameOf(engine::NameOf(kind));
    source = engine::Resources::Load<SimplePanel>("Prefab/edge/" + name + "_panel");
  }
  engine::Ref<SimplePanel> panel = AddCorvaneBehaviour(source, Transform());
  if (kind == ComponentKind::Jewel) JewelPanel = engine::As<::JewelPanel>(panel);
  if (kind == ComponentKind::Booster) BoosterPanel = engine::As<::BoosterPanel>(panel);
  return panel;
}

void CommonHeaderScreen::OnShow() {
  if (!_hasPanelList) SetDefault();
  for (auto& panel : _panelList) panel->Show();
}

void CommonHeaderScreen::Show() {
  ScreenBase::Show();
  // The wish for the home place counts once: this Show goes to _homePosY, the one after it to
  // _showTitleY.
  Slide(std::exchange(_isHome, false) ? _homePosY : _showTitleY, [] {});
}

void CommonHeaderScreen::Hide() {
  // The object stays active until the slide is over, or the way out would not be seen.
  Slide(_hideTitleY, [this] { ScreenBase::Hide(); });
}

void CommonHeaderScreen::ForceShow() {
  // A slide still running would go on moving the strip, or hide it at its end.
  _disposable.Clear();
  Place(_showTitleY);
  ScreenBase::Show();
}

void CommonHeaderScreen::ForceHide() {
  _disposable.Clear();
  ScreenBase::Hide();
}

void CommonHeaderScreen::ForceSetVisible(bool visible) { visible ? ForceShow() : ForceHide(); }

void CommonHeaderScreen::Slide(float target, engine::Action end) {
  // Starts from the present height, so turning round halfway makes no jump. The end runs in place
  // of the last step, so it has to set the exact target itself.
  EdgeSlide::Start(
      _disposable, *this, RectTransform()->AnchoredPosition().y, target, _animationTime, [this](float y) { Place(y); },
      [=, this] {
        end();
        Place(target);
      });
}

void CommonHeaderScreen::Place(float y) { RectTransform()->SetAnchoredPosition(_defaultPosition + engine::Vec2{0, y}); }

engine::Ref<engine::Canvas> CommonHeaderScreen::Canvas() {
  if (!_canvas) _canvas = SceneObject()->Get<engine::Canvas>();
  return _canvas;
}
