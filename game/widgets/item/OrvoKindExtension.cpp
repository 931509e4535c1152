/*
 * Reduces skill kinds to an icon index: front and back share one, as do buff, debuff and cure, and
 * unlisted kinds fall to 0.
 */
#include "game/widgets/item/OrvoKindExtension.h"

int OrvoKindExtension::GetSkillKindIndex(CorvaneServer::OrvoSkillKind kind) {
  using enum CorvaneServer::OrvoSkillKind;
  switch (kind) {
    case FrontMagic:
    case BackMagic:
      return 1;
    case FrontSupportBuff:
    case FrontSupportDebuff:
    case FrontSupportCure:
    case BackSupportBuff:
    case BackSupportDebuff:
    case BackSupportCure:
      return 2;
    default:
      return 0;
  }
}
