/*
 * Finds out what kind of object an entity is, and passes the skip to the logic that owns its
 * timer. For plots, animals, production buildings and resource factories, it first looks up the
 * production, charges for it in PayRecipeSkipCosts, and only then skips. The price comes from the
 * recipe, which is found by the produced good together with the type of the location. For the
 * other kinds, the payment choice is handed on where the owner accepts one.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Forwards a skip to the owner of the timer. This class charges for productions; other owners charge themselves.</summary>
public sealed class ZoneSkipTimerLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneSkipTimerLogic
{
    public int GetConsumableAmount(Key producedGood, Key productionLocationType)
    {
        var recipe = Design.Recipes.Get(producedGood, productionLocationType);
        // Zero means that there is no override: a recipe that yields 3 goods then costs 3 items,
        // while an override of 5 makes it 5.
        return recipe.OverrideConsumableValue != 0 ? recipe.OverrideConsumableValue : recipe.ProducedGoodsAmount;
    }

    public Key GetConsumableType(Key producedGood, Key productionLocationType) =>
        Design.Recipes.Get(producedGood, productionLocationType).SkipTimerItem;

    public void SkipTimer(EntityId entityId, bool payHardCurrency)
    {
        var type = TypeOf(entityId);
        // Most cases match the archetype, but those with a when clause ignore it and test the
        // exact type. Cases are tried from top to bottom.
        switch (ZoneKeyLookUp.GetArchetype(type))
        {
            case ZoneArchetype.FarmPlotType:
                PayRecipeSkipCosts(Locator.ProductionLogic.GetProduction(entityId), payHardCurrency, type);
                Locator.ProductionLogic.SkipTimer(entityId);
                break;
            case ZoneArchetype.Animals:
                // An animal can have a queue of productions, so the running one is charged for,
                // not just any of them.
                PayRecipeSkipCosts(Locator.ProductionQueueLogic.GetRunningProduction(entityId, Now), payHardCurrency, type);
                Locator.AnimalLogic.SkipTimer(entityId);
                break;
            case ZoneArchetype.ProductionBuilding:
                PayRecipeSkipCosts(Locator.ProductionBuildingLogic.GetInfo(entityId, Now).GoodInProduction, payHardCurrency, type);
                Locator.ProductionBuildingLogic.SkipTimer(entityId);
                break;
            case ZoneArchetype.AdventureNpcType:
                Locator.NpcGachaNpcLogic.SkipNpcRiftCooldown(type, payHardCurrency);
                break;
            case var _ when type is Key.RiftOrderBoardSlot or Key.OrderboardSlot:
                var board = type == Key.RiftOrderBoardSlot ? Locator.RiftOrderBoardLogic : Locator.OrderBoardLogic;
                // Boards address their orders by slot index, so the entity has to be translated
                // first.
                board.SkipTimer(board.FindGeneratedSlotIndex(entityId), payHardCurrency);
                break;
            case ZoneArchetype.BoatType:
                Locator.BoatLogic.SkipTravelTimer(payHardCurrency);
                break;
            case ZoneArchetype.NpcHomesType:
                // The payment choice isn't passed on here.
                Locator.NpcHomeLogic.SkipNpcAssignmentTimer(entityId);
                break;
            case ZoneArchetype.ResourceFactoryType:
                SkipResourceFactory(entityId, payHardCurrency, type);
                break;
            case var _ when type == Key.RiftSlot:
                Locator.RiftLogic.SkipRiftCooldown(entityId, payHardCurrency);
                break;
            default:
                throw Refusal($"Cannot skip timer for object: {entityId} type: {NameOf(type)}");
        }
    }

    private void SkipResourceFactory(EntityId factory, bool payHardCurrency, Key type)
    {
        // Checked before anything is paid. Only farmed collectable factories accept hard currency;
        // the others need the recipe's item.
        if (payHardCurrency && !Locator.ResourceFactoryLogic.IsFarmedCollectableResourceFactory(factory))
            throw Refusal($"Skipping {ZoneArchetype.ResourceFactoryType} by HC is not supported.");

        PayRecipeSkipCosts(Locator.ProductionLogic.GetProduction(factory), payHardCurrency, type);
        Locator.ResourceFactoryLogic.SkipTimer(factory);
    }

    private void PayRecipeSkipCosts(ProcessId processId, bool payWithHardCurrency, Key worldObjectType)
    {
        var good = Locator.ProductionLogic.GetProductionRecipeConfig(processId).ProducedGood;
        var consumable = GetConsumableType(good, worldObjectType);
        // Must stay ahead of the payment: a process that isn't running would otherwise be charged
        // for, and only then be refused by the skip.
        Locator.ProcessLogic.EnsureSkippable(processId);

        // A recipe without a skip item can only be skipped with hard currency. For the item
        // payment, hard currency is switched off, because the player didn't choose it.
        if (payWithHardCurrency)
            Locator.HardCurrencyLogic.PayWithHardCurrency(Key.ProductionTime, processId);
        else if (consumable == Key.None)
            throw Refusal($"Cannot skip timer of {NameOf(good)} without Hard Currency");
        else
            Locator.ItemLogic.Deduct(consumable, GetConsumableAmount(good, worldObjectType), useHardCurrency: false);
    }
}
