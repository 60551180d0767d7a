/*
 * Presents one threshold as a marker on a bar. SetInitialData stores the threshold's index and
 * rewards; the index and the current stage then identify the milestone in the status queries and
 * in the claim action. While the component is enabled, claim events from the hub refresh the tick
 * and the button. A click only publishes the action and starts the flying rewards, so the button
 * itself changes through UpdateStatus.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// Shows the reward for one threshold. The rules normally grant it when the threshold is reached; the button is only needed for one that
/// was skipped.
/// </summary>
public sealed class StageMilestoneRewardView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;

    [UiRef] public Label Points = null!;
    [UiRef] public ZoneTypeImage MilestoneIcon = null!;
    [UiRef] public TooltipSource MilestoneRewardTooltip = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public SceneObject ClaimedTick = null!;

    private int _index;
    private List<ZoneIntData> _rewards = [];

    private IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    private EntityId Stage => InfoService.Player.Stage.CurrentStage;

    public void SetInitialData(int index, StageMilestonePointRewardsConfig threshold, float normalizedPosition)
    {
        _index = index;
        _rewards = [.. threshold.Rewards];
        Points.Text = $"{threshold.Points}";
        var place = (Rectangle)Transform;
        // Both anchors get the same X, which pins the marker to one point of the bar, and both
        // take the Y of AnchorMin.
        place.AnchorMin = place.AnchorMax = place.AnchorMin with { X = normalizedPosition };
        // The threshold must have at least one reward, since the first supplies the icon and the
        // tooltip's type.
        var first = MilestoneIcon.ZoneType = MilestoneRewardTooltip.ZoneTypeSource = _rewards[0].ZoneType;
        MilestoneRewardTooltip.ToolTipAdditionalData = _rewards.Count == 1
            ? new MilestoneTooltipViewData(Rewards: _rewards, HideDescription: true, OverrideHeading: UiLoca.NameOf(first))
            : new MilestoneTooltipViewData(Rewards: _rewards);
        UpdateStatus();
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(OnClaim);

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<ZoneStageMilestoneRewardClaimedEvent>(_ => UpdateStatus(), this);
        MessageHub.Subscribe<ZoneStageMilestoneQuestClaimedEvent>(_ => UpdateStatus(), this);
    }

    protected override void OnDisabled() => MessageHub.UnsubscribeAll(this);

    private void UpdateStatus()
    {
        ClaimedTick.ActiveSelf = Milestones.IsMilestoneClaimed(Stage, _index);
        // Reads the tick that was just set, so the button is hidden whenever the tick is shown.
        ClaimButton.SceneObject.ActiveSelf = !ClaimedTick.ActiveSelf && Milestones.IsMilestoneClaimable(Stage, _index);
    }

    private void OnClaim()
    {
        MessageHub.Publish(new ZoneStageMilestoneClaimMilestoneAction { Index = _index, StageId = Stage });
        FlyingResourceUtilities.Spawn(_rewards, (Rectangle)Transform, MessageHub);
    }
}
