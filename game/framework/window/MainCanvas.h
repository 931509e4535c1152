#pragma once
#include <map>

#include "game/core/define/Window.h"
#include "game/framework/component/CanvasBase.h"
#include "game/puppet/assets/fwd.h"

class BattleWindow;
class CardCatalogWindow;
class CardContainerWindow;
class CardExchangeWindow;
class CardFirstWindow;
class CardWindow;
class CharacterWindow;
class ChatWindow;
class DeckWindow;
class EpisodeReleaseWindow;
class EpisodeSelectWindow;
class EpisodeWindow;
class GachaWindow;
class GiftWindow;
class HelpWindow;
class HomeWindow;
class InformationWindow;
class InventoryWindow;
class ItemWindow;
class LotteryWindow;
class MissionWindow;
class MyProfileWindow;
class OtherWindow;
class QuestSelectWindow;
class ResultWindow;
class RoomWindow;
class RuneCraftWindow;
class RuneExchangeWindow;
class ShopWindow;
class TeamRaidWindow;
class TeamWindow;
class TitleWindow;
class UpdateLoadingWindow;

// The root of a scene with windows. It makes each window when somebody first asks for it and keeps it until it closes.
class MainCanvas : public CanvasBase {
public:
  using WindowKind = Define::Window::WindowKind;

  void OnInitialization() override;
  void OnShow() override;
  void SetTransitionCode(const std::optional<TransitionCode>& transitionCode) override;

  // Throws std::out_of_range for a kind that no code opens.
  engine::Ref<WindowBase> GetWindow(WindowKind windowKind);
  engine::Ref<WindowBase> FirstWindow() { return GetWindow(_firstWindowKind); }
  // Home for an unknown one.
  WindowKind GetWindowKind(const engine::Ref<WindowBase>& targetWindow) const;
  WindowKind GetWindowKind(const std::string& windowName) const;

  // Setting one deletes the camera that it replaces.
  engine::Ref<engine::Camera> MainCamera();
  void SetMainCamera(const engine::Ref<engine::Camera>& camera);
  engine::Ref<engine::Camera> UiCamera();
  void SetUiCamera(const engine::Ref<engine::Camera>& camera) override;
  ::Dresser& Dresser();
  void CreateWindowDictionary();

  // None while the feature that the window belongs to is missing. Those of features are defined in
  // game/boot/MainCanvasWindows.cpp, so that the framework needs none of their headers.
  engine::Ref<::HomeWindow> HomeWindow();
  engine::Ref<::RoomWindow> RoomWindow();
  engine::Ref<::QuestSelectWindow> QuestSelectWindow();
  engine::Ref<::BattleWindow> BattleWindow();
  engine::Ref<::CardWindow> CardWindow();
  engine::Ref<::CardCatalogWindow> CardCatalogWindow();
  engine::Ref<::CardExchangeWindow> CardExchangeWindow();
  engine::Ref<::CardContainerWindow> CardContainerWindow();
  engine::Ref<::RuneExchangeWindow> RuneExchangeWindow();
  engine::Ref<::DeckWindow> DeckWindow();
  engine::Ref<::ItemWindow> ItemWindow();
  engine::Ref<::ShopWindow> ShopWindow();
  engine::Ref<::MyProfileWindow> MyProfileWindow();
  engine::Ref<::CharacterWindow> CharacterWindow();
  engine::Ref<::EpisodeSelectWindow> EpisodeSelectWindow();
  engine::Ref<::EpisodeReleaseWindow> EpisodeReleaseWindow();
  engine::Ref<::GachaWindow> GachaWindow();
  engine::Ref<::TeamWindow> TeamWindow();
  engine::Ref<::TeamRaidWindow> TeamRaidWindow();
  engine::Ref<::ResultWindow> ResultWindow();
  engine::Ref<::InformationWindow> InformationWindow();
  engine::Ref<::ChatWindow> ChatWindow();
  engine::Ref<::PopUpWindow> PopUpWindow();
  engine::Ref<::ToolTipWindow> ToolTipWindow();
  engine::Ref<::HelpWindow> HelpWindow();
  engine::Ref<::MissionWindow> MissionWindow();
  engine::Ref<::ToastWindow> ToastWindow();
  engine::Ref<::UpdateLoadingWindow> UpdateLoadingWindow();
  engine::Ref<::GiftWindow> GiftWindow();
  engine::Ref<::EpisodeWindow> EpisodeWindow();
  engine::Ref<::TitleWindow> TitleWindow();
  engine::Ref<::EdgeWindow> Edge();
  engine::Ref<::InventoryWindow> InventoryWindow();
  engine::Ref<::OtherWindow> Other();
  engine::Ref<::LotteryWindow> Lottery();
  engine::Ref<::CardFirstWindow> CardFirst();
  engine::Ref<::RuneCraftWindow> RuneCraft();

protected:
  enum class Edges { With, Without };  // header and menu
  void SetUp(Edges edges);

private:
  // Those that every scene with windows has.
  void ShowCommonWindows(Edges edges);
  template <class T>
  engine::Ref<T> WindowAt(const std::string& path) {
    return engine::As<T>(WindowShelf.SetBook(path));
  }

  WindowKind _firstWindowKind = WindowKind::Home;
  engine::Ref<engine::Camera> _mainCamera;
  engine::Ref<engine::Camera> _uiCamera;
  std::map<WindowKind, std::string> _windows;  // the paths of their templates
  FIELDS_ON(CanvasBase, _firstWindowKind)
};
