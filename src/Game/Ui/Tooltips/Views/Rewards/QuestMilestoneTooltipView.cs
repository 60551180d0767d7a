namespace Pallmere.Game.Ui;

/// <summary>Shows several rewards, which can be the prize of a milestone.</summary>
public sealed class QuestMilestoneTooltipView : GameTooltipView
{
    [UiRef] public ImageWithNumber[] Rewards = [];
    [UiRef(Optional = true)] public Label? ProgressText;
    [UiRef(Optional = true)] public Label? Description;
    [UiRef(Optional = true)] public Label? Heading;

    /// <summary>The keys of the texts that are used when the data contain none.</summary>
    public string DefaultHeading = "";
    public string DefaultDescription = "";

    protected override void Fill()
    {
        var milestone = (MilestoneTooltipViewData)Extra!;
        ProgressText?.SceneObject.ActiveSelf = milestone is { ProgressQuestCount: not null, RequiredQuestCount: not null };
        ProgressText?.Text = $"{milestone.ProgressQuestCount}/{milestone.RequiredQuestCount}";
        Heading?.Text = string.IsNullOrEmpty(milestone.OverrideHeading) ? Loca.GetText(DefaultHeading) : milestone.OverrideHeading;
        Description?.SceneObject.ActiveSelf = !milestone.HideDescription;
        Description?.Text = string.IsNullOrEmpty(milestone.Description) ? Loca.GetText(DefaultDescription) : milestone.Description;
        ShowRewards(Rewards, milestone.Rewards ?? []);
    }
}
