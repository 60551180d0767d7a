/*
 * Builds the player state and stage states of a new game. ComputeZoneStageState first fills the
 * player with fixed values, then puts player and stages into one container and runs the
 * simulation's rules on it through a SetUpAction. The simulation changes those same objects, which
 * are then returned. Fixed random seeds and a fixed time stand in for chance and the clock. The
 * smaller steps are public, so they can also be run singly on a game that already exists.
 */
using Com.Tarvosk.Core.Frontend.MessageHub;

namespace Pallmere.Pipeline;

/// <summary>Creates the state of a new game from fixed values and the simulation's own rules.</summary>
public static partial class PipelineZoneStateSharedCode
{
    public const int InitialAnimalProductionCycles = 3;

    /// <summary>
    /// Covers entities under the fog as well as those in the open.
    /// </summary>
    private const Include PrePlaced = Include.PrePlacedAndHidden | Include.PrePlacedAndUnveiled;

    /// <summary>
    /// Serves as the time of set-up actions and of the first unveiling. Reading the clock instead
    /// would make the result differ from run to run.
    /// </summary>
    public static readonly DateTime ZoneSimulationDateTime = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Computes all states of a game. They must come from one call, because each call begins with the same process id.</summary>
    public static (List<ZoneStageState> Stages, ZonePlayerState Player) ComputeZoneStates(
        IEnumerable<EntityId> addedStages, IZoneGameDesignBootstrap zoneGameDesignAccess) =>
        ComputeZoneStageState(
            zoneGameDesignAccess,
            [.. DavoTransitioningDesignAccess.GetWorldObjectConfigs<ZoneVideoAdConfig>(addedStages)],
            new DavoStageContentProvider(addedStages));

    /// <summary>
    /// The home stage's content is read even if that stage is not among the exportable ones,
    /// because the player's video ads depend on it.
    /// </summary>
    public static (List<ZoneStageState> Stages, ZonePlayerState Player) ComputeZoneStageState(
        IZoneGameDesignBootstrap designAccess, List<ZoneVideoAdConfig> videoAdConfigs, IStageContentProvider stageContentProvider)
    {
        var player = ContainerUtil.InitContainer(new ZonePlayerState(), keepExisting: false);
        // Must precede the simulation, whose rules may draw random numbers from the player's
        // state.
        RandomNumberInitialization.Run(player);
        // ToList creates each state once, so the container and the caller share the same objects.
        // The provider is asked for its stages again during the set-up action and must return the
        // same ones, or an area would be opened on a stage without a state.
        var stages = stageContentProvider.GetExportableStages()
            .Select(stage => ContainerUtil.InitContainer(new ZoneStageState { EntityId = stage.Meta.StageId }, keepExisting: false))
            .ToList();
        InitWithPlayerState(player, videoAdConfigs, stageContentProvider.GetHomeStage());

        var container = new ZoneStateContainer(stages, player, []);
        InitWithZoneSimulationLogic(CreateZoneSimulation(container, designAccess), stageContentProvider);
        // Without a home stage among the exported ones, no video ad processes are written.
        if (container.GetStage(EntityIdConstants.HomeStage) is { } home)
            VideoAdsStateExporter.ExportVideoAdProcessesToHomeStage(designAccess.VideoAds, home.ProcessData);
        return (stages, player);
    }

    /// <summary>Creates a simulation without listeners and feature flags.</summary>
    public static ZoneSimulation CreateZoneSimulation(ZoneStateContainer container, IZoneGameDesignBootstrap designAccess)
    {
        // The hub is muted before the simulation receives it, so that even messages sent from its
        // constructor meet a muted hub.
        var hub = new MessageHubService(new CoreMessageHubMainChannel());
        hub.Mute();
        return new ZoneSimulation(container, hub, designAccess, [], [], clientVersion: null);
    }

    public static ZoneSimulation CreateZoneSimulation(ZoneStateContainer container, ZoneConfigContainer config) =>
        CreateZoneSimulation(container, GetZoneGameDesignAccess(config));

    public static IZoneGameDesignBootstrap GetZoneGameDesignAccess(ZoneConfigContainer config) =>
        ZavirazozAzureduvService.GetDesignAccess(config);

    /// <summary>
    /// Runs lazily: the assets are loaded when the result is enumerated, and again at each further
    /// enumeration. Event stages are included here, although CreateStage opens nothing on them.
    /// </summary>
    public static IEnumerable<StageMetaData> GetExportableStages()
    {
        foreach (var stage in RuntimeEditorCode.LoadAllAssetsOfType<StageMetaData>()
            .Where(x => x.ExportType != StageExportType.DoNotExport))
        {
            yield return stage;
        }
    }

