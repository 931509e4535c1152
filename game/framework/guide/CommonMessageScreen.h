#pragma once
#include "game/framework/guide/MessageTypewriter.h"
#include "game/framework/window/ScreenBase.h"

class UiSkeletonGraphic;

// A speaker's name, a line that types itself out and a face. Not ready while a face loads.
class CommonMessageScreen : public ScreenBase {
public:
  float Interval = 0;  // without effect

  using ScreenBase::Show;
  void OnInitialization() override;
  void OnHide() override { Rest(); }
  void OnClose() override { Rest(); }
  // Types the message out as soon as the screen is ready.
  void Show() override;
  // The whole message at once.
  void ForceShow();

  CommonMessageScreen& SetName(const std::string& speakerName);
  // For the next Show.
  CommonMessageScreen& SetMessage(const std::string& text);
  // An empty name hides the face. One that cannot be loaded is left out.
  CommonMessageScreen& SetFaceImage(const std::string& assetName, const std::string& skinName);
  // Units between it and the lower edge of the screen; 0 for those of the layout.
  CommonMessageScreen& SetBottom(int bottom);
  // Face and name at the right end of the message in place of the left one.
  CommonMessageScreen& SetSpeakerRight(bool isRight);
  // Whether a mark behind the text says that it is complete.
  CommonMessageScreen& SetBreakIcon(bool visible);
  void UpdateMessage(const std::string& text) { _typewriter.ShowWhole(text); }
  // Ends when the typing has, in whatever way.
  engine::Routine WaitForTypesriting();
  void CompleteMessage() { _typewriter.Complete(); }
  void ShowBreakIcon();
  // The factory of its animations.
  ScriptEngine::Tween& Tween() { return _typewriter.Tween(); }

private:
  void Rest();
  engine::Ref<UiSkeletonGraphic> AddFace(const std::string& assetName, engine::SceneObject& loaded);
  // None hides the face. The screen is ready then.
  void ShowFace(const engine::Ref<UiSkeletonGraphic>& face, const std::string& skinName);

  engine::Ref<engine::Label> _nameText;
  engine::Ref<engine::NovelText> _novelText;
  engine::Ref<BreakIcon> _breakIcon;
  engine::Ref<engine::SceneObject> _breakIconObject;
  engine::Ref<engine::SceneObject> _faceImageContainer;
  engine::Ref<UiSkeletonGraphic> _skeletonGraphicPrefab;
  engine::Ref<engine::SceneObject> _namePlate;                   // not there for a line without a speaker
  std::map<std::string, engine::Ref<UiSkeletonGraphic>> _faces;  // by asset name, for the life of the screen
  bool _breakIconVisible = true;
  float _usualBottom = 0;
  bool _isSpeakerRight = false;
  std::string _allText;
  MessageTypewriter _typewriter;
  engine::SubscriptionSlot _showing;   // waits until the screen is ready
  engine::SubscriptionSlot _disposer;  // the face on its way
  FIELDS_ON(ScreenBase, _nameText, _novelText, _breakIcon, _breakIconObject, _faceImageContainer,
            _skeletonGraphicPrefab, _namePlate)
};
