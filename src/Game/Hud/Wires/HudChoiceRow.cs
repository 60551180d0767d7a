namespace Pallmere.Game.Hud;

/// <summary>Something to show or do before the main HUD: either a view, possibly with data, or an action.</summary>
public sealed record HudChoiceRow(HudTurn Turn, Func<bool> IsDue, UiViewType? View, Func<IUiData?>? Data, Action? Action)
{
    /// <summary>Whether the view comes unasked. The other views follow from something that the player has just done.</summary>
    public bool IsAnnouncement => View != null && Turn is not (HudTurn.GoldenPassMilestone or HudTurn.CompletedCollection);

    /// <summary>Whether the view tells that something has ended, which the player has to know at once.</summary>
    public bool IsEnd => Turn is HudTurn.EventEnd or HudTurn.ForcedEventEnd;

    public bool AppliesOn(ZoneStageType stage) => stage == ZoneStageType.Buildable || Turn is <= HudTurn.ForcedEventEnd or HudTurn.Campaign;
}
