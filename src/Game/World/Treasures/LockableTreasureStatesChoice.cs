/*
 * Runs the states of one lockable treasure, matched by its entity id. The first choice picks the
 * unlocked or locked node, and an open request moves locked to opening. From there, rewards lead
 * to unlocked and a failure leads back to locked. Each nested chart is given the outer success and
 * fail nodes for its own result.
 */
namespace Pallmere.Game.World;

/// <summary>Follows a locked treasure until it is open and shows its contents.</summary>
public sealed class LockableTreasureStatesChoice : BaseChoiceStateChart
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    public required BaseStateChart IsUnlockedStateChart { get; init; }

    public required BaseStateChart IsLockedStateChart { get; init; }

    public required BaseStateChart IsOpeningStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var unlocked = editor.State("unlockedState").NestWithResult(IsUnlockedStateChart, success, fail);
        var locked = editor.State("lockedState").NestWithResult(IsLockedStateChart, success, fail);
        var opening = editor.State("openingState").NestWithResult(IsOpeningStateChart, success, fail);
        Choose(init, "isUnlockedChoice", IsUnlocked, unlocked, locked);
        locked.Event<LockableTreasureOpenRequestedEvent>(IsMine).Target(opening);
        opening.Entry(RegisterAutoGuidance);
        opening.Exit(UnregisterAutoGuidance);
        // The condition does more than test the id: for this treasure it also publishes the reward
        // screen, so it must return false before any side effect for others.
        opening.Event<ZoneLockableTreasureRewardsEvent>(CheckAndShowRewards).Target(unlocked);
        opening.EventDelayed<LockableTreasureOpenFailedEvent>(failure => failure.WorldObjectId == EntityId).Target(locked);
    }

    private bool IsUnlocked() => InfoService.Stage.LockableTreasure.IsUnlocked(EntityId);

    private bool IsMine(LockableTreasureOpenRequestedEvent request) => request.WorldObjectId == EntityId;

    private void RegisterAutoGuidance() => DeepLinkGuidanceService.RegisterAutoGuidanceExclusion(EntityId);

    private void UnregisterAutoGuidance()
    {
        // Leaving the opening state while the service is inactive skips the call.
        if (DeepLinkGuidanceService.IsActive)
            DeepLinkGuidanceService.UnregisterAutoGuidanceExclusion(EntityId);
    }

    private bool CheckAndShowRewards(ZoneLockableTreasureRewardsEvent opened)
    {
        if (opened.WorldObjectId != EntityId)
            return false;
        List<ZoneIntData> rewards = [.. opened.Rewards.Select(static reward => new ZoneIntData(reward.Key, reward.Value))];
        MessageHub.Publish(new OpenRewardScreenCommand(rewards, CompleteCallback: ShowLoot, RewardAlreadyApplied: true));
        return true;

        // Handed over as the screen's completion callback, so the loot events, one for each
        // reward, wait until that callback is invoked.
        void ShowLoot()
        {
            foreach (var (type, amount) in opened.Rewards)
                MessageHub.Publish(new ZoneLootCollectedEvent(opened.WorldObjectId, type, amount, false, default));
        }
    }
}
