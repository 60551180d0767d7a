namespace Pallmere.Game.Ui;

/// <summary>Replaces the texts of the type.</summary>
public record struct OverrideTextTooltipViewData(
    string HeadlineKey, string DescriptionKey, string? HeadlineParameter = null, object?[]? DescriptionParameter = null);

/// <summary>Texts that are already in the player's language.</summary>
public sealed class TooltipPreLocalizedTextData
{
    public string HeadlineText { get; set; } = "";

    public string DescriptionText { get; set; } = "";
}

/// <summary>The data of a tooltip whose button leads to another screen.</summary>
public sealed record ScreenTransitionTooltipUiData(
    string HeadlineLocaKey, string DescriptionLocaKey, object?[]? DescriptionLocaKeyArgs, UiViewType UiViewType, IUiData? ScreenSwitchUiData);

public sealed class GenericHeaderTooltipViewData
{
    public string? HeadlineParameter { get; set; }

    public string? DescriptionParameter { get; set; }

    public string? HintLocaKey { get; set; }
}

public record struct MilestoneTooltipViewData(
    int? ProgressQuestCount = null, int? RequiredQuestCount = null, List<ZoneIntData>? Rewards = null, string? Description = null,
    bool HideDescription = false, string? OverrideHeading = null);
