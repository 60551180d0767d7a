/*
 * Stores the player's fragments by key and announces a building when a set is filled. The size of
 * a set is the single cost entry in the building's price, which GetRequiredFragmentsForBuilding
 * reads. Add and Deduct check their input, write the new amount to the data list and publish it
 * together with the previous one.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Fragments of buildings. With every full set, the player can buy one more of the building.</summary>
public sealed class ZoneFragmentLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneFragmentState, Key> data)
    : ZoneLogic(locator), IZoneFragmentLogic
{
    public int GetAmount(Key key) => data.TryGet(key, out var fragments) ? fragments.Amount : 0;

    public int GetFragmentAmountForBuilding(Key buildingKey) =>
        GetAmount(GetRequiredFragmentsForBuilding(buildingKey).ZoneType);

    /// <summary>
    /// The pattern matches a list of exactly one entry, so a price without costs is refused as
    /// well.
    /// </summary>
    public ZoneIntData GetRequiredFragmentsForBuilding(Key buildingKey) =>
        Locator.PricingLogic.GetPrice(buildingKey).Costs is [var only]
            ? only
            : throw Refusal($"Fragment buildings {NameOf(buildingKey)} has more than one cost entry, this is not allowed");

    public ItemDeductionInfo CanDeduct(Key key, int amount) =>
        Locator.IntDataLogic.CanDeduct(new ZoneIntData(key, GetAmount(key)), amount, useHardCurrency: false, throwException: false);

    public void Add(Key key, int amount)
    {
        if (amount < 0)
            throw Refusal($"Cannot add a negative amount of fragments for: {NameOf(key)}, use deduct instead.");

        // The set size is looked up before the write, so a refused price leaves the amount as it
        // was.
        var building = Design.Fragments.Get(key).Building;
        var setSize = GetRequiredFragmentsForBuilding(building).Value;
        var previous = GetAmount(key);

        var fragments = new ZoneFragmentState { Key = key, Amount = previous + amount };
        if (data.Contains(key))
            data.Set(fragments);
        else
            data.Add(fragments);

        // Only fragments beyond the last full set count towards the next one. With sets of 10, 27
        // owned and 5 added, 7 + 5 reaches 10 and the building is announced, once even if several
        // sets are filled. A size of 0 is kept out of the remainder, which would fail.
        var begunSet = setSize == 0 ? previous : previous % setSize;
        if (begunSet + amount >= setSize)
            Locator.NewUnlocksLogic.AddNewUnlock(building);

        Publish(new ZoneFragmentAmountChangedEvent(key, fragments.Amount, amount, previous));
    }

    /// <summary>Removes fragments. The published amount is positive, just like that of <see cref="Add"/>.</summary>
    public void Deduct(Key key, int amount)
    {
        if (amount < 0)
            throw Refusal($"Cannot deduct a negative amount of fragments for: {NameOf(key)}.");

        if (!data.TryGet(key, out var fragments))
            throw Refusal($"Cannot deduct fragments for: {NameOf(key)}, no value stored.");

        var previous = fragments.Amount;
        if (previous < amount)
            throw Refusal($"Cannot deduct fragments for: {NameOf(key)}, current amount: {previous}, deduction amount: {amount}");

        fragments.Amount -= amount;
        data.Set(fragments);
        Publish(new ZoneFragmentAmountChangedEvent(key, fragments.Amount, amount, previous));
    }
}
