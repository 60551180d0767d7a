/*
 * Decides how the simulated player gets goods, coins and rewards. Need is the usual way in: it
 * books a demand in _claims and passes any new shortage to Provide, which chooses between coins, a
 * recipe, a task and gathering. Produce and Start ask Need for the ingredients in turn, so one
 * demand can run down a whole chain of recipes. Once _hasActed is set, Need refuses further items,
 * which holds back the work that depends on them. DoChores collects what is ready on the current
 * stage, and Earn runs the side work with animals, orders, ferry and tasks.
 */
using Modules.ZoneSimulation.Actions.Merchant;

namespace Pallmere.Design.Tests;

// This part gets the goods that are needed.
public sealed partial class SimulatedPlayer
{
    /// <summary>The energy that is kept for the story while the player only works on orders and tasks.</summary>
    private const int Reserve = 60;

    /// <summary>Animals are fed until this number of their goods is in the storage.</summary>
    private const int Larder = 4;

    /// <summary>
    /// The goods that are already reserved in this turn, and how many of the missing ones are being produced. Earlier goals come first.
    /// </summary>
    private readonly Dictionary<Key, (int Wanted, int Planned)> _claims = [];

    /// <summary>
    /// True only while Earn runs without urgency; Need then adds Reserve to a demand for energy.
    /// </summary>
    private bool _keepsReserve;

    /// <summary>
    /// Built on first use and then kept. A good can have several recipes, and a good without any
    /// gives an empty group instead of an error.
    /// </summary>
    private ILookup<Key, ZoneRecipeConfig> WaysToMake => field ??= Design.Recipes.ToLookup(recipe => recipe.ProducedGood);

    /// <summary>
    /// Count visits the whole list, where All would stop at the first missing item, so the other
    /// items are claimed and worked on too. An empty list counts as available.
    /// </summary>
    private bool Need(IEnumerable<ZoneIntData> items) => items.Count(item => !Need(item)) == 0;

    /// <summary>Returns whether an item is available. If not, the player begins to work on it.</summary>
    private bool Need(ZoneIntData item)
    {
        if (_hasActed)
            return false;
        var (key, (wanted, planned)) = (item.ZoneType, _claims.GetValueOrDefault(item.ZoneType));
        // Energy is compared but not claimed or provided. With the reserve on, a demand of 20
        // needs 80.
        if (key is Energy or MergeTwoEnergy)
            return AmountOf(key) >= item.Value + (_keepsReserve ? Reserve : 0);

        // Demands for the same good add up within a turn. With 3 in stock, a demand of 5 leaves 2
        // missing and plans 2. A second demand of 4 raises Wanted to 9 and the shortage to 6, and
        // as 2 are already planned, just 4 more are produced. The claim is stored before Provide
        // runs, because Provide can come back here for the same good.
        var missing = (wanted += item.Value) - AmountOf(key);
        _claims[key] = (wanted, Math.Max(planned, missing));
        if (missing > planned)
            Provide(key, missing, alreadyPlanned: planned);
        return missing <= 0;
    }

    /// <summary>
    /// Raises Planned but not Wanted, so the stock is ignored. With 2 planned and an amount of 6,
    /// Provide gets 8 missing and 2 already planned, which leaves the 6 to make.
    /// </summary>
    private void ProvideMore(Key item, int amount)
    {
        var (wanted, planned) = _claims.GetValueOrDefault(item);
        _claims[item] = (wanted, planned + amount);
        Provide(item, planned + amount, planned);
    }

    /// <summary>
    /// The order is the preference: a recipe goes before a task, and gathering is left for goods
    /// that neither supplies.
    /// </summary>
    private void Provide(Key item, int missing, int alreadyPlanned)
    {
        if (item == SoftCurrency)
            EarnCoins();
        else if (WaysToMake.Contains(item))
            Produce(RecipeOf(item), missing, alreadyPlanned);
        else if (!WorkOnTaskThatPays(item))
            Gather(item);
    }

    /// <summary>Returns whether an item can be used on the stage. Goods in the inventory of a stage only count there.</summary>
    private bool IsAtHand(Key item, EntityId stage)
    {
        // An item without a storage entry gives null here and so counts as usable anywhere.
        if (stage == Here || Design.StorageItem.TryGet(item)?.StorageBuilding != StageInventory)
            return true;
        GoTo(stage);
        return false;
    }

    /// <summary>
    /// Takes the first recipe listed and throws if there is none, so callers need a good that can
    /// be made. Provide checks this beforehand.
    /// </summary>
    private ZoneRecipeConfig RecipeOf(Key good) => WaysToMake[good].First();

