namespace Pallmere.Game.Diagnostics;

public enum GameCameraActivationMode
{
    AlwaysEnabled = 0,
    AlwaysDisabled = 1,
    ByPerformanceLevel = 2,
}

/// <summary>Belongs to a screen that covers the world. While it is active, the world isn't drawn, and its last picture remains.</summary>
public sealed class GameCameraOccluder : Component
{
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;

    public GameCameraActivationMode EnableGameCamera { get; set; }

    public bool DisablesGameCamera(PerformanceTuningLevel level) => EnableGameCamera switch
    {
        GameCameraActivationMode.AlwaysEnabled => false,
        GameCameraActivationMode.AlwaysDisabled => true,
        GameCameraActivationMode.ByPerformanceLevel => !level.EnableGameCameraBehindUiScreens,
        _ => throw new ArgumentOutOfRangeException(nameof(level), EnableGameCamera, "Unknown mode of a game camera occluder."),
    };

    protected override void OnEnabled() => PerformanceTuningService.RegisterGameCameraOccluder(this);

    protected override void OnDisabled() => PerformanceTuningService.UnregisterGameCameraOccluder(this);
}
