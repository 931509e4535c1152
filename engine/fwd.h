/*
 * Declares engine types without their bodies, so that headers can name them in pointers,
 * references and function signatures without including the definitions. Making an object, reading
 * a member, deriving from a class or deleting one needs the full definition.
 */
#pragma once
// Every name of the engine layer.
#include <string>

namespace engine {

// Objects
class Object;
// Base classes are unknown here: a TextAsset* turns into an Asset* only where TextAsset's
// definition is included.
class Asset;
class SceneObject;
class Component;
class Transform;
class RectTransform;
class Scene;
struct ClassInfo;
struct EnumInfo;
struct RecordInfo;
struct TypeInfo;
// Template parameters have to match the definition. A default argument may be given in only one of
// the declarations that a file sees.
template <class T>
class Ref;
template <class T>
class Rec;
// Resources has a function template of the same name, so code in that namespace has to write
// engine::Load<T> for this class.
template <class T>
class Load;
template <class K, class V>
class OrderedMap;

// Streams and routines
template <class T>
class Rx;
// Takes any number of types, so Subject<> can be named too.
template <class... T>
class Subject;
template <class T>
class BehaviourSubject;
template <class T>
class ResultSubject;
class Subscription;
class Subscriptions;
class SubscriptionSlot;
class Routine;
class Run;
template <class T>
class ObjectPool;

// Values
struct Vec2;
// Enough to declare a function that takes or returns one by value; calling it, or having one as a
// member, needs the size and so the definition.
struct Vec3;
struct Vec4;
struct Quat;
struct Mat4;
struct Color;
struct Rect;
struct Ray;
struct Bounds;
class Curve;
class Gradient;
class DateTime;
class TimeSpan;

// User interface
class Canvas;
class CanvasScaler;
class CanvasGroup;
class Raycaster;
class Graphic;
class Image;
class TextureImage;
class Mask;
class UiMesh;
class MaterialModifier;
class RowLayout;
class ColumnLayout;
class GridLayout;
class LayoutElement;
class TextGraphic;
class Label;
class RichText;
class NovelText;
class Outline;
struct PointerEvent;
class PointerTarget;
class DragTarget;
class Button;
class Slider;
class Scrollbar;
class ScrollView;
class InputField;
class EventSystem;
class ListView;
class ListCell;
struct ListSource;
class PageView;
struct PageResult;

// Animation
class Clip;
class ClipPlayer;
struct ClipState;
class Animator;
class Timeline;
class Track;
struct TimelineClip;
class ClipAsset;
class ClipBehaviour;
class Director;
struct FrameInfo;
template <class T>
class ExposedRef;
class ControlTrack;
class ActivationTrack;
class AnimationTrack;
class CameraShotTrack;
class StateMachine;
class State;
class Link;
class StateBehaviour;
class Parameters;

// Drawing
class Texture;
class RenderTexture;
class Sprite;
class Material;
class Shader;
class PropertyBlock;
class Font;
class Mesh;
class Renderer;
class MeshRenderer;
class SkinnedRenderer;
class WorldSprite;
class Trail;
class Camera;
class Light;
class CameraBrain;
class VirtualCamera;
class NoiseStage;
class NoiseProfile;
struct CameraState;
class PostVolume;
class PostProfile;
class ColorGrading;
class Grain;
class Vignette;
class Glow;
class LightBeam;
class Particles;
class Collider;
class Body;
struct Hit;
class LookAtSolver;
class Skeleton2D;
class SkeletonGraphic2D;
class SkeletonData;
class Skin2D;
class TrackEntry;
class BoneFollower2D;

// Sound and video
class CueSheet;
struct CueInfo;
class SoundSource;
class Playback;
class AudioSource;
class Wave;
class VideoPlayer;

// Data and services
class TextAsset;
// A std::unique_ptr to such a class can be declared, but the place that destroys it needs the full
// class.
class WebRequest;
class JsonValue;
class AssetKit;
class AssetLoader;
class Bundle;

}  // namespace engine
