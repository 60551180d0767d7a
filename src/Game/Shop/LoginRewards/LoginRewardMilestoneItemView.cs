/*
 * Refresh stores a milestone and shows it as claimed, claimable or neither, and a click on the
 * claim button acts on the milestone stored last. The click shows the claimed state and the flying
 * rewards at once, without waiting for a reply to the published action.
 */
namespace Pallmere.Game.Shop;

public sealed class LoginRewardMilestoneItemView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;

    [UiRef] public Button ClaimButton = null!;
    [UiRef] public TooltipSource[] TooltipSources = [];
    [UiRef] public SceneObject DoneTick = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Label Requirement = null!;

    public string MilestoneTooltipDescription = "";

    private ZoneLoginRewardMilestoneEntryConfig _activeMilestone;

    public void Refresh(ZoneLoginRewardMilestoneEntryConfig config, bool claimed, int progress)
    {
        _activeMilestone = config;
        Requirement.Text = $"{config.ProgressRequirement}";
        // The pattern matches neither null nor an empty list, so there is a first reward, whose
        // type stands for the whole list in the tooltip sources.
        if (config.Rewards is [var first, ..])
        {
            var data = new MilestoneTooltipViewData(
                progress, config.ProgressRequirement, config.Rewards, Loca.GetText(MilestoneTooltipDescription));
            foreach (var source in TooltipSources)
            {
                source.ZoneTypeSource = first.ZoneType;
                PallmereTooltipService.SetupTooltipMilestone(config.Rewards, source, data);
            }
        }

        // Claimed takes precedence over the progress. With a requirement of 7, an unclaimed
        // milestone is Default at 6 and Claimable at 7.
        Show(claimed ? MilestoneViewState.Claimed
            : progress >= config.ProgressRequirement ? MilestoneViewState.Claimable
            : MilestoneViewState.Default);
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(OnClaim);

    private void Show(MilestoneViewState state)
    {
        ClaimButton.SceneObject.ActiveSelf = state == MilestoneViewState.Claimable;
        DoneTick.ActiveSelf = state == MilestoneViewState.Claimed;
        Animator.SetInteger("state", (int)state);
    }

    private void OnClaim()
    {
        // After the last claim the row starts again, and this item may then belong to another milestone.
        var milestone = _activeMilestone;
        if (milestone.EntityId.IsInvalid)
            return;
        Show(MilestoneViewState.Claimed);
        FlyingResourceUtilities.Spawn(milestone.Rewards ?? [], ClaimButton.Rectangle, MessageHub);
        // This comes last, because if handling the action refreshes the item immediately, a later
        // Show would overwrite the new state.
        MessageHub.Publish(new ZoneLoginRewardClaimMilestoneAction { Id = milestone.EntityId });
    }
}
