#include "game/framework/window/MainCanvas.h"

#include "engine/render/Camera.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Canvas.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/boot/TitleWindow.h"
#include "game/boot/download/UpdateLoadingWindow.h"
#include "game/card/catalog/CardCatalogWindow.h"
#include "game/card/deck/DeckWindow.h"
#include "game/card/exchange/CardExchangeWindow.h"
#include "game/card/list/CardFirstWindow.h"
#include "game/card/list/CardWindow.h"
#include "game/card/storage/CardContainerWindow.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/PopUpWindow.h"
#include "game/framework/toast/ToastWindow.h"
#include "game/framework/tooltip/ToolTipWindow.h"
#include "game/framework/window/WindowManager.h"
#include "game/gacha/GachaWindow.h"
#include "game/home/HomeWindow.h"
#include "game/home/character/CharacterWindow.h"
#include "game/home/room/RoomWindow.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/rune/craft/RuneCraftWindow.h"
#include "game/rune/exchange/RuneExchangeWindow.h"
#include "game/services/gift/GiftWindow.h"
#include "game/services/help/HelpWindow.h"
#include "game/services/inventory/InventoryWindow.h"
#include "game/services/item/ItemWindow.h"
#include "game/services/lottery/LotteryWindow.h"
#include "game/services/mission/MissionWindow.h"
#include "game/services/news/InformationWindow.h"
#include "game/services/other/OtherWindow.h"
#include "game/shop/ShopWindow.h"
#include "game/stage/CameraManager.h"
#include "game/story/play/EpisodeWindow.h"
#include "game/story/release/EpisodeReleaseWindow.h"
#include "game/story/select/EpisodeSelectWindow.h"
#include "game/team/TeamWindow.h"
#include "game/team/chat/ChatWindow.h"
#include "game/team/profile/MyProfileWindow.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(MainCanvas);

namespace {

using Define::Window::WindowKind;

std::string PathOf(WindowKind kind) {
  return Define::Window::WindowPath + TemplateUtility::FileNameOf(engine::NameOf(kind)) + "_window";
}

}  // namespace

void MainCanvas::SetUp(Edges edges) {
  Common::SetMainCanvas(*this);
  MainCamera()->SceneObject()->SetTag("MainCamera");
  CanvasBase::SetUiCamera(UiCamera());
  MainCamera()->SceneObject()->SetActive(false);
  UiCamera()->SceneObject()->SetActive(false);
  CreateWindowDictionary();
  auto initialize = [this](auto getter) {
    return engine::Callback(*this, [this, getter] {
      if (auto window = (this->*getter)()) window->Initialization();
    });
  };
  std::vector tasks{initialize(&MainCanvas::PopUpWindow), initialize(&MainCanvas::ToolTipWindow),
                    initialize(&MainCanvas::ToastWindow)};
  if (edges == Edges::With) tasks.push_back(initialize(&MainCanvas::Edge));
  AddTaskList(tasks, {*this, [this, edges] { ShowCommonWindows(edges); }});
}

void MainCanvas::OnInitialization() {
  SetUp(Edges::With);
  if (auto scaler = SceneObject()->Get<engine::CanvasScaler>(); scaler && scaler->ScaleWithScreen()) {
    FollowScreen(*this, [scaler] {
      scaler->SetReference({static_cast<float>(CorvaneTransformUtility::CanvasReferenceResolutionX()),
                            static_cast<float>(CorvaneTransformUtility::CanvasReferenceResolutionY())});
      scaler->SetMatch(CorvaneTransformUtility::IsPortraitSafeArea() ? 0 : 1);
    });
  }
}

void MainCanvas::ShowCommonWindows(Edges edges) {
  Common::PopUp().SetUpBackgroundButton();
  if (auto window = PopUpWindow()) window->Show();
  if (auto window = ToolTipWindow()) window->Show();
  if (auto window = ToastWindow()) window->Show();
  if (auto window = edges == Edges::With ? Edge() : nullptr) window->Show();
}

void MainCanvas::OnShow() {
  MainCamera()->SceneObject()->SetActive(true);
  UiCamera()->SceneObject()->SetActive(true);
  // The first one, unless it has been replaced while the scene was entered.
  if (auto window = Common::Window().CurrentWindow()) window->Show();
}

