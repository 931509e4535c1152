/*
 * Declares the puppet model's classes without their definitions, so that headers can hold a Ref or
 * pointer to them and need not include one another. Code that calls a method, derives from a class
 * or holds one by value still needs its full header. The using declarations at the end bring the
 * Core3d names into the global namespace, where they must not clash with other names.
 */
#pragma once
#include "engine/object/Ref.h"
// The classes of this folder and its rooms; see game/framework/fwd.h.

class SwingDynamicBone;
// Both swing bones live in the global namespace, and code inside Core3d still finds them without a
// prefix.
class SwingStaticBone;

namespace Corvane::Core3d {

using engine::Ref;

class AccessorySet;
class AttachmentSet;
class AwabiPuppet;
class BlendShapeChanger;
class BlendShapeChangerBase;
class BodyMotionController;
class BurstFaceSet;
class BurstHairSet;
class BurstPuppet;
class CollisionController;
class CostumeMeshSet;
class ExHeadPartsSet;
class FaceSet;
class FacialExpressionsController;
class FacialHairSet;
class FacialPuppet;
class FacialSet;
class FootShadowBase;
class HairSet;
class HumanoidPuppetBase;
class IHumanoidPuppet;
class IOneSkinPuppet;
class IPuppet;
// A base class has to be complete, so FaceSet.h and HairSet.h include IPuppetGroup.h rather than
// rely on this line.
class IPuppetGroup;
class LookAtController;
class MaterialHangar;
class MotionController;
class OmnisPuppet;
class OneSkinMeshSet;
class OutlineChanger;
class PropSet;
class PuppetBase;
class PuppetMetamorphosis;
class SimpleFaceSet;
class SimpleHairSet;
class SimpleMotionController;
class SimplePuppet;
// FacialMakeUp.h keeps only a Ref to it, while FacialSet.cpp calls its methods and so includes its
// header.
class TearsElement;
class UniquePuppet;
class WeaponElement;
struct ColliderHolder;
// PaintedFaceSet has a method of the same name, which hides the type there; hence the spelling
// Core3d::MaterialSource.
struct MaterialSource;

}  // namespace Corvane::Core3d

using Corvane::Core3d::AccessorySet;
using Corvane::Core3d::AttachmentSet;
using Corvane::Core3d::AwabiPuppet;
using Corvane::Core3d::BlendShapeChanger;
using Corvane::Core3d::BlendShapeChangerBase;
using Corvane::Core3d::BodyMotionController;
using Corvane::Core3d::BurstFaceSet;
using Corvane::Core3d::BurstHairSet;
using Corvane::Core3d::BurstPuppet;
using Corvane::Core3d::ColliderHolder;
using Corvane::Core3d::CollisionController;
using Corvane::Core3d::CostumeMeshSet;
using Corvane::Core3d::ExHeadPartsSet;
using Corvane::Core3d::FaceSet;
using Corvane::Core3d::FacialExpressionsController;
using Corvane::Core3d::FacialHairSet;
using Corvane::Core3d::FacialPuppet;
using Corvane::Core3d::FacialSet;
using Corvane::Core3d::FootShadowBase;
using Corvane::Core3d::HairSet;
using Corvane::Core3d::HumanoidPuppetBase;
using Corvane::Core3d::IHumanoidPuppet;
using Corvane::Core3d::IOneSkinPuppet;
using Corvane::Core3d::IPuppet;
using Corvane::Core3d::IPuppetGroup;
using Corvane::Core3d::LookAtController;
using Corvane::Core3d::MaterialHangar;
using Corvane::Core3d::MaterialSource;
using Corvane::Core3d::MotionController;
using Corvane::Core3d::OmnisPuppet;
using Corvane::Core3d::OneSkinMeshSet;
using Corvane::Core3d::OutlineChanger;
using Corvane::Core3d::PropSet;
using Corvane::Core3d::PuppetBase;
using Corvane::Core3d::PuppetMetamorphosis;
using Corvane::Core3d::SimpleFaceSet;
using Corvane::Core3d::SimpleHairSet;
using Corvane::Core3d::SimpleMotionController;
using Corvane::Core3d::SimplePuppet;
using Corvane::Core3d::TearsElement;
using Corvane::Core3d::UniquePuppet;
using Corvane::Core3d::WeaponElement;
