/*
 * Works out whether the guide for home is still unread and whether a talk stands at its first
 * line.
 */
#include "game/home/HomeData.h"

#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/guide/GuideManager.h"

REGISTER(HomeData);

bool HomeData::HasPlayGuide() const { return !Common::Ui().Guide().IsReadGuide(Define::TransitionCode::Root::Home); }

bool HomeData::IsFirstSequence() const {
  // With three lines in all and two to come, 3 == 2 + 1 holds; a talk of one line leaves nothing
  // to come and gives false.
  return !Sequence.Value().empty() && SequenceCount == std::ssize(Sequence.Value()) + 1;
}
