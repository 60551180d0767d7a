/*
 * Checks how ShopModel sorts offers into pages and sales and how it works out discounts, together
 * with the rounding on the small cash card and the mapping of bonus product ids. Tests fill the
 * model through UpdateModel and then query it; the small factories at the end build the offers. No
 * services or clock are involved.
 */
namespace Pallmere.Game.Tests;

public sealed class ShopModelTests
{
    private readonly ShopModel _model = new();

    [Fact]
    public void Offers_are_measured_against_the_cheapest_of_their_page()
    {
        // At the price of the small offer, 999 cents would buy about 200 gems (999 / 499 * 100).
        // The large one gives 250, hence 25 percent more and a crossed-out value of 200. Without a
        // price there is nothing to compare, so the amount itself comes back as the value without
        // bonus.
        ShopOffer small = Gems("1", 100, 499), large = Gems("2", 250, 999), unpriced = Gems("3", 500, null);
        _model.UpdateModel([large, small, unpriced]);
        Assert.Equal(25, _model.GetDiscountPercentageComparedToBaselineOffer(large, OfferType.Premium));
        Assert.Equal(
            [(250, 200, true), (100, 100, false), (500, 500, true)],
            _model.ShopOffers.Select(_model.GenerateOfferData)
                .Select(data => (data.HardCurrency.CurrentValue, data.HardCurrency.ValueWithoutBonus, data.IsSale)));
    }

    [Fact]
    public void The_built_in_offers_fill_their_pages_although_they_have_no_ids()
    {
        _model.UpdateModel(MockedShopOffersForOfficeBeta.Get());
        Assert.Equal(
            [0, 20, 39, 49, 59, 79],
            _model.GetAvailableShopOffersByPage(OfferType.Premium)
                .Select(offer => _model.GetDiscountPercentageComparedToBaselineOffer(offer, OfferType.Premium)));
        // Counting runs GenerateOfferData for each pack, so an exception there fails the test too.
        Assert.Equal(5, _model.GetAvailableShopOffersByPage(OfferType.Packs).Select(_model.GenerateOfferData).Count());
    }

    [Fact]
    public void A_sale_of_one_is_a_special_and_the_pay_bonus_is_the_last_sale()
    {
        // The sale "spring" has two offers, a and c, so it is no special and is represented by a.
        // The sale "lone" has one, and offers without a sale name count as sales of one. The offer
        // f lies on a page that neither query asks for.
        _model.UpdateModel(
        [
            Gems("1$", 100, 499), Sale("a", "spring"), Sale("b", "lone"), Sale("c", "spring"), Sale("d", null), Sale("e", null),
            Sale("f", "big", OfferType.FullScreenOffers),
        ]);
        Assert.Equal("b d e", Ids(_model.GetAvailableShopOffersByPage(OfferType.Specials)));
        Assert.Equal("a b d e 1$", Ids(_model.GetFirstShopOfferOfEachSale(OfferType.Offers, OfferType.Specials, OfferType.Premium)));
    }

    /// <summary>
    /// The plain amount is rounded as well: 124 becomes 120, and 150 is 25 percent above that.
    /// Three percent falls to 0. A plain amount of 4 would round to nothing, so it stays and the
    /// percentage is NumericBonusValue, here 7.
    /// </summary>
    [Theory]
    [InlineData(110, 100, 100, 10)]
    [InlineData(103, 100, 100, 0)]
    [InlineData(150, 124, 120, 25)]
    [InlineData(9, 4, 4, 7)]
    public void A_cards_bonus_is_rounded_down_to_fives(int amount, int plain, int crossedOut, int percent) =>
        Assert.Equal((crossedOut, percent), CashShopCardWidgetSmall.RoundedBonus(new("", new(amount, plain), true, NumericBonusValue: 7)));

    /// <summary>
    /// The number in the id includes the bonus: 165 is 150 plus a tenth, 10500 is three times 3500.
    /// For 166 no plain pack is found and the id comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("plm_165_bundle.permanentpack_1_bonus", "plm_150_bundle.permanentpack_1")]
    [InlineData("plm_10500_bundle.permanentpack_1_bonus", "plm_3500_bundle.permanentpack_1")]
    [InlineData("plm_166_bundle.permanentpack_1_bonus", "plm_166_bundle.permanentpack_1_bonus")]
    public void A_bonus_pack_goes_by_the_name_of_its_plain_one(string product, string plain)
    {
        CashShopUtils.TryGetOriginalProductIdForSaleProductId(product, out var found);
        Assert.Equal(plain, found);
    }

    private static string Ids(List<ShopOffer> offers) => string.Join(' ', offers.Select(offer => offer.OfferId));

    private static ShopOffer Sale(string id, string? name, OfferType page = OfferType.Offers) =>
        new() { OfferId = id, SaleName = name, OfferType = page };

    /// <summary>
    /// Without cents the offer has no PaymentProduct at all, which is how the model sees an
    /// unpriced offer.
    /// </summary>
    private static ShopOffer Gems(string id, int amount, int? cents) => new()
    {
        OfferId = id, OfferType = OfferType.Premium, RewardResources = [new(Key.HardCurrency, amount)],
        PaymentProduct = cents == null ? null : new() { PriceInCents = cents.Value },
    };
}
