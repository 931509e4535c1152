#include "game/framework/guide/CommonMessageScreen.h"

#include "engine/text/Label.h"
#include "engine/text/NovelText.h"
#include "game/core/StandIn.h"
#include "game/framework/guide/BreakIcon.h"

REGISTER(CommonMessageScreen);

void CommonMessageScreen::OnInitialization() {
  _typewriter.SetUp(*this, _novelText);
  _breakIcon->Initialization();
  _breakIcon->Hide();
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

CommonMessageScreen& CommonMessageScreen::SetBreakIcon(bool visible) {
  _breakIconVisible = visible;
  return *this;
}

void CommonMessageScreen::Show() {
  _breakIcon->Hide();
  _typewriter.Begin(_allText, {*this, [this] {
                                 if (_breakIconVisible) ShowBreakIcon();
                               }});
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
  if (assetName.empty() || skinName.empty()) return *this;
  SetIsReady(false);
  _disposer.Subscribe(
      LoadFace(assetName), *this, [this] { SetIsReady(true); }, [this](std::exception_ptr) { SetIsReady(true); });
  return *this;
}

// Stands in until characters are drawn as 2D skeletons: no face can be loaded.
engine::Stream<> CommonMessageScreen::LoadFace(const std::string& assetName) {
  StandIn("the face " + assetName);
  return engine::NextFrame().Select([=] { throw engine::NullReference("there is no face " + assetName); });
}
