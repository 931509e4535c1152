/*
 * Keeps the open popups in a stack and gives each a canvas order above the others. Functions such
 * as Info register a popup through SetLayer, then fill it and leave the Show to the caller. When
 * the popup has gone, Release takes it off the stack and lowers _currentLayer. Changes of that
 * layer drive SetMask, which puts the dark mask below the top popup and keeps _isOpen up to date.
 * The back key and a tap on the mask go to the last entry of the stack.
 */
#include "game/framework/popup/PopUpManager.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/QuickTaps.h"
#include "engine/ui/Reach.h"
#include "game/boot/WebAgreementPopup.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/PopUp.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/InfoScrollPopUp.h"
#include "game/framework/popup/PopUpWindow.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/WebPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(PopUpManager);

namespace {

constexpr int LayerStep = 2;  // the mask lies between two popups

// It can be seen, but a request or the popup's own show keeps touches from it. Then nothing else cancels the popup.
bool IsCloseButtonCovered(const PopUp& popUp) {
  return popUp.EnableCloseButton() && !engine::IsInReach(*popUp.CloseButton()->SceneObject());
}

}  // namespace

void PopUpManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void PopUpManager::OnInitialization() {
  _currentLayer.Changes().Subscribe(*this, [this] { SetMask(); });
  engine::EveryFrame().Subscribe(*this, [this] {
    if (engine::Input::KeyDown(engine::Key::Escape)) HideLastPopup();
  });
  engine::WhenChanged([this] { return _isOpen; }).Subscribe(*this, [this](bool isOpen) {
    if (!isOpen) _hideAllSubject.Next();
  });
}

// A shared popup comes back with the order of its last use, which counts among the others.
void PopUpManager::Register(const engine::Ref<PopUp>& popUp, int offset) {
  // An open popup isn't subscribed a second time, and a new offset has no effect on it. Filling it
  // again replaces its message in place.
  if (Find(popUp) != _popUpList.end()) return;
  engine::Canvas& canvas = *popUp->PopUpCanvas;
  popUp->GoneAsObservable().Subscribe(*this, [=, this] { Release(popUp); });
  _popUpList.push_back({popUp, offset});
  // The popup is in the list by now, so its own old order counts too. From 0, fresh popups get 2
  // and 4. If the lower one goes first, the layer falls to 2 while the other stays at 4; the
  // maximum then still puts the next one at 6.
  _currentLayer.Set(std::max(_currentLayer.Value(), HighestOrder()) + offset + LayerStep);
  canvas.SetOrder(_currentLayer.Value());
}

void PopUpManager::Release(const engine::Ref<PopUp>& popUp) {
  if (popUp) popUp->PopUpCanvas->SetOrder(popUp->PopUpCanvas->Order() - LayerStep);
  auto released = Find(popUp);
  // After Clear the popups are still fading out and arrive here later; the layer is already 0 and
  // must not be lowered again.
  if (released == _popUpList.end()) return;
  int offset = released->Offset;
  _popUpList.erase(released);
  // The minimum matters when a popup came with a high order of its own. One that had 100 is lifted
  // to 102; when it goes as the last, 102 - 2 would leave 100, but no popup is open and the layer
  // returns to 0.
  _currentLayer.Set(std::min(_currentLayer.Value() - offset - LayerStep, HighestOrder()));
}

std::vector<PopUpManager::OpenPopUp>::iterator PopUpManager::Find(const engine::Ref<PopUp>& popUp) {
  return std::find_if(_popUpList.begin(), _popUpList.end(), [&](auto& open) { return open.PopUp == popUp; });
}

int PopUpManager::HighestOrder() const {
  int highest = 0;
  for (auto& open : _popUpList) {
    if (open.PopUp) highest = std::max(highest, open.PopUp->PopUpCanvas->Order());
  }
  return highest;
}

