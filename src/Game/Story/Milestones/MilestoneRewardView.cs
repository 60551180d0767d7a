/*
 * Draws one gift and handles its claim. The bar calls Setup first, which supplies the event and
 * the milestone that the other methods use, then Place, then Refresh each time the shown progress
 * changes. A claim updates the gift at once, then publishes the action and starts the reward
 * effects.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows a gift on the bar of a <see cref="MilestoneRewardsView"/>.</summary>
public sealed class MilestoneRewardView : Component
{
    public Key DefaultGiftAssetIcon;
    public string MilestoneTooltipDescription = "";

    [Install] public MessageHub MessageHub = null!;
    [Install] public IPallmereTooltipService TooltipService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public ZoneTypeImage ZoneIcon = null!;
    [UiRef] public TooltipSource TooltipSource = null!;
    [UiRef] public Label Requirement = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public SceneObject DoneTick = null!;

    /// <summary>
    /// Invalid until Setup runs, and OnClaim does nothing while it is.
    /// </summary>
    private EntityId _eventId = EntityId.Invalid;

    public ZoneMilestoneEntryConfig Config { get; private set; }

    public void Setup(EntityId systemId, ZoneMilestoneEntryConfig config)
    {
        _eventId = systemId;
        Config = config;
    }

    /// <param name="share">The position as a share of the bar's length.</param>
    public void Place(float share)
    {
        var place = (Rectangle)Transform;
        // Both anchors get the same X, so the gift sits at one point of the bar and isn't
        // stretched with it: a share of 0.25 puts it a quarter of the way along.
        place.AnchorMin = place.AnchorMax = place.AnchorMin with { X = share };
    }

    public void Refresh(bool claimed, uint progress)
    {
        // MilestoneRewardsView replaces this text for the active gift, so it must write its own
        // after calling Refresh.
        Requirement.Text = $"{Config.ProgressRequirement}";
        ZoneIcon.ZoneType = Config.Icon == Key.None ? DefaultGiftAssetIcon : Config.Icon;
        // Null and empty rewards both fail this pattern, and the tooltip isn't set up for them.
        if (Config.Rewards is [var first, ..] rewards)
        {
            TooltipSource.ZoneTypeSource = first.ZoneType;
            TooltipService.SetupTooltipMilestone(rewards, TooltipSource,
                new MilestoneTooltipViewData(
                    (int)progress, Config.ProgressRequirement, rewards, Loca.GetText(MilestoneTooltipDescription)));
        }

        DisplayViewState(claimed, isClaimable: !claimed && progress >= Config.ProgressRequirement);
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(OnClaim);

    private void DisplayViewState(bool isClaimed, bool isClaimable)
    {
        DoneTick.ActiveSelf = isClaimed;
        ClaimButton.SceneObject.ActiveSelf = isClaimable;
    }

    private void OnClaim()
    {
        if (_eventId.IsInvalid || Config.EntityId.IsInvalid)
            return;
        // The button disappears before the action is published, without waiting for the next
        // Refresh.
        DisplayViewState(isClaimed: true, isClaimable: false);
        MessageHub.Publish(new ZoneClaimMilestoneRewardAction { SystemId = _eventId, MilestoneId = Config.EntityId });
        FlyingResourceUtilities.Spawn(Config.Rewards ?? [], (Rectangle)Transform, MessageHub);
        MessageHub.ShowPrizes(InfoService, Config.Rewards ?? []);
    }
}
