/*
 * Builds a World and registers answers for the paths that the goods logic asks for: fixed values
 * for the features around it, and real logic objects for currencies, storage, stage inventories,
 * fragments, prices and items. These objects get the same locator and so reach each other through
 * it. A test changes World, calls the logic through Locator and looks at World or Others
 * afterwards.
 */
using Pallmere.ZoneSimulation.Tests.Simulation;

namespace Pallmere.ZoneSimulation.Tests.Items;

/// <summary>
/// The real stores of goods over the small farm's design and state, among features that answer as a test needs them. Everything is
/// unlocked.
/// </summary>
internal sealed class GoodsZone
{
    public GoodsZone()
    {
        // Put off until the first question, so that a test can still change World.Config after the
        // constructor.
        var design = new Lazy<IZoneGameDesign>(() => new ZoneGameDesignAccess(World.Config));
        var currencies = new ZoneCharacterDataResolver(World.Player);
        var cache = new ZoneDataAccessFactory.DataCache();
        var storage = ZoneDataAccessFactory.CreateSingleContainerListResolver(x => x.ZoneType, ref World.Player.StorageContent, cache);
        var fragments = ZoneDataAccessFactory.CreateSingleContainerListResolver(x => x.Key, ref World.Player.FragmentState, cache);
        var inventories = ZoneDataAccessFactory.CreateDictionaryListResolver(
            World.State.Stages, stage => stage.EntityId, stage => ref stage.StageInventory, cache);

        // The design is answered by a function, but World.Now is read here once, so moving the
        // clock later doesn't change the execution time that the logic sees.
        Others
            .Answer("GameDesign", _ => design.Value)
            .Answer("MessageHub", World.Hub)
            .Answer("GetCurrentActionExecutionTime", World.Now)
            .Answer("StageLogic.CurrentStage", EntityIdConstants.HomeStage)
            .Answer("UnlockLogic.IsFeatureUnlocked", true)
            .Answer("UnlockLogic.IsTypeUnlocked", true)
            .Answer("ProductionLogic.HasProductionBuildingFor", true)
            .Answer("IntDataLogic", new ZoneIntDataLogic(Others.Locator))
            .Answer("IntDataListLogic", new ZoneIntDataListLogic(Others.Locator))
            .Answer("HardCurrencyLogic", new ZoneHardCurrencyLogic(Others.Locator, currencies))
            .Answer("SoftCurrencyLogic", new ZoneSoftCurrencyLogic(Others.Locator, currencies))
            .Answer("StorageLogic", new ZoneStorageLogic(Others.Locator, storage))
            .Answer("StageInventoryLogic", new ZoneStageInventoryLogic(Others.Locator, inventories))
            .Answer("FragmentLogic", new ZoneFragmentLogic(Others.Locator, fragments))
            .Answer("PricingLogic", new ZonePricingLogic(Others.Locator))
            .Answer("ItemLogic", new ZoneItemLogic(Others.Locator));
    }

    public World World { get; } = new();

    public RecordedZone Others { get; } = new();

    public IZoneLocator Locator => Others.Locator;

    public void Refuses(string message, Action operation)
    {
        // The calls are cleared first, so that those made while the test was set up don't count
        // against the operation.
        var before = World.Snapshot();
        Others.Calls.Clear();

        Assert.Equal(message, Assert.Throws<ZoneSimulationException>(operation).Message);

        // A refusal must come before the first change: neither the state may differ nor a call to
        // another feature be recorded.
        Assert.Equal(before, World.Snapshot());
        Assert.Empty(Others.Calls);
    }
}
