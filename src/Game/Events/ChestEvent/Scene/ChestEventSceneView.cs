/*
 * Shows the event's scene and moves the figure, the chests and the camera in it.
 * ShowChestEventScene saves the game camera's settings and takes over the light and weather;
 * HideChestEventScene gives them back. In between, PositionChests sets out three chests,
 * MoveToChest and MoveCameraToStep start tweens towards the chosen one, and StopAnimation ends the
 * walk. Positions come from EventPath, where progress counts steps from the start to the goal.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The scene of Firefly Night, far away from the farm. The event's screen decides what happens in it. While the scene is visible, it
/// controls the camera, the sun and the weather.
/// </summary>
public sealed class ChestEventSceneView : Component
{
    /// <summary>
    /// Leaves out None, so ChestOf finds a chest for each of these types.
    /// </summary>
    private static readonly ChestEventChestType[] ChestTypes =
        [ChestEventChestType.Bronze, ChestEventChestType.Silver, ChestEventChestType.Gold];

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;

    /// <summary>
    /// Saved by ShowChestEventScene and valid while the scene is visible.
    /// </summary>
    private uint _defaultCullingMask;
    private float _defaultFieldOfView;
    private Tween? _movementTween;
    private Tween? _cameraTween;

    public required Key Weather { get; init; }

    public required SunLightView Sun { get; init; }

    public required TerrainView Terrain { get; init; }

    public Vector3 TerrainOffset { get; init; } = new(1000, 0, 1000);

    /// <summary>Everything visible in the scene. It is switched off while the scene isn't shown.</summary>
    public required SceneObject Scenery { get; init; }

    /// <summary>The figure that walks along the path. It looks along its forward axis.</summary>
    public required Transform Figure { get; init; }

    public required PlayerVisualizationView PlayerView { get; init; }

    public required CharacterActivityMapping ActivityMapping { get; init; }

    public Ease PlayerMovementInterpolation { get; init; } = Eases.OutQuad;

    public required Key ChestInteractionActivity { get; init; }

    public Key ChestInteractionTool { get; init; }

    public required ChestEventPath EventPath { get; init; }

    public required SceneObject Camera { get; init; }

    public required uint CullingMask { get; init; }

    /// <summary>The distance from a marker to its chest, along the marker's own axes.</summary>
    public Vector3 ChestWorldOffset { get; init; } = new(1.5f, 0, 0);

    public required ChestEventChestView BronzeChest { get; init; }

    public required ChestEventChestView SilverChest { get; init; }

    public required ChestEventChestView GoldChest { get; init; }

    public bool IsVisible { get; private set; }

    public void ShowChestEventScene()
    {
        // A second call would save the event's own culling mask as the default, and hiding could
        // no longer restore the game's view.
        if (IsVisible)
            return;
        var camera = ReferenceService.GameCamera!.Camera;
        _defaultCullingMask = camera.CullingMask;
        _defaultFieldOfView = camera.FieldOfView;
        camera.CullingMask = CullingMask;
        IsVisible = Scenery.ActiveSelf = Camera.ActiveSelf = true;
        PlayerView.OpenView(InfoService.Player.Customization.Customization);
        UseLand(Terrain, Sun.Light);
        WeatherEffectsService.SetActiveWeatherCondition(Weather, blendDuration: 0);
    }

    public void HideChestEventScene()
    {
        if (!IsVisible)
            return;
        IsVisible = Scenery.ActiveSelf = Camera.ActiveSelf = false;
        // While the game is closing, the weather service or the game camera may already be gone,
        // and then there is nothing to restore.
        if (!WeatherEffectsService.IsActive || ReferenceService.GameCamera is not { } world)
            return;
        world.Camera.CullingMask = _defaultCullingMask;
        world.Camera.FieldOfView = _defaultFieldOfView;
        UseLand(ReferenceService.Terrain, ReferenceService.Sun?.Light);
        // Published after the farm's terrain and sun are set again, so the restored weather
        // applies to them.
        MessageHub.Publish(new WeatherEffectsService.RestoreWeatherConditionEvent());
    }

    /// <summary>Places the chests: bronze one step ahead, silver two and gold three.</summary>
    public void PositionChests(int progress)
    {
        foreach (var type in ChestTypes)
        {
            // With progress 4, bronze stands at step 5, silver at step 6 and gold at step 7. On a
            // path of five steps, silver and gold would both stand at the goal, because any
            // progress beyond the last step leads there.
            ChestOf(type)!.Transform.Position = GetChestPosition(progress + (int)type, type);
            ChestOf(type)!.PlayIdleActivity();
        }
    }

    /// <summary>
    /// The offset is turned with the marker before it is added. An unturned marker at (10, 0, 5)
    /// puts the chest at (11.5, 0, 5) with the default offset, so the figure, which stops at the
    /// marker, stands in front of it.
    /// </summary>
    public Vector3 GetChestPosition(int progress, ChestEventChestType chestType)
    {
        var marker = EventPath.GetTargetTransform(progress, chestType);
        return marker.Position + Vector3.Transform(ChestWorldOffset, marker.Rotation);
    }

    /// <summary>
    /// With None, no chest is spared and all three disappear.
    /// </summary>
    public void PlayChestDisappearAnimationExceptFor(ChestEventChestType chestType)
    {
        foreach (var type in ChestTypes.Except([chestType]))
            ChestOf(type)!.PlayDisappearActivity();
    }

    /// <summary>
    /// Does nothing for None, which has no chest.
    /// </summary>
    public void PlayChestCollectAnimation(ChestEventChestType chestType) => ChestOf(chestType)?.PlayChosenActivity();

    public void SetPlayerPosition(int progress, ChestEventChestType chestType)
    {
        var marker = EventPath.GetTargetTransform(progress, chestType);
        Figure.Position = marker.Position;
        Figure.Rotation = Rotation.Look(marker.Right);
        // A camera tween still running would overwrite the position set below.
        _cameraTween?.Kill();
        Camera.Transform.Position = EventPath.GetCameraPosition(progress);
        PlayerView.SetMoveSpeed(0);
    }

    /// <summary>Moves the figure to a chest. It starts with its current direction and arrives looking along the path.</summary>
    public void MoveToChest(int progress, ChestEventChestType chestType, float duration)
    {
        var curve = ChestEventPath.CreateCurve(Figure.Position, Figure.Forward, EventPath.GetTargetTransform(progress, chestType));
        var distance = curve.Length();
        // The share of the curve covered at the last step. Step needs it to work out the speed.
        var walked = 0f;
        _movementTween = Tween.Value(0f, 1f, duration, Step).With(PlayerMovementInterpolation).For(this).Play();

        void Step(float share)
        {
            Figure.Position = curve.Point(share);
            Figure.Rotation = Rotation.Look(curve.Tangent(share));
            // Matches the running animation to the real speed. On a curve 6 units long, going from
            // share 0.50 to 0.52 in 0.02 s is 6 units per second, which is then divided by the
            // animation's own speed. A frame without elapsed time gives 0 instead of a division by
            // zero.
            PlayerView.SetMoveSpeed(Time.Delta > 0 ? (share - walked) * distance / Time.Delta / RunningState.AnimationRunningSpeed : 0);
            walked = share;
        }
    }

    public void MoveCameraToStep(int progress, float duration)
    {
        // Two tweens would both write the camera's position. The new one starts wherever the old
        // one left the camera, so the view doesn't jump.
        _cameraTween?.Kill();
        _cameraTween = Tween.Value(
            Camera.Transform.Position, EventPath.GetCameraPosition(progress), duration, place => Camera.Transform.Position = place)
            .For(this).Play();
    }

    public void OpenChest(int progress, ChestEventChestType chestType)
    {
        // The figure must not stand exactly on the chest, because a vector of length zero has no
        // direction.
        Figure.Rotation = Rotation.Look(Vector3.Normalize(GetChestPosition(progress, chestType) - Figure.Position));
        // The mapping must contain the activity, since First throws if nothing matches.
        Play(ActivityMapping.Mapping.First(pair => pair.Activity == ChestInteractionActivity).Index);
    }

    public void StopAnimation()
    {
        // Completing the tween puts the figure at the end of its path even if the walk is stopped
        // early. The speed is cleared afterwards, because the last step may set it again.
        _movementTween?.Kill(complete: true);
        _movementTween = null;
        PlayerView.SetMoveSpeed(0);
        Play(activity: 0);
    }

    protected override void OnCreated()
    {
        Transform.Position = TerrainOffset;
        Scenery.ActiveSelf = Camera.ActiveSelf = false;
    }

    /// <summary>
    /// Gives the camera, sun and weather back if the scene is destroyed while visible. After an
    /// ordinary hide it does nothing.
    /// </summary>
    protected override void OnDestroyed() => HideChestEventScene();

    private void Play(int activity)
    {
        PlayerView.TriggerActivity(activity);
        if (ChestInteractionTool != default)
            PlayerView.ActivateTool(ChestInteractionTool);
    }

    /// <summary>
    /// The weather service and the global lighting must refer to the same sun, so they are changed
    /// together. Both arguments may be null, as when the farm has no sun.
    /// </summary>
    private void UseLand(TerrainView? terrain, Light? sun)
    {
        WeatherEffectsService.SetTerrain(terrain);
        WeatherEffectsService.SetSun(sun);
        Lighting.Sun = sun;
    }

    private ChestEventChestView? ChestOf(ChestEventChestType type) => type switch
    {
        ChestEventChestType.Bronze => BronzeChest,
        ChestEventChestType.Silver => SilverChest,
        ChestEventChestType.Gold => GoldChest,
        _ => null,
    };
}
