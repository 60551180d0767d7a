namespace Pallmere.Game.People;

/// <summary>
/// Shows or hides a character other than the player's. On other stages than the farm, the companion can exist twice: while a cinematic
/// plays, the one that follows the player is hidden, and the one that belongs to the stage is shown.
/// </summary>
public sealed class FadeNpcsStateChart : BaseFadeStateChart
{
    private const float HandOverDistance = 10;

    private NavMeshAgent _navMeshAgent = null!;

    [Install] public ICinematicService CinematicService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    public required BaseStateChart FullyVisibleStateChart { get; init; }

    public required BaseStateChart FadedOutStateChart { get; init; }

    private EntityId CurrentStage => InfoService.Player.Stage.CurrentStage;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var visibility = editor.State("InitVisibility");
        var companion = editor.State("AdventureBuddy");
        var placed = editor.State("NormalNpc");
        init.Transition().Target(visibility);
        visibility.Entry(InitVisibility);
        Choose(visibility, "AdventureBuddyChoice", IsAdventureOrRiftCharacter, companion, placed);
        CreateCompanionChart(companion.Nest(), success, fail);
        CreatePlacedChart(placed.Nest(), success, fail);
    }

    private void CreateCompanionChart(IStateChartEditor editor, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var isCinematic = editor.Choice("CinematicPlayingChoice");
        var visible = AddShownState(editor, "Visible", success, fail);
        var hidden = AddHiddenState(editor, success, fail);
        editor.Initial("Initial").Transition().Target(isCinematic);
        isCinematic.Transition().Condition(CinematicService.IsCinematicPlaying).Target(hidden);
        isCinematic.Transition().ElseCondition().Target(visible);
        visible.Event<CinematicStartedEvent>().Target(hidden);
        hidden.EventDelayed<ZoneCinematicFinishedEvent>(WasLastCinematic).Target(visible);
    }

    private void CreatePlacedChart(IStateChartEditor editor, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var isHome = editor.Choice("HomeStageChoice");
        var isBuddy = editor.Choice("AdventureBuddyChoice");
        var isCinematic = editor.Choice("CinematicPlayingChoice");
        var notBuddy = AddShownState(editor, "NotBuddy", success, fail);
        var visible = AddShownState(editor, "Visible", success, fail);
        var hidden = AddHiddenState(editor, success, fail);

        editor.Initial("Initial").Transition().Target(isHome);
        isHome.Transition()
            .Condition(() => CurrentStage == EntityIdConstants.HomeStage)
            .Target(AddShownState(editor, "HomeStage", success, fail));
        isHome.Transition().ElseCondition().Target(isBuddy);
        isBuddy.Transition().Condition(IsCurrentBuddy).Target(isCinematic);
        isBuddy.Transition().ElseCondition().Target(notBuddy);
        notBuddy.Event<ZoneAdventureNpcSelectedEvent>(message => message.NpcType == WorldObject.ZoneType).Target(isCinematic);
        isCinematic.Transition().Condition(CinematicService.IsCinematicPlaying).Target(visible);
        isCinematic.Transition().ElseCondition().Target(hidden);
        visible.Event<ZoneCinematicFinishedEvent>(WasLastCinematic).Effect(DisableAgent).Effect(MoveCompanionHere).Target(hidden);
        hidden.EventDelayed<CinematicStartedEvent>().Target(visible);
        hidden.Event<ZoneAdventureNpcSelectedEvent>().Target(isBuddy);
    }

    private IStateChartStateEditor AddShownState(
        IStateChartEditor editor, string name, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var shown = editor.State(name);
        shown.Entry(() => _navMeshAgent.Enabled = true);
        var inner = shown.Nest();
        inner.Initial("Initial").Transition().Target(AddFadeIn(inner, FullyVisibleStateChart, success, fail));
        return shown;
    }

    private IStateChartStateEditor AddHiddenState(IStateChartEditor editor, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var hidden = editor.State("Hidden");
        hidden.Entry(DisableAgent);
        var inner = hidden.Nest();
        inner.Initial("Initial").Transition().Target(AddFadeOut(inner, FadedOutStateChart, success, fail));
        return hidden;
    }

    private void InitVisibility()
    {
        _navMeshAgent = WorldObject.Get<NavMeshAgent>()!;
        if (IsFullyVisible)
            return;
        DisableAgent();
        SetOpacity(0);
    }

    private void DisableAgent() => _navMeshAgent.Enabled = false;

    private bool WasLastCinematic(ZoneCinematicFinishedEvent message) => !CinematicService.HasPendingCinematic();

    private bool IsAdventureOrRiftCharacter() =>
        EntityId == EntityIdConstants.AdventureBuddyNpc || CurrentStage == EntityIdConstants.RiftStage
        && InfoService.Player.RiftInfo.TryGetSelectedRiftNpcs(out var party) && party.Contains(WorldObject.ZoneType);

    private bool IsCurrentBuddy() => InfoService.Player.Friendship.SelectedNpc == WorldObject.ZoneType
        || InfoService.GameDesign.StageConfigs.Get(CurrentStage).PlayerCharacters?.Contains(WorldObject.ZoneType) == true;

    private void MoveCompanionHere()
    {
        if (GameWorldReferenceService.PlayerCharacter is not { } player
            || !AiUtils.IsAtPosition(player.Transform.Position, Transform.Position, HandOverDistance)
            || !GameWorldReferenceService.TryGetWorldReference(EntityIdConstants.AdventureBuddyNpc, out var companion))
        {
            return;
        }

        companion.Transform.Set(Transform.Position, Transform.Rotation);
        companion.SceneObject.GetInChildren<NavMeshAgent>(includeInactive: true)?.Warp(Transform.Position);
    }
}
