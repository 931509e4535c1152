#pragma once
#include "game/framework/ScreenBase.h"

class UiSkeletonGraphic;
namespace ScriptEngine {
class Tween;
}

// A speaker's name, a line that types itself out and a face. Not ready while a face loads.
class CommonMessageScreen : public ScreenBase {
public:
  float Interval = 0;  // without effect

  using ScreenBase::Show;
  void OnInitialization() override;
  void OnHide() override;
  void OnClose() override;
  // Types the message out as soon as the screen is ready.
  void Show() override;
  // The whole message at once.
  void ForceShow();

  CommonMessageScreen& SetName(const std::string& speakerName);
  // For the next Show.
  CommonMessageScreen& SetMessage(const std::string& text);
  // An empty name hides the face.
  CommonMessageScreen& SetFaceImage(const std::string& assetName, const std::string& skinName);
  // Whether a mark behind the text says that it is complete.
  CommonMessageScreen& SetBreakIcon(bool visible);
  void UpdateMessage(const std::string& text);
  // Ends when the typing has.
  engine::Routine WaitForTypesriting();
  void CompleteMessage();
  void ShowBreakIcon();
  // The factory of its animations.
  ScriptEngine::Tween& Tween();

private:
  engine::Ref<engine::Label> _nameText;
  engine::Ref<engine::NovelText> _novelText;
  engine::Ref<BreakIcon> _breakIcon;
  engine::Ref<engine::SceneObject> _breakIconObject;
  engine::Ref<engine::SceneObject> _faceImageContainer;
  engine::Ref<UiSkeletonGraphic> _skeletonGraphicPrefab;
  bool _breakIconVisible = false;
  std::string _allText;
  FIELDS_ON(ScreenBase, _nameText, _novelText, _breakIcon, _breakIconObject, _faceImageContainer,
            _skeletonGraphicPrefab)
};
