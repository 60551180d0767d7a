/*
 * Finishes a running event on order and keeps its rewards until the player collects them.
 * FinishActiveEvent opens a temporary collection, runs the event's own finish method, moves the
 * player home if they stand on one of its stages, and then adds the collection to the stored
 * rewards. AddReward works only while that collection is open, and CollectRewards later empties
 * the stored list as far as items can be granted.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Ends an event when the server orders it. Its rewards are stored until the player collects them on a screen.</summary>
public sealed class ZoneForcedEventEndLogic(IZoneLocator locator, IForcedEventEndRewardDataResolver resolver)
    : ZoneLogic(locator), IZoneForcedEventEndLogic
{
    /// <summary>Rewards that are useless after the event.</summary>
    private static readonly ZoneArchetype[] ExcludedRewardArchetypes =
        [ZoneArchetype.ChestEventProgress, ZoneArchetype.EventPassEventProgress, ZoneArchetype.WeatherConditionType];

    /// <summary>
    /// Doubles as the flag for a running forced end: null means none is running, an empty list
    /// means one is running without rewards so far.
    /// </summary>
    private List<ZoneIntData>? _collectedEventEndRewards;

    public bool HasRewardData() => GetRewards() is { Count: > 0 };

    public List<ZoneIntData>? GetRewards() => resolver.ForcedEventEndRewardState.Rewards;

    public bool IsForceEndingAnEvent() => _collectedEventEndRewards != null;

    public void SetRewards(List<ZoneIntData> rewards) => resolver.ForcedEventEndRewardState = new() { Rewards = rewards };

    public void FinishActiveEvent(Key eventType)
    {
        // Must be set before the finish method runs, because AddReward throws while it is null.
        _collectedEventEndRewards = [];
        try
        {
            // FinishOf only picks the method, so an unsupported event type throws before any event
            // is changed.
            FinishOf(eventType)();
            // StagesOf reads the design data and not the active event, so it still works now that
            // the event is finished.
            if (StagesOf(eventType).Contains(CurrentStage))
                Locator.StageLogic.VisitStage(EntityIdConstants.HomeStage, checkRequirements: false);
            Locator.StageLogic.CleanupClosedStages();

            // Rewards left from an earlier forced end stay in the list, and the new ones are added
            // to them.
            var rewards = GetRewards() ?? [];
            ItemUtils.AddItemsToItemList(_collectedEventEndRewards, rewards);
            SetRewards(rewards);
        }
        catch (ZoneSimulationException refusal)
        {
            // The server has counted this action as executed, so the client must do the same.
            PallmereCoreLogger.Warning($"The forced end of {NameOf(eventType)} was refused: {refusal.Message}");
        }
        finally
        {
            // Runs after a refusal too, so the collection never stays open.
            _collectedEventEndRewards = null;
        }
    }

    public void AddReward(ZoneIntData reward)
    {
        if (_collectedEventEndRewards == null)
            throw Refusal("Rewards can only be added to the collection if called during force ending of an event.");

        if (!ExcludedRewardArchetypes.Contains(ZoneKeyLookUp.GetArchetype(reward.ZoneType)))
            ItemUtils.AddItemToItemList(reward, _collectedEventEndRewards);
    }

    /// <summary>Grants the rewards. Those that can't be granted now stay in the list.</summary>
    public void CollectRewards()
    {
        if (GetRewards() is not { } rewards)
            return;

        // The loop runs over a copy because its body removes from the list, and the lazy filter
        // asks IsGrantable right before each grant, so earlier grants can affect the answer.
        foreach (var reward in rewards.ToArray().AsEnumerable().Where(Locator.ItemLogic.IsGrantable))
        {
            GrantItem(reward);
            rewards.Remove(reward);
        }
    }

    /// <summary>Adds rewards, so that developers can open the screen.</summary>
    public void CheatAddFriendshipRewards() =>
        SetRewards([new(Key.FriendshipFuel, 1), .. Locator.FriendshipLogic.GetAllUpgradeKits().Select(kit => new ZoneIntData(kit, 1))]);

    private Action FinishOf(Key eventType) => eventType switch
    {
        Key.ChestEvent => Locator.ChestEventLogic.FinishActiveEvent,
        Key.MazeEvent => Locator.MazeEventLogic.FinishActiveEvent,
        Key.EventMerchantCategoryOfferEvent => Locator.EventMerchantCategoryOfferLogic.FinishActiveEvent,
        Key.EventMerchantSpotlightOfferEvent => Locator.EventMerchantSpotlightOfferLogic.FinishActiveEvent,
        Key.TileEvent => Locator.TileEventLogic.FinishActiveEvent,
        Key.TimedStageEvent => Locator.TimedStageEventLogic.FinishActiveEvent,
        Key.MultiStageEvent => Locator.MultiStageEventLogic.FinishActiveEvent,
        Key.MarketChallengeEvent => Locator.MarketChallengeLogic.FinishActiveEvent,
        Key.RiftFeature => Locator.RiftLogic.FinishActiveRiftSeason,
        _ => throw Refusal($"Force finishing for event type {NameOf(eventType)} not supported."),
    };

    /// <summary>
    /// Types without stages give an empty list, which leaves the player where they are.
    /// </summary>
    private IEnumerable<EntityId> StagesOf(Key eventType) => eventType switch
    {
        Key.MazeEvent => Design.MazeEvents.SelectMany(config => config.StageList),
        Key.TimedStageEvent => Design.TimedStageEvents.Select(config => config.StageId),
        Key.TileEvent => Design.TileEvents.Select(config => config.EventId),
        Key.MultiStageEvent => Design.MultiStageEvents.SelectMany(config => config.Stages),
        Key.MarketChallengeEvent => [Design.ZoneMarketChallengeEventConfig.EventContainerId],
        _ => [],
    };
}
