/*
 * Asks the animator for the length, using the full Animator type that Card.h does not include
 * itself.
 */
#include "engine/animation/Animator.h"
#include "game/core/define/Card.h"

float Define::Card::GetAnimationClipLength(const engine::Animator& animator) { return animator.FirstClipLength(); }
