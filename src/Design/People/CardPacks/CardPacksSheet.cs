/*
 * Defines the card packs, the odds of their cards and the offers for the featured pack. Write
 * declares the rarities and fills the shared card table from them, then creates the pity keys that
 * Pack attaches to each pack. The tutorial pack has its own table and a pity without settings, and
 * is given at level 8.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key NpcGachaPackFeatured = NewKey();
    public static readonly Key CardTableLight = NewKey();
}

internal sealed class CardPacksSheet : ISheet
{
    private const string Cards = "CardRarities";
    private const int CardsPerPack = 3;
    private const int FeaturedOffers = 200;

    /// <summary>
    /// Percent becomes the weight in the card table and Film the conversion value of the rarity.
    /// The percentages add up to 100. The rates in Write repeat them, 2 for legendary and 10 + 2 =
    /// 12 for epic, so both places must change together.
    /// </summary>
    private static readonly (Key Rarity, int Percent, int Film)[] Rarities =
        [(NpcGachaCommon, 60, 5), (NpcGachaRare, 28, 10), (NpcGachaEpic, 10, 25), (NpcGachaLegendary, 2, 50)];

    public void Write()
    {
        // Unsellable only clears the sale price and occurrence. The diamond rate that Worth
        // calculates, 20 / 20 = 1, stays.
        Item(NpcGachaFilm, ZoneArchetype.Consumable, Special).Worth(20).Level(8).Unsellable();
        Declare(CardTableLight, ZoneArchetype.WeatherConditionType, Group.WeatherCondition);
        foreach (var (rarity, _, film) in Rarities)
            Declare(rarity, ZoneArchetype.NpcGachaShardRarity).With(new ZoneNpcGachaShardRarityConfig { FilmConversionValue = film });
        Add(Table(Cards, [.. Rarities.Select(row => (1 * row.Rarity, row.Percent))]));

        // One random number is used for both rarities, so the rate of epic cards includes that of legendary cards.
        var luck = Pity("CardPity", Mercy(NpcGachaLegendary, percent: 2, sureBy: 40), Mercy(NpcGachaEpic, percent: 12, sureBy: 10));
        Pack(NpcGachaPackDailyFree, luck);
        Pack(NpcGachaPackGenericLarge, luck);
        Pack(NpcGachaPackPremium, luck, price: 30 * HardCurrency);
        Pack(NpcGachaPackFilm, luck, price: 50 * NpcGachaFilm);
        Pack(NpcGachaPackFeatured, luck, favourites: Pity(
            "FeaturedCardPity", Mercy(ShardOf(Ilo), percent: 75, sureBy: 2), Mercy(ShardOf(Jory), percent: 75, sureBy: 2)));

        // With a single row, the table has nothing but Wilma's shard to draw, whatever its weight.
        Add(Table("FirstCards", (1 * ShardOf(Wilma), 1)));
        Pack(NpcGachaTutorialPack, Pity("NoCardPity"), table: "FirstCards", cards: 2);
        LevelGives(8, 1 * NpcGachaTutorialPack);

        // Offer receives the rounds 0 to 199. Round 0 starts on EditionDate, each later one
        // CalendarRound days after the one before, and the list ends with the last round.
        Set(new ZoneFeaturedGachaPacksConfig { PremiumPrice = 40, FeaturedPacks = [.. Enumerable.Range(0, FeaturedOffers).Select(Offer)] });
    }

    /// <summary>Creates an offer for the first week of a round of the event calendar.</summary>
    private static FeaturedPacksConfig Offer(int round) =>
        new() { FeaturedPacks = [NpcGachaPackFeatured], OfferStartingTime = EditionDate.AddDays(CalendarRound * round).Ticks, OfferDurationInDays = 7 };

    /// <summary>
    /// Clears the loot list that LootOf returns and names a table instead, so the table's id must
    /// match one added in Write. A pack without a price or favourites keeps the default values for
    /// them.
    /// </summary>
    private static void Pack(
        Key pack, Key pity, ZoneIntData price = default, Key favourites = default, string table = Cards, int cards = CardsPerPack) =>
        Declare(pack, ZoneArchetype.NpcGachaPack, Group.NpcGachaPacks)
            .With(LootOf(pack, energy: 0) with { Loot = [], LootTableId = table })
            .With(new ZoneRandomRewardRollCountConfig { RewardRollCount = cards })
            .With(new ZoneNpcGachaPackConfig { Price = price, RarityPityType = pity, ShardPityType = favourites });

    private static Key Pity(string name, params List<ZonePitySetting> settings) =>
        Declare(NewKey(name), ZoneArchetype.PityType).With(new ZonePityConfig { Pittys = settings });

    /// <summary>
    /// The threshold is one less than sureBy: 40 becomes 39, and 2 becomes 1.
    /// </summary>
    private static ZonePitySetting Mercy(Key reward, int percent, int sureBy) =>
        new() { RewardTypes = [reward], SoftPityRate = percent, HardPityThreshold = sureBy - 1 };
}
