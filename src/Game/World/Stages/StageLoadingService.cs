/*
 * Builds the state chart that brings the player's current stage into the world, and runs its
 * steps. The order is: optional download, scenery, references to its views, procedural generation,
 * navigation mesh, world objects with the player's character, models, and the navigation mesh
 * again. Later steps rely on State.CurrentStage, which the scenery step sets. IsStageLoading is
 * true from entering the outer state until leaving it, and the callback that creates the character
 * checks it.
 */
namespace Pallmere.Game.World;

public sealed class StageLoadingServiceState : IServiceData
{
    /// <summary>
    /// The stage that is visible or loading. During a journey the player has already left this stage when it is unloaded.
    /// </summary>
    public EntityId CurrentStage { get; set; } = EntityId.Invalid;

    public bool IsStageLoading { get; set; }

    public bool IsStageAssetDownloadingEnabled { get; set; }
}

/// <inheritdoc cref="IStageLoadingService"/>
public sealed partial class StageLoadingService : BaseService<StageLoadingServiceState>, IStageLoadingService
{
    /// <summary>The filter for entities that have an object in the world.</summary>
    public const Include ObjectFilter = Include.PrePlacedAndUnveiled | Include.PlayerPlaced | Include.ResourceFactoryItems;

    private const string CharacterMeasurement = "OnCharacterLoaded";

    /// <summary>
    /// Belongs to the instance and not to the state. Ids are only added, so a stage still counts as
    /// loaded before after it was unloaded.
    /// </summary>
    private readonly HashSet<EntityId> _loadedStages = [];

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public ICharacterLocationService CharacterLocationService = null!;
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public ICharacterLookAtService CharacterLookAtService = null!;
    [Install] public IVisualEffectService VisualEffectService = null!;
    [Install] public IHintService HintService = null!;
    [Install] public IStagePrefabsService StagePrefabsService = null!;
    [Install] public ISplatmapPatchService SplatmapPatchService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;

    public required SceneAssetReference MainSceneReference { get; init; }

    public required SceneAssetReference SharedSceneReference { get; init; }

    /// <summary>
    /// Returns whether all models are complete. They are created in the background, and the player only sees a stage when it is complete.
    /// </summary>
    public required Func<bool> AreModelsShaped { get; init; }

    public bool IsStageLoading() => State.IsStageLoading;

    public bool WasStageLoadedBefore(EntityId stageId) => _loadedStages.Contains(stageId);

    public void SetStageAssetDownloadingEnabled(bool isEnabled) => State.IsStageAssetDownloadingEnabled = isEnabled;

    public void SetupStageLoadingStateChart(IStateChartEditor editor)
    {
        var loading = editor.State("StageLoading");
        editor.Initial("Initial").Transition().Target(loading);
        // Set before StageLoadingEvent is published, so that its subscribers already see
        // IsStageLoading as true.
        loading.Entry(() => State.IsStageLoading = true);
        loading.Entry(() => MessageHub.Publish(new StageLoadingEvent()));
        loading.Nest(SetupLoadingSteps);
        // Leaving the state comes before the effect of its transition, so the flag is already
        // false when StageLoadedEvent goes out.
        loading.Exit(() => State.IsStageLoading = false);
        loading.Transition().Effect(() => MessageHub.Publish(new StageLoadedEvent())).Target(editor.Final("Final"));
    }

    /// <summary>
    /// Turns solid box, capsule and sphere colliders in the loaded scenes into triggers. Other
    /// kinds, such as mesh colliders, keep their setting, and colliders that are triggers already
    /// aren't written again.
    /// </summary>
    private static void OptimizeColliders()
    {
        using var measurement = new ProfilingService.ProfilingHandle("OptimizeColliders");
        foreach (var collider in LoadedScenes.FindAll<Collider>())
        {
            if (collider is (BoxCollider or CapsuleCollider or SphereCollider) and { IsTrigger: false })
                collider.IsTrigger = true;
        }
    }

