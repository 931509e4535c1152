/*
 * Shows a speaker's message with name, face and a break icon at its end. Show types the text out
 * and ForceShow puts it up whole. Both wait in _showing until the screen is ready, which
 * SetFaceImage withholds while it loads a face and ShowFace restores. Loaded faces stay in _faces
 * for later use. Rest drops a waiting showing and stops the typing.
 */
#include "game/framework/guide/CommonMessageScreen.h"

#include "engine/text/Label.h"
#include "engine/text/NovelText.h"
#include "game/core/LogUtility.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/episode/skeleton/UiSkeleton.h"
#include "game/framework/Common.h"
#include "game/framework/guide/BreakIcon.h"

REGISTER(CommonMessageScreen);

void CommonMessageScreen::OnInitialization() {
  _typewriter.SetUp(*this, _novelText);
  _breakIcon->Initialization();
  _breakIcon->Hide();
  // Read before SetBottom can move the screen; a bottom of 0 brings it back here.
  _usualBottom = RectTransform()->AnchoredPosition().y;
  SetIsReady(true);
}

CommonMessageScreen& CommonMessageScreen::SetName(const std::string& speakerName) {
  _nameText->SetText(speakerName);
  if (_namePlate) _namePlate->SetActive(!speakerName.empty());
  return *this;
}

CommonMessageScreen& CommonMessageScreen::SetMessage(const std::string& text) {
  _allText = text;
  return *this;
}

CommonMessageScreen& CommonMessageScreen::SetBottom(int bottom) {
  float x = RectTransform()->AnchoredPosition().x;
  RectTransform()->SetAnchoredPosition({x, bottom > 0 ? static_cast<float>(bottom) : _usualBottom});
  return *this;
}

CommonMessageScreen& CommonMessageScreen::SetSpeakerRight(bool isRight) {
  // Mirroring is its own reverse, so repeating it for the same side would move the parts back.
  if (std::exchange(_isSpeakerRight, isRight) == isRight) return *this;
  const float width = RectTransform()->Rect().Width;
  for (const engine::Ref<engine::SceneObject>& part : {_faceImageContainer, _namePlate}) {
    if (!part) continue;
    engine::RectTransform& place = *part->RectTransform();
    // Both hang on the left edge; the middle of each is mirrored.
    const float toMiddle = (0.5f - place.Pivot().x) * place.Rect().Width;
    const engine::Vec2 position = place.AnchoredPosition();
    // The middle, x + toMiddle, becomes width minus itself, and toMiddle is taken off again to get
    // back to the pivot. With width 1000, a part 200 wide, pivot 0 and x 50, the middle goes from
    // 150 to 850 and x to 750.
    place.SetAnchoredPosition({width - position.x - 2 * toMiddle, position.y});
  }
  return *this;
}

CommonMessageScreen& CommonMessageScreen::SetBreakIcon(bool visible) {
  _breakIconVisible = visible;
  return *this;
}

void CommonMessageScreen::Show() {
  _breakIcon->Hide();
  _typewriter.Begin(_allText, {*this, [this] {
                                 if (_breakIconVisible) ShowBreakIcon();
                               }});
  // A face still loading delays this, so the message does not appear before the load has ended.
  _showing.Subscribe(IsReadyAsObservable(), *this, [this] {
    ScreenBase::Show();
    _typewriter.Play();
  });
}

void CommonMessageScreen::ForceShow() {
  _breakIcon->Hide();
  _typewriter.Stop();
  _showing.Subscribe(IsReadyAsObservable(), *this, [this] {
    ScreenBase::Show();
    _typewriter.ShowWhole(_allText);
    // The wait for the next frame sits in _showing as well, so Rest can cancel the icon too.
    if (_breakIconVisible) _showing.Subscribe(engine::NextFrame(), *this, [this] { ShowBreakIcon(); });
  });
}

void CommonMessageScreen::Rest() {
  _showing.Clear();
  _typewriter.Stop();
  _breakIcon->Hide();
}

engine::Routine CommonMessageScreen::WaitForTypesriting() {
  co_await engine::While([this] { return _typewriter.IsTyping(); });
}

void CommonMessageScreen::ShowBreakIcon() {
  _breakIconObject->Transform()->SetLocalPosition(engine::Vec3(_novelText->EndOfVisible()));
  _breakIcon->Show();
}

CommonMessageScreen& CommonMessageScreen::SetFaceImage(const std::string& assetName, const std::string& skinName) {
  // A face asked for earlier and still loading must not replace this one.
  _disposer.Clear();
  auto known = _faces.find(assetName);
  if (assetName.empty() || skinName.empty()) {
    ShowFace({}, "");
  } else if (known != _faces.end()) {
    ShowFace(known->second, skinName);
  } else {
    // Both outcomes of the load end in ShowFace, which sets this back, so a missing face does not
    // hold up the message.
    SetIsReady(false);
    _disposer.Subscribe(
        Common::Delvo().TakeAsset<engine::SceneObject>(assetName), *this,
        [=, this](const engine::Ref<engine::SceneObject>& loaded) { ShowFace(AddFace(assetName, *loaded), skinName); },
        [=, this](std::exception_ptr error) {
          LogUtility::LogWarning("no face " + assetName + ": " + engine::ErrorText(error));
          ShowFace({}, "");
        });
  }
  return *this;
}

engine::Ref<UiSkeletonGraphic> CommonMessageScreen::AddFace(const std::string& assetName, engine::SceneObject& loaded) {
  engine::Ref<engine::SkeletonGraphic2D> source = loaded.Get<engine::SkeletonGraphic2D>();
  // A failure is not kept in _faces, so the same name is loaded again next time.
  if (!source || !source->Data()) {
    engine::Log::Error(source ? "skeletonDataAsset is null" : "skeletonGraphic is null");
    return {};
  }
  engine::Ref<UiSkeletonGraphic> face = engine::Clone(_skeletonGraphicPrefab, _faceImageContainer->Transform());
  face->SceneObject()->SetLayer(_faceImageContainer->Layer());
  face->Initialize(assetName, source->Data());
  if (source->Data()->FindAnimation("idle")) face->PlayAnimation(0, "idle", true);
  return _faces[assetName] = face;
}

void CommonMessageScreen::ShowFace(const engine::Ref<UiSkeletonGraphic>& face, const std::string& skinName) {
  // With an empty face this switches all of them off.
  for (const auto& [name, other] : _faces) other->SetActive(other == face);
  SetIsReady(true);
  if (face) face->ChangeSkin(skinName);
}
