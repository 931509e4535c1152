#pragma once
#include "engine/reflect/Fields.h"

// A page of a guide.
class ClientGuideMaster {
public:
  const std::string& SpeakerName() const { return _speakerName; }
  const std::string& Message() const { return _message; }
  const std::string& FaceAssetName() const { return _faceAssetName; }
  const std::string& FaceSkinName() const { return _faceSkinName; }
  const std::string& ImageAssetName() const { return _imageAssetName; }
  // Units below the message, where the place has what the guide explains. 0: as everywhere.
  int MessageBottom() const { return _messageBottom; }
  // The speaker stands at the right end of the message, where the left has what the guide explains.
  bool IsSpeakerRight() const { return _speakerRight; }

private:
  std::string _speakerName;
  std::string _message;
  std::string _faceAssetName;
  std::string _faceSkinName;
  std::string _imageAssetName;
  int _messageBottom = 0;
  bool _speakerRight = false;
  FIELDS(_speakerName, _message, _faceAssetName, _faceSkinName, _imageAssetName, _messageBottom, _speakerRight)
};