    private void Produce(ZoneRecipeConfig recipe, int missing, int alreadyPlanned)
    {
        var good = recipe.ProducedGood;
        var maker = recipe.ProductionLocations[0];
        if (!game.UnlockLogic.IsTypeUnlocked(good))
            return;
        var makers = WaysToMake[good]
            .SelectMany(way => way.ProductionLocations)
            .SelectMany(All)
            .ToList();
        var underWay = makers.SelectMany(game.ProductionLogic.GetAllProductions)
            .Where(process => game.ProductionLogic.GetTypeOfProduction(process) == good).ToList();
        // Finished goods elsewhere are fetched before more are started, since DoChores collects
        // just on the current stage. A process under way also proves that makers isn't empty.
        if (underWay.Exists(process => game.ProductionLogic.IsFinished(process, Now)) && StageOf(makers[0]) != Here)
            GoTo(StageOf(makers[0]));

        // Rounds up to whole batches. With 7 missing, 2 planned and one process of 3 under way, (7
        // - 3 + 2) / 3 gives 2 batches. The larger of the two amounts is subtracted, not their
        // sum, because planned goods may already be among those under way. A surplus gives zero or
        // less, and the loop doesn't run.
        var batches = (missing - Math.Max(alreadyPlanned, underWay.Count * recipe.ProducedGoodsAmount) + recipe.ProducedGoodsAmount - 1)
            / recipe.ProducedGoodsAmount;
        // The first building is a must, whatever the coins. A further one has to be worth it: more
        // than one batch is open and CanSpare agrees.
        if (makers.Count == 0 || batches > 1 && CanSpare(maker))
            Buy(maker);
        for (var batch = 0; batch < batches && makers.Count > 0 && !_hasActed; batch++)
        {
            Start(recipe);
            // Tending and refuelling aren't done per batch, so one call is enough.
            if (Is(maker, ZoneArchetype.Animals) || Is(maker, ZoneArchetype.AutoProduction))
                break;
        }
    }

    /// <summary>
    /// Begins one batch. Ingredients are checked before a place is sought, so missing ones are
    /// worked on even while the buildings are full.
    /// </summary>
    private void Start(ZoneRecipeConfig recipe)
    {
        var good = recipe.ProducedGood;
        var maker = recipe.ProductionLocations[0];
        var places = WaysToMake[good]
            .SelectMany(way => way.ProductionLocations)
            .Reverse()
            .SelectMany(All);
        if (Is(maker, ZoneArchetype.Animals))
        {
            Tend(maker);
        }
        else if (Is(maker, ZoneArchetype.AutoProduction))
        {
            // First throws on an empty sequence, so a building must stand by now. Produce checks
            // that before it calls.
            var well = places.First();
            if (game.AutoProductionLogic.NeedRefuel(well) && Need(1 * game.AutoProductionLogic.GetRefuelItem(well)))
                Act(new ZoneAutoProductionRefuelAction { Id = well }, Errand, HomeStage);
        }
        else if (Need(recipe.Ingredients) && places.FirstOrDefault(HasRoom) is { IsValid: true } place)
        {
            if (Is(maker, ZoneArchetype.FarmPlotType))
                Act(new ZoneFarmPlotSeedAction { Id = place, Recipe = good }, Tap, HomeStage);
            else
                Act(new ZoneProductionStartAction { Id = place, ZoneType = good }, Errand, StageOf(place));
        }
    }

    /// <summary>
    /// A farm plot holds one production. A building counts its queue and the good in production: 2
    /// queued and 1 running fill 3 slots.
    /// </summary>
    private bool HasRoom(EntityId place) => Is(TypeOf(place), ZoneArchetype.FarmPlotType)
        ? game.ProductionLogic.TryGetProduction(place) is null
        : !game.ConstructionLogic.IsUnderConstruction(place) && game.ProductionBuildingLogic.GetInfo(place, Now) is var info
            && info.QueuedGoods.Count + (info.GoodInProduction.IsValid ? 1 : 0) < info.SlotsUnlocked;

    private void Tend(Key kind)
    {
        var animals = All(kind).ConvertAll(animal => game.AnimalLogic.GetInfo(animal, Now));
        // Travelling is enough, because DoChores collects the gift once the player is there.
        if (animals.Exists(animal => animal.State == ZoneAnimalInfo.AnimalState.GiftReady))
            GoTo(HomeStage);
        if (animals.Exists(animal => animal.State is ZoneAnimalInfo.AnimalState.NoFeed or ZoneAnimalInfo.AnimalState.Producing))
            Feed(kind);
        // One sleeper at a time, so the price is claimed once even if several animals sleep.
        foreach (var sleeper in animals.Where(animal => animal.State == ZoneAnimalInfo.AnimalState.Sleeping).Take(1))
        {
            if (Need(game.AnimalLogic.GetPriceToReviveAnimal(kind)))
                Act(new ZoneAnimalReviveAction { Id = sleeper.ReferenceId, AnimalType = kind }, Errand, HomeStage);
        }
    }

