namespace Pallmere.Game.Diagnostics;

/// <summary>Manages the graphics quality and measures the frame rate.</summary>
public interface IPerformanceTuningService : IBaseService
{
    /// <summary>Raised after a level has been applied. When the service stops, all listeners are removed.</summary>
    event Action? OnPerformanceLevelChanged;

    /// <summary>The levels of this platform, beginning with the highest quality.</summary>
    IReadOnlyList<PerformanceTuningLevel> PlatformLevels { get; }

    float GeneratedTextureScale { get; }

    float MicroVegetationShare { get; }

    /// <summary>Whether the fog is drawn with instancing. Changing this creates all fog again.</summary>
    bool IsStageFogUseGpuInstancingEnabled { get; set; }

    bool IsMicroVegetationEnabled();

    bool IsMicroVegetationShadowEnabled();

    FpsStatisticSampledEvent GetLastSampledFpsEvent();

    /// <summary>Returns the index of the current level in <see cref="PlatformLevels"/>.</summary>
    int GetPerformanceLevel();

    /// <summary>Applies a level at once, and stores it.</summary>
    void SetPerformanceLevel(int level, bool keepGeneratedTextures);

    /// <summary>Applies the current level again. It does nothing while no stage is loaded.</summary>
    void ApplyCurrentPerformanceLevel();

    void UpdateTargetFrameRate(bool inMergeBoard);

    void RegisterGameCameraOccluder(GameCameraOccluder occluder);

    void UnregisterGameCameraOccluder(GameCameraOccluder occluder);

    bool IsWebGlMaximized();

    void ToggleWebGlMaximized();
}

/// <summary>
/// Published every minute. The first three values count the seconds of the last minute, and the average covers the whole time since the
/// measurement began.
/// </summary>
/// <param name="PerformanceLevel">The number of seconds at each level.</param>
public readonly record struct FpsStatisticSampledEvent(
    int LowFpsMode, int MidFpsMode, int HighFpsMode, int MinFps, int MaxFps, int AverageFps, int[] PerformanceLevel) : IMessage
{
    public override string ToString() => $"FpsMode [{LowFpsMode},{MidFpsMode},{HighFpsMode}] Min: {MinFps} Max: {MaxFps} Avg: {AverageFps}";
}
