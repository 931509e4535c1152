#pragma once
#include "game/puppet/model/parts/PuppetPart.h"

namespace Corvane::Core3d {

// A part of a costume that sits on an anchor of the hair: a hat, a ribbon, glasses.
class AccessorySet : public PuppetPart {
public:
  using AccessoryKind = PartKind;
  FIELDS_ON(PuppetPart)
};

}  // namespace Corvane::Core3d
