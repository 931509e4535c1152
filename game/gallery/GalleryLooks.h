#pragma once
#include "game/gallery/GalleryPage.h"

// Changes of costume and look.
class GalleryLooks : public GalleryCommands {
public:
  // The first on the page, behind white. "{xx}" is her number.
  void Metamorphose(const std::string& costume);
  // On and off in turn.
  void SwitchBurst();
  void SwitchOutline();
  void OnCreate() override;

private:
  std::string _doneText, _failedText, _notOwnedText;
  engine::Color _outlineColor;
  engine::Vec3 _outlineWidths;  // at the start, least and most
  float _outlineSpeed = 0;
  bool _isOutlined = false;
  FIELDS_ON(GalleryCommands, _doneText, _failedText, _notOwnedText, _outlineColor, _outlineWidths, _outlineSpeed,
            METHOD(Metamorphose), METHOD(SwitchBurst), METHOD(SwitchOutline))
};
