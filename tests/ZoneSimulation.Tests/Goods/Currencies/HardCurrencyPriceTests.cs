/*
 * Pins down the gem price of goods, currencies, time and energy, and when a price is refused. The
 * constructor fills the conversion tables, some with deliberately unusable entries, and PriceOf
 * and IsForSale query them for ordinary, non-quest purchases. Single prices come first, then the
 * conditions that make goods free or unavailable, and finally lists, whose price is the sum of
 * their items.
 */
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Currencies;

public class HardCurrencyPriceTests : Farmstead
{
    public HardCurrencyPriceTests()
    {
        // A rate is paid per started batch. The -1 marks eggs as not convertible outside quests;
        // the batch size of 0 and the huge rate provoke overflows.
        Design.HardCurrencyConversion =
        [
            new() { ZoneType = Key.Milk, ResourceConversionRate = 3, ResourceQuestsConversionRate = 4, BatchSize = 5 },
            new() { ZoneType = Key.Eggs, ResourceConversionRate = -1, ResourceQuestsConversionRate = 1, BatchSize = 1 },
            new() { ZoneType = Key.Butter, ResourceConversionRate = 1, BatchSize = 0 },
            new() { ZoneType = Key.Dough, ResourceConversionRate = int.MaxValue, BatchSize = 1 },
        ];
        Design.SkipTimeConfigs =
        [
            new() { TimeInSec = 60, ProductionSkipCost = 1, ConstructionSkipCost = 10 },
            new() { TimeInSec = 300, ProductionSkipCost = 2, ConstructionSkipCost = 20 },
            new() { TimeInSec = 600, ProductionSkipCost = 3, ConstructionSkipCost = 30 },
        ];
        // There are two stack sizes but one price, so the stack of 100 has no package price.
        Design.SpecialShopOffers = [new() { ZoneType = Key.Energy, StackSize = [25, 100], HcCost = [7] }];
        Design.EnergyHardCurrencyConversionConfig = new() { ConversionDivisor = 300, RiftConversionDivisor = 50 };
    }

    /// <summary>
    /// Soft currency costs 1 gem plus 1 per full 100. Time uses the highest tier reached, with the
    /// first tier also covering shorter times and the last one longer times. Energy takes the
    /// package price on an exact match, otherwise amount * 100 / divisor with at least 1: 100
    /// energy gives 10000 / 300, so 33. Seven milk fill two batches of 5, so 2 * 3 = 6.
    /// </summary>
    [Theory]
    [InlineData(Key.HardCurrency, 12, 12)]
    [InlineData(Key.SoftCurrency, 0, 0)]
    [InlineData(Key.SoftCurrency, 1, 1)]
    [InlineData(Key.SoftCurrency, 99, 1)]
    [InlineData(Key.SoftCurrency, 100, 2)]
    [InlineData(Key.SoftCurrency, 199, 2)]
    [InlineData(Key.ProductionTime, -5, 0)]
    [InlineData(Key.ProductionTime, 1, 1)]
    [InlineData(Key.ProductionTime, 299, 1)]
    [InlineData(Key.ProductionTime, 300, 2)]
    [InlineData(Key.ConstructionTime, 9999, 30)]
    [InlineData(Key.Energy, 25, 7)]
    [InlineData(Key.Energy, 100, 33)]
    [InlineData(Key.Energy, 1, 1)]
    [InlineData(Key.RiftEnergy, 3, 6)]
    [InlineData(Key.MergeTwoEnergy, 500, 1)]
    [InlineData(Key.Milk, 5, 3)]
    [InlineData(Key.Milk, 7, 6)]
    public void Everything_has_its_price(Key type, int amount, int price) => Assert.Equal(price, PriceOf(type, amount));

