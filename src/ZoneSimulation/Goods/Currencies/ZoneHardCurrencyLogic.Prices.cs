/*
 * Turns an amount of goods, energy or time into a price. ConvertToHardCurrency picks the rule by
 * type: a fixed rate for soft currency, steps for time, a pack price or divisor for energy, and
 * batches for items in the conversion table. Results for batches and divisors pass through
 * ToPrice, which refuses a price that is negative or too large for an int.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The prices of goods, energy and time in hard currency. Everything is free until the player has been introduced to hard currency.
/// </summary>
public sealed partial class ZoneHardCurrencyLogic
{
    private const int ScToHcConversionRate = 100;
    private const int NotConvertible = -1;

    public int ConvertToHardCurrency(ZoneIntData amount, bool isQuestConversion)
    {
        var type = amount.ZoneType;
        var count = amount.Value;
        if (count == 0 || !Locator.UnlockLogic.IsFeatureUnlocked(Key.PremiumFeature))
            return 0;

        var isTime = ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.Time);
        // Time that has already run out costs nothing, while a negative amount of anything else is
        // refused.
        if (count < 0)
            return isTime ? 0 : throw Refusal($"Attempt to ConvertToHardCurrency on negative amount {count} of '{NameOf(type)}'!");

        // Soft currency costs one more than its whole hundreds: 99 costs 1, while 200 and 250 both
        // cost 3.
        return type switch
        {
            Key.HardCurrency => count,
            Key.SoftCurrency => count / ScToHcConversionRate + 1,
            _ when isTime => ConvertTimeToHardCurrency(count, type),
            Key.Energy or Key.RiftEnergy or Key.MergeTwoEnergy =>
                ConvertEnergyToHardCurrency(count, type),
            _ when Design.HardCurrencyConversion.Contains(type) => ConvertStorageItemToHardCurrency(amount, isQuestConversion),
            _ => throw Refusal($"Unsupported ZoneType: {NameOf(type)} for Hard CurrencyConversion"),
        };
    }

    public bool CanBeConvertedToHardCurrency(Key type, bool isQuestConversion)
    {
        // Once ResourceSkipFeature is unlocked, the type must be unlocked too and must not lack
        // its production building. Before that, the rate alone decides.
        if (Locator.UnlockLogic.IsFeatureUnlocked(Key.ResourceSkipFeature)
            && (LacksProductionBuilding(type) || !Locator.UnlockLogic.IsTypeUnlocked(type)))
        {
            return false;
        }

        return GetRate(Design.HardCurrencyConversion.Get(type), isQuestConversion) != NotConvertible;
    }

    private static int GetRate(ZoneHardCurrencyConversionConfig conversion, bool isQuestConversion) =>
        isQuestConversion ? conversion.ResourceQuestsConversionRate : conversion.ResourceConversionRate;

    private static ZoneSimulationException Inconvertible(Key type) =>
        Refusal($"Resource {NameOf(type)} can not be converted to HardCurrency");

    /// <summary>
    /// A type without a recipe needs no building and so never lacks one.
    /// </summary>
    private bool LacksProductionBuilding(Key type) =>
        Design.Recipes.TryGetFirst(type) != null
        && !Locator.ProductionLogic.HasProductionBuildingFor(type)
        && !ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.HasOptionalProductionBuilding);

    /// <summary>Returns the price of the highest step that the time reaches. Any time reaches the first step.</summary>
    private int ConvertTimeToHardCurrency(int timeInSec, Key timeType)
    {
        // The steps must be sorted by rising time, and there must be at least one. With steps at
        // 0, 60 and 300 seconds, 200 seconds stays at 60, as 300 is not reached.
        var steps = Design.SkipTime;
        var reached = 0;
        while (reached + 1 < steps.Count && steps[reached + 1].TimeInSec <= timeInSec)
            reached++;

        return timeType switch
        {
            Key.ProductionTime or Key.QuestTime => steps[reached].ProductionSkipCost,
            Key.ConstructionTime => steps[reached].ConstructionSkipCost,
            _ => throw Refusal($"Illegal time type: {NameOf(timeType)}"),
        };
    }

    private int ConvertEnergyToHardCurrency(int energy, Key energyType)
    {
        // A pack price applies only to the exact stack size, and other amounts use the divisor.
        if (Design.SpecialShopOffers.TryGet(energyType, out var offer) && offer.TryGetPriceForItemAndStackSize(energy, out var packPrice))
            return packPrice;

        var divisors = Design.EnergyHardCurrencyConversionConfig;
        var divisor = energyType switch
        {
            Key.Energy => divisors.ConversionDivisor,
            Key.RiftEnergy => divisors.RiftConversionDivisor,
            Key.MergeTwoEnergy => divisors.MergeTwoConversionDivisor,
            _ => throw new ArgumentOutOfRangeException(nameof(energyType)),
        };

        // The 100L keeps the product from overflowing, and ToPrice refuses it above the int range.
        // With 30 energy and a divisor of 700, 3000 / 700 gives 4. A divisor of 0, or a result of
        // 0, costs 1.
        var hundredfold = ToPrice(energy * 100L, energy, energyType);
        return Math.Max(1, divisor == 0 ? 0 : ToPrice(hundredfold / divisor, energy, energyType));
    }

    private int ConvertStorageItemToHardCurrency(ZoneIntData resources, bool isQuestConversion)
    {
        var type = resources.ZoneType;
        var count = resources.Value;
        if (!CanBeConvertedToHardCurrency(type, isQuestConversion))
            throw Inconvertible(type);

        var conversion = Design.HardCurrencyConversion.Get(type);

        // Single precision is used because the server does the same. A batch size of 0 gives an infinite number.
        var batches = (double)MathF.Ceiling((float)count / conversion.BatchSize);
        // The infinite number is caught here, before the cast to long.
        if (batches > int.MaxValue)
            throw Overflow(count, type);

        // A begun batch is paid in full: 25 items in batches of 10 at a rate of 3 make 3 batches
        // and cost 9.
        return ToPrice((long)batches * GetRate(conversion, isQuestConversion), count, type);
    }

    private static int ToPrice(long price, int count, Key type) => price switch
    {
        > int.MaxValue or < int.MinValue => throw Overflow(count, type),
        < 0 => throw Refusal($"Invalid hc conversion price {price} for {count}x {NameOf(type)}"),
        _ => (int)price,
    };

    private static ZoneSimulationException Overflow(int count, Key type) =>
        Refusal($"int overflow on hc conversion price for {count}x {NameOf(type)}");
}
