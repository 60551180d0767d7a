using Pallmere.Engine.CameraRig;
using Pallmere.Shared.Selection;

namespace Pallmere.Content.World;

/// <summary>The objects of the game camera: the eye, its target, and the two stock cameras that follow it.</summary>
internal sealed class CameraObjects
{
    // Near the ground the look is flat and sees the lake; from above it is steep and sees the plan.
    private static readonly KeyCurve Pitch = KeyCurve.Smooth((9, 17), (20, 20), (38, 23), (58, 36), (80, 46));

    private readonly SceneObject _parent;
    private readonly Transform _target;
    private readonly Camera _eye;
    private readonly CameraBrain _brain;
    private readonly VirtualCamera _buildMode;
    private readonly VirtualCamera _moveMode;

    public CameraObjects(SceneObject parent, Vector2 firstLook)
    {
        _parent = parent;
        _target = new SceneObject("Camera target", parent).Transform;
        var place = HomeLand.ToWorld(firstLook);
        _target.Position = new Vector3(place.X, 0, place.Y);
        _buildMode = AddVirtualCamera("Build mode camera");
        _moveMode = AddVirtualCamera("Move mode camera");
        _moveMode.SceneObject.ActiveSelf = false;
        _eye = new SceneObject("Game camera", parent) { Tag = Camera.MainTag }.Add(new Camera { FieldOfView = 34, Near = 0.5f, Far = 900 });
        _brain = _eye.SceneObject.Add(new CameraBrain { Camera = _eye });
    }

    public GameCamera Connect()
    {
        var highlight = new SceneObject("Building highlight camera", _eye.SceneObject).Add(new Camera
        {
            ClearMode = ClearMode.Depth, CullingMask = Layers.MaskOf(WorldLayers.BuildingHighlight), Order = 1,
            FieldOfView = _eye.FieldOfView, Near = _eye.Near, Far = _eye.Far,
        });
        var camera = _parent.Add(new GameCamera
        {
            BuildModeCamera = _buildMode,
            BuildModeCursorTransform = _target,
            BuildingHighlightCamera = highlight,
            Camera = _eye,
            CameraBrain = _brain,
            MaxDistanceMobile = 72,
            MinDistanceMobile = 10,
            MoveModeCamera = _moveMode,
        });
        camera.AllowToneMapping = true;
        _eye.SceneObject.Add(new ShadowDistanceAdjuster { GameCamera = camera, ShadowDistanceOffset = 12, ShadowDistanceFallback = 90 });
        return camera;
    }

    public void ShowSelection() => _eye.SceneObject.Add(new SelectionHighlightView
    {
        CubeMesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build(),
        SelectedMaterial = Materials.Selected,
        DimmedMaterial = Materials.Dimmed,
    });

    private VirtualCamera AddVirtualCamera(string name)
    {
        var eye = new SceneObject(name, _parent);
        eye.Transform.LocalRotation = Rotation.Euler(0, HomeLand.Heading, 0);
        eye.Add<CameraShake>().Enabled = false;
        return eye.Add(new VirtualCamera { Follow = _target, Body = new FramingBody { Distance = 38, PitchOverDistance = Pitch } });
    }
}
