/*
 * Copies the template for each new behaviour, then puts the clip's own name and kind into it.
 */
#include "game/audio/CriClip.h"

REGISTER(CriClip);

std::shared_ptr<engine::ClipBehaviour> CriClip::CreateBehaviour(engine::Director&) {
  auto behaviour = std::make_shared<CriBehaviour>(Template);
  behaviour->FileName = FileName;
  behaviour->ResourceKind = ResourceKind;
  return behaviour;
}
