namespace Pallmere.Game.Ui;

/// <summary>Chooses the tooltip screen and its data for items, buildings and other things.</summary>
public interface IPallmereTooltipService
{
    /// <summary>
    /// Sets up the tooltip of a reward. The caller must set the source's type first. This method only changes it for a fragment, whose
    /// building is shown instead.
    /// </summary>
    void SetupTooltipSourceForReward(Key reward, TooltipSource source);

    void SetupTooltipSourceForReward(IReadOnlyList<ZoneIntData> rewards, TooltipSource source);

    void SetupTooltipMilestone(IReadOnlyList<ZoneIntData> rewards, TooltipSource source, MilestoneTooltipViewData milestone);

    /// <summary>Sets up a tooltip that opens with a click and, if possible, has a button that leads to the item.</summary>
    void SetupTooltipGuidance(Key type, TooltipSource source);

    /// <param name="screenTransition">The screen to which the tooltip's button leads, or null for no button.</param>
    /// <param name="assignedNpc">The character that gives the boost, or null if there is none.</param>
    void SetupBoostTooltipSource(
        TooltipSource source, UiViewType? screenTransition, Key building, Key? assignedNpc,
        ZoneArchetype boostType,
        string boostEffectText);
}
