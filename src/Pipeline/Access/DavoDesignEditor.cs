/*
 * Gives editing tools read and write access to the design records held in the authoring assets.
 * Keyed tables come from three routes: property initializers open the list-based ones, the
 * constructor creates the two video ad tables, and reflection then creates the others. Settings
 * that exist once are not held here: their getters go through ToConfig and their setters through
 * SetValue, so the asset remains the single source. A caller changes such a setting by reading the
 * record, altering its copy and assigning it back.
 */
namespace Pallmere.Pipeline;

/// <summary>
/// Changes the design in the open asset store. A game that runs on the assets sees the changes; the sheets stay as they are.
/// </summary>
[Spare]
public sealed partial class DavoDesignEditor : IGameDesignWriteAccess
{
    /// <summary>
    /// Passed to the tables that SingleListUniqueKey creates, so they share one cache object for as
    /// long as this editor lives.
    /// </summary>
    private readonly ZoneDataAccessFactory.DataCache _dataCache = new();

#pragma warning disable CS8618 // Reflection fills the remaining tables.
    /// <summary>
    /// Property initializers run before this body, so the player level, skip time, weight table and
    /// recipe properties already have values when reflection starts.
    /// </summary>
    public DavoDesignEditor()
#pragma warning restore CS8618
    {
        // These records can also belong to placed objects, so reflection skips their tables.
        VideoAdRewardsConfigs = new EntityAccessor<ZoneVideoAdRewardsConfig>();
        VideoAdConfigs = new EntityAccessor<ZoneVideoAdConfig>();
        // Must stay last: the fill creates tables only for properties that have none yet, so a
        // special accessor has to be in place before this call. The two interfaces tell it which
        // sets of tables to look at.
        DesignAccessUtilities.FillPropertiesWithReflection(this, typeof(IEntityDesignWriteAccess), typeof(IZoneTypeDesignWriteAccess));
    }

    /// <summary>
    /// Keyed by the int level record key. DavoTransitioningDesignAccess opens its PlayerLevels
    /// through the same ListConfigs call.
    /// </summary>
    public IZoneListWriteAccess<ZonePlayerLevelConfig, int> PlayerLevelConfigs { get; } = ListConfigs.OpenPlayerLevels();

    public IZoneListWriteAccess<ZoneSkipTimeConfig, int> SkipTimeConfigs { get; } = ListConfigs.OpenSkipTimes();

    public IZoneListWriteAccess<ZoneWeightTableConfig, string> WeightTables { get; } = ListConfigs.OpenWeightTables();

    /// <summary>
    /// This instance has result caches of its own. A lookup made here doesn't fill the caches of
    /// the recipe table in DavoTransitioningDesignAccess, or the reverse.
    /// </summary>
    public IZoneRecipesResolverWriteAccess Recipes { get; } = new DavoRecipeWriteAccess();

    /// <summary>
    /// Has no setter, unlike the settings below, so a change to this record has to go through
    /// SetValue with the same two type arguments.
    /// </summary>
    public ZoneFriendshipConfig FriendshipConfig => ToConfig<ZoneFriendshipConfig, ZoneFriendshipConfigWrapper>();

    /// <summary>
    /// Getter and setter must name the same wrapper type, because that type alone selects the
    /// asset. A mismatch between the two would read one asset and write another.
    /// </summary>
    public ZoneFriendReferralConfig FriendReferralConfig
    {
        get => ToConfig<ZoneFriendReferralConfig, ZoneFriendReferralConfigWrapper>();
        set => SetValue<ZoneFriendReferralConfig, ZoneFriendReferralConfigWrapper>(value);
    }

    public ZoneMarketChallengeEventConfig MarketChallengeEventConfig
    {
        get => ToConfig<ZoneMarketChallengeEventConfig, ZoneMarketChallengeEventConfigWrapper>();
        set => SetValue<ZoneMarketChallengeEventConfig, ZoneMarketChallengeEventConfigWrapper>(value);
    }

    public ZoneLoginRewardCalendarConfig LoginRewardCalendarConfig
    {
        get => ToConfig<ZoneLoginRewardCalendarConfig, ZoneLoginRewardCalendarConfigWrapper>();
        set => SetValue<ZoneLoginRewardCalendarConfig, ZoneLoginRewardCalendarConfigWrapper>(value);
    }

    public ZoneLoginRewardMilestoneConfig LoginRewardMilestoneConfig
    {
        get => ToConfig<ZoneLoginRewardMilestoneConfig, ZoneLoginRewardMilestoneConfigWrapper>();
        set => SetValue<ZoneLoginRewardMilestoneConfig, ZoneLoginRewardMilestoneConfigWrapper>(value);
    }

    public ZonePiggyBankConfig PiggyBankConfig
    {
        get => ToConfig<ZonePiggyBankConfig, ZonePiggyBankConfigWrapper>();
        set => SetValue<ZonePiggyBankConfig, ZonePiggyBankConfigWrapper>(value);
    }

