namespace Pallmere.Game.Ui;

/// <summary>Chooses the tooltip screen and its data for the things of the game.</summary>
public interface IPallmereTooltipService
{
    /// <summary>The caller sets the source's type first: only a fragment changes it, to its building.</summary>
    void SetupTooltipSourceForReward(Key reward, TooltipSource source);

    void SetupTooltipSourceForReward(IReadOnlyList<ZoneIntData> rewards, TooltipSource source);

    void SetupTooltipMilestone(IReadOnlyList<ZoneIntData> rewards, TooltipSource source, MilestoneTooltipViewData milestone);

    /// <summary>A tooltip that opens on a click and offers the way to the thing, if there can be one.</summary>
    void SetupTooltipGuidance(Key type, TooltipSource source);

    /// <param name="screenTransition">The screen to which the tooltip's button leads; none for no button.</param>
    /// <param name="assignedNpc">None while nobody gives the boost.</param>
    void SetupBoostTooltipSource(
        TooltipSource source, UiViewType? screenTransition, Key building, Key? assignedNpc,
        ZoneArchetype boostType,
        string boostEffectText);
}