    private void Feed(Key kind)
    {
        var portion = game.AnimalLogic.GetFeedType(kind);
        // The trough is checked first, so nothing is claimed while there is no empty one. The
        // demand is for the ingredients of the feed, not for the feed itself.
        if (game.AnimalFeedLogic.GetEmptyFeedingSlotsForFeed(portion, Now) is [var trough, ..] && Need(RecipeOf(portion).Ingredients))
            Act(new ZoneFeedAnimalAction { Id = trough, AnimalFeed = portion }, Errand, HomeStage);
    }

    /// <summary>Collects everything that is ready on this stage.</summary>
    private void DoChores()
    {
        // Finished productions come before animals, and one entity is handled per call. If nothing
        // is ready, the default entity is invalid and neither branch runs.
        var ready = game.ProductionLogic.Data.Where(work => game.ProductionLogic.IsFinished(work.ProcessId, Now))
            .Select(work => work.EntityId)
            .Concat(game.AnimalLogic.Data.Select(animal => animal.EntityId)).Where(entity => StageOf(entity) == Here)
            .FirstOrDefault(IsReady);
        if (ready.IsValid && game.ResourceFactoryLogic.IsResourceFactory(ready))
            Act(new ZoneResourceFactorySpawnAction { Id = ready }, seconds: 0);
        else if (ready.IsValid)
            Collect(ready, Tap);

        // Plots and production buildings need no further test, as finished work brought them into
        // the query. Animals are listed in any state, so theirs is checked here.
        bool IsReady(EntityId entity) => game.UnlockLogic.IsEntityUnlocked(entity) && ZoneKeyLookUp.GetArchetype(TypeOf(entity)) switch
        {
            ZoneArchetype.Animals => game.AnimalLogic.GetInfo(entity, Now).State
                is ZoneAnimalInfo.AnimalState.Collectable or ZoneAnimalInfo.AnimalState.GiftReady,
            ZoneArchetype.ResourceFactoryType => game.ResourceFactoryLogic.HasFinishedResource(entity, Now),
            ZoneArchetype.AutoProduction => game.AutoProductionLogic.HasFinishedProductions(entity, Now),
            ZoneArchetype.FarmPlotType or ZoneArchetype.ProductionBuilding => true,
            _ => false,
        };
    }

    private void Collect(EntityId entity, int seconds) =>
        Act(new ZoneCollectAction { Id = entity, ZoneType = TypeOf(entity) }, seconds, StageOf(entity));

    private bool IsForSale(Key type) => game.UnlockLogic.IsTypeUnlocked(type) && !game.RestrictionLogic.IsRestricted(type)
        && !Design.Constructions.Get(type).CannotBeBought;

    /// <summary>
    /// At a price of 200, more than 1100 coins must be there, so the purchase leaves plenty for
    /// other needs.
    /// </summary>
    private bool CanSpare(Key type) =>
        IsForSale(type) && AmountOf(SoftCurrency) > 500 + 3 * game.PricingLogic.GetPrice(type).Costs[0].Value;

    private void Buy(Key type)
    {
        // An empty list of costs passes Need even after an action, so _hasActed is checked as
        // well.
        if (!IsForSale(type) || !Need(game.PricingLogic.GetPrice(type).Costs) || _hasActed)
            return;
        if (Here != HomeStage)
            GoTo(HomeStage);
        else if (FirstChapter.TryPurchase(game, type) is { } purchase)
            Act(purchase, Journey);
        else
            DealWithOne(LeftOn(HomeStage));
    }

    private void Brew(Key kitchen)
    {
        // Goes on only if exactly one such building stands; none or several end the attempt.
        if (All(kitchen) is not [var built] || game.ConversionBuildingLogic.IsOnCooldown(built, Now))
            return;
        var source = game.ConversionBuildingLogic.GetConversionBuildingConfig(kitchen).SourceResources[0];
        // Adding 1 after the integer division makes sure that the milestone is reached: 25 to go
        // at 10 per item gives 3 items. An exact 20 also gives 3.
        var amount = game.ConversionBuildingLogic.GetAmountUntilNextMileStone(built) / source.Value + 1;
        if (Need(amount * source.ZoneType))
            Act(new ZoneConversionBuildingConvertItemAction { Id = built, ItemType = source.ZoneType, Amount = amount }, Errand, HomeStage);
    }

