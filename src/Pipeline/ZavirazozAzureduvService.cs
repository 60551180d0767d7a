/*
 * Decides whether design data and assets come from the authoring side or from generated resources,
 * and creates the matching access objects. The decision rests on two flags in a single asset,
 * which is loaded on first use and kept in a static field. Reads go through IsEnabled, while
 * writes go through Change, which needs the asset to exist. The simulation and the methods that
 * name Davo types bypass the switch.
 */
namespace Pallmere.Pipeline;

/// <summary>Switches between authoring assets and exported documents, and provides everything that differs between them.</summary>
public sealed class ZavirazozAzureduvService : ConfiguredAsset
{
    public const string AssetPath = "Assets/Content/Data/ZavirazozAzureduvService.asset";

    public static readonly IReadOnlyList<string> StageFolder = SharedDataPath.StageScenesRootDirectoryArray;

    private static ZavirazozAzureduvService? _instance;

    private bool _isEnabled;
    private bool _useInPlayMode = true;

    /// <summary>
    /// The editor check comes first, so outside the editor the asset isn't even loaded. While
    /// playing, both flags must be set: with _isEnabled true and _useInPlayMode false, this is true
    /// in edit mode and false in play mode.
    /// </summary>
    public static bool IsEnabled =>
        RuntimeEditorCode.IsEditor && Instance is { } self && (self._useInPlayMode || !RuntimeEditorCode.IsPlaying) && self._isEnabled;

    /// <summary>
    /// An instance that is no longer alive is loaded again. If loading gives null, the next access
    /// tries once more.
    /// </summary>
    public static ZavirazozAzureduvService? Instance => _instance.IsAlive() ? _instance : _instance = LoadSelf();

    public static bool UseInPlaymode
    {
        get => Instance is { _useInPlayMode: true };
        set => Change(self => self._useInPlayMode = value);
    }

    public static ZavirazozAzureduvService? LoadSelf() => RuntimeEditorCode.LoadAssetAtPath<ZavirazozAzureduvService>(AssetPath);

    public static void SetEnabled(bool enable) => Change(self => self._isEnabled = enable);

    public static IGameAssetDatabase? GetGameAssetDatabase() =>
        IsEnabled ? new DavoObjGameAssetDatabase(IdToDataService.Instance, EnumGameAssets.Instance!) : GetGeneratedGameAssetDatabase();

    public static IGameAssetDatabase? GetGeneratedGameAssetDatabase() =>
        BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName);

    public static IViewGameDesignData GetViewGameDesignData() => new DavoViewGameDesignData();

    public static IZoneGameDesignBootstrap GetDesignAccess(ZoneConfigContainer zoneConfigContainer)
    {
        using var measure = new Measure(nameof(GetDesignAccess));
        return IsEnabled ? GetDavoDesignAccess(GetStageIds(zoneConfigContainer)) : new ZoneGameDesignAccess(zoneConfigContainer);
    }

    public static IEnumerable<EntityId> GetStageIds(ZoneConfigContainer zoneConfigContainer) =>
        zoneConfigContainer.Stages.Select(stage => stage.StageId);

    /// <summary>
    /// Runs lazily: the stage assets are loaded when a caller enumerates the result, and again for
    /// each further enumeration.
    /// </summary>
    public static IEnumerable<EntityId> GetAllStageIds()
    {
        foreach (var stage in RuntimeEditorCode.LoadAssetsOfType<StageMetaData>(StageFolder))
            yield return stage.StageId;
    }

    public static DavoDesignAccess GetDavoDesignAccess(IEnumerable<EntityId> stages) => new(stages);

    public static DavoDesignAccess GetAllStagesDavoDesignAccess() => GetDavoDesignAccess(GetAllStageIds());

    public static ZoneSimulation CreateZoneSimulation(IReadOnlyList<EntityId> stages)
    {
        // Checked before the design access is built, so an incomplete list fails early.
        if (!stages.Contains(EntityIdConstants.HomeStage))
            throw new ArgumentException("Home stage is required to be included in the list of stages");
        var design = GetDavoDesignAccess(stages);
        // The states must come from the same design object that the simulation receives below.
        var (states, player) = PipelineZoneStateSharedCode.ComputeZoneStates(stages, design);
        return PipelineZoneStateSharedCode.CreateZoneSimulation(new ZoneStateContainer([.. states], player, []), design);
    }

    public static void InitEnumMapping() => DavoEnumMapping.Init();

    public static bool IsDefinedInEnum(int key) => DavoEnumMapping.IsDefinedInEnum(key);

    /// <summary>
    /// Throws if the asset is missing, unlike the getters, which then answer false. The asset is
    /// marked dirty only after the change has succeeded.
    /// </summary>
    private static void Change(Action<ZavirazozAzureduvService> change)
    {
        var self = Instance ?? throw new InvalidOperationException($"There is no asset at \"{AssetPath}\".");
        change(self);
        RuntimeEditorCode.SetAssetDirty(self);
    }
}
