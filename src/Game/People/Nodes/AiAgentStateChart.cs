namespace Pallmere.Game.People;

/// <summary>Makes its object a character. It creates the agent, and runs its child unless the character is parked.</summary>
public sealed class AiAgentStateChart : BaseStateChart
{
    private const int ParkingCell = -10000;

    private readonly IStateChartEvent _timelineMoveToParkEvent = StateChartFactory.CreateEvent("TimelineMoveToParkPosition");
    private readonly IStateChartEvent _timelineMoveDuringParkEvent = StateChartFactory.CreateEvent("TimelineMoveDuringParkPosition");
    private AiAgent? _aiAgent;
    private AiAgentView? _view;

    [Install] public IAiAgentUpdateService AiAgentUpdateService = null!;

    public required BaseStateChart AgentPrepared { get; init; }

    public required NavMeshAgent NavMeshAgent { get; init; }

    public required CharacterActivityMapping CharacterActivityMapping { get; init; }

    /// <summary>
    /// The control layer of this character. When the stage loads, that of the player's character is replaced with the player's own.
    /// </summary>
    public required AbstractControlLayer ControlLayer { get; set; }

    public MovementLayerData MovementLayerData { get; init; } = new();

    public ActionLayerData ActionLayerData { get; } = new();

    public BehaviourLayerData BehaviourLayerData { get; init; } = new();

    /// <summary>Shows or hides the character. A hidden character is paused.</summary>
    public void SetCharacterActive(bool active)
    {
        if (_view != null)
        {
            foreach (var part in _view.SceneObject.Children)
                part.ActiveSelf = active;
            _view.Animator.Enabled = active;
        }

        NavMeshAgent.Enabled = active;
        _aiAgent?.Paused = !active;
    }

    public void TriggerTimeLineReturnToParkPosition() => StateChart.Trigger(_timelineMoveToParkEvent);

    public void TriggerTimelineMovementCommandOnParkPosition() => StateChart.Trigger(_timelineMoveDuringParkEvent);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var prepared = editor.State("PreparedState");
        init.Transition().Target(prepared);
        prepared.Entry(PrepareAgent);
        prepared.Exit(UnregisterAgent);

        var inner = prepared.Nest();
        var isParked = inner.Choice("IsParkedChoice");
        var active = inner.State("AiAgentState");
        var parked = inner.State("ParkedState");
        inner.Initial("Initial").Transition().Target(isParked);
        isParked.Transition().Condition(IsParked).Target(parked);
        isParked.Transition().ElseCondition().Target(active);
        active.Entry(() => NavMeshAgent.Enabled = true);
        active.NestWithResult(AgentPrepared, success, fail);
        active.Event(_timelineMoveToParkEvent).Target(parked);
        parked.Entry(EnterParkPosition);
        parked.Event(_timelineMoveDuringParkEvent).Target(active);
    }

    private void PrepareAgent()
    {
        var model = WorldObject.LoadedView!;
        var view = _view = model.GetInChildren<AiAgentView>(includeInactive: true)
            ?? throw new InvalidOperationException($"The view of {WorldObject} has no AiAgentView, so it can't be a character.");
        view.AnimationEventTrigger?.Trigger = EntityId;
        FillMovementData(model, view);
        ActionLayerData.Transform = Transform;
        ActionLayerData.NavMeshAgent = NavMeshAgent;
        ActionLayerData.CharacterFadeView = view.Get<FadeObjectView>() ?? view.SceneObject.Add<FadeObjectView>();
        BehaviourLayerData.MessageHub = MessageHub;
        BehaviourLayerData.Random = new Random(EntityId.Key);
        BehaviourLayerData.Transform = Transform;
        BehaviourLayerData.NavMeshAgent = NavMeshAgent;
        ControlLayer.Data.Transform = Transform;
        ControlLayer.Data.EntityId = EntityId;
        ControlLayer.Data.Character = this;
        NavMeshAgent.UpdateRotation = false;

        _aiAgent = new AiAgent(MovementLayerData, ActionLayerData, BehaviourLayerData, ControlLayer);
        view.AnimationStateExitEvent += OnAnimationStateExit;
        AiAgentUpdateService.RegisterAiAgent(_aiAgent);
    }

    private void FillMovementData(SceneObject model, AiAgentView view)
    {
        var data = MovementLayerData;
        data.Transform = Transform;
        data.NavMeshAgent = NavMeshAgent;
        data.AgentView = view;
        data.Animator = view.Animator;
        data.LookAtTargetController = model.Get<LookAtTargetController>();
        data.PickRandomLookAtTarget = model.Get<PickRandomLookAtTarget>();
        data.CharacterActivityMapping = CharacterActivityMapping;
        data.TargetPosition = Transform.Position;
        // An earlier agent may have been stopped while it was working.
        data.Interaction = Key.None;
        data.AnimatorStateListener = null;
    }

    private void UnregisterAgent()
    {
        _view!.AnimationStateExitEvent -= OnAnimationStateExit;
        if (!AiAgentUpdateService.IsActive)
            return;
        ControlLayer.AbortBehaviour();
        AiAgentUpdateService.UnregisterAiAgent(_aiAgent!);
    }

    private void OnAnimationStateExit(Key identifier) => MovementLayerData.AnimatorStateListener?.Invoke(identifier);

    private bool IsParked() => EntityId != EntityIdConstants.PlayerCharacter
        && !InfoService.Stage.EntityQuery.DoesNotExists(EntityId, Has.LocationState) && InfoService.Stage.Location.IsParked(EntityId);

    private void EnterParkPosition()
    {
        var location = InfoService.Stage.Location;
        var farAway = location.GetWorldPositionFromCell(location.GetStageId(EntityId), ParkingCell, ParkingCell).ToVector3();
        AiUtils.TeleportAIToTarget(NavMeshAgent, farAway, Transform.Rotation);
        NavMeshAgent.Enabled = false;
    }
}
