namespace Pallmere.Game.Diagnostics;

/// <summary>Lowers the quality when frames get slow.</summary>
public interface IPerformanceTuningService : IBaseService
{
    void ApplyCurrentPerformanceLevel();

    bool IsWebGlMaximized();

    void ToggleWebGlMaximized();
}
