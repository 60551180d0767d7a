/*
 * Grants items through an ordered table, in which each Store pairs a type test with the call that
 * hands the item to its feature. Add finds the first matching store and either leaves the
 * reporting to it, or counts the item, stores it and then informs the quests and publishes an
 * event. EnsureGrantable uses the same lookup but changes nothing, so it can run before a payment.
 * While an event is being force-ended, both bypass the table: Add passes the reward to
 * ForcedEventEndLogic and the check accepts everything.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneItemLogic
{
    /// <summary>The features that store items. The first one that accepts a type gets the item.</summary>
    private readonly Store[] _stores;

    /// <summary>
    /// The invalid id means that no stage was given; an item for the stage inventory then goes to
    /// the current stage.
    /// </summary>
    public void Add(Key zoneType, int amount, ItemCollectContext itemCollectContext) =>
        Add(new ZoneIntData(zoneType, amount), itemCollectContext, EntityId.Invalid);

    public void Add(ZoneIntData amount, EntityId stageId) => Add(amount, ItemCollectContext.Undefined, stageId);

    public void Add(ZoneIntData amount, ItemCollectContext itemCollectContext, EntityId stageId)
    {
        // Returns before the lookup, so neither the type nor the amount is checked here.
        if (Locator.ForcedEventEndLogic.IsForceEndingAnEvent())
        {
            Locator.ForcedEventEndLogic.AddReward(amount);
            return;
        }

        var type = amount.ZoneType;
        var store = FindStore(amount);
        var grant = new Grant(amount, itemCollectContext, stageId);
        // These stores skip the collection count, daily challenge, quest call and event below, and
        // IsOpenFor is not asked.
        if (store.TellsItself)
        {
            store.Add(grant);
            return;
        }

        // An item that the feature will refuse must not count as collected.
        if (store.IsOpenFor(type))
        {
            Locator.CollectionsLogic.ItemCollected(type, amount.Value);
            Locator.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.CollectItems, amount.Value, type);
        }

        // Runs for a closed store too. IsOpenFor only decides about the counting above, and the
        // refusal is left to the feature.
        store.Add(grant);

        // Read after the store has run, because it may have replaced the item. AddShards does so
        // when it converts shards, and the quests are then told about the converted item, while
        // the counts above used the shards.
        var receivedType = grant.Received.ZoneType;
        var received = grant.Received.Value;
        Locator.QuestSystems.ResourceCollected(receivedType, received);
        Publish(new ZoneItemAddedOrRemovedEvent(receivedType, received, GetAmount(type, Now), itemCollectContext));
    }

    public void EnsureGrantable(IEnumerable<ZoneIntData> amounts)
    {
        // Matches Add, which takes any item without a lookup in this state.
        if (Locator.ForcedEventEndLogic.IsForceEndingAnEvent())
            return;

        // Stops at the first amount that fails. FindStore itself throws for unknown types and for
        // amounts that the store does not take.
        foreach (var amount in amounts)
        {
            if (!FindStore(amount).IsOpenFor(amount.ZoneType))
                throw Refusal($"{NameOf(amount.ZoneType)} can not be granted now");
        }
    }

    /// <summary>
    /// Turns a refusal into false. Exceptions of other types still reach the caller.
    /// </summary>
    public bool IsGrantable(ZoneIntData amount)
    {
        try
        {
            EnsureGrantable([amount]);
            return true;
        }
        catch (ZoneSimulationException)
        {
            return false;
        }
    }

    public void EnsureSellable(IReadOnlyCollection<ZoneIntData> goods)
    {
        // Ownership matters for customizations alone; other goods can be bought repeatedly and
        // only need to be grantable.
        foreach (var type in goods.Select(item => item.ZoneType).Where(Is(ZoneArchetype.CharacterCustomization)))
        {
            if (Locator.CharacterCustomizationLogic.IsUnlocked(type))
                throw Refusal($"The player has {NameOf(type)} already");
        }

        EnsureGrantable(goods);
    }

    private Store FindStore(ZoneIntData item)
    {
        var type = item.ZoneType;
        var store = Array.Find(_stores, store => store.Takes(type));
        // Also true when no store was found, so an unknown type with amount 0 is refused for its
        // amount. Zero hard currency is refused as well, while zero of an UnlockFeature type
        // passes and sets the feature to locked.
        if (item.Value <= 0 && store is not { TakesAnyAmount: true })
            throw Refusal($"Trying to add amount {item.Value} of item {NameOf(type)}");

        return store ?? throw Refusal($"Unhandled ZoneType: {NameOf(type)} in ItemLogic::Add");
    }

    /// <summary>
    /// The order matters, because a type that fits several entries goes to the first: an energy
    /// consumable that is also a storage item is turned into energy. The entries with an empty
    /// action accept their item and do nothing. The lambdas use the Locator only when they run, so
    /// building the table calls no feature.
    /// </summary>
    private Store[] CreateStores() =>
    [
        new(IsIn(Group.UnlockFeature), x => Locator.UnlockLogic.SetFeatureUnlocked(x.Type, x.Amount > 0))
        {
            TellsItself = true, TakesAnyAmount = true,
        },
        new(Is(ZoneArchetype.WeatherConditionType), x => Locator.WeatherLogic.SetWeatherConditionOfCurrentStage(x.Type))
        {
            TellsItself = true, TakesAnyAmount = true,
        },
        new(Is(ZoneArchetype.BoostType), _ => { }) { TellsItself = true },
        new(IsIn(Group.NpcGachaBoost), _ => { }) { TellsItself = true },
        new(IsIn(Group.Booster), x => Locator.BoostLogic.AddBoost(x.Type, EntityId.Invalid)) { TellsItself = true },
        new(IsIn(Group.RankingPoints), x => Locator.EventRankingLogic.AddRankingPoints(x.Item)) { TellsItself = true },
        new(Is(Key.MergeTwoEnergy), x => Locator.MergeTwoEnergyLogic.AddEnergy(x.Amount, x.Context)) { TellsItself = true },
        new(Is(Key.RiftEnergy), x => Locator.RiftEnergyLogic.AddEnergy(x.Amount, x.Context)) { TellsItself = true },
        new(Is(Key.Energy), AddEnergy) { TellsItself = true },

        new(type => Locator.EnergyLogic.IsEnergyConsumable(type), x => Locator.EnergyLogic.AddEnergyConsumable(x.Type, x.Amount)),
        new(type => Locator.RiftEnergyLogic.IsEnergyConsumable(type), x => Locator.RiftEnergyLogic.AddEnergyConsumable(x.Type, x.Amount)),
        new(Is(Key.RiftPoints), x => Locator.RiftLogic.AddRiftPoints(x.Amount)) { IsOpenFor = _ => !IsOldRiftSeasonOpen() },
        new(Is(Key.HardCurrency), x => Locator.HardCurrencyLogic.Add(x.Amount)),
        new(Is(Key.SoftCurrency), x => Locator.SoftCurrencyLogic.Add(x.Amount)),
        new(Is(Key.CharacterXp), x => Locator.LevelXpLogic.IncreaseXp(x.Amount)),
        new(IsIn(Group.TileEventStageStar), AddStars),
        new(Is(ZoneArchetype.MultiStageEventTaskBoardProgress), AddTaskBoardProgress),
        new(IsIn(Group.AnimalFeed), x => Locator.AnimalFeedLogic.AddFeedAmount(x.Type, x.Amount, CurrentStage)),
        new(Is(ZoneArchetype.DynamiteType), AddDynamite),
        new(IsStageInventoryItem, x => Locator.StageInventoryLogic.Add(x.Item, x.StageId.IsValid ? x.StageId : CurrentStage)),
        new(type => Locator.StorageLogic.IsStorageItem(type), AddToStorage),
        new(IsBuilding, AddBuildings),
        new(Is(ZoneArchetype.ChestEventProgress), x => Locator.ChestEventLogic.AddEventProgress(x.Type, x.Amount))
        {
            IsOpenFor = IsProgressOfChestEvent,
        },
        new(Is(ZoneArchetype.GoldenPassEventProgress), x => Locator.GoldenPassEventLogic.AddEventProgress(x.Amount))
        {
            IsOpenFor = _ => IsGoldenPassRunning(),
        },
        new(Is(ZoneArchetype.EventPassEventProgress), x => Locator.EventPassEventLogic.AddEventProgressAsDirectReward(x.Type, x.Amount)),
        new(Is(ZoneArchetype.FragmentType), x => Locator.FragmentLogic.Add(x.Type, x.Amount)),
        new(Is(ZoneArchetype.CharacterCustomization), AddCustomization),
        new(Is(ZoneArchetype.NpcGachaShard), AddShards),
        new(Is(ZoneArchetype.NpcGachaPack), x => Locator.NpcGachaLogic.AddPacks(x.Type, x.Amount)),
        new(Is(ZoneArchetype.MergeTwoBoardItem), AddGifts)
        {
            IsOpenFor = _ => Locator.MergeTwoLogic.GetCurrentlyActiveBoard() != Key.None,
        },
    ];

    /// <summary>
    /// Is and IsIn build the type tests of the table. They capture the wanted value and run again
    /// at each lookup.
    /// </summary>
    private static Func<Key, bool> Is(Key wanted) => type => type == wanted;

    private static Func<Key, bool> Is(ZoneArchetype archetype) => type => ZoneKeyLookUp.HasArchetypeType(type, archetype);

    private static Func<Key, bool> IsIn(Group group) => type => ZoneKeyLookUp.IsInGroup(type, group);

    /// <summary>
    /// The player's active season can differ from the one that runs now, and rift points are
    /// refused until they match. Without an active season this is false, so the store stays open.
    /// </summary>
    private bool IsOldRiftSeasonOpen() =>
        Locator.RiftLogic.HasActiveRiftSeason()
        && Locator.RiftLogic.GetActiveRiftSeasonIndex() != Locator.RiftLogic.GetRunningRiftSeason(Now);

    /// <summary>
    /// All three must hold: an event that is over, or one that uses another progress currency,
    /// closes the store. The later checks run only if there is an active event.
    /// </summary>
    private bool IsProgressOfChestEvent(Key type) =>
        Locator.ChestEventLogic.HasActiveEvent()
        && !Locator.ChestEventLogic.IsActiveEventOver(Now)
        && Locator.ChestEventLogic.GetActiveEventProgressCurrency() == type;

    /// <summary>
    /// An active event is not enough: with its feature flag off or its time over, progress is
    /// refused.
    /// </summary>
    private bool IsGoldenPassRunning() =>
        Locator.GoldenPassEventLogic.HasActiveEvent()
        && Locator.GoldenPassEventLogic.IsEventFeatureFlagEnabled()
        && !Locator.GoldenPassEventLogic.IsActiveEventOver(Now);

    /// <summary>
    /// The energy store reports for itself, so Add returns before its own quest call, and the
    /// quests must be told here.
    /// </summary>
    private void AddEnergy(Grant grant)
    {
        Locator.EnergyLogic.AddEnergy(grant.Amount, grant.Context);
        Locator.QuestSystems.ResourceCollected(Key.Energy, grant.Amount);
    }

    /// <summary>
    /// Without an active tile event the stars are dropped without an error, and EnsureGrantable
    /// does not refuse them either.
    /// </summary>
    private void AddStars(Grant grant)
    {
        if (Locator.EventLogic.HasActiveEvent(Key.TileEvent))
            Locator.TileEventLogic.StarCollectedOnStage(grant.Amount);
    }

    /// <summary>
    /// Progress is dropped without an active event. The cast can't meet a negative number, because
    /// FindStore has refused amounts of 0 and less.
    /// </summary>
    private void AddTaskBoardProgress(Grant grant)
    {
        if (Locator.EventLogic.HasActiveEvent(Key.MultiStageEvent))
            Locator.MultiStageEventLogic.AddTaskBoardProgress((uint)grant.Amount);
    }

    private void AddDynamite(Grant grant)
    {
        // Receiving dynamite unlocks its feature, and this happens before the item is handed on.
        if (!Locator.UnlockLogic.IsFeatureUnlocked(Key.DynamiteFeature))
            Locator.UnlockLogic.SetFeatureUnlocked(Key.DynamiteFeature, unlocked: true);

        // An item that is found on a stage counts once, no matter how many there are.
        if (grant.Context == ItemCollectContext.Stage)
            Locator.RewardOverviewLogic.AddReward(grant.Type, level: 0);
        else
            Locator.StorageLogic.Add(grant.Item);
    }

    private void AddToStorage(Grant grant)
    {
        Locator.StorageLogic.Add(grant.Item);
        // Fallen stars count for the running multi-stage event in addition to being stored.
        if (grant.Type == Key.IT_FallenStar_MSE && Locator.MultiStageEventLogic.HasActiveEvent())
            Locator.MultiStageEventLogic.AddFallenStarCollected(grant.Amount);

        PublishEventCurrency(grant);
    }

    /// <summary>
    /// Called for each item that goes to storage, but publishes only if its type is the currency of
    /// an active event. The three checks are independent, so a currency that several events share
    /// is reported once for each.
    /// </summary>
    private void PublishEventCurrency(Grant grant)
    {
        // A grant without a reason is reported as EventAction, so that the message does not say
        // Undefined.
        var context = grant.Context == ItemCollectContext.Undefined ? ItemCollectContext.EventAction : grant.Context;
        if (Locator.ChestEventLogic.HasActiveEvent() && grant.Type == Locator.ChestEventLogic.GetActiveEventCurrency())
            PublishReceived(NameOf(Locator.ChestEventLogic.GetActiveEvent().EventSubType));

        if (Locator.MazeEventLogic.HasActiveEvent() && grant.Type == Locator.MazeEventLogic.GetActiveEventCurrency())
            PublishReceived(GameIdMeta.GetName(Locator.MazeEventLogic.GetActiveEvent().EventId, "EntityId"));

        if (Locator.TileEventLogic.HasActiveEvent() && grant.Type == Locator.TileEventLogic.GetActiveEventCurrency())
            PublishReceived(GameIdMeta.GetName(Locator.TileEventLogic.GetActiveEventId(), "EntityId"));

        void PublishReceived(string eventName) =>
            Publish(new ZoneEventCurrencyReceiveEvent(eventName, grant.Item, context.ToString()));
    }

    private void AddBuildings(Grant grant)
    {
        // Buildings of the limited production archetype start at level 1, the others at level 0.
        var level = ZoneKeyLookUp.HasArchetypeType(grant.Type, ZoneArchetype.LimitedProductionBuildingType) ? 1 : 0;
        // Each building becomes a reward of its own, so an amount of 3 adds three entries to the
        // reward overview instead of one with a count.
        for (var i = 0; i < grant.Amount; i++)
            Locator.RewardOverviewLogic.AddReward(grant.Type, level);
    }

    /// <summary>
    /// Unlocks first and then equips, so a granted customization is put on at once. The amount
    /// plays no role.
    /// </summary>
    private void AddCustomization(Grant grant)
    {
        Locator.CharacterCustomizationLogic.UnlockCustomization(grant.Type);
        Locator.CharacterCustomizationLogic.EquipCustomization(grant.Type);
    }

    private void AddShards(Grant grant)
    {
        var npc = Locator.NpcGachaLogic.GetNpcForShardType(grant.Type);
        // The level is checked once for the whole grant, so its shards are either all converted or
        // all added.
        if (Locator.NpcGachaNpcLogic.IsNpcMaxLevel(npc))
        {
            // Setting Received makes Add report the converted item instead of the shards.
            grant.Received = Locator.NpcGachaLogic.GetShardToFilmConversion(npc, grant.Amount);
            Locator.StorageLogic.Add(grant.Received);
        }
        else
        {
            Locator.NpcGachaLogic.AddShards(grant.Type, grant.Amount);
        }
    }

    /// <summary>
    /// Adds one pending gift per unit to the board that is active at this moment, so an amount of 2
    /// gives two gifts.
    /// </summary>
    private void AddGifts(Grant grant)
    {
        var board = Locator.MergeTwoLogic.GetCurrentlyActiveBoard();
        for (var i = 0; i < grant.Amount; i++)
            Locator.MergeTwoPendingGiftsLogic.AddPendingGift(board, grant.Type);
    }

    /// <summary>
    /// The defaults fit a plain item: Add does the reporting, the amount must be positive and the
    /// store is open. An entry in the table sets only what differs.
    /// </summary>
    private sealed record Store(Func<Key, bool> Takes, Action<Grant> Add)
    {
        /// <summary>Whether no message is needed, because the feature publishes its own or there is nothing to report.</summary>
        public bool TellsItself { get; init; }

        /// <summary>Whether amounts of 0 and less are allowed, because they have a special meaning for the feature.</summary>
        public bool TakesAnyAmount { get; init; }

        /// <summary>Returns false if the feature would refuse the type at the moment.</summary>
        public Func<Key, bool> IsOpenFor { get; init; } = _ => true;
    }

    /// <summary>
    /// Created anew for each call of Add. It must stay a reference type, because a store changes
    /// Received on the same instance that Add reads afterwards.
    /// </summary>
    private sealed record Grant(ZoneIntData Item, ItemCollectContext Context, EntityId StageId)
    {
        public Key Type => Item.ZoneType;

        public int Amount => Item.Value;

        /// <summary>The item that the player has actually received.</summary>
        public ZoneIntData Received { get; set; } = Item;
    }
}
