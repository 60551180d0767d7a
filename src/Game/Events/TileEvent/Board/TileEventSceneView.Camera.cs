/*
 * Lends the game's camera, light and weather to the board and gives them back. ShowTileEventScene
 * saves the camera's culling mask and position before replacing them, and HideTileEventScene
 * restores both. The camera is moved only while IsVisible is set, but _cameraAnchor is kept up to
 * date regardless, so the next showing knows where to look. Bounds are computed from the board's
 * size and the columns seen so far.
 */
namespace Pallmere.Game.Events;

// Uses the game's camera, sun and weather while the board is visible.
public sealed partial class TileEventSceneView
{
    private uint _defaultCullingMask;
    private Vector3 _previousCameraTargetPosition;
    /// <summary>
    /// Where the camera looks when the initialized board is shown. MoveCameraTo and
    /// FollowWithCamera set it, and hiding replaces it with the camera's last position.
    /// </summary>
    private Vector3 _cameraAnchor;

    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;

    /// <summary>How the camera follows the use of a tool.</summary>
    public enum CameraMovementMode
    {
        NoGuidedMovement = 0,
        MoveToTileInteraction = 1,
        MoveToTileInteractionOnlyX = 2,
        MoveToTileInteractionOnlyZ = 3,
    }

    public required Key Weather { get; init; }
    public required Light Sun { get; init; }
    public required TerrainView Terrain { get; init; }

    /// <summary>The layers that the world's camera draws while the board is visible.</summary>
    public required uint CullingMask { get; init; }

    public float MaxCameraZoomDistance { get; init; } = 60;
    public CameraMovementMode CameraMovement { get; init; } = CameraMovementMode.MoveToTileInteraction;
    public Vector3 CameraTargetOffset { get; init; }
    public float CameraMovementDurationSeconds { get; init; } = 0.5f;

    /// <summary>The space around the board. Top and bottom are along the world's x axis, left and right along its z axis.</summary>
    public (float Top, float Right, float Bottom, float Left) CameraBoundsPadding { get; init; }

    private GameCamera GameCamera => ReferenceService.GameCamera!;

    public void ShowTileEventScene()
    {
        _defaultCullingMask = GameCamera.Camera.CullingMask;
        _previousCameraTargetPosition = GameCamera.BuildModeCursor;
        GameCamera.Camera.CullingMask = CullingMask;
        GameCamera.LookSteeply(true);
        // Must be set before MoveCameraTo, which leaves the camera alone while the board is
        // hidden.
        IsVisible = true;
        // The chart only starts in the next frame. Until then the camera would show the farm without its ground.
        if (_isInitialized)
            MoveCameraTo(_cameraAnchor);
        else
            FadeToBlack(seconds: 0, activity: null);
        PlayerView.OpenView(InfoService.Player.Customization.Customization);
        SceneObject.ActiveSelf = true;
        Light(Terrain, Sun);
        WeatherEffectsService.SetActiveWeatherCondition(Weather, blendDuration: 0);
    }

    public void HideTileEventScene()
    {
        // Without a preceding show there are no saved values, and restoring would overwrite the
        // camera with defaults.
        if (!IsVisible)
            return;
        // Comes before the check of the camera, so the board is hidden even if nothing can be
        // restored.
        IsVisible = false;
        SceneObject.ActiveSelf = false;
        // The game may be shutting down.
        if (ReferenceService.GameCamera is not { } camera || !camera.IsAlive() || !WeatherEffectsService.IsActive)
            return;
        HideAllEnergyCostBubbles();
        ClearToolHighlightedTiles();
        FadeFromBlack();
        // Remembers where the player left the camera on the board, before the stage's bounds and
        // the earlier position replace it.
        _cameraAnchor = camera.BuildModeCursor;
        camera.Camera.CullingMask = _defaultCullingMask;
        camera.LookSteeply(false);
        camera.SetCameraBounds(InfoService.Player.Stage.CurrentStage);
        camera.ResetMaxCameraDistanceToDefault();
        camera.MoveCameraTarget(_previousCameraTargetPosition, 0, Eases.OutQuad);
        Light(ReferenceService.Terrain, ReferenceService.Sun?.Light);
        MessageHub.Publish(new WeatherEffectsService.RestoreWeatherConditionEvent());
    }

    /// <summary>Returns the area that the camera can show. It ends at the last column that the player has ever seen.</summary>
    public Bounds GetStageCameraBounds()
    {
        var corner = TileGridRoot.Position;
        var pad = CameraBoundsPadding;
        // With tiles of 2 by 2, a column value of 5 and a height of 4, the size is 10 along x and
        // 8 along z. With the corner at the origin and a padding of top 1, right 4, bottom 2 and
        // left 3, the area runs from (-2, 0, -4) to (11, 0, 11).
        var size = new Vector3(TileSize.X * _maxTileColumnVisible, 0, TileSize.Y * Board.GetStageDimensions().Height);
        return Bounds.FromMinMax(corner - new Vector3(pad.Bottom, 0, pad.Right), corner + size + new Vector3(pad.Top, 0, pad.Left));
    }

    private Vector2 GetScreenPosition(TileEventCellView cell) =>
        ScreenSpaceUtil.WorldToDeviceSpace(cell.Transform.Position, GameCamera.Camera);

    private void Light(TerrainView? terrain, Light? sun)
    {
        WeatherEffectsService.SetTerrain(terrain);
        WeatherEffectsService.SetSun(sun);
        Lighting.Sun = sun;
    }

    private void UpdateCameraBounds()
    {
        // While the board is hidden, the camera belongs to the stage and must keep its bounds.
        if (!IsVisible)
            return;
        GameCamera.SetCameraBounds(GetStageCameraBounds());
        GameCamera.OverwriteMaxCameraDistance(MaxCameraZoomDistance);
    }

    private void MoveCameraToPlayer() => MoveCameraTo(Player.CurrentPosition);

    private void MoveCameraTo(Vector3 place)
    {
        // Stored even while the board is hidden, so that the next showing starts from here.
        _cameraAnchor = place;
        UpdateCameraBounds();
        if (IsVisible)
            GameCamera.MoveCameraTarget(place, 0, Eases.OutQuad);
    }

    private void FollowWithCamera(Vector3 place)
    {
        var cursor = GameCamera.BuildModeCursor;
        var bounds = GetStageCameraBounds();
        // The bounds are flat, so clamping would spoil the height. It is therefore taken from the
        // cursor plus the offset.
        var target = Vector3.Clamp(place + CameraTargetOffset, bounds.Min, bounds.Max) with { Y = cursor.Y + CameraTargetOffset.Y };
        // With a target of x 10 and z 4 and the cursor at x 3 and z 7, OnlyX gives (10, 7) and
        // OnlyZ gives (3, 4). The axis that is kept comes from the cursor and isn't clamped here.
        _cameraAnchor = CameraMovement switch
        {
            CameraMovementMode.NoGuidedMovement or CameraMovementMode.MoveToTileInteraction => target,
            CameraMovementMode.MoveToTileInteractionOnlyX => target with { Z = cursor.Z },
            CameraMovementMode.MoveToTileInteractionOnlyZ => target with { X = cursor.X },
            _ => throw new ArgumentOutOfRangeException(nameof(place), CameraMovement, "Unknown way for the camera to follow a tool."),
        };
        // Without guided movement the anchor is still updated, but the camera stays where the
        // player has put it.
        if (CameraMovement != CameraMovementMode.NoGuidedMovement)
            GameCamera.MoveCameraTarget(_cameraAnchor, CameraMovementDurationSeconds, Eases.OutQuad);
    }
}
