/*
 * Opens one treasure by passing the seed to the logic that fits the entity's archetype, which is
 * looked up in the zone on execution. The two GetDynamic methods work out feature labels and store
 * them in the struct, where FeatureMainType and FeatureSubType read them. Those properties hold
 * defaults until then.
 */
namespace Modules.ZoneSimulation.Actions;

/// <summary>Opens a treasure with contents that the server has drawn. They are computed from the seed.</summary>
public struct ZoneCollectRandomTreasureAction : IMultiplayerAction, IZoneDynamicFeatureMainType, IZoneDynamicFeatureSubType
{
    public required EntityId EntityId;
    public required ulong Seed;
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    private MainFeature _featureMainType;
    private string? _featureSubType;

    public readonly MainFeature FeatureMainType => _featureMainType;
    public readonly string? FeatureSubType => _featureSubType;

    /// <summary>
    /// Writes to the struct itself, so a call on a copy leaves the fields of the original unset.
    /// </summary>
    public MainFeature GetDynamicFeatureMainType(IZoneLocator locator)
    {
        var archetype = GetArchetype(locator);
        _featureMainType = archetype switch
        {
            ZoneArchetype.GiftableTreasure => MainFeature.GiftableTreasure,
            ZoneArchetype.LockableTreasure => MainFeature.LockableTreasure,
            _ => throw Unsupported(archetype),
        };
        return _featureMainType;
    }

    public string GetDynamicFeatureSubType(IZoneLocator locator)
    {
        // Depends on the stage that the player is in, not on the treasure.
        _featureSubType = locator.StageLogic.CurrentStage == EntityIdConstants.RiftStage ? "open_rift_chest" : "open_chest";
        return _featureSubType;
    }

    public readonly void ExecuteOn(IZoneLocator locator)
    {
        var archetype = GetArchetype(locator);
        // Accepts the same two archetypes as GetDynamicFeatureMainType. Only lockable treasures
        // receive UseHardCurrency, because giftable ones cost nothing.
        switch (archetype)
        {
            case ZoneArchetype.LockableTreasure:
                locator.LockableTreasureLogic.Collect(EntityId, Seed, UseHardCurrency);
                break;
            case ZoneArchetype.GiftableTreasure:
                locator.GiftableTreasureLogic.Collect(EntityId, Seed);
                break;
            default:
                throw Unsupported(archetype);
        }
    }

    private readonly ZoneArchetype GetArchetype(IZoneLocator locator) =>
        ZoneKeyLookUp.GetArchetype(locator.ZoneTypeLogic.Get(EntityId));

    private static ZoneSimulationException Unsupported(ZoneArchetype archetype) =>
        new($"Non support archetype {GameEnum.GetName(archetype)}");
}