void PopUpManager::SetMask() {
  int layer = _currentLayer.Value();
  // Set before the return below, so that IsOpen is right even without a screen.
  _isOpen = layer != 0;
  engine::Ref<CommonPopUpScreen> screen = FindCommonPopUp();
  if (!screen) return;
  bool isDark = _isOpen || _staysDark;
  int covered = _darkPopUp && _darkPopUp->IsLive() ? _darkPopUp->PopUpCanvas->Order() : 0;
  // With popups at 2 and 4 the mask lies at 3. If the popup at 4 is to stay dark, the mask keeps
  // to at least 5, even when the layer falls to 2; the next popup at 6 is above it again.
  if (isDark) screen->MaskCanvas->SetOrder(std::max(layer - 1, covered + 1));
  screen->BackGroundMask()->SetVisible(isDark);
  engine::QuickTaps::HasCome(screen->BackGroundMask()->SceneObject());  // it lies behind another popup now
}

engine::Ref<CommonPopUpScreen> PopUpManager::FindCommonPopUp() {
  // SetMask can run before the canvas or its popup window is there, and CommonPopUp goes straight
  // through both, so they are tested first.
  if (!Common::HasMainCanvas()) return {};
  const engine::Ref<WindowBase>* window = Common::MainCanvas().WindowShelf.Hanger.Find(Define::Window::PopupWindow);
  return window && *window && (*window)->Initialized ? CommonPopUp() : engine::Ref<CommonPopUpScreen>();
}

InfoPopUp& PopUpManager::Info(const std::string& info, engine::Callback confirmCallBack, bool isUnscaledTime) {
  // The popup is shared: a second Info before the first has gone replaces its message and
  // callback.
  return SetLayer(CommonPopUp()->InfoPopUp).PopUp(info, std::move(confirmCallBack), isUnscaledTime);
}

InfoScrollPopUp& PopUpManager::InfoScroll(const std::string& info, engine::Callback confirmCallBack,
                                          bool isUnscaledTime) {
  return SetLayer(CommonPopUp()->InfoScrollPopUp).PopUp(info, std::move(confirmCallBack), isUnscaledTime);
}

SelectPopUp& PopUpManager::Select(const std::string& info, engine::Callback positiveCallBack,
                                  engine::Callback negativeCallBack, bool isUnscaledTime) {
  return SetLayer(CommonPopUp()->SelectPopUp)
      .PopUp(info, std::move(positiveCallBack), std::move(negativeCallBack), isUnscaledTime);
}

InfoPopUp& PopUpManager::Error(const std::string& info, engine::Callback confirmCallBack, bool isUnscaledTime) {
  return SetLayer(CommonPopUp()->InfoPopUp, Define::PopUp::SortingOrder::Error)
      .PopUp(info, std::move(confirmCallBack), isUnscaledTime);
}

InfoPopUp& PopUpManager::ErrorWithKey(const std::string& key, engine::Callback confirmCallBack, bool isUnscaledTime) {
  // Goes through Info in the end, so these errors don't get the offset that Error uses.
  return ErrorWithKeys({key}, std::move(confirmCallBack), isUnscaledTime);
}

InfoPopUp& PopUpManager::ErrorWithKeys(const std::vector<std::string>& keys, engine::Callback confirmCallBack,
                                       bool isUnscaledTime) {
  std::string info;
  for (auto& key : keys) {
    std::string text = TextManager::Get(Define::Name::Master::ErrorText, key).value_or("");
    // A key without a text leaves no blank line: "Full", nothing and "Try again" become two lines.
    if (!info.empty() && !text.empty()) info += '\n';
    info += text;
  }
  return Info(info, std::move(confirmCallBack), isUnscaledTime);
}

template <class T>
T& PopUpManager::NewPopUp(const engine::Ref<T>& source) {
  engine::Ref<CommonPopUpScreen> screen = CommonPopUp();
  // A fresh instance isn't in the list yet, so it gets a place on top and leaves the contents of
  // earlier ones alone.
  return SetLayer(screen->AddCorvaneBehaviour(source, screen->Transform()));
}

WebPopup& PopUpManager::WebWithHtml(const std::string& html, engine::Callback confirmCallBack, bool isUnscaledTime) {
  return NewPopUp(CommonPopUp()->WebPopup).PopupWithHtml(html, std::move(confirmCallBack), isUnscaledTime);
}

