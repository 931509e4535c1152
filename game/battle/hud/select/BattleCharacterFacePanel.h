#pragma once
#include "game/core/EasingUtility.h"
#include "game/core/define/Puppet.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The face of the ally whose turn it is. Her background comes first and goes last.
class BattleCharacterFacePanel : public SimplePanel {
public:
  enum class PlayStatus { CutinFinish, CutoutFinish };
  struct CharacterFace {
    Define::Puppet::CharacterKind CharacterKind{};
    std::string AssetName;  // faces are downloads
    std::string Name;
    engine::Color Color;  // of the background
    FIELDS(CharacterKind, AssetName, Name, Color)
  };

  engine::Subject<PlayStatus> PlayFinished;

  void OnInitialization() override;
  // Is out at once, however far it had come.
  void OnHide() override;
  void OnClose() override;

  // Each only after the end of the other. With the icon of the card that fights she wears its dress.
  BattleCharacterFacePanel& PlayCutin(Define::Puppet::CharacterKind characterKind, const std::string& cardIcon = "");
  BattleCharacterFacePanel& PlayCutout();

private:
  struct Part {
    engine::Ref<engine::RectTransform> Rectangle;
    engine::Subscription Disposable;
  };

  // The later one of the two tells of the end.
  void Play(Part& part, bool isShow, bool isLater);
  static void Place(const Part& part, engine::Vec2 position, float scale);

  engine::Ref<ImageLoader> _image;
  engine::Ref<engine::Image> _bgImage;
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<engine::RectTransform> _bgRectTransform, _faceRectTransform;
  engine::Vec2 _startPosition, _endPosition;
  float _startScale = 1, _endScale = 1;
  float _inDuration = 0, _outDuration = 0;  // real seconds
  float _delay = 0;
  EasingUtility::EasingKind _inEasingKind{}, _outEasingKind{};
  std::vector<CharacterFace> _characterFaceList;

  Part _bg, _face;
  PlayStatus _currentPlayStatus = PlayStatus::CutoutFinish;
  FIELDS_ON(SimplePanel, _image, _bgImage, _nameText, _bgRectTransform, _faceRectTransform, _startPosition,
            _endPosition, _startScale, _endScale, _inDuration, _outDuration, _delay, _inEasingKind, _outEasingKind,
            _characterFaceList)
};
