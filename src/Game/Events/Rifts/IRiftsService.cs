namespace Pallmere.Game.Events;

/// <summary>Keeps the game in step with the rifts: their seasons, the way into and out of one, and their daily quest.</summary>
public interface IRiftsService : IBaseService
{
    /// <summary>From an accepted wish to enter until the stage is there, or has failed.</summary>
    bool IsGeneratingRift { get; }

    bool IsRiftsFeatureFlagEnabled();

    bool IsRiftsFeatureUnlocked();

    bool ShouldOpenEndRiftSeasonPopup();

    /// <summary>Of the slot that was entered last; none when there is no such slot.</summary>
    Key GetNextRiftTheme();
}