WebPopup& PopUpManager::WebWithUrl(const std::string& url, engine::Callback confirmCallBack, bool isUnscaledTime) {
  return NewPopUp(CommonPopUp()->WebPopup).PopupWithUrl(url, std::move(confirmCallBack), isUnscaledTime);
}

WebAgreementPopup& PopUpManager::WebAgreementWithHtml(const std::string& html, engine::Callback confirmCallBack,
                                                      engine::Callback canceledCallBack, bool isUnscaledTime) {
  return NewPopUp(CommonPopUp()->WebAgreementPopup)
      .PopupWithHtml(html, std::move(confirmCallBack), std::move(canceledCallBack), isUnscaledTime);
}

void PopUpManager::HideAll() { HideAll({}); }

void PopUpManager::HideAll(engine::Callback callback) {
  std::vector<engine::Stream<>> gone;
  // Walks over a copy, so that the loop stays valid if a popup is released meanwhile.
  for (auto& open : std::vector(_popUpList)) {
    if (!open.PopUp) continue;
    // Taken before the hide, so that its end can't be missed.
    gone.push_back(open.PopUp->GoneAsObservable());
    open.PopUp->Hide();
  }
  if (!callback) return;
  // The wait for the frame takes the same slot as the wait for the popups, so a later HideAll with
  // a callback replaces either.
  auto finish = [=, this] { _hideAllDisposable.Subscribe(engine::NextFrame(), *this, [callback] { callback(); }); };
  _hideAllDisposable.Subscribe(engine::WhenAll(gone), *this, finish);
}

void PopUpManager::Clear() {
  // Must come before the list is emptied, since it finds the popups there.
  HideAll();
  _popUpList.clear();
  _currentLayer.Set(0);
  StayDark(false);
}

void PopUpManager::HideLastPopup() {
  if (_popUpList.empty()) return;
  PopUp& popUp = *_popUpList.back().PopUp;
  // A popup without a visible close button ignores the back key.
  if (popUp.EnableCloseButton() && !IsCloseButtonCovered(popUp)) popUp.Cancel();
}

void PopUpManager::SetEnabledBackGoundButton(bool value) { CommonPopUp()->BackGroundMask()->SetInteractable(value); }
Hold PopUpManager::HoldBackground() { return Hold::Button(CommonPopUp()->BackGroundMask()); }
Hold PopUpManager::HoldDark() {
  StayDark(true);
  return Hold([self = engine::Ref(this)] {
    if (self) self->StayDark(false);
  });
}

void PopUpManager::StayDark(bool staysDark) {
  _staysDark = staysDark;
  // Remembers the popup on top at this moment; those registered later lie above the mask.
  _darkPopUp = staysDark && !_popUpList.empty() ? _popUpList.back().PopUp : engine::Ref<PopUp>();
  // Called directly, since the layer itself may not have changed.
  SetMask();
}

void PopUpManager::ShowBlackBackground() { CommonPopUp()->BlackImage()->SetActive(true); }
void PopUpManager::HideBlackBackground() { CommonPopUp()->BlackImage()->SetActive(false); }

PopUpManager& PopUpManager::SetUpBackgroundButton() {
  CommonPopUp()->OnClickBackgroundAsObservable().Subscribe(*this, [this] {
    // Unlike the back key, a tap here also cancels a popup that has no visible close button; one
    // that is visible but out of reach blocks both.
    if (!_popUpList.empty() && !IsCloseButtonCovered(*_popUpList.back().PopUp)) _popUpList.back().PopUp->Cancel();
  });
  return *this;
}

engine::Ref<CommonPopUpScreen> PopUpManager::CommonPopUp() {
  // Looked up at each call and not kept, because the main canvas changes with the scene.
  return Common::MainCanvas().PopUpWindow()->CommonPopUpScreen();
}

engine::Ref<::CardPopupController> PopUpManager::CardPopupController() {
  return Common::MainCanvas().PopUpWindow()->CardPopupController();
}

engine::Ref<::ProfilePopupController> PopUpManager::ProfilePopupController() {
  return Common::MainCanvas().PopUpWindow()->ProfilePopupController();
}

engine::Ref<::RuneController> PopUpManager::RuneController() {
  return Common::MainCanvas().PopUpWindow()->RuneController();
}
