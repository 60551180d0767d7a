namespace Pallmere.Game.Events;

/// <summary>Controls the rifts on the client: their seasons, entering and leaving them, and their daily quest.</summary>
public interface IRiftsService : IBaseService
{
    /// <summary>Whether a rift that the player wants to enter is being generated.</summary>
    bool IsGeneratingRift { get; }

    bool IsRiftsFeatureFlagEnabled();

    bool IsRiftsFeatureUnlocked();

    bool ShouldOpenEndRiftSeasonPopup();

    /// <summary>Returns the theme of the rift that was entered last, or None if there is no such slot.</summary>
    Key GetNextRiftTheme();
}
