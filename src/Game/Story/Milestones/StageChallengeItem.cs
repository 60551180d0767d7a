/*
 * Supplies a challenge's state, texts and reward to the shared row logic. The counts come from
 * Data, while the claimed state and the reward are looked up by the challenge key each time.
 */
namespace Pallmere.Game.Story;

public sealed class StageChallengeItem : BaseProgressionItem<StageChallengeInfo>
{
    private ZoneIntData Reward => InfoService.Stage.StageChallenge.GetChallengeReward(Data.ChallengeKey);

    protected override void OnEnabled()
    {
        RefreshOn<WorldObjectRemovedEvent>();
        RefreshOn<ZoneStageChallengeRewardClaimedEvent>();
    }

    protected override bool IsItemClaimed() => InfoService.Stage.StageChallenge.IsChallengeClaimed(Data.ChallengeKey);

    protected override (int Current, int Total) GetRewardProgress() => (Data.CollectedItemCount, Data.TotalItemCount);

    protected override void UpdateProgress()
    {
        // The base method sets the bar and buttons; only the challenge's own icon, title and
        // reward are added here.
        base.UpdateProgress();
        Icon.ZoneType = Data.ChallengeKey;
        Title.Text = UiLoca.NameOf(Data.ChallengeKey);
        RewardIcon.ZoneType = Reward.ZoneType;
        RewardAmount.Text = $"{Reward.Value}";
    }

    /// <summary>
    /// Doesn't redraw the row itself; that happens when the claimed event arrives.
    /// </summary>
    protected override void OnClaim()
    {
        MessageHub.Publish(new ZoneStageChallengeClaimChallengeRewardAction { ChallengeKey = Data.ChallengeKey });
        FlyingResourceUtilities.Spawn([Reward], RewardClaimButton.Rectangle, MessageHub);
    }

    protected override bool ShowGuidance() => GuidanceService.GuideMeToStageChallenge(Data.ChallengeKey);
}
