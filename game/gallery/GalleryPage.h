#pragma once
#include "game/gallery/GalleryCast.h"
#include "game/puppet/model/fwd.h"

class ClientFacialPuppet;

// Members of the cast on places of a stage, made by the puppet service. Its controls appear when all stand.
class GalleryPage : public engine::Component {
public:
  struct Place {
    engine::Vec3 Position;
    engine::Vec3 Rotation;
    std::string Anchor;  // a point of the stage, in place of those two
    int Member = 0;
    std::string Costume;  // empty: the member's own
    std::string Element;
    bool IsFighter = false;  // one of the twelve as a burst puppet
    bool IsBurst = false;
    bool IsZombie = false;
    bool IsArmed = false;
    int Eye = 0;          // of a creature with several
    std::string Caption;  // below her feet; "{name}" is her name

    engine::Ref<PuppetBase> Puppet;
    std::shared_ptr<ClientFacialPuppet> Client;  // of a facial puppet
    engine::Ref<engine::RichText> CaptionText;

    // With her number in two hexadecimal digits in place of "{xx}".
    std::string Personal(const std::string& pattern) const;
    FIELDS(Position, Rotation, Anchor, Member, Costume, Element, IsFighter, IsBurst, IsZombie, IsArmed, Eye, Caption)
  };

  void OnStart() override;
  void OnLate() override;
  void OnRemove() override;

  // Those whose puppet stands.
  std::vector<Place*> Places();
  std::vector<std::shared_ptr<ClientFacialPuppet>> Clients();
  // The controls stay hidden for one more thing, until it has arrived.
  void Await() { _awaited++; }
  void Arrive();
  // Each time all have come.
  engine::Stream<> WhenFilled() const { return _filled; }
  // In the line above the buttons.
  void Say(const std::string& text);

private:
  // Every place takes the member that many further on.
  void Change(int step);
  void Fill(Place& place);
  engine::Stream<engine::Ref<PuppetBase>> Create(Place& place, const std::string& costume);
  void Stand(Place& place, const engine::Ref<PuppetBase>& puppet);

  engine::Ref<GalleryCast> _cast;
  std::vector<Place> _places;
  float _scale = 1;  // of all figures
  // The buttons go through so many members from that one on.
  int _firstChoice = 0;
  int _choices = 0;
  engine::Ref<engine::Button> _previousButton, _nextButton;
  engine::Ref<engine::SceneObject> _controls;
  engine::Ref<engine::RichText> _titleText, _statusText, _captionTemplate;
  engine::Ref<engine::RectTransform> _captions;

  engine::Subject<> _filled;
  int _awaited = 0;
  FIELDS(_cast, _places, _scale, _firstChoice, _choices, _previousButton, _nextButton, _controls, _titleText,
         _statusText, _captionTemplate, _captions)
};

// Beside a GalleryPage: what its buttons can have done.
class GalleryCommands : public engine::Component {
protected:
  GalleryPage& Page() const { return *SceneObject()->Get<GalleryPage>(); }
  FIELDS()
};
