namespace Pallmere.Content.World;

/// <summary>
/// Creates the objects of the game camera: the camera itself, its target, and the two standard cameras that follow the target.
/// </summary>
internal static class CameraObjects
{
    // The pitch for each distance. Near the ground the camera looks nearly level and sees the lake; from above it looks down and sees the
    // fields behind the workshops. Even the nearest position is above the trees.
    private static readonly KeyCurve Pitch = KeyCurve.Smooth((17, 23), (26, 25), (38, 31), (58, 40), (80, 48));

    public static GameCamera Build(SceneObject parent)
    {
        var target = new SceneObject("Camera target", parent).Transform;
        var eye = new SceneObject("Game camera", parent) { Tag = Camera.MainTag }.Add(
            new Camera { FieldOfView = 34, Near = 0.5f, Far = 900 });
        var camera = parent.Add(new GameCamera
        {
            BuildModeCamera = AddVirtualCamera("Build mode camera", parent, target),
            BuildModeCursorTransform = target,
            BloomEffect = eye.SceneObject.Add(new BloomEffectComponent { GameCamera = eye }),
            CausticsEffect = AddCaustics(eye),
            OpaquePassCapture = eye.SceneObject.Add(new OpaquePassCaptureComponent { GameCamera = eye }),
            BuildingHighlightCamera = AddHighlightCamera(eye),
            Camera = eye,
            CameraBrain = eye.SceneObject.Add(new CameraBrain { Camera = eye }),
            MaxDistanceMobile = 72,
            MinDistanceMobile = 17,
            MoveModeCamera = AddVirtualCamera("Move mode camera", parent, target),
        });
        camera.MoveModeCamera.SceneObject.ActiveSelf = false;
        target.SceneObject.Add(new WeatherAttachmentSlot { SlotKey = Flurries.AroundTheView });
        parent.Add(new CameraKeys { GameCamera = camera });
        parent.Add(new HorizonBend { GameCamera = camera, Strength = 0.0016f });
        eye.SceneObject.Add(new EdgeSmoothingComponent { GameCamera = eye });
        eye.SceneObject.Add(new ShadowDistanceAdjuster { GameCamera = camera, ShadowDistanceOffset = 12, ShadowDistanceFallback = 90 });
        eye.SceneObject.Add(new SelectionHighlightView
        {
            CubeMesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build(),
            SelectedMaterial = Materials.Selected,
            DimmedMaterial = Materials.Dimmed,
        });
        return camera;
    }

    private static CausticsEffectComponent AddCaustics(Camera eye)
    {
        var caustics = eye.SceneObject.Add(new CausticsEffectComponent { GameCamera = eye, TextureResolution = 512 });
        // Tests create the world without a window.
        caustics.CausticsTexture = Gpu.IsOpen ? caustics.Own(LightNet.NewTexture()) : null;
        return caustics;
    }

    private static Camera AddHighlightCamera(Camera eye) => new SceneObject("Building highlight camera", eye.SceneObject).Add(new Camera
    {
        ClearMode = ClearMode.Depth, CullingMask = Layers.MaskOf(WorldLayers.BuildingHighlight), Order = 1,
        FieldOfView = eye.FieldOfView, Near = eye.Near, Far = eye.Far,
    });

    private static VirtualCamera AddVirtualCamera(string name, SceneObject parent, Transform target)
    {
        var eye = new SceneObject(name, parent);
        eye.Transform.LocalRotation = Rotation.Euler(0, HomeLand.Heading, 0);
        eye.Add<CameraShake>().Enabled = false;
        return eye.Add(new VirtualCamera { Follow = target, Body = new FramingBody { Distance = 38, PitchOverDistance = Pitch } });
    }
}
