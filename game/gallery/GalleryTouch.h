/*
 * Holds a configured table from body parts to a text, an expression and a motion, together with
 * the handlers that wait for the puppets and look up each tap.
 */
#pragma once
#include "game/gallery/GalleryPage.h"
#include "game/puppet/model/body/CollisionController.h"

// Says where she was tapped, and lets her answer.
class GalleryTouch : public GalleryCommands {
public:
  struct Answer {
    ColliderHolder::BodyPartsKind Part{};
    std::string Text;
    std::string Expression;
    std::string Motion;
    FIELDS(Part, Text, Expression, Motion)
  };

  void OnCreate() override;

private:
  void Listen();
  void React(ClientFacialPuppet& client, const engine::Hit& hit);

  std::string _hintText;
  // Searched from the front, so the first entry for a part wins.
  std::vector<Answer> _answers;
  FIELDS_ON(GalleryCommands, _hintText, _answers)
};
