/*
 * Runs a nested state chart that decides when chests stand in the home stage. The outer level
 * follows whether the feature is unlocked and enabled, the inner one whether the player is at
 * home. Entering home may request a new chest and then loads an object for each spawned chest;
 * leaving removes them. Beside the chart, hub messages update the shared state: the guidance list
 * and the key bubbles over the chests. A chest is identified by the entity id of its spawn point's
 * marker, which its world object takes over.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.World;

/// <inheritdoc cref="IChestEncounterService"/>
public sealed class ChestEncounterService : BaseService<ChestEncounterState>, IChestEncounterService, IStateChartSetup
{
    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    /// <summary>
    /// The fixed seed gives each instance the same sequence of rotations. Which chest gets which
    /// one depends on the order in which the loads finish.
    /// </summary>
    private readonly Random _chance = new(1);

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public ITimeProvider TimeService = null!;

    public required Vector3 OverlayOffset { get; init; }

    public required UiViewType ChestEncounterUIViewType { get; init; }

    private IZoneChestEncounterInfo Chests => InfoService.Player.ChestEncounterInfo;

    /// <summary>The key that the bubbles of all chests count.</summary>
    private ZoneIntData NormalKey => Chests.GetChestKeyRequirement(ChestRarity.Normal);

    public bool ShouldShowGuidanceToChests() => IsInHomeStage();

    /// <summary>
    /// Hands out the live list, not a copy, so a caller sees later changes and would alter the
    /// guidance by editing it.
    /// </summary>
    public List<EntityId> GetChestsToGuideTowards() => State.ChestEntityIdsToGuideTowards;

    /// <summary>
    /// A spawn point's index is its marker's place in the list of all markers, so the third marker
    /// asks for spawn point 2. An unlisted marker asks for -1.
    /// </summary>
    public SpawnedChest? GetSpawnedChestBySpawnPointEntityId(EntityId marker) =>
        Chests.GetSpawnedChestBySpawnPoint(Chests.GetAllSpawnPointMarkerEntityIds().IndexOf(marker));

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("ChestEncounterService", StopServiceEvent).Nest(SetupChestEncounterServiceStateChart);

    protected override void StartService()
    {
        (State.StateChart = StateChartFactory.Create(SetupStateChart)).Start();
        // This only extends the guidance. The world object is created by SpawnAllChestWorldObjects
        // on entering the home state.
        MessageHub.Subscribe<ZoneChestEncounterChestSpawnedEvent>(
            spawned => State.ChestEntityIdsToGuideTowards.Add(Chests.GetSpawnPointMarkerEntityId(spawned.SpawnPointIndex)), this);
        MessageHub.Subscribe<ZoneChestEncounterChestOpenedEvent>(OnChestOpened, this);
        MessageHub.Subscribe<ClickedOnWorldObjectEvent>(OnWorldObjectClicked, this);
        MessageHub.Subscribe<ZoneStorageChangedEvent>(OnStorageItemChanged, this);
    }

    protected override void StopService()
    {
        State.StateChart.Trigger(StopServiceEvent);
        MessageHub.UnsubscribeAll(this);
    }

    private void SetupChestEncounterServiceStateChart(IStateChartEditor editor)
    {
        // While the feature is disabled, each flag update and level-up leads back to this choice.
        var isActive = editor.Choice("FeatureActiveChoice");
        var enabled = editor.State("ChestEncounterFeatureFlagEnabled");
        var disabled = editor.State("ChestEncounterDisabled");
        editor.Initial().Transition().Target(isActive);
        isActive.Transition().Condition(() => Chests.IsFeatureUnlockedAndEnabled()).Target(enabled);
        isActive.Transition().ElseCondition().Target(disabled);
        disabled.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(isActive);
        // The transition waits a moment, because the next states publish actions and this message comes during one.
        disabled.EventDelayed<ZoneCharacterLevelUpInfoEvent>().Target(isActive);
        // A flag update that leaves the feature available doesn't leave this state, so the chests
        // aren't removed and loaded again.
        enabled.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>(_ => !Chests.IsFeatureUnlockedAndEnabled()).Target(disabled);
        enabled.Nest(SetupEventFeatureFlagEnabledStateChart);
    }

    private void SetupEventFeatureFlagEnabledStateChart(IStateChartEditor editor)
    {
        var isShown = editor.Choice("IsHomeStageShownChoice");
        var away = editor.State("WaitingForHomeStageEntering");
        var atHome = editor.State("InHomeStage");
        editor.Initial().Transition().Target(isShown);
        // A level can unlock the chests while the player is at home. There is no character yet when the game starts.
        isShown.Transition().Condition(() => IsInHomeStage() && GameWorldReferenceService.PlayerCharacter != null).Target(atHome);
        isShown.Transition().ElseCondition().Target(away);
        // This waits until the new stage has loaded, because the objects of the old stage are removed during the change.
        away.EventDelayed<StageLoadedEvent>(_ => IsInHomeStage()).Target(atHome);
        // The request comes before the spawning, so that a chest added while the action is
        // published is already among those to load.
        atHome.Entry(CheckForNewChestSpawn);
        atHome.Entry(SpawnAllChestWorldObjects);
        // Despawn removes the chest from SpawnedChests, and a list's ForEach throws if the list
        // changes meanwhile, so this runs over a copy.
        atHome.Exit(() => State.SpawnedChests.ToList().ForEach(Despawn));
        atHome.Event<ZoneStageSwitchedEvent>(switched => switched.NewStage != EntityIdConstants.HomeStage).Target(away);
    }

    private bool IsInHomeStage() => InfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage;

    private void CheckForNewChestSpawn()
    {
        var now = TimeService.GetDateTimeNow();
        // The && binds first: a ready normal cooldown is enough, while a ready epic one also needs
        // CanSpawnEpicChest.
        var isDue = Chests.IsNormalChestCooldownReady(now) || Chests.IsEpicChestCooldownReady(now) && Chests.CanSpawnEpicChest();
        if (!isDue || Chests.ChestSpawnLimitReached() || !Chests.IsFeatureUnlockedAndEnabled() || State.IsNewChestSpawnedAlready)
            return;
        // Set before publishing, so that a check made during the action can't send a second
        // request.
        State.IsNewChestSpawnedAlready = true;
        MessageHub.Publish(new ZoneChestEncounterSpawnChestAction());
    }

    private void SpawnAllChestWorldObjects()
    {
        foreach (var chest in Chests.GetSpawnedChests() ?? [])
        {
            AssetService.LoadAsset<Template, SpawnedChest>(
                Chests.GetChestZoneTypeByRarity(chest.Rarity), AssetCategory.StateChartPrefab, OnChestPrefabLoaded, chest);
        }
    }

    private void OnChestPrefabLoaded(Template? template, SpawnedChest chest)
    {
        // The load may finish after the service has stopped or the player has left home. A chest
        // placed then would have missed the clean-up on exit.
        if (!IsActive || template == null || !IsInHomeStage())
            return;
        var config = InfoService.GameDesign.ZoneChestEncounterConfig;
        var marker = Chests.GetSpawnPointMarkerEntityId(chest.SpawnPoint);
        // The upper limit is exclusive: limits of 0 and 90 give whole degrees from 0 to 89.
        var turn = Rotation.Euler(0, _chance.Next(config.MinChestRotation, config.MaxChestRotation), 0);
        var subject = template.Instantiate(GetSpawnLocation(marker), turn, GameWorldReferenceService.InteractableRoot.SceneObject)
            .Get<WorldObjectComponent>()!;
        // The bubble and the search in OnChestOpened use this id, so it must be set before
        // UpdateChestOverlayUI reads it.
        subject.EntityId = marker;
        State.SpawnedChests.Add(subject);
        UpdateChestOverlayUI(subject);
    }

    /// <summary>
    /// A marker that the game design doesn't know puts its chest at the world's origin.
    /// </summary>
    private Vector3 GetSpawnLocation(EntityId marker) => InfoService.GameDesign.Markers.TryGet(marker, out var cell)
        ? InfoService.Stage.Location.GetWorldPositionFromCell(cell.StageId, cell.X, cell.Y).ToVector3()
        : Vector3.Zero;

    private void UpdateChestOverlayUI(WorldObjectComponent chest)
    {
        var key = NormalKey;
        var marker = chest.EntityId;
        var owned = InfoService.Player.Items.GetAmount(key.ZoneType, TimeService.GetDateTimeNow());
        // With 1 key owned and 3 required, the bubble reads 1/3 in the alternate colour; from 3/3
        // on it has the usual one.
        var data = new GenericIconAndTextOverlayView.GenericIconAndTextData(
            key.ZoneType, $"{owned}/{key.Value}", UseAlternateTextColor: owned < key.Value,
            () => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(ChestEncounterUIViewType, new EntityViewData(marker))));
        GameWorldOverlayService.RegisterOverlay(marker, chest.Transform, GameWorldOverlayType.ChestEncounter, OverlayOffset, data);
    }

    private void UpdateAllSpawnedChestOverlayUIs()
    {
        // The text is built once, at registration, so a new key count needs each overlay to be
        // removed and registered again.
        State.SpawnedChests.ForEach(HideOverlay);
        State.SpawnedChests.ForEach(UpdateChestOverlayUI);
    }

    private void HideOverlay(WorldObjectComponent chest) =>
        GameWorldOverlayService.UnregisterOverlay(chest.EntityId, GameWorldOverlayType.ChestEncounter);

    private void Despawn(WorldObjectComponent chest)
    {
        State.SpawnedChests.Remove(chest);
        HideOverlay(chest);
        // The object may already have gone with its stage, but its list entry and overlay have to
        // be cleared even then.
        if (chest.IsAlive())
            chest.SceneObject.Destroy();
    }

    private void OnChestOpened(ZoneChestEncounterChestOpenedEvent opened)
    {
        var marker = Chests.GetSpawnPointMarkerEntityId(opened.SpawnPointIndex);
        if (State.SpawnedChests.Find(chest => chest.EntityId == marker) is not { } shown)
            return;
        State.ChestEntityIdsToGuideTowards.Remove(marker);
        Despawn(shown);
    }

    private void OnWorldObjectClicked(ClickedOnWorldObjectEvent click)
    {
        // Clicking one guided chest ends the guidance to all of them, until another chest spawns
        // or a normal key is gained.
        if (State.ChestEntityIdsToGuideTowards.Contains(click.ReferenceId))
            State.ChestEntityIdsToGuideTowards.Clear();
    }

    private void OnStorageItemChanged(ZoneStorageChangedEvent change)
    {
        if (change.NewAmount == change.OldAmount || change.StorageItemType != NormalKey.ZoneType)
            return;
        UpdateAllSpawnedChestOverlayUIs();
        // Spending keys only refreshes the bubbles. Gaining one, say from 0 to 1, also restarts
        // the guidance to all spawned chests, even if a click had ended it.
        if (change.NewAmount < change.OldAmount)
            return;
        // Markers may still be listed from before, and adding them again without clearing would
        // duplicate them.
        State.ChestEntityIdsToGuideTowards.Clear();
        foreach (var chest in Chests.GetSpawnedChests() ?? [])
            State.ChestEntityIdsToGuideTowards.Add(Chests.GetSpawnPointMarkerEntityId(chest.SpawnPoint));
    }
}
