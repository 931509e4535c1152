#pragma once

// The classes of this folder. Those of Corvane::Framework are brought into the global namespace here and nowhere else:
// who needs a name includes this file instead of declaring it by hand.
namespace Corvane::Framework {

class LongTapGauge;
class ScalingFadePanelBase;
class Toast;
class TransitionComponentBase;
class TransitionFadePanelBase;

}  // namespace Corvane::Framework

using Corvane::Framework::LongTapGauge;
using Corvane::Framework::ScalingFadePanelBase;
using Corvane::Framework::Toast;
using Corvane::Framework::TransitionComponentBase;
using Corvane::Framework::TransitionFadePanelBase;

// The bases
class AnimationUiBase;
class CanvasBase;
class Component3DBase;
class ComponentUiBase;
class ControllerBase;
class CorvaneBehaviour;
template <class T>
class CorvaneSingletonBehaviour;
class DataBase;
class LayerOverride;
class LazyBehaviour;
class PopUp;
class ScreenBase;
class ShowOnStartInitializer;
class SimplePanel;
class WindowBase;

// Pools and shelves
template <class T>
class BehaviourListDictionary;
template <class T>
class ComponentPool;
template <class T>
class ListDictionary;
template <class T>
class SelectablePool;
template <class T, class TParent>
class Shelf;
namespace TemplateUtility {}

// Navigation
class FirstTransition;
class ITransition;
class ITransitionParams;
class ITransitionSetting;
class LoadCanvas;
class MainCanvas;
class SceneTransitionManager;
class TransitionCode;
class TransitionDissolve;
class TransitionDissolveSetting;
class TransitionFade;
class TransitionFadeSetting;
class TransitionManager;
class TransitionMask;
class TransitionMaskSetting;
class TransitionScreenBase;
class WindowManager;

// The frame around all windows
class CommonHeaderScreen;
class EdgeWindow;
class GlobalChatPanel;
class GlobalMenu;
class GlobalMenuPanel;
class WindowTitle;

// Popups
class CommonPopUpScreen;
class InfoPopUp;
class InfoScrollPopUp;
class InputTextPopUp;
class MessagePopUp;
class PopUpManager;
class PopUpWindow;
class SelectPopUp;

// What lies over all scenes
class BreakIcon;
class ClientGuideMaster;
class CommonMessagePanel;
class CommonMessageScreen;
class ConnectingUi;
class LoadingApi;
class LoadingBar;
class LoadingDisposable;
class LoadingScreen;
class LoadingTipsMaster;
class LoadingWindow;
class TipsManager;
class ToastManager;
class ToastScreen;
class ToastWindow;
class TransitionLoadingController;
class TransitionLoadingScreen;
class TransitionLoadingWindow;
class UiManager;
class WaitingAnimation;

// What appears beside the pointer
class CommonToolTip;
class CommonToolTipComponent;
class LongTapGaugeUiRect;
class PointerPositionUiBase;
class PointerPositionUiManager;
class PointerPositionUiRectBase;
class TextToolTip;
class TextToolTipComponent;
class ToolTipBase;
class ToolTipComponentBase;
struct ToolTipDataBase;
class ToolTipScreen;
class ToolTipWindow;

// Flows drawn as state graphs
class StateControllerBase;
class StateMachineSet;
class UiStateBase;
class UiStateBehaviour;
