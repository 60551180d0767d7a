/*
 * Turns game events into reward screens and keeps them in State.RewardsData until a caller takes
 * them. Handlers that StartService subscribes build an OpenRewardScreenCommand, and
 * OnOpenRewardScreen puts it in the queue, whether it is called directly or gets the published
 * message. Callers ask HasRewardData before PopNextReward. A prize chosen with PlacePrize stops
 * the queue until PlaceWaitingPrize clears it at home.
 */
namespace Pallmere.Game.Hud;

// The queue of reward screens.
public sealed partial class MainHudService
{
    public bool HasRewardData() => State.RewardsData.Count > 0 && State.PrizeToPlace == Key.None;

    /// <summary>
    /// Throws on an empty queue, so HasRewardData has to be true first.
    /// </summary>
    public RewardScreenViewData PopNextReward() => State.RewardsData.Dequeue();

    /// <summary>
    /// Nothing is placed here, even at home. PlaceWaitingPrize does that when the main HUD is
    /// entered the next time.
    /// </summary>
    public void PlacePrize(Key prize)
    {
        State.PrizeToPlace = prize;
        if (!IsAtHome)
            _messageHub.PublishDeferred(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage));
    }

    private void PlaceWaitingPrize()
    {
        var prize = State.PrizeToPlace;
        if (!IsAtHome || prize == Key.None)
            return;
        // Cleared before the check of the inventory, because HasRewardData stays false while a
        // prize is set. A prize that the player no longer owns would otherwise block the rewards.
        State.PrizeToPlace = Key.None;
        if (Player.RewardOverview.HasItem(prize, 1))
            _messageHub.PublishDeferred(new BuildMenuItemClickedEvent(prize, PlaceFromRewards: true));
    }

    private void OnQuestCompleted(ZoneQuestCompletedEvent completed) =>
        _messageHub.ShowPrizes(_infoService, Player.QuestsInfo.GetQuestRewards(completed.QuestId));

    private void OnOpenRewardScreen(OpenRewardScreenCommand command) => State.RewardsData.Enqueue(new RewardScreenViewData(
        command.Rewards, command.TitleText, command.ConfirmButtonText, command.RewardContainer, command.NpcType, command.ShowStar,
        command.CompleteCallback, command.RewardAlreadyApplied));

    private void OnCrmRewardCollected(ZoneCrmRewardCollectedEvent collected) =>
        State.RewardsData.Enqueue(new RewardScreenViewData(collected.Rewards, RewardAlreadyApplied: true));

    private void OnLootCollected(ZoneLootCollectedEvent loot)
    {
        if (loot.PreferRewardScreen)
            ShowWithDrops(new OpenRewardScreenCommand([.. loot.LootList], RewardContainer: loot.RewardContainer));
    }

    private void OnMilestoneRewardClaimed(ZoneStageMilestoneRewardClaimedEvent claimed)
    {
        var stage = claimed.StageId;
        var milestones = _infoService.Stage.StageMilestones;
        // The rewards of an event's stage are already listed when the event ends.
        if (stage != CurrentStage && Player.Stage.GetStageType(stage) != ZoneStageType.Exploration)
            return;
        if (milestones.HasRewardConfig(stage) && milestones.GetRewardConfig(stage).PointRewards is { } table)
        {
            ShowWithDrops(
                new OpenRewardScreenCommand([.. table[claimed.Index].Rewards], Loca.GetText("StarRewardHeadline"), ShowStar: true),
                overOtherScreens: false);
        }
    }

    private void OnPurchaseConfirmed(CashShopReceivedServerConfirmationEvent purchase)
    {
        // The endless sale shows purchases on its own screen.
        if (!Player.EndlessSaleInfo.IsEndlessSaleOfferId(purchase.OfferId) && purchase.Rewards.Count > 0)
            GiveThanks(purchase.Rewards);
    }

    private void GiveThanks(List<ZoneIntData> goods) =>
        ShowWithDrops(new OpenRewardScreenCommand(goods, Loca.GetText("RewardsPopup.shopTitle"), Loca.GetText("ok")));

    /// <summary>
    /// The delayed callback looks at the event screen when it runs, not when the chest is
    /// collected, so a screen opened in between still prevents the drops.
    /// </summary>
    private void OnEventChestCollected(ZoneChestEventChestCollectedEvent chest)
    {
        List<ZoneIntData> rewards = [chest.ChestContent, chest.Progress];
        if (chest.EventPassProgress.Value > 0)
            rewards.Add(chest.EventPassProgress);
        _messageHub.Publish(new OpenRewardScreenCommand(
            rewards, CompleteCallback: () => _tickProvider.TriggerDelayed(DropUnlessEventScreenDoes), RewardAlreadyApplied: true));

        void DropUnlessEventScreenDoes()
        {
            if (!IsChestEventScreenActive())
                SpawnDrops(rewards);
        }
    }

    /// <summary>Shows a reward that the player has received already. During a film, it only waits in the queue.</summary>
    private void ShowWithDrops(OpenRewardScreenCommand command, bool overOtherScreens = true)
    {
        var rewards = command.Rewards;
        // Replaces a callback that the caller may have set in the command.
        command = command with { CompleteCallback = () => SpawnDrops(rewards), RewardAlreadyApplied = true };
        // During a film the command is queued in both cases. Otherwise only a command that may not
        // cover other screens is queued, and only while the main HUD isn't active: a milestone
        // reward then waits, whereas a purchase is published at once.
        if (IsCinematicRunning() || !overOtherScreens && !IsMainHudStateActive())
            OnOpenRewardScreen(command);
        else
            _messageHub.Publish(command);
    }

    private void SpawnDrops(List<ZoneIntData> rewards)
    {
        foreach (var reward in rewards)
            _messageHub.Publish(new ResourcesDroppedEvent(reward));
    }
}
