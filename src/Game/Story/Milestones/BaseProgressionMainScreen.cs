/*
 * Fills a screen with one row per goal and shows the progress towards the final reward, both from
 * data that subclasses supply. SetInitialData rebuilds the rows in sorted order and then draws the
 * final reward. Messages registered through RefreshOn redraw only the final reward, as the rows
 * have their own subscriptions. The order of the rows therefore stays as it was until
 * SetInitialData runs again.
 */
namespace Pallmere.Game.Story;

/// <summary>Lists the goals of the stage, beginning with those that can be claimed, and the reward for completing all of them.</summary>
public abstract class BaseProgressionMainScreen<TData, TPrefab> : GameUiView
    where TPrefab : BaseProgressionItem<TData>
{
    [Install] public IInfoService InfoService = null!;

    [UiRef(Optional = true)] public Label? Title;
    [UiRef] public ProgressionList List = null!;

    protected EntityId Stage => InfoService.Player.Stage.CurrentStage;

    protected string StageName => Translate(InfoService.Player.Stage.GetStageName(Stage));

    public override void SetInitialData(IUiData? data)
    {
        Title?.Text = Translate("Challenges.screenHeadline", StageName);
        // The rows are pooled, so those of an earlier call must go before new ones are spawned.
        List.Rows.DespawnAll();
        foreach (var entry in GetDataList().OrderBy(GetSortValue))
            AddNewItem(entry);
        List.Rows.Get<ScrollView>()!.NormalizedPosition = Vector2.UnitY;
        List.FinalRewards.Show(GetFinalReward());
        UpdateFinalRewardProgress(animated: false);
    }

    protected abstract IEnumerable<TData> GetDataList();

    protected abstract (bool IsClaimed, int Current, int Total) GetProgressOf(TData entry);

    protected abstract (bool IsClaimed, int Current, int Total) GetProgressInfo();

    protected abstract IReadOnlyList<ZoneIntData> GetFinalReward();

    protected abstract void ClaimFinalReward();

    /// <summary>Returns the screen that closes when a row leads the player to its goal.</summary>
    protected virtual UiViewType GetMainUiViewType() => (UiViewType)UiDefinition;

    protected override void OnLoaded() => List.RewardClaimButton.Clicked.Add(OnRewardClaim);

    /// <summary>Adds a row at the end of the list, whatever its progress is.</summary>
    protected void AddNewItem(TData entry) => List.Rows.Spawn<TPrefab>().SetInitialData(entry, GetMainUiViewType());

    protected void UpdateFinalRewardProgress(bool animated)
    {
        var (isClaimed, current, total) = GetProgressInfo();
        List.RewardProgress.ShowCount(current, total, animated);
        // The button is visible before the goal is reached, but can't be pressed until then. An
        // empty reward hides it.
        List.RewardClaimButton.SceneObject.ActiveSelf = !isClaimed && GetFinalReward().Count > 0;
        List.RewardClaimButton.Interactable = current >= total;
        List.ClaimedTick.ActiveSelf = isClaimed;
    }

    protected void RefreshOn<T>(bool animated = false)
        where T : IMessage => MessageHub.Subscribe<T>(_ => UpdateFinalRewardProgress(animated), this);

    /// <summary>
    /// Lower values come first: 5 of 5 gives 0, 4 of 5 gives 0.2, 0 of 5 gives 1, and a claimed
    /// goal gives 3. A total of zero counts as reached and never gets to the division. Equal values
    /// keep the order of GetDataList.
    /// </summary>
    private float GetSortValue(TData entry) => GetProgressOf(entry) switch
    {
        { IsClaimed: true } => 3,
        var (_, current, total) => current >= total ? 0 : 1 - (float)current / total,
    };

    private void OnRewardClaim()
    {
        ClaimFinalReward();
        UpdateFinalRewardProgress(animated: false);
        // The state is read again after the claim, so rewards fly only if the claim already shows
        // in it by now.
        if (GetProgressInfo().IsClaimed)
            FlyingResourceUtilities.Spawn(GetFinalReward(), List.RewardClaimButton.Rectangle, MessageHub);
    }
}
