/*
 * Runs merchants whose opening is a process: scheduled before the shop opens, running while it is
 * open and finished once it has closed. `UpdateMerchantOnShopClose` computes the next opening and
 * hands it to `ScheduleNextShopOpen`, which starts the process and draws the offers at once, so
 * they exist before the shop opens. Offers are drawn for the last slot layout, and
 * `GetUnlockedSlotOffers` picks those that the unlocked slots show. Purchases, unlocks and skips
 * check their conditions first and publish an event last.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Merchants who open and close at fixed intervals. Each time they open, they have new offers.</summary>
public sealed class ZoneMerchantBuildingLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneMerchantBuildingState, EntityId, EntityId> merchants)
    : ZoneLogic(locator), IZoneMerchantBuildingLogic
{
    public IZoneCompositeListWriteAccess<ZoneMerchantBuildingState, EntityId, EntityId> Data => merchants;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public int GetMaxSlotAmount(Key buildingType) => Design.MerchantBuildingConfig.Get(buildingType).MaxSlotAmount;

    public Key GetMerchantCurrency(Key merchantType) => Design.MerchantBuildingConfig.Get(merchantType).MerchantCurrency;

    public bool HasNewOffers(EntityId entityId) => merchants.Get(entityId).HasNewOffers;

    public ProcessId GetShopOpenProcess(EntityId entityId) => merchants.Get(entityId).ShopOpenProcess;

    public bool IsMerchantAvailable(EntityId entityId, DateTime executionTime) =>
        Processes.IsRunning(GetShopOpenProcess(entityId), executionTime);

    public bool IsNextOpeningScheduled(EntityId entityId, DateTime executionTime) =>
        Processes.IsScheduled(GetShopOpenProcess(entityId), executionTime);

    public DateTime GetShopOpenTime(EntityId entityId) => Processes.GetStartTime(GetShopOpenProcess(entityId));

    public DateTime GetShopCloseTime(EntityId entityId) => Processes.GetEndTime(GetShopOpenProcess(entityId));

    /// <summary>
    /// Rounded up, so 0.2 seconds still count as 1 and the skip price covers a second that has
    /// begun. After the opening has started, the result is 0 or negative.
    /// </summary>
    public int GetSecondsUntilShopOpens(EntityId entityId, DateTime executionTime) => RoundUp(GetShopOpenTime(entityId) - executionTime);

    public int GetSecondsUntilShopCloses(EntityId entityId, DateTime executionTime) => RoundUp(GetShopCloseTime(entityId) - executionTime);

    public ZoneIntData GetHardCurrencySkipPrice(EntityId entityId, DateTime executionTime) =>
        GetPriceOfTime(Key.QuestTime, TimeSpan.FromSeconds(GetSecondsUntilShopOpens(entityId, executionTime)));

    public List<ZoneIntData> GetNextSlotUnlockCosts(EntityId entityId)
    {
        // The number of additional slots is also the position of the next price. Past the end,
        // `ElementAtOrDefault` gives an empty struct whose `Cost` is null, which leads to the
        // refusal.
        var unlocked = merchants.Get(entityId).AdditionalUnlockedSlots;
        return GetConfig(entityId).SlotUnlocks?.ElementAtOrDefault(unlocked).Cost
            ?? throw Refusal($"{NameOf(TypeOf(entityId))} has no price for additional slot {unlocked + 1}");
    }

    /// <summary>Returns the offers grouped by kind, so a position here isn't the one that <see cref="PurchaseOffer"/> takes.</summary>
    public List<ZoneMerchantOfferState> GetUnlockedSlotOffers(EntityId entityId)
    {
        var merchant = merchants.Get(entityId);
        // Counts how many slots each kind has now and takes that many offers of the kind in stored
        // order. With stored kinds Low, Medium, Low, High and current slots Low, Low, it returns
        // positions 0 and 2.
        return
        [
            .. GetSlotKinds(entityId, merchant.AdditionalUnlockedSlots)
                .CountBy(kind => kind)
                .SelectMany(slots => (merchant.Offers ?? []).FindAll(offer => offer.OfferType == slots.Key).Take(slots.Value)),
        ];
    }

    public int GetOfferPosition(EntityId entityId, ZoneMerchantOfferState offer) =>
        (merchants.Get(entityId).Offers ?? []).FindIndex(other => other.Index == offer.Index);

    public void ScheduleNextShopOpen(EntityId entityId, DateTime nextShopOpen)
    {
        // Read first, because a missing distribution throws here, before the process has been
        // started.
        var kinds = GetKindsOfAllSlots(entityId);
        Processes.Start(GetShopOpenProcess(entityId), nextShopOpen, TimeSpan.FromSeconds(GetConfig(entityId).OpenTimeSeconds));
        GenerateNextOffers(entityId, kinds);
    }

    /// <summary>
    /// Prepares the next opening. The intervals stay the same even if this is called late: openings that were missed are skipped, and one
    /// that has begun lasts for the rest of its time.
    /// </summary>
    public void UpdateMerchantOnShopClose(EntityId entityId)
    {
        if (!Processes.IsFinished(GetShopOpenProcess(entityId), Now))
            throw Refusal("Cannot update merchant before it is closed");

        var config = GetConfig(entityId);
        var end = GetShopCloseTime(entityId);
        var cycle = config.OpenTimeSeconds + config.ClosedTimeSeconds;
        // Counts whole cycles since the last closing, plus one to reach the next closing; the
        // opening lies one open time before it. With 100 seconds open and 50 closed, a call 170
        // seconds after closing gives 170 / 150 + 1 = 2 and a start at 300 - 100 = 200. A call at
        // 60 gives 1 and a start at 50, which is already 10 seconds ago. The two times must not
        // add up to 0, or the division throws.
        var cycles = (long)(Now - end).TotalSeconds / cycle + 1;
        ScheduleNextShopOpen(entityId, end.AddSeconds(cycles * cycle - config.OpenTimeSeconds));
    }

    /// <param name="entityId">The merchant.</param>
    /// <param name="offerIndex">The offer's position in the merchant's record, which can differ from its <c>Index</c>.</param>
    public void PurchaseOffer(EntityId entityId, int offerIndex)
    {
        if (!IsMerchantAvailable(entityId, Now))
            throw Refusal("Cannot purchase an offer when the merchant is closed");

        var offers = merchants.Get(entityId).Offers ?? [];
        // The bounds are tested before the list is indexed. The last test rejects offers that were
        // generated for slots still locked.
        if (offerIndex < 0
            || offerIndex >= offers.Count
            || !GetUnlockedSlotOffers(entityId).Exists(x => x.Index == offers[offerIndex].Index))
        {
            throw Refusal($"The merchant shows no offer {offerIndex}");
        }

        var offer = offers[offerIndex];
        if (offer.Purchased)
            throw Refusal($"Offer {offerIndex} was already purchased");

        // Both checks come before the first change, so a refusal leaves the offer unsold and the
        // player's items untouched.
        Locator.ItemLogic.EnsurePayable([offer.Cost], useHardCurrency: false);
        Locator.ItemLogic.EnsureSellable([offer.Offer]);

        offers[offerIndex] = offer with { Purchased = true };
        Locator.ItemLogic.Deduct(offer.Cost, useHardCurrency: false);
        GrantLoot(EntityId.Invalid, offer.Offer);
        Locator.QuestSystems.ActionPerformed(
            Key.QuestActionMerchantPurchase, offer.Offer.ZoneType, CurrentStage, entityId, offer.Offer.Value);
        // Reads the offers again, now with the new mark. Once all visible ones are purchased the
        // open process is skipped; offers of locked slots don't prevent that.
        if (GetUnlockedSlotOffers(entityId).TrueForAll(shown => shown.Purchased))
            Processes.Skip(GetShopOpenProcess(entityId));

        Publish(new ZoneMerchantOfferPurchasedEvent(entityId));
    }

    public void UnlockSlot(EntityId entityId, bool useHardCurrency)
    {
        var merchant = merchants.Get(entityId);
        var config = GetConfig(entityId);
        // Initial and additional slots count together: with 2 initial, 3 additional and a maximum
        // of 5, the unlock is refused.
        if (config.InitialSlotAmount + merchant.AdditionalUnlockedSlots >= config.MaxSlotAmount)
            throw Refusal("All slots already unlocked");

        var costs = GetNextSlotUnlockCosts(entityId);
        Locator.ItemLogic.Deduct(costs, useHardCurrency);
        // Offers were also generated for locked slots, so raising the count lets
        // `GetUnlockedSlotOffers` show more without a new draw.
        merchants.Set(merchant with { AdditionalUnlockedSlots = merchant.AdditionalUnlockedSlots + 1 });
        Publish(new ZoneMerchantSlotUnlockedEvent(entityId, costs));
    }

    public void SkipTimer(EntityId id)
    {
        if (IsMerchantAvailable(id, Now))
            throw Refusal("Cannot skip merchant while it is open");

        if (!IsNextOpeningScheduled(id, Now))
            throw Refusal("Cannot skip merchant before its next opening is scheduled");

        // The price depends on the time left, so it has to be taken before the process is moved to
        // now.
        Locator.HardCurrencyLogic.PayWithHardCurrency(GetHardCurrencySkipPrice(id, Now));
        Processes.RescheduleProcess(GetShopOpenProcess(id), Now);
        Publish(new ZoneMerchantTimerSkippedEvent(id));
    }

    /// <summary>
    /// Replaces the whole set of offers, purchased ones included, when the filter matches the item
    /// of at least one. The return value tells whether that happened.
    /// </summary>
    public bool RefreshOfferIfNecessary(EntityId entityId, Func<Key, bool> offerFilter)
    {
        if (merchants.Get(entityId).Offers?.Exists(offer => offerFilter(offer.Offer.ZoneType)) != true)
            return false;

        GenerateNextOffers(entityId, GetKindsOfAllSlots(entityId));
        return true;
    }

    public void MarkCurrentOffersAsSeen(EntityId entityId)
    {
        merchants.Set(merchants.Get(entityId) with { HasNewOffers = false });
        Publish(new ZoneNewMerchantOffersMarkedAsSeenEvent(entityId));
    }

    /// <summary>
    /// Creates offers, also for locked slots. No item is offered twice, and a slot without a possible item uses no random number.
    /// </summary>
    private void GenerateNextOffers(EntityId entityId, List<ZoneMerchantOfferType> kinds)
    {
        // `FindAll` creates a new list, so removing drawn items below leaves the configuration
        // intact.
        var pool = (GetConfig(entityId).Offers ?? []).FindAll(entry => Locator.UnlockLogic.IsTypeUnlocked(entry.Offer.ZoneType));
        var offers = new List<ZoneMerchantOfferState>();
        foreach (var (slot, kind) in kinds.Index())
        {
            var candidates = pool.FindAll(entry => entry.OfferType == kind);
            // The slot number is still used up. If slot 1 of 3 finds nothing, the list holds
            // `Index` 0 and 2 at positions 0 and 1.
            if (candidates.Count == 0)
                continue;

            var drawn = candidates[Locator.RandomLogic.Roll(candidates.Count)];
            offers.Add(new() { Index = slot, Offer = drawn.Offer, Cost = drawn.Cost, OfferType = kind });
            pool.RemoveAll(entry => entry.Offer.ZoneType == drawn.Offer.ZoneType);
        }

        merchants.Set(merchants.Get(entityId) with { Offers = offers, HasNewOffers = true });
    }

    /// <summary>
    /// Takes the last distribution: 4 entries give position 3. Without any, position 0 is asked for
    /// and `GetSlotKinds` refuses.
    /// </summary>
    private List<ZoneMerchantOfferType> GetKindsOfAllSlots(EntityId entityId) =>
        GetSlotKinds(entityId, Math.Max((GetConfig(entityId).Distributions?.Count ?? 0) - 1, 0));

    private List<ZoneMerchantOfferType> GetSlotKinds(EntityId entityId, int additionalSlots) =>
        GetConfig(entityId).Distributions?.ElementAtOrDefault(additionalSlots).OfferTypes
        ?? throw Refusal($"{NameOf(TypeOf(entityId))} has no distribution for {additionalSlots} additional slots");

    private ZoneMerchantBuildingConfig GetConfig(EntityId entityId) => Design.MerchantBuildingConfig.Get(TypeOf(entityId));

    private static int RoundUp(TimeSpan time) => (int)Math.Ceiling(time.TotalSeconds);
}