    /// <summary>
    /// First creates the vertices and then links them. The two choices about the navigation mesh
    /// ask IsNavMeshReady, so a mesh that is already there needs no NavMeshReadyEvent to go on.
    /// </summary>
    private void SetupLoadingSteps(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var mayDownload = editor.Choice("TriggerAssetDownloadChoice");
        var download = editor.State("triggerAssetDownload");
        var scenery = editor.State("LoadStagePrefabs");
        var references = editor.State("InitializeGameWorldReferences");
        var generation = editor.State("InitializeProceduralGeneration");
        var hasNavMesh = editor.Choice("waitForNavMeshChoice");
        var navMesh = editor.State("waitForNavMesh");
        var objects = editor.State("LoadWorldObjects");
        var models = editor.State("WaitForModels");
        var hasFinalNavMesh = editor.Choice("FinalWaitForNavMeshChoice");
        var finalNavMesh = editor.State("FinalWaitForNavMeshState");
        var final = editor.Final("Final");

        initial.Transition().Target(mayDownload);
        mayDownload.Transition().Condition(() => State.IsStageAssetDownloadingEnabled).Target(download);
        mayDownload.Transition().ElseCondition().Target(scenery);
        download.WaitForCoroutine(DownloadStage).Transition().Target(scenery);

        scenery.DoTechTracking("LoadStagePrefabs");
        // Must be set on entry, since generation, the object query, the character's position and
        // later the unloading all read it.
        scenery.Entry(() => State.CurrentStage = InfoService.Player.Stage.CurrentStage);
        scenery.Do(activity => StagePrefabsService.LoadStagePrefabs(activity));
        scenery.Transition().Target(references);
        references.Entry(InitializeGameWorldReferences);
        references.Transition().Target(generation);
        generation.Do(StartProceduralGeneration);
        generation.Transition().Target(hasNavMesh);

        hasNavMesh.Transition().Condition(() => NavMeshBuilderService.IsNavMeshReady()).Target(objects);
        hasNavMesh.Transition().ElseCondition().Target(navMesh);
        navMesh.Entry(() => NavMeshBuilderService.SetNavMeshUpdatingEnabled(true));
        navMesh.Exit(() => NavMeshBuilderService.SetNavMeshUpdatingEnabled(false));
        navMesh.Event<NavMeshReadyEvent>().Target(objects);

        // The ground is rebuilt once for all objects, and not for each of them.
        objects.DoTechTracking("LoadWorldObjects");
        // Needed here as well as in the exit above, because the choice can lead here without
        // passing the waiting state.
        objects.Entry(() => NavMeshBuilderService.SetNavMeshUpdatingEnabled(false));
        objects.Do(LoadWorldObjects);
        // The exit switches updating on again, which is why the final wait further down doesn't
        // have to.
        objects.Exit(OnWorldObjectsLoaded);
        objects.Transition().Target(models);
        models.WaitForCoroutine(WaitForModels).Transition().Target(hasFinalNavMesh);

        hasFinalNavMesh.Transition().Condition(() => NavMeshBuilderService.IsNavMeshReady()).Target(final);
        hasFinalNavMesh.Transition().ElseCondition().Target(finalNavMesh);
        finalNavMesh.Event<NavMeshReadyEvent>().Target(final);
    }

    /// <summary>
    /// Reads the stage from the player's data, because State.CurrentStage is set only in the step
    /// after this.
    /// </summary>
    private IEnumerator DownloadStage()
    {
        var stage = InfoService.Player.Stage.CurrentStage;
        if (!ApplicationHelper.ShouldDownloadAssetBundles() || stage == EntityIdConstants.HomeStage)
            yield break;
        yield return CatalogueDownloader.Instance.TriggerDownload(
            stage.Key.ToString(System.Globalization.CultureInfo.InvariantCulture),
            report => MessageHub.Publish(new DownloadProgressChangedEvent(report.Progress, report.TotalDownloadSize)));
    }

    /// <summary>
    /// Hands the views of the new scenery to the registry and the weather. A view that isn't found
    /// is passed on as null, which replaces the one registered before.
    /// </summary>
    private void InitializeGameWorldReferences()
    {
        using var measurement = new ProfilingService.ProfilingHandle("InitGameWorldReferences");
        var sun = StagePrefabsService.FindObjectOfTypeInStagePrefabs<SunLightView>();
        var terrain = StagePrefabsService.FindObjectOfTypeInStagePrefabs<TerrainView>();
        GameWorldReferenceService.SetFog(StagePrefabsService.FindObjectOfTypeInStagePrefabs<BaseFogView>());
        GameWorldReferenceService.SetMicroVegetation(StagePrefabsService.FindObjectOfTypeInStagePrefabs<MicroVegetationView>());
        GameWorldReferenceService.SetSun(sun);
        GameWorldReferenceService.SetTerrain(terrain);
        WeatherEffectsService.SetTerrain(terrain);
        WeatherEffectsService.SetSun(sun?.Light);
    }

