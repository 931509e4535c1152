#pragma once

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::Core3d {

class Dresser;
class LocalResources;

}  // namespace Corvane::Core3d

using Corvane::Core3d::Dresser;
using Corvane::Core3d::LocalResources;

class ClientFacialPuppet;
class FacialPuppetLocator;
class MotionFactory;
class PuppetManager;
class PuppetViewerManager;
