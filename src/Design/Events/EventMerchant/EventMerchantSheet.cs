/*
 * Sets up the trader: his currency, his place on the home stage, and two offer events that run
 * side by side, one with three shelves of goods and one with a single spotlight item. Offer
 * creates an item with its price and limit, and Shelf then adds the category and position, so an
 * offer is complete only after it has passed through Shelf. Prices are in EventMerchantCurrency,
 * which Write declares first.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Deco_Roundabout = NewKey(), Deco_Maypole = NewKey(), FairBackdrop = NewKey();
}

/// <summary>
/// The trader at the fair. His tokens come from the golden pass and the events, and the player keeps them between his visits.
/// </summary>
internal sealed class EventMerchantSheet : ISheet
{
    /// <summary>
    /// Both schedules use this length in place of the default of seven days, so the shelves and the
    /// spotlight open and close together.
    /// </summary>
    private const int Days = 10;

    public void Write()
    {
        Item(EventMerchantCurrency, ZoneArchetype.CurrencyType, Special).Unsellable().In(Group.EventCurrency, Group.UserResources);
        Declare([EventMerchantCategoryOfferEvent, EventMerchantSpotlightOfferEvent], ZoneArchetype.EventClassificationType);
        Declare(
            [EventMerchantItemCategoryProduction, EventMerchantItemCategoryDecoration, EventMerchantItemCategoryCostume,
                EventMerchantItemCategorySpotlight],
            ZoneArchetype.EventMerchantItemCategoryType);
        Declare([NPC_Event_Merchant_M, FairBackdrop], ZoneArchetype.IconType);
        Ornament(Deco_Roundabout, size: (6, 6), price: 15000, level: 24).Height(3.2f);
        Ornament(Deco_Maypole, size: (3, 3), price: 2000, level: 21).Height(3);
        Service(EventMerchant, size: (12, 4)).Height(2.4f);
        StageNamed("Home").Put(Placed(EventMerchant, "EventMerchant"), 80, 10);

        var categories = Entity("TradersShelves", EventMerchantCategory01);
        Schedule(categories, EventMerchantCategoryOfferEvent, days: Days);
        // Offers without a limit, such as the energy and the lamp post, can be bought without a
        // cap. Each id comes from the name of the goods alone, not from the amount or shelf, so
        // offering the same goods twice would ask for the same id twice.
        AddToEntity(new ZoneEventMerchantCategoryOfferConfig
        {
            EventId = categories,
            OfferItems =
            [
                .. Shelf(EventMerchantItemCategoryProduction,
                    Offer(30 * Energy, tokens: 20), Offer(2 * Hourglass, tokens: 25, limit: 3),
                    Offer(1 * DynamiteRegular, tokens: 30, limit: 2),
                    Offer(1 * NpcGachaPackGenericLarge, tokens: 60, limit: 1)),
                .. Shelf(EventMerchantItemCategoryDecoration,
                    Offer(1 * Deco_Maypole, tokens: 90, limit: 1) with { IsShownInEventArea = true },
                    Offer(1 * Deco_RoseArch, tokens: 40, limit: 2),
                    Offer(1 * Deco_LampPost, tokens: 10)),
                .. Shelf(EventMerchantItemCategoryCostume,
                    Offer(1 * OutfitSummer2022, tokens: 120, limit: 1) with { IsShownInEventArea = true }),
            ],
        });

        var spotlight = Entity("TradersSpotlight");
        Schedule(spotlight, EventMerchantSpotlightOfferEvent, days: Days);
        AddToEntity(new ZoneEventMerchantSpotlightOfferConfig
        {
            EventId = spotlight,
            CustomizationType = FairBackdrop,
            OfferItems = [.. Shelf(EventMerchantItemCategorySpotlight, Offer(1 * Deco_Roundabout, tokens: 250, limit: 1))],
        });
    }

    /// <summary>
    /// Copies each offer and changes just these two fields, so IsShownInEventArea, set before, is
    /// kept. Positions start again at 0 on each shelf: the rose arch, second among the decorations,
    /// gets 1.
    /// </summary>
    private static IEnumerable<ZoneEventMerchantOfferItemConfig> Shelf(Key category, params ZoneEventMerchantOfferItemConfig[] offers) =>
        offers.Select((offer, place) => offer with { OfferCategory = category, OrderIndex = place });

    /// <param name="limit">The limit for each visit, or 0 for none.</param>
    private static ZoneEventMerchantOfferItemConfig Offer(ZoneIntData goods, int tokens, int limit = 0) => new()
    {
        EntityId = NewId($"Trader/{DesignIds.NameOf(goods.ZoneType)}"), OfferReward = goods, OfferPrice = tokens * EventMerchantCurrency,
        PurchaseLimit = limit,
    };
}
