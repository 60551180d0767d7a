namespace Pallmere.Game.People;

/// <summary>
/// Lets a character come and work on the object. The action is sent when the tool hits, and the node ends when the character has finished
/// its movement.
/// </summary>
public sealed class CharacterInteractionStateChart : BaseApproachStateChart
{
    private const float LongestWorkSeconds = 2;

    private static readonly IStateChartEvent OnCollectedEvent = StateChartFactory.CreateEvent("OnCollectedEvent");

    private bool _behaviourComplete;
    private IEnergyViewService? _energy;

    [Install] public IEnergyViewService MainEnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;

    /// <summary>The child that runs while the character works. When it ends, the work ends too.</summary>
    public required BaseStateChart InteractionStateChart { get; init; }

    public required BaseStateChart ZoneActionState { get; init; }

    public required BaseStateChart FeedbackStateChart { get; init; }

    public InteractionConfig? InteractionConfig { get; set; }

    /// <summary>Whether the work also ends with the character's animation.</summary>
    public bool UseCharacterFinishedEvent { get; init; }

    public Key GetInteractionType() => InteractionConfig?.InteractionType ?? Key.Chopping;

    protected override void OnInitializeNestingLevel()
    {
        _behaviourComplete = false;
        if (InteractionConfig != null)
            return;
        InteractionConfig = new InteractionConfig { InteractionType = Key.Chopping, Tool = Key.Scythe };
        CoreLogger.Warning($"The interaction configuration is missing: {SceneObject.ScenePath}, {GetType().Name}, {WorldObject.ZoneType}");
    }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var interaction = editor.State("InteractionState");
        Choose(
            init, "WarpChoice", () => Warp,
            AddTravelState(editor, "CharacterWarpToObjectState", WarpToObject, interaction, fail),
            AddTravelState(editor, "CharacterWalksToObjectState", WalkToObject, interaction, fail));
        // Otherwise a change of the ground could push the character aside while it is working.
        interaction.Entry(() => SetNavMeshAgentEnabled(false));
        interaction.Exit(() => SetNavMeshAgentEnabled(true));
        CreateInteractionChart(interaction.Nest(), success, fail);
    }

    private void CreateInteractionChart(IStateChartEditor editor, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var interact = editor.State("InteractState");
        var zoneAction = editor.State("TriggerZoneActionState");
        var feedback = editor.State("InteractFeedbackState");
        var isComplete = editor.Choice("WaitForBehaviourCompleteChoice");
        var wait = editor.State("WaitForBehaviourComplete");
        editor.Initial("Initial").Transition().Target(AddFacingState(editor, interact, fail));

        interact.Entry(StartInteraction);
        interact.Exit(RemoveForeshadowing);
        interact.Nest(InteractionStateChart.CreateStateChart);
        interact.EventDelayed<AnimatorEvent>(IsToolHit).Effect(OnToolHit);
        if (UseCharacterFinishedEvent)
            interact.EventDelayed<AiInteractWithObjectBehaviourCompletedEvent>(IsAboutThis).Target(zoneAction);
        FailOnAbort(interact, fail);
        interact.Event(OnCollectedEvent).Target(zoneAction);
        interact.Transition().Target(zoneAction);
        interact.TransitionDelayed(zoneAction, LongestWorkSeconds);

        foreach (var state in new[] { interact, zoneAction, feedback })
            state.EventEffect<AiInteractWithObjectBehaviourCompletedEvent>(message => _behaviourComplete |= IsAboutThis(message));
        zoneAction.NestWithResult(ZoneActionState, feedback, fail);
        feedback.NestWithResult(FeedbackStateChart, isComplete, fail);

        isComplete.Transition().Condition(() => _behaviourComplete).Target(success);
        isComplete.Transition().ElseCondition().Target(wait);
        wait.EventDelayed<AiInteractWithObjectBehaviourCompletedEvent>(IsAboutThis).Target(success);
        FailOnAbort(wait, fail);
    }

    private void WarpToObject(IStateChartDoActivity activity)
    {
        var (place, radius) = PrepareWarp();
        Agent.WarpToObject(EntityId, place, radius, activity);
    }

    private void SetNavMeshAgentEnabled(bool isEnabled)
    {
        if (!Agent.IsAbsent)
            Agent.Data.NavMeshAgent.Enabled = isEnabled;
    }

    private void StartInteraction()
    {
        _energy = this.IsInRift() ? RiftEnergyViewService : MainEnergyViewService;
        _energy.ForeshadowEnergyConsumptionFor(EntityId);
        Agent.InteractWithObject(InteractionConfig!.InteractionType, InteractionConfig.Tool, WorldObject, null);
    }

    private void RemoveForeshadowing()
    {
        if (_energy is { IsActive: true })
            _energy.RemoveEnergyForeshadowingFor(EntityId);
    }

    private bool IsToolHit(AnimatorEvent message) =>
        message.Definition == InteractionConfig!.ToolHitObjectEvent && message.Target == EntityId;

    private void OnToolHit()
    {
        if (!InteractionConfig!.DelayCollectFeedback)
            StateChart.TriggerDelayed(OnCollectedEvent);
    }

    private bool IsAboutThis(AiInteractWithObjectBehaviourCompletedEvent message) => message.ReferenceId == EntityId;
}
