namespace Pallmere.Game.Ui;

/// <summary>Replaces the texts of the type.</summary>
public record struct OverrideTextTooltipViewData(
    string HeadlineKey, string DescriptionKey, string? HeadlineParameter = null, object?[]? DescriptionParameter = null);

/// <summary>The data of a tooltip whose button leads to a goal of a quest.</summary>
public sealed record GoalTooltipViewData(string HeadlineKey, EntityId Quest, EntityId Goal);

/// <summary>The data of a tooltip whose button leads to another screen.</summary>
public sealed record ScreenTransitionTooltipUiData(
    string HeadlineLocaKey, string DescriptionLocaKey, object?[]? DescriptionLocaKeyArgs, UiViewType UiViewType, IUiData? ScreenSwitchUiData);

public record struct MilestoneTooltipViewData(
    int? ProgressQuestCount = null, int? RequiredQuestCount = null, List<ZoneIntData>? Rewards = null, string? Description = null,
    bool HideDescription = false, string? OverrideHeading = null);