    private void LoadFerry()
    {
        var boat = game.BoatLogic;
        // The checks follow the order of a trip: collect rewards, start boarding, then load
        // crates. A null or empty list of requests also leads to boarding. After SentAway there is
        // nothing to do but wait.
        if (boat.IsRewardReadyForCollection(Now) && boat.GetBoatState(Now) is not (BoatState.Tutorial or BoatState.BoardingStarted))
            Act(new ZoneBoatApplyRewardsAction(), Errand, HomeStage);
        else if (boat.GetBoatData().OrderConfig.Requests is not [_, ..] requests || boat.GetBoatState(Now) == BoatState.Arrived)
            Act(new ZoneBoatStartBoardingAction(), Errand, HomeStage);
        else if (boat.GetBoatState(Now) != BoatState.SentAway)
            LoadNextCrate(requests);
    }

    private void LoadNextCrate(ZoneBoatCrateRequestConfig[] requests)
    {
        var crates = Enumerable.Range(0, Design.ZoneBoatConfig.CrateCount);
        // The same requests apply to each crate, so 3 crates with 2 requests give 6 parts, crate
        // by crate. Taking just the first open part keeps the later ones from claiming goods.
        var open = crates.SelectMany(crate => requests.Index().Select(request => (Crate: crate, request.Index, request.Item.Request)))
            .Where(part => !game.BoatLogic.IsItemInCrateFilled(part.Crate, part.Index));
        foreach (var (crate, index, goods) in open.Take(1).ToList())
        {
            if (Need(goods))
                Act(new ZoneBoatDepositCrateAction { RequestIndex = index, CrateIndex = crate, UseConsumable = false }, Errand, HomeStage);
        }
    }

    private void VisitPedlar()
    {
        var merchants = game.MerchantBuildingLogic;
        var pedlar = EntityIdConstants.GiftMerchant;
        // A shop whose time is over is updated before its offers are read, so the purchase waits
        // for a later turn.
        if (Now >= merchants.GetShopCloseTime(pedlar))
            Act(new ZoneUpdateMerchantBuildingOnShopCloseAction { Id = pedlar }, Tap, HomeStage);
        else if (merchants.IsMerchantAvailable(pedlar, Now) && Need(merchants.GetUnlockedSlotOffers(pedlar)[0].Cost))
            Act(new ZoneBuyMerchantBuildingOfferAction { Id = pedlar, OfferIndex = 0 }, Errand, HomeStage);
    }

    private void Earn(bool isUrgent)
    {
        // Has to be cleared again at the end, or goals of the story would also be held back by the
        // reserve.
        _keepsReserve = !isUrgent;
        foreach (var kind in ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.Animals).Where(game.UnlockLogic.IsTypeUnlocked))
        {
            if (game.AnimalLogic.GetAmount(kind) > 0 && AmountOf(game.AnimalLogic.GetProductionType(kind)) < Larder)
                Tend(kind);
        }

        FillOrder();
        if (JoinsIn && game.UnlockLogic.IsTypeUnlocked(BoatSignboard))
            LoadFerry();
        WorkOnEasiestTask();
        _keepsReserve = false;
    }

    /// <summary>Earns coins with tasks, because everything else costs coins first.</summary>
    private void EarnCoins()
    {
        var board = game.OrderBoardLogic;
        // Takes only an order that can be filled from stock. Working on missing goods could lead
        // through Buy and Need back to here for more coins.
        foreach (var slot in Enumerable.Range(0, board.GetSlotsAmount()).Where(slot => board.IsOrderFulfillable(slot, Now)).Take(1))
            Act(new ZoneOrderCompleteAction { SlotIndex = slot }, Errand, HomeStage);
        WorkOnEasiestTask();
    }

    /// <summary>Works on the order that can be completed fastest.</summary>
    private void FillOrder()
    {
        var board = game.OrderBoardLogic;
        var slots = Enumerable.Range(0, board.GetSlotsAmount())
            .Where(slot => !board.IsTimerActive(slot, Now) && !board.IsVideoAdOrderSlot(slot));
        // Following a single order keeps slower ones from claiming goods. The sort is stable, so
        // the lower slot wins a tie.
        foreach (var slot in slots.OrderBy(slot => board.GetSlotData(slot).OrderConfigData.Stacks.Sum(SecondsToMake)).Take(1).ToList())
        {
            if (Need(board.GetSlotData(slot).OrderConfigData.Stacks))
                Act(new ZoneOrderCompleteAction { SlotIndex = slot }, Journey, HomeStage);
        }

        // With 5 wanted, 3 in stock and 60 seconds each, this gives 120. Time for ingredients
        // isn't included. The recipe is looked up even if nothing is missing, so each good of an
        // order must have one.
        int SecondsToMake(ZoneIntData goods) =>
            Math.Max(0, goods.Value - AmountOf(goods.ZoneType)) * RecipeOf(goods.ZoneType).ProductionTime;
    }
}