    /// <summary>
    /// The negative amount is reported although wheat has no entry here, so that check comes first.
    /// A batch size of 0 ends in the same overflow message as 2 * int.MaxValue, and 100,000,000
    /// rift energy overflows when multiplied by 100.
    /// </summary>
    [Theory]
    [InlineData(Key.Wheat, -1, "Attempt to ConvertToHardCurrency on negative amount -1 of 'Wheat'!")]
    [InlineData(Key.Bakery, 1, "Unsupported ZoneType: Bakery for Hard CurrencyConversion")]
    [InlineData(Key.Eggs, 1, "Resource Eggs can not be converted to HardCurrency")]
    [InlineData(Key.Butter, 2, "int overflow on hc conversion price for 2x Butter")]
    [InlineData(Key.Dough, 2, "int overflow on hc conversion price for 2x Dough")]
    [InlineData(Key.RiftEnergy, 100_000_000, "int overflow on hc conversion price for 100000000x RiftEnergy")]
    public void What_has_no_price_is_refused(Key type, int amount, string message) =>
        Refuses(message, () => PriceOf(type, amount));

    [Fact]
    public void Quests_have_prices_of_their_own()
    {
        // Two started batches at the quest rate of 4 cost 8.
        Assert.Equal(8, Zone.HardCurrencyLogic.ConvertToHardCurrency(new ZoneIntData(Key.Milk, 7), isQuestConversion: true));
        Assert.Equal(1, Zone.HardCurrencyLogic.ConvertToHardCurrency(new ZoneIntData(Key.Eggs, 1), isQuestConversion: true));
    }

    [Fact]
    public void Everything_is_free_before_the_player_knows_hard_currency()
    {
        World.Player.UnlockedFeatures.Remove(Key.PremiumFeature);

        Assert.Equal(0, PriceOf(Key.HardCurrency, 12));
        // A bakery would otherwise be refused as unsupported, so the missing feature is checked
        // before the type.
        Assert.Equal(0, PriceOf(Key.Bakery, 1));
    }

    [Fact]
    public void Goods_that_the_player_could_not_make_are_not_sold()
    {
        Design.RecipeConfigs.RemoveAll(recipe => recipe.ProducedGood == Key.Milk);
        Lock(Key.Dough);
        Place(Key.Bakery);
        Key[] goods = [Key.Milk, Key.Butter, Key.Dough];
        // Until ResourceSkipFeature is unlocked, no production check applies and all three goods
        // are for sale.
        Assert.Equal(goods, goods.Where(IsForSale));

        Do(zone => zone.UnlockLogic.SetFeatureUnlocked(Key.ResourceSkipFeature, true));
        // Milk has no recipe left and stays for sale. Butter lacks its dairy, and Dough is locked
        // although the bakery stands.
        Assert.Equal([Key.Milk], goods.Where(IsForSale));

        Place(Key.Dairy);
        Assert.Equal([Key.Milk, Key.Butter], goods.Where(IsForSale));
    }

    [Fact]
    public void The_price_of_a_list_ends_at_the_first_item_without_one()
    {
        // Replaces the recipe for eggs, so that the feed mill is the one building to be named as
        // missing.
        Design.RecipeConfigs.RemoveAll(recipe => recipe.ProducedGood == Key.Eggs);
        AddRecipe(Key.Eggs, Key.FeedMill, seconds: 60);
        var currency = Zone.HardCurrencyLogic;

        // 6 for the milk and 2 for 150 soft currency.
        Assert.Equal(8, currency.CanPayWithHardCurrency([new(Key.Milk, 7), new(Key.SoftCurrency, 150)]).NeededAmount);

        // The bakery at the end would be refused as an unsupported type, so a result that names
        // the eggs shows that the check stops there.
        List<ZoneIntData> withEggs = [new(Key.Milk, 7), new(Key.Eggs, 1), new(Key.Bakery, 1)];
        var info = currency.CanPayWithHardCurrency(withEggs);
        Assert.Equal((false, Key.Eggs, Key.FeedMill), (info.CanBeConverted, info.InconvertibleResource, info.MissingBuilding));

        Refuses("Resource Eggs can not be converted to HardCurrency", () => currency.PayWithHardCurrency(withEggs));
    }

    private int PriceOf(Key type, int amount) =>
        Zone.HardCurrencyLogic.ConvertToHardCurrency(new ZoneIntData(type, amount), isQuestConversion: false);

    private bool IsForSale(Key type) => Zone.HardCurrencyLogic.CanBeConvertedToHardCurrency(type, isQuestConversion: false);
}
