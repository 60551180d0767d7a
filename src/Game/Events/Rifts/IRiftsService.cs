namespace Pallmere.Game.Events;

/// <summary>Runs the rifts' seasons.</summary>
public interface IRiftsService : IBaseService
{
    bool ShouldOpenEndRiftSeasonPopup();
}
