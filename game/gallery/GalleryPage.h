#pragma once
#include "engine/engine.h"

class GalleryCast;
class GalleryFigure;

// Members of the cast on the places of a stage.
class GalleryPage : public engine::Component {
public:
  struct Place {
    std::string Name;  // of an object of the stage
    int Member = 0;
    engine::Ref<engine::RichText> NameText;  // may be none
    engine::Ref<GalleryFigure> Figure;
    FIELDS(Name, Member, NameText)
  };

  void OnCreate() override;

  const std::vector<Place>& Places() const { return _places; }
  const engine::Ref<engine::Transform>& Stage() const { return _stage; }

private:
  // Every place takes the member that many further on.
  void Change(int step);

  engine::Ref<GalleryCast> _cast;
  engine::Ref<engine::Transform> _stage;
  std::vector<Place> _places;
  engine::Ref<engine::Button> _previousButton, _nextButton;  // may be none
  int _choices = 0;                                          // they go through the first so many of the cast
  FIELDS(_cast, _stage, _places, _previousButton, _nextButton, _choices)
};
