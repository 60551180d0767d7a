/*
 * Keeps the player's companion in the world outside the home stage. A state chart, which starts
 * and stops with the service, waits for the player character, determines the companion and loads
 * it. Selection and stage events lead the chart back to that decision, and leaving the following
 * state announces the companion's removal. The loaded object is registered under the buddy's
 * entity ID, by which the removal finds it again.
 */
namespace Pallmere.Game.People;

public sealed class AdventureNpcServiceState : IServiceData
{
    public IStateChart Statemachine { get; set; } = null!;
}

/// <inheritdoc cref="IAdventureNpcService"/>
public sealed class AdventureNpcService : BaseService<AdventureNpcServiceState>, IAdventureNpcService, IStateChartSetup
{
    private const float SearchRadius = 3;

    private static readonly Vector3 BesidePlayer = new(-2, 0, 0);
    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    private EntityId Buddy => InfoService.Player.Friendship.AdventureBuddyEntity;

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("AdventureNpcService", StopServiceEvent).Nest(SetupCompanionChart);

    protected override void StartService() => (State.Statemachine = StateChartFactory.Create(SetupStateChart)).Start();

    /// <summary>
    /// The event ends the outer state, in which the whole companion chart is nested.
    /// </summary>
    protected override void StopService() => State.Statemachine.Trigger(StopServiceEvent);

    private void SetupCompanionChart(IStateChartEditor editor)
    {
        var isPlayerLoaded = editor.Choice("IsPlayerLoaded");
        var hasNpc = editor.Choice("HasAdventureNpc");
        var isHome = editor.Choice("IsInHomeStage");
        var waitForPlayer = editor.State("WaitForPlayer");
        var waitForStage = editor.State("WaitForStageSwitch");
        var atHome = editor.State("BuddyInHomeStage");
        var load = editor.State("LoadCurrentNpc");
        var following = editor.State("AdventureNpc");
        var waitOneFrame = editor.State("WaitOneFrame");
        var none = editor.State("NoAdventureNpc");
        editor.Initial().Transition().Target(isPlayerLoaded);
        isPlayerLoaded.Transition().Condition(() => GameWorldReferenceService.PlayerCharacter != null).Target(hasNpc);
        isPlayerLoaded.Transition().ElseCondition().Target(waitForPlayer);
        // Later events lead back to this choice and not to the check for the player, so the
        // companion is determined again each time.
        hasNpc.Transition().Condition(() => GetAdventureNpc() != Key.None).Target(isHome);
        hasNpc.Transition().ElseCondition().Target(none);
        isHome.Transition().Condition(() => InfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage).Target(atHome);
        isHome.Transition().ElseCondition().Target(load);

        load.Do(LoadCurrentNpc);
        load.Transition().Target(following);
        // A new selection and a stage switch both leave this state, so the old companion is
        // removed on either way.
        following.Exit(UnloadCurrentNpc);
        // At home nothing is loaded, but both states must react to the same events, because the
        // choice of companion or the stage may change in either.
        foreach (var chosen in (IStateChartStateEditor[])[atHome, following])
        {
            chosen.Event<ZoneAdventureNpcSelectedEvent>().Target(waitOneFrame);
            chosen.Event<ZoneStageSwitchedEvent>().Target(waitForStage);
        }

        // The delay separates the removal of the old companion from the registration of the next
        // one, as both go by the buddy's entity ID.
        waitOneFrame.TransitionDelayed(hasNpc);
        none.Event<ZoneAdventureNpcSelectedEvent>().Target(hasNpc);
        // The state without a companion listens too, because a new stage can define its own
        // characters even if the player has selected nobody.
        foreach (var waiting in (IStateChartStateEditor[])[waitForPlayer, waitForStage, none])
            waiting.Event<StageLoadedEvent>().Target(hasNpc);
    }

    /// <summary>
    /// Returns the character that accompanies the player. If a rift or a stage defines its own characters, the player controls the first
    /// and the second follows.
    /// </summary>
    private Key GetAdventureNpc()
    {
        var player = InfoService.Player;
        // In a rift only the party counts: with fewer than two members there is no companion, and
        // the player's own selection isn't used.
        if (player.RiftInfo.IsUserInProceduralStage())
            return player.RiftInfo.TryGetSelectedRiftNpcs(out var party) && party is [_, var partner, ..] ? partner : Key.None;
        // For example, the list [A, B, C] gives B, while [A] or an empty list falls back to the
        // character that the player has selected.
        return InfoService.GameDesign.StageConfigs.Get(player.Stage.CurrentStage).PlayerCharacters is [_, var second, ..]
            ? second
            : player.Friendship.SelectedNpc;
    }

    private void LoadCurrentNpc(IStateChartDoActivity activity) => AssetService.LoadAsset<Template, IStateChartDoActivity>(
        GetAdventureNpc(), AssetCategory.StateChartPrefab, AssetVariation.AdventureNpc, OnAdventureBuddyLoaded, activity, activity);

    private void OnAdventureBuddyLoaded(Template? template, IStateChartDoActivity activity)
    {
        // The asset may arrive after the service has stopped or the player character has gone, so
        // both are checked again before anything is created.
        if (!IsActive || template == null || GameWorldReferenceService.PlayerCharacter is not { } player)
            return;
        // The offset follows the world's axes, so the companion appears at X - 2 whichever way the
        // player faces.
        var target = player.Transform.Position + BesidePlayer;
        // If there is no navmesh within the search radius, the companion is placed at the
        // unadjusted target.
        var place = AiUtils.FindPositionOnNavMesh(target, SearchRadius, out var ground) ? ground : target;
        var companion = template.Instantiate(place, Quaternion.Identity, GameWorldReferenceService.InteractableRoot.SceneObject);
        var subject = companion.Get<WorldObjectComponent>()!;
        subject.EntityId = Buddy;
        WorldAssetService.RegisterLoadedWorldObject(companion, Buddy);
        subject.WaitForView(activity.Split());
    }

    private void UnloadCurrentNpc()
    {
        // If no companion was registered, there is nothing to remove and no message is sent.
        if (GameWorldReferenceService.IsActive && GameWorldReferenceService.TryGetWorldReference(Buddy, out var companion))
            MessageHub.Publish(new WorldObjectRemovedEvent(Buddy, companion.ZoneType, Instant: true));
    }
}
