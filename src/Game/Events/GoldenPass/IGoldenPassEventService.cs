namespace Pallmere.Game.Events;

/// <summary>Runs the golden pass.</summary>
public interface IGoldenPassEventService : IBaseService
{
    bool ShouldOpenEndGoldenPassEventPopup();

    bool ShouldOpenStartGoldenPassEventPopup();

    bool ShouldOpenGoldenPassMilestonePopup();
}
