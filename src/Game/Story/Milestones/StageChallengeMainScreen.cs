namespace Pallmere.Game.Story;

/// <summary>The challenges of the stage, those to be claimed first, and the reward for all of them.</summary>
public sealed class StageChallengeMainScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label Title = null!;
    [UiRef] public UiPooledItemsHandler Rows = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public RewardRowView FinalRewards = null!;
    [UiRef] public Button RewardClaimButton = null!;
    [UiRef] public SceneObject ClaimedTick = null!;
    [UiRef] public TooltipSource StageChallengeCompletionBadgeTooltip = null!;

    private IZoneStageChallengeInfo Challenges => InfoService.Stage.StageChallenge;

    public override void SetInitialData(IUiData? data)
    {
        var stages = InfoService.Player.Stage;
        var (stage, name) = (stages.CurrentStage, Translate(stages.GetStageName(stages.CurrentStage)));
        Title.Text = Translate("Challenges.screenHeadline", name);
        Rows.Show(Challenges.GetChallengesInfo().OrderBy(GetSortValue),
            (StageChallengeItem row, StageChallengeInfo challenge) => row.SetInitialData(challenge, (UiViewType)UiDefinition));
        FinalRewards.Show(Challenges.GetFinalReward());
        StageMedal.Show(StageChallengeCompletionBadgeTooltip, stages.GetStageType(stage) != ZoneStageType.TimedStage, stage, name);
        UpdateFinalRewardProgress();
    }

    protected override void OnLoaded() => RewardClaimButton.Clicked.Add(OnRewardClaim);

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<WorldObjectRemovedEvent>(_ => UpdateFinalRewardProgress(), this);
        MessageHub.Subscribe<ZoneStageChallengeRewardClaimedEvent>(_ => UpdateFinalRewardProgress(), this);
    }

    private static float GetSortValue(StageChallengeInfo challenge) => challenge switch
    {
        { IsClaimed: true } => 3,
        { IsClaimable: true } => 0,
        _ => 1 - (float)challenge.CollectedItemCount / challenge.TotalItemCount,
    };

    private void UpdateFinalRewardProgress()
    {
        var all = Challenges.GetChallengesInfo();
        var (done, isClaimed) = (Challenges.GetClaimableChallengeCount(all), Challenges.IsFinalRewardClaimed());
        RewardProgress.Show(done, all.Count);
        RewardClaimButton.Interactable = done >= all.Count;
        RewardClaimButton.SceneObject.ActiveSelf = !isClaimed;
        ClaimedTick.ActiveSelf = isClaimed;
    }

    private void OnRewardClaim()
    {
        MessageHub.Publish(new ZoneStageChallengeClaimFinalRewardAction());
        UpdateFinalRewardProgress();
        FlyingResourceUtilities.Spawn(Challenges.GetFinalReward(), RewardClaimButton.Rectangle, MessageHub);
    }
}
