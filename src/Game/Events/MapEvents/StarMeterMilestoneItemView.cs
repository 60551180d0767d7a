/*
 * Shows one milestone of the star meter as waiting, done or not reached yet, and hands itself to
 * the callback when it is claimed. Refresh replaces the milestone and the callback together, so
 * that a pooled marker can serve another milestone.
 */
namespace Pallmere.Game.Events;

public sealed class StarMeterMilestoneItemView : Component
{
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef] public Button ClaimButton = null!;
    [UiRef] public TooltipSource TooltipSource = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject DoneTick = null!;
    [UiRef] public Label Requirement = null!;

    public Key DefaultGiftAssetIcon = Key.Gift;

    /// <summary>
    /// The click handler is added once and reads this field at each click, so Refresh can replace
    /// the callback without adding handlers. Before the first Refresh it is null, and a click does
    /// nothing.
    /// </summary>
    private Action<StarMeterMilestoneItemView>? _claim;

    public ZoneMilestoneEntryConfig ActiveMilestone { get; private set; }

    public void Refresh(ZoneMilestoneEntryConfig milestone, bool isWaiting, int stars, Action<StarMeterMilestoneItemView> claim)
    {
        ActiveMilestone = milestone;
        _claim = claim;
        Requirement.Text = $"{milestone.ProgressRequirement}";
        Icon.ZoneType = milestone.Icon == Key.None ? DefaultGiftAssetIcon : milestone.Icon;
        ClaimButton.SceneObject.ActiveSelf = isWaiting;
        // With 12 stars and a requirement of 10, a waiting milestone has the button and any other
        // has the tick. With 8 stars, one that isn't waiting has neither.
        DoneTick.ActiveSelf = !isWaiting && stars >= milestone.ProgressRequirement;
        if (milestone.Rewards is not [var first, ..])
            return;
        TooltipSource.ZoneTypeSource = first.ZoneType;
        TooltipService.SetupTooltipMilestone(milestone.Rewards, TooltipSource, new MilestoneTooltipViewData
        {
            ProgressQuestCount = stars,
            RequiredQuestCount = milestone.ProgressRequirement,
            Rewards = milestone.Rewards,
            Description = Loca.GetText("MapEvent.StarMeter.tooltip"),
        });
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(() => _claim?.Invoke(this));
}
