#pragma once
#include "game/gallery/GalleryPage.h"

class CameraTimelineController;

// The camera of a battle: the first on the page casts a spell on the last.
class GalleryCameraWork : public GalleryCommands {
public:
  void OnStart() override;

  // "dynamic" or "fixed".
  void Cast(const std::string& camera);
  // A kind of the noise set.
  void Shake(const std::string& noise);
  void CriticalLine();

private:
  engine::Routine PlaySpell(bool isDynamic);
  engine::Routine PlayShake(std::string noise);
  void ShowBystanders(bool isShown);

  engine::Ref<CameraTimelineController> _controller;
  engine::Ref<engine::SceneObject> _hitEffect;  // a template
  float _hitTime = 0;                           // seconds into the spell
  float _shakeTime = 0;
  std::string _spellText;
  engine::Run _spell, _shake;
  FIELDS_ON(GalleryCommands, _controller, _hitEffect, _hitTime, _shakeTime, _spellText, METHOD(Cast), METHOD(Shake),
            METHOD(CriticalLine))
};
