namespace Pallmere.Game.Diagnostics;

/// <summary>Owns the graphics quality, and measures the frame rate.</summary>
public interface IPerformanceTuningService : IBaseService
{
    /// <summary>After a level has been applied. Stopping the service drops all listeners.</summary>
    event Action? OnPerformanceLevelChanged;

    /// <summary>The richest first.</summary>
    IReadOnlyList<PerformanceTuningLevel> PlatformLevels { get; }

    float GeneratedTextureScale { get; }

    float MicroVegetationShare { get; }

    /// <summary>Setting it rebuilds all fog.</summary>
    bool IsStageFogUseGpuInstancingEnabled { get; set; }

    bool IsMicroVegetationEnabled();

    bool IsMicroVegetationShadowEnabled();

    FpsStatisticSampledEvent GetLastSampledFpsEvent();

    /// <summary>An index into <see cref="PlatformLevels"/>.</summary>
    int GetPerformanceLevel();

    /// <summary>Takes effect at once, and is remembered.</summary>
    void SetPerformanceLevel(int level, bool keepGeneratedTextures);

    /// <summary>Does nothing while no stage is loaded.</summary>
    void ApplyCurrentPerformanceLevel();

    void UpdateTargetFrameRate(bool inMergeBoard);

    void RegisterGameCameraOccluder(GameCameraOccluder occluder);

    void UnregisterGameCameraOccluder(GameCameraOccluder occluder);

    bool IsWebGlMaximized();

    void ToggleWebGlMaximized();
}

/// <summary>The first three count the last minute's seconds; the average covers all the time since sampling began.</summary>
/// <param name="PerformanceLevel">Seconds spent at each level.</param>
public readonly record struct FpsStatisticSampledEvent(
    int LowFpsMode, int MidFpsMode, int HighFpsMode, int MinFps, int MaxFps, int AverageFps, int[] PerformanceLevel) : IMessage
{
    public override string ToString() => $"FpsMode [{LowFpsMode},{MidFpsMode},{HighFpsMode}] Min: {MinFps} Max: {MaxFps} Avg: {AverageFps}";
}
