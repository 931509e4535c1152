#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/home/PanelSlide.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The drawer in which the player chooses who stands at home. Closing it without OK takes the choice back.
class HomeCharacterSelectPanel : public SimplePanel {
public:
  static constexpr int PositionCount = 4;
  using LineUp = std::vector<engine::Rec<CorvaneServer::HomeSceneCharacterResponse>>;

  struct ToggleHolder {
    engine::Ref<ToggleButton> Button;
    CorvaneServer::CharacterKind Character{};
    engine::Ref<ImageLoader> Thumbnail;
    engine::Ref<engine::TextGraphic> NumberText;
    engine::Ref<engine::SceneObject> LockIconObject;
    int PositionNumber = 0;  // 0: not chosen

    void Initialization();
    void SetNumber(int number);
    void SetEnable(bool enable);
    void SetLockIcon();
    FIELDS(Button, Character, Thumbnail, NumberText, LockIconObject)
  };

  std::vector<ToggleHolder> CharacterButtonHolders;  // locked ones leave it

  using SimplePanel::Close;
  using SimplePanel::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // It only slides away.
  void Hide() override;
  void Close() override;

  bool IsOpen() const;
  void SetSelectableCharacters(const std::vector<CorvaneServer::CharacterKind>& characters);
  // Becomes the choice, and what closing goes back to.
  void SetCharacterPositionList(const LineUp& characters);
  // By position.
  LineUp GetSelectedCharacterList() const;

private:
  // None for a locked one.
  ToggleHolder* FindHolder(CorvaneServer::CharacterKind character);
  void Open();
  void Choose(CorvaneServer::CharacterKind character);
  void Save();
  void UpdateAllTogglesState();
  void UpdateOkButtonState();
  void BackUpButtonState() { _defaultPositionList = GetSelectedCharacterList(); }
  void UndoButtonState() { SetCharacterPositionList(LineUp(_defaultPositionList)); }
  void SetDefaultButtonState();

  engine::Ref<SimpleButton> _openButton, _closeButton, _okButton;
  LineUp _defaultPositionList;
  PanelSlide _slide;
  float _animationTime = 0.2f;  // seconds
  engine::Vec2 _defaultPosition;
  float _shownPositionX = -315;
  FIELDS_ON(SimplePanel, _openButton, _closeButton, CharacterButtonHolders, _okButton, _animationTime, _shownPositionX)
};