void MainCanvas::SetTransitionCode(const std::optional<TransitionCode>& transitionCode) {
  if (transitionCode) _firstWindowKind = transitionCode->WindowKind();
  Common::Window().Add(_firstWindowKind);
  if (transitionCode) FirstWindow()->SetTransitionCode(transitionCode);
  // Not that of the first window: when it fails, another one takes its place.
  auto isReady = [] {
    auto& window = Common::Window().CurrentWindow();
    return window && window->IsReady();
  };
  engine::EveryFrame().Where(isReady).First().Subscribe(*this, [this] { SetIsReady(true); });
}

engine::Ref<WindowBase> MainCanvas::GetWindow(WindowKind windowKind) {
  return WindowShelf.SetBook(_windows.at(windowKind));
}

MainCanvas::WindowKind MainCanvas::GetWindowKind(const engine::Ref<WindowBase>& targetWindow) const {
  return GetWindowKind(WindowShelf.GetBookKey(targetWindow));
}

MainCanvas::WindowKind MainCanvas::GetWindowKind(const std::string& windowName) const {
  for (auto& [kind, path] : _windows) {
    if (path == windowName) return kind;
  }
  return WindowKind::Home;
}

engine::Ref<engine::Camera> MainCanvas::MainCamera() {
  if (!_mainCamera) _mainCamera = Common::Camera().GetCamera(Define::Name::Camera::Main);
  return _mainCamera;
}

void MainCanvas::SetMainCamera(const engine::Ref<engine::Camera>& camera) {
  if (_mainCamera != camera) Common::Camera().DeleteCamera(_mainCamera);
  _mainCamera = camera;
}

engine::Ref<engine::Camera> MainCanvas::UiCamera() {
  if (!_uiCamera) _uiCamera = Common::Camera().GetCamera(Define::Name::Camera::UI);
  return _uiCamera;
}

void MainCanvas::SetUiCamera(const engine::Ref<engine::Camera>& camera) {
  if (_uiCamera != camera) Common::Camera().DeleteCamera(_uiCamera);
  _uiCamera = camera;
  CanvasBase::SetUiCamera(camera);
}

void MainCanvas::CreateWindowDictionary() {
  for (WindowKind kind : engine::EnumValues<WindowKind>()) {
    if (kind != WindowKind::PopUp) _windows[kind] = PathOf(kind);
  }
  Common::Window().Reset();
}

template <class T>
engine::Ref<T> MainCanvas::WindowAt(const std::string& path) {
  return engine::As<T>(WindowShelf.SetBook(path));
}

namespace Paths = Define::Window;