    public ZoneRiftEnergyPiggyBankConfig RiftEnergyPiggyBankConfig
    {
        get => ToConfig<ZoneRiftEnergyPiggyBankConfig, ZoneRiftEnergyPiggyBankConfigWrapper>();
        set => SetValue<ZoneRiftEnergyPiggyBankConfig, ZoneRiftEnergyPiggyBankConfigWrapper>(value);
    }

    public ZoneDiamondPiggyBankConfig DiamondPiggyBankConfig
    {
        get => ToConfig<ZoneDiamondPiggyBankConfig, ZoneDiamondPiggyBankConfigWrapper>();
        set => SetValue<ZoneDiamondPiggyBankConfig, ZoneDiamondPiggyBankConfigWrapper>(value);
    }

    public ZoneBoatConfig BoatConfig
    {
        get => ToConfig<ZoneBoatConfig, ZoneBoatConfigWrapper>();
        set => SetValue<ZoneBoatConfig, ZoneBoatConfigWrapper>(value);
    }

    public ZoneTimedStageUserJourneyConfig TimedStageUserJourneyConfig
    {
        get => ToConfig<ZoneTimedStageUserJourneyConfig, ZoneTimedStageUserJourneyConfigWrapper>();
        set => SetValue<ZoneTimedStageUserJourneyConfig, ZoneTimedStageUserJourneyConfigWrapper>(value);
    }

    public ZoneChestEncounterConfig ChestEncounterConfig
    {
        get => ToConfig<ZoneChestEncounterConfig, ZoneChestEncounterConfigWrapper>();
        set => SetValue<ZoneChestEncounterConfig, ZoneChestEncounterConfigWrapper>(value);
    }

    public ZoneRiftGlobalConfig RiftGlobalConfig
    {
        get => ToConfig<ZoneRiftGlobalConfig, ZoneRiftGlobalConfigWrapper>();
        set => SetValue<ZoneRiftGlobalConfig, ZoneRiftGlobalConfigWrapper>(value);
    }

    public ZoneEnergyConfig EnergyConfig
    {
        get => ToConfig<ZoneEnergyConfig, ZoneEnergyConfigWrapper>();
        set => SetValue<ZoneEnergyConfig, ZoneEnergyConfigWrapper>(value);
    }

    /// <summary>
    /// The property has the same name as its type. Inside the type arguments the name still means
    /// the type, so both accessors compile as intended.
    /// </summary>
    public ZoneFeaturedGachaPacksConfig ZoneFeaturedGachaPacksConfig
    {
        get => ToConfig<ZoneFeaturedGachaPacksConfig, ZoneFeaturedGachaPacksConfigWrapper>();
        set => SetValue<ZoneFeaturedGachaPacksConfig, ZoneFeaturedGachaPacksConfigWrapper>(value);
    }

    public ZoneDailyChallengeConfig ZoneDailyChallengeConfig
    {
        get => ToConfig<ZoneDailyChallengeConfig, ZoneDailyChallengeConfigWrapper>();
        set => SetValue<ZoneDailyChallengeConfig, ZoneDailyChallengeConfigWrapper>(value);
    }

    /// <summary>Returns a new record each time. Changing it has no effect until it is written back.</summary>
    public static TConfig ToConfig<TConfig, TWrapper>() where TWrapper : ConfiguredAsset, IDataWrapper<TConfig> =>
        DesignAccessUtilities.ToStandalone<TWrapper, TConfig>();

    /// <summary>
    /// Writes a whole record to the one asset of the wrapper type. Fields the caller left at their
    /// defaults are part of that record too, so start from ToConfig when only one field should
    /// change.
    /// </summary>
    public static void SetValue<TConfig, TWrapper>(TConfig config) where TWrapper : ConfiguredAsset, IDataWrapper<TConfig>
    {
        var asset = RuntimeEditorCode.LoadSingleton<TWrapper>();
        asset.SetValue(config, IdToDataService.Instance);
        // Marking comes after the write. Save persists nothing here, so this mark is how the asset
        // store is told that there is something to save.
        RuntimeEditorCode.SetAssetDirty(asset);
    }

    /// <summary>
    /// The ref argument is this method's own parameter, so if the factory assigned another list to
    /// it, the caller's variable would not change. A null comparer is passed on as it is.
    /// </summary>
    public IZoneListWriteAccess<TDataType, TKeyType> SingleListUniqueKey<TDataType, TKeyType>(
        Func<TDataType, TKeyType> referenceIdResolver, List<TDataType> list, IEqualityComparer<TKeyType>? comparer = null)
        where TDataType : struct
        where TKeyType : notnull =>
        ZoneDataAccessFactory.CreateSingleContainerListResolver(referenceIdResolver, ref list, _dataCache, comparer);

    /// <summary>Always fails. Writes go directly to the assets, and the store saves those.</summary>
    public void Save() => throw new NotImplementedException();
}
