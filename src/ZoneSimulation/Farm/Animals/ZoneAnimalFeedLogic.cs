/*
 * Tracks how much feed of each type is stored and which feeding slots have been filled. The
 * IsStocked flag only says that a slot was filled; IsSlotStocked also asks whether the feed
 * reaches that far in the order of SlotIndex. FeedAnimal checks everything first, then seeds,
 * harvests and flags the slots and lets the animal logic share out the feed. DeductFeed goes the
 * other way: it lowers the stored amount and clears the flags that the rest no longer covers.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The stored feed and the slots in which it is made. Feed doesn't belong to a slot: as many of the filled slots look stocked as the
/// remaining feed would fill.
/// </summary>
public sealed class ZoneAnimalFeedLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneAnimalFeedState, Key, EntityId> feedData,
    IZoneCompositeListWriteAccess<ZoneAnimalFeedingSlotState, EntityId, EntityId> slotData)
    : ZoneLogic(locator), IZoneAnimalFeedLogic
{
    public IZoneCompositeListWriteAccess<ZoneAnimalFeedState, Key, EntityId> FeedData => feedData;

    public IZoneCompositeListWriteAccess<ZoneAnimalFeedingSlotState, EntityId, EntityId> SlotData => slotData;

    private IZoneAnimalLogic Animals => Locator.AnimalLogic;

    public ZoneRecipeConfig GetRecipeForSlot(Key slotType) => Locator.ProductionLogic.GetOnlyRecipe(slotType);

    public Key GetFeedTypeFromSlotType(Key slotType) => GetRecipeForSlot(slotType).ProducedGood;

    public Key GetFeedInputTypeFromSlotType(Key slotType) => GetRecipeForSlot(slotType).Ingredients[0].ZoneType;

    /// <summary>
    /// Here the recipe parameter is an ingredient: the result is the first animal feed recipe of
    /// that location which uses it, or null if there is none. Feeds without a recipe at the
    /// location count as having no ingredients.
    /// </summary>
    public ZoneRecipeConfig? GetAnimalFeedIngredientFrom(Key recipe, Key productionLocationType) =>
        ZoneKeyLookUp.GetZoneTypes(Group.AnimalFeed)
            .Select(feed => Design.Recipes.TryGet(feed, productionLocationType))
            .FirstOrDefault(found => Array.Exists(found?.Ingredients ?? [], ingredient => ingredient.ZoneType == recipe));

    /// <summary>
    /// Only what is in store. GetFeedAmount adds what is already reserved for animals.
    /// </summary>
    public int GetRawFeedAmount(Key zoneType) => feedData.TryGet(zoneType)?.Amount ?? 0;

    /// <summary>
    /// Adds the feed in the queued cycles of animals that have a running production, so 3 in store
    /// and 2 queued give 5. A feed type without an entry gives 0, whatever is queued.
    /// </summary>
    public int GetFeedAmount(Key zoneType, DateTime executionTime) =>
        feedData.TryGet(zoneType, out var feed)
            ? feed.Amount + Animals.GetQueuedFeed(Animals.GetAnimalFromFeed(zoneType), executionTime)
            : 0;

    /// <summary>
    /// Queued feed doesn't count. Without an entry the comparison is with null and therefore false,
    /// even for an amount of 0.
    /// </summary>
    public bool CanDeductFeed(Key zoneType, int amount) => feedData.TryGet(zoneType)?.Amount >= amount;

    /// <summary>
    /// If A, B and C are flagged in this order and the feed covers two slots, A and B are stocked
    /// and C is not, although its flag is still set.
    /// </summary>
    public bool IsSlotStocked(EntityId slotId, Key feedType, DateTime executionTime) =>
        slotData.Get(slotId).IsStocked
        && GetFilledSlots(feedType)
            .Take(CalculateStockedFeedingSlotAmount(feedType, TypeOf(slotId), executionTime))
            .Contains(slotId);

    public bool ShouldFeedingSlotBeStocked(EntityId slotId, DateTime executionTime) =>
        IsSlotStocked(slotId, GetFeedTypeOfSlot(slotId), executionTime);

    public List<EntityId> GetEmptyFeedingSlotsForFeed(Key feedType, DateTime executionTime) =>
        GetFeedingSlotsForFeedType(feedType).FindAll(slot => !IsSlotStocked(slot, feedType, executionTime));

    public List<EntityId> GetOccupiedFeedingSlotsForFeed(Key feedType, DateTime executionTime) =>
        GetFeedingSlotsForFeedType(feedType).FindAll(slot => IsSlotStocked(slot, feedType, executionTime));

    public EntityId GetEmptyFeedingSlotsForAnimal(Key animal, DateTime executionTime) =>
        GetEmptyFeedingSlotsForFeed(Animals.GetFeedType(animal), executionTime).GetFirst();

    public EntityId GetOccupiedFeedingSlotsForAnimal(Key animal, DateTime executionTime) =>
        GetOccupiedFeedingSlotsForFeed(Animals.GetFeedType(animal), executionTime).GetFirst();

    /// <summary>
    /// The stage matters only when the entry is created; later additions keep the existing entry
    /// and just raise its amount.
    /// </summary>
    public void AddFeedAmount(Key feedType, int amount, EntityId stageId)
    {
        if (feedData.TryGet(feedType, out var feed))
            feedData.Set(feed with { Amount = feed.Amount + amount });
        else
            feedData.Add(new ZoneAnimalFeedState { FeedType = feedType, Amount = amount }, stageId);
    }

    public void DeductFeed(Key feedType, Key productionLocationType, int amount)
    {
        var feed = feedData.Get(feedType);
        if (feed.Amount < amount)
            throw Refusal($"Cannot deduct feed for: {feedType}, current amount: {feed.Amount}, deduction amount: {amount}");

        feedData.Set(feed with { Amount = feed.Amount - amount });
        // Must follow the Set above, because the number of covered slots is calculated from the
        // stored amount.
        RemoveStockedFromEmptySlots(feedType, productionLocationType);
    }

    public void SetSlotStocked(EntityId id) => SetStocked(id, true);

    /// <summary>
    /// The given slot only determines the feed and the location type. The flags of all slots for
    /// that feed are rewritten, the first ones in order being stocked.
    /// </summary>
    public void DistributeInitialFeedToSlots(EntityId slotId)
    {
        var feedType = GetFeedTypeOfSlot(slotId);
        var stocked = CalculateStockedFeedingSlotAmount(feedType, TypeOf(slotId), Now);
        foreach (var (position, slot) in GetFeedingSlotsForFeedType(feedType).Index())
            SetStocked(slot, position < stocked);
    }

    public void FeedAnimal(EntityId id, Key recipe, bool fillAllSlots, bool useHardCurrency)
    {
        var slots = fillAllSlots ? GetEmptyFeedingSlotsForFeed(recipe, Now) : [id];
        var animalType = Animals.GetAnimalFromFeed(recipe);
        // The ingredients of all slots go into one check, since the player may be able to pay for
        // each slot but not for all of them. GetFillableRecipe also refuses unsuitable slots here,
        // before the loop changes anything.
        Locator.ItemLogic.EnsurePayable(
            slots.SelectMany(slot => GetFillableRecipe(slot, recipe).GetIngredients(batches: 1)), useHardCurrency);
        // With no slot to fill, no feed is distributed, so the animals needn't be able to take
        // any. The quest action and the event below still run, with a count of 0.
        if (slots.Count > 0)
            Animals.EnsureFeedable(animalType);

        // The harvest can follow the seeding at once because GetFillableRecipe only lets recipes
        // without production time through.
        foreach (var slot in slots)
        {
            Locator.FarmPlotLogic.Seed(slot, recipe, useHardCurrency);
            Locator.FarmPlotLogic.Harvest(slot, publishLootCollectedEvent: false);
            SetSlotStocked(slot);
            Animals.DistributeFeed(animalType);
        }

        Locator.QuestSystems.ActionPerformed(Key.QuestActionFeedAnimal, animalType, CurrentStage, EntityId.Invalid, slots.Count);
        Publish(new ZoneAnimalFeedFilledEvent(slots.Count, animalType));
    }

    /// <summary>A slot is filled and harvested in one step, so everything that would refuse the harvest must refuse the filling.</summary>
    private ZoneRecipeConfig GetFillableRecipe(EntityId slot, Key feedType)
    {
        Locator.FarmPlotLogic.EnsureEmpty(slot);
        var recipe = Locator.ProductionLogic.GetUnlockedRecipe(slot, feedType);
        if (recipe.ProductionTime != 0)
            throw Refusal($"Cannot fill a feeding slot with {NameOf(feedType)}, because it takes time to produce");

        Locator.ItemLogic.EnsureGrantable([new ZoneIntData(feedType, recipe.ProducedGoodsAmount)]);
        // The result isn't needed. SetStocked makes the same lookup after the harvest, and a
        // failure should come before anything is paid.
        _ = slotData.Get(slot);
        return recipe;
    }

    /// <summary>
    /// Skips the covered slots at the front, so the flags are cleared from the end of the slot
    /// order. GetFilledSlots returns a separate list, which is why flags can be changed during the
    /// loop.
    /// </summary>
    private void RemoveStockedFromEmptySlots(Key feedType, Key productionLocationType)
    {
        foreach (var slot in GetFilledSlots(feedType).Skip(CalculateStockedFeedingSlotAmount(feedType, productionLocationType, Now)))
            SetStocked(slot, false);
    }

    /// <summary>
    /// Rounds up, so a partly used slot still counts: with 2 feed per slot, 5 feed cover 3 slots
    /// and 4 feed cover 2. The cast to double keeps the fraction that an integer division would
    /// drop. A recipe that yields nothing covers no slot, which also avoids dividing by zero.
    /// </summary>
    private int CalculateStockedFeedingSlotAmount(Key feedType, Key productionLocationType, DateTime time)
    {
        var feedPerSlot = Design.Recipes.Get(feedType, productionLocationType).ProducedGoodsAmount;
        return feedPerSlot == 0 ? 0 : (int)Math.Ceiling((double)GetFeedAmount(feedType, time) / feedPerSlot);
    }

    /// <summary>Returns the slots for a feed, without those that have no place in the design's order.</summary>
    private List<EntityId> GetFeedingSlotsForFeedType(Key feedType)
    {
        var slots = Design.FeedingSlots.FilteredList(
            slot => slotData.Contains(slot.EntityId) && GetFeedTypeOfSlot(slot.EntityId) == feedType);
        // This order decides which slots stay stocked as the feed runs low.
        slots.Sort((a, b) => a.SlotIndex.CompareTo(b.SlotIndex));
        return slots.ConvertAll(slot => slot.EntityId);
    }

    private List<EntityId> GetFilledSlots(Key feedType) =>
        GetFeedingSlotsForFeedType(feedType).FindAll(slot => slotData.Get(slot).IsStocked);

    private Key GetFeedTypeOfSlot(EntityId slotId) => GetFeedTypeFromSlotType(TypeOf(slotId));

    private void SetStocked(EntityId slotId, bool isStocked) => slotData.Set(slotData.Get(slotId) with { IsStocked = isStocked });
}