    /// <summary>
    /// Writes plain values without asking any rule. It has to run before the simulation is used,
    /// because the rules then work from this player, current stage, levels and energy.
    /// </summary>
    public static void InitWithPlayerState(ZonePlayerState player, List<ZoneVideoAdConfig> videoAdConfigs, DavoStageData homeStageContent)
    {
        player.IdSequence = 1000;
        player.PlayerCharacterEntity = EntityIdConstants.PlayerCharacter;
        player.AdventureBuddyEntity = EntityIdConstants.AdventureBuddyNpc;
        player.CurrentStage = EntityIdConstants.HomeStage;
        player.MaxProgressionStage = EntityIdConstants.HomeStage;
        player.LevelData = LevelDataExporter.Run();
        player.NewCinematics = CinematicsExporter.Run();
        player.SoftCurrency = 0;
        player.HardCurrency = 50;
        player.EnergyData.LastEnergyValue = 100;
        player.MergeTwoEnergyData.LastEnergyValue = 100;
        player.RiftEnergyData.LastEnergyValue = 70;
        player.Customization = new ZonePlayerCustomizationState
        {
            IsFemale = true,
            SkinTone = Key.SkinTone01,
            HairColor = Key.HairColor_Natural_06,
            HairStyle = Key.HairStyleStandard,
            Face = Key.FaceStandard,
            Outfit = Key.OutfitStandard,
        };
        player.VideoAds = VideoAdsStateExporter.ExportPrePlacedVideoAdStates(videoAdConfigs, homeStageContent);
        player.GlobalVideoAdState = new ZoneGlobalVideoAdState { CurrentAdWatchId = 0 };
    }

    /// <summary>
    /// All steps share one action and therefore one execution time. Quests come last, so that they
    /// are set up in a game whose features, purchases, player character and open areas are already
    /// in place.
    /// </summary>
    public static void InitWithZoneSimulationLogic(ZoneSimulation simulation, IStageContentProvider stageContentProvider) =>
        simulation.ExecuteZoneAction(new SetUpAction(game =>
        {
            game.UnlockLogic.SetFeatureUnlocked(Key.PremiumFeature, true);
            game.UnlockLogic.SetFeatureUnlocked(Key.ResourceSkipFeature, true);
            InitPurchaseData(game);
            CreatePlayerCharacter(game);
            CreateStages(game, stageContentProvider.GetExportableStages());
            game.Quests.SetupInitialQuests();
        }));

    /// <summary>Counts everything that has a price and is placed on any stage as bought, even under the fog.</summary>
    public static void InitPurchaseData(IZoneLocator game) => CountAsBought(game, game.EntityQuery.GetAll(PrePlaced));

    /// <summary>
    /// Counts one stage only. Using it for a stage that the overload without a stage has already
    /// covered would count the same entities twice.
    /// </summary>
    public static void InitPurchaseData(IZoneLocator game, EntityId stageId) =>
        CountAsBought(game, game.EntityQuery.GetAll(PrePlaced, stageId));

    public static void CreatePlayerCharacter(IZoneLocator game) =>
        game.EntityManager.CreatePlayerCharacter(EntityIdConstants.PlayerCharacter, EntityIdConstants.HomeStage);

    public static void CreateStages(IZoneLocator game, IEnumerable<(StageMetaData Meta, DavoStageData Data)> stages)
    {
        foreach (var (meta, data) in stages)
            CreateStage(game, meta, data);
    }

    /// <summary>Opens the area around the start and all areas that are visible from the beginning. No later rule would open them.</summary>
    public static void CreateStage(IZoneLocator game, StageMetaData stageMeta, DavoStageData stageData)
    {
        // Skipped stages return before the start position is checked, so theirs may be invalid.
        if (stageMeta.ExportType == StageExportType.DoNotExport || stageMeta.StageType == ZoneStageType.Event)
            return;
        var start = stageMeta.PlayerStartPosition;
        if (!stageMeta.IsValidCellPosition(start.X, start.Y))
            throw new InvalidOperationException($"Invalid player start position: {start} on stage {stageMeta.GetStageName()}");

        // The position was checked above, but it may still lie in no valid group. The filter below
        // then drops that group and the initially unveiled ones are opened alone.
        var startGroup = stageData.GetUnveilGroupId(start, stageMeta, logWarning: true);
        foreach (var group in stageData.InitiallyUnveiledGroups.Prepend(startGroup).Where(group => group.IsValid))
            game.UnveilLogic.UnveilGroupCascading(group, ZoneSimulationDateTime);
    }

    /// <summary>
    /// Increments once for each entity, not once for each type: three placed buildings of one
    /// priced type raise its counter by 3. Types without a price are left out.
    /// </summary>
    private static void CountAsBought(IZoneLocator game, IEnumerable<EntityId> entities)
    {
        foreach (var type in entities.Select(game.ZoneTypeLogic.Get).Where(game.PricingLogic.HasPricingFeature))
            game.PurchaseHistoryLogic.IncrementCounter(type);
    }
}
