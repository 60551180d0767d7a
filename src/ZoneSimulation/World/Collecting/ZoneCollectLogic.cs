/*
 * Collect checks that the object may be clicked, then CollectorOf picks the handler for its
 * archetype. Some handlers are methods here, others belong to specialised logics reached through
 * the locator. Objects that vanish go through OnObjectRemoved, which also tells the quests and may
 * restart a resource factory. The looted set remembers opened chests and activated totems by
 * stage. IsCollectable answers separately, without changing anything.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Handles clicks on world objects, depending on their archetype.</summary>
public sealed class ZoneCollectLogic(IZoneLocator locator, IZoneCompositeSetWriteAccess<EntityId, EntityId> looted)
    : ZoneLogic(locator), IZoneCollectLogic
{
    /// <summary>
    /// Reflects just the looted set, which is filled by OpenChest and ActivateTotemPole. Cleared
    /// trees or harvested plots do not show up here.
    /// </summary>
    public bool IsCollected(EntityId entityId) => looted.Contains(entityId);

    /// <summary>
    /// Covers fewer archetypes than Collect does. A ProductionBuilding, for instance, gives false
    /// with ignoreUnsupportedTypes and an exception without it. Removal and unlocking are not
    /// checked here but in Collect.
    /// </summary>
    public bool IsCollectable(EntityId entityId, DateTime executionTime, bool ignoreUnsupportedTypes)
    {
        var type = TypeOf(entityId);
        return ZoneKeyLookUp.GetArchetype(type) switch
        {
            ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType or ZoneArchetype.TreasureChest => true,
            ZoneArchetype.TotemPole => !IsCollected(entityId),
            ZoneArchetype.FarmPlotType => Locator.FarmPlotLogic.GetInfo(entityId, executionTime).State == FarmPlotState.Completed,
            ZoneArchetype.Animals => Locator.AnimalLogic.IsReadyToCollect(entityId, executionTime),
            ZoneArchetype.BuildableTreasure =>
                Locator.ConstructionLogic.HasConstructionSteps(type)
                && !Locator.ConstructionLogic.IsUnderConstruction(entityId)
                && !Locator.OneTimeRewardLogic.AreRewardsCollected(entityId),
            ZoneArchetype.MultiCollectable => Locator.MultiCollectableLogic.GetRemainingCollectionCycles(entityId) > 0,
            _ when ignoreUnsupportedTypes => false,
            _ => throw new InvalidOperationException(
                $"Failed to check if Entity {NameOf(entityId)} is collectable, unsupported zone type: {NameOf(type)}"),
        };
    }

    /// <summary>
    /// Throws before any change if the object is already removed, not yet unveiled, locked or of an
    /// archetype without a handler.
    /// </summary>
    public void Collect(EntityId entityId)
    {
        if (Locator.UnveilLogic.IsEntityRemoved(entityId))
            throw Refusal($"Can't collect already removed Entity {NameOf(entityId)}");

        if (Locator.EntityQuery.DoesNotExists(entityId, Has.ZoneTypeState))
            throw Refusal($"Can't collect not unveiled Entity {NameOf(entityId)}");

        if (!Locator.UnlockLogic.IsEntityUnlocked(entityId))
            throw Refusal($"Can't collect locked Entity {NameOf(entityId)}");

        var type = TypeOf(entityId);
        var collect = CollectorOf(ZoneKeyLookUp.GetArchetype(type))
            ?? throw new InvalidOperationException($"Can't collect Entity {NameOf(entityId)}, unsupported zone type: {NameOf(type)}");
        collect(entityId);
    }

    /// <summary>
    /// Tells the quests twice: first that an item was cleared, then, after the removal, that the
    /// object is gone. Callers pass isCollectable as true when the removal should let a parent
    /// factory produce again.
    /// </summary>
    public void OnObjectRemoved(EntityId entityId, bool isCollectable)
    {
        var type = TypeOf(entityId);
        // Comes before the first quest report, so that an object that may not be removed does not
        // count towards a goal.
        Locator.EntityManager.EnsureRemovable(entityId);

        Locator.QuestSystems.ActionPerformed(Key.QuestActionClearItem, type, CurrentStage, entityId, 1);
        // The root is read while the entity is still in the world, as it is needed after the
        // removal.
        var root = Locator.ParentObjectLogic.GetRootId(entityId);
        Locator.UnveilLogic.RemoveEntity(entityId);
        Locator.QuestSystems.WorldObjectRemoved(entityId, type, CurrentStage);

        // An object that is its own root has no factory above it, so nothing is restarted for it.
        if (isCollectable && root != entityId && Locator.ResourceFactoryLogic.IsFarmedCollectableResourceFactory(root))
            Locator.ResourceFactoryLogic.StartProduction(root, type);
    }

    /// <summary>
    /// Returns the handler without running it. Null marks an archetype that cannot be collected,
    /// which Collect turns into an exception.
    /// </summary>
    private Action<EntityId>? CollectorOf(ZoneArchetype archetype) => archetype switch
    {
        ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType => Clear,
        ZoneArchetype.EnergyConstructionType => WorkOnEnergyConstruction,
        ZoneArchetype.BuildableTreasure => Locator.OneTimeRewardLogic.CollectRewards,
        ZoneArchetype.ProductionBuilding => Locator.ProductionBuildingLogic.Collect,
        ZoneArchetype.AutoProduction => Locator.AutoProductionLogic.Collect,
        ZoneArchetype.TreasureChest => OpenChest,
        ZoneArchetype.TotemPole => ActivateTotemPole,
        ZoneArchetype.FarmPlotType => plot => Locator.FarmPlotLogic.Harvest(plot, publishLootCollectedEvent: true),
        ZoneArchetype.Animals => Locator.AnimalLogic.Collect,
        ZoneArchetype.AnimalEncounter => CollectAnimalEncounter,
        ZoneArchetype.LimitedProductionBuildingType => Locator.LimitedProductionBuildingLogic.Collect,
        ZoneArchetype.UpgradeableLimitedProductionBuildingType => Locator.UpgradeableLimitedProductionBuildingLogic.Collect,
        ZoneArchetype.ImpostorTreasure => Locator.ImpostorLogic.CollectImpostor,
        ZoneArchetype.MultiCollectable => Locator.MultiCollectableLogic.Collect,
        ZoneArchetype.NpcHomesType => CollectFriendship,
        _ => null,
    };

    /// <summary>
    /// Invests all the energy still missing in one go, so a single click clears the object. If 10
    /// are needed and 4 are already invested, it invests 6.
    /// </summary>
    private void Clear(EntityId entityId)
    {
        var energy = Locator.GetEnergyOfCurrentStage();
        energy.InvestEnergy(entityId, energy.GetRemainingEnergyInvestment(entityId));
        OnObjectRemoved(entityId, isCollectable: true);
    }

    /// <summary>
    /// Empties the home first, then gives its assigned NPC the configured number of points. The
    /// loop takes index 0 each time and relies on ConfirmLevelUp to remove that entry.
    /// </summary>
    private void CollectFriendship(EntityId home)
    {
        var homes = Locator.NpcHomeLogic;
        var friendship = Locator.FriendshipLogic;
        homes.Collect(home);
        friendship.GainFriendshipPoint(
            homes.GetAssignedNpc(home),
            homes.GetConfig(home).FriendshipProductionAmount,
            ZoneFriendshipPointChangedEvent.FriendshipGainAction.Npc_Home);

        // There is no action to confirm these levels, so their gifts are granted at once.
        while (friendship.UnconfirmedFriendshipLevelUps.Count > 0)
            friendship.ConfirmLevelUp(0);
    }

    /// <summary>
    /// The object is removed once InvestEnergy returns true. Until then it stays and can be clicked
    /// again.
    /// </summary>
    private void WorkOnEnergyConstruction(EntityId entityId)
    {
        if (Locator.EnergyConstructionLogic.InvestEnergy(entityId))
            OnObjectRemoved(entityId, isCollectable: false);
    }

    /// <summary>
    /// The loot check comes first, so a refusal leaves the chest in place. The quests hear of an
    /// opened chest twice, as a cleared item from OnObjectRemoved and as an opened chest here. The
    /// stage comes from the design data of the chest, not from CurrentStage.
    /// </summary>
    private void OpenChest(EntityId chest)
    {
        var type = TypeOf(chest);
        var stageId = Design.StageObjects.Get(chest).StageId;
        Locator.LootBrellowLogic.EnsureLootGrantable(chest, isLastInstalment: true);

        OnObjectRemoved(chest, isCollectable: false);
        Locator.LootBrellowLogic.CollectRemainingLootFor(chest);
        CollectBuddyExtraLoot(chest);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionOpenChests, type, stageId, chest, 1);
        looted.Add(chest, stageId);
    }

    /// <summary>
    /// Draws additional loot for the companion. The number is drawn even without any chance, and a number equal to the chance counts as
    /// luck.
    /// </summary>
    private void CollectBuddyExtraLoot(EntityId chest)
    {
        // Without a chosen companion, or with one that has no config, the method ends before the
        // roll and uses no random number.
        var buddy = Locator.FriendshipLogic.SelectedNpc;
        if (buddy == Key.None || !Design.AdventureNpcConfig.TryGet(buddy, out var config))
            return;

        // The loot table is drawn from only after a lucky first roll, so the amount of randomness
        // used depends on the outcome. A table that yields nothing grants nothing.
        if (Locator.RandomLogic.Roll(100) <= Locator.BoostLogic.GetBuddyRewardChanceModifier(buddy, Now)
            && Locator.RandomLootLogic.RetrieveRandomLoot(config.TreasureChestExtraLootTableId) is { } loot)
        {
            GrantLoot(chest, new ZoneIntData(loot.Key, loot.Amount));
        }
    }

    /// <summary>
    /// A totem stays in the world after use, so the looted set is what stops a second collection.
    /// Both the repeat check and the loot check come before the totem is marked.
    /// </summary>
    private void ActivateTotemPole(EntityId totem)
    {
        var type = TypeOf(totem);
        if (IsCollected(totem))
            throw Refusal($"Entity {NameOf(totem)} ({NameOf(type)}) is already collected");

        var stageId = Design.StageObjects.Get(totem).StageId;
        Locator.LootBrellowLogic.EnsureLootGrantable(totem, isLastInstalment: true);

        looted.Add(totem, stageId);
        Locator.LootBrellowLogic.CollectRemainingLootFor(totem);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionActivateTotems, type, stageId, totem, 1);
        Publish(new ZoneTotemPoleCollectedEvent(totem));
    }

    /// <summary>
    /// Reports the same quest action as an opened treasure chest, so goals for that action hear of
    /// both. Type and stage are read before the reward is collected.
    /// </summary>
    private void CollectAnimalEncounter(EntityId animal)
    {
        var type = TypeOf(animal);
        var stageId = Design.StageObjects.Get(animal).StageId;
        Locator.AnimalEncounterLogic.CollectReward(animal);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionOpenChests, type, stageId, animal, 1);
    }
}