    private void StartProceduralGeneration(IStateChartDoActivity activity)
    {
        // Generation needs all three: a procedural stage, an active rift slot and scenery that can
        // generate. The environment then gets the activity, and has to complete it.
        if (InfoService.GameDesign.StageConfigs.Get(State.CurrentStage).StageType == ZoneStageType.ProceduralStage
            && InfoService.Player.RiftInfo.HasActiveRiftSlot()
            && StagePrefabsService.FindObjectOfTypeInStagePrefabs<IProceduralEnvironmentView>() is { } environment)
        {
            environment.GenerateCurrentProceduralEnvironment(activity);
        }
        else
        {
            // There is nothing to wait for, so the activity ends at once and the chart can go on.
            activity.Complete();
        }
    }

    private List<EntityId> FindWorldObjects() => [.. InfoService.Stage.EntityQuery.GetAll(ObjectFilter, State.CurrentStage)];

    /// <summary>
    /// Starts two loads, for the objects and for the character, and gives each its own part of the
    /// activity from Split. The call to Complete at the end is for this method's own part.
    /// </summary>
    private void LoadWorldObjects(IStateChartDoActivity activity)
    {
        WorldAssetService.LoadStartupAssets(FindWorldObjects(), activity.Split());
        var position = CharacterLocationService.GetPosition(State.CurrentStage);
        // The camera goes to the same position at which the character will be created. The
        // registry must be active and have a camera, since GameCamera is null otherwise.
        GameWorldReferenceService.GameCamera!.MoveCameraTarget(position, 0, Eases.Linear);

        ProfilingService.StartMeasureSafe(CharacterMeasurement, restartIfActive: true);
        var (type, variation) = ChoosePlayerCharacter();
        AssetService.LoadAsset<Template, Vector3>(
            type, AssetCategory.StateChartPrefab, variation, (template, place) => OnCharacterLoaded(template, place, activity), position,
            activity.Split());
        activity.Complete();
    }

    /// <summary>
    /// In a procedural stage the first member of the selected party is used: for a party of A and B
    /// that is A, as AdventureNpc. Without a party, or with an empty one, the first of the stage's
    /// PlayerCharacters counts, and if that list is empty, Key.PlayerCharacter.
    /// </summary>
    private (Key Type, AssetVariation Variation) ChoosePlayerCharacter()
    {
        var rifts = InfoService.Player.RiftInfo;
        if (rifts.IsUserInProceduralStage() && rifts.TryGetSelectedRiftNpcs(out var party) && party is [var leader, ..])
            return (leader, AssetVariation.AdventureNpc);
        var listed = InfoService.GameDesign.StageConfigs.Get(State.CurrentStage).PlayerCharacters;
        return (listed is [var first, ..] ? first : Key.PlayerCharacter, AssetVariation.None);
    }

    private void OnCharacterLoaded(Template? template, Vector3 position, IStateChartDoActivity activity)
    {
        // Comes before the check, so the measurement ends even when the character isn't created.
        ProfilingService.StopMeasureSafe(CharacterMeasurement);
        // The template can arrive after the service has stopped or loading has ended. A character
        // created then would stand in a world that is no longer being loaded.
        if (!IsActive || !State.IsStageLoading || template == null)
            return;
        var character = template.Instantiate(position, Quaternion.Identity, GameWorldReferenceService.InteractableRoot.SceneObject);
        var worldObject = character.Get<WorldObjectComponent>()!;
        worldObject.EntityId = InfoService.Player.CharacterState.PlayerCharacterEntity;
        character.Get<NavMeshAgent>()?.Warp(position);
        foreach (var node in character.GetAllInChildren<AiAgentStateChart>())
            node.ControlLayer = InteractionQueueService.PlayerControlLayer;
        GameWorldReferenceService.SetPlayerCharacter(character);
        worldObject.WaitForView(activity.Split());
    }

    private void OnWorldObjectsLoaded()
    {
        // Recorded before the models are complete, so WasStageLoadedBefore is already true for the
        // current stage during the rest of the loading.
        _loadedStages.Add(State.CurrentStage);
        NavMeshBuilderService.SetNavMeshUpdatingEnabled(true);
        // Runs after the objects are loaded, since it only reaches colliders that exist now.
        OptimizeColliders();
        PerformanceTuningService.ApplyCurrentPerformanceLevel();
    }

    /// <summary>
    /// Checks again each time the coroutine resumes; if the models are complete already, it ends
    /// without waiting.
    /// </summary>
    private IEnumerator WaitForModels()
    {
        while (!AreModelsShaped())
            yield return null;
    }
}
