/*
 * Buys from the event merchant, once from the offers by category and once from the spotlight. Each
 * test schedules the event type, ties offers to event ids in the design and joins the event before
 * a purchase can succeed. The remaining currency then shows which purchases went through.
 */
using Modules.ZoneSimulation.Actions.EventMerchant;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class EventMerchantTests : EventTest
{
    /// <summary>
    /// Only Step1 has a limit. Step2 leaves it unset, and Step3 is cheap enough to buy, so its
    /// refusal comes from the reward.
    /// </summary>
    private static readonly List<ZoneEventMerchantOfferItemConfig> Offers =
    [
        new() { EntityId = Step1, OfferPrice = new(Key.SoftCurrency, 10), OfferReward = Eggs(2), PurchaseLimit = 1 },
        new() { EntityId = Step2, OfferPrice = new(Key.SoftCurrency, 40), OfferReward = Milk(1) },
        new() { EntityId = Step3, OfferPrice = new(Key.SoftCurrency, 1), OfferReward = Ungrantable },
    ];

    [Fact]
    public void Limits_and_marks_last_for_one_event()
    {
        var buy = new ZoneEventMerchantCategoryOfferPurchaseAction { EntityId = Step1 };
        Schedule(Key.EventMerchantCategoryOfferEvent);
        // Both events sell the same offers, so it is the change of event that frees the limit of
        // Step1 again.
        Design.EventMerchantCategoryOfferConfigs =
            [new() { EventId = First, OfferItems = Offers }, new() { EventId = Second, OfferItems = Offers }];
        World.Refuses(buy, "You are not participating on a Event with type: EventMerchantCategoryOfferEvent");
        World.Execute(new ZoneParticipateOnEventMerchantCategoryOfferAction { EventId = First });
        World.Execute(new ZoneEventMerchantCategoryOfferSeenEvent { Category = Key.Eggs });
        World.Execute(buy);
        World.Refuses(buy, $"Offer purchase limit reached for offer {Step1}");
        World.Refuses(buy with { EntityId = Step3 }, UngrantableRefusal);
        World.Refuses(buy with { EntityId = Pass }, $"The merchant has no offer {Pass}");
        Assert.True(Zone.EventMerchantCategoryOfferLogic.IsCategorySeen(Key.Eggs));

        GoToDay(10);
        World.Execute(new ZoneFinishEventMerchantCategoryOfferEventAction());
        World.Execute(new ZoneParticipateOnEventMerchantCategoryOfferAction { EventId = Second });
        World.Execute(buy);

        // Two purchases at 10 take the currency from 100 to 80 and bring 2 * 2 eggs, so the
        // refused attempts cost nothing.
        Assert.Equal([80, 4], Stock(Key.SoftCurrency, Key.Eggs));
        Assert.False(Zone.EventMerchantCategoryOfferLogic.HasSeenAnyCategory());
    }

    [Fact]
    public void A_spotlight_offer_without_a_limit_reads_as_sold_out_but_is_sold()
    {
        Schedule(Key.EventMerchantSpotlightOfferEvent);
        Design.EventMerchantSpotlightOfferConfigs = [new() { EventId = First, OfferItems = [Offers[1]] }];
        World.Execute(new ZoneParticipateOnEventMerchantSpotlightOfferAction { EventId = First });
        Assert.True(Zone.EventMerchantSpotlightOfferLogic.IsAnySpotlightOfferBuyable());

        World.Execute(Buy());
        // After one purchase 60 is left, which would pay for another at 40, so this answer comes
        // from the unset limit and not from the currency. The action itself still sells, until the
        // third attempt finds only 20.
        Assert.False(Zone.EventMerchantSpotlightOfferLogic.IsAnySpotlightOfferBuyable());
        World.Execute(Buy());

        World.Refuses(Buy(), "Not enough currency to purchase offer due to missing resources: 20 SoftCurrency;");

        static ZoneEventMerchantSpotlightOfferPurchaseAction Buy() => new() { OfferEntityId = Step2 };
    }
}
