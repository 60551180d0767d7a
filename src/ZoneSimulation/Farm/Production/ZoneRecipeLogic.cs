/*
 * Enforces nothing by itself: one method tells whether a limit is reached and another adds to the
 * count, and it is up to the caller to use both. A limit of zero or less means unlimited.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Counts how often each recipe with a lifetime limit was started, separately for each kind of location.</summary>
public sealed class ZoneRecipeLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneRecipeProductionLimitState, Key> counts)
    : ZoneLogic(locator), IZoneRecipeLogic
{
    public int GetProductionLimit(Key productionLocation, Key itemToProduce) =>
        Design.Recipes.Get(itemToProduce, productionLocation).LifeTimeProductionLimit;

    /// <summary>
    /// A good without a record, a record without a list and a list without this location all give
    /// 0, because Find then returns a default entry with the value 0.
    /// </summary>
    public int GetLimitedProducedAmount(Key productionLocation, Key itemToProduce) =>
        GetProductionLimit(productionLocation, itemToProduce) > 0
            ? counts.TryGet(itemToProduce)?.LocationAmount?.Find(count => count.ZoneType == productionLocation).Value ?? 0
            : 0;

    public bool IsProductionLimitReached(Key productionLocation, Key itemToProduce)
    {
        var limit = GetProductionLimit(productionLocation, itemToProduce);
        // With a limit of 3, this becomes true once 3 were counted, not at the fourth.
        return limit > 0 && GetLimitedProducedAmount(productionLocation, itemToProduce) >= limit;
    }

    public void IncreaseLimitedProducedAmount(Key productionLocation, Key itemToProduce)
    {
        if (GetProductionLimit(productionLocation, itemToProduce) < 1)
            throw Refusal("Cannot increase lifetime production because recipe has no LifeTimeProductionLimit");

        if (!counts.Contains(itemToProduce))
            counts.Add(new ZoneRecipeProductionLimitState { Item = itemToProduce });

        var state = counts.Get(itemToProduce);
        // A new record has no list yet. The assignment puts one into the state, which is then
        // written back with Set.
        ItemUtils.AddItemToItemList(new ZoneIntData(productionLocation, 1), state.LocationAmount ??= []);
        counts.Set(state);
    }
}