engine::Ref<::HomeWindow> MainCanvas::HomeWindow() { return WindowAt<::HomeWindow>(Paths::HomeWindow); }
engine::Ref<::RoomWindow> MainCanvas::RoomWindow() { return WindowAt<::RoomWindow>(Paths::RoomWindow); }
engine::Ref<::QuestSelectWindow> MainCanvas::QuestSelectWindow() {
  return WindowAt<::QuestSelectWindow>(Paths::QuestSelectWindow);
}
engine::Ref<::BattleWindow> MainCanvas::BattleWindow() { return WindowAt<::BattleWindow>(Paths::BattleWindow); }
engine::Ref<::CardWindow> MainCanvas::CardWindow() { return WindowAt<::CardWindow>(Paths::CardWindow); }
engine::Ref<::CardCatalogWindow> MainCanvas::CardCatalogWindow() {
  return WindowAt<::CardCatalogWindow>(Paths::CardCatalogWindow);
}
engine::Ref<::CardExchangeWindow> MainCanvas::CardExchangeWindow() {
  return WindowAt<::CardExchangeWindow>(Paths::CardExchangeWindow);
}
engine::Ref<::CardContainerWindow> MainCanvas::CardContainerWindow() {
  return WindowAt<::CardContainerWindow>(Paths::CardContainerWindow);
}
engine::Ref<::RuneExchangeWindow> MainCanvas::RuneExchangeWindow() {
  return WindowAt<::RuneExchangeWindow>(Paths::RuneExchangeWindow);
}
engine::Ref<::DeckWindow> MainCanvas::DeckWindow() { return WindowAt<::DeckWindow>(Paths::DeckWindow); }
engine::Ref<::ItemWindow> MainCanvas::ItemWindow() { return WindowAt<::ItemWindow>(Paths::ItemWindow); }
engine::Ref<::ShopWindow> MainCanvas::ShopWindow() { return WindowAt<::ShopWindow>(Paths::ShopWindow); }
engine::Ref<::MyProfileWindow> MainCanvas::MyProfileWindow() {
  return WindowAt<::MyProfileWindow>(Paths::MyProfileWindow);
}
engine::Ref<::CharacterWindow> MainCanvas::CharacterWindow() {
  return WindowAt<::CharacterWindow>(Paths::CharacterWindow);
}
engine::Ref<::EpisodeSelectWindow> MainCanvas::EpisodeSelectWindow() {
  return WindowAt<::EpisodeSelectWindow>(Paths::EpisodeSelectWindow);
}
engine::Ref<::EpisodeReleaseWindow> MainCanvas::EpisodeReleaseWindow() {
  return WindowAt<::EpisodeReleaseWindow>(Paths::EpisodeReleaseWindow);
}
engine::Ref<::GachaWindow> MainCanvas::GachaWindow() { return WindowAt<::GachaWindow>(Paths::GachaWindow); }
engine::Ref<::TeamWindow> MainCanvas::TeamWindow() { return WindowAt<::TeamWindow>(Paths::TeamWindow); }
engine::Ref<::TeamRaidWindow> MainCanvas::TeamRaidWindow() { return WindowAt<::TeamRaidWindow>(Paths::TeamRaidWindow); }
engine::Ref<::ResultWindow> MainCanvas::ResultWindow() { return WindowAt<::ResultWindow>(Paths::ResultWindow); }
engine::Ref<::InformationWindow> MainCanvas::InformationWindow() {
  return WindowAt<::InformationWindow>(Paths::InformationWindow);
}
engine::Ref<::ChatWindow> MainCanvas::ChatWindow() { return WindowAt<::ChatWindow>(Paths::ChatWindow); }
engine::Ref<::PopUpWindow> MainCanvas::PopUpWindow() { return WindowAt<::PopUpWindow>(Paths::PopupWindow); }
engine::Ref<::ToolTipWindow> MainCanvas::ToolTipWindow() { return WindowAt<::ToolTipWindow>(Paths::TooltipWindow); }
engine::Ref<::HelpWindow> MainCanvas::HelpWindow() { return WindowAt<::HelpWindow>(Paths::HelpWindow); }
engine::Ref<::MissionWindow> MainCanvas::MissionWindow() { return WindowAt<::MissionWindow>(Paths::MissionWindow); }
engine::Ref<::ToastWindow> MainCanvas::ToastWindow() { return WindowAt<::ToastWindow>(Paths::ToastWindow); }
engine::Ref<::UpdateLoadingWindow> MainCanvas::UpdateLoadingWindow() {
  return WindowAt<::UpdateLoadingWindow>(Paths::UpdateLoadingWindow);
}
engine::Ref<::GiftWindow> MainCanvas::GiftWindow() { return WindowAt<::GiftWindow>(Paths::GiftWindow); }
engine::Ref<::EpisodeWindow> MainCanvas::EpisodeWindow() { return WindowAt<::EpisodeWindow>(Paths::EpisodeWindow); }
engine::Ref<::TitleWindow> MainCanvas::TitleWindow() { return WindowAt<::TitleWindow>(Paths::TitleWindow); }
engine::Ref<::EdgeWindow> MainCanvas::Edge() { return WindowAt<::EdgeWindow>(Paths::EdgeWindow); }
engine::Ref<::InventoryWindow> MainCanvas::InventoryWindow() {
  return WindowAt<::InventoryWindow>(Paths::InventoryWindow);
}
engine::Ref<::OtherWindow> MainCanvas::Other() { return WindowAt<::OtherWindow>(Paths::OtherWindow); }
engine::Ref<::LotteryWindow> MainCanvas::Lottery() { return WindowAt<::LotteryWindow>(Paths::LotteryWindow); }
engine::Ref<::CardFirstWindow> MainCanvas::CardFirst() { return WindowAt<::CardFirstWindow>(Paths::CardFirstWindow); }
engine::Ref<::RuneCraftWindow> MainCanvas::RuneCraft() { return WindowAt<::RuneCraftWindow>(Paths::RuneCraftWindow); }
