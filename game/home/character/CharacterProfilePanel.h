#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class CharacterData;

class CharacterProfilePanel : public SimplePanel {
public:
  void OnInitialization() override;
  // Stays as it is without her profile.
  void Refresh() override;

private:
  void SetData(const CorvaneServer::CharacterProfileResponse& profile);

  engine::Ref<engine::TextGraphic> _nameText, _nameEnglishText, _schoolText, _cvText;
  engine::Ref<ImageLoader> _schoolIcon;
  // A layout may leave any of these rows out.
  engine::Ref<engine::TextGraphic> _birthday, _bloodType, _constellation, _height, _weight, _threeSize, _hobby, _like,
      _dislike;
  engine::Ref<ImageLoader> _characterImage;
  std::vector<std::string> _characterImageList;  // downloads by kind; the first is unused
  engine::Ref<CharacterData> _characterData;

  FIELDS_ON(SimplePanel, _nameText, _nameEnglishText, _schoolText, _schoolIcon, _cvText, _birthday, _bloodType,
            _constellation, _height, _weight, _threeSize, _hobby, _like, _dislike, _characterImage, _characterImageList)
};
